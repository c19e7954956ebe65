namespace Yunfan.Server;

/// <summary>A while after a person has looked at the map, invented members ask him along: first to a boss, then to a mass attack.</summary>
static class Invitations
{
    const long Rest = 30 * TimeSpan.MillisecondsPerMinute;
    static readonly TimeSpan untilBoss = TimeSpan.FromSeconds(45), untilMass = TimeSpan.FromMinutes(3);

    public static void Expect(Player person)
    {
        var (world, now) = (person.State.World, person.Realm.Clock.Now);
        if (now < world.NextInvitations) return;
        world.NextInvitations = now + Rest;
        person.After(untilBoss, InviteToBoss);
        person.After(untilMass, InviteToMass);
    }

    public static void ToBoss(Player leader, int level, IEnumerable<Player> guests)
    {
        var card = leader.MemberRecord();
        var invitation = new sm_camp_invite_boss_team
        {
            InviteInfo = BossTeams.Boss(leader.Realm, card.CampId, level),
            Name = card.Name, HeadId = card.HeadId, HeadBoxId = card.HeadBoxId, CampId = card.CampId, Vip = card.Vip,
        };
        foreach (var guest in guests) guest.Push(GAME.G_SMCampTeamBossInviteInfo, invitation);
    }

    [Timer("boss invitation")]
    static void InviteToBoss(Player person, long _)
    {
        if (person.Session == null || !person.IsOpen(TableOpenFuncEnum.SeaTeam) || person.BossTeam() != null) return;
        var team = BossTeamCommands.OpenTeams(person.Realm, person.RequireAlliance().Id).First(static team => Cast.Includes(team.Members[0].Id));
        if (!BossTeamCommands.TryPullIn(person, team)) ToBoss(person.Realm.Anybody(team.Members[0].Id), team.Level, [person]);
    }

    [Timer("mass invitation")]
    static void InviteToMass(Player person, long _)
    {
        if (person.Session != null && person.IsOpen(TableOpenFuncEnum.SeaRob)) MassAttacks.Invite(person);
    }

    [Gm("invite boss")]
    static void InviteToBossAtOnce(Player player, GmText text) => InviteToBoss(player, 0);

    [Gm("invite mass")]
    static void InviteToMassAtOnce(Player player, GmText text) => InviteToMass(player, 0);
}
