namespace Yunfan.Server;

/// <summary>The fleets of pirates. Each ship can be sunk once a week; every escort that is left makes its flagship stronger.</summary>
static class RoverCommands
{
    /// <summary>A ship's battle is this plus its id.</summary>
    const int ShipDungeons = 1500;
    const int Flagship = 0, EscortScore = 100, FlagshipScore = 300;

    static List<TableSeaRoverShip> Fleet(int grade) => TableDataManager.GetAll<TableSeaRoverShip>().FindAll(ship => ship.difficulty == grade);
    static bool HasSunk(this Player player, TableSeaRoverShip ship) => player.State.Sea.SunkShips.Contains(ship.id);

    static void RequireOpen(Player player, int grade)
    {
        var row = TableDataManager.GetById<TableSeaRoverGrade>(grade, false) ?? throw player.Refuse("没有这支舰队");
        if (row.condition > player.ChaptersCleared()) throw player.Refuse($"征服第{row.condition}海域后可以挑战");
    }

    // ---- Fleets ----

    [On(Moment.NewWeek)]
    static void BeginWeek(Player player)
    {
        player.State.Sea.SunkShips.Clear();
        if (player.State.Sea.RoverGrade > 0) PushFleet(player);
    }

    [On(Moment.Enter)]
    static void PushAll(Player player)
    {
        player.Push(GAME.G_SMClearSeaSideData, FleetRecord(player));
        player.Push(GAME.G_SMClearSeaSideLandmarkData, ShowMilestones(player, new()));
    }

    [Command(GAME.G_CMClearSeaSideStageData)]
    static sm_clear_sea_side_stage_data ShowFleet(Player player, cm_clear_sea_side_stage_data request)
    {
        RequireOpen(player, (int)request.StageId);
        player.State.Sea.RoverGrade = (int)request.StageId;
        return new() { Info = FleetRecord(player) };
    }

    static void PushFleet(Player player) =>
        player.Push(GAME.G_SMClearSeaSideStageData, new sm_clear_sea_side_stage_data { Info = FleetRecord(player) });

    static clear_sea_side_info FleetRecord(Player player)
    {
        var (grade, clock) = (player.State.Sea.RoverGrade, player.Realm.Clock);
        int wholeDays = Enumerable.Range(clock.Today + 1, 6).Count(day => ServerClock.WeekOf(day) == ServerClock.WeekOf(clock.Today));
        var record = new clear_sea_side_info { StageId = (uint)grade, FinishTs = clock.UntilMidnight + wholeDays * TimeSpan.MillisecondsPerDay };
        foreach (var ship in Fleet(grade))
            record.Monsters.Add(new clear_sea_side_info.Types.Monster
            {
                Id = (uint)ship.id, IsDead = player.HasSunk(ship), BattleId = ShipDungeons + ship.id, MonsterId = ship.monsterId,
                BuffList = { ship.type == Flagship ? LentSkills(player, grade) : [ship.skillId] },
            });
        return record;
    }

    static List<int> LentSkills(Player player, int grade) =>
        [.. Fleet(grade).Where(ship => ship.skillId > 0 && !player.HasSunk(ship)).Select(static ship => ship.skillId)];

    // ---- Battles ----

    [Command(GAME.G_CMClearSeaSideChallenge)]
    static sm_clear_sea_side_stage_challenge Challenge(Player player, cm_clear_sea_side_stage_challenge request)
    {
        var ship = TableDataManager.GetById<TableSeaRoverShip>((int)request.MonsterIndex, false) ?? throw player.Refuse("没有这艘船");
        RequireOpen(player, ship.difficulty);
        if (player.HasSunk(ship)) throw player.Refuse("这艘船已经被击沉了");
        var fight = new Fight(E_Fight_Type.FightClearSeaSideFight, ShipDungeons + ship.id) { About = ship };
        player.BeginFight(ship.type == Flagship ? WithEscorts(player, fight, ship.difficulty) : fight);
        player.State.Sea.RoverGrade = ship.difficulty;
        return new() { StageId = (uint)ship.difficulty, MonsterIndex = request.MonsterIndex };
    }

