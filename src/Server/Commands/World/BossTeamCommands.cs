namespace Yunfan.Server;

/// <summary>Founding, finding, joining and leaving teams against a sea monster. The leader pays stamina; helping costs none.</summary>
static class BossTeamCommands
{
    /// <summary>So many teams of invented members look for help in each alliance.</summary>
    const int InventedTeams = 3;

    enum Entry { Failed, Joined, TooWeak, NoTeam, Full, NoSuchFleet, NoHelpsLeft, Busy, NoHeroes = 9 }

    /// <summary>The map asks whenever it is shown, which is when invitations can be seen.</summary>
    [Command(GAME.G_CMCampTeamBossInfo)]
    static sm_camp_team_boss_info ListBosses(Player player, cm_camp_team_boss_info request)
    {
        if (player.Alliance() is not { } alliance) return new();
        Invitations.Expect(player);
        return new() { Infos = { TableDataManager.GetAll<TableNWTeamBossInfo>().Select(row => BossTeams.Boss(player.Realm, alliance.Id, row.id)) } };
    }

    static Entry Check(Player player, TeamMember member, int level)
    {
        if (!player.IsTeamOpen(member.Fleet - 1)) return Entry.NoSuchFleet;
        if (!player.IsCrew(member.Heroes)) return Entry.NoHeroes;
        if (player.BossTeam() != null || player.IsFleetOut(member.Fleet) || member.Heroes.Exists(player.IsMarching)) return Entry.Busy;
        return member.Power(player.Realm) < BossTeams.Boss(player.Realm, player.AllianceId(), level).EnterPower ? Entry.TooWeak : Entry.Joined;
    }

    [Command(GAME.G_CMCampCreatTeam, Needs = TableOpenFuncEnum.SeaTeam)]
    static sm_camp_creat_team Found(Player player, cm_camp_creat_team request)
    {
        var (alliance, today) = (player.RequireAlliance(), player.State.World.Today);
        var boss = WorldRules.TeamBoss(request.TeamLevel);
        if (boss == null || request.TargetId != boss.id || request.TeamType != Line_move_type.MoveTeamBoss) throw player.Refuse("请选择首领");
        if (today.TeamsLed >= TableNWorldBase.TeamBossDayMaxCount) throw player.Refuse("今日次数已用完");
        var leader = new TeamMember { Id = player.State.Id, Fleet = request.Pos, Heroes = [.. request.WaiterIds] };
        string crew = WorldRules.TeamName(leader.Fleet - 1);      // named, because the page lets nobody choose one
        if (Check(player, leader, boss.id) is not Entry.Joined and var refusal)
            throw player.Refuse(refusal switch
            {
                Entry.TooWeak => $"{crew}战力不足",
                Entry.Busy when player.MarchesOf().Any(march => march.State == Line_State.LineReward && IsInTheWay(march)) =>
                    "请先领取船队带回的奖励",
                Entry.Busy when player.IsFleetOut(leader.Fleet) => $"{crew}已经出征了",
                Entry.Busy => $"{crew}里有勇士正在出海",
                _ => "请选择正确的出战队伍",
            });
        if (!player.TryTakeStamina(boss.costPower)) throw player.Refuse("体力不足");

        var team = BossTeams.Found(player.Realm, alliance.Id, boss.id);
        today.TeamsLed++;
        BossTeams.Join(player, team, leader);
        foreach (var member in player.Realm.PresentMembersOf(alliance).Where(member => member != player)) Invitations.ToBoss(member, team);
        return new() { TeamData = team.Record(player), DayTeamBossNum = today.TeamsLed, DayHelpTeamNum = today.TeamsHelped };

        bool IsInTheWay(MarchState march) => march.Fleet == leader.Fleet || march.Heroes.Exists(leader.Heroes.Contains);
    }

    // ---- Helping ----

    /// <summary>The teams of an alliance that have not fought yet. Invented members found new ones as they are needed.</summary>
    public static List<BossTeamState> OpenTeams(Realm realm, int alliance)
    {
        var teams = realm.State.BossTeams.FindAll(team => team.Alliance == alliance && team.HasWon == null);
        while (teams.Count(static team => team.Members.TrueForAll(static member => Cast.Includes(member.Id))) < InventedTeams)
        {
            // Every third goes for the stronger monster.
            var team = BossTeams.Found(realm, alliance, level: realm.State.LastTeamId % InventedTeams == InventedTeams - 1 ? 2 : 1);
            for (int members = realm.Random.Next(1, 3); members > 0; members--) BossTeams.AddHelper(realm, team);
            teams.Add(team);
        }
        return teams;
    }

