using System.Text.Json;

namespace Yunfan.Game;

/// <summary>What the SDK tells of a payment, by the names of its JSON.</summary>
public sealed record PayOrder(double amount, string description, string productName, string game_roleid, string serverid, string extra,
    string nickname);

/// <summary>The bridge to the publisher: it passes calls on and turns the answers into events of the game.</summary>
public class AdjustSdk
{
    static readonly JsonSerializerOptions json = new() { IncludeFields = true };
    IPublisher publisher = new LocalPublisher();
    bool _isClearAccount;

    public void Init() => publisher.Init(this);
    public void CheckLogin() => publisher.CheckLogin();
    public void Pay(string orderInfo) => publisher.Pay(orderInfo);

    public void Logout(bool isClearAccount)
    {
        _isClearAccount = isClearAccount;
        publisher.Logout();
    }

    // ---- The publisher's answers ----

    public void LoginSucceed(string info) => EventManager.TriggerEvent(EventName.EVENT_ADJUST_SDK_LOGIN_SUCCEED, info);

    public void LoginFail(string errorCode)
    {
        EventManager.TriggerEvent(EventName.EVENT_ADJUST_SDK_LOGIN_FAIL, errorCode);
        AccountSystem.Instance.OnLogout(false);
    }

    public void SignOut(string info)
    {
        UserDataModel.Instance.JsonData = null;
        if (_isClearAccount) GameStageManager.ChangeAccount();
        CheckLogin();
    }

    public void RechargeSucceed(string order) => UIManager.Instance.OpenPage("PaySuccessBoxUI", JsonSerializer.Deserialize<PayOrder>(order, json));
    public void RechargeCancel(string info) { }
}
