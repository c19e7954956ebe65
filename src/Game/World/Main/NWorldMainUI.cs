namespace Yunfan.Game;

public class NWorldMainUIView : UIViewBase
{
    public Node window, teamsRect, logRedPoint, searchRedPoint, ChatList;
    public Animator animator;
    public AnimationDelegate animationDelegate;
    public ButtonScaler btnReturn, btnAlliance, btnSearch, btnFarm, btnRobbery, btnTeamHelp, btnLog, btnBOSS, BtnChat;
    public BtnTrade btnTrade;
    public FigureStand bossHead;
    public Label bossTimer;
    public HomeArrow pharos;
    public NWorldMiniMap miniMap;
}

/// <summary>What lies over the world map: the fleets, the ways to its pages, and the answers to taps on the map.</summary>
public partial class NWorldMainUI : UIPageRelateView<NWorldMainUIView>
{
    const string StartClip = "NWorldMainUI_start", EndClip = "NWorldMainUI_end";
    const int ChatLines = 3;

    List<NWorldMainUI_TeamItem> fleets;
    long shownBossSeconds = -1;

    /// <summary>The camera and the closing clip are on their way to the farm page.</summary>
    bool isGoingToFarm;

    static NWorldModel Model => NWorldModel.Instance;
    static NWorldSystem Server => NWorldSystem.Instance;
    static NWMgr Map => NWMgr.Instance;
    static UIManager Pages => UIManager.Instance;

    /// <summary>For a page that covers the map.</summary>
    public static void ShowWindow(bool shown) => Pages.GetUIPage<NWorldMainUI>()?.view.window.Active = shown;

    protected override void BindView()
    {
        base.BindView();
        fleets = view.teamsRect.GetAllInChildren<NWorldMainUI_TeamItem>();
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        view.btnReturn.onClick = static () => GameStageManager.ChangeStage(EGameState.MainCity);
        view.btnAlliance.onClick = CampSystem.Instance.OpenUI;
        view.btnSearch.onClick = static () => OpenForMembers(nameof(NWorldSearchUI));
        view.btnTeamHelp.onClick = static () => OpenForMembers(nameof(NWorldTeamHelpUI));
        view.btnRobbery.onClick = OnClickRob;
        view.BtnChat.onClick = static () => OpenFuncSystem.Instance.OpenPage(TableOpenFuncEnum.Friend, nameof(ChatUI));
        view.btnBOSS.onClick = static () => Pages.OpenPage(nameof(NWorldBossInfoUI));
        view.btnFarm.onClick = OnClickFarm;
        view.btnLog.onClick = OnClickLog;
        view.pharos.pharosIndicate.onClick = static () => Map.JumpToHome(1);

        Listen(EventName.EVENT_NWORLD_CLICK_BUILDING, OnClickNWCellItem);
        Listen(EventName.EVENT_NWORLD_CLICK_SHIP, OnClickNWShip);
        Listen(EventName.EVENT_NWORLD_UPDATE_MY_LINE_DATA, (_, _) => ShowFleets());
        Listen(EventName.EVENT_NWORLD_UPDATE_FIGHTLOG, OnFightLogUpdate);
        Listen(EventName.EVENT_NWORLD_FARMWAR_FIGHTLOG, OnFightLogUpdate);
        Listen(EventName.EVENT_NWORLD_FARMWAR_UPDATE_FIGHTLOG_REDPOINT, OnFightLogUpdate);
        Listen(EventName.EVENT_NWORLD_UPDATE_CAMPBOSS, OnCampBossInfoUpdate);
        Listen(EventName.EVENT_CHATINFO_UPDATE, _ => SetChatInfo());
        Listen(EventName.EVENT_CHAT_HISTORY, SetChatInfo);
        Listen(EventName.EVENT_NWORLD_MAINUI_PLAYXCLOSEANIM, StepAside);
        Listen(EventName.EVENT_NWORLD_GAMESTATE_OPPAGE, OpenPage);
        Listen(EventName.EVENT_CAMP_USERINFO_UPDATE, GreetNewMember);
        hadHome = Model.GetSelfWorldPos() != 0;
    }

    public override void OnShow(object[] args)
    {
        view.logRedPoint.Active = view.btnBOSS.Node.Active = false;
        SetChatInfo();
        Server.cm_camp_team_boss_info();
        Server.SendCampFightLog();
        Server.SendCampBossInfo();
        view.animator.Play(StartClip);
    }

    public override void OnClose() => view.bossHead.Clear();

    public override void OnFrame()
    {
        base.OnFrame();
        view.window.GetOrAdd<CanvasGroup>().Interactable = !HasLeftForFarm;
        view.pharos.Show(Map.pFarmMode == NWDefines.E_FarmMode.turnOff ? Map.pMapHelper : null);
        CountBossDown();
    }

    /// <summary>First what a raid has won is announced; when that page has gone, the new plots fly in.</summary>
    public override void OnFocus()
    {
        base.OnFocus();
        ShowFleets();       // on the pages above, the city may have risen or a card been bought that opens one
        var island = Model.pSelfAllDataVo.pIslandVo;
        if (Model.FightResultPop is > 0 and var result)
        {
            Model.FightResultPop = 0;
            Pages.OpenPage(nameof(NWorldFarmWarResultPopUI), result);
            AudioManager.Instance.PlaySound(SoundIds.Fanfare);
        }
        else if (island.HasUnAbsorbCell()) Map.JumpToHome(1, island.CellBeginAbsorb, bForce: true);
    }

