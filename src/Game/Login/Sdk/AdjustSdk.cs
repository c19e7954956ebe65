namespace Yunfan.Game;

/// <summary>What the SDK tells of a payment, by the names of its JSON.</summary>
public sealed record PayOrder(double amount, string description, string productName, string game_roleid, string serverid, string extra,
    string nickname);

/// <summary>The bridge to the publisher: it passes calls on and turns the answers into events of the game.</summary>
public class AdjustSdk
{
    IPublisher publisher = new LocalPublisher();
    bool _isClearAccount;

    /// <summary>Passes the measured steps on to the publisher. Off in this build.</summary>
    public bool _useAPM;

    public static AdjustSdk Instance => MLSDK.Instance.androidSDK;

    public void Init() => publisher.Init(this);
    public void CheckLogin() => publisher.CheckLogin();
    public void Pay(string orderInfo) => publisher.Pay(orderInfo);
    public bool VerifyLogin() => publisher.VerifyLogin();
    public void CallMireloH5Login() => publisher.CallMireloH5Login();
    public void CallQQLogin() => publisher.CallQQLogin();
    public void CallWXLogin() => publisher.CallWXLogin();
    public void CallGetTelVerify(string tel) => publisher.CallGetTelVerify(tel);
    public void CallTelLogin(string tel, string code) => publisher.CallTelLogin(tel, code);

    public void ApmStart(MLApmType type)
    {
        if (_useAPM) publisher.ApmStart((int)type);
    }

    public void ApmEnd(string json)
    {
        if (_useAPM) publisher.ApmEnd(json);
    }

    public void Logout(bool isClearAccount)
    {
        _isClearAccount = isClearAccount;
        publisher.Logout();
    }

    // ---- The publisher's answers ----

    public void LoginSucceed(string info)
    {
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.SDKLoginSucc);
        TouTiaoSDK.Instance.LoginEvent(TouTiaoSDK.Publisher, true);
        EventManager.TriggerEvent(EventName.EVENT_ADJUST_SDK_LOGIN_SUCCEED, info);
    }

    /// <summary>"1" when the code is on its way to the phone.</summary>
    public void TelTelVerifyResult(string result) => EventManager.TriggerEvent(EventName.EVENT_ADJUST_SDK_PHONE_GET_CODE_DONE, result);

    public void LoginFail(string errorCode)
    {
        TouTiaoSDK.Instance.LoginEvent(TouTiaoSDK.Publisher, false);
        EventManager.TriggerEvent(EventName.EVENT_ADJUST_SDK_LOGIN_FAIL, errorCode);
        AccountSystem.Instance.OnLogout(false);
    }

    public void SignOut(string info)
    {
        UserDataModel.Instance.JsonData = null;
        if (_isClearAccount) GameStageManager.ChangeAccount();
        CheckLogin();
    }

    public void RechargeSucceed(string json)
    {
        var order = JsonHelper.FromJson<PayOrder>(json);
        UIManager.Instance.OpenPage(nameof(PaySuccessBoxUI), order);
        TouTiaoSDK.Instance.PurchaseEvent("钻石", order.productName, order.productName, 1, "wechat", "￥", true, (int)order.amount);
    }

    /// <summary>A step of the funnel that the publisher's side has reached, by its name or number.</summary>
    public void StatisticsPoint(string key)
    {
        if (Enum.TryParse(key, out DebugPointMgr.E_Point point)) DebugPointMgr.Instance.Point(point);
    }

    public void RechargeCancel(string info) { }
}
