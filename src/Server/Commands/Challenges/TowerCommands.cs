namespace Yunfan.Server;

/// <summary>The tower: floor after floor, a sweep of the highest one, and a reward on some.</summary>
static class TowerCommands
{
    const TableOpenFuncEnum Function = TableOpenFuncEnum.CityClimbTower;
    const E_Fight_Type FightType = E_Fight_Type.FightTowerChallengeFight;

    public static readonly Challenge Tower = new(Mode: 1, FightType, static all => all.Tower, PushData);

    static ChallengeState StateOf(Player player) => player.State.Challenges.Tower;
    static TableCityClimbTower Floor(int number) => TableDataManager.GetById<TableCityClimbTower>(number, false);

    /// <summary>The floor to fight on, or the top when all are won.</summary>
    static TableCityClimbTower Current(Player player) => Floor(StateOf(player).Cleared + 1) ?? Floor(StateOf(player).Cleared);

    static void PushData(Player player)
    {
        var state = StateOf(player);
        player.Push(GAME.G_SMTowerChallengeData, new sm_tower_challenge_data
        {
            Id = (uint)state.Cleared,
            QuickChallengeTimes = (uint)state.UsedToday,
            StageRewardIds = { state.Claimed.Select(static floor => (uint)floor) },
            WaiterObjId = { state.Team },
        });
    }

    [Command(GAME.G_CMTowerChallengeChallenge, Needs = Function)]
    static void Climb(Player player, cm_tower_challenge_challenge request)
    {
        if (player.IsFighting()) return;
        var floor = Floor(StateOf(player).Cleared + 1) ?? throw player.Refuse("已达顶层");
        var heroes = Challenge.LineUp(player, request.WaiterObjIds, 1, floor.fightNum);
        player.BeginFight(Tower.FightOf(player, floor.fightId, heroes) with { About = floor });
    }

    [FightOver(FightType)]
    static void Climbed(Player player, FightEnd end)
    {
        if (!end.IsWon || end.Fight.About is not TableCityClimbTower floor) return;
        Tower.Clear(player, end, floor.Id, floor.awardList);
        player.Push(GAME.G_SMTowerChallengeChallengeSuccess, new sm_tower_challenge_challenge_success { Id = (uint)floor.Id });
    }

    [Command(GAME.G_CMTowerChallengeQuickChallenge, Needs = Function)]
    static sm_tower_challenge_quick_challenge Sweep(Player player, cm_tower_challenge_quick_challenge request)
    {
        var state = StateOf(player);
        int price = TableDataManager.GetById<TableCityClimbTowerSweepNum>(state.UsedToday + 1, false)?.sweepCost ?? 0;
        var items = Tower.Sweep(player, Floor(state.Cleared)?.sweepAwardList, Current(player).sweepMaxNum, price);
        return new() { QuickChallengeTimes = (uint)state.UsedToday, Items = { items } };
    }

    [Command(GAME.G_CMTowerChallengeStageRewardCollect, Needs = Function)]
    static sm_tower_challenge_stage_reward_collect Claim(Player player, cm_tower_challenge_stage_reward_collect request)
    {
        var items = Tower.Claim(player, request.Id, Floor((int)request.Id)?.sectionAwardList, request.Id <= StateOf(player).Cleared);
        return new() { Id = request.Id, Items = { items } };
    }

    [Command(GAME.G_CMTowerChallengeSetWaiterId, Needs = Function)]
    static sm_tower_challenge_set_waiter_id SetTeam(Player player, cm_tower_challenge_set_waiter_id request)
    {
        Tower.Remember(player, Challenge.LineUp(player, request.WaiterObjIds, 1, Current(player).fightNum));
        return new() { WaiterObjIds = { request.WaiterObjIds } };
    }
}
