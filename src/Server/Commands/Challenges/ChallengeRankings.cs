namespace Yunfan.Server;

/// <summary>What the challenges' rankings count. Invented players do not fight: they have won whatever is no stronger than their team.</summary>
static class ChallengeRankings
{
    /// <summary>What an invented player does to the world boss in a day, for each point of his power.</summary>
    const int DamageForPower = 8;
    const int DaysOfAWeek = 7;

    static long PowerOf(int battleId) => TableDataManager.GetById<TableMTDungeon>(battleId).monsterFightPower;

    static int WonBy(Player invented, IEnumerable<int> battles)
    {
        long power = invented.TeamPower(0);
        return battles.TakeWhile(battle => PowerOf(battle) <= power).Count();
    }

    [Ranking(SORT_TYPE.Towerchallenge)]
    static long Floors(Player player) => player.IsInvented
        ? WonBy(player, TableDataManager.GetAll<TableCityClimbTower>().Select(static floor => floor.fightId))
        : player.State.Challenges.Tower.Cleared;

    /// <summary>The classes in the upper half, the stars in the lower.</summary>
    [Ranking(SORT_TYPE.Towerdungeon)]
    static long Classes(Player player)
    {
        if (!player.IsInvented) return (long)player.State.Challenges.College.Cleared << 32 | (uint)player.CollegeStars();
        int classes = WonBy(player, TableDataManager.GetAll<TableCityCollegeClass>().Select(static lesson => lesson.fightId));
        return (long)classes << 32 | (uint)(classes * CollegeRules.StarsOfAClass - classes / 3);
    }

    /// <summary>The rounds before the current one in the upper half, its waves in the lower.</summary>
    [Ranking(SORT_TYPE.Multipleinstance1), Ranking(SORT_TYPE.Multipleinstance2), Ranking(SORT_TYPE.Multipleinstance3)]
    [Ranking(SORT_TYPE.Multipleinstance4), Ranking(SORT_TYPE.Multipleinstance5)]
    static long Waves(Player player, SORT_TYPE type)
    {
        int kind = type - SORT_TYPE.Multipleinstance1 + 1;
        var held = player.IsInvented ? HeldBy(player, kind) : player.State.Challenges.TeamDefence.Progress.GetValueOrDefault(kind) ?? new();
        return DefenceRules.RankingValue(held.Round, held.Waves);
    }

    static WavesHeld HeldBy(Player invented, int kind)
    {
        var rounds = DefenceRules.RoundsOf(kind);
        var round = rounds[Math.Min(WonBy(invented, rounds.Select(static row => row.fightId)), rounds.Count - 1)];
        long waves = round.totleStage * invented.TeamPower(0) / PowerOf(round.fightId);
        return new() { Round = round.round, Waves = (int)Math.Min(waves, round.totleStage) };
    }

    [Ranking(SORT_TYPE.Worldboss)]
    static long Damage(Player player) => player.WorldBossDamage(ServerClock.WeekOf(player.Realm.Clock.Today));

    public static long WorldBossDamage(this Player player, int week)
    {
        if (!player.IsInvented) return player.State.Challenges.WorldBoss.DamageByWeek.GetValueOrDefault(week);
        int today = player.Realm.Clock.Today;
        return player.TeamPower(0) * DamageForPower * (week < ServerClock.WeekOf(today) ? DaysOfAWeek : ServerClock.WeekdayOf(today));
    }
}
