namespace Yunfan.Game;

/// <summary>
/// Owns a battle from its parameters until its page is gone: the boards, the units and the queue of actions that plays the server's
/// records on them. README.md in the battle's folder shows the order of events.
/// </summary>
public partial class MTMgr : Manager<MTMgr>, IUpdate
{
    readonly MTHeroAreaCtrl _heroAreaCtrl = new();
    readonly HashSet<int> _dungeonEntrySet = [], _dungeonDoneSet = [];

    MatchThreeUICtrl _uiCtrl;
    int _curBgSoundID;
    float _lastUpdateTime;

    public MTMgr()
    {
        pBoardRandom = new MTBoardRandom(pRandom);
        pMatchHelper = new(pBoardRandom);
    }

    static MTBasicConfigVo Basic => MTConfig.Instance.pBasicConfig;
    static MTFightTypeConfig FightTypes => MTFightTypeConfig.Instance;
    static float Now => TimeHelper.Instance.GetTime();

    // ---- This battle ----

    public E_Fight_Type pFightType { get; private set; }
    public MTDungeonConfigVo pDungeonConfig { get; private set; }
    public int pDungeonID => pDungeonConfig?.pDungeonID ?? 0;

    /// <summary>Counts the battles that came to run.</summary>
    public long pMTUUID { get; private set; }

    /// <summary>The battle is answered inside the client, not by the server.</summary>
    public bool pPhony { get; private set; }
    public bool pReplayMode { get; private set; }

    /// <summary>The player is the side that the server calls the owner.</summary>
    public bool pSelfIsOwner { get; private set; }

    /// <summary>The battle page's depth, from which all sorting orders count.</summary>
    public int pBasicSortingOrder { get; private set; }

    public RandomHelper pRandom { get; } = new(1);
    public Random pBoardRandom { get; }
    public MTMatchHelper pMatchHelper { get; }
    public MTControlContext pControlContext { get; } = new();

    // ---- What pages, units and guides note for each other ----

    /// <summary>The slow motion of the last strike plays; the result page waits for it.</summary>
    public bool pMTUIKillTime { get; set; }
    public bool pLastStrike { get; set; }
    public bool pIsQuickFinish { get; set; }
    public bool pBossCastedRageSkill { get; set; }
    public int pSpecialGuidePos { get; set; }
    public MTGuideGameCtx pGuideGameCtx { get; private set; } = new();

    /// <summary>How much damage each of a world boss's bars takes, the first one first.</summary>
    public List<long> pMultiHpPartList { get; } = [];
    public int pPersonalBossCampId { get; set; }
    public int pPersonalBossCurId { get; set; }

    /// <summary>The personal boss's grades, with the turns that each allows.</summary>
    public Dictionary<int, int> pScoreLvNeedTurnDic { get; } = [];

    public LadderStanding pBeforePvpRank { get; private set; }

    // ---- Its parts ----

    public MTBattleMgr pBattleMgr { get; } = new();
    public MTHeroMgr pHeroMgr { get; } = new();
    public MTSkillMgr pSkillMgr { get; } = new();
    public MTMagicMgr pMagicMgr { get; } = new();
    public MTBulletMgr pBulletMgr { get; } = new();
    public MTBuffMgr pBuffMgr { get; } = new();
    public MTUIMiscCtrl pUIMiscCtrl { get; } = new();
    public MTTimeMgr pTimeMgr { get; } = new();
    public MTSpecialShowMgr pSpecialShowMgr { get; } = new();
    public MTBattleAreaCtrl pBattleAreaCtrl { get; } = new();
    public MTAssetResourceCtrl pAssetResourceCtrl { get; } = new();

    // ---- Places on the battle page; null outside of a battle ----

    public Node GetTsfUIElementEdgePanel() => _uiCtrl ? _uiCtrl._tsfUIElementEdgePanel : null;
    public Node GetTsfHeroPanel() => _uiCtrl ? _uiCtrl._tsfHeroPanel : null;
    public Node GetTsfGridMonsterBasic() => _uiCtrl ? _uiCtrl._gridMonsterBasic : null;
    public Node GetTsfEffectBindHero() => _uiCtrl ? _uiCtrl._tsfEffectBindHero : null;
    public Node GetTsfEffectBindMonster() => _uiCtrl ? _uiCtrl._tsfEffectBindMonster : null;
    public Node GetTsfEffectBindGrid() => _uiCtrl ? _uiCtrl._tsfEffectBindGrid : null;
    public float GetPosYScreenDown() => _uiCtrl && _uiCtrl._tsfScreenLeftDown ? _uiCtrl._tsfScreenLeftDown.Position.Y : 0;

    public bool IsAutoHideUI(E_MTUI_ItemType item) => pDungeonConfig?.IsAutoHideUI(item) == true;

    // ---- Dungeons played since the player came, for the guides ----

    public bool IsDungeonEntry(int dungeonID) => _dungeonEntrySet.Contains(dungeonID);
    public bool IsDungeonDone(int dungeonID) => _dungeonDoneSet.Contains(dungeonID);
    public void AddDungeonDone(int dungeonID) => _dungeonDoneSet.Add(dungeonID);

    // ---- Life ----

    public override void OnInit() => StopGMContinueKillMTRoutine();
    public override void OnDestroy() => StopGMContinueKillMTRoutine();

    public override void OnReset()
    {
        StopGMContinueKillMTRoutine();
        DropUnbegunBattle();
        _dungeonEntrySet.Clear();
        _dungeonDoneSet.Clear();
        pGuideGameCtx = new();
    }

    public void OnUpdate(float deltaTime)
    {
        float now = Now;
        float realDeltaTime = _lastUpdateTime == 0 ? 0 : now - _lastUpdateTime;
        _lastUpdateTime = now;

        AdvanceStage();
        if (pRunning) TickParts(deltaTime, realDeltaTime, now);
        TickActions();
    }

    void TickParts(float deltaTime, float realDeltaTime, float now)
    {
        _matchMgr.Tick(deltaTime);
        _matchPvpMgr.Tick(deltaTime);
        pHeroMgr.Tick(deltaTime, now);
        pBattleMgr.Tick(deltaTime, now);
        pSkillMgr.Tick(deltaTime);
        pMagicMgr.Tick(deltaTime);
        pBulletMgr.Tick(deltaTime);
        pTimeMgr.Tick(realDeltaTime);
        TickHint(deltaTime);
    }

    public void PlayBGSound(int soundID)
    {
        if (soundID <= 0 || soundID == _curBgSoundID) return;
        _curBgSoundID = soundID;
        AudioManager.Instance.PlaySound(soundID);
        AudioManager.Instance.PlayBGMusic();
    }
}
