using System.Collections;
using ProtocPacket;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Rules;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Bench;

/// <summary>
/// What a battle costs: its start, a frame of the resting board and one of its busiest moment, and the memory after many battles. The
/// client's stand-in for the server plays them. Frames are measured up to the picture, and in a window beside the same quads by bare calls.
/// </summary>
static class BattleBench
{
    const int Dungeon = 1015, Power = 6000, Tough = 20;
    const int WarmUp = 300, Frames = 200, Bursts = 4, LongChain = 5, ManyNumbers = 15, Battles = 50, MB = 1 << 20;
    const double FrameMs = 1000 / 60.0;
    const float QuickFrame = 1 / 20f;

    /// <summary>The frames of one kind, and the quads of the fullest.</summary>
    sealed class Sample
    {
        public readonly List<double> Computed = new(Frames * Bursts), Painted = new(Frames * Bursts);
        public List<BareQuad> Quads = [];
        public long Allocated;
        public int Batches;
    }

    static readonly Sample resting = new(), busiest = new();

    /// <summary>Whom the frame that has just been made belongs to; null when it is not measured.</summary>
    static Sample measured;
    static int longestChain, mostNumbers;

    static MTMgr Mgr => MTMgr.Instance;

    public static void Run()
    {
        // Numbers wait for their turn by the date, which must keep pace with frames that take no time.
        var began = DateTime.UtcNow;
        Clock.WallClock = () => began.AddSeconds(Clock.RealNow);
        BenchGame.Start();
        foreach (var page in UIManager.Instance._pagesDic.Keys.ToArray()) UIManager.Instance.ClosePage(page);
        Console.WriteLine($"battle: from the start message to the first frame of the board {TimeStart():F0} ms, the next time {TimeStart():F0} ms");
        int seed = Enumerable.Range(0, 200).First(MakesLongChain);
        MeasureMemory();
        Compute(Scenes(seed));
        Paint(Scenes(seed));
        Console.WriteLine($"{"frame of",-34}{"quads",8}{"batches",9}{"computed",11}{"slowest",11}{"painted",11}{"bare",11}{"ratio",8}"
            + $"{"allocated",12}");
        Print("the resting board", resting);
        Print($"a chain of {longestChain} with up to {mostNumbers} numbers", busiest);
    }

    static void Print(string name, Sample sample)
    {
        double painted = DrawBench.Median(sample.Painted), bare = DrawBench.Median(BareQuad.Draw(sample.Quads, WarmUp / 3, Frames / 2)) * 1000;
        Console.WriteLine($"{name,-34}{sample.Quads.Count,8}{sample.Batches,9}{DrawBench.Median(sample.Computed),8:F3} ms"
            + $"{sample.Computed.Max(),8:F3} ms{painted,8:F3} ms{bare,8:F3} ms{painted / bare,8:F2}{sample.Allocated / sample.Computed.Count,10} B");
    }

    // ---- What is measured ----

    /// <summary>A frame counts as long as it takes on a screen of 60 Hz, at the least.</summary>
    static double TimeStart()
    {
        MTServerMock.Instance.FightStart(Setup(0, 1));
        double ms = 0;
        while (MTSystem.Instance.pMTParamState == E_MTParamState.none) ms = BenchGame.Frame();
        while (!Mgr.pRunning) ms += Math.Max(FrameMs, BenchGame.Frame());
        Compute(End());
        return ms;
    }

    static bool MakesLongChain(int seed)
    {
        longestChain = 0;
        Compute(Begin(seed, Tough), Burst(null), End());
        return longestChain >= LongChain;
    }

    static IEnumerable Scenes(int seed)
    {
        for (int burst = 0; burst < Bursts; burst++)
        {
            foreach (var _ in Begin(seed, Tough)) yield return null;
            for (int frame = 0; burst == 0 && frame < WarmUp + Frames; frame++)
            {
                measured = frame < WarmUp ? null : resting;
                yield return null;
            }
            measured = null;
            foreach (var _ in Burst(burst == 0 ? null : busiest)) yield return null;
            foreach (var _ in End()) yield return null;
        }
    }

    static void MeasureMemory()
    {
        List<string> heaps = [];
        for (int battle = 1; battle <= Battles; battle++)
        {
            foreach (var _ in Chain(Begin(battle, 1), Fight(), End())) Loop.Step(QuickFrame);
            if (battle % 10 == 0) heaps.Add($"{battle}: {(double)GC.GetTotalMemory(forceFullCollection: true) / MB:F1} MB");
        }
        Console.WriteLine($"battle: the heap after so many whole battles  {string.Join("  ", heaps)}");
    }

