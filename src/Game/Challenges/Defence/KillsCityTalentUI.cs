namespace Yunfan.Game;

public class KillsCityTalentUIView : TalentChoiceView
{
    public ButtonScaler btnExit, btnAutoChose;
    public Label aotoChoseTimer;
    public Node autoChoseMark;
}

/// <summary>
/// A talent between two waves. The battle waits meanwhile, and goes on when the page runs the action that is its argument.
/// When the player does not choose in time, the page does.
/// </summary>
public class KillsCityTalentUI : TalentChoicePage<KillsCityTalentUIView>
{
    Action endCallback;
    float localTime;
    bool exitPop;

    static KillsCityModel Model => KillsCityModel.Instance;

    /// <summary>A hero may have cast while the last wave fell, and ended the battle: then there is nothing left to choose for.</summary>
    public static bool IsDecided => MTMgr.Instance.GetWillResultType() != MTDefines.E_MTResultType.none;

    public override bool IsCanOpen(object[] args) => MTSystem.Instance.pTalentRecordVo != null;

    public override void OnShow(object[] args)
    {
        (endCallback, localTime, exitPop) = (args.Arg<Action>(0), 0, false);
        // What the player reads about this wave must not lie over the next one.
        UIManager.Instance.CloseCoveredBy(this);
        Offer(MTSystem.Instance.pTalentRecordVo.talent_ids.Select(Talent.OfDefence));
        view.btnExit.onClick = AskToLeave;
        view.btnAutoChose.onClick = SwitchAutoChoice;
        ShowAutoChoice();
        Listen(EventName.EVENT_KILLSCITY_CHOOSE_TALENT, number => FlyToBag(number - 1, GoOn));
        EventManager.TriggerEvent(EventName.EVENT_MT_AUTO_BATTLE_PAUSE, GameDefines.E_SystemID.KillsCity);
    }

    public override void OnClose()
    {
        GoOn();
        EventManager.TriggerEvent(EventName.EVENT_MT_AUTO_BATTLE_PAUSE_REVERT, GameDefines.E_SystemID.KillsCity);
    }

    void GoOn()
    {
        (var waiting, endCallback) = (endCallback, null);
        waiting?.Invoke();
    }

    protected override void SendChoice(int index) => MTSystem.Instance.SendChooseTalent(index + 1);

    /// <summary>A choice that the server has not answered is sent again after the same time.</summary>
    public override void OnFrame()
    {
        if (exitPop || IsChosen) return;
        if (IsDecided)
        {
            UIManager.Instance.ClosePage(ID);
            return;
        }
        var times = Model.pBasicConfigVo.pTalentUI;
        localTime += Clock.RealDelta;
        view.aotoChoseTimer.Text = $"{times.pAutoChooseTimer - MathF.Floor(localTime)}";
        if (localTime < (Model.pAutoChoose ? times.pAutoChooseTimer : times.pTotleTimer)) return;
        localTime = 0;
        if (curSelectedIndex < 0) Select(0);
        SendChoice(curSelectedIndex);
    }

    void SwitchAutoChoice()
    {
        (Model.pAutoChoose, localTime) = (!Model.pAutoChoose, 0);
        ShowAutoChoice();
    }

    void ShowAutoChoice() => view.autoChoseMark.Active = view.aotoChoseTimer.Node.Active = Model.pAutoChoose;

    void AskToLeave()
    {
        exitPop = true;
        MsgBoxUI.ShowConfirmation("", "是否放弃选择天赋退出本次闯关", "是", "否", Leave, () => exitPop = false);
    }

    void Leave()
    {
        exitPop = false;
        if (MTMgr.Instance.TryFinish(true)) return;
        MTSystem.Instance.SendMTExit();
        MTMgr.Instance.GameEnd();
    }
}

/// <summary>The talents that the team has taken in this battle.</summary>
public class KillsCityTalentBagUI : TalentBagPage
{
    protected override IEnumerable<(Talent Talent, int Level)> Held() =>
        MTSystem.Instance.pTalentRecordVo?.infos.Select(static held => (Talent.OfDefence(held.talent_id), held.talent_level)) ?? [];
}
