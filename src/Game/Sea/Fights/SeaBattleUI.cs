namespace Yunfan.Game;

/// <summary>The battle that the server offers, and the wealth of both sides.</summary>
public readonly record struct SeaBattleUIParam(int pDungeonID, long pSelfMoney, long pEnemyMoney);

public class SeaBattleUIView : UIViewBase
{
    public Animator animatorCtrl;
    public AnimationDelegate animationDelegate;
    public ButtonScaler btnFight, btnCancel;
    public FigureStand heroPoint, bossPoint;
    public Label textBossName, textBossFightPower, textHeroName, textHeroFightPower;
    public Node canvasBottom, objHeroPowerPanel, objBossPowerPanel, myTeamLIst, monsterTeamLIst;
    public SeaWealthDuel duel;
}

/// <summary>
/// Stands between striking an island and the battle: both sides with their teams, after a duel of their wealth. The server has chosen
/// the battle; the page asks for its start and decides when it is shown.
/// </summary>
public class SeaBattleUI : UIPageRelateView<SeaBattleUIView>
{
    public enum E_State { none, vsMoney, battleReady, battleIn }

    const float _followTime = .5f, CloseDelay = .1f, FirstAutoFight = .5f, RetryTime = 1, StoryPatience = 5;
    /// <summary>A server that has not started the battle after so many requests will not.</summary>
    const int MostRetries = 10;

    MTDungeonConfigVo _config;
    Tween _tryEnterGameTimer, _seqDelayClosePage;
    float? _willCheckStoryTime;
    float _nextTryAutoFightTime;
    bool isDuelDue;

    public E_State pState { get; private set; }

    static LCMgr City => LCMgr.Instance;
    static PersonModel Heroes => PersonModel.Instance;
    static float Now => TimeHelper.Instance.GetTime();
    bool IsChoosing => pState is E_State.vsMoney or E_State.battleReady;

    public override void OnShow(object[] args)
    {
        var param = args.Arg<SeaBattleUIParam>(0);
        view.btnFight.onClick = () => StartFight(showTip: true);
        view.btnCancel.onClick = () =>
        {
            if (IsChoosing) BackOut();
        };
        view.animationDelegate.animationDelegateEnum = OnAnimationEnd;
        Listen(EventName.EVENT_PERSON_FIGHT_CALLBACK, ShowHeroTeams);
        Listen(EventName.EVENT_SEA_WAITING_VS_MONEY_EVENT, () => HoldDuel(true));
        Listen(EventName.EVENT_SEA_BREAKE_VS_MONEY_DONE, () => HoldDuel(false));
        Listen(EventName.EVENT_MT_FIGHT_START_DATA_ERROR, BackOut);
        StopTimers();
        isDuelDue = false;

        _config = MTConfig.Instance.GetDungeonConfig(param.pDungeonID, true);
        if (_config != null) ShowSides();
        else GiveUp(param, hasParam: args is [SeaBattleUIParam, ..]);
        LookAtTheShores();
        MTSystem.Instance.RegisterFightControl(ID);

        _nextTryAutoFightTime = Now + FirstAutoFight;
        view.duel.SetData(param.pSelfMoney, param.pEnemyMoney);
        if (view.duel.Node.Active) Enter(E_State.vsMoney, "SeaBattleVSMoney");
        else Enter(E_State.battleReady, "SeaBattleReady");
    }

    public override void OnClose()
    {
        StopTimers();
        view.heroPoint.Clear();
        view.bossPoint.Clear();
        if (City.pMainCityCtrl) MainCityDragCtrl.Instance.JumpToThenFollow(City.pMainCityCtrl.Node, _followTime);
        // Closed by something else than its buttons, the page must not leave the player waiting for the boss.
        if (City.pLCStage == LCMgr.E_LCStage.seaBossIncoming) City.ChangeStage(LCMgr.E_LCStage.sea);
        MTSystem.Instance.UnRegisterFightControl();
    }

    public override void OnFocus()
    {
        base.OnFocus();
        MTSystem.Instance.RegisterFightControl(ID);
    }

    public override void OnLoseFocus()
    {
        base.OnLoseFocus();
        MTSystem.Instance.UnRegisterFightControl();
    }

    void StopTimers()
    {
        _tryEnterGameTimer?.Kill();
        _seqDelayClosePage?.Kill();
        SeaSystem.Instance.DropHeldIslandEventOpr();
    }

    void Enter(E_State state, string clip)
    {
        pState = state;
        view.animatorCtrl.Play(clip);
        GuideManager.Instance.TryNextGuide();
    }

    void GiveUp(SeaBattleUIParam param, bool hasParam)
    {
        if (hasParam) ZOLogger.LogError(E_ZOLogType.SeaIsland, "战斗准备界面初始化异常，没有找到 战斗编号【{0}】", param.pDungeonID);
        else ZOLogger.LogError(E_ZOLogType.SeaIsland, "战斗准备界面初始化异常，没有传 参数");
        _seqDelayClosePage = Tween.Call(CloseDelay, () =>
        {
            TipsUIManager.Instance.ShowWordsById("MTCantFindDungeonID", param.pDungeonID);
            BackOut();
        }, unscaled: true);
    }

    void BackOut()
    {
        FreeTheIsland();
        UIManager.Instance.ClosePage(ID);
    }

    static void FreeTheIsland()
    {
        if (LCMgr.IsSeaStage(City.pLCStage)) City.ChangeStage(LCMgr.E_LCStage.sea);
    }

