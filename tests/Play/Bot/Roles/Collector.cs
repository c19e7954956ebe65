namespace Yunfan.Tests.Bot;

/// <summary>Takes what is given away: rewards of side tasks, presents, mail, and what boxes in the bag hold.</summary>
sealed class Collector(Seat seat) : Role(seat)
{
    const int DayChests = 1, WeekChests = 3;

    public override void Pursue(Goal task)
    {
        if (task.Fact == Fact.DailyTasksDone) TakeTaskRewards(task);
    }

    public override void Tend(Goal task)
    {
        TakeTaskRewards(task);
        OpenChests(DayChests, State.Tasks.Day, Rows<TableTaskScoreReward>().Select(row => row.id));
        OpenChests(WeekChests, State.Tasks.Week, Rows<TableTaskScoreWeekReward>().Select(row => row.id));
        TakeMilestones();
        TakePresents();
        OpenBoxes();
    }

    void TakeTaskRewards(Goal mainTask)
    {
        var rewarded = Goals.All(Me).Where(goal => goal.Id != mainTask.Id && (goal.Reward != null || goal.Points > 0));
        var due = rewarded.Where(goal => goal.IsReached(Me) && !goal.IsTaken(Me)).ToList();
        if (due.Count > 0) Do(new cm_task_get_reward { TaskId = { due.Select(goal => goal.Id) } });
        if (Goals.ChapterRow(Me) is { } chapter && Goals.Chapter(Me).All(goal => goal.IsTaken(Me)))
            Do(new cm_task_get_chapter_reward { ChapterId = chapter.chapterID });

        foreach (var badge in Goals.RankRows(Me).GroupBy(row => row.LevelTaskArea))
            if (!State.Tasks.Badges.Contains(badge.Key) && badge.All(row => Goals.Of(row).IsReached(Me)))
                Do(new cm_player_finish_level_task { TaskTeamId = badge.Key });
    }

    void OpenChests(int kind, TaskPeriod period, IEnumerable<int> scores)
    {
        foreach (var (index, score) in scores.Index())
            if (period.Score >= score && !period.Chests.HasBit(index)) Do(new cm_task_score_reward { TaskType = kind, Index = index });
    }

    void TakeMilestones()
    {
        if (!IsOpen(TableOpenFuncEnum.TaskActive)) return;
        foreach (var row in Rows<TableTaskActive>().Where(row => !State.Tasks.Milestones.Contains(row.id)))
            if (Goal.Of(row.id, row.groupId, row.activeConditions, row.rewardList).IsReached(Me)) Do(new cm_milestone_get_reward { Id = row.id });
    }

    void TakePresents()
    {
        if (State.Mails.Exists(mail => !mail.IsRead)) Do(new cm_mail_get_reward { Mailid = -1 });
        if (State.Level > 1 && !State.TookDayReward) Do(new cm_player_level_day_reward());
        if (State.Tasks.Title > 0 && !State.Tasks.TookTitleGift) Do(new cm_player_title_daily_reward_collect());

        Seat.Try(new cm_activity_get_reward { MainId = (int)ActivityId.SevenDaya, SubPos = 1 });
        foreach (var calendar in SignInRules.Calendars) Seat.Try(new cm_activity_get_reward { MainId = (int)calendar, SubPos = SignInRules.Today });

        if (!IsOpen(TableOpenFuncEnum.OnLineReward)) return;
        foreach (var stage in Rows<TableOnLineReward>().Where(stage => State.OnlineTime >= stage.time * TimeSpan.MillisecondsPerMinute))
            if (!State.OnlineRewards.HasBit(stage.id - 1)) Do(new cm_online_reward_collect { Id = (uint)stage.id });
    }

    /// <summary>Of a choice it takes the second thing.</summary>
    void OpenBoxes()
    {
        foreach (var use in Rows<TableItemUse>())
            if (State.Items.Find(item => item.Template == use.itemId) is { } stack && stack.Count >= use.useUpNum)
                Seat.Try(new cm_storage_use_object { UseConfigId = use.id, ObjId = stack.Id, Count = stack.Count / use.useUpNum, Value = 1 });
    }
}
