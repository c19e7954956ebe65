using System.Text;
using ProtocPacket;
using Table;
using Yunfan.ContentBuild;
using Yunfan.Rules;

namespace Yunfan.Config.Tests;

/// <summary>The project's own dungeons, fought with its own heroes and skills.</summary>
public class BattleContentTests
{
    static void LoadTables()
    {
        var content = Path.Combine(Repository.Root, "content");
        var key = File.ReadLines(Path.Combine(content, "Config.bytes")).First(l => l.StartsWith("TABLE_KEY="))[10..];
        var assets = TableBuilder.Build(content).Assets.ToDictionary(a => a.Path, a => Encoding.UTF8.GetString(a.Bytes));
        TableServices.LoadText = path => assets[path];
        TableServices.Decipher = text => Game.CryptoHelper.DecryptStr(text, key);
        TableDataManager.instance.Init("");
    }

    static bool IsWon(TableMTDungeon dungeon, double share)
    {
        var team = BattleTables.InventTeam((long)(share * dungeon.monsterFightPower), dungeon.id);
        var session = new BattleSession(BattleTables.Dungeon(dungeon.id, E_Fight_Type.FightFightIsland, 1, team, dungeon.id));
        for (int i = 0; session.Result.IsWon == null && i < 500; i++) Assert.Null(session.Handle(session.Suggest()).ErrorRecord);
        return session.Result.IsWon ?? throw new InvalidOperationException($"The battle of dungeon {dungeon.id} does not end.");
    }

    [Fact]
    public void A_team_as_strong_as_its_dungeon_wins_and_one_of_half_the_strength_loses()
    {
        LoadTables();
        var dungeons = TableDataManager.GetAll<TableMTDungeon>();
        Assert.InRange(100 * dungeons.Count(d => IsWon(d, 1)) / dungeons.Count, 80, 100);
        Assert.InRange(100 * dungeons.Count(d => IsWon(d, 0.5)) / dungeons.Count, 0, 30);
    }
}
