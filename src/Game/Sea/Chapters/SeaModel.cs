namespace Yunfan.Game;

/// <summary>
/// The player's voyage: chapters, their islands and chests, fog events and targets. Three chapters may differ: the one that the server
/// has opened, the current one (which waits for the player's level), and the selected one, whose islands lie around him.
/// </summary>
public partial class SeaModel : Proxy<SeaModel>
{
    const int Unknown = -1;

    readonly Dictionary<int, SeaIslandVo> _npcIslandDic = [];
    readonly Dictionary<int, SeaChapterBasicInfoVo> _chapterBasicInfoDic = [];
    readonly Dictionary<int, SeaIslandChapterVo> _chapterDic = [];
    int _serverCurChpater = Unknown;

    /// <summary>The open fog events by id.</summary>
    public Dictionary<int, SeaChapterEventVo> pChapterEventDic { get; } = [];
    /// <summary>Bit n - 1 says that the reward of target n is taken.</summary>
    public List<ulong> pIsland_num_flag { get; set; } = [];
    /// <summary>1 while a fight with full power is offered.</summary>
    public int pIsFightFullPower { get; set; }
    /// <summary>The current chapter has moved to another chart, and the chapter list has not shown that yet.</summary>
    public bool pNeedPlayWorldMapScrollAnim { get; set; }
    public SeaDefines.E_SC_SPOverviewStage pSC_SPOverview_Stage { get; set; }

    static SeaConfig Config => SeaConfig.Instance;

    public override void OnInit() => listeners
        .On(EventName.EVENT_MT_FIGHT_DONE_AWARD, OnMTFightDoneAward)
        .On(EventName.EVENT_CITY_LEVEL_CHANGE, (before, _) => UpdateCurChapter(GetCurChapterByLevel(before), pCurChapter));

    public override void OnReset()
    {
        _npcIslandDic.Clear();
        _chapterBasicInfoDic.Clear();
        _chapterDic.Clear();
        pChapterEventDic.Clear();
        (_serverCurChpater, pIsland_num_flag, pIsFightFullPower, pNeedPlayWorldMapScrollAnim) = (Unknown, [], 0, false);
        (pSC_SPOverview_Stage, pNextAutoGetIslandWipeDownCoinTime) = (default, 0);
        ForgetPlaces();
        ForgetAwards();
        ForgetTax();
    }

    // ---- Chapters and islands ----

    public void AddOrUpdateSeaIslandChapter(island_chapter_data data)
    {
        if (data == null) return;
        if (!_chapterDic.TryGetValue(data.ChapterId, out var chapter))
            chapter = _chapterDic[data.ChapterId] = new(GetOrAddSeaChapterBasicInfo(data.ChapterId));
        chapter.FullData(data);
    }

    public SeaChapterBasicInfoVo GetOrAddSeaChapterBasicInfo(int chapter) =>
        _chapterBasicInfoDic.TryGetValue(chapter, out var info) ? info : _chapterBasicInfoDic[chapter] = new(chapter);

    public SeaIslandVo GetAndAddSeaIsland(int chapter, int islandID) =>
        _npcIslandDic.TryGetValue(islandID, out var island) ? island : _npcIslandDic[islandID] = new(chapter, islandID);

    /// <summary>Null for an island that no chapter has brought.</summary>
    public SeaIslandVo UpdateSeaIsland(island_event_data data)
    {
        if (data == null) return null;
        if (!_npcIslandDic.TryGetValue(data.IslandEventId, out var island))
        {
            ZOLogger.LogError(E_ZOLogType.SeaIsland, "未找到海岛【{0}】的数据。海岛仅有章节协议创建", data.IslandEventId);
            return null;
        }
        island.FullData(data);
        GetSeaChapterVo(island.pChapter)?.CheckSeaIslandHasEvent();
        return island;
    }

    public SeaIslandChapterVo GetSeaChapterVo(int chapterID) => _chapterDic.GetValueOrDefault(chapterID);
    public SeaIslandVo GetSeaIslandVo(int islandID) => _npcIslandDic.GetValueOrDefault(islandID);
    public List<SeaIslandVo> GetIslandListByChapter(int chapter) => GetSeaChapterVo(chapter)?.pIslandList;
    public List<int> GetChapterBuffIDList(int chapter) => GetSeaChapterVo(chapter)?.pCityBuffIDList;

    // ---- How far the player has come ----

    public int pCurChapter => GetCurChapterByLevel(UserDataModel.Instance.Level);

    /// <summary>What the player lacks for the next chapter, when he has cleared all that his level opens; else null.</summary>
    public string MissingLevelText => _serverCurChpater > pCurChapter && Config.GetChapterConfigVo(_serverCurChpater) is { } next
        ? $"城市达到<color=goldLight>{next.pUnlockLevel}级</color>后可前往{next.pTitle2}" : null;

    /// <summary>The chapter whose islands lie around the player.</summary>
    public SeaIslandChapterConfigVo pSelectChapter =>
        Config.GetChapterConfigVo(LCMgr.Instance.pCurNPCIslandChapter) ?? Config.GetChapterConfigVo(1);
    public int pSelectChapterID => pSelectChapter?.pChapter ?? 0;

    public int GetCurChapterByLevel(int level)
    {
        if (_serverCurChpater == Unknown) return 1;
        if (Config.GetChapterConfigVo(_serverCurChpater) != null) return SeaRules.PlayableChapter(_serverCurChpater, level);
        ZOLogger.LogError(E_ZOLogType.SeaIsland, "服务器章节【{0}】未找到配置", _serverCurChpater);
        return 1;
    }

