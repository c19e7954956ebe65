using System.Diagnostics;
using Yunfan.Rules;

namespace Yunfan.Bench;

/// <summary>Moves per second on one core: the best move is looked for, played to the end of its chain, and the board filled up.</summary>
static class RulesBench
{
    public static void Run()
    {
        Boards(20_000);      // warm up
        Boards(1_000_000);
    }

    static void Boards(int moves)
    {
        var rules = new MTMatchHelper(new Random(7));
        var board = new MTFullStoneDataVo();
        var move = new MTMatchThreeContext();
        Dictionary<int, long> attack = new() { [1] = 100, [2] = 90, [3] = 110, [4] = 100, [5] = 95 };
        Dictionary<int, long> enemies = Enumerable.Range(0, 7).ToDictionary(column => column, column => 500L + column);
        rules.InitPlayableElementMap(board, MTMatchHelper.AllElements);
        int passes = 0, gems = 0;
        long search = 0, bytes = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int i = 0; i < moves; i++)
        {
            long before = Stopwatch.GetTimestamp();
            bool found = rules.CheckNextMoveIntelligence(board, attack, enemies, out var pos, out var dir);
            search += Stopwatch.GetTimestamp() - before;
            if (!found)
            {
                rules.InitPlayableElementMap(board, MTMatchHelper.AllElements);
                continue;
            }
            move.Clear();
            rules.CheckMatchThree(board, move, false, MTMatchHelper.AllElements, pos, dir);
            passes += move.pMatchList.Count;
            foreach (var pass in move.pMatchList) gems += pass.pClearDataList.Count;
        }
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"boards: {moves / seconds,10:N0} moves/s, {(double)bytes / moves:F1} bytes a move; {search / (double)Stopwatch.Frequency / seconds:P0} "
            + $"of the time looks for the best move; {(double)passes / moves:F2} passes and {(double)gems / moves:F1} gems a move");
    }
}
