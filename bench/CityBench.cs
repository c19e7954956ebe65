using System.Numerics;
using ProtocPacket;
using Table;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Rules;
using Yunfan.Server;

namespace Yunfan.Bench;

/// <summary>
/// What the player's city costs to compute, from the first component to the finished picture, at rest, under a finger and as it grows. Beside
/// it stands what it takes to hand the same quads to the GPU by bare calls.
/// </summary>
static class CityBench
{
    const string HomeScene = "ChangjiangCS";
    const int WarmUp = 300, Frames = 400;

    public static void Run()
    {
        BenchGame.Start();
        Console.WriteLine($"{"a city of",-30}{"graphics",10}{"quads",8}{"computed",11}{"bare",11}{"allocated",12}");
        Measure("60 cells, 40 buildings", 60, 40, dragged: false);
        Measure("the same, dragged", 60, 40, dragged: true);
        foreach (int cells in new[] { 28, 100, 200, 400 }) Measure($"{cells} cells, {cells * 2 / 3} buildings", cells, cells * 2 / 3, dragged: false);
        Scene.Load("Start");
    }

    static void Measure(string name, int cells, int buildings, bool dragged)
    {
        Show(cells, buildings);
        var times = new List<double>(Frames);
        long allocated = 0;
        for (int frame = 0; frame < WarmUp + Frames; frame++)
        {
            if (frame == WarmUp) allocated = GC.GetAllocatedBytesForCurrentThread();
            if (dragged) Drag(frame);
            double ms = BenchGame.Frame();
            if (frame >= WarmUp) times.Add(ms);
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        List<BareQuad> quads = [];
        BareQuad.Copy(Pointer.Picture, quads);
        int graphics = Pointer.Picture.Count;
        if (dragged) Pointer.Release(Screen.Size / 2);
        double bare = DrawBench.Median(BareQuad.Draw(quads, WarmUp, Frames / 4));
        Console.WriteLine($"{name,-30}{graphics,10}{quads.Count,8}{DrawBench.Median(times),8:F3} ms{bare * 1000,8:F3} ms{allocated / Frames,10} B");
    }

    public static void Show(int cells, int buildings)
    {
        if (!LCMainCtrl.Instance) Scene.Load(HomeScene);
        while (!LCMainCtrl.Instance) BenchGame.Frame();
        Scene.Active = HomeScene;
        foreach (var page in UIManager.Instance._pagesDic.Keys.ToArray()) UIManager.Instance.ClosePage(page);
        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMBuildListInfo, City(cells, buildings));
        LCMgr.Instance.Initialize();
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.mainCity);
        MainCityDragCtrl.Instance.SetZoom(MainCityDragCtrl.Instance.GetZoomRange().Y);
    }

    static sm_build_list_info City(int cells, int buildings)
    {
        var city = new CityState { Grids = cells * 4 - CityPlan.Home.Offset };
        city.PaveStreets(1);
        var small = TableDataManager.GetAll<TableBuilding>().FindAll(static row => row.spaceArea is [2, 2]);
        for (int id = 0; id < cells * 4 && city.Buildings.Count < buildings; id++)
            if (small[id % small.Count] is var row && city.IsFree(row, id)) city.Buildings.Add(new() { Id = id + 2, Template = row.id, Grid = id });
        return new()
        {
            BuildList = { city.Buildings.Select(static b =>
                new build_data { BuildObjId = b.Id, BuidlId = b.Template, Level = b.Level, GridIndex = b.Grid }) },
            GridNum = city.Grids, RoadList = city.RoadBytes(),
        };
    }

    /// <summary>To and fro across the middle of the screen, without end.</summary>
    public static void Drag(int frame)
    {
        var at = Screen.Size / 2 + new Vector2(MathF.Sin(frame * .05f) * 200, MathF.Cos(frame * .03f) * 150);
        if (frame == 0) Pointer.Press(at);
        else Pointer.Move(at);
    }
}