    static void LookAtTheShores()
    {
        if (!City.pMainCityCtrl) return;
        City.pMainCityCtrl.pMoveEngine.UIJoyForceEnd();
        Node[] places = City.pTsfCollisionMainCitySide && City.pTsfCollisionNPCSide ? [City.pTsfCollisionMainCitySide, City.pTsfCollisionNPCSide]
            : City.pCollisionIsland ? [City.pMainCityCtrl.Node, City.pCollisionIsland.Node] : [City.pMainCityCtrl.Node];
        MainCityDragCtrl.Instance.JumpToThenFollow(places, _followTime);
    }

    // ---- Both sides ----

    void ShowSides()
    {
        var (row, boss) = (_config.GetTableData(), _config.ShownMonster());
        var head = TableDataManager.GetById<TableRolePlayerHead>(HeadModel.Instance.useHead, false);
        Stand(view.heroPoint, head?.roleResID ?? 0, head?.isFlipOnSeaBattleUI == true);
        Stand(view.bossPoint, boss?.pRoleResID ?? 0, boss?.pTableData.isFlipOnSeaBattleUI == true);
        (view.textBossName.Text, view.textHeroName.Text) = (boss?.pMonsterName ?? "未找到怪物配置", UserDataModel.Instance.userName);
        view.textBossFightPower.Text = row.monsterFightPower.ToString();
        view.objHeroPowerPanel.Active = view.objBossPowerPanel.Active = !row.seaBattleUIDontShowPower;
        view.myTeamLIst.Active = view.monsterTeamLIst.Active = !row.seaBattleUIDontShowTeam;
        view.canvasBottom.Active = !row.seaBattleUIAutoFight;
        var waves = _config.pTempIntListList;
        view.monsterTeamLIst.ShowCopies<SeaBattleUI_Team>(waves.Count, (team, i) => team.SetMonsters(i + 1, waves[i][1..]));
        ShowHeroTeams();

        static void Stand(FigureStand stand, int resID, bool isFlipped)
        {
            stand.Show(resID);
            stand.Node.LocalScale = new(isFlipped ? -1 : 1, 1, 1);
        }
    }

    /// <summary>The open teams, and the first of those that are not.</summary>
    void ShowHeroTeams()
    {
        long power = Heroes.GetTeamPowerById(0);
        view.textHeroFightPower.Text = power.ToString();
        view.textHeroFightPower.Color = power < _config?.GetTableData().monsterFightPower ? UIColors.LossLight : UIColors.GainLight;
        view.btnFight.Available = Heroes.GetCanFight();
        int open = Enumerable.Range(0, HeroRules.TeamsInBattle).Count(Heroes.IsTeamUnlock);
        view.myTeamLIst.ShowCopies<SeaBattleUI_Team>(Math.Min(HeroRules.TeamsInBattle, open + 1), static (team, i) => team.SetHeroes(i));
    }

    // ---- The duel ----

    void OnAnimationEnd(AnimationDelegate.AnimationType type)
    {
        if (type == AnimationDelegate.AnimationType.SeaBattleInDone) TryEnterGame(MostRetries);
        if (pState != E_State.vsMoney) return;
        if (type == AnimationDelegate.AnimationType.PageIn)
        {
            isDuelDue = true;
            TryBeginDuel();
        }
        if (type != AnimationDelegate.AnimationType.PageMiddle) return;
        view.duel.ShowOutcome();
        // Both sides stand where they belong already.
        Enter(E_State.battleReady, "SeaBattleReady");
        view.animatorCtrl.Play("SeaBattleReady", 1);
    }

    void TryBeginDuel()
    {
        if (!isDuelDue || _willCheckStoryTime != null) return;
        isDuelDue = false;
        view.duel.Play(OnDuelDecided);
    }

    void OnDuelDecided()
    {
        if (pState == E_State.vsMoney) view.animatorCtrl.Play("SeaBattleVSMoneyWin");
    }

    /// <summary>The tutorial stops the duel to tell a story. Both sides come to their places all the same.</summary>
    void HoldDuel(bool holds)
    {
        view.duel.objVSMoneyTitle.Active = !holds;
        _willCheckStoryTime = holds ? Now + StoryPatience : null;
        TryBeginDuel();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (GuideManager.Instance.IsPanelStroyShow()) return;
        if (Now >= _willCheckStoryTime) HoldDuel(false);
        if (pState != E_State.battleReady || _config?.GetTableData().seaBattleUIAutoFight != true || Now < _nextTryAutoFightTime) return;
        _nextTryAutoFightTime = Now + RetryTime;
        GuideManager.Instance.TryNextGuide();
        StartFight(showTip: false);
    }

    // ---- Into the battle ----

    void StartFight(bool showTip)
    {
        if (!IsChoosing || GuideManager.Instance.IsPanelStroyShow()) return;
        if (!Heroes.GetCanFight())
        {
            if (showTip) TipsUIManager.Instance.ShowWordsById("PleasePersonFight");
            return;
        }
        MTSystem.Instance.SendFightStart(onlyNow: true);
        Enter(E_State.battleIn, "SeaBattleIn");
        FreeTheIsland();
    }

    void TryEnterGame(int retries)
    {
        var battle = MTSystem.Instance.pMTParam;
        if (battle.pState != E_MTParamState.none) MTMgr.Instance.GameCreate(battle);
        else if (battle.pDungeonIDError || retries == 0) BackOut();
        else
        {
            MTSystem.Instance.SendFightStart(onlyNow: true);
            _tryEnterGameTimer = Tween.Call(RetryTime, () => TryEnterGame(retries - 1), unscaled: true);
        }
    }

    public override int GetInsideLogicalPosition() => (int)pState;

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.SeaBattleUIFight => new(view.btnFight.Node),
        E_GuideEnum.SeaBattleUIWaitingEvent => new(GuideManager.Instance.ui_nothing),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