    // ---- Playing, one frame for each step ----

    static BattleSetup Setup(int seed, int toughness)
    {
        var setup = BattleTables.Dungeon(Dungeon, E_Fight_Type.FightFightIsland, UserDataModel.Instance.UID, BattleTables.InventTeam(Power, 0), seed);
        var waves = BattleTables.Waves("5|20001|20002|20003|20004|20010,6|20102|20007|20012", Power)
            .Select(wave => wave with { Fighters = [.. wave.Fighters.Select(monster => monster with { MaxHp = monster.MaxHp * toughness })] });
        return setup with { Enemy = setup.Enemy with { Waves = [.. waves] } };
    }

    static IEnumerable Begin(int seed, int toughness)
    {
        MTServerMock.Instance.FightStart(Setup(seed, toughness));
        while (!Mgr.pRunning || !Mgr.IsFree()) yield return null;
    }

    /// <summary>A column of line bombs, and bombs that they set off, take the whole board.</summary>
    static IEnumerable Burst(Sample sample)
    {
        var (board, middle) = (Mgr.GetBoard(true), new CellPos(2, 3));
        for (int row = 0; row < DEFAULT_MT_MAX_ROW; row++)
            board.GMSetStone(middle with { x = row }, new(row + 1, row == middle.x ? E_Stone_Effect.TypeColBomb : E_Stone_Effect.TypeRowBomb));
        foreach (int column in new[] { 1, 5 }) board.GMSetStone(new(1, column), new(column, E_Stone_Effect.TypeBomb));
        MTGuideMgr.Instance.StopGuide();      // it would allow only its own move
        Mgr.GetGrid(middle).GetHasCellItem().DoDrag(E_DragDirection.SpecClick, false);
        while (Mgr.IsFree()) yield return null;
        do
        {
            int numbers = HPChangeMgr.Instance.pItems.Count;
            measured = numbers >= ManyNumbers ? sample : null;
            (longestChain, mostNumbers) = (Math.Max(longestChain, Mgr.pMatchCombo), Math.Max(mostNumbers, numbers));
            yield return null;
        } while (!Mgr.IsFree());
        measured = null;
    }

    static IEnumerable Fight()
    {
        while (!UIManager.Instance.isOpenPage(nameof(MatchThreeResultUI)))
        {
            UIManager.Instance.ClosePage(nameof(MatchThreeBossShowTimeUI));
            if (Mgr.GetWillResultType() == E_MTResultType.none && Mgr.IsFree()) Move();
            yield return null;
        }
    }

    static void Move()
    {
        MTGuideMgr.Instance.StopGuide();
        var ready = Mgr.pHeroMgr.GetHeroList().Where(static hero => Mgr.IsCanCastSkill(false, hero.GetData()));
        if (ready.Any(static hero => hero.CastSkill(MTSkillCastContext.ByTap))) return;
        if (Mgr.CheckNextMoveWithGridData(out var pos, out var dir)) Mgr.GetGrid(pos).GetHasCellItem().DoDrag(dir, false);
    }

    static IEnumerable End()
    {
        MatchThreeResultUI.FinalCloseMT();
        while (Mgr.pStage != MTMgr.E_Stage.end) yield return null;
        for (int frame = 0; frame < 60; frame++) yield return null;
    }

    // ---- The two ways to make frames ----

    static IEnumerable<object> Chain(params IEnumerable[] scripts) => scripts.SelectMany(static script => script.Cast<object>());

    static void Compute(params IEnumerable[] scripts)
    {
        foreach (var _ in Chain(scripts))
        {
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            double ms = BenchGame.Frame();
            if (measured == null) continue;
            measured.Allocated += GC.GetAllocatedBytesForCurrentThread() - allocated;
            measured.Computed.Add(ms);
        }
    }

    static void Paint(IEnumerable script)
    {
        var steps = script.GetEnumerator();
        var window = new GameWindow("battle") { PaintsEveryFrame = true };
        List<BareQuad> quads = [];
        window.FrameDone += seconds =>
        {
            if (measured != null)
            {
                measured.Painted.Add(seconds * 1000);
                quads.Clear();
                BareQuad.Copy(Pointer.Picture, quads);
                if (quads.Count > measured.Quads.Count) (measured.Quads, quads, measured.Batches) = (quads, measured.Quads, window.BatchCount);
            }
            if (!steps.MoveNext()) window.Close();
        };
        window.Run(static () => { });
    }
}
