using System.Numerics;
using static Yunfan.Game.GuideConfig;

namespace Yunfan.Game;

/// <summary>A step of a guide.</summary>
public class GuideTipVo(TableGuideHelp row)
{
    readonly int[][] playRules = GuideLimits.Parse(row.playGuideLimitRule, '|', ','), tipRules = GuideLimits.Parse(row.tipLimitRule, ',', '|');

    /// <summary>It has not been shown since its guide began.</summary>
    public bool pVirgin = true;

    public TableGuideHelp tableData => row;
    public E_GuideEnum Target => (E_GuideEnum)row.guideTarget;
    public E_GuideDragMode pDragMode => (E_GuideDragMode)row.dragMode;
    public StoryDialogVo pInStory => StoryConfig.Instance.GetStoryDialogVo(row.storyID, bIgnoreError: true);
    public StoryDialogVo pIngStory => StoryConfig.Instance.GetStoryDialogVo(row.ingStoryID, bIgnoreError: true);
    public bool HasStoryToTell => pInStory is { pFisished: false };
    public bool HasHint => row.popMode >= 0 && !string.IsNullOrEmpty(row.hintMessage);

    /// <summary>The step only speaks, of what has been done.</summary>
    public bool IsAfterword => row.taskDone && Target == E_GuideEnum.MainUINothing;

    /// <summary>The step speaks while this building goes up; 0 for any other step.</summary>
    public int AwaitedBuilding =>
        tipRules.FirstOrDefault(static rule => rule is [(int)GuideLimits.E_GuideLimitRuleType.BuildingBuildingMinNum, _, ..])?[1] ?? 0;

    /// <summary>Null for a step without one.</summary>
    public Guide_HeadPopVo pHeadPopVo => !row.showHeadPop ? null
        : new(row.headPopHeadId, row.headPopText, Pair(row.headPopPos, new(30, 0)), Pair(row.headPopSize, Guide_HeadPopVo.UsualSize));

    /// <summary>A step that names nothing ends its guide.</summary>
    public bool IsSpecial => GetCurrentPanel() == "" && row is { currentPos: 0, currentState: 0, guideTarget: 0 };

    public static Vector2 Pair(float[] cell, Vector2 otherwise = default) => cell is [var x, var y, ..] ? new(x, y) : otherwise;

    /// <summary>The page answers a number. A place is looked for on the page, or with "/" in front on the map below it.</summary>
    public GuideTargetInfo TargetOn(UIPage page) => row.guideNode switch
    {
        null or "" => page.GetGuideTargetByGuideName(Target),
        ['/', .. var place] => Places.Find(Scene.Roots, place) is { } thing
            ? new(GuideManager.Instance.CreateTempRectTransformByTransform((int)E_GuideEnum.none, thing)) : default,
        var place => new(page.FirstShown(place)),
    };

    public string GetDesc() => row.desc ?? "";
    public string GetCurrentPanel() => row.currentPanel ?? "";
    public bool IsPlayGuideLimitRuleGreen() => GuideLimits.LimitCheck(playRules);
    public bool IsTipLimitRuleGreen() => GuideLimits.LimitCheck(tipRules);
}

/// <summary>The rules that a guide or a step may be tied to: a kind, and one or two numbers.</summary>
public static class GuideLimits
{
    public enum E_GuideLimitRuleType
    {
        MinLevel = 101, MaxLevel = 102, OpenFunc = 201, MinMainTaskID = 301, MaxMainTaskID = 302, BuildingCanBuild = 401,
        BuildingBuildingMinNum = 402, BuildingBuildingMaxNum = 403, BuildingDoneMinNum = 404, BuildingDoneMaxNum = 405, BuildingMinLevel = 406,
        BuildingMaxLevel = 407, DisableMainUICheck = 501, FirstChargeVirgin = 601, DungeonEntry = 701, DungeonDone = 702, FirstChargePay = 801,
    }

    static LCCityVo City => LCModel.Instance.pPlayerCityVo;
    static bool HasPaid => ActivityModel.Instance._FirstChargeVo is { isComplete: true };
    static int MainTaskProgress => TaskModel.Instance.CurrentMainTask is { } task ? task.taskId + (task.isFinish ? 1 : 0) : int.MaxValue;

    public static int[][] Parse(string cell, char betweenRules, char betweenNumbers) =>
        [.. (cell ?? "").Split(betweenRules).Select(rule => SavedStates.Numbers(rule, betweenNumbers).ToArray())];

    /// <summary>A rule that lacks a number, or is of no known kind, holds.</summary>
    public static bool LimitCheck(int[][] rules) =>
        rules.All(rule => rule.Length < 2 || Holds((E_GuideLimitRuleType)rule[0], rule[1], rule.Length > 2 ? rule[2] : null));

    static bool Holds(E_GuideLimitRuleType kind, int a, int? b) => kind switch
    {
        E_GuideLimitRuleType.MinLevel => UserDataModel.Instance.Level >= a,
        E_GuideLimitRuleType.MaxLevel => UserDataModel.Instance.Level <= a,
        E_GuideLimitRuleType.OpenFunc => OpenFuncSystem.Instance.GetFuncOpen(a),
        E_GuideLimitRuleType.MinMainTaskID => MainTaskProgress >= a,
        E_GuideLimitRuleType.MaxMainTaskID => MainTaskProgress <= a,
        E_GuideLimitRuleType.BuildingCanBuild => LCModel.Instance.IsCanBuildById(a),
        >= E_GuideLimitRuleType.BuildingBuildingMinNum and <= E_GuideLimitRuleType.BuildingMaxLevel when b == null => true,
        E_GuideLimitRuleType.BuildingBuildingMinNum => City.GetBuildingCountByConfigID(a, mustDone: false, mustCreating: true) >= b,
        E_GuideLimitRuleType.BuildingBuildingMaxNum => City.GetBuildingCountByConfigID(a, mustDone: false, mustCreating: true) <= b,
        E_GuideLimitRuleType.BuildingDoneMinNum => City.GetBuildingCountByConfigID(a, mustDone: true, mustCreating: false) >= b,
        E_GuideLimitRuleType.BuildingDoneMaxNum => City.GetBuildingCountByConfigID(a, mustDone: true, mustCreating: false) <= b,
        E_GuideLimitRuleType.BuildingMinLevel => City.GetBuildingMaxLevelByConfigID(a) >= b,
        E_GuideLimitRuleType.BuildingMaxLevel => City.GetBuildingMinLevelByConfigID(a) <= b,
        E_GuideLimitRuleType.DisableMainUICheck =>
            Is(a, GameStageManager.GetStage(EGameState.MainCity) is MainCityStage { pIsDisableMainUICheck: true }),
        E_GuideLimitRuleType.FirstChargeVirgin => Is(a, !HasPaid && FirstChargeActivity.pPageVirgin),
        E_GuideLimitRuleType.DungeonEntry => a >= 1 && MTMgr.Instance.IsDungeonEntry(a),
        E_GuideLimitRuleType.DungeonDone => a >= 1 && MTMgr.Instance.IsDungeonDone(a),
        E_GuideLimitRuleType.FirstChargePay => Is(a, HasPaid),
        _ => true,
    };

    /// <summary>Above 0 wants it so, 0 wants it otherwise, below 0 does not care.</summary>
    static bool Is(int wish, bool fact) => wish < 0 || wish > 0 == fact;
}
