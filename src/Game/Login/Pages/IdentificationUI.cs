namespace Yunfan.Game;

public class IdentificationUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnSubmit;
    public TextInput Input_Name, Input_CardId;
    public Node panelInput, panelIng;
    public Label tips, desc;
}

/// <summary>Asks for the player's legal name and identity number, which only the server keeps.</summary>
public class IdentificationUI : UIPageRelateView<IdentificationUIView>
{
    const string BadNumber = "*身份证号输入有误";
    const int Adult = 18;

    enum Verdict { Pending = 0, Identified = 1, Refused = 2, Failed = 3 }

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnReturn);
        view.btnSubmit.onClick = Submit;
        ShowInput("");
        Listen(EventName.EVENT_VIRIFY_AUTH_SUCC, OnVerdict);
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.ShowIdentification);
        MLSDK.Instance.ApmStart(MLApmType.APM_REAL_NAME_CERTIFICATION);
    }

    void ShowInput(string problem)
    {
        view.panelInput.Active = view.btnSubmit.Node.Active = true;
        view.panelIng.Active = false;
        view.tips.Text = problem;
        view.desc.Text = WordConfig.GetText(LoginSystem.Instance.CanPlay switch { -2 => "31000009", -1 => "31000010", _ => "31000008" });
    }

    void Submit()
    {
        var number = view.Input_CardId.Text.Trim();
        var today = DateOnly.FromDateTime(Clock.WallClock().ToLocalTime());
        if (IdentityCard.BirthOf(number) is not { } birth) view.tips.Text = BadNumber;
        else if (IdentityCard.AgeOn(today, birth) < Adult) TipsUIManager.Instance.Show("您的身份信息未满18周岁，无法提交");
        else
        {
            view.tips.Text = "";
            view.panelInput.Active = view.btnSubmit.Node.Active = false;
            view.panelIng.Active = true;
            LoginSystem.Instance.SendVirifyAuth(view.Input_Name.Text, number);
        }
    }

    void OnVerdict(int state, string error)
    {
        if (state == (int)Verdict.Identified)
        {
            TipsUIManager.Instance.Show("恭喜您已通过实名认证！");
            DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.IdentificationVerifySucc);
            MLSDK.Instance.ApmEndSuccess(new(MLApmType.APM_REAL_NAME_CERTIFICATION));
            UIManager.Instance.ClosePage(ID);
        }
        else if (Enum.IsDefined((Verdict)state)) ShowInput("*" + error);
    }
}
