namespace Yunfan.Game;

/// <summary>The signed-in player.</summary>
public class UserDataModel : Singleton_Object<UserDataModel>
{
    public long UID;
}
