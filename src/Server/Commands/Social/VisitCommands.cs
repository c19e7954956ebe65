namespace Yunfan.Server;

/// <summary>Looking at the cities of others, be they people or invented.</summary>
static class VisitCommands
{
    [Command(GAME.G_CmWorldBattleSeekCity)]
    static sm_world_battle_seek_city Visit(Player player, cm_world_battle_seek_city request)
    {
        var city = player.Realm.Anybody(request.CharId)?.State.City;
        return city == null ? null : new()
        {
            Type = request.Type, CharId = request.CharId,
            CityBuild = new()
            {
                GridNum = city.Grids, RoadList = city.RoadBytes(),
                BuildDatas =
                {
                    from b in city.Buildings
                    where b.Done == 0
                    select new seek_build_data { BuildObjId = b.Id, BuidlId = b.Template, Level = b.Level, Star = b.Star, GridIndex = b.Grid },
                },
            },
        };
    }
}
