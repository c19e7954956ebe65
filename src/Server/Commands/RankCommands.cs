namespace Yunfan.Server;

/// <summary>Rankings of the realm's players among the invented ones. A ranking that nobody keeps is empty.</summary>
static class RankCommands
{
    const int Length = 50;

    /// <summary>What a ranking counts. Who has 0 is not listed. Invented players do not sail: their level stands for it.</summary>
    static long ValueOf(Player player, SORT_TYPE type)
    {
        var (level, sea) = (player.State.Level, player.State.Sea);
        return type switch
        {
            // 100 x the chapter, and the islands beaten in it.
            SORT_TYPE.Tower => player.IsInvented ? Math.Min(1 + level / 5, TableDataManager.GetAll<TableSeaChapter>().Count) * 100 + level % 5
                : sea.Chapter * 100 + player.IslandsBeaten(sea.Chapter),
            SORT_TYPE.Clearseasidescore => player.IsInvented ? level * level / 30 * 100 : sea.RoverScore,
            _ => 0,
        };
    }

    [Command(GAME.G_CMSortList)]
    static sm_sort_list List(Player player, cm_sort_list request)
    {
        var rows = player.Realm.Everybody.Select(other => new sort_data
        {
            Id = other.State.Id, Name = other.State.Name, Value = ValueOf(other, request.SortType), Vip = other.State.VipLevel,
            HeadIcon = other.State.Worn[E_FASHION.TypeHead], HeadBoxId = other.State.Worn[E_FASHION.TypeNamebox],
        }).Where(static row => row.Value > 0);
        return new() { SortType = request.SortType, Datas = { rows.OrderByDescending(static row => row.Value).Take(Length) } };
    }
}
