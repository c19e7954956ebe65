using System.Collections;
using System.Security.Cryptography;
using System.Text.Json;

namespace Yunfan.Game;

/// <summary>
/// Stands in for the publisher on a desktop: everybody is let in at once, with an account that this machine keeps, and a payment is
/// a question that costs nothing.
/// </summary>
public class LocalPublisher : IPublisher
{
    const string AccountsKey = "LOCAL_ACCOUNTS";
    AdjustSdk callbacks;
    Tween answer;
    bool signedOut;

    public void Init(AdjustSdk callbacks) => this.callbacks = callbacks;

    /// <summary>Answers in the next frame. A second question before that takes the place of the first.</summary>
    public void CheckLogin()
    {
        answer?.Kill();
        if (signedOut) AskForAccount();
        else answer = Tween.Call(.01f, LogIn, unscaled: true);
    }

    void LogIn()
    {
        signedOut = false;
        callbacks.LoginSucceed(JsonSerializer.Serialize(new
        {
            user_nick = "", user_pic = "", user_openid = Account(), access_token = Convert.ToHexString(RandomNumberGenerator.GetBytes(16)),
            expires_a = 0,
        }));
    }

    // Whoever has signed out may want to be somebody else.
    void AskForAccount() => MsgBoxUI.ShowConfirmation("选择账号", $"当前账号：{Account()}", "换个账号", "继续使用", () => { NextAccount(); LogIn(); }, LogIn);

    public void Logout()
    {
        signedOut = true;
        answer?.Kill();
        answer = Tween.Call(.01f, () => callbacks.SignOut(""), unscaled: true);
    }

    /// <summary>An order is its secret name and what is bought. The server hears of the payment before the player does.</summary>
    public void Pay(string order)
    {
        var (name, product) = order.Split('|', 2) is [var secret, var goods] ? (secret, goods) : ("", order);
        MsgBoxUI.ShowConfirmation("支付", $"本地试玩不会产生任何费用。\n要完成这笔订单吗？\n{product}", "支付", "取消",
            () => Routines.Start(null, Settle(name, product)), () => callbacks.RechargeCancel(""));
    }

    IEnumerator Settle(string name, string product)
    {
        var told = new WebText(UrlConfig.paidUrl + Uri.EscapeDataString(name), report: true);
        yield return told;
        if (told.Error != null) TipsUIManager.Instance.Show("支付没有完成");
        else callbacks.RechargeSucceed(JsonSerializer.Serialize(new { amount = 0, description = product, productName = product }));
    }

    // The accounts of this machine; the first one plays.
    static List<string> Accounts
    {
        get => [.. Store.GetText(AccountsKey).Split(',', StringSplitOptions.RemoveEmptyEntries)];
        set => Store.Set(AccountsKey, string.Join(',', value));
    }

    static string Account()
    {
        if (Accounts.Count == 0) Accounts = [NewName()];
        return Accounts[0];
    }

    /// <summary>The account that waited longest; with only one there is a new one.</summary>
    static void NextAccount() => Accounts = Accounts is [var only] ? [NewName(), only] : [.. Accounts[1..], Accounts[0]];

    static string NewName() => "local-" + Guid.NewGuid().ToString("N")[..8];
}
