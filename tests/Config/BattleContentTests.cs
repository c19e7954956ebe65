using System.Runtime.CompilerServices;
using System.Text;
using ProtocPacket;
using Table;
using Yunfan.ContentBuild;
using Yunfan.Rules;

namespace Yunfan.Config.Tests;

/// <summary>The project's own dungeons, fought with its own heroes and skills.</summary>
[Collection(nameof(TableServices))]
public class BattleContentTests
{
    static void LoadTables([CallerFilePath] string here = "")
    {
        var content = Path.Combine(Path.GetDirectoryName(here), "../../content");
        var key = File.ReadLines(Path.Combine(content, "Config.bytes")).First(l => l.StartsWith("TABLE_KEY="))[10..];
        var assets = TableBuilder.Build(content).Assets.ToDictionary(a => a.Path, a => Encoding.UTF8.GetString(a.Bytes));
        TableServices.LoadText = path => assets[path];
        TableServices.Decipher = text => Game.CryptoHelper.DecryptStr(text, key);
        TableDataManager.instance.Init("");
    }

    /// <summary>One hero of each colour, who together have a share of the dungeon's power.</summary>
    static arena_waiter_data[] Team(TableMTDungeon dungeon, double share)
    {
        var weights = TableDataManager.GetById<TablePersonCombatCoefficient>(1);
        var byColor = TableDataManager.GetAll<TablePerson>().GroupBy(p => p.personType);
        TablePerson[] heroes = [.. byColor.Select(color => color.ElementAt(dungeon.id % color.Count()))];
        double power = heroes.Sum(h => h.attack * weights.attackCoefficient + h.hp * weights.hpCoefficient) / 10000.0;
        double scale = share * dungeon.monsterFightPower / power;
        return [.. heroes.Select(h => new arena_waiter_data
        {
            Id = h.id, FightData = new() { Attack = (long)(h.attack * scale), MaxHp = (long)(h.hp * scale) },
            WaiterSkills = { int.Parse(h.personSkill.Split(';', '-')[1]) },
        })];
    }

    static bool IsWon(TableMTDungeon dungeon, double share)
    {
        var session = new BattleSession(BattleTables.Dungeon(dungeon.id, E_Fight_Type.FightFightIsland, 1, Team(dungeon, share), dungeon.id));
        for (int i = 0; session.Result.IsWon == null && i < 500; i++) Assert.Null(session.Handle(session.Suggest()).ErrorRecord);
        return session.Result.IsWon ?? throw new InvalidOperationException($"The battle of dungeon {dungeon.id} does not end.");
    }

    [Fact]
    public void A_team_as_strong_as_its_dungeon_wins_and_one_of_half_the_strength_loses()
    {
        LoadTables();
        var dungeons = TableDataManager.GetAll<TableMTDungeon>();
        Assert.True(dungeons.Count(d => IsWon(d, 1)) > 0.8 * dungeons.Count);
        Assert.True(dungeons.Count(d => IsWon(d, 0.5)) < 0.2 * dungeons.Count);
    }
}
