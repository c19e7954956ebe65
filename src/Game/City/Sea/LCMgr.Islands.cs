using System.Numerics;
using System.Text;

namespace Yunfan.Game;

// The islands of the chapter around the player, the boss's among them.
public partial class LCMgr
{
    /// <summary>From the player's shore to the middle of the boss's island: half of that island, and open water.</summary>
    const float BossRoom = 5;

    readonly List<LCCityCtrl> _seaNPCIslandCtrlList = [];
    readonly SettingStackHelper _npcIslandEnableStack = new();

    /// <summary>The chapter whose islands are built; -1 before the first.</summary>
    public int pCurNPCIslandChapter { get; private set; } = -1;
    /// <summary>The battle of this chapter's boss, and the boss himself; null in a chapter without one.</summary>
    public MTDungeonConfigVo pCurChapterBossDungeonConfigVo { get; private set; }
    public MTMonsterConfigVo pCurChapterBossConfigVo => pCurChapterBossDungeonConfigVo?.ShownMonster();
    public int pCurChapterBossID => pCurChapterBossConfigVo?.pMonsterID ?? 0;

    static SeaBasicConfigVo Sea => SeaConfig.Basic;
    static TableTaskCityStage Allowed => TaskModel.Instance.GetTaskCityStage();

    List<SeaIslandVo> ChapterIslands => SeaModel.Instance.GetIslandListByChapter(pCurNPCIslandChapter) ?? [];
    bool IsOnlyBossLeft => ChapterIslands.TrueForAll(static island => island.pIsFinish || island.pIsBossIsland);
    LCCityCtrl BossIsland => _seaNPCIslandCtrlList.Find(static ctrl => ctrl.pSeaIslandVo is { pIsBossIsland: true, pIsFinish: false });

    public IReadOnlyList<LCCityCtrl> GetAllNPCIslandList() => _seaNPCIslandCtrlList;
    public LCCityCtrl GetNPCIslandByID(int id) => _seaNPCIslandCtrlList.Find(ctrl => ctrl.pSeaIslandVo.pID == id);
    public bool IsNPCIslandAlreadyCreate(SeaIslandVo islandVo) => _seaNPCIslandCtrlList.Exists(ctrl => ctrl.pSeaIslandVo == islandVo);

    /// <summary>Of those that are shown; null when there is none.</summary>
    public LCCityCtrl GetNearestNPCIsland()
    {
        var (nearest, least, here) = ((LCCityCtrl)null, float.MaxValue, GetMainCityPos());
        foreach (var island in _seaNPCIslandCtrlList)
        {
            float distance = Vector2.DistanceSquared(island.GetWorldPos(), here);
            if (island.Node.Active && distance < least) (nearest, least) = (island, distance);
        }
        return nearest;
    }

    // ---- Making and removing them ----

    public void CreateNPCIslandByChapter(int chapter)
    {
        if (SeaConfig.Instance.GetChapterConfigVo(chapter) == null) return;
        RemovePortal();
        RecycleSeaNPCIsland();
        if (chapter != pCurNPCIslandChapter) ZOLogger.Log(E_ZOLogType.SeaIsland, "设置当前章节: {0}", chapter);
        pCurNPCIslandChapter = chapter;
        CreateWater(chapter);
        pCurChapterBossDungeonConfigVo = FindBossDungeon();
        CreateIslands(ChapterIslands.Where(island => !island.pIsFinish && (!island.pIsBossIsland || IsOnlyBossLeft)));
        SetBossNPCIslandToNearestPos(null, 0);
        EventManager.TriggerEvent(EventName.EVENT_SEA_SWITCH_SELECT_CHAPTER);
    }

    MTDungeonConfigVo FindBossDungeon()
    {
        if (ChapterIslands.Find(static island => island.pIsBossIsland && island.pDungeonID > 0) is not { } boss) return null;
        var dungeon = MTConfig.Instance.GetDungeonConfig(boss.pDungeonID, true);
        if (dungeon == null) ZOLogger.LogError(E_ZOLogType.SeaIsland, "创建npc岛屿，boss海岛编号【{0}】未找到副本ID【{1}】", boss.pID, boss.pDungeonID);
        return dungeon;
    }

    /// <summary>In the first minutes of the game they come one by one.</summary>
    void CreateIslands(IEnumerable<SeaIslandVo> islands)
    {
        foreach (var island in Allowed.justOneNPCIsland ? islands.Take(1) : islands) CreateNPCIslandImpl(island);
    }

    /// <summary>Brings the next plain islands when none is left to strike.</summary>
    public void TryCreateONENPCIsland()
    {
        if (_seaNPCIslandCtrlList.Exists(static ctrl => !ctrl.pSeaIslandVo.pIsFinish)) return;
        CreateIslands(ChapterIslands.Where(static island => !island.pIsFinish && !island.pIsBossIsland));
    }

    public LCCityCtrl CreateNPCIslandImpl(SeaIslandVo islandVo)
    {
        var data = LCCityVo.Get();
        data.SetSeaIslandVo(islandVo);
        var island = LCMainCtrl.Instance.CreateCity(data, LCDefines.INIT_MODULE_LIST_SEA_NPC_ISLAND);
        (island.Node.Name, island.Node.Active) = ($"island_{islandVo.pID}", _npcIslandEnableStack.pVal);
        _seaNPCIslandCtrlList.Add(island);
        return island;
    }

