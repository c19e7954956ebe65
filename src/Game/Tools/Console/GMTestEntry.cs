/*
 * Offers a scrolling list of test entries, each a name with an action. Entries are built once,
 * shown by number, and started through Run, which checks that the game is entered and closes the
 * panels where the entry asks for it. Most actions open a page, at times after switching a system
 * to test data. The timer and sequence entries keep their running object in a field, so that a
 * later click can stop it.
 */
using System.Collections;

namespace Yunfan.Game;

/// <summary>A list of things that are hard to reach in normal play: pages, test scenes, mock battles, the editors, and demonstrations.</summary>
public sealed class GMTestEntry : Component
{
    /// <summary>
    /// An entry with pImmediateCloseGM false leaves the panels open, so that it can be clicked
    /// repeatedly while its log output is followed.
    /// </summary>
    public sealed record EntryInfo(string pName, Action pEntryAction, bool pImmediateCloseGM = true);

    const int MockDungeon = 10064, BuildingItem = 6, FirstAward = 200007, Awards = 23;

    public ExpandTipsCircularScrollView _list;

    SeqParallelHelper _seqParallelHelper;
    TimerManager.Timer _testTimer;
    /// <summary>
    /// These only count up; the remainder by the list's length picks the entry, so with 3 heroes
    /// the clicks show 0, 1, 2, 0.
    /// </summary>
    int _personIndex, _buildingIndex;

    /// <summary>
    /// Built at the first read and then kept. An initializer could not use the instance methods
    /// that several entries call. The order here is the order on screen.
    /// </summary>
    public IReadOnlyList<EntryInfo> Entries => field ??=
    [
        new("获得奖励界面", static () => TipsUIManager.Instance.ShowAwardPageUI([.. SampleItems().Select(static row => new ItemInfo(row.id, 1))])),
        Page("个人BOSS", nameof(PersonalBossUI)),
        Page("新版世界BOSS", nameof(WorldBossUI)),
        Page("先知抽卡兑换界面", nameof(ProphetConvertUI)),
        Page("爬塔主界面", nameof(CityClimbTowerMainUI)),
        Page("图片测试界面", nameof(MiscSpritePreviewUI)),
        new("主线海岛3D测试", Sea3DMgr.EntrySea3DTest),
        Page("商业化活动集合1", nameof(ActivityListOne)),
        Page("打开城市升级界面", nameof(CityLevelUI), 1, 2),
        new("贝塞尔-移动工具测试", FlightDemos.PlaySequence),
        new("飞行工具测试", FlightDemos.PlayQuickFlights),
        new("三消本地测试", static () => MockBattle(E_Fight_Type.FightFightIsland)),
        new("海外城市测试", EnterWorldOfCities),
        Page("RogerLike入口", nameof(RLM_EnterUI)),
        Page("元气满满", nameof(YQMMUI)),
        new("测试SeqParallel", ToggleSequence, pImmediateCloseGM: false),
        new("测试SeqParallelFast3", () => _seqParallelHelper?.FastRunSeq(3), pImmediateCloseGM: false),
        Page("肃清海域", nameof(SeaRoverUI)),
        Page("建筑界面", nameof(MainUIBuildingUI)),
        Page("章节通关过场", nameof(SeaChapterMarchUI)),
        new("新建筑展示界面", ShowNextBuilding),
        new("新勇士展示界面", () => ShowNextHero(closeAfter: 0)),
        new("新勇士展示界面-自动关闭", () => ShowNextHero(closeAfter: 4)),
        new("定时器测试-一次", () => StartTimer(isLoop: false), pImmediateCloseGM: false),
        new("定时器测试-循环", () => StartTimer(isLoop: true), pImmediateCloseGM: false),
        new("滚动公告", static () => Open(nameof(NoticeUI), ChatInfoVo.RollInfoFormat("恭喜#NAME{云端旅人}COLOR{FFE631}#招募到#NAME{洛船长}COLOR{FFE631}#"))),
        new("三消-测试收不到协议-开启", static () => MTSystem.Instance.pTestMissServerProtoc = true),
        new("三消-测试收不到协议-关闭", static () => MTSystem.Instance.pTestMissServerProtoc = false),
        new("三消-本地天梯", static () => MockBattle(E_Fight_Type.FightFightPvp)),
        new("三消-准备完毕", MTReadyOK),
        Sample("信物十连界面", nameof(ExclusiveTenDrawCardUI)),
        Sample("信物幸运宝箱", nameof(ExclusiveLuckBoxUI)),
        Sample("勇士图鉴", nameof(PersonMapUI)),
        new("RogerLike地图", static () => RLM_System.Instance.Enter()),
        Sample("天梯匹配界面", nameof(PvpRankSearchUI)),
        new("天梯离线数据", EntryPvpRank),
        new("道路车道", UseRoadLane),
        Page("帧率界面", nameof(DebugUI)),
        Page("海域总览摄像机", nameof(SeaChapterTestUI)),
        new("海外测试地图2", EnterWorldOfHomes),
        Page("城市地图编辑器", nameof(MapEditorUI)),
        Page("海域总览编辑器", nameof(SCEditorUI)),
        Page("海外地图编辑器", nameof(NWEditorUI)),
    ];

    /// <summary>
    /// The list numbers its cells from 1, hence n - 1 for both the label and the click.
    /// </summary>
    protected override void OnCreated() =>
        _list.Init((cell, n) => cell.Get<TipKeyHelper>().SetKeyData($"测试: {Entries[n - 1].pName}"), (_, n) => Run(Entries[n - 1]));

    protected override void OnFirstFrame() => _list.ShowList(Entries.Count);

