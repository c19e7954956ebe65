namespace Yunfan.Server;

/// <summary>Heroes whom friends lend each other for a day's defence of the city. An invented friend always lends his strongest.</summary>
static class SupportCommands
{
    static TeamDefenceState StateOf(Player player) => player.State.Challenges.TeamDefence;

    /// <summary>Null when the player lends nobody today.</summary>
    public static arena_waiter_data LentHero(this Player player)
    {
        var state = StateOf(player);
        var hero = player.IsInvented ? player.State.Heroes.MaxBy(hero => player.PowerOf(hero))
            : state.LentDay == player.Realm.Clock.Today ? player.Hero(state.LentHero) : null;
        return hero == null ? null : player.Fighter(hero);
    }

    /// <summary>Null when the player has hired nobody today, or the owner is his friend no longer.</summary>
    public static sm_instance_multiple_get_support HiredHero(this Player player) => OfferOf(player, StateOf(player).HiredFrom);

    static sm_instance_multiple_get_support OfferOf(Player player, long friendId)
    {
        var friend = player.Friends().Find(friend => friend.State.Id == friendId);
        if (friend?.LentHero() is not { } hero) return null;
        hero.ObjId = 0;      // his number in the friend's roster would be taken for one of the player's own heroes
        return new() { FriendCharId = friendId, FriendCharName = friend.State.Name, SupportWaiter = hero };
    }

    [Command(GAME.G_CMFriendWaiterSupport, Needs = TeamDefenceCommands.Function)]
    static sm_friend_waiter_support Lend(Player player, cm_friend_waiter_support request)
    {
        var hero = player.NamedHero(request.WaiterObjId);
        if (player.LentHero() != null) throw player.Refuse("今日已援助，无法变更");
        (StateOf(player).LentHero, StateOf(player).LentDay) = (hero.Id, player.Realm.Clock.Today);
        return new() { WaiterObjId = hero.Id, SupportWaiter = player.LentHero() };
    }

    [Command(GAME.G_CMFriendWaiterSupportList, Needs = TeamDefenceCommands.Function)]
    static sm_load_support_waiter_list List(Player player, cm_load_support_waiter_list request)
    {
        var offers = player.Friends().Select(friend => OfferOf(player, friend.State.Id)).Where(static offer => offer != null);
        return new() { SupportWaiterList = { offers.OrderByDescending(static offer => offer.SupportWaiter.TotalPower) } };
    }

    /// <summary>The new hero takes the place of one hired before.</summary>
    [Command(GAME.G_CMInstanceMultipleGetSupport, Needs = TeamDefenceCommands.Function)]
    static sm_instance_multiple_get_support Hire(Player player, cm_instance_multiple_get_support request)
    {
        var offer = OfferOf(player, request.FriendCharId) ?? throw player.Refuse("这位好友今天没有派出勇士");
        StateOf(player).HiredFrom = request.FriendCharId;
        return offer;
    }

    /// <summary>A hired hero goes before the day is over when the friendship ends, or his owner has him no longer.</summary>
    public static bool HasLostHiredHero(this Player player) => StateOf(player).HiredFrom != 0 && player.HiredHero() == null;

    /// <summary>The player is told, and shown his team without the hired hero.</summary>
    public static void MissHiredHero(this Player player)
    {
        StateOf(player).HiredFrom = 0;
        TeamDefenceCommands.Defence.PushData(player);
        player.Notify("雇来的勇士已经回家，请重新选择阵容");
    }

    [On(Moment.NewDay)]
    static void SendHome(Player player) => StateOf(player).HiredFrom = 0;
}
