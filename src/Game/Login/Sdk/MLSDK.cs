namespace Yunfan.Game;

/// <summary>The publisher's SDK as the game calls it: login, payment, links.</summary>
public class MLSDK : Singleton_Object<MLSDK>
{
    public AdjustSdk androidSDK { get; } = new();

    public void Init() => androidSDK.Init();
    public void CheckLogin() => androidSDK.CheckLogin();
    public void SdkSignOut(bool isClearAccount) => androidSDK.Logout(isClearAccount);
    public void Pay(string orderInfo) => androidSDK.Pay(orderInfo);

    /// <summary>Opens a link. It may come from another player's text, so it leads to a web page or nowhere.</summary>
    public void CallOpenUrl(string url) => App.OpenUrl(url);
}
