using System.Collections;
using System.Security.Cryptography;
using System.Text.Json;

namespace Yunfan.Game;

/// <summary>
/// Stands in for the publisher on a desktop: everybody is let in at once, with an account that this machine keeps, and a payment is
/// a question that costs nothing.
/// </summary>
public partial class LocalPublisher : IPublisher
{
    const string OwnKey = "LOCAL_ACCOUNTS", GuestKey = "GUEST_ACCOUNT";

    /// <summary>Begins the accounts of guests: whoever runs the game is never led into one of their cities.</summary>
    const string Guest = "guest-";

    AdjustSdk callbacks;
    Tween answer;
    bool signedOut, isAsking;

    /// <summary>The account was chosen or found on the server in this run. One that only the settings name may be damaged.</summary>
    bool isSure;

    public void Init(AdjustSdk callbacks) => this.callbacks = callbacks;

    /// <summary>Answers in the next frame. A second question before that takes the place of the first.</summary>
    public void CheckLogin()
    {
        answer?.Kill();
        if (VerifyLogin() && (isSure || UrlConfig.IsGuest)) Answer(() => LogIn(Account));
        else if (!isAsking) Routines.Start(this, FindAccount());
    }

    public bool VerifyLogin() => !signedOut && Account != "";

    void Answer(Action callback)
    {
        answer?.Kill();
        answer = Tween.Call(.01f, callback, unscaled: true);
    }

    /// <summary>A player has one account on his own server and one on somebody else's: neither knows the other's.</summary>
    static string AccountKey => UrlConfig.IsGuest ? GuestKey : OwnKey;

    /// <summary>The account that plays.</summary>
    static string Account => Saved(AccountKey);

    /// <summary>Earlier versions kept a list here, with the one that plays first.</summary>
    static string Saved(string key) => Store.GetText(key).Split(',')[0];

    /// <summary>
    /// Whoever has signed out chooses among the accounts of the saved game, a guest only among the guests' and his own. Whose settings are
    /// lost, or name nobody, gets the last one played of his own game, but no guest's, and not one that somebody is signed in with: a second
    /// client on the server would throw him out.
    /// </summary>
    IEnumerator FindAccount()
    {
        isAsking = true;
        var page = new WebText(UrlConfig.accountsUrl);
        yield return page;
        isAsking = false;
        if (page.Error != null)
        {
            // A new account now could hide a city that is there.
            if (VerifyLogin()) LogIn(Account);
            else TipsUIManager.Instance.Show("无法读取账号，请稍后再试");
            yield break;
        }
        var accounts = JsonSerializer.Deserialize<List<LocalAccount>>(page.Text);
        // His server may also have run alone, with himself as its guest, and earlier versions kept a guest's account like one's own.
        // But another name than his present one that is in use is the host's, whose folder he has started from.
        var known = new[] { Account, Saved(OwnKey), Saved(GuestKey) }
            .Where(id => accounts.Exists(account => account.Id == id && (id == Account || !account.IsPlaying))).ToList();
        if (UrlConfig.IsGuest) accounts.RemoveAll(account => !account.Id.StartsWith(Guest) && !known.Contains(account.Id));
        if (signedOut) UIManager.Instance.OpenPage(nameof(LocalAccountsUI), accounts, Account, (Action<string>)LogIn);
        else if (known.Count > 0) LogIn(known[0]);
        else if (VerifyLogin() && accounts.Count == 0) LogIn(Account);
        else LogIn(UrlConfig.IsGuest ? null : accounts.Find(static account => !account.IsPlaying && !account.Id.StartsWith(Guest))?.Id);
    }

    /// <summary>Null makes a new account.</summary>
    void LogIn(string account)
    {
        Store.Set(AccountKey, account ?? (UrlConfig.IsGuest ? Guest : "local-") + Guid.NewGuid().ToString("N")[..8]);
        (signedOut, isSure) = (false, true);
        callbacks.LoginSucceed(JsonSerializer.Serialize(new
        {
            user_nick = "", user_pic = "", user_openid = Account, access_token = Convert.ToHexString(RandomNumberGenerator.GetBytes(16)),
            expires_a = 0,
        }));
    }

    public void Logout()
    {
        signedOut = true;
        Answer(() => callbacks.SignOut(""));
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
}
