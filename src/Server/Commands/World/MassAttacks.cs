using static ProtocPacket.CREAT_MASS_RESULT;

namespace Yunfan.Server;

/// <summary>
/// Three members raid a farm that is too strong for one alone. No request founds a mass attack: an invented member invites a person, fills the
/// last seat unless he does, and starts. Who has come along leads the next one: he invites, and starts, himself. Each person in it plays a
/// battle of his own, and each ally strengthens his heroes.
/// </summary>
static class MassAttacks
{
    const int BoostOfAnAlly = FarmRules.WholeRate / 4;
    const double TargetStrength = 1.3;
    static readonly TimeSpan untilSeatIsFilled = TimeSpan.FromSeconds(20), untilGuestComes = TimeSpan.FromSeconds(2);
    static readonly TimeSpan untilStart = TimeSpan.FromSeconds(10);

    static TimeSpan Lifetime => TimeSpan.FromSeconds(TableNWorldBase.NWorldFarmWarMassTimer);

    /// <summary>The person for whom the player's mass attack was founded, and with whom it is kept; null while he takes part in none.</summary>
    static Player HostOf(Player player) =>
        player.Realm.Players.Values.FirstOrDefault(person => person.State.World.Mass?.Members.Of(player) != null);

    static MassState MassOf(Player player) => HostOf(player)?.State.World.Mass;

    static List<Player> PeopleIn(Realm realm, MassState mass) =>
        [.. mass.Members.Select(member => realm.Anybody(member.Id)).Where(static member => !member.IsInvented)];

    static MassState RequireMass(Player player) => MassOf(player) ?? throw player.Refuse("没有找到队伍！");

    /// <summary>Null when he is in one already, or all farms are shielded.</summary>
    static MassState Found(Player person, Player leader)
    {
        var target = Raids.RivalsOf(person, person.TeamPower(0) * TargetStrength)
            .FirstOrDefault(static rival => rival.IsInvented && rival.ShieldLeft() == 0);
        if (target == null || MassOf(person) != null) return null;
        var mass = person.State.World.Mass = new() { Id = ++person.Realm.State.LastTeamId, Target = target.State.Id, Members = [leader.WithTeam()] };
        mass.Until = person.Realm.Clock.Now + (long)Lifetime.TotalMilliseconds;
        GoOnAfter(person, Lifetime);
        return mass;
    }

    static void Invite(Player person)
    {
        var leader = person.Realm.PickHelper(person.RequireAlliance(), []);
        if (Found(person, leader) is { } mass) PushInvitation(person, leader, mass);
    }

    static void PushInvitation(Player guest, Player from, MassState mass)
    {
        mass.Asked.Add(guest.State.Id);
        guest.Push(GAME.G_SMCampMassInviteInfo, new sm_camp_mass_invite_info
        {
            TeamId = mass.Id, CharId = from.State.Id, Name = from.State.Name, Vip = from.State.VipLevel, Power = from.TeamPower(0),
        });
    }

    public static void InviteOrLetLead(Player person)
    {
        if (!person.State.World.LeadsMass) Invite(person);
        else if (Lead(person)) person.Notify($"轮到您带队集结，请在{Lifetime.TotalMinutes:0}分钟内到大洋邀请盟友出发");
    }

    static bool Lead(Player person)
    {
        if (Found(person, person) == null) return false;
        person.State.World.LeadsMass = false;
        Push(person);
        return true;
    }

    /// <summary>The tester leads a mass attack himself.</summary>
    [Gm("mass lead")]
    static void LeadAtOnce(Player player, GmText text)
    {
        player.RequireAlliance();
        Lead(player);
    }

    /// <summary>The same against the player of this id, with all seats taken.</summary>
    [Gm("campfinca falseManyFight", Needs = 1)]
    static void LeadAgainst(Player player, GmText text)
    {
        var alliance = player.RequireAlliance();
        if (player.Realm.Anybody(text.Number(2)) is not { } target || target.Alliance() is not { } theirs || theirs == alliance)
            throw player.Refuse("这位岛主不在敌对联盟");
        var mass = Found(player, player) ?? throw player.Refuse("已经在集结队伍中");
        mass.Target = target.State.Id;
        while (mass.Members.Count < FarmRules.MassSize) Seat(player, player.Realm.PickHelper(alliance, mass.Members).State.Id);
    }

    // ---- What happens by itself ----

    static void GoOnAfter(Player host, TimeSpan time)
    {
        host.CancelTimer(Step);
        host.After(time, Step);
    }