    public void SetCurChapter(int chapter)
    {
        int last = _serverCurChpater < 1 ? Unknown : pCurChapter;
        _serverCurChpater = chapter;
        UpdateCurChapter(last, pCurChapter);
    }

    public void UpdateCurChapter(int lastChapter, int newChapter)
    {
        if (lastChapter == newChapter) return;
        var (last, next) = (Config.GetChapterConfigVo(lastChapter), Config.GetChapterConfigVo(newChapter));
        if (last != null && next != null && last.pBigChapter != next.pBigChapter) pNeedPlayWorldMapScrollAnim = true;
        EventManager.TriggerEvent(EventName.EVENT_SEA_ISLAND_CUR_CHAPTER_UPDATE, newChapter);
    }

    /// <summary>Whether the player has reached a chapter. One that lies ahead says so.</summary>
    public bool SwitchChapterCheck(int chapter)
    {
        if (chapter > pCurChapter) TipsUIManager.Instance.ShowWordsById("ChapterLock");
        return chapter > 0 && chapter <= pCurChapter;
    }

    /// <summary>Whether an island or a chest waits in a chapter.</summary>
    public bool SuggestChapter(int chapter) =>
        _chapterBasicInfoDic.TryGetValue(chapter, out var info) && Config.GetChapterConfigVo(chapter) is { } config
        && (info.pHasEvent || !info.GetChapterRewardIsAllGetted(config.GetChestAwardCount()));

    public int GetCurrentChapterRemainMainIslandCount() =>
        GetSeaChapterVo(pCurChapter)?.GetRemainCountByEventType(IslandEventType.IslandMainOrder) ?? 0;
    public int GetCurrentFloorInChapter() => GetSeaChapterVo(pCurChapter)?.GetFinishCountByEventType(IslandEventType.IslandMainOrder) ?? 0;

    /// <summary>The chapters without an open island of the main line: what targets and fleets ask for.</summary>
    public int GetFinishChapterCount() => pCurChapter - (GetCurrentChapterRemainMainIslandCount() > 0 ? 1 : 0);

    public bool HasNoFinishedEvent() => pChapterEventDic.Values.Any(static e => e.event_type != fog_eventType.FogEventBoss && !e.is_finish);

    // ---- Chests and targets ----

    public bool GetChapterRewardIsGetted(int chapterID, int boxIndex) => GetSeaChapterVo(chapterID)?.GetChapterRewardIsGetted(boxIndex) == true;

    public List<int> ChestsLeftIn(int chapter) => [.. Enumerable.Range(0, Config.GetChapterConfigVo(chapter).GetChestAwardCount())
        .Where(box => !GetOrAddSeaChapterBasicInfo(chapter).GetChapterRewardIsGetted(box))];

    public bool HasChestsLeftBefore(int chapter) => Enumerable.Range(1, chapter - 1).Any(earlier => ChestsLeftIn(earlier).Count > 0);
    public bool GetChapterChestKeyIsGetted(int chapterID) => GetSeaChapterVo(chapterID)?.pChestKeyIsGetted == true;

    public void SetChapterChestkeyIsGetted(int chapterID)
    {
        if (GetSeaChapterVo(chapterID) is { } chapter) chapter.pChestKeyIsGetted = true;
    }

    public bool GetSeaChapterTargetIsRewarded(int id) => id > 0 && (pIsland_num_flag.ElementAtOrDefault((id - 1) / 64) >> ((id - 1) % 64) & 1) == 1;

    // ---- Areas: an area is a big chapter, and open from its first chapter on ----

    static int FirstChapterOf(int areaId) => Config.GetBigChapterConfigVo(areaId)?.GetChapterByIndex(0).pChapter ?? int.MaxValue;

    public bool IsAreaOpened(int areaId) => FirstChapterOf(areaId) <= pCurChapter;

    public bool CanOpenArea(int areaId, bool showTips)
    {
        bool can = FirstChapterOf(areaId) <= GetFinishChapterCount() + 1;
        if (!can && showTips) TipsUIManager.Instance.Show(TableDataManager.GetById<TableSCArea>(areaId)?.tips);
        return can;
    }

    public void OpenArea(int areaId)
    {
        var prefs = PrefsManager.Instance;
        int state = prefs.GetInt(PrefsType.SeaChapterAreaState, bindUID_: true);
        prefs.SaveInt(PrefsType.SeaChapterAreaState, state ^ 1 << (areaId - 1) % 32, bindUID_: true);
        EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_OPEN_AREAMIST, areaId);
    }

    // ---- Sweeping a cleared chapter ----

    /// <summary>When the next free coin comes, on the clock of <see cref="TimeHelper.GetTime"/>.</summary>
    public float pNextAutoGetIslandWipeDownCoinTime { get; set; }

    public bool GetNextAutoGetIslandWipeDownCoinRemainTime(System.Text.StringBuilder sb) =>
        TimeHelper.Instance.GetRemainDurTimeByTime(sb, pNextAutoGetIslandWipeDownCoinTime);

    public static void TryBuyWipeDownCoin()
    {
        if (MarketProxy.Instance.GetMarketItemBuyInfoVo(SeaDefines.SEA_WIPEDOWN_COIN_MARKET_ID) is not { } offer) return;
        if (offer.SurplusCount < 1) TipsUIManager.Instance.ShowWordsById("WipeDownCoinInsufficientBuyCount");
        else UIManager.Instance.OpenPage(nameof(MarketBuyUI), offer);
    }
}
