namespace Yunfan.Game;

public class LoginPlatformUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn, btnGetCode, btnNext, btnQQ, btnWechat;
    public TextInput inputPhone, inputCode;
    public Label textCodeCountdown;
    public Node textGetCode, textNext, textQQ, textWechat;
    public Node objLoginWaitingGetCode, objLoginWaitingNext, objLoginWaitingQQ, objLoginWaitingWechat;
}

/// <summary>
/// The login by phone and code, by QQ or by WeChat. It only collects the input, and keeps the publisher from being asked too often.
/// </summary>
public class LoginPlatformUI : UIPageRelateView<LoginPlatformUIView>
{
    public enum E_CodeState { normal = 0, waitSDK = 1, cd = 2 }

    /// <summary>Until then the login buttons wait.</summary>
    float nextLoginTime;

    static LoginModel Model => LoginModel.Instance;
    static LoginBasicConfigVo Waits => LoginConfig.Instance.pBasicConfigVo;
    static float Now => TimeHelper.Instance.GetTime();
    static float CodeCooldown => SecondsLeft(Model.pLastSendGetCodeTime, Waits.pGetCodeCD);

    static E_CodeState CodeState =>
        CodeCooldown > 0 ? E_CodeState.cd
        : SecondsLeft(Model.pLastClickGetCodeTime, Waits.pGetCodeWaitSDKTime) > 0 ? E_CodeState.waitSDK : E_CodeState.normal;

    bool IsLoginWaiting => Now < nextLoginTime;

    static float SecondsLeft(float since, float wait) => since < 0 ? 0 : since + wait - Now;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnReturn);
        view.btnGetCode.onClick = GetCode;
        view.btnNext.onClick = LogInByPhone;
        view.btnQQ.onClick = () => LogIn(AdjustSdk.Instance.CallQQLogin);
        view.btnWechat.onClick = () => LogIn(AdjustSdk.Instance.CallWXLogin);
        ShowWaits();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        ShowWaits();
    }

    void ShowWaits()
    {
        var state = CodeState;
        view.btnGetCode.Node.Active = state != E_CodeState.cd;
        view.textGetCode.Active = state == E_CodeState.normal;
        view.objLoginWaitingGetCode.Active = state == E_CodeState.waitSDK;
        view.textCodeCountdown.Text = state == E_CodeState.cd ? $"{(int)CodeCooldown}s" : "";

        view.objLoginWaitingNext.Active = view.objLoginWaitingQQ.Active = view.objLoginWaitingWechat.Active = IsLoginWaiting;
        view.textNext.Active = view.textQQ.Active = view.textWechat.Active = !IsLoginWaiting;
    }

    void GetCode()
    {
        if (CodeState != E_CodeState.normal) return;
        if (view.inputPhone.Text == "")
        {
            TipsUIManager.Instance.Show("请输入手机号");
            return;
        }
        Model.pLastClickGetCodeTime = Now;
        AdjustSdk.Instance.CallGetTelVerify(view.inputPhone.Text);
    }

    void LogInByPhone()
    {
        var (phone, code) = (view.inputPhone.Text, view.inputCode.Text);
        if (phone != "" && code != "") LogIn(() => AdjustSdk.Instance.CallTelLogin(phone, code));
        else if (!IsLoginWaiting) TipsUIManager.Instance.Show("手机号、验证码不能为空");
    }

    void LogIn(Action ask)
    {
        if (IsLoginWaiting) return;
        nextLoginTime = Now + Waits.pCommonLoginCD;
        AccountSystem.Instance.LeaveGame();
        ask();
    }
}
