namespace Yunfan.Game;

public class PvpArenaUIView : UIViewBase
{
    public ButtonScaler BtnReturn, btnReport, btnShop, btnReward, BtnBuy;
    public ExpandTipsCircularScrollView list;
    public Label myPos, earning, robRoomNum, textAddFightTimer, coins;
    public Node timeBg;
    public HeroStand champion;
}

/// <summary>The arena: the rooms around the player's, his earnings and his challenges.</summary>
public class PvpArenaUI : UIPageRelateView<PvpArenaUIView>
{
    const int GuidedRoom = 1, ShopSection = 1, ShopTab = 3;
    const int NoChallengesWord = 50000500, SweepPause = 2000;
    const float ScrollTime = .3f;

    readonly Countdown sweepPause = new();

    /// <summary>The player's place when the list last went there.</summary>
    int? placeInSight;

    static PvpArenaConfig Arena => PvpArenaConfig.Instance;
    static PvpArenaSystem Server => PvpArenaSystem.Instance;
    static UIManager Pages => UIManager.Instance;
    static TipsUIManager Tips => TipsUIManager.Instance;

    public override void OnShow(object[] args)
    {
        GlobalSystem.Instance.SetStage((int)ESystemStage.RealEstateTycoon);
        view.BtnReturn.onClick = Leave;
        view.BtnBuy.onClick = static () => Pages.OpenPage(nameof(PvpBuyUI));
        view.btnReport.onClick = OpenReports;
        view.btnReward.onClick = static () => Pages.OpenPage(nameof(PvpRewardUI));
        view.btnShop.onClick = static () => Pages.OpenPage(nameof(ActivityGiftList2022), ShopSection, ShopTab);
        view.list.Init(Fill);
        Listen(EventName.EVENT_PVPARENA_BASEDATA_CALLBACK, SetMyData);
        Listen(EventName.EVENT_PVPARENA_BUYROOMNUM_CALLBACK, SetMyData);
        Listen(EventName.EVENT_MONEY_UPDATE, _ => SetMyData());
        Listen(EventName.EVENT_PVPARENA_FIGHTLIST_CALLBACK, ShowRooms);
        Listen(EventName.EVENT_PVPARENA_FIGHT_CALLBACK, () =>
        {
            placeInSight = null;
            ShowRooms();
        });
        if (PersonModel.Instance.GetFightData(0).Find(static hero => hero != null) is { } champion) view.champion.Show(champion.tabPerson);
        SetMyData();
        Server.SendArenaFightList();
        Server.SendArenaFightRecord();
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.Waitan_PvpArena);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        view.textAddFightTimer.Text = TextUtil.timerFormatEn(Arena.addFightCountTime.Seconds);
    }

    void Leave()
    {
        Pages.ClosePage(ID);
        GameStageManager.ChangeStage(EGameState.FuBen);
        GlobalSystem.Instance.SetStage((int)ESystemStage.Other);
    }

    static void OpenReports()
    {
        Server.SendArenaFightRecord();
        Pages.OpenPage(nameof(PvpReportUI));
    }

    void SetMyData()
    {
        view.myPos.Text = Arena.PlaceText;
        view.earning.Text = $"{ArenaRules.CoinsAMinute(Arena.curFightPos)}/分钟";
        view.robRoomNum.Text = $"{Arena.curFightCount}次";
        view.timeBg.Active = !Arena.IsFightCountFull;
        view.coins.Text = NumberUtil.Short(UserDataModel.Instance.PvpCoin);
    }

    /// <summary>When others have fought or grown, the list stays where the player has scrolled it.</summary>
    void ShowRooms()
    {
        view.list.ShowList(Arena.fightList.ConvertAll(static room => room.id));
        if (placeInSight != Arena.curFightPos) view.list.JumpToIndex(Arena.GetMyDataInfoIndex(), ScrollTime);
        placeInSight = Arena.curFightPos;
        SetMyData();
    }

    void Fill(Node cell, int index)
    {
        var (item, room) = (cell.Get<PvpArenaItem>(), Arena.fightList[index - 1]);
        item.SetData(room, index);
        item.view.RobRoomBtn.onClick = () => Challenge(room);
        item.view.sweepingRoomBtn.onClick = () => Sweep(room);
    }

    /// <summary>The room may have changed hands while the button was held down.</summary>
    static void Challenge(PvpRoomVo room)
    {
        if (Arena.WhyGone(room) is { } reason) Tips.Show(reason);
        else if (Arena.curFightCount < 1 && Arena.dayResidueCount < 1) Tips.ShowWordsById(NoChallengesWord);
        else if (Arena.curFightCount < 1) Pages.OpenPage(nameof(PvpBuyUI));
        else if (!PersonModel.Instance.GetCanFight()) Tips.ShowWordsById("PleasePersonFight");
        else if (PersonModel.Instance.GetTeamPowerById(0) < room.fightPower) Pages.OpenPage(nameof(PvpHightFightTipsUI), room);
        else Server.SendArenaFight(room.fightPos);
    }

    void Sweep(PvpRoomVo room)
    {
        if (!sweepPause.IsOver) Tips.Show("扫荡正在进行中,请稍后再试");
        else if (Arena.curFightCount < 1) Tips.ShowWordsById(NoChallengesWord);
        else if (!PersonModel.Instance.GetCanFight()) Tips.ShowWordsById("PleasePersonFight");
        else
        {
            Server.SendArenaQuickFight(room.fightPos);
            sweepPause.Milliseconds = SweepPause;
        }
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.WaiTan_PvpAreanUI_BtnRobRoom when view.list.GetCount() > GuidedRoom && view.list.GetCell(GuidedRoom) is { } cell =>
            new(cell.Get<PvpArenaItem>().view.RobRoomBtn.Node),
        E_GuideEnum.MainUINothing => new(GuideManager.Instance.ui_nothing),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
