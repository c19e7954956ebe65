namespace Yunfan.Server;

/// <summary>Who lives where on the world map. A member keeps his place for life.</summary>
public static class Homes
{
    /// <summary>The place that all share for whom their alliance had no room.</summary>
    const int GuestPlace = 21;

    /// <summary>The row of his home in TableNWPoint; 0 without an alliance.</summary>
    public static int HomeId(this Player player) =>
        player.Membership() is { } member ? WorldRules.HomeId(player.AllianceId(), member.Place > 0 ? member.Place : GuestPlace) : 0;

    public static camp_user_finca_data HomeRecord(this Player member) => new() { BaseInfo = member.MemberRecord(), FincaData = member.FarmRecord() };

    /// <summary>All with a place of their own; on the shared place everybody sees only himself.</summary>
    static IEnumerable<Player> NeighboursOf(Player player) => player.Realm.AllAlliances().SelectMany(player.Realm.MembersOf)
        .Where(member => member == player || member.Membership().Place > 0);

    [Command(GAME.G_CMCampUserFincaListInfo)]
    static sm_camp_user_finca_list_info List(Player player, cm_camp_user_finca_list_info request)
    {
        var wanted = request.WorldPos.ToHashSet();
        return new() { FincaDatas = { NeighboursOf(player).Where(member => wanted.Contains(member.HomeId())).Select(HomeRecord) } };
    }

    [Command(GAME.G_CMCampAllWorldPostList)]
    static sm_camp_all_world_pos_list ListPlaces(Player player, cm_camp_all_world_pos_list request) =>
        new() { WorldPosList = { NeighboursOf(player).Select(HomeId) } };

    [Command(GAME.G_CMCampFindUserFinca)]
    static sm_camp_find_user_finca Find(Player player, cm_camp_find_user_finca request) => new()
    {
        CharId = request.CharId, FindUserInfo = NeighboursOf(player).FirstOrDefault(member => member.State.Id == request.CharId)?.HomeRecord(),
    };
}
