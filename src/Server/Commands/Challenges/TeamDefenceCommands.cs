namespace Yunfan.Server;

/// <summary>The city's defence by a team. Each day has its kind; a round begins at its first wave, and the most waves held are kept.</summary>
static class TeamDefenceCommands
{
    public const TableOpenFuncEnum Function = TableOpenFuncEnum.KillsCityMultiple;
    const E_Fight_Type FightType = E_Fight_Type.FightInstanceMultipleFight;
    const int NoHiredHero = -1, BitsOfAWord = 64;

    public static readonly Challenge Defence = new(Mode: 4, FightType, static all => all.TeamDefence, PushData);

    static TeamDefenceState StateOf(Player player) => player.State.Challenges.TeamDefence;
    static TableKillsCityReward Reward(int id) => TableDataManager.GetById<TableKillsCityReward>(id, false);

    public static int KindOn(int day) => 1 + day % DefenceRules.Kinds;

    /// <summary>The rounds that the player has come to, of all kinds together.</summary>
    public static int DefenceRounds(this Player player) => StateOf(player).Progress.Values.Sum(static held => held.Round);

    static void PushData(Player player)
    {
        var (state, clock) = (StateOf(player), player.Realm.Clock);
        var stages = state.Progress.Select(entry => new sm_instance_multiple_data.Types.Stage
        {
            Type = entry.Key, Id = (uint)entry.Value.Round, Stage_ = (uint)entry.Value.Waves, StageRewardIds = { ClaimedWords(state, entry.Key) },
        });
        player.Push(GAME.G_SMInstanceMultipleData, new sm_instance_multiple_data
        {
            StageData = { stages },
            QuickChallengeTimes = (uint)state.UsedToday,
            SupportData = new() { SupportWaiter = player.LentHero(), FriendSupportWaiter = player.HiredHero() },
            ChallengeData = new() { WaiterObjIds = { Defence.TeamOf(player) }, FriendWaiterIdx = NoHiredHero },
            InstanceType = KindOn(clock.Today),
            NextInstanceType = KindOn(clock.Today + 1),
            NextInstanceInterval = clock.UntilMidnight,
        });
    }

    /// <summary>A reward's id is the number of its bit.</summary>
    static ulong[] ClaimedWords(TeamDefenceState state, int kind)
    {
        var words = new ulong[state.Claimed.Max / BitsOfAWord + 1];
        foreach (int id in state.Claimed.Where(id => Reward(id)?.instanceType == kind)) words[id / BitsOfAWord] |= 1UL << (id % BitsOfAWord);
        return words;
    }

    [Command(GAME.G_CMInstanceMultipleChallenge, Needs = Function)]
    static void Defend(Player player, cm_instance_multiple_challenge request)
    {
        if (player.IsFighting()) return;
        if (player.HasLostHiredHero())
        {
            player.MissHiredHero();
            return;
        }
        int kind = KindOn(player.Realm.Clock.Today), loneRounds = TableKillsCityMultipleConfig.needSingleStage;
        var held = StateOf(player).Progress.GetValueOrDefault(kind) ?? new();
        var round = DefenceRules.RoundsOf(kind).Find(row => row.round == held.Round && held.Waves < row.totleStage);
        if (player.State.Challenges.LoneDefence.Cleared < loneRounds) throw player.Refuse($"请先通过单人试炼第{loneRounds}场");
        if (round == null) throw player.Refuse("您已通关，无法继续挑战");
        var heroes = Challenge.LineUp(player, request.WaiterObjIds, 1, HeroRules.TeamSize);

        // Ticked or not, the hired hero takes a place that is left.
        var fight = Defence.FightOf(player, round.fightId, heroes) with { About = round, OffersTalents = true };
        var hired = player.HiredHero()?.SupportWaiter;
        bool joins = hired != null && heroes.Count < HeroRules.TeamSize && heroes.TrueForAll(hero => hero.Template != hired.Id);
        player.Push(GAME.G_SMInstanceMultipleChallenge,
            new sm_instance_multiple_challenge { WaiterObjIds = { request.WaiterObjIds }, FriendWaiterIdx = joins ? heroes.Count : NoHiredHero });
        player.BeginFight(joins ? fight with { Heroes = [.. fight.Heroes, hired] } : fight);
    }

    [FightOver(FightType)]
    static void Defended(Player player, FightEnd end)
    {
        if (end.Fight.About is not TableKillsCityMultiple round) return;
        Defence.CountRound(player);      // to take part is enough
        int waves = end.IsWon ? round.totleStage : Math.Min(end.Result.Waves, round.totleStage - 1);
        if (waves == 0) return;

        // The last round stays the current one, with all its waves.
        var progress = StateOf(player).Progress;
        bool goesOn = end.IsWon && round != DefenceRules.RoundsOf(round.type)[^1];
        int best = Math.Max(waves, progress.GetValueOrDefault(round.type)?.Waves ?? 0);
        var held = progress[round.type] = goesOn ? new() { Round = round.round + 1 } : new() { Round = round.round, Waves = best };
        player.Push(GAME.G_SMInstanceMultipleChallengeSuccess,
            new sm_instance_multiple_challenge_success { Type = round.type, Id = (uint)held.Round, Stage = (uint)held.Waves });
    }

    [Command(GAME.G_CMInstanceMultipleStageAwardCollect, Needs = Function)]
    static sm_instalce_multiple_stage_reward_collect Claim(Player player, cm_instalce_multiple_stage_reward_collect request)
    {
        var reward = Reward((int)request.Id);
        var held = StateOf(player).Progress.GetValueOrDefault(reward?.instanceType ?? 0);
        bool isReached = held != null && reward.IsReached(held.Round, held.Waves);
        return new() { Id = request.Id, Items = { Defence.Claim(player, request.Id, reward?.rewards, isReached) } };
    }

    /// <summary>Pays like the lone hero's round whose number is the rounds that the teams have come to.</summary>
    [Command(GAME.G_CMInstanceMultipleQuickChallenge, Needs = Function)]
    static sm_instance_multiple_quick_challenge Sweep(Player player, cm_instance_multiple_quick_challenge request)
    {
        var round = TableDataManager.GetAll<TableKillsCitySingle>().FindLast(row => row.round <= player.DefenceRounds());
        var items = Defence.Sweep(player, round?.sweepAwardList, DefenceRules.TeamSweeps);
        return new() { QuickChallengeTimes = (uint)StateOf(player).UsedToday, Items = { items } };
    }
}
