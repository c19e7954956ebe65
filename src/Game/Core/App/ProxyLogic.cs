namespace Yunfan.Game;

/// <summary>The registry of the proxies. They take no frame calls.</summary>
public class ProxyLogic : LogicRegistry<IProxy>
{
    public void RegisterProxy<T>(Proxy<T> proxy, LogicWeight weight) where T : Proxy<T>, new() => Register(proxy, weight);

    public override void OnSetup() => RegisterProxyHelper.RegisterProxy();
}