    static Fight WithEscorts(Player player, Fight fight, int grade)
    {
        long power = TableDataManager.GetById<TableMTDungeon>(fight.BattleId).monsterFightPower;
        var skills = LentSkills(player, grade);
        return fight with
        {
            Power = power * SeaRules.FlagshipStrength(Fleet(grade).Where(player.HasSunk)) / 10_000,
            Change = setup => setup with { Enemy = setup.Enemy.WithEach(pirate => skills.Aggregate(pirate, WithSkill)) },
        };
    }

    /// <summary>What the rows of TableSeaRoverShipSkill say.</summary>
    static FighterSetup WithSkill(FighterSetup pirate, int skill) => skill switch
    {
        1 => pirate with { Attack = pirate.Attack * 115 / 100 },
        2 => pirate with { Rates = pirate.Rates.Plus(Rates.Of(TablePersonPropTypeEnum.FinalSubDmgRate, .15)) },
        3 => pirate with { WaitRound = Math.Max(1, pirate.WaitRound - 1) },
        4 => pirate with { MaxHp = pirate.MaxHp * 115 / 100 },
        _ => pirate,
    };

    [FightOver(E_Fight_Type.FightClearSeaSideFight)]
    static void Fought(Player player, FightEnd end)
    {
        if (!end.IsWon || end.Fight.About is not TableSeaRoverShip ship) return;
        if (!player.State.Sea.SunkShips.Add(ship.id)) return;
        player.State.Sea.RoverScore += ship.difficulty * (ship.type == Flagship ? FlagshipScore : EscortScore);
        end.Reward(ItemList.Parse(ship.award));
        PushFleet(player);
        ReachMilestones(player, ship.difficulty);
    }

    // ---- Milestones: each is reached once, for all weeks ----

    static void ReachMilestones(Player player, int grade)
    {
        var fleet = Fleet(grade);
        var news = new sm_clear_sea_side_unlock_landmark();
        foreach (var milestone in TableDataManager.GetAll<TableSeaRoverMilepostGifts>().Where(row => row.difficulty == grade))
        {
            bool isReached = (milestone.id % 10) switch
            {
                1 => fleet.Exists(player.HasSunk),
                2 => fleet.Count(player.HasSunk) >= 3,
                3 => fleet.Where(static ship => ship.type != Flagship).All(player.HasSunk),
                _ => fleet.Where(static ship => ship.type == Flagship).All(player.HasSunk),
            };
            if (isReached && player.State.Sea.Milestones.TryAdd(milestone.id, false)) news.Ids.Add((uint)milestone.id);
        }
        if (news.Ids.Count > 0) player.Push(GAME.G_SMClearSeaSideUnlockLandmark, news);
    }

    [Command(GAME.G_CMClearSeaSideLandmarkData)]
    static sm_clear_sea_side_stage_landmark ShowMilestones(Player player, cm_clear_sea_side_stage_landmark request)
    {
        var answer = new sm_clear_sea_side_stage_landmark();
        foreach (var (id, isTaken) in player.State.Sea.Milestones)
            answer.List.Add(new sm_clear_sea_side_stage_landmark.Types.landmark { Id = (uint)id, Collected = isTaken });
        return answer;
    }

    [Command(GAME.G_CMClearSeaSideCollectLandmarkReward)]
    static sm_clear_sea_side_collect_landmark_reward TakeMilestone(Player player, cm_clear_sea_side_collect_landmark_reward request)
    {
        int id = (int)request.Id;
        if (!player.State.Sea.Milestones.TryGetValue(id, out bool isTaken)) throw player.Refuse("还没有达成这个里程碑");
        if (isTaken) throw player.Refuse("奖励已领取");
        player.State.Sea.Milestones[id] = true;
        return new() { Id = request.Id, Items = { player.GiveReward(TableDataManager.GetById<TableSeaRoverMilepostGifts>(id).award) } };
    }
}
