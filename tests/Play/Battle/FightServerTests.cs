/*
 * Plays battles over the wire as the player "anna": a client sends the game's own requests, while
 * OnServer reaches the same player inside the server to set up or read what no message shows. The
 * usual path is to begin a battle by an offer, a GM command or BeginFight, send a request, and
 * compare the last message heard with the player's state. Time is moved on with game.Skip instead
 * of waited for. Two tests leave that path: one has the server decide a battle by itself, and one
 * only compares the battle page's settings with the server's constants.
 */
namespace Yunfan.Tests;

/// <summary>How the server begins, runs and ends battles, seen from the wire.</summary>
public sealed class FightServerTests : PlayTest
{
    const int FirstIsland = 1011;
    const E_Fight_Type Island = E_Fight_Type.FightFightIsland, Ladder = E_Fight_Type.FightFightPvp;

    /// <summary>No mode hears of its end.</summary>
    static readonly Fight trial = new(Island, FirstIsland) { About = new BattleGm.Trial() };

    /// <summary>
    /// It reads the last sm_fight_opr that was heard, so call it before a further move or battle
    /// brings a newer one.
    /// </summary>
    static fight_result_record Result(WireClient client) => client.Last<sm_fight_opr>(GAME.G_SMFightOpr).FightResult;

    [Fact]
    public async Task An_offered_battle_begins_once_and_is_kept_for_a_replay()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        Assert.False(await client.IsTaken(GAME.G_CMFightStart, new cm_fight_start()), "nothing is offered");
        // The start request names no battle, so the server has to take the one offered here; the 7
        // comes back below as EnemyWealth.
        OnServer(player => player.OfferFight(trial, 5, 7));
        Assert.True(await client.IsTaken(GAME.G_CMFightStart, new cm_fight_start()));
        Assert.Equal(7, client.Last<sm_fight_show_dialog>(GAME.G_SMFightShowDialog).EnemyWealth);
        Assert.False(await client.IsTaken(GAME.G_CMFightStart, new cm_fight_start()), "a double tap");

        var move = OnServer(player => player.Battle.Session.Suggest());
        var reply = await client.Ask<sm_fight_opr>(GAME.G_CMFightOpr, move);
        await client.Gm("battle win");
        var result = Result(client);
        Assert.Equal((true, 1, false), (result.Victory, OnServer(p => Facts.Count(p, Fact.BattlesWon)), OnServer(p => p.IsFighting())));
        // The same move is sent again after the battle is over, as by a client that missed the
        // answer, and has to get the first reply once more.
        Assert.Equal(reply, await client.Ask<sm_fight_opr>(GAME.G_CMFightOpr, move));

