using System.Text.Json;
using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>The six challenges from the wire: what the server takes, and that it refuses everything beyond it without a change.</summary>
public sealed class ChallengeServerTests : PlayTest, IAsyncLifetime
{
    const int Diamonds = 102, Stranger = 9999;

    WireClient client;
    int[] team;
    int twin;

    ChallengesState State => OnServer(player => player.State.Challenges);

    public async ValueTask InitializeAsync()
    {
        client = await WireClient.Enter(game.Server, "anna");
        await client.Gm("hero team 60");
        team = OnServer(player => player.Team(0).Select(hero => hero.Id).ToArray());
        twin = OnServer(player => player.GiveHero(player.Team(0)[0].Template).Id);
        OnServer(player => player.State.Level = 60);
    }

    public async ValueTask DisposeAsync()
    {
        await client.DisposeAsync();
        Dispose();
    }

    string Snapshot() => OnServer(player => JsonSerializer.Serialize(
        new object[] { player.State.Challenges, player.State.Money, player.State.Items, player.IsFighting() }, withFields));

    static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    /// <summary>A fight's request may have no other answer than the battle.</summary>
    async Task<bool> IsTaken(GAME command, IMessage request)
    {
        int before = client.Received.Count;
        return await client.IsTaken(command, request) || client.Received.Skip(before).Any(message => message.Cmd == (int)GAME.G_SMFightStart);
    }

    async Task Refused(GAME command, params IMessage[] requests)
    {
        string before = Snapshot();
        foreach (var request in requests) Assert.False(await IsTaken(command, request), $"{command} {request}");
        Assert.Equal(before, Snapshot());
    }

    /// <summary>The request is taken so many times, and not once more.</summary>
    async Task TakenOnly(int times, GAME command, IMessage request)
    {
        for (int i = 0; i < times; i++)
        {
            Assert.True(await IsTaken(command, request), $"{command} {request}, time {i + 1}");
            if (OnServer(player => player.IsFighting())) await WinAfterDoubleTap(command, request);
        }
        await Refused(command, request);
    }

    async Task WinAfterDoubleTap(GAME command, IMessage request)
    {
        await Refused(command, request);
        await client.Gm("battle win");
    }

    [Fact]
    public async Task The_tower_to_its_limits()
    {
        static cm_tower_challenge_challenge With(params int[] heroes) => new() { WaiterObjIds = { heroes } };
        static cm_tower_challenge_stage_reward_collect Reward(uint floor) => new() { Id = floor };
        var sweep = new cm_tower_challenge_quick_challenge();

        await Refused(GAME.G_CMTowerChallengeQuickChallenge, sweep);
        await Refused(GAME.G_CMTowerChallengeChallenge,
            With(), With(Stranger), With(-1), With(team[0], team[0]), With(team[0], twin), With([.. team, twin]));
        await Refused(GAME.G_CMTowerChallengeStageRewardCollect, Reward(10));
        await client.Gm("challenge tower 97");
        await TakenOnly(3, GAME.G_CMTowerChallengeChallenge, With(team));
        Assert.Equal(100, OnServer(player => Facts.Count(player, Fact.HighestLayer, 1)));
        await Refused(GAME.G_CMTowerChallengeStageRewardCollect, Reward(0), Reward(9), Reward(110), Reward(uint.MaxValue));
        await TakenOnly(1, GAME.G_CMTowerChallengeStageRewardCollect, Reward(100));

        OnServer(player => player.State.Money[MONEY_TYPE.Gold] = 19);
        await TakenOnly(2, GAME.G_CMTowerChallengeQuickChallenge, sweep);
        OnServer(player => player.Give(Diamonds, 1000));
        await TakenOnly(8, GAME.G_CMTowerChallengeQuickChallenge, sweep);
        game.Skip(TimeSpan.FromDays(1));
        Assert.True(await client.IsTaken(GAME.G_CMTowerChallengeQuickChallenge, sweep), "on the next day");
    }

