namespace Yunfan.Server;

/// <summary>A while after a person has looked at the map, invented members ask him along: first to a boss, then to a mass attack.</summary>
static class Invitations
{
    const long Rest = 30 * TimeSpan.MillisecondsPerMinute;
    static readonly TimeSpan untilBoss = TimeSpan.FromSeconds(45), untilMass = TimeSpan.FromMinutes(3), untilFree = TimeSpan.FromSeconds(15);

    public static void Expect(Player person)
    {
        var (world, now) = (person.State.World, person.Realm.Clock.Now);
        if (now < world.NextInvitations) return;
        world.NextInvitations = now + Rest;
        person.After(untilBoss, InviteToBoss);
        person.After(untilMass, InviteToMass);
    }

    /// <summary>
    /// Who has chosen heroes for helping joins after a moment, as invented members do: a team that is given up at once troubles nobody. Any
    /// other is asked.
    /// </summary>
    public static void ToBoss(Player guest, BossTeamState team)
    {
        if (guest.State.World.HelpingTeam == null) Ask(guest, team);
        else guest.After(BossTeams.Beat, HelpOrAsk, team.Id);
    }

    [Timer("boss help")]
    static void HelpOrAsk(Player guest, long teamId)
    {
        var team = guest.Realm.State.BossTeams.Find(team => team.Id == teamId);
        if (team is { HasWon: null, Members.Count: < FarmRules.BossTeamSize } && !BossTeamCommands.TryPullIn(guest, team)) Ask(guest, team);
    }

    static void Ask(Player guest, BossTeamState team)
    {
        guest.State.World.CalledTo = team.Id;
        var leader = guest.Realm.Anybody(team.Members[0].Id).MemberRecord();
        guest.Push(GAME.G_SMCampTeamBossInviteInfo, new sm_camp_invite_boss_team
        {
            InviteInfo = BossTeams.Boss(guest.Realm, team.Alliance, team.Level),
            Name = leader.Name, HeadId = leader.HeadId, HeadBoxId = leader.HeadBoxId, CampId = leader.CampId, Vip = leader.Vip,
        });
    }

    /// <summary>A call without a boss takes the place of the one to this team, and does not show.</summary>
    public static void TakeBack(Realm realm, BossTeamState team)
    {
        foreach (var guest in realm.Players.Values.Where(guest => guest.State.World.CalledTo == team.Id))
        {
            guest.State.World.CalledTo = 0;
            guest.Push(GAME.G_SMCampTeamBossInviteInfo, new sm_camp_invite_boss_team());
        }
    }

    [Timer("boss invitation")]
    static void InviteToBoss(Player person, long _)
    {
        if (person.Session == null || !person.IsOpen(TableOpenFuncEnum.SeaTeam) || person.BossTeam() != null) return;
        var teams = BossTeamCommands.OpenTeams(person.Realm, person.RequireAlliance().Id);
        teams.RemoveAll(static team => team.Members.Count == FarmRules.BossTeamSize);
        ToBoss(person, teams.MinBy(static team => Cast.Includes(team.Members[0].Id)));      // only the last call shows: a person's goes first
    }

    /// <summary>The invitation lasts two minutes and a battle often longer, so it waits until that is over.</summary>
    [Timer("mass invitation")]
    static void InviteToMass(Player person, long _)
    {
        if (person.Session == null || !person.IsOpen(TableOpenFuncEnum.SeaRob)) return;
        if (person.IsFighting()) person.After(untilFree, InviteToMass);
        else MassAttacks.InviteOrLetLead(person);
    }

    [Gm("invite boss")]
    static void InviteToBossAtOnce(Player player, GmText text) => InviteToBoss(player, 0);

    [Gm("invite mass")]
    static void InviteToMassAtOnce(Player player, GmText text) => InviteToMass(player, 0);
}
