using ProtocPacket;
using Table;

namespace Yunfan.Game.Tests;

public sealed class TaskModelTests : IDisposable
{
    const int First = 1001, Second = 1002, OfChapter = 2001, Daily = 200001;

    readonly PlayerFixture game = new();

    static TaskModel Tasks => TaskModel.Instance;

    public TaskModelTests()
    {
        QuietTables.Set(r => r.id,
            new TableTaskMain { id = First, desc = "造房子", taskDoneCondition = "2|101", awardList = "20|100", openFuncID = 6 },
            new TableTaskMain { id = Second, taskDoneCondition = "1|0", openFuncID = 7 },
            new TableTaskMain { id = OfChapter, taskChapter = 1, taskDoneCondition = "1|0" });
        QuietTables.Set(r => r.chapterID, new TableTaskChapter { chapterID = 1, taskIDList = $"{OfChapter}" });
        QuietTables.Set(r => r.id, new TableTaskDaily { id = Daily, taskDoneCondition = "5|0" });
        QuietTables.Set(r => r.id, new TableTaskScoreReward { id = 20 }, new TableTaskScoreReward { id = 40 });
        QuietTables.Set<TableTaskWeek>(r => r.id);
        QuietTables.Set<TableTaskTitleLevelTask>(r => r.id);
        QuietTables.Set<TableUserLevelTask>(r => r.id);
        QuietTables.Set<TableTaskScoreWeekReward>(r => r.id);
        SetStages();
        TaskConfig.Instance.OnInit();
        TaskSystem.Instance.OnInit();
    }

    static void SetStages(params (int Id, bool Finished)[] rows) =>
        QuietTables.Set(r => r.id, [.. rows.Select(r => new TableTaskCityStage { id = r.Id, isFinish = r.Finished })]);

    public void Dispose() => game.Dispose();

    static task_info Task(int id, int done = 0, bool finished = false) => new() { TaskId = id, CurDate = done, IsFinish = finished };

    [Fact]
    public void The_main_line_is_shown_until_something_else_is_done_and_a_taken_reward_ends_its_task()
    {
        game.Receive(GAME.G_SMTaskList, new sm_task_list
        {
            TaskScore = 45, ScoreRewards = 1, Infos = { Task(OfChapter), Task(Second), Task(Daily), Task(4711) },
        });
        Assert.Equal((Second, Second), (Tasks.CurrentShowTask.taskId, Tasks.CurrentMainTask.taskId));
        // The first task is behind the player, and has opened what it opens; the second has not yet.
        Assert.Equal((true, false), (OpenFuncSystem.Instance.GetFuncOpen(6), OpenFuncSystem.Instance.GetFuncOpen(7)));
        // Of two chests that the points reach the first is taken.
        Assert.True(Tasks.IsHaveDoneButUnGettedDailyReward());

        Assert.Equal("TASK_UPDATE", game.Receive(GAME.G_SMTaskUpdateInfo, new sm_task_update { Infos = { Task(OfChapter, 1, true) } }));
        Assert.Equal(OfChapter, Tasks.CurrentShowTask.taskId);

        game.Receive(GAME.G_SMTaskUpdateInfo, new sm_task_update { Infos = { Task(Second, 1, true) } });
        Assert.Equal(Second, Tasks.CurrentShowTask.taskId);
        Assert.Equal("TASK_UPDATE TASK_GET_REWARD", game.Receive(GAME.G_SMTaskGetReward, new sm_task_get_reward { TaskId = { Second } }));
        Assert.Equal((null, null, OfChapter), (Tasks.GetTaskVo(Second), Tasks.CurrentMainTask, Tasks.CurrentShowTask.taskId));
        Assert.True(Tasks.MainTaskEnd);
    }

    [Theory]
    [InlineData(25, false, 20)]
    [InlineData(20, false, 10)]
    [InlineData(20, true, 20)]
    [InlineData(5, false, 10)]
    [InlineData(40, false, 30)]
    public void The_last_stage_that_the_main_task_has_reached_counts(int task, bool finished, int stage)
    {
        SetStages((10, false), (20, true), (30, false));
        Assert.Equal(stage, TaskConfig.GetCurrentTaskCityStage(task, finished).id);
    }

    [Fact]
    public void A_single_stage_always_counts_and_without_any_nothing_is_allowed()
    {
        Assert.False(TaskConfig.GetCurrentTaskCityStage(First, true).canEntrySea);
        SetStages((20, true));
        Assert.Equal(20, TaskConfig.GetCurrentTaskCityStage(5, false).id);
    }

    [Fact]
    public void A_new_stage_is_announced_once()
    {
        SetStages((First, false), (Second, true));
        string Update(task_info task) => game.Receive(GAME.G_SMTaskUpdateInfo, new sm_task_update { Infos = { task } });
        Assert.Equal("TASK_CITY_STAGE_UPDATE TASK_UPDATE", Update(Task(First)));
        Assert.Equal("TASK_UPDATE", Update(Task(Second)));
        Assert.Equal("TASK_CITY_STAGE_UPDATE TASK_UPDATE", Update(Task(Second, 1, true)));
        Assert.Equal(Second, Tasks.GetTaskCityStage().id);
    }
}