    public static void Run(EntryInfo entry)
    {
        // The refusal comes before the closing, so a tester who is not in the game keeps the panel
        // open.
        if (!GMTools.IsInGame)
        {
            TipsUIManager.Instance.Show(GMTools.NotInGame);
            return;
        }
        // Closing comes before the action, so the panels are out of the way when a page opens.
        if (entry.pImmediateCloseGM) GMTools.Instance.CloseAllGMPanel();
        entry.pEntryAction();
    }

    // ---- Pages ----

    static void Open(string page, params object[] args) => UIManager.Instance.OpenPage(page, args);
    static EntryInfo Page(string name, string page, params object[] args) => new(name, () => Open(page, args));
    /// <summary>
    /// Opens the page through the UIOpenPage debug command instead of asking UIManager directly.
    /// </summary>
    static EntryInfo Sample(string name, string page) => new(name, () => GMTools.Instance.DebugCmd($"UIOpenPage {page}"));

    /// <summary>
    /// Takes the first 23 rows, in table order, whose id is 200007 or higher; a shorter table gives
    /// fewer.
    /// </summary>
    static IEnumerable<TableItems> SampleItems() => TableDataManager.GetAll<TableItems>().Where(static row => row.id >= FirstAward).Take(Awards);

    void ShowNextHero(float closeAfter)
    {
        var heroes = TableDataManager.GetAll<TablePerson>();
        // Both hero entries advance the same index, so switching between them goes on with the
        // next hero.
        Open(nameof(PersonNewPersonUI), new PersonNewPersonUI.PersonNewPersonUIParam(heroes[_personIndex++ % heroes.Count], closeAfter));
    }

    void ShowNextBuilding()
    {
        var plans = BagConfig.Instance.GetItemConfigList(BuildingItem);
        // The check also guards the remainder, which would divide by zero on an empty list.
        if (plans.Count > 0) Open(nameof(LCNewBuildingUI), new ItemInfo((int)plans[_buildingIndex++ % plans.Count].id, 1));
    }

    static void EnterWorld() => JumpManager.Instance.Jump((int)JumpManager.E_JumpType.NWorld_Map);

    static void EnterWorldOfCities()
    {
        // The mode is set before the jump, so that it already holds when the world is entered.
        // Nothing here turns it off again.
        NWMgr.Instance.pCityTestMode = true;
        EnterWorld();
    }

    static void EnterWorldOfHomes()
    {
        // The test map is loaded before the jump for the same reason.
        NWConfig.Instance.LoadTestMap2();
        EnterWorld();
    }

    /// <summary>From now on the ladder's standing is made up, and its test panel changes it.</summary>
    static void EntryPvpRank()
    {
        var ladder = PvpRankModel.Instance;
        // Mock mode is switched on first, then standing and formation are filled in, and the page
        // opens last, on finished data.
        ladder.pServerMock = true;
        ladder.ServerMockUpdateBaseInfo();
        ladder.ServerMockUpdateTeamFormation();
        Open(nameof(PvpRankUI));
    }

    static void UseRoadLane()
    {
        // The flag alone changes a setting; the command after it has the main city updated.
        CityMapConfig.Instance.pBasicConfigVo.pBasicInfo.pEnableRoadLane = true;
        GMTools.Instance.DebugCmd("cityTestUpdateMainCity");
    }

    // ---- Battles ----

    /// <summary>The mock refuses a match with an error in the log.</summary>
    static void MockBattle(E_Fight_Type type)
    {
        // A second battle is refused while one is running.
        if (MTMgr.Instance.pRunning) TipsUIManager.Instance.Show("还有一场战斗没有结束");
        else MTServerMock.Instance.FightStart(MockDungeon, type);
    }

    static void MTReadyOK()
    {
        // Being ready makes sense only within a battle, so here the test is the other way round.
        if (MTMgr.Instance.pRunning) MTSystem.Instance.SendReadyOK();
        else TipsUIManager.Instance.Show("请先进入三消");
    }

    // ---- Timers and sequences: they write to the log ----

    void StartTimer(bool isLoop)
    {
        // Stopping the previous timer first keeps repeated clicks from leaving several running; on
        // the first click there is none.
        _testTimer?.Stop();
        _testTimer = TimerManager.Instance.CreateTimer(3, static _ => ZOLogger.Log(E_ZOLogType.test, "定时器触发"), isLoop: isLoop);
        _testTimer.Start();
    }

    void ToggleSequence()
    {
        // The field is both the switch and the stop signal: null means off. A click while on
        // clears it, releases the helper and returns below without starting another.
        var running = _seqParallelHelper;
        _seqParallelHelper = running == null ? SeqParallelHelper.Get() : null;
        running?.Release();
        if (_seqParallelHelper is not { } sequence) return;
        sequence.onTick = static step =>
            ZOLogger.Log(E_ZOLogType.test, "seqID: {0}, state: {1}, progress: {2}", step.pSeqID, step.pSeqState, step.pStateProgress);
        // Step 1 hangs below 0, steps 2 and 3 both below 1, and step 4 below 3, which shows a
        // branch and a chain in one run.
        foreach (var (parent, id, delay) in new[] { (0, 1, 1), (1, 2, 1), (1, 3, 0), (3, 4, -1) }) sequence.AddSeq(0, parent, id, delay, durTime: 2);
        sequence.Play();
        // UIManager runs the routine, so it is the field, not this component, that ends it.
        UIManager.Instance.StartRoutine(Tick());

        IEnumerator Tick()
        {
            // Comparing with the captured sequence instead of null also ends the loop when a
            // different helper has taken its place.
            while (_seqParallelHelper == sequence)
            {
                sequence.Tick(Clock.Delta);
                yield return null;
            }
        }
    }
}
