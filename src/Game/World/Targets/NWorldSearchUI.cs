namespace Yunfan.Game;

public class NWorldSearchUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btnSearch, panel1_btnD, panel1_btnA;
    public TabSelection tab, panel2_tabType, panel3_tabType;
    public Node panel1, panel2, panel3;
    public Label title, btnSearch_text, panel1_monsterFight, panel2_descNum, panel3_tab1_power, panel3_tab2_power, panel3_needPower,
        panel3_surplusCount, cost;
    public Slider panel1_Scrollbar;
    public Image panel1_bossHead;
    public FigureStand panel3_tab1_head, panel3_tab2_head;
    public ItemCellRow rewards;
}

/// <summary>
/// Finds the nearest trade war or mine and takes the camera there, or founds a team against a boss. It always opens on the bosses; its
/// second argument is their level.
/// </summary>
public partial class NWorldSearchUI : UIPageRelateView<NWorldSearchUIView>
{
    public const int TradeTab = 1, MineTab = 2, BossTab = 3;

    /// <summary>So many levels that the player may not fight yet are shown.</summary>
    const int LevelsAhead = 2;
    const int NoTradeWarWord = 31200033, NoMineWord = 31200034, TooManyFleetsWord = 31200035, MineTitleWord = 31200040, GoWord = 31200042;
    const int TradeTitleWord = 31200061;

    int tab;
    List<int> _levelList = [];
    TableNWTradeWarInfo nearestTradeWarInfo;
    TableNWResPointInfo nearestResPointInfo;

