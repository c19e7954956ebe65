namespace Yunfan.Game;

/// <summary>The signed-in player.</summary>
public class UserDataModel : Singleton_Object<UserDataModel>
{
    public long UID;

    /// <summary>Proves who the player is when the client comes back on a new connection.</summary>
    public string Token { get; set; } = "";

    /// <summary>What the server last said about each currency.</summary>
    public readonly Dictionary<MONEY_TYPE, MoneyInfoVo> moneys = [];

    public long GetMoneyCountByType(MONEY_TYPE type) => moneys.GetValueOrDefault(type)?.Count ?? 0;

    /// <summary>The SDK's login; none while nobody is signed in.</summary>
    public PlayerAuthData JsonData;
    public string CurServerName = "";

    public string UserName { get; private set; } = "";

    public void SetUserName(string name) => UserName = name;
}