    [Fact]
    public async Task The_college_to_its_limits()
    {
        cm_tower_dungeon_challenge Class(uint id, int heroes = 5) => new() { Id = id, WaiterObjIds = { team.Take(heroes) } };
        static cm_tower_dungeon_goal_reward_collect Goal(uint number) => new() { Id = number };
        static cm_tower_dungeon_stage_reward_collect Stage(uint number) => new() { Id = number };

        await Refused(GAME.G_CMTowerDungeonChallenge, Class(0), Class(2), Class(uint.MaxValue), Class(1, heroes: 4));
        await client.Gm("challenge college 10 1");
        await Refused(GAME.G_CMTowerDungeonChallenge, Class(11));
        await Refused(GAME.G_CMTowerDungeonGoalRewardCollect, Goal(0), Goal(2), Goal(4), Goal(64), Goal(uint.MaxValue));
        await TakenOnly(1, GAME.G_CMTowerDungeonGoalRewardCollect, Goal(1));
        await Refused(GAME.G_CMTowerDungeonStageRewardCollect, Stage(0), Stage(4), Stage(15), Stage(uint.MaxValue));
        await TakenOnly(1, GAME.G_CMTowerDungeonStageRewardCollect, Stage(10));

        // Three more classes with all stars open the second chapter, but not to a city that is too small.
        for (uint id = 1; id <= 3; id++) await TakenOnly(1, GAME.G_CMTowerDungeonChallenge, Class(id));
        OnServer(player => player.State.Level = 4);
        await Refused(GAME.G_CMTowerDungeonChallenge, Class(11));
        OnServer(player => player.State.Level = 5);
        await TakenOnly(1, GAME.G_CMTowerDungeonChallenge, Class(11));

        OnServer(player => player.Give(Diamonds, 1000));
        await TakenOnly(10, GAME.G_CMTowerDungeonQuickChallenge, new cm_tower_dungeon_quick_challenge());
    }

    [Fact]
    public async Task A_class_keeps_each_star_that_one_of_its_wins_has_earned()
    {
        await client.Gm("challenge college 1 1");
        // Somebody fell in the win with the right mix. This one lacks the blue hero whom the class asks for, and all come home.
        const int Blue = 2;
        OnServer(player =>
        {
            player.State.Challenges.College.Results[0].HadRightMix = true;
            team[Array.FindIndex(team, id => player.Hero(id).Row().personRank == Blue)] = player.GiveHero(1002).Id;
        });
        await TakenOnly(1, GAME.G_CMTowerDungeonChallenge, new cm_tower_dungeon_challenge { Id = 1, WaiterObjIds = { team } });
    }

    [Fact]
    public async Task The_defence_to_its_limits()
    {
        static cm_instance_single_challenge Alone(int hero) => new() { WaiterObjId = hero };
        static cm_instalce_multiple_stage_reward_collect Reward(int id) => new() { Id = (uint)id };
        var together = new cm_instance_multiple_challenge { WaiterObjIds = { team } };

        await Refused(GAME.G_CMInstanceSingleChallenge, Alone(0), Alone(-1), Alone(Stranger));
        await Refused(GAME.G_CMInstanceMultipleChallenge, together);
        await Refused(GAME.G_CMInstanceMultipleQuickChallenge, new cm_instance_multiple_quick_challenge());

        // The 19th round asks for a hero above level 60.
        await client.Gm("challenge defence 16");
        await TakenOnly(2, GAME.G_CMInstanceSingleChallenge, Alone(team[0]));
        await TakenOnly(Game.KillsCityModel.Instance.SweepsLeft, GAME.G_CMInstanceSingleQuickChallenge, new cm_instance_single_quick_challenge());

        await TakenOnly(5, GAME.G_CMInstanceMultipleChallenge, together);
        var (kind, held) = Assert.Single(State.TeamDefence.Progress);
        Assert.Equal((5, 10), (held.Round, held.Waves));
        await TakenOnly(1, GAME.G_CMInstanceMultipleQuickChallenge, new cm_instance_multiple_quick_challenge());
        var rewards = TableDataManager.GetAll<TableKillsCityReward>();
        await Refused(GAME.G_CMInstanceMultipleStageAwardCollect, Reward(0), Reward(-1), Reward(rewards.Find(row => row.instanceType != kind).id));
        await TakenOnly(1, GAME.G_CMInstanceMultipleStageAwardCollect, Reward(rewards.FindLast(row => row.instanceType == kind).id));

        await client.Gm("challenge defence 30");
        await Refused(GAME.G_CMInstanceSingleChallenge, Alone(team[0]));
    }