    static NWorldModel Model => NWorldModel.Instance;
    static int CampId => CampModel.Instance.pSelfCampID;
    static int GatheringFleets => Model.MeCampQueuePosDataList.Count(static fleet => WorldRules.Mine(fleet.line_data.pResID) != null);

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.bg_return, view.btn_close);
        view.btnSearch.onClick = OnClickSearch;
        view.tab.clickDelegate = index => ShowTab(index + 1);
        view.panel1_Scrollbar.ValueChanged = _ => ShowTradeWar();
        (view.panel1_btnD.onClick, view.panel1_btnA.onClick) = (() => view.panel1_Scrollbar.Value--, () => view.panel1_Scrollbar.Value++);
        view.panel2_tabType.clickDelegate = _ => ShowMine();
        view.panel3_tabType.clickDelegate = _ => ShowBossLevel();
        Listen(EventName.EVENT_NWORLD_UPDATE_TEAMBOSS_INFOVO, ShowBosses);
        Listen(EventName.EVENT_NWORLD_UPDATE_MY_LINE_DATA, (_, _) => ShowBossLevel());
        Listen(EventName.EVENT_NWORLD_UPDATE_MY_LINE_DATA, (_, _) => ShowGatheringFleets());
    }

    public override void OnShow(object[] args)
    {
        if (!OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SeaTeam))
            view.tab.AddCloseIdString(BossTab - 1, FunctionRules.TextOfOpener((int)TableOpenFuncEnum.SeaTeam));
        // A team that gathers, or whose reward waits, is shown with its boss.
        int level = Model.pTeamData is { team_level: > 0 } team ? team.team_level : args.Arg(1, 1);
        view.panel3_tabType.SetTabIndex(level - 1);
        view.tab.SetTabIndex(BossTab - 1);
        ShowTab(BossTab);
    }

    public override void OnClose()
    {
        view.panel3_tab1_head.Clear();
        view.panel3_tab2_head.Clear();
    }

    public override int GetInsideLogicalPosition() => tab;

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.NworldSearch_Search => new(view.btnSearch.Node),
        E_GuideEnum.NworldSearch_tab_2 => new(view.tab.GetTabHelper(MineTab - 1).Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };

    void ShowTab(int number)
    {
        // A click on the closed tab, while none is selected.
        if (number < TradeTab) return;
        tab = number;
        (view.panel1.Active, view.panel2.Active, view.panel3.Active) = (tab == TradeTab, tab == MineTab, tab == BossTab);
        view.btnSearch_text.Text = WordConfig.GetText(GoWord);
        view.cost.Node.Active = false;
        view.btnSearch.AvailableAtPrice();
        if (tab == TradeTab) OpenTradeWars();
        else if (tab == MineTab) OpenMines();
        else OpenBosses();
    }

    static T Nearest<T>(IEnumerable<T> rows, Func<T, int> point) where T : class =>
        rows.Aggregate((T)null, (best, row) => best == null || NWMgr.Instance.IsNearerHome(point(row), point(best)) ? row : best);

    static void Tell(int word, params object[] args) => TipsUIManager.Instance.ShowWordsById(word, args);

    // ---- Trade wars ----

    void OpenTradeWars()
    {
        var levels = TableDataManager.GetAll<TableNWTradeWarInfo>().DistinctBy(static row => row.level).ToList();
        int open = levels.Count(static row => row.searchNeedLevel <= Model.TradeWarMaxLevel);
        _levelList = [.. levels.Take(open + LevelsAhead).Select(static row => row.level)];
        view.panel1_Scrollbar.Max = _levelList.Count - 1;
        view.panel1_Scrollbar.Set(open - 1);
        ShowTradeWar();
    }

    void ShowTradeWar()
    {
        int level = _levelList.ElementAtOrDefault((int)view.panel1_Scrollbar.Value);
        view.title.Text = WordConfig.GetText(TradeTitleWord, level);
        var wars = TableDataManager.GetAll<TableNWTradeWarInfo>().Where(row => row.campId == CampId && row.level == level);
        nearestTradeWarInfo = Nearest(wars, static row => row.pointId);
        if (nearestTradeWarInfo is not { } war)
        {
            Tell(NoTradeWarWord);
            return;
        }
        view.panel1_bossHead.Sprite = SpriteManager.GetNWorldMonsterHead(war.monsterHeadId);
        view.panel1_monsterFight.Text = $"{WorldRules.PowerOf(war)}";
        view.rewards.Show(Rules.ItemList.Parse(war.gifts).ToItemInfos());
    }

    // ---- Mines ----

    void OpenMines()
    {
        view.panel2_tabType.SetTabIndex(WorldRules.Oil - 1);
        view.title.Text = WordConfig.GetText(MineTitleWord);
        ShowGatheringFleets();
        ShowMine();
    }

    void ShowGatheringFleets()
    {
        view.panel2_descNum.Text = $"{GatheringFleets}/{WorldRules.MaxGatheringFleets}";
        view.panel2_descNum.Color = GatheringFleets < WorldRules.MaxGatheringFleets ? UIColors.Text : UIColors.Loss;
    }

    void ShowMine()
    {
        int type = view.panel2_tabType.GetTabIndex() + 1;
        var mines = TableDataManager.GetAll<TableNWResPointInfo>().Where(row => row.type == type && (row.campId == CampId || row.campId == 0));
        nearestResPointInfo = Nearest(mines, static row => row.pointId);
        view.rewards.Show(nearestResPointInfo is { } mine ? [new(WorldTargets.HourlyYield(mine).Item, 0)] : []);
        if (nearestResPointInfo == null) Tell(NoMineWord);
    }

    // ---- The button ----

    void OnClickSearch()
    {
        if (tab == BossTab) FightBoss();
        else if (tab == TradeTab && nearestTradeWarInfo is { } war) GoTo(war.pointId, nameof(NWorldTradeWarUI), war);
        else if (tab == TradeTab) Tell(NoTradeWarWord);
        else if (nearestResPointInfo is not { } mine) Tell(NoMineWord);
        else if (GatheringFleets >= WorldRules.MaxGatheringFleets) Tell(TooManyFleetsWord);
        else GoTo(mine.pointId, nameof(NWorldResUI), CampId, mine.type, mine);
    }

    /// <summary>The alliance's page makes way, so that the voyage can be seen.</summary>
    void GoTo(int point, string page, params object[] args)
    {
        UIManager.Instance.ClosePage(ID);
        if (NWMgr.Instance.pValid) UIManager.Instance.ClosePage(nameof(CampUI));
        WorldMapHost.GoTo(point, () => UIManager.Instance.OpenPage(page, args));
    }
}
