namespace Yunfan.Game;

/// <summary>The signed-in player.</summary>
public class UserDataModel : Singleton_Object<UserDataModel>
{
    public long UID;

    /// <summary>Proves who the player is when the client comes back on a new connection.</summary>
    public string Token { get; set; } = "";
}
