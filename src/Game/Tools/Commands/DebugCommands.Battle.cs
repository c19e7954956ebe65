using System.Collections;
using System.Numerics;

namespace Yunfan.Game;

// Battles: starting them, their switches and reports, their pop-ups, and the ladder's result.
public sealed partial class DebugCommands
{
    const string Blue = "<color=#00A8FF>";

    int multiKillTimes;

    static MTMgr Battle => MTMgr.Instance;
    static MTSystem Fights => MTSystem.Instance;

    static void RequireBattle() => Require(Battle.pRunning, "请先进入三消");

    static MTMonsterItem Monster(int smID) => Unit<MTMonsterItem>(smID, "没有这个怪物");

    static T Unit<T>(int smID, string missing) where T : MTBasicFightItem
    {
        RequireBattle();
        return Need(Battle.GetEntityBySMID(smID) as T, missing);
    }

    // ---- Starting ----

    [DebugCommand] static void MtStopContinueKill() => Battle.StopGMContinueKillMTRoutine();
    [DebugCommand(InGame = true)] static void MtRequestReplayList() => Fights.SendRequestRecordList();

    [DebugCommand(InGame = true)]
    static void MtStartContinueKill() => Battle.StartGMContinueKillMTRoutine();

    /// <summary>Attacks the next island of the main line; when there is none, asks for the next chapter.</summary>
    [DebugCommand(InGame = true)]
    static void MtQuickFightStart()
    {
        Require(MTMgr.IsCanQuickEntryGame(), "还有一场战斗没有结束");
        var next = Sea.GetSeaChapterVo(Sea.pCurChapter)?.pIslandList
            .Find(static island => island is { pIsFinish: false, pEventVo.pEventType: IslandEventType.IslandMainOrder });
        if (next == null)
        {
            SeaSystem.Instance.cm_island_open_chapter(isCostGold: false);
            SeaSystem.Instance.cm_island_open_chapter(isCostGold: true);
            return;
        }
        SeaSystem.Instance.SendIslandEventOpr(next.pID, 0);
        Fights.SendFightStart();
        Pages.StartRoutine(PassTheDuel());
    }

    /// <summary>At sea the server's offer opens the duel's page, which would hold the battle back.</summary>
    static IEnumerator PassTheDuel()
    {
        yield return GMTools.Ask();
        Pages.ClosePage(nameof(SeaBattleUI));
        Fights.TryEnterGame();
    }

    [DebugCommand(InGame = true)]
    static void MtRequestIslandEvent(int islandId)
    {
        RequirePositive(islandId);
        SeaSystem.Instance.SendIslandEventOpr(islandId, 0);
    }

    [DebugCommand(InGame = true)]
    static void MtReplay(long recordId)
    {
        RequirePositive(recordId);
        Fights.SendRequestHistoryBattle(recordId);
    }

    /// <summary>What is left out is as in the last duel.</summary>
    [DebugCommand(InGame = true)]
    static string MtReopenSeaBattleUI(int? dungeonId = null, long? ownWealth = null, long? enemyWealth = null)
    {
        var last = Fights.pSeaBattleUIParamCache;
        var duel = new SeaBattleUIParam(dungeonId ?? last.pDungeonID, ownWealth ?? last.pSelfMoney, enemyWealth ?? last.pEnemyMoney);
        Need(TableDataManager.GetById<TableMTDungeon>(duel.pDungeonID, false), "没有这个副本");
        Pages.OpenPage(nameof(SeaBattleUI), duel);
        return $"重新打开 SeaBattleUI， 副本ID：{duel.pDungeonID}, 己方财力：{duel.pSelfMoney}, 敌方财力：{duel.pEnemyMoney}";
    }

    [DebugCommand]
    static void MtSendEmptyFightOpr()
    {
        RequireBattle();
        Fights.SendEmptyFightOpr();
    }

    // ---- Switches ----

