using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Yunfan.Game;

// The other ways to log in. Each platform and each phone number has an account of its own on this machine.
public partial class LocalPublisher
{
    const string CodeSent = "1", Failed = "0";

    (string Tel, string Code) sent;

    public void CallQQLogin() => Answer(() => LogIn("local-qq"));
    public void CallWXLogin() => Answer(() => LogIn("local-wechat"));

    /// <summary>The publisher's own page is the choice among the saved game's accounts.</summary>
    public void CallMireloH5Login()
    {
        signedOut = true;
        CheckLogin();
    }

    /// <summary>No message is sent: a box tells the code.</summary>
    public void CallGetTelVerify(string tel) => Answer(() =>
    {
        bool isNumber = Regex.IsMatch(tel, "^1[0-9]{10}$");
        sent = isNumber ? (tel, RandomNumberGenerator.GetString("0123456789", 6)) : default;
        if (isNumber) MsgBoxUI.ShowTooltip("短信", $"本地试玩不会发送短信。\n您的验证码是 {sent.Code}", "确定");
        else TipsUIManager.Instance.Show("手机号输入有误");
        callbacks.TelTelVerifyResult(isNumber ? CodeSent : Failed);
    });

    /// <summary>A code lets in once. The account's id does not show the number.</summary>
    public void CallTelLogin(string tel, string code) => Answer(() =>
    {
        if (sent != (tel, code))
        {
            TipsUIManager.Instance.Show("验证码不正确");
            callbacks.LoginFail(Failed);
            return;
        }
        sent = default;
        LogIn("local-" + MD5Helper.CalcMD5(MLSDK.Instance.GetIMEI() + tel)[..8]);
    });
}