    [Command(GAME.G_CMCampSimpleTeamList)]
    static sm_camp_simple_team_list ListTeams(Player player, cm_camp_simple_team_list request)
    {
        bool hasTeams = request.TeamType == Line_move_type.MoveTeamBoss && player.Alliance() != null;
        var teams = hasTeams ? OpenTeams(player.Realm, player.AllianceId()) : [];
        return new() { TeamType = request.TeamType, TeamDatas = { teams.Select(team => Summary(player.Realm, team)) } };
    }

    static camp_simple_team_data Summary(Realm realm, BossTeamState team)
    {
        var leader = realm.Anybody(team.Members[0].Id).MemberRecord();
        return new()
        {
            TeamId = team.Id, TeamType = Line_move_type.MoveTeamBoss, TargetId = team.Level,
            CharId = leader.CharId, Name = leader.Name, HeadId = leader.HeadId, HeadBoxId = leader.HeadBoxId,
            MemberNum = team.Members.Count, MemberCharid = { team.Members.Select(static member => member.Id) },
            TotalPower = team.Members.Sum(member => member.Power(realm)), LimitPower = BossTeams.Boss(realm, team.Alliance, team.Level).EnterPower,
        };
    }

    static Entry Help(Player player, BossTeamState team, TeamMember member)
    {
        var today = player.State.World.Today;
        if (team == null || team.Alliance != player.AllianceId() || team.HasWon != null) return Entry.NoTeam;
        if (team.Members.Count >= FarmRules.BossTeamSize) return Entry.Full;
        if (today.TeamsHelped >= FarmRules.HelpsADay) return Entry.NoHelpsLeft;
        var entry = Check(player, member, team.Level);
        if (entry != Entry.Joined) return entry;
        today.TeamsHelped++;
        BossTeams.Join(player, team, member);
        return entry;
    }

    [Command(GAME.G_CMCampEnterTeam, Needs = TableOpenFuncEnum.SeaTeam)]
    static sm_camp_enter_team Enter(Player player, cm_camp_enter_team request)
    {
        var (team, today) = (player.Realm.State.BossTeams.Find(team => team.Id == request.TeamId), player.State.World.Today);
        var entry = Help(player, team, new() { Id = player.State.Id, Fleet = request.Pos, Heroes = [.. request.WaiterIds] });
        return new()
        {
            Result = (int)entry, TeamData = entry == Entry.Joined ? team.Record(player) : null,
            DayTeamBossNum = today.TeamsLed, DayHelpTeamNum = today.TeamsHelped,
        };
    }

    /// <summary>Unlike all other requests, this one counts hero teams from 0.</summary>
    [Command(GAME.G_CMCampSetAutoEnterTeam, Needs = TableOpenFuncEnum.SeaTeam)]
    static sm_camp_set_auto_enter_team ChooseHelpers(Player player, cm_camp_set_auto_enter_team request)
    {
        bool isOff = request.AutoEnterTeamId == FarmRules.NoHelpingTeam;
        if (!isOff && !player.IsTeamOpen(request.AutoEnterTeamId)) throw player.Refuse("该队伍尚未解锁");
        player.State.World.HelpingTeam = isOff ? null : request.AutoEnterTeamId;
        return new() { AutoEnterTeamId = request.AutoEnterTeamId };
    }

    /// <summary>Takes a person into a team with the heroes that he has chosen for that. False when he has none, or they cannot go.</summary>
    public static bool TryPullIn(Player person, BossTeamState team)
    {
        var world = person.State.World;
        if (world.HelpingTeam is not { } heroes || Help(person, team, person.WithTeam(heroes)) != Entry.Joined) return false;
        person.Push(GAME.G_SMCampAutoEnterTeam, new sm_camp_auto_enter_team { DayHelpTeamNum = world.Today.TeamsHelped });
        person.PushTeam(team);
        person.Notify("您的队伍已自动加入盟友的组队");
        return true;
    }

    // ---- The end ----

    /// <summary>The request's fleet says nothing: a player has one team only.</summary>
    [Command(GAME.G_CMCampExitTeam)]
    static void Exit(Player player, cm_camp_exit_team request) =>
        BossTeams.Leave(player, player.BossTeam() is { HasWon: null } team ? team : throw player.Refuse("没有可以退出的队伍"));

    [Command(GAME.G_CMCampGetLevelBossReward)]
    static sm_camp_get_level_boss_reward Collect(Player player, cm_camp_get_level_boss_reward request) =>
        player.BossTeam() is { HasWon: not null } team ? new() { Items = { BossTeams.Collect(player, team).ToCampItems() } } : new();
}
