namespace Yunfan.Tests;

/// <summary>The server's side of tasks, spoken to without the client.</summary>
public sealed class TaskServerTests : PlayTest
{
    static cm_task_get_reward Claim(params int[] tasks) => new() { TaskId = { tasks } };

    string Wealth() => OnServer(p => $"{string.Join(' ', p.State.Money)} {p.State.Items.Sum(i => i.Count)} {p.State.Exp} {p.State.Heroes.Count}");

    /// <summary>The request is answered and brings something the first time, and neither the second time.</summary>
    async Task PaysOnce(WireClient client, GAME command, Google.Protobuf.IMessage request)
    {
        string before = Wealth();
        Assert.True(await client.IsTaken(command, request), $"{command} {request}");
        string after = Wealth();
        Assert.NotEqual(before, after);
        Assert.False(await client.IsTaken(command, request));
        Assert.Equal(after, Wealth());
    }

    void Finish(Goal goal) => OnServer(player => player.Report(goal.Fact, goal.Argument, goal.Target));

    [Fact]
    public async Task The_main_line_pays_each_task_once_and_opens_every_function_before_a_task_needs_it()
    {
        await using var client = await WireClient.Enter(game.Server, "anna", isGrown: false);
        Assert.False(await client.IsTaken(GAME.G_CMTaskGetReward, Claim(1001, 1002, 500011, -1)));
        Assert.False(await client.IsTaken(GAME.G_CMMileStoneGetReward, new cm_milestone_get_reward { Id = 1 }));
        Assert.Equal("完成主线任务“任命1位勇士到市政厅”后开启", client.Last<sm_send_notify_text>(GAME.G_SMNotifyText).NotifyText);
        Assert.False(OnServer(p => p.IsOpen(TableOpenFuncEnum.Person)));

        foreach (var task in Goals.MainLine)
        {
            Finish(Goals.Of(task));
            if (task.openFuncID > 0) Assert.True(OnServer(p => p.IsOpen((TableOpenFuncEnum)task.openFuncID)));
            await PaysOnce(client, GAME.G_CMTaskGetReward, Claim(task.id, task.id));
        }
        var told = client.Received.Where(m => m.Cmd == (int)GAME.G_SMOpenFuncNew).Select(m => sm_open_func_new.Parser.ParseFrom(m.Data).FuncId);
        var openers = Goals.MainLine.Select(task => task.openFuncID).Where(function => function > 0);
        Assert.Equal(openers, told.Intersect(openers));
        var closed = OnServer(p => Enum.GetValues<TableOpenFuncEnum>().Where(function => !p.IsOpen(function)).ToArray());
        Assert.Equal([TableOpenFuncEnum.PersonTeamTwo, TableOpenFuncEnum.TeamThree], closed);      // they come with levels
    }

    [Fact]
    public async Task What_is_not_open_yet_is_refused()
    {
        await using var client = await WireClient.Enter(game.Server, "anna", isGrown: false);
        (GAME Command, Google.Protobuf.IMessage Request)[] early =
        [
            (GAME.G_CMWaiterUpLevel, new cm_waiter_up_level()), (GAME.G_CMIslandEventOpr, new cm_island_event_data_opr()),
            (GAME.G_CMMailGetReward, new cm_mail_get_reward { Mailid = -1 }), (GAME.G_CMChatInfo, new cm_chat_info { Text = "你好" }),
            (GAME.G_CMFriendInvitekUser, new cm_friend_invite_user { CharIds = { Cast.FirstId } }),
            (GAME.G_CMVisitGiveGift, new cm_visit_give_gift { CharId = Cast.FirstId }),
            (GAME.G_CMPuzzleRequestHelp, new cm_puzzle_request_help { ItemId = 300001 }),
            (GAME.G_CMStorageEquipWaiterItem, new cm_storage_equip_waiter_item()), (GAME.G_CMSkillFolderUpLevel, new cm_skill_folder_up_level()),
            (GAME.G_CMWaiterEquipRide, new cm_waiter_equip_ride()), (GAME.G_CMBuildProductRide, new cm_build_product_ride()),
            (GAME.G_CMHofBindWaiter, new CMHofBindWaiter()),
        ];
        foreach (var (command, request) in early)
        {
            client.Received.Clear();
            Assert.False(await client.IsTaken(command, request));
            Assert.EndsWith("后开启", client.Last<sm_send_notify_text>(GAME.G_SMNotifyText).NotifyText);
        }
    }

    [Fact]
    public async Task Only_what_has_changed_is_sent()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        async Task<int[]> UpdatesAfter(Fact fact, int argument)
        {
            client.Received.Clear();
            OnServer(player => player.Report(fact, argument));
            await client.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time());
            return [.. client.Last<sm_task_update>(GAME.G_SMTaskUpdateInfo)?.Infos.Select(info => info.TaskId) ?? []];
        }
        Assert.Empty(await UpdatesAfter(Fact.LinesSaid, 0));
        Assert.Equal(200009, Assert.Single(await UpdatesAfter(Fact.GoodsBought, 0)));
        Assert.Empty(await UpdatesAfter(Fact.GoodsBought, 0));      // it is finished
    }

    [Fact]
    public async Task Chests_chapters_milestones_and_title_gifts_are_paid_once_and_only_when_earned()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        var chest = new cm_task_score_reward { TaskType = 1, Index = 0 };
        var chapter = new cm_task_get_chapter_reward { ChapterId = 1 };
        var milestone = new cm_milestone_get_reward { Id = 61 };
        var gift = new cm_player_title_daily_reward_collect();
        Assert.False(await client.IsTaken(GAME.G_CMTaskGetScoreReward, chest));
        Assert.False(await client.IsTaken(GAME.G_CMTaskGetChapterReward, chapter));
        Assert.False(await client.IsTaken(GAME.G_CMMileStoneGetReward, milestone));
        Assert.False(await client.IsTaken(GAME.G_CMPlayerTitleDailyRewardCollect, gift));
        Assert.False(await client.IsTaken(GAME.G_CMPlayerFinishLevelTask, new cm_player_finish_level_task { TaskTeamId = 11 }));

        await PaysOnce(client, GAME.G_CMTaskGetReward, Claim(200001));
        await PaysOnce(client, GAME.G_CMTaskGetScoreReward, chest);

        var goals = OnServer(p => Goals.Chapter(p).Concat(Goals.Title(p)).ToList());
        goals.ForEach(Finish);
        await PaysOnce(client, GAME.G_CMTaskGetReward, Claim([.. goals.Select(goal => goal.Id)]));
        await PaysOnce(client, GAME.G_CMTaskGetChapterReward, chapter);
        await PaysOnce(client, GAME.G_CMPlayerTitleDailyRewardCollect, gift);

        OnServer(player => player.Report(Fact.BattlesWon, 0, 20));
        await PaysOnce(client, GAME.G_CMMileStoneGetReward, milestone);
        Assert.Equal(62, client.Last<sm_milestone_update>(GAME.G_SMMileStoneUpdate).Info.Id);
    }

    [Fact]
    public async Task A_place_in_the_arena_counts_downwards()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        var amongThirty = new cm_milestone_get_reward { Id = 31 };
        foreach (var (place, isPaid) in new[] { (31, false), (30, true) })
        {
            OnServer(player => player.ReachPlace(Fact.ArenaPlace, place));
            OnServer(player => player.ReachPlace(Fact.ArenaPlace, 50));
            Assert.Equal(isPaid, await client.IsTaken(GAME.G_CMMileStoneGetReward, amongThirty));
        }
    }
}