    /// <summary>Any state asks that no fleet waits with its load: such a fleet cannot set out.</summary>
    public override bool GetInsideLogicalState(int state_) => !Model.HasLoadWaiting;

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.NWorldMainUI_Return => new(view.btnReturn.Node),
        E_GuideEnum.NWorldMainUI_Search => new(view.btnSearch.Node),
        E_GuideEnum.NworldMainUI_btnTrade => new(view.btnTrade.Node),
        E_GuideEnum.MainUINothing => base.GetGuideTargetByGuideName(guideEnum),
        _ => new(view.btnFarm.Node),
    };

    // ---- What it shows ----

    bool hadHome;

    /// <summary>Who has just joined an alliance is taken to his new home.</summary>
    void GreetNewMember()
    {
        if (hadHome || !(hadHome = Map.JumpToHome(0))) return;
        Server.SendCampBossInfo();
        Server.cm_camp_all_world_pos_list();
    }

    void ShowFleets()
    {
        foreach (var (index, fleet) in fleets.Index()) fleet.SetData(Model.MeCampQueuePosDataList[index]);
        // A team that has fought leaves its fleet free, and its reward behind the search.
        view.searchRedPoint.Active = Model.pTeamData?.items.Count > 0;
    }

    void SetChatInfo()
    {
        var lines = ChatModel.Instance.GetChatInfoByChannel(CHANNEL.Country) ?? [];
        int count = Math.Min(lines.Count, ChatLines);
        view.ChatList.ShowCopies<EmojiText>(Math.Max(count, 1),
            (text, row) => text.SetText(count == 0 ? "和盟友们聊聊天" : ChatText(lines[count - 1 - row])));
    }

    static string ChatText(ChatInfoVo line) =>
        $"{line.name}<color=goldLight>{(line.vipLevel > 0 ? $" V{line.vipLevel}" : "")}</color>：{MainUIChatWidgetCtrl.SetChatText(line.text)}";

    /// <summary>Only the button takes the point away.</summary>
    void OnFightLogUpdate() => view.logRedPoint.Active |= Model.HasUnseenFightLog || Model.FarmWarFightLogRedPoint;

    void OnCampBossInfoUpdate()
    {
        if (TableDataManager.GetById<TableNWorldBossInfo>(Model.GetCampBossID(), false) is not { } boss) return;
        view.btnBOSS.Node.Active = true;
        view.bossHead.Show(WorldTargets.FigureOf(boss.monsterId));
    }

    void CountBossDown()
    {
        long left = Model.CampBossDataVo?.end_time.Seconds ?? 0;
        view.btnBOSS.Node.Active &= left > 0;
        if (left != shownBossSeconds) view.bossTimer.Text = Utils.GetSecondText(shownBossSeconds = left, false);
    }

    // ---- Where it leads ----

    /// <summary>Without an alliance there is no home to set out from.</summary>
    public static void OpenForMembers(string page, params object[] args)
    {
        if (CampModel.Instance.HasCamp) Pages.OpenPage(page, args);
        else CampSystem.Instance.OpenUI();
    }

    static void OpenPage(int page, int bossLevel)
    {
        switch (page)
        {
            case 1: OpenForMembers(nameof(NWorldSearchUI)); break;
            case 2: OpenForMembers(nameof(NWorldRobUI)); break;
            case 3: OpenForMembers(nameof(NWorldSearchUI), NWorldSearchUI.MineTab); break;
            case 4: OpenForMembers(nameof(NWorldSearchUI), NWorldSearchUI.BossTab, bossLevel); break;
            case 5: OpenForMembers(nameof(NWorldBossInfoUI)); break;
            case 6: Pages.OpenPage(nameof(TradePortUI)); break;
        }
    }

    static void OnClickRob()
    {
        if (OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SeaRob)) OpenForMembers(nameof(NWorldRobUI));
        else OpenFuncSystem.Instance.ShowOpenFunTips((int)TableOpenFuncEnum.SeaRob);
    }

    void OnClickLog()
    {
        Pages.OpenPage(nameof(NWorldFightReportUI));
        view.logRedPoint.Active = Model.FarmWarFightLogRedPoint = false;
    }

    /// <summary>
    /// On the way to the farm, or there: a further tap must not begin the way anew, nor send the camera elsewhere, nor open another page or
    /// what lay below the button.
    /// </summary>
    bool HasLeftForFarm => Map.pFarmMode != NWDefines.E_FarmMode.turnOff || isGoingToFarm
        && (Map.GetMapDragCtrl()?.GetPosState() == MapDragCtrl.E_PosState.PointToForce || view.animator.State == EndClip);

    /// <summary>The camera goes home, the page steps aside, and then the farm opens.</summary>
    void OnClickFarm()
    {
        if (HasLeftForFarm) return;
        isGoingToFarm = Map.pPlayerStayPos = Map.JumpToFarm(1, () => view.animator.Play(EndClip), bForce: true);
        if (!CampModel.Instance.HasCamp) CampSystem.Instance.OpenUI();
    }

    void StepAside()
    {
        isGoingToFarm = false;
        view.animator.Play(EndClip);
    }

    void OnAnimationEnd(AnimationDelegate.AnimationType type)
    {
        if (type == AnimationDelegate.AnimationType.NWorldMainUI_Start) view.miniMap.Init();
        if (type != AnimationDelegate.AnimationType.NWorldMainUI_End || !isGoingToFarm) return;
        isGoingToFarm = false;
        Map.CameraScale(Zooms.pFarmScale, Zooms.pFarmScaleTime);
        Pages.OpenPage(nameof(NWorldFarmsUI));
    }

    static MapXml.CameraScaleInfo Zooms => NWConfig.Instance.pBasicConfigVo.pCameraScaleInfo;
}