    [DebugCommand] static void MtBlockSystem(bool on = false) => Fights.pTestMissServerProtoc = on;
    [DebugCommand] static void MtRemainTurnDebug(bool on = false) => Battle.pBuffRemainTurnDebug = on;
    [DebugCommand] static void MtSetWTF(bool on = false) => Battle.pWTFMode = on;

    /// <summary>Lifts a hero's card above all that covers it, or puts it back.</summary>
    [DebugCommand]
    static void MtHeroOnTop(int smID, bool on = false)
    {
        var hero = Unit<MTHeroItem>(smID, "没有这个勇士");
        if (on) hero.SetSortingOrderTestAdd();
        else hero.SetSortingOrderTestRemove();
    }

    [DebugCommand]
    static void MtSetClientSeed(int seed)
    {
        RequirePositive(seed);
        Battle.gmDebugSeed = seed;
    }

    // ---- Reports ----

    [DebugCommand] static string MtSpecialTypeInfo() => "0: 常规；1：炸弹；2：磁铁；3：螺旋飞行; 4: 列炸弹; 5: 行炸弹";

    [DebugCommand]
    static string MtShowBasicInfo() => "三消基本信息：" + Green + BySide(static unit =>
        InItsColor(unit, $"smID: {unit.GetSMID()}, UUID: {unit.GetUUID()}, {unit.GetName()}({unit.GetPersonOrMonsterID()}) \n"));

    [DebugCommand]
    static string MtShowBuffInfo()
    {
        List<MTBuffVo> onBoard = [];
        var units = BySide(static unit => InItsColor(unit, $"smID: {unit.GetSMID()} {unit.GetName()}, ") + "buff列表: \n" + Lines(BuffsOf(unit)));
        Battle.pBuffMgr.GetBuffVoListOnBoard(allBuffs: true, onBoard);
        return $"三消buff信息：{Green}{units}\n{Blue}棋盘:</color> buff列表：\n{Lines(onBoard)}";

        static string Lines(List<MTBuffVo> buffs) => string.Concat(buffs.Select(static buff => $"\t{Report(buff.GetDebugInfo)}\n"));
    }

    /// <summary>A unit's numbers as the screen has them.</summary>
    [DebugCommand]
    static string MtPrintStats(int smID) =>
        "--- 测试属性打印 ---\n" + Unit<MTBasicFightItem>(smID, "没有这个单位").GetEntityVo().GetStatsVo().GetDebugInfo();

    static string BySide(Func<MTBasicFightItem, string> describe)
    {
        RequireBattle();
        var heroes = Battle.pHeroMgr.GetHeroList().Select(describe);
        var monsters = Battle.pBattleMgr.pAllMonsters.Where(static monster => !monster.IsDead()).Select(describe);
        return $"{Blue}英雄:</color>\n{string.Concat(heroes)}{Blue}怪物:</color>\n{string.Concat(monsters)}";
    }

    static string InItsColor(MTBasicFightItem unit, string words) => Report(text => MTConfig.WrapperElementIDColor(text, unit.GetElementID(), words));

    static List<MTBuffVo> BuffsOf(MTBasicFightItem unit)
    {
        List<MTBuffVo> buffs = [];
        Battle.pBuffMgr.GetBuffVoListBySMID(unit.GetSMID(), allBuffs: true, buffs);
        return buffs;
    }

    // ---- The colours of the battle's log ----

    [DebugCommand]
    static string MtProtocolColorPrintAll() =>
        "三消协议 日志颜色 自定义 " + Green + string.Concat(Enum.GetValues<E_Action>().Select(static kind => WithColor(kind) + "\n"));

    [DebugCommand]
    static string MtProtocolColorSet(string action, string color)
    {
        var kind = ActionNamed(action);
        RequireColor(color);
        PrefsManager.Instance.SaveString(PrefsType.MTProtocolTtileColor, color, $"{kind}");
        return $"三消协议 设置自定义颜色成功 {WithColor(kind)}";
    }

    [DebugCommand]
    static string MtProtocolColorRemove(string action)
    {
        var kind = ActionNamed(action);
        PrefsManager.Instance.DeleteKey(PrefsType.MTProtocolTtileColor, $"{kind}");
        return $"三消协议 移除自定义颜色成功 {WithTitle(kind)}";
    }