    /// <summary>An invitation that nobody took, and an attack that its person has not started, are over. Who takes part is told.</summary>
    [Timer("mass attack")]
    static void Step(Player host, long _)
    {
        if (host.State.World.Mass is not { } mass) return;
        if (mass.Members.Of(host) == null || !Cast.Includes(mass.Members[0].Id))
        {
            End(host);
            foreach (var person in PeopleIn(host.Realm, mass)) person.Notify("集结时间已到，队伍没有出发，已经解散");
        }
        // Who is on his way comes before anybody else.
        else if (mass.Members.Count < FarmRules.MassSize)
            Seat(host, mass.Invited is [var guest, ..] ? guest : host.Realm.PickHelper(host.Alliance(), mass.Members).State.Id);
        else SetOut(host);
    }

    [Timer("mass guest")]
    static void Seat(Player host, long guestId)
    {
        var guest = host.Realm.Anybody(guestId);
        if (host.State.World.Mass is not { Members.Count: < FarmRules.MassSize } mass || mass.Members.Of(guest) != null) return;
        mass.Invited.Remove(guestId);
        Join(host, guest.WithTeam());
    }

    /// <summary>An invented leader waits for all seats to be taken, and then a little longer.</summary>
    static void Join(Player host, TeamMember member)
    {
        var mass = host.State.World.Mass;
        mass.Members.Add(member);
        if (Cast.Includes(mass.Members[0].Id))
        {
            bool isFull = mass.Members.Count == FarmRules.MassSize;
            mass.Until = host.Realm.Clock.Now + (long)(isFull ? untilStart : untilSeatIsFilled + untilStart).TotalMilliseconds;
            GoOnAfter(host, isFull ? untilStart : untilSeatIsFilled);
        }
        Push(host);
    }

    [HeroLeaves]
    static void Leave(Player player, HeroState hero)
    {
        if (HostOf(player) is { } host && MassOf(player).Members.Of(player).Heroes.Remove(hero.Id)) Push(host);
    }

    static void End(Player host)
    {
        var people = PeopleIn(host.Realm, host.State.World.Mass);
        host.State.World.Mass = null;
        host.CancelTimer(Step);
        foreach (var person in people) person.Push(GAME.G_SMCampMassExitTeam, new sm_camp_mass_exit_team());
    }

    static void SetOut(Player host)
    {
        var mass = host.State.World.Mass;
        End(host);
        foreach (var person in PeopleIn(host.Realm, mass)) Attack(person, mass);
    }

    static void Attack(Player person, MassState mass)
    {
        var (heroes, target) = (mass.Members.Of(person).Fighters(person.Realm), person.Realm.Anybody(mass.Target));
        person.State.World.LeadsMass = mass.Members[0].Id != person.State.Id;
        if (target.ShieldLeft() > 0) person.Notify("目标处于保护期间！");
        else if (person.Session == null || person.IsFighting() || heroes.Count == 0) person.Notify("集结队伍已经出发，您没能赶上");
        else person.OfferFight(Raids.Battle(E_Fight_Type.FightFightCampMass, heroes, BoostOfAnAlly * (mass.Members.Count - 1), target));
    }

    // ---- Requests ----

    [Command(GAME.G_CMCampMassEnterTeam)]
    static sm_camp_mass_enter_team Enter(Player player, cm_camp_mass_enter_team request)
    {
        if (MassOf(player) is { } own) return new() { Result = own.Id == request.TeamId ? MassAtThisTeam : MassHadTeam };
        var host = player.Realm.Players.Values.FirstOrDefault(person => person.State.World.Mass?.Id == request.TeamId);
        if (host?.State.World.Mass is not { } mass || !mass.Asked.Contains(player.State.Id)) return new() { Result = MassNoTeam };
        if (mass.Members.Count + mass.Invited.Count >= FarmRules.MassSize) return new() { Result = MassTeamFull };
        if (request.WaiterIds.Count > HeroRules.TeamSize) return new() { Result = MassMaxWaiter };
        if (!player.IsCrew(request.WaiterIds)) return new() { Result = MassNoWaiter };
        // He can be in one only: another ally's invitation lapses.
        if (host != player && player.State.World.Mass != null) End(player);
        Join(host, new() { Id = player.State.Id, Heroes = [.. request.WaiterIds] });
        return new() { Result = MassSucc, TeamInfo = Record(player.Realm, mass) };
    }

