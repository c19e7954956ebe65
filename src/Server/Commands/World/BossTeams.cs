namespace Yunfan.Server;

/// <summary>
/// The life of a team against a sea monster. It stands still until a person is in it: then invented members join one by one, from three
/// on it counts down, fights, and keeps each person's reward until he collects it.
/// </summary>
static class BossTeams
{
    const int EnoughMembers = 3, ConsolationCoins = 1000, GiftForEachLevel = 20;
    const long Countdown = TimeSpan.MillisecondsPerMinute, CountdownWhenFull = 10_000;
    public static readonly TimeSpan Beat = TimeSpan.FromSeconds(5);

    /// <summary>By level: the monster, and in average members of the alliance its power and the least that a member needs.</summary>
    static readonly (int Monster, double Power, double Entry)[] bosses = [(20106, 3, 0), (20109, 6, .6)];

    public static team_boss_info Boss(Realm realm, int alliance, int level)
    {
        double average = realm.InventedMembersBesides(realm.Alliance(alliance), []).Average(static member => member.TeamPower(0));
        var (monster, power, entry) = bosses[Math.Min(level, bosses.Length) - 1];
        return new() { Level = level, BossId = monster, CurPower = (long)(average * power), EnterPower = (long)(average * entry) };
    }

    /// <summary>His team, also after its fight until he has collected; null for none.</summary>
    public static BossTeamState BossTeam(this Player player) =>
        player.Realm.State.BossTeams.Find(team => team.Members.Of(player) is { HasCollected: false });

    /// <summary>Null unless he is in a team that has yet to fight.</summary>
    public static TeamMember PlaceInBossTeam(this Player player) => player.BossTeam() is { HasWon: null } team ? team.Members.Of(player) : null;

    public static bool IsInBossTeam(this Player player, int heroId) => player.PlaceInBossTeam()?.Heroes.Contains(heroId) == true;

    [HeroBusy]
    static string WhyBusy(Player player, HeroState hero) => player.IsInBossTeam(hero.Id) ? "该勇士正在组队" : null;

    static IEnumerable<Player> PeopleOf(Realm realm, BossTeamState team) =>
        team.Members.Where(static member => !member.HasCollected && !Cast.Includes(member.Id)).Select(member => realm.Anybody(member.Id));

    // ---- Coming and going ----

    public static BossTeamState Found(Realm realm, int alliance, int level)
    {
        var team = new BossTeamState { Id = ++realm.State.LastTeamId, Alliance = alliance, Level = level };
        realm.State.BossTeams.Add(team);
        return team;
    }

    public static void AddHelper(Realm realm, BossTeamState team) =>
        team.Members.Add(realm.PickHelper(realm.Alliance(team.Alliance), team.Members).WithTeam());

    /// <summary>The other people in it are told.</summary>
    public static void Join(Player person, BossTeamState team, TeamMember member)
    {
        team.Members.Add(member);
        SetStart(person.Realm, team);
        PushToPeople(person.Realm, team, except: person);
        person.After(Beat, Step, team.Id);
        person.Report(Fact.BossTeams);
    }

    /// <summary>A team whose leader goes is over for all.</summary>
    public static void Leave(Player person, BossTeamState team)
    {
        var (realm, today) = (person.Realm, person.State.World.Today);
        if (team.Members[0].Id == person.State.Id)
        {
            foreach (var helper in PeopleOf(realm, team).Skip(1).ToList())
            {
                Leave(helper, team);
                helper.Notify($"{person.State.Name}解散了队伍");
            }
            today.TeamsLed = Math.Max(0, today.TeamsLed - 1);
            person.Give(MONEY_TYPE.CampPower, WorldRules.CostOf(team.Level));
        }
        else today.TeamsHelped = Math.Max(0, today.TeamsHelped - 1);

        team.Members.Remove(team.Members.Of(person));
        person.CancelTimer(Step, team.Id);
        person.Push(GAME.G_SMCampExitTeam,
            new sm_camp_exit_team { TeamId = team.Id, DayTeamBossNum = today.TeamsLed, DayHelpTeamNum = today.TeamsHelped });
        PushToPeople(realm, team);
        DropWithoutPeople(realm, team);
    }

    static void DropWithoutPeople(Realm realm, BossTeamState team)
    {
        if (PeopleOf(realm, team).Any()) return;
        realm.State.BossTeams.Remove(team);
        Invitations.TakeBack(realm, team);
    }

    static void SetStart(Realm realm, BossTeamState team)
    {
        long now = realm.Clock.Now;
        if (team.StartsAt == 0 && team.Members.Count >= EnoughMembers) team.StartsAt = now + Countdown;
        if (team.Members.Count < FarmRules.BossTeamSize) return;
        team.StartsAt = Math.Min(team.StartsAt, now + CountdownWhenFull);
        Invitations.TakeBack(realm, team);
    }

