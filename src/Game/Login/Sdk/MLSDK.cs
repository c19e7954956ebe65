namespace Yunfan.Game;

/// <summary>The publisher's SDK as the game calls it: login, payment, links.</summary>
public class MLSDK : Singleton_Object<MLSDK>
{
    public AdjustSdk androidSDK { get; } = new();

    public void Init() => androidSDK.Init();
    public void SdkSignOut(bool isClearAccount) => androidSDK.Logout(isClearAccount);
    public void Pay(string orderInfo) => androidSDK.Pay(orderInfo);
    public bool VerifyLogin() => androidSDK.VerifyLogin();
    public string GetIMEI() => GameAndroidSDK.Instance.GetIMEI();
    public void ApmStart(MLApmType type) => androidSDK.ApmStart(type);
    public void ApmEndSuccess(ApmSuccessInfo info) => androidSDK.ApmEnd(JsonHelper.ToJson(info));
    public void ApmEndFail(ApmFailInfo info) => androidSDK.ApmEnd(JsonHelper.ToJson(info));

    public void CheckLogin()
    {
        androidSDK.CheckLogin();
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.ShowSDKLogin);
    }

    /// <summary>Opens a link. It may come from another player's text, so it leads to a web page or nowhere.</summary>
    public void CallOpenUrl(string url) => App.OpenUrl(url);
}