        var request = new cm_fight_get_history_info { FightRecordId = result.FightRecordId };
        var replay = (await client.Ask<sm_fight_get_history_info>(GAME.G_CMFightGetHistoryInfo, request)).FightInfo;
        Assert.Equal(client.Last<sm_fight_start>(GAME.G_SMFightStart), replay.StartCmd);
        // The reply to the one move stands at index 1, so one entry comes before it; the result
        // belongs to the last entry.
        Assert.Equal((reply, result), (replay.FightOprs[1], replay.FightOprs[^1].FightResult));
        Assert.False(await client.IsTaken(GAME.G_CMFightGetHistoryInfo, new cm_fight_get_history_info { FightRecordId = 1 }));
    }

    /// <summary>
    /// Both a right and enough strength are needed. Row one has the strength for 1011 but VIP 0, so
    /// it is refused; row two has both; row three has the right, but dungeon 2100 is too strong for
    /// the teams set below.
    /// </summary>
    [Theory]
    [InlineData(0, FirstIsland, false)]
    [InlineData(BattleRights.SkipVip, FirstIsland, true)]
    [InlineData(BattleRights.SkipVip, 2100, false)]
    public async Task Only_who_has_earned_it_and_is_strong_enough_may_skip(int vip, int dungeon, bool may)
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        OnServer(player =>
        {
            player.State.VipLevel = vip;
            // The opened function and the chapter count are taken away so that the VIP level alone
            // decides whether the right is there.
            player.State.Functions.Remove((int)TableOpenFuncEnum.mtFightSkip);
            player.State.Facts.Remove(Facts.Key(Fact.SeaChapter));

            // The power that counts is that of all teams, which the client knows: the first alone is too weak for any dungeon.
            (player.State.Teams[0], player.State.Teams[1]) = ([1, 0, 0, 0, 0], [2, 3, 0, 0, 0]);
            // The copy made by "with" leaves the shared static battle at the first island for the
            // other tests.
            player.BeginFight(trial with { BattleId = dungeon });
        });
        Assert.Equal(may, await client.IsTaken(GAME.G_CMFightQuickFinish, new cm_fight_quick_finish { FightType = Island }));
        Assert.Equal(may, !OnServer(player => player.IsFighting()));
    }

    [Fact]
    public async Task A_battle_is_lost_by_leaving_it_and_by_logging_in_anew()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        await client.Gm("battle begin");
        await client.IsTaken(GAME.G_CMFightExit, new cm_fight_exit { FightType = Island });
        Assert.Equal((false, client.Me.CharId), (Result(client).Victory, Result(client).ResultId));

        await client.Gm("battle begin");
        // The first connection is still open here, since both clients are disposed only when the
        // method ends.
        await using var again = await WireClient.Enter(game.Server, "anna");
        Assert.Equal(1, (await again.Ask<sm_fight_reEnter>(GAME.G_CMFightReEnter, new cm_fight_reEnter { FightType = Island })).ErrorCode);
        // One record for each "battle begin": the battle that was left and the one cut off by the
        // new login.
        Assert.Equal(2, (await again.Ask<sm_fight_record_datas>(GAME.G_CMFightRecordList, new cm_fight_record_datas())).Infos.Count);
    }

    [Fact]
    public async Task A_match_waits_for_its_client_and_then_plays_itself_out()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        await client.Gm($"battle begin {FirstIsland} {(int)Ladder} 100");
        Assert.Equal(2, client.Last<sm_fight_reEnter>(GAME.G_SMFightReEnter).MatchInfo.Select(card => card.CharId).Distinct().Count());
        // No turn may be played in the 19 seconds before the client reports ready, nor in the 19
        // after it.
        game.Skip(TimeSpan.FromSeconds(19));
        await client.Ask<sm_fight_ready_ok>(GAME.G_CMFightReadyOk, new cm_fight_ready_ok { FightType = Ladder });
        game.Skip(TimeSpan.FromSeconds(19));
        Assert.Equal(0, OnServer(player => player.Battle.Session.Result.Turns));

        // The limit of 300 steps of 30 seconds, or two and a half hours of skipped time, keeps a
        // match that does not end from hanging the test.
        for (int i = 0; i < 300 && OnServer(player => player.IsFighting()); i++) game.Skip(TimeSpan.FromSeconds(30));
        await client.IsTaken(GAME.G_CMFightExit, new cm_fight_exit());
        Assert.NotNull(Result(client));
    }

    [Fact]
    public async Task A_battle_without_a_client_keeps_wounds_and_the_boss_HP()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        var heroes = BattleTables.InventTeam(1000, seed: 1);
        (heroes[0].OtherData, heroes[1].OtherData) = (new() { HpPercent = 0 }, new() { HpPercent = 40 });
        var end = OnServer(player => player.DecideFight(new(E_Fight_Type.FightWroldBossFight, 5001)
        {
            Heroes = heroes, BossHp = (1_000_000, 900_000), TurnLimit = 2, WinsAtTurnLimit = true,
        }));
        var start = end.Replay.StartCmd.StartFight;
        // The hero with 0 percent is left out, so the one with 40 percent moves up to index 0,
        // where the next check looks for it.
        Assert.Equal((4, 900_000), (start.Owners[0].Fighters.Count, start.Enemys[0].Fighters[0].CurHp));
        Assert.InRange(100.0 * start.Owners[0].Fighters[0].CurHp / start.Owners[0].Fighters[0].MaxHp, 39.5, 40.5);
        // The boss still stands after two turns, and the battle counts as won only through
        // WinsAtTurnLimit.
        Assert.Equal((true, 2), (end.IsWon, end.Result.Turns));
        // The boss is the last fighter listed. Damage counts from the 900,000 it began with, not
        // from its maximum: 30,000 damage would leave 870,000.
        Assert.Equal(900_000 - end.Result.Damage, end.Replay.FightOprs[^1].BodyAttr.FighterAttr[^1].CurHp);
    }

    [Fact]
    public void The_battle_page_asks_the_same_for_skipping_as_the_server()
    {
        // Were only one side changed, the page would offer a skip that the server refuses, or hide
        // one that it grants.
        var shown = MTConfig.Instance.pBasicConfig.pSkipFightInfo;
        Assert.Equal((BattleRights.SkipVip, BattleRights.SkipChapters), (shown.pNeedVIP, shown.pNeedChapterDone));
    }
}