    /// <summary>
    /// Invented members leave the last place to another person of the leader's alliance, as long as one could come and there is time: he
    /// has to read the call and find the team.
    /// </summary>
    static bool KeepsPlace(Realm realm, BossTeamState team) =>
        team.Members.Count == FarmRules.BossTeamSize - 1 && team.StartsAt - realm.Clock.Now > CountdownWhenFull
        && !Cast.Includes(team.Members[0].Id) && realm.PresentMembersOf(realm.Alliance(team.Alliance)).Any(
            static person => person.IsOpen(TableOpenFuncEnum.SeaTeam) && person.BossTeam() == null);

    [Timer("boss team")]
    static void Step(Player person, long teamId)
    {
        var realm = person.Realm;
        if (person.BossTeam() is not { HasWon: null } team) return;
        if (team.StartsAt > 0 && team.StartsAt <= realm.Clock.Now)
        {
            FightBoss(realm, team);
            return;
        }
        if (team.Members.Count < FarmRules.BossTeamSize && !KeepsPlace(realm, team))
        {
            AddHelper(realm, team);
            SetStart(realm, team);
            PushToPeople(realm, team);
        }
        bool isFull = team.Members.Count == FarmRules.BossTeamSize;
        person.After(isFull ? TimeSpan.FromMilliseconds(team.StartsAt - realm.Clock.Now) : Beat, Step, teamId);
    }

    // ---- The fight ----

    /// <summary>The strongest member fights for all, against as much of the monster as is his share of the team.</summary>
    static void FightBoss(Realm realm, BossTeamState team)
    {
        var boss = Boss(realm, team.Alliance, team.Level);
        var champion = team.Members.MaxBy(member => member.Power(realm));
        double share = champion.Power(realm) / (double)team.Members.Sum(member => member.Power(realm));
        var fight = new Fight(E_Fight_Type.FightFightCampTeamTrade, Fight.PlainDungeon)
        {
            Heroes = champion.Fighters(realm), Monsters = $"1|{boss.BossId}", Power = Math.Max(1, (long)(boss.CurPower * share)),
        };
        team.HasWon = realm.Anybody(champion.Id).DecideFight(fight) is { IsWon: true };
        Invitations.TakeBack(realm, team);
        foreach (var person in PeopleOf(realm, team))
        {
            person.Push(GAME.G_SMCampUpdateLevelBossData, new sm_camp_update_level_boss_data { LevelBossData = team.Record(person) });
            person.Notify(team.HasWon == true ? "组队首领已被击败，快来领取奖励" : "没能击败组队首领，还有一份安慰奖");
        }
        if (team.HasWon == true) GiveAllianceGifts(realm, team);
    }

    /// <summary>The whole alliance has a share in a victory.</summary>
    static void GiveAllianceGifts(Realm realm, BossTeamState team)
    {
        string leader = realm.Anybody(team.Members[0].Id).State.Name;
        foreach (var member in realm.MembersOf(realm.Alliance(team.Alliance)))
            member.GiveAllianceGift(Camp_Gift_Type.GiftCampTeamBoss,
                [(AllianceRules.ContributionItem, GiftForEachLevel * team.Level)], team.Level, leader);
    }

    /// <summary>Never empty after the fight: the client keeps a team until it has collected something.</summary>
    static List<(int Item, long Count)> RewardOf(BossTeamState team, Player person)
    {
        if (team.HasWon is not { } hasWon) return [];
        if (!hasWon) return [(WorldRules.FarmIncomeItem, ConsolationCoins)];
        return WorldRules.TeamBossGifts(team.Level, isHelper: team.Members[0].Id != person.State.Id);
    }

    public static List<(int Item, long Count)> Collect(Player person, BossTeamState team)
    {
        var reward = RewardOf(team, person);
        person.Give(reward);
        team.Members.Of(person).HasCollected = true;
        DropWithoutPeople(person.Realm, team);
        return reward;
    }

    // ---- On the wire ----

    public static camp_team_data Record(this BossTeamState team, Player person) => new()
    {
        TeamId = team.Id, TeamType = Line_move_type.MoveTeamBoss, TeamLevel = team.Level,
        TargetId = Boss(person.Realm, team.Alliance, team.Level).BossId,
        StartTime = team.StartsAt == 0 ? -1 : Math.Max(0, team.StartsAt - person.Realm.Clock.Now),
        UserDatas = { team.Members.Select(member => member.Record(person.Realm)) }, Items = { RewardOf(team, person).ToCampItems() },
    };

    public static void PushTeam(this Player person, BossTeamState team) =>
        person.Push(GAME.G_SMCampUpDateTeamData, new sm_camp_update_team_data { TeamData = team.Record(person) });

    static void PushToPeople(Realm realm, BossTeamState team, Player except = null)
    {
        foreach (var person in PeopleOf(realm, team).Where(person => person != except)) person.PushTeam(team);
    }

    [AllianceRecord]
    static void AddTeam(Player player, sm_camp_user_info record)
    {
        var (world, user) = (player.State.World, record.BaseUserInfo);
        record.BossTeamData = player.BossTeam()?.Record(player);
        (user.DayTeamBossNum, user.DayHelpTeamNum) = (world.Today.TeamsLed, world.Today.TeamsHelped);
        user.IsAutoEnterTeam = world.HelpingTeam ?? FarmRules.NoHelpingTeam;
    }
}
