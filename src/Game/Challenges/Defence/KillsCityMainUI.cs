namespace Yunfan.Game;

public class KillsCityMainUIView : UIViewBase
{
    public ButtonScaler BtnReturn, btnTips;
    public TabSelection Tab;
    public Node Panel_one, Tab_all_RedPoint;
    public Label Panel_one_round;
    public ExpandTipsCircularScrollView Panel_one_ScrollList;
    public TeamDefencePanel Panel_all;
}

/// <summary>The city's defence. Its argument is the tab: 1 for one hero, 2 for teams.</summary>
public class KillsCityMainUI : UIPageRelateView<KillsCityMainUIView>
{
    const int SingleTab = 0, MultipleTab = 1, RulesWord = 13500006, ShowsLockedTeams = 2;

    List<TableKillsCitySingle> singleList = [];

    static KillsCityModel Model => KillsCityModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnReturn);
        view.btnTips.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityTipsUI), RulesWord);
        view.Panel_one_ScrollList.Init((cell, index) =>
            cell.View<KillsCity_SingleItem>().SetData(singleList[index - 1], view.Panel_one_ScrollList.ScrollRectView));
        Listen(EventName.EVENT_KILLSCITY_SINGLE_DATE_UPDATE, OnSingleDataUpdate);
        Listen(EventName.EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE, ShowRedPoint);
        Listen(EventName.EVENT_KILLSCITY_MULTIPLE_REWARD_UPDATE, ShowRedPoint);

        view.Tab.clickDelegate = OnTabSelection;
        view.Tab.RemoveCloseIdString(MultipleTab);
        view.Tab.SetTabIndex(args.Arg(0, 1) - 1);
        OnTabSelection(view.Tab.GetTabIndex());
        if (!Model.IsMultipleOpen)
            view.Tab.AddCloseIdString(MultipleTab, FunctionRules.TextOfOpener((int)TableOpenFuncEnum.KillsCityMultiple));
        ShowRedPoint();
    }

    void ShowRedPoint() => view.Tab_all_RedPoint.Active = Model.HasMultipleCanReward();

    void OnTabSelection(int tab)
    {
        (view.Panel_one.Active, view.Panel_all.Node.Active) = (tab == SingleTab, tab == MultipleTab);
        if (tab == SingleTab) OnSingleDataUpdate();
        else view.Panel_all.Open();
    }

    /// <summary>The round to sweep comes first, then those ahead, and last those that are behind the player.</summary>
    void OnSingleDataUpdate()
    {
        singleList = [.. KillsCityModel.SingleRounds.OrderBy(static row => row.round < Model.Single_CurId)];
        view.Panel_one_round.Text = Model.SingleProgressText;
        view.Panel_one_ScrollList.ShowList(singleList.Count);
    }

    /// <summary>A guide's step may ask whether the teams may not fight yet, and whether they are shown nevertheless.</summary>
    public override bool GetInsideLogicalState(int state_) => !Model.IsMultipleOpen && (state_ != ShowsLockedTeams || view.Panel_all.Node.Active);

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.WaiTan_KillsCityUI_Single_BtnCollege && view.Panel_one_ScrollList.GetCell(0) is { Alive: true } first
            ? new(first.View<KillsCity_SingleItem>().btnCollege.Node) : base.GetGuideTargetByGuideName(guideEnum);
}

/// <summary>A round that one hero fights: locked by level, ahead, to be fought, to be swept, or behind the player.</summary>
public class KillsCity_SingleItem : UIViewBase
{
    public Label round, rewardKind, sweepNum, needLevel;
    public FigureStand bossImg;
    public ItemCellRow itemsPopUp;
    public ButtonScaler btnCollege, btnSweep;
    public Node imgYDC, mask, notYet;

    static KillsCityModel Model => KillsCityModel.Instance;

    public void SetData(TableKillsCitySingle row, ScrollRect list)
    {
        int level = PersonModel.Instance.GetMaxPersonLevel(), won = Model.Single_CurId;
        bool isLocked = level < row.needPersonLevel, isWon = !isLocked && row.round <= won;
        round.Text = $"第{row.round}场";
        bossImg.ShowBoss(row.fightId, moves: false);
        rewardKind.Text = isWon ? "扫荡奖励" : "首通奖励";
        itemsPopUp.Show(StrParser.ItemsOf(isWon ? row.sweepAwardList : row.firstAwardList), list);
        mask.Active = isLocked;
        needLevel.Text = $"勇士等级 <color=loss>{level}</color>/{row.needPersonLevel}";

        notYet.Active = !isLocked && row.round > won + 1;
        btnCollege.Node.Active = !isLocked && row.round == won + 1;
        btnCollege.onClick = () => UIManager.Instance.OpenPage(nameof(KillsCityBattleUI), row);
        btnSweep.Node.Active = isWon && row.round == won;
        btnSweep.Available = Model.SweepsLeft > 0;
        btnSweep.onClick = Sweep;
        sweepNum.Text = $"剩余 {Model.SweepsLeft}/{Model.pBasicConfigVo.pSingle.pSweepMaxNum}";
        imgYDC.Active = isWon && row.round < won;
    }

    static void Sweep()
    {
        if (Model.SweepsLeft < 1) TipsUIManager.Instance.Show("扫荡次数不足");
        else KillsCitySystem.Instance.cm_instance_single_quick_challenge();
    }
}
