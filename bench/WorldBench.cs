using ProtocPacket;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Rules;

namespace Yunfan.Bench;

/// <summary>What the world map costs from as far as the camera goes, under a finger. It should follow the view, not the size of the map.</summary>
static class WorldBench
{
    const int WarmUp = 600, Frames = 400, Reach = 12, Homes = 20, Plots = 16, Wheat = 101081;

    public static void Run()
    {
        BenchGame.Start();
        foreach (var page in UIManager.Instance._pagesDic.Keys.ToArray()) UIManager.Instance.ClosePage(page);
        var world = NWConfig.Instance.pWorldMapConfig;
        Console.WriteLine($"{"a map of",-36}{"graphics",10}{"computed",11}{"allocated",12}");
        SettleAlliance();
        Measure("the game's world", world, 0);
        Measure("the same, 200 marches", world, 200);
        foreach (int side in new[] { 20, 200 }) Measure($"{side * side} reefs", Reefs(side), 0);
    }

    /// <summary>Every home of the alliance whose waters are looked at has a full farm.</summary>
    static void SettleAlliance()
    {
        var plots = Enumerable.Range(0, Plots).Select(static _ => new camp_plot_data { State = PlotState.PlotRipe, PlantItem = Wheat });
        foreach (int place in Enumerable.Range(1, Homes))
            NWorldModel.Instance.UpdateCampMemberAllDataVo(new()
            {
                BaseInfo = new() { CharId = 1000 + place, Name = $"岛主{place}", Level = place, CampId = 1, CityId = 1 },
                FincaData = new() { WorldPos = WorldRules.HomeId(1, place), PlotDatas = { plots } },
            });
    }

    static NWMapConfigVo Reefs(int side)
    {
        var asset = NWEditorCtrl.LoadMapSo(NWDefines.WORLD_MAP_NAME);
        asset.cells = [.. Enumerable.Range(0, side * side).Select(i => new[] { i % side - side / 2, i / side - side / 2, 0, 0, 0, 1 + i % 6 })];
        return NWEditorCtrl.LoadMap("reefs", asset);
    }

    static void Measure(string name, NWMapConfigVo map, int marches)
    {
        NWConfig.Instance.pWorldMapConfig = map;
        NWMgr.Instance.SetMainCtrl(MapRootCtrl.Build<NWMainCtrl>("WorldMapRoot"));
        // There is no server to ask.
        NWMgr.Instance.SetAutoRequestSeverCampMember(GameDefines.E_SystemID.NWorld, false);
        var camera = NWMgr.Instance.GetMapDragCtrl();
        camera.SetZoom(camera.GetZoomRange().Y);
        bool isWorld = map.pName == NWDefines.WORLD_MAP_NAME;
        var middle = isWorld && WorldRules.CellOf(WorldRules.HomeId(1, Homes / 2)) is var (x, y) ? new Vector2Int(x, y) : default;
        camera.SetPosXZ(NWMgr.Instance.pMapHelper.LocalPosOf(middle));
        var dice = new Random(1);
        position Anywhere() => new() { X = middle.x + dice.Next(-Reach, Reach), Y = middle.y + dice.Next(-Reach, Reach) };
        NWModel.Instance.UpdateLineDataList(Enumerable.Range(1, marches).Select(id => new camp_line_data
        {
            LineId = id, LineState = Line_State.LineStart, EndTime = 60_000, MoveSpeed = 10_000, CampId = 1 + id % 3, VehicleId = 1 + id % 3,
            Startpos = Anywhere(), ToPos = Anywhere(), LineData = new() { MemberInfo = { new camp_move_user_data { Name = $"船长{id}" } } },
        }).ToList());

        var times = new List<double>(Frames);
        long allocated = 0;
        for (int frame = 0; frame < WarmUp + Frames; frame++)
        {
            if (frame == WarmUp) allocated = GC.GetAllocatedBytesForCurrentThread();
            CityBench.Drag(frame);
            double ms = BenchGame.Frame();
            if (frame >= WarmUp) times.Add(ms);
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Console.WriteLine($"{name,-36}{Pointer.Picture.Count,10}{DrawBench.Median(times),8:F3} ms{allocated / Frames,10} B");
        Pointer.Release(Screen.Size / 2);
        NWModel.Instance.ClearLine();
        WorldMapHost.Hide();
        BenchGame.Rest();
    }
}