    /// <summary>It is over for all when the person leaves for whom it was founded.</summary>
    [Command(GAME.G_CMCampMassExitTeam)]
    static sm_camp_mass_exit_team Exit(Player player, cm_camp_mass_exit_team request)
    {
        if (HostOf(player) is not { } host) return new();
        var mass = MassOf(player);
        mass.Members.Remove(mass.Members.Of(player));
        if (host != player) Push(host);
        else
        {
            End(player);
            foreach (var person in PeopleIn(player.Realm, mass)) person.Notify($"{player.State.Name}解散了队伍");
        }
        return new();
    }

    /// <summary>The client shows the heroes of the last update, not those of the answer.</summary>
    [Command(GAME.G_CMCampMassChangeWaiter)]
    static sm_camp_mass_change_waiter ChangeHeroes(Player player, cm_camp_mass_change_waiter request)
    {
        var mass = RequireMass(player);
        if (!player.IsCrew(request.WaiterIds)) throw player.Refuse("异常的出战勇士！");
        mass.Members.Of(player).Heroes = [.. request.WaiterIds];
        Push(HostOf(player));
        return new() { WaiterIds = { request.WaiterIds } };
    }

    /// <summary>People come first.</summary>
    static List<Player> GuestsOf(Player player)
    {
        var (realm, alliance) = (player.Realm, player.RequireAlliance());
        var people = realm.PresentMembersOf(alliance).Where(person => person != player && HostOf(person) == null);
        return [.. people, .. realm.InventedMembersBesides(alliance, MassOf(player)?.Members ?? [])];
    }

    [Command(GAME.G_CMCampMassOnlineMember)]
    static sm_camp_mass_online_member ListGuests(Player player, cm_camp_mass_online_member request) => new()
    {
        MemberList =
        {
            from guest in GuestsOf(player)
            let card = guest.MemberRecord()
            select new online_member
            {
                CharId = card.CharId, Name = card.Name, OffcialId = card.OffcialId, Vip = card.Vip, HeadId = card.HeadId, Power = guest.TeamPower(0),
            },
        },
    };

    [Command(GAME.G_CMCampMassInvite)]
    static sm_camp_mass_invite InviteGuest(Player player, cm_camp_mass_invite request)
    {
        var mass = RequireMass(player);
        if (mass.Invited.Contains(request.CharId)) return new() { CharId = request.CharId };
        if (mass.Members.Count + mass.Invited.Count >= FarmRules.MassSize) throw player.Refuse("队伍已满！");
        var guest = GuestsOf(player).Find(guest => guest.State.Id == request.CharId) ?? throw player.Refuse("无法邀请这位岛主");
        if (guest.IsInvented)
        {
            mass.Invited.Add(request.CharId);
            HostOf(player).After(untilGuestComes, Seat, request.CharId);
        }
        else PushInvitation(guest, player, mass);
        return new() { CharId = request.CharId };
    }

    [Command(GAME.G_CMCampMassTeamStart)]
    static void Start(Player player, cm_camp_mass_team_start request)
    {
        var mass = MassOf(player);
        var result = mass == null ? MassNoTeam
            : mass.Members[0].Id != player.State.Id ? MassIsntMaster
            : mass.Members.Count < 2 ? MassLessUser
            : mass.Members[0].Heroes.Count == 0 ? MassNoWaiter
            : player.Realm.Anybody(mass.Target).ShieldLeft() > 0 ? MassProtect : MassSucc;
        player.Push(GAME.G_SMCampMassTeamStart, new sm_camp_mass_team_start { Result = result });
        if (result == MassSucc) SetOut(player);
    }

    // ---- On the wire ----

    static camp_mass_update_team_info Record(Realm realm, MassState mass)
    {
        var target = realm.Anybody(mass.Target);
        return new()
        {
            AttTargetInfo = new()
            {
                CharId = mass.Target, Name = target.State.Name, Vip = target.State.VipLevel, OffcialId = target.Office(),
                CampId = target.AllianceId(), Power = target.TeamPower(0),
                FincaData = target.FarmRecord(), EndTime = mass.Until - realm.Clock.Now,
            },
            UserDatas = { mass.Members.Select(member => member.Record(realm)) },
        };
    }

    static void Push(Player host)
    {
        var mass = host.State.World.Mass;
        var update = new sm_camp_mass_update_team { TeamInfo = Record(host.Realm, mass) };
        foreach (var person in PeopleIn(host.Realm, mass)) person.Push(GAME.G_SMCampMassUpdateTeam, update);
    }

    [AllianceRecord]
    static void AddMass(Player player, sm_camp_user_info record) =>
        record.MassTeamInfo = MassOf(player) is { } mass ? Record(player.Realm, mass) : null;
}
