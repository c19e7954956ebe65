namespace Yunfan.Server;

/// <summary>
/// What the six challenges have in common: a line-up that is remembered, tries that come back each day, and goals that pay once.
/// Each of them describes itself with one of these, and keeps its own rules beside it.
/// </summary>
/// <param name="Mode">The number by which tasks name it.</param>
/// <param name="PushData">Tells the client all that it shows of the challenge.</param>
sealed record Challenge(int Mode, E_Fight_Type FightType, Func<ChallengesState, ChallengeState> StateIn, Action<Player> PushData)
{
    static Challenge[] All =>
    [
        TowerCommands.Tower, CollegeCommands.College, LoneDefenceCommands.Defence, TeamDefenceCommands.Defence,
        WorldBossCommands.Boss, PersonalBossCommands.Boss,
    ];

    ChallengeState StateOf(Player player) => StateIn(player.State.Challenges);

    // ---- Fights ----

    /// <summary>The player's heroes of these ids. It refuses too few, too many, strangers, and two of one template.</summary>
    public static List<HeroState> LineUp(Player player, IList<int> ids, int least, int most)
    {
        if (ids.Count < least) throw player.Refuse(ids.Count == 0 ? "请上阵勇士" : "勇士数量不足");
        if (ids.Count > most) throw player.Refuse($"上阵勇士限制最多{most}个");
        List<HeroState> heroes = [.. ids.Select(player.NamedHero)];
        if (heroes.DistinctBy(static hero => hero.Template).Count() < heroes.Count) throw player.Refuse("该队伍已有相同勇士");
        return heroes;
    }

    /// <summary>The heroes with whom the challenge's page begins: those of the last fight, or else the player's team.</summary>
    public IEnumerable<int> TeamOf(Player player) =>
        StateOf(player).Team is { Count: > 0 } team ? team : player.Team(0).Select(static hero => hero.Id);

    public void Remember(Player player, List<HeroState> heroes) => StateOf(player).Team = heroes.ConvertAll(static hero => hero.Id);

    /// <summary>A fight of these heroes, who are remembered for the next one.</summary>
    public Fight FightOf(Player player, int battleId, List<HeroState> heroes)
    {
        Remember(player, heroes);
        return new(FightType, battleId) { Heroes = player.Fighters(heroes) };
    }

    /// <summary>A fight of the player's team. It refuses an empty one, so that no try is spent on a fight that cannot begin.</summary>
    public Fight FightOfTeam(Player player, int battleId) =>
        player.Team(0).Count > 0 ? new(FightType, battleId) : throw player.Refuse("请上阵勇士");

    /// <summary>Tells the tasks of a fight that counts for them, or of a sweep.</summary>
    public void CountRound(Player player) => player.Report(Fact.PveRounds, Mode);

    /// <summary>Takes a floor, class or round as won. Only its first win is rewarded.</summary>
    public void Clear(Player player, FightEnd end, int number, string firstReward)
    {
        var state = StateOf(player);
        CountRound(player);
        if (number <= state.Cleared) return;
        state.Cleared = number;
        end.Reward(ItemList.Parse(firstReward));
        player.Reach(Fact.HighestLayer, Mode, number);
    }

    // ---- Sweeps and goals ----

    /// <summary>Uses one of the day's sweeps and gives its reward.</summary>
    /// <param name="reward">Null while there is nothing to sweep.</param>
    /// <param name="price">In diamonds.</param>
    public List<boss_reward_item> Sweep(Player player, string reward, int limit, int price = 0)
    {
        var state = StateOf(player);
        if (reward == null) throw player.Refuse("没有可扫荡的关卡，请先通关");
        if (state.UsedToday >= limit) throw player.Refuse("扫荡次数不足");
        PayDiamonds(player, price);
        state.UsedToday++;
        CountRound(player);
        return player.GiveReward(reward);
    }

    /// <summary>Gives a goal's reward, once.</summary>
    /// <param name="reward">Empty when there is no such goal.</param>
    /// <param name="claimed">For a second kind of goals, which are numbered apart.</param>
    public List<boss_reward_item> Claim(Player player, uint goal, string reward, bool isReached, SortedSet<int> claimed = null)
    {
        if (string.IsNullOrEmpty(reward)) throw player.Refuse("没有这项奖励");
        if (!isReached) throw player.Refuse("未达成");
        if (!(claimed ?? StateOf(player).Claimed).Add((int)goal)) throw player.Refuse("奖励已经领取过了");
        return player.GiveReward(reward);
    }

    /// <summary>The claimed goals as bits, goal 1 in the lowest.</summary>
    public long ClaimedFlags(Player player) => StateOf(player).Claimed.Sum(static goal => 1L << (goal - 1));

    public static void PayDiamonds(Player player, int price)
    {
        if (price > 0 && !player.TryTake(MONEY_TYPE.Gold, price)) throw player.Refuse("钻石不足");
    }

    // ---- All six ----

    /// <summary>Also those that are not open yet: the client never asks, and they may open at any time.</summary>
    [On(Moment.Enter), On(Moment.Restart)]
    public static void PushAll(Player player)
    {
        foreach (var challenge in All) challenge.PushData(player);
    }

    [On(Moment.NewDay, Phase.Last)]
    static void Refill(Player player)
    {
        foreach (var challenge in All) challenge.StateOf(player).UsedToday = 0;
        PushAll(player);
    }

    [HeroLeaves]
    static void Forget(Player player, HeroState hero)
    {
        foreach (var challenge in All) challenge.StateOf(player).Team.Remove(hero.Id);
    }
}
