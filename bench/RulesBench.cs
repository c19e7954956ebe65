using System.Diagnostics;
using ProtocPacket;
using Yunfan.Rules;

namespace Yunfan.Bench;

/// <summary>What moves and whole battles cost on one core.</summary>
static class RulesBench
{
    public static void Run()
    {
        Console.WriteLine($"warm up: {Boards(20_000)}; {Battles(50)}");
        Console.WriteLine(Boards(1_000_000));
        Console.WriteLine(Battles(2_000));
    }

    /// <summary>The best move is looked for, played to the end of its chain, and the board filled up.</summary>
    static string Boards(int moves)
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
        return $"boards {moves / seconds:N0} moves/s, {(double)bytes / moves:F0} bytes a move; looking for the best move takes "
            + $"{search / (double)Stopwatch.Frequency / seconds:P0}; {(double)passes / moves:F2} passes and {(double)gems / moves:F1} gems a move";
    }

    /// <summary>Five heroes against three waves, with every hit, turn and reply message.</summary>
    static string Battles(int battles)
    {
        SkillSetup strike = new(1, SkillTarget.Enemy) { Damage = 3 }, storm = new(2, SkillTarget.AllEnemies) { Damage = 1.5 };
        FormationSetup formation = new(1, [[new(0, 0), new(0, 1)], [new(0, 2), new(0, 3), new(0, 4)], [new(0, 5), new(0, 6)]]);
        FighterSetup Fighter(int element, long hp) => new()
        {
            TemplateId = element, Element = element, MaxHp = hp, Attack = 100, WaitRound = 3,
            Skill = element % 2 == 0 ? strike : storm, Attacks = strike,
        };
        WaveSetup wave = new([Fighter(1, 2000), Fighter(3, 2000), Fighter(5, 2000)], formation);
        var setup = new BattleSetup
        {
            BattleId = 1, FightType = E_Fight_Type.FightFightIsland, Enemy = new() { Waves = [wave, wave, wave] },
            Owner = new() { HasBoard = true, Waves = [new([.. Enumerable.Range(1, 5).Select(e => Fighter(e, 10_000))], FormationSetup.Heroes)] },
        };
        int operations = 0;
        long sent = 0, bytes = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        for (int seed = 0; seed < battles; seed++)
        {
            var session = new BattleSession(setup with { Seed = seed });
            for (sm_fight_opr reply = null; reply?.FightResult == null; operations++)
            {
                reply = session.Handle(session.Suggest());
                sent += reply.CalculateSize();
            }
        }
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        return $"battles {operations / seconds:N0} operations/s, {(double)operations / battles:F0} a battle, "
            + $"{bytes / operations / 1024.0:F0} KB allocated and {sent / operations / 1024.0:F1} KB told for each";
    }
}
