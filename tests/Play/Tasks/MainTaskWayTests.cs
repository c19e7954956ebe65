namespace Yunfan.Tests;

/// <summary>The bot does the main tasks without pages. Here their banner has to lead on with only what earlier tasks have opened.</summary>
public sealed class MainTaskWayTests : PlayTest
{
    [Fact]
    public void Every_main_task_has_an_open_way_and_the_banner_outlives_the_last()
    {
        game.EnterAsNewPlayer();
        game.Do("gm island tochapter 4\ngm city grow 300\ngm city fill 10");
        game.LogInAgain();
        foreach (var task in Goals.MainLine)
        {
            game.Do($"gm task addtask {task.id}");
            Assert.Equal(task.id, TaskModel.Instance.CurrentMainTask.taskId);
            Assert.True(JumpManager.Instance.JumpCheck(task.jumpType), $"the way of task {task.id} is closed");
        }

        game.Do($"gm task finishtask {Goals.MainLine.Last().id}\nuntaught\nsleep 1");
        TaskSystem.Instance.SendTaskGetReward(Goals.MainLine.Last().id);
        game.Do("close FirstChargeActivity\nsleep 4\nshot line-ended\nclick MainUI/gold\nwait AccessUI\nsleep 1\nshot line-gold");
        Assert.True(TaskModel.Instance.MainTaskEnd);
        Assert.Equal(1, TaskModel.Instance.CurrentShowTask.config.pChapterID);
    }
}