    [DebugCommand]
    static string MtProtocolColorClear()
    {
        foreach (var name in Enum.GetNames<E_Action>()) PrefsManager.Instance.DeleteKey(PrefsType.MTProtocolTtileColor, name);
        return "三消协议 清空自定义颜色成功";
    }

    static E_Action ActionNamed(string name) =>
        Enum.TryParse(name, ignoreCase: true, out E_Action kind) && Enum.IsDefined(kind) ? kind : throw new Refusal("没有这种Action");

    static string WithTitle(E_Action kind) => $"{kind} (<color=#FFCE7B>{MTSystemHelper.GetTitleActionJustName(kind)}</color>)";

    static string WithColor(E_Action kind)
    {
        var color = PrefsManager.Instance.GetString(PrefsType.MTProtocolTtileColor, $"{kind}");
        return color == "" ? $"{WithTitle(kind)}: " : $"{WithTitle(kind)}: <color=#{color}>{color}</color>";
    }

    // ---- Pop-ups ----

    [DebugCommand]
    static void MtGuideUIMiddlePop(string content)
    {
        RequireBattle();
        Battle.pUIMiscCtrl.SetHintText(true, new(0, 0, 570, 150), content);
    }

    [DebugCommand]
    static void MtGuidePopMsg(int smID, string content, float duration = 0)
    {
        bool isRight = Monster(smID).GetExpectMsgPopPoint(out var point);
        Battle.pUIMiscCtrl.PlayPopMsg(smID, isRight, point, content, duration);
    }

    /// <summary>Without a number it counts on.</summary>
    [DebugCommand]
    void MtMultiKill(int monsterId, int times = 0)
    {
        RequireMonsterKind(monsterId);
        multiKillTimes = times > 0 ? times : multiKillTimes + 1;
        Battle.pUIMiscCtrl.AppendMultiKillInfo(monsterId, multiKillTimes);
    }

    [DebugCommand]
    static void MtUISetPos(float x, float y, float z, float time)
    {
        RequireBattle();
        var curves = MTConfig.Instance.pBasicConfig.pSuccessEffectInfo;
        EventManager.TriggerEvent(EventName.EVENT_MT_UI_SET_DST_POS,
            new MatchThreeUI.MatchThreeUIPosScaleInfo(new Vector3(x, y, z), curves.pPosScaleCurve, curves.pTimeScaleCurve, time));
    }

    /// <summary>Type 1 is an alliance's boss, 2 the ladder, any other an island.</summary>
    [DebugCommand(InGame = true)]
    static void MtRetUI(int type = 0, int awardCount = 0, int exp = 0)
    {
        var fight = type switch { 1 => E_Fight_Type.FightFightCampBoss, 2 => E_Fight_Type.FightFightPvp, _ => E_Fight_Type.FightFightIsland };
        var result = BattlePageSamples.Victory(fight);
        result.SetChapterData(finishChapter: 1, remainFloor: 1);
        result.CopyFromRewardList(awardCount > 0 ? SampleAwards(awardCount, exp) : [new(EXP_ITEM_ID, exp)]);
        Pages.OpenPage(nameof(MatchThreeResultUI), result);
    }

    // ---- The ladder ----

    [DebugCommand] static void PvpRankBlockSystem(bool on = false) => PvpRankSystem.Instance.pTestMissServerProtoc = on;

    /// <summary>Plays the way to this standing; while one is played, sets the panel there at once.</summary>
    [DebugCommand]
    static void PvpRankRet(int grade, int star = 0, int exp = 0)
    {
        var (panel, standing) = (Need(PvpRankResultPanelCtrl.Instance, "请先打开天梯的结算界面"), new LadderStanding(grade, star, exp));
        Need(standing.Title, "没有这个段位");
        if (panel.pIsPlaying) panel.Init(standing);
        else panel.PlayAnim(standing);
    }
}
