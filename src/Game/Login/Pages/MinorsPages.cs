namespace Yunfan.Game;

public class AntiAddictionUIView : UIViewBase
{
    public Label textDesc;
    public ButtonScaler btnIdentification2, btnExit, btnOK;
    public ScrollRect TextScroll;
    public Box Window, Content;
}

/// <summary>
/// Tells a minor, or somebody who has not said who he is, how long he may play. A long notice has to be read to its end. Only testers open it.
/// </summary>
public class AntiAddictionUI : UIPageRelateView<AntiAddictionUIView>
{
    public override void OnShow(object[] args)
    {
        int limit = args.Arg(0, 0), kind = args.Arg(1, 0);
        bool identified = LoginSystem.Instance.Acc_mode is not (UserAccMode.Nomal or UserAccMode.Tourist);
        view.btnExit.onClick = App.Quit;
        CloseBy(view.btnOK);
        view.btnIdentification2.onClick = () => AccountSystem.Instance.Logout(true);
        view.btnExit.Node.Active = limit != 0 && (kind == 0 || identified);
        view.btnIdentification2.Node.Active = limit != 0 && !view.btnExit.Node.Active;
        view.btnOK.Node.Active = limit == 0;
        var word = limit == 0 ? kind switch { 1 => "minors_daily", 2 => "minors_holiday", _ => "minors_rules" }
            : kind == 0 ? "minors_night" : identified ? "minors_over" : "minors_guest";
        view.textDesc.Text = StrParser.Unescape(WordConfig.GetText(word));
        Paper.Fit(view.Window, view.Content, view.textDesc, longest: 620);
        view.TextScroll.VerticalNormalizedPosition = 1;
        SetReadable(limit != 0 || kind != 0);
        // Whoever has used up his time leaves the game at once.
        if (limit != 0 && kind != 0 && identified) AccountSystem.Instance.Logout(true);
    }

    void SetReadable(bool read)
    {
        view.btnOK.Enabled = read;
        view.btnOK.Available = read;
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (!view.btnOK.Enabled && view.TextScroll.VerticalNormalizedPosition <= 0) SetReadable(true);
    }
}

public class AntiAddictionChargeNotifyUIView : UIViewBase
{
    public Label textDesc;
    public ButtonScaler btnExit;
}

/// <summary>Says why a purchase is not possible. Only testers open it.</summary>
public class AntiAddictionChargeNotifyUI : UIPageRelateView<AntiAddictionChargeNotifyUIView>
{
    public override void OnShow(object[] args)
    {
        view.textDesc.Text = args.Arg(0, "");
        CloseBy(view.btnExit);
    }
}

public class AdmonishUIView : UIViewBase
{
    public AnimationDelegate AdmonishUI;
}

/// <summary>Advice on playing in moderation. It fades by itself and leaves the player at the login. Only testers open it.</summary>
public class AdmonishUI : UIPageRelateView<AdmonishUIView>
{
    public override void OnShow(object[] args) => view.AdmonishUI.animationDelegateEnum = OnAnimation;

    void OnAnimation(AnimationDelegate.AnimationType type)
    {
        if (type != AnimationDelegate.AnimationType.AnimationStepEnd) return;
        UIManager.Instance.ClosePage(ID);
        AccountSystem.Instance.LeaveGame();
        GameStageManager.ChangeStage(EGameState.Login);
    }
}
