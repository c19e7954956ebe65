namespace Yunfan.Server;

/// <summary>
/// The one way for a mode to have a battle fought:
/// <code>
///   [Command(GAME.G_CMTowerChallengeChallenge)]
///   static void Climb(Player player, cm_tower_challenge_challenge request)
///   {
///       if (player.IsFighting()) return;      // a double tap must not pay twice
///       player.BeginFight(new(E_Fight_Type.FightTowerChallengeFight, floor.fightId) { About = floor });
///   }
///
///   [FightOver(E_Fight_Type.FightTowerChallengeFight)]
///   static void Climbed(Player player, FightEnd end)
///   {
///       if (end.IsWon) end.Reward(ItemList.Parse(end.About&lt;TableCityClimbTower&gt;().awardList));
///   }
/// </code>
/// A player fights one battle at a time. It survives a broken connection, but not a restart of the server.
/// </summary>
public static class Fights
{
    public static bool IsFighting(this Player player) => player.Battle != null;

    /// <summary>Takes the client into the battle at once. The request is refused while another one runs, or when no hero can fight.</summary>
    public static void BeginFight(this Player player, Fight fight)
    {
        if (player.IsFighting()) throw player.Refuse("还有一场战斗没有结束");
        var heroes = fight.Heroes ?? player.Fighters();
        if (!CanFight(heroes)) throw player.Refuse("没有可以出战的勇士");
        player.OfferedFight = null;
        player.Battle = new(player, fight with { Heroes = heroes }, SetUp(player, fight, heroes));
        player.Battle.Open();
    }

    /// <summary>
    /// Announces a battle that begins when the client asks for it, with the team of that moment. Until then a new offer replaces it.
    /// </summary>
    /// <param name="ownWealth">With <paramref name="enemyWealth"/>, what the duel before an island's battle shows.</param>
    public static void OfferFight(this Player player, Fight fight, long ownWealth = 0, long enemyWealth = 0)
    {
        if (player.IsFighting()) return;
        player.OfferedFight = fight;
        player.Push(GAME.G_SMFightShowDialog, new sm_fight_show_dialog
        {
            BattleId = fight.BattleId, FightType = fight.Type, OwnerWealth = ownWealth, EnemyWealth = enemyWealth,
        });
    }

    /// <summary>
    /// Fights a battle to its end without the client, also while the player is away. Nothing is sent and no <c>[FightOver]</c> method is
    /// called: the caller has the end in hand. Null when no hero can fight.
    /// </summary>
    public static FightEnd DecideFight(this Player player, Fight fight)
    {
        var heroes = fight.Heroes ?? player.Fighters();
        if (!CanFight(heroes)) return null;
        var session = new BattleSession(SetUp(player, fight, heroes));
        session.QuickFinish();
        return new(player, fight, session);
    }

    static bool CanFight(IReadOnlyList<arena_waiter_data> heroes) => heroes.Any(h => h.OtherData is not { HpPercent: <= 0 });

    static BattleSetup SetUp(Player player, Fight fight, IReadOnlyList<arena_waiter_data> heroes)
    {
        var setup = BattleTables.Dungeon(fight.BattleId, fight.Type, player.State.Id, heroes, player.Realm.Random.Next());
        var type = TableDataManager.GetById<TableMTFightType>((int)fight.Type);
        if (type.isEnableMultiTeamBattle && fight.Heroes == null) setup = WithReserves(setup, player);
        setup = fight.Rival is { } rival
            ? setup.Against(rival.Id, rival.Heroes, type.isHasEnemyStonePlate) : setup with { Enemy = MonstersOf(fight) };
        setup = setup.WithScene(fight.SceneBuffs) with
        {
            TurnLimit = fight.TurnLimit,
            WinsAtTurnLimit = fight.WinsAtTurnLimit,
            TurnSeconds = setup.Enemy.HasBoard ? fight.Rival.TurnSeconds : 0,
            HeldTalents = [.. fight.Talents.Select(BattleTables.Talent)],
            Talents = fight.OffersTalents ? BattleTables.AllTalents() : [],
        };
        return fight.Change?.Invoke(setup) ?? setup;
    }

    /// <summary>When a team has fallen, the next one that has heroes takes over.</summary>
    static BattleSetup WithReserves(BattleSetup setup, Player player)
    {
        var waves =
            from team in Enumerable.Range(1, HeroRules.TeamsInBattle - 1)
            where player.IsTeamOpen(team) && player.Team(team).Count > 0
            select new WaveSetup(BattleTables.Heroes(player.Fighters(team)), FormationSetup.Heroes) { Number = team + 1 };
        return setup with { Owner = setup.Owner with { Waves = [.. setup.Owner.Waves, .. waves] } };
    }

    static TeamSetup MonstersOf(Fight fight)
    {
        string monsters = fight.Monsters ?? TableDataManager.GetById<TableMTNewDungeon>(fight.BattleId).monsterList;
        long power = fight.Power > 0 ? fight.Power : TableDataManager.GetById<TableMTDungeon>(fight.BattleId).monsterFightPower;
        var enemy = new TeamSetup { Waves = BattleTables.Waves(monsters, power) };
        return fight.BossHp is var (max, left) ? enemy.WithBossHp(max, left) : enemy;
    }
}
