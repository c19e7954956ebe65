using Table;
using Yunfan.Rules;
using Yunfan.Server;

namespace Yunfan.Tests;

/// <summary>A player in the middle of the game, who has something of everything and can pay for nearly all.</summary>
static class Veteran
{
    /// <summary>Logs in as a new player and makes one of him.</summary>
    public static void EnterAsVeteran(this GameRun game)
    {
        game.EnterCity();
        game.MakeVeteran();
    }

    /// <summary>Makes one of the player who stands in his city.</summary>
    public static void MakeVeteran(this GameRun game)
    {
        game.Do("""
            gm island tochapter 6 3
            gm city grow 300
            gm city fill 30
            gm hero team 40
            gm hero all 1 2
            gm gear all
            gm mount all
            gm alliance join 1
            gm alliance gift
            gm challenge tower 12
            gm mail add
            """);
        game.OnServer(Enrich);
        game.LogInAgain();
    }

    /// <summary>Fills up every money and everything that stacks in the bag.</summary>
    public static void Enrich(Player player)
    {
        foreach (var row in TableDataManager.GetAll<TableItems>())
        {
            long plenty = MoneyItems.KindOf(row.id) != null ? 200_000 : 30;
            if (row.id == ItemRows.Experience || ItemRows.IsSingle(row.id) || Handlers.Grants.ContainsKey(row.itemType)) continue;
            player.Give(row.id, Math.Max(0, plenty - player.Count(row.id)));
        }
    }
}
