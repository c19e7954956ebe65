namespace Yunfan.Server;

/// <summary>What boss teams and mass attacks have in common.</summary>
static class TeamMembers
{
    /// <summary>One to five different heroes of his own.</summary>
    public static bool IsCrew(this Player player, IReadOnlyCollection<int> heroes) =>
        heroes.Count is > 0 and <= HeroRules.TeamSize && heroes.Distinct().Count(id => player.Hero(id) != null) == heroes.Count;

    public static TeamMember WithTeam(this Player player, int team = 0) =>
        new() { Id = player.State.Id, Fleet = team + 1, Heroes = [.. player.Team(team).Select(static hero => hero.Id)] };

    /// <summary>Null for a player who is no member.</summary>
    public static TeamMember Of(this List<TeamMember> members, Player player) => members.Find(member => member.Id == player.State.Id);

    static IEnumerable<HeroState> HeroesOf(Player player, TeamMember member) => member.Heroes.Select(player.Hero).Where(static hero => hero != null);

    public static List<arena_waiter_data> Fighters(this TeamMember member, Realm realm)
    {
        var player = realm.Anybody(member.Id);
        return player.Fighters(HeroesOf(player, member));
    }

    public static long Power(this TeamMember member, Realm realm)
    {
        var player = realm.Anybody(member.Id);
        return player.PowerOf(HeroesOf(player, member));
    }

    /// <summary>The invented members of an alliance who are not among these.</summary>
    public static List<Player> InventedMembersBesides(this Realm realm, AllianceState alliance, List<TeamMember> members) =>
        [.. realm.MembersOf(alliance).Where(player => player.IsInvented && members.Of(player) == null)];

    /// <summary>One of the stronger half of them.</summary>
    public static Player PickHelper(this Realm realm, AllianceState alliance, List<TeamMember> members)
    {
        var free = realm.InventedMembersBesides(alliance, members);
        return free[realm.Random.Next(free.Count / 2)];
    }

    public static camp_team_user_data Record(this TeamMember member, Realm realm)
    {
        var card = realm.Anybody(member.Id).MemberRecord();
        return new()
        {
            CharId = card.CharId, Name = card.Name, HeadId = card.HeadId, HeadBoxId = card.HeadBoxId, OffcialId = card.OffcialId, Vip = card.Vip,
            Pos = member.Fleet, TotalPower = member.Power(realm), AttWaiters = { member.Fighters(realm) },
        };
    }
}
