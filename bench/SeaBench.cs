using System.Numerics;
using ProtocPacket;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Rules;

namespace Yunfan.Bench;

/// <summary>What a frame at sea costs to compute, with the sea's page open: among the islands of the largest chapter, and in a burst.</summary>
static class SeaBench
{
    const int Chapter = 10, WarmUp = 600, Frames = 600, BurstFrames = 70;

    static LCMgr Sea => LCMgr.Instance;

    public static void Run()
    {
        BenchGame.Start();
        CityBench.Show(cells: 100, buildings: 66);
        UserDataModel.Instance.SetLevel(SeaRules.UnlockLevel(Chapter));
        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMIslandChapterUpdata, new sm_island_chapter_update_data
        {
            ChapterData = new() { ChapterId = Chapter, EventDatas = { SeaRules.Islands(Chapter).Select(row => Record(row.eventID, false)) } },
        });
        Sea.CreateNPCIslandByChapter(Chapter);
        Sea.ChangeStage(LCMgr.E_LCStage.sea);
        UIManager.Instance.OpenPage(nameof(SeaMainUI));
        BenchGame.Rest();

        Console.WriteLine($"{"at sea",-24}{"graphics",10}{"median",11}{"slowest",11}{"allocated",12}");
        Pointer.Press(Screen.Size / 2);
        for (int frame = 0; frame < WarmUp; frame++) Sail(frame);
        Measure("sailing in circles", Frames, Sail);
        Pointer.Release(Screen.Size / 2);
        foreach (string name in new[] { "the first burst", "the second", "the third" })
        {
            while (Sea.pLCStage != LCMgr.E_LCStage.sea) BenchGame.Frame();
            Beat(Sea.GetNearestNPCIsland().pSeaIslandVo.pID);
            Measure(name, BurstFrames, static _ => BenchGame.Frame());
        }
        Scene.Load("Start");
    }

    static island_event_data Record(int island, bool isBeaten)
    {
        var row = SeaRules.Islands(Chapter).Find(row => row.eventID == island);
        return new()
        {
            IslandEventId = island, EventType = IslandEventType.IslandMainOrder, EventData = { island }, IsBossIsland = row.isBossIsland,
            FacadeId = row.Fight().facadeID, BattleId = row.Fight().dungeonID, IsFinish = isBeaten,
        };
    }

    static double Sail(int frame)
    {
        Pointer.Move(Screen.Size / 2 + new Vector2(MathF.Sin(frame * .04f), MathF.Cos(frame * .04f)) * 150);
        return BenchGame.Frame();
    }

    static void Beat(int island)
    {
        SeaModel.Instance.UpdateSeaIsland(Record(island, true));
        Sea.SetCollisionIsland(island);
        Sea.CheckNPCIslandBomb();
    }

    /// <summary>The bytes are those of the usual frame: a clock that writes its second is not steady allocation.</summary>
    static void Measure(string name, int frames, Func<int, double> frame)
    {
        List<double> times = new(frames), bytes = new(frames);
        for (int i = 0; i < frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            times.Add(frame(i));
            bytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }
        var (usual, allocated) = (DrawBench.Median(times), DrawBench.Median(bytes));
        Console.WriteLine($"{name,-24}{Pointer.Picture.Count,10}{usual,8:F3} ms{times.Max(),8:F3} ms{allocated,10} B");
    }
}
