using Table;
using Yunfan.Rules;

namespace Yunfan.Server;

/// <summary>The main line: one task after another, each done when enough of its fact was reported.</summary>
static class TaskCommands
{
    [On(Moment.Enter, Phase.Tasks)]
    static void PushTasks(Player player)
    {
        player.Push(GAME.G_SMPlayerTitleData, new sm_player_title_data());
        player.Push(GAME.G_SMTaskList, new sm_task_list { Infos = { Current(player) } });
    }

    /// <summary>The first task that is not over yet; none after the last.</summary>
    static TableTaskMain Task(Player player) =>
        TableDataManager.GetAll<TableTaskMain>().Find(t => t.taskChapter == 0 && t.id > player.State.DoneTask);

    static IEnumerable<task_info> Current(Player player)
    {
        if (Task(player) is not { } task) yield break;
        var (need, done) = Progress(player, task);
        yield return new() { TaskId = task.id, CurDate = (int)Math.Min(need, done), IsFinish = done >= need };
    }

    /// <summary>"2|101" asks for two reports about 101.</summary>
    static (long Need, long Done) Progress(Player player, TableTaskMain task) => ItemList.Parse(task.taskDoneCondition) is [var (need, about)]
        ? (need, Facts.Count(player, (Fact)task.taskDoneType, (int)about)) : (0, 0);

    [On(Moment.Progress)]
    static void PushProgress(Player player)
    {
        if (Task(player) is { } task && player.Reported.Contains((Fact)task.taskDoneType))
            player.Push(GAME.G_SMTaskUpdateInfo, new sm_task_update { Infos = { Current(player) } });
    }

    [Command(GAME.G_CMTaskGetReward)]
    static sm_task_get_reward TakeReward(Player player, cm_task_get_reward request)
    {
        if (Task(player) is not { } task || !request.TaskId.Contains(task.id)) return null;
        var (need, done) = Progress(player, task);
        if (done < need) return null;
        player.State.DoneTask = task.id;
        player.Give(ItemList.Parse(task.awardList));
        return new() { TaskId = { task.id }, Infos = { Current(player) } };
    }
}
