namespace Yunfan.Game;

public class SeaChapterMainUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnEvent, btnRevenue, btnBoss, target;
    public Node btnEventRedPoint, btnRevenueRedPoint, btnRevenueRedPointFull, btnBoss_RedPoint, tmpBlockAll;
    public Label btnBoss_Num, target_popText;
    public FigureStand btnBoss_Img, target_Image;
    public HomeArrow pharos;
    public SeaChapterMainRankCtrl seaChapterMainRankCtrl;
}

/// <summary>Lies over the map of all chapters, which it brings along. Opened with true, it looks at the chapter that was just passed.</summary>
public class SeaChapterMainUI : UIPageRelateView<SeaChapterMainUIView>
{
    const int TargetFigure = 151010;

    bool isPass;

    public static SeaChapterMainUI Instance => UIManager.Instance.GetUIPage<SeaChapterMainUI>();

    static SeaModel Model => SeaModel.Instance;

    public override void OnShow(object[] args)
    {
        isPass = args.Arg<bool>(0);
        GameNode.m_CityRoot?.Active = false;
        LCMgr.Instance.HideUIJoy();      // it would take the touches of the map
        SCMgr.Show();
        view.btnReturn.onClick = () =>
        {
            UIManager.Instance.ClosePage(ID);
            if (!GameStageManager.CheckStage(EGameState.MainCity)) GameStageManager.ChangeStage(EGameState.MainCity);
        };
        view.btnRevenue.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaChapterRevenueUI));
        view.btnEvent.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaChapterEventUI));
        view.target.onClick = static () => UIManager.Instance.OpenPage(nameof(SeaChapterTargetNewUI));
        view.pharos.pharosIndicate.onClick = OnClickPharosIndicate;

        // Before the stage is left: closing shows the city again, which the stage then hides.
        Listen(EventName.EVENT_CHANGE_STAGE_PRE, (_, _) => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_RED_POINT_UPDATE, _ => ShowRevenue());
        Listen(EventName.EVENT_OPEN_FUNC, _ => ShowRevenue());
        Listen(EventName.EVENT_SEA_CHAPTER_EVENT_UPDATE, ShowFogEvents);
        Listen(EventName.EVENT_SEA_CHAPTER_EVENT_OPR_BACK, ShowFogEvents);
        Listen(EventName.EVENT_SEA_CHAPTER_TARGET_UPDATE, ShowTarget);
        Listen(EventName.EVENT_SEA_CHAPTER_DATA_READY, OpenChapterEntryUI);
        // Behind the clouds the next sea begins: the map goes, and what the player has opened over it.
        Listen(EventName.EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CLOUD_DONE, () => UIManager.Instance.CloseStageUIs(screenStays: true));

        view.seaChapterMainRankCtrl.Init();
        ShowRevenue();
        OnClickPharosIndicate();
        ShowFogEvents();
        ShowTarget();
        SetTmpBlockAll(false);
    }

    public override void OnClose()
    {
        view.btnBoss_Img.Clear();
        view.target_Image.Clear();
        view.seaChapterMainRankCtrl.DeInit();
        SCMgr.Hide();
        GameNode.m_CityRoot?.Active = GameStageManager.CheckStage(EGameState.MainCity);
        // Left during the flight: an island that has gone into the portal must come out somewhere.
        if (LCMgr.Instance.pLCStage == LCMgr.E_LCStage.seaEntryChapterPortal) LCMgr.Instance.TryEntryNewSea();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        view?.pharos.Show(SCMgr.Instance?.pMapHelper);
    }

    public void SetTmpBlockAll(bool bBlockAll) => view.tmpBlockAll.Active = bBlockAll;

    /// <summary>Of several chapters that are asked for in quick succession, the last one's card opens.</summary>
    public static void OpenChapterEntryUI(int chapter)
    {
        if (Model.GetSeaChapterVo(chapter) == null)
        {
            SeaSystem.Instance.SendIslandShowChapterInfo(chapter, true);
            return;
        }
        SeaSystem.Instance.DropEntryChapter();
        UIManager.Instance.OpenPage(nameof(SeaChapterEntryUI), chapter);
    }

    /// <summary>Closes a page and the map below it, and goes out to sea.</summary>
    public static void LeaveForTheSea(UIPage page)
    {
        UIManager.Instance.ClosePage(page.ID);
        UIManager.Instance.ClosePage(nameof(SeaChapterMainUI));
        if (!UIManager.Instance.isOpenPage(nameof(SeaMainUI))) JumpManager.Instance.JumpToSea();
    }

    /// <summary>0 for a boss whose battle is unknown.</summary>
    public static int FigureOf(SeaChapterEventVo boss) =>
        boss.event_data is [_, _, _, var dungeon, ..] ? MTConfig.Instance.GetDungeonConfig(dungeon, true)?.ShownMonster()?.pRoleResID ?? 0 : 0;

    void OnClickPharosIndicate()
    {
        if (Model.pCurChapter <= 1) SCMgr.Instance.JumpToStart();
        else if (isPass) SCMgr.Instance.JumpByID(SCDefines.ChapterPoint(Model.pCurChapter - 1));
        else SCMgr.Instance.JumpToCurrentChapter();
    }

    void ShowRevenue()
    {
        view.btnRevenue.Node.Active = OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SeaChapterRevenue);
        view.btnRevenueRedPoint.Active = Model.SeaChapterCanRevenue();
        view.btnRevenueRedPointFull.Active = view.btnRevenueRedPoint.Active && Model.SeaChapterRevenueFull();
    }

    void ShowFogEvents()
    {
        view.btnEventRedPoint.Active = Model.HasNoFinishedEvent();
        var bosses = Model.pChapterEventDic.Values
            .Where(static fog => fog is { event_type: fog_eventType.FogEventBoss, is_finish: false } && FigureOf(fog) > 0).ToList();
        var first = bosses.MinBy(static boss => boss.event_data[1]);
        (view.btnBoss.Node.Active, view.btnBoss_RedPoint.Active, view.btnBoss_Num.Text) = (first != null, bosses.Count > 1, $"{bosses.Count}");
        view.btnBoss_Img.Show(first == null ? 0 : FigureOf(first));
        view.btnBoss.onClick = () => SCMgr.Instance.JumpByID(SCDefines.BossPoint(first.event_data[1]));
    }

    void ShowTarget()
    {
        var target = SeaTargets.Next;
        view.target.Node.Active = target != null;
        view.target_Image.Show(target == null ? 0 : TargetFigure);
        if (target != null) view.target_popText.Text = target.IsReached() ? "有大奖可以领取" : $"{target.targetNed - SeaTargets.Occupied}关后有大奖";
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.SeaChapterMainUIReturn => new(view.btnReturn.Node),
        E_GuideEnum.SeaChapterMainUIRevenue => new(view.btnRevenue.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