    [Fact]
    public async Task Only_a_friend_s_hero_is_hired_and_only_on_the_day_he_is_lent()
    {
        long anna = client.Me.CharId;
        await Refused(GAME.G_CMFriendWaiterSupport, new cm_friend_waiter_support { WaiterObjId = Stranger });
        await TakenOnly(1, GAME.G_CMFriendWaiterSupport, new cm_friend_waiter_support { WaiterObjId = team[1] });

        await using var ben = await WireClient.Enter(game.Server, "ben");
        var hire = new cm_instance_multiple_get_support { FriendCharId = anna };
        Assert.False(await ben.IsTaken(GAME.G_CMInstanceMultipleGetSupport, hire), "no friend");
        OnServer(player => player.TiesOf().Friends.Add(anna));
        Assert.Equal(60, (await ben.Ask<sm_instance_multiple_get_support>(GAME.G_CMInstanceMultipleGetSupport, hire)).SupportWaiter.Level);

        Assert.True(await ben.IsTaken(GAME.G_CMFriendDeleteUser, new cm_friend_delete_user { CharId = anna }));
        Assert.Null(ben.Last<sm_instance_multiple_data>(GAME.G_SMInstanceMultipleData).SupportData.FriendSupportWaiter);
        Assert.Contains("回家", ben.Last<sm_send_notify_text>(GAME.G_SMNotifyText).NotifyText);

        OnServer(player => player.TiesOf().Friends.Add(anna));
        game.Skip(TimeSpan.FromDays(1));
        Assert.False(await ben.IsTaken(GAME.G_CMInstanceMultipleGetSupport, hire), "on the next day");
    }

    [Fact]
    public async Task The_bosses_to_their_limits()
    {
        static cm_world_boss_stage_reward_collect Step(uint id) => new() { Id = id };
        static cm_personal_boss_challenge Stage(uint camp, uint stage) => new() { Type = camp, Id = stage };

        await Refused(GAME.G_CMWorldBossQuickChallenge, new cm_world_boss_quick_challenge());
        await Refused(GAME.G_CMWorldBossStageAwardCollect, Step(1));
        await TakenOnly(5, GAME.G_CMWorldBossChallenge, new cm_world_boss_challenge());
        await Refused(GAME.G_CMWorldBossQuickChallenge, new cm_world_boss_quick_challenge());
        await client.Gm($"challenge damage {BossRules.StepsOf(1)[0].hurtStage}");
        await Refused(GAME.G_CMWorldBossStageAwardCollect, Step(0), Step(2), Step(9), Step(uint.MaxValue));
        await TakenOnly(1, GAME.G_CMWorldBossStageAwardCollect, Step(1));

        // Lair 2 is closed on Wednesdays. Stage 2 needs a grade at stage 1, and five floors of the tower.
        await client.Gm("challenge tower 5");
        await Refused(GAME.G_CMPersonalBossChallenge, Stage(0, 1), Stage(1, 0), Stage(1, 9), Stage(uint.MaxValue, 1), Stage(2, 1), Stage(1, 2));
        await TakenOnly(3, GAME.G_CMPersonalBossChallenge, Stage(1, 1));
        OnServer(player => player.Give(Diamonds, 1000));
        await TakenOnly(5, GAME.G_CMPersonalBossBuyChallengeTimes, new cm_personal_boss_buy_challenge_times());
        await client.Gm("challenge tower 4");
        await Refused(GAME.G_CMPersonalBossChallenge, Stage(1, 2));
        await client.Gm("challenge tower 5");
        await TakenOnly(5, GAME.G_CMPersonalBossChallenge, Stage(1, 2));
        await Refused(GAME.G_CMPersonalBossQuickChallenge, new cm_personal_boss_quick_challenge { Type = 1 });
    }

