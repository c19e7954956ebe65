namespace Yunfan.Game;

public class CityMapSystem : Proxy<CityMapSystem>
{
    /// <summary>The values that arrive next are no gain or loss to be shown: the connection was broken meanwhile.</summary>
    public void OnReconnResetTmpData() { }
}
