using LairData = ProtocPacket.sm_personal_boss_data.Types.Data;

namespace Yunfan.Server;

/// <summary>The personal bosses: lairs that open on their weekdays, with stages that are graded by the turns that a win takes.</summary>
static class PersonalBossCommands
{
    const TableOpenFuncEnum Function = TableOpenFuncEnum.SoloBoss;
    const E_Fight_Type FightType = E_Fight_Type.FightPersonalBossFight;

    /// <summary>A lair's bonus is the row of RuleBuff that is so much above its number.</summary>
    const int LairBuffs = 50;

    public static readonly Challenge Boss = new(Mode: 6, FightType, static all => all.PersonalBoss, PushData);

    static PersonalBossState StateOf(Player player) => player.State.Challenges.PersonalBoss;

    static StageResult ResultAt(Player player, int lair, int stage) =>
        StateOf(player).Results.Find(result => result.Camp == lair && result.Stage == stage);

    /// <summary>The highest stage that is won in any lair.</summary>
    public static int BossStage(this Player player) => StateOf(player).Results.Select(static result => result.Stage).DefaultIfEmpty().Max();

    static void PushData(Player player)
    {
        var state = StateOf(player);
        var lairs = state.Results.GroupBy(static result => result.Camp).Select(static results => new LairData
        {
            Type = (uint)results.Key, Id = (uint)results.Max(static result => result.Stage), Stage = { results.Select(ToMessage) },
        });
        player.Push(GAME.G_SMPersonalBossData,
            new sm_personal_boss_data { Data = { lairs }, ChallengeTimes = (uint)state.UsedToday, BuyChallengeTimes = (uint)state.BoughtToday });
    }

    static LairData.Types.Stage ToMessage(StageResult result) =>
        new() { Type = (uint)result.Camp, Id = (uint)result.Stage, ScoreLv = (uint)result.Grade, Turn = (uint)result.Turns };

    [Command(GAME.G_CMPersonalBossChallenge, Needs = Function)]
    static void Attack(Player player, cm_personal_boss_challenge request)
    {
        if (player.IsFighting()) return;
        var state = StateOf(player);
        var grades = BossRules.GradesOf((int)request.Type, (int)request.Id);
        var stage = grades.Find(static row => row.isShow) ?? throw player.Refuse("没有这位首领");
        var lair = TableDataManager.GetById<TableBossPersonCamp>(stage.campId);
        if (!lair.IsOpenOn(ServerClock.WeekdayOf(player.Realm.Clock.Today))) throw player.Refuse("该阵营未开启");
        var locked = stage.LockOf(player.State.Level, player.State.Challenges.Tower.Cleared, ResultAt(player, lair.id, stage.Id - 1)?.Grade ?? 0);
        if (locked != StageLock.None) throw player.Refuse(locked.Refusal());
        var fight = Boss.FightOfTeam(player, stage.dungeonID);

        if (state.UsedToday < TablePersonalBossConfig.ChallengeMaxTimes) state.UsedToday++;
        else if (!player.TryTake(BossRules.Ticket, 1)) throw player.Refuse("挑战次数不足");
        player.Push(GAME.G_SMPersonalBossChallenge,
            new sm_personal_boss_challenge { Type = request.Type, Id = request.Id, ChallengeTimes = (uint)state.UsedToday });
        player.BeginFight(fight with
        {
            About = grades,
            TurnLimit = grades[^1].roundNum,
            SceneBuffs = [LairBuffs + lair.id],
            MaySkip = ResultAt(player, lair.id, stage.Id) != null,
        });
    }

    /// <summary>Every win is rewarded by its grade; the best one is kept. A skipped win repeats the best, as the result page says.</summary>
    [FightOver(FightType)]
    static void Attacked(Player player, FightEnd end)
    {
        if (!end.IsWon || end.Fight.About is not List<TablePersonalBoss> grades) return;
        var (state, best) = (StateOf(player), ResultAt(player, grades[0].campId, grades[0].Id));
        int turns = end.WasSkipped && best != null ? best.Turns : end.Result.Turns;
        var earned = grades.Find(row => turns <= row.roundNum) ?? grades[^1];
        if (best == null) state.Results.Add(best = new() { Camp = earned.campId, Stage = earned.Id, Turns = int.MaxValue });
        if (turns < best.Turns) (best.Grade, best.Turns) = (earned.scoreLvId, turns);

        end.Reward(ItemList.Parse(earned.rewards));
        Boss.CountRound(player);
        player.Push(GAME.G_SMPersonalBossChallengeSuccess, new sm_personal_boss_challenge_success
        {
            Type = (uint)best.Camp, Id = (uint)best.Stage, ScoreLv = (uint)best.Grade, Turn = (uint)best.Turns,
            ChallengeTimes = (uint)state.UsedToday,
        });
    }

    /// <summary>A stage that is won can be skipped in its battle instead.</summary>
    [Command(GAME.G_CMPersonalBossQuickChallenge, Needs = Function)]
    static void Sweep(Player player, cm_personal_boss_quick_challenge request) => throw player.Refuse("个人首领不能扫荡");

    [Command(GAME.G_CMPersonalBossBuyChallengeTimes, Needs = Function)]
    static sm_personal_boss_buy_challenge_times BuyTicket(Player player, cm_personal_boss_buy_challenge_times request)
    {
        var state = StateOf(player);
        Challenge.PayDiamonds(player, BossRules.TicketPrice(state.BoughtToday) ?? throw player.Refuse("今日购买次数已用完"));
        player.Give(BossRules.Ticket, 1);
        return new() { BuyChallengeTimes = (uint)++state.BoughtToday };
    }

    [On(Moment.NewDay)]
    static void Restock(Player player) => StateOf(player).BoughtToday = 0;
}