    [Fact]
    public async Task A_week_s_only_fight_with_the_world_boss_brings_a_place_even_if_it_ends_after_Sunday()
    {
        Assert.True(await IsTaken(GAME.G_CMWorldBossChallenge, new cm_world_boss_challenge()));
        game.Skip(TimeSpan.FromDays(5));
        await client.Gm("battle win");
        Assert.Single(OnServer(player => player.State.Mails), mail => mail.Title == "世界首领排名奖励");
    }

    [Fact]
    public async Task Who_leaves_the_world_boss_before_the_first_blow_is_not_paid()
    {
        int item = ItemList.Parse(TableDataManager.GetById<RuleWorldBoss>(1).rewards)[0].Item;
        long before = Owned(item);
        Assert.True(await IsTaken(GAME.G_CMWorldBossChallenge, new cm_world_boss_challenge()));
        await client.IsTaken(GAME.G_CMFightExit, new cm_fight_exit { FightType = E_Fight_Type.FightWroldBossFight });
        Assert.Equal((false, 1, before), (OnServer(player => player.IsFighting()), State.WorldBoss.UsedToday, Owned(item)));

        Assert.True(await IsTaken(GAME.G_CMWorldBossChallenge, new cm_world_boss_challenge()));
        await client.Gm("battle win");
        Assert.True(Owned(item) > before);
    }

    [Fact]
    public async Task A_skipped_win_over_a_personal_boss_pays_the_best_grade_however_long_it_took()
    {
        var grades = BossRules.GradesOf(camp: 1, stage: 1);
        var (item, count) = ItemList.Parse(grades[0].rewards)[0];
        await client.Gm("hero team 15");
        await client.Gm("challenge boss 1");
        await client.Gm($"openFunc open {(int)TableOpenFuncEnum.mtFightSkip}");
        long before = Owned(item);

        Assert.True(await IsTaken(GAME.G_CMPersonalBossChallenge, new cm_personal_boss_challenge { Type = 1, Id = 1 }));
        Assert.True(await IsTaken(GAME.G_CMFightQuickFinish, new cm_fight_quick_finish()));
        Assert.True(OnServer(player => player.LastBattle.Result.Turns) > grades[0].roundNum, "the team is too slow for the best grade");
        Assert.Equal(before + count, Owned(item));
    }

    [Fact]
    public async Task Nothing_is_fought_before_its_function_opens()
    {
        await client.Gm("challenge defence 6");
        OnServer(player => player.State.Functions.Clear());
        await Refused(GAME.G_CMTowerChallengeChallenge, new cm_tower_challenge_challenge { WaiterObjIds = { team } });
        await Refused(GAME.G_CMTowerDungeonChallenge, new cm_tower_dungeon_challenge { Id = 1, WaiterObjIds = { team } });
        await Refused(GAME.G_CMInstanceSingleChallenge, new cm_instance_single_challenge { WaiterObjId = team[0] });
        await Refused(GAME.G_CMInstanceMultipleChallenge, new cm_instance_multiple_challenge { WaiterObjIds = { team } });
        await Refused(GAME.G_CMWorldBossChallenge, new cm_world_boss_challenge());
        await Refused(GAME.G_CMPersonalBossChallenge, new cm_personal_boss_challenge { Type = 1, Id = 1 });
    }
}
