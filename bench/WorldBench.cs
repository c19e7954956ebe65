using ProtocPacket;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>What the world map costs from as far as the camera goes, under a finger. It should follow the view, not the size of the map.</summary>
static class WorldBench
{
    const int WarmUp = 600, Frames = 400, Reach = 12;

    public static void Run()
    {
        BenchGame.Start();
        foreach (var page in UIManager.Instance._pagesDic.Keys.ToArray()) UIManager.Instance.ClosePage(page);
        var world = NWConfig.Instance.pWorldMapConfig;
        Console.WriteLine($"{"a map of",-36}{"graphics",10}{"computed",11}{"allocated",12}");
        Measure("the game's world", world, 0);
        Measure("the same, 200 marches", world, 200);
        foreach (int side in new[] { 20, 200 }) Measure($"{side * side} reefs", Reefs(side), 0);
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
        var dice = new Random(1);
        position Anywhere() => new() { X = dice.Next(-Reach, Reach), Y = dice.Next(-Reach, Reach) };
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
