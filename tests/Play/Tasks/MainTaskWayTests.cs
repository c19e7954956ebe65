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

    [Fact]
    public void A_sea_that_waits_for_the_city_leads_to_its_level_from_both_banners()
    {
        game.EnterAsNewPlayer();
        int fifthSea = Goals.MainLine.First(task => Goals.Of(task) is { Fact: Fact.IslandsCleared, Argument: 5 }).id;
        game.Do($"gm island tochapter 5\ngm task addtask {fifthSea}\nsleep 0.2");
        OnServer(player => player.State.Level = 11);
        game.LogInAgain();
        game.Do("""
            close FirstChargeActivity
            sleep 1
            click MainUI/mainUITaskWidget
            wait RoleInfoNewUI
            text ToastTipUI 12级
            click RoleInfoNewUI/btn_return
            click MainUI/tabSea
            wait SeaMainUI
            sleep 3
            click SeaMainUI/mainUITaskWidget
            wait RoleInfoNewUI
            sleep 0.5
            shot sea-waits-for-level
            """);
    }
}
