using System.Numerics;

namespace Yunfan.Game;

// The sea chapters and the world map.
public sealed partial class DebugCommands
{
    static SeaModel Sea => SeaModel.Instance;

    // ---- Islands ----

    [DebugCommand]
    static void CityDirectEntrySeaIsland()
    {
        RequireCity();
        EventManager.TriggerEvent(EventName.EVENT_MAINUI_SWITCH_WORLD, true);
    }

    [DebugCommand]
    static string SeaIslandPrintAll() => Report(static text =>
    {
        var (current, selected) = (Sea.pCurChapter, Sea.pSelectChapterID);
        text.Append($"海岛详情：当前章：{current}, 当前选择章：{selected}{Green}");
        (string Title, int Chapter)[] chapters = current == selected ? [("章", current)] : [("当前章", current), ("选择章", selected)];
        foreach (var (title, chapter) in chapters)
        {
            text.Append($"---{title}海岛数据---\n");
            Sea.GetSeaChapterVo(chapter)?.GetDebugInfo(text);
        }
        Cities.GetNPCIslandDebugInfo(text.Append("---实例化的NPC海岛---\n"));
    });

    [DebugCommand]
    static void SeaIslandResetNPCIslandPos()
    {
        RequireCity();
        Sea.ResetMapPos();
        Sea.DontLoadSaveDataPos();
        Sea.ResetRectRandomHelper();
        Cities.ReGenerateAllNPCIslandPos(includeMainCity: true, includeBossIsland: true);
    }

    [DebugCommand]
    static void SeaIslandBackPrevCapter()
    {
        RequireCity();
        Require(Sea.pSelectChapterID > 1, "没有上一章");
        Cities.CreateNPCIslandByChapter(Sea.pSelectChapterID - 1);
        Cities.TryCreatePortal(Cities.GetNearestPosByMainCity());
    }

    [DebugCommand]
    static void SeaIslandTestCrossChapter()
    {
        SeaIslandBackPrevCapter();
        Pages.OpenPage(nameof(SeaWorldMapUI), true);
    }

    /// <summary>On the map of all chapters the camera goes to one; a ratio from 0 to 1 also zooms, from nearest to farthest.</summary>
    [DebugCommand]
    static void Jump(int chapter, float jumpTime = 1, float? ratio = null)
    {
        var map = Need(SCMgr.Instance?.pMapHelper, "请先打开海域总览");
        Require(map.GetCellCoordByWorldPointID(SCDefines.ChapterPoint(chapter), out var cell), "没有这一章");
        SCMgr.Instance.JumpToPos_SC(map.LocalPosOf(cell), jumpTime, bForce: true);
        var zooms = map.pMapDragCtrl.GetZoomRange();
        if (ratio is { } share) map.pMapDragCtrl.CameraScale(float.Lerp(zooms.X, zooms.Y, Math.Clamp(share, 0, 1)), jumpTime);
    }

    // ---- The prototype ----

    static Sea3DMgr Prototype => Need(Sea3DMgr.Instance, "请先进入主线海岛3D测试");

    /// <summary>Without it the islands have no weight: they stand still and stop nobody.</summary>
    [DebugCommand] static void Sea3DPhysEnableTest(bool on = true) => Prototype.Islands.ForEach(island => island.SetPhysEnable(on));

    /// <summary>All islands stand still, and their cells hop from right to left.</summary>
    [DebugCommand]
    static void Sea3DBounceTest()
    {
        Sea3DPhysEnableTest(false);
        foreach (var island in Prototype.Islands) island.Bounce(Vector2.UnitX);
    }

    // ---- Marches ----

    [DebugCommand(InGame = true)] static void CCampLineReward(long lineId) => NWorldSystem.Instance.SendCampGetLineReward(lineId);

    /// <summary>Fleets count from 0. Ids that name no hero are left out.</summary>
    [DebugCommand(InGame = true)]
    static void CCampStartLine(int resId, int type, int fleet, int[] heroIds)
    {
        RequirePositive(resId);
        var heroes = heroIds.Select(PersonModel.Instance.GetPerson).Where(static hero => hero != null);
        NWorldSystem.Instance.SendCampStartMoveLine(resId, (Line_move_type)type, fleet, heroes);
    }

    [DebugCommand]
    static string ShowCampLine() => "campLine(编号：线ID 起点 终点 状态 结束时间): " + string.Concat(NWModel.Instance.pSelfCampLineDataList.Select(
        static (line, i) => line == null ? $"{i + 1}: 空," : $"{i + 1}: {line.GetDebugInfo()},"));

    [DebugCommand(InGame = true)]
    static string CCampMemberAllData(int[] worldPositions)
    {
        Require(worldPositions.Length > 0, "请给出位置");
        NWorldSystem.Instance.SendCampMemberAllDataList(worldPositions);
        return "请求目标数据：" + string.Concat(worldPositions.Select(static position => $"{position}, "));
    }
}