    public void RecycleSeaNPCIsland()
    {
        // Off the list first: the end of a listed island changes the stage, and that may create islands.
        var islands = _seaNPCIslandCtrlList.ToList();
        ForgetIslands();
        foreach (var island in islands) island.Release();
    }

    void ForgetIslands()
    {
        _seaNPCIslandCtrlList.Clear();
        pNearestNPCIsland = null;
        ForgetCollision();
    }

    /// <summary>Puts the islands back to their places.</summary>
    public void ReGenerateAllNPCIslandPos(bool includeMainCity, bool includeBossIsland)
    {
        if (includeMainCity) pMainCityCtrl?.SetLocalPos(default);
        foreach (var ctrl in _seaNPCIslandCtrlList)
        {
            var island = ctrl.pSeaIslandVo;
            if (island.pIsFinish || island.pIsBossIsland && !includeBossIsland) continue;
            island.CalculateExpectLocalPos(ChapterIslands.IndexOf(island));
            ctrl.SetLocalPos(island.pExpectLocalPos);
        }
    }

    public void AppendNPCIslandEnable(E_SystemID systemID, bool bEnable)
    {
        _npcIslandEnableStack.AppendSetting(systemID, bEnable);
        ShowIslands();
    }

    public void RevertNPCIslandEnable(E_SystemID systemID)
    {
        _npcIslandEnableStack.RemoveSetting(systemID);
        ShowIslands();
    }

    /// <summary>Hides the player's island and all others, until the same system shows them again.</summary>
    public void HideMap(E_SystemID systemID)
    {
        AppendMainCityEnable(systemID, false);
        AppendNPCIslandEnable(systemID, false);
    }

    public void ShowMap(E_SystemID systemID)
    {
        RevertMainCityEnable(systemID);
        RevertNPCIslandEnable(systemID);
    }

    void ShowIslands()
    {
        foreach (var island in _seaNPCIslandCtrlList) island.Node.Active = _npcIslandEnableStack.pVal;
        if (pPortal) pPortal.Active = _npcIslandEnableStack.pVal;
    }

    // ---- The boss ----

    /// <summary>The boss turns up beside the player when all other islands are beaten.</summary>
    public void TryCreateOneNPCBossIsland()
    {
        var boss = ChapterIslands.Find(island => island.pIsBossIsland && !island.pIsFinish && !IsNPCIslandAlreadyCreate(island));
        if (boss == null || !IsOnlyBossLeft) return;
        SetBossNPCIslandToNearestPos(CreateNPCIslandImpl(boss), 0);
        if (pCurNPCIslandChapter >= Sea.pSeaBossInfo.pShowBossInComingChapter) PlayBossWarningUI();
        if (pCurNPCIslandChapter >= Sea.pSeaBossInfo.pShowBossButtonChapter) EventManager.TriggerEvent(EventName.EVENT_SEA_CREATE_BOSS_ISLAND);
    }

    /// <summary>A place beside the player's island; near the rim of the sea, on the side of its middle.</summary>
    public Vector2 GetNearestPosByMainCity()
    {
        var (here, offset, range) = (GetMainCityPos(), Sea.pSeaBossInfo.pRefreshRelativePos, Sea.pSeaRangeInfo.pBossGenRange);
        // A large island reaches the configured place: the duel would begin at once, and a portal would swallow it unasked.
        float clearOfShore = GetMainCitySize().Y / 2 + BossRoom;
        if (clearOfShore > offset.Length()) offset = offset.Unit() * clearOfShore;
        var place = here + offset;
        if (place == Vector2.Clamp(place, new(range.X, range.Z), new(range.Y, range.W))) return place;
        return here + Vector2.Abs(offset) * new Vector2(here.X > 0 ? -1 : 1, here.Y > 0 ? -1 : 1);
    }

    /// <summary>Fetches the boss's island when it is at least this far away. Null means the chapter's own boss.</summary>
    public void SetBossNPCIslandToNearestPos(LCCityCtrl bossIslandCtrl, float checkDis)
    {
        var boss = bossIslandCtrl ? bossIslandCtrl : BossIsland;
        if (boss && Vector2.Distance(boss.GetWorldPos(), GetMainCityPos()) >= checkDis) boss.SetLocalPos(GetNearestPosByMainCity());
    }

    public bool BossNPCIslandMoveToMainCity()
    {
        if (BossIsland is not { } boss) return false;
        boss.pMoveEngine.MoveToTarget(pMainCityCtrl.Node);
        return true;
    }

    public void PlayBossWarningUI()
    {
        if (pCurChapterBossConfigVo == null) return;
        UIManager.Instance.OpenPage(nameof(Battle_BOSSWarning_UI), new Battle_BOSSWarning_UIParam(pCurChapterBossID, pDontAutoClose: false));
        float blockTime = Sea.pSeaBossInfo.pWarningBlockUITime;
        if (blockTime > 0) EventManager.TriggerEvent(EventName.EVENT_GUIDE_BLOCK_ALL_UI, true, blockTime);
    }

    public void GetNPCIslandDebugInfo(StringBuilder sb)
    {
        foreach (var ctrl in _seaNPCIslandCtrlList)
        {
            sb.Append($"岛【{ctrl.Node.Name}】位置【{ctrl.GetWorldPos()}】");
            sb.Append(ctrl.pSeaIslandVo is { } island ? $"岛ID【{island.pID}】事件ID【{island.pEventVo.pEventID}】 \n" : "未找到 海岛事件\n");
        }
    }
}
