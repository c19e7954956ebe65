namespace Yunfan.Game;

public class UserSystem : Proxy<UserSystem>
{
    /// <summary>The values that arrive next are no gain or loss to be shown: the connection was broken meanwhile.</summary>
    public void OnReconnResetTmpData() { }
}
