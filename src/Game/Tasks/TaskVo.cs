using System.Text;
using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

/// <summary>A task of the player, as the server last told of it.</summary>
public class TaskVo
{
    public int taskId, val;
    public bool getReward, isFinish;
    public TaskConfigVo config;

    /// <summary>Done, and its reward is still there.</summary>
    public bool IsRewardWaiting => isFinish && !getReward;

    /// <summary>The main line comes before chapters, chapters before the tasks of the day and the week.</summary>
    public int pSortIngId => config.pTaskType switch
    {
        E_TaskType.TaskMain => 0,
        E_TaskType.TaskChapter => 1,
        E_TaskType.TaskDaliy => 2,
        E_TaskType.TaskWeek => 3,
        E_TaskType.TaskActive => 4,
        E_TaskType.TaskTitle => 5,
        _ => 6,
    };

    /// <summary>Describes the task for testers.</summary>
    public void GetSomeInfoToSB(StringBuilder sb, bool bShowTaskType)
    {
        string type = bShowTaskType ? $" {config.pTaskType}" : "";
        string taken = getReward ? "<color=#00ff00>getReward</color>" : "<color=#ffff00>noGetReward</color>";
        string done = isFinish ? "<color=#00ff00>finish</color>" : "<color=#ffff00>noFinish</color>";
        sb?.Append($"[<color=#fcaf17>{taskId}: {config.pDes}{type}, {taken}, {done} ({val}/{config.pMaxVal}).</color>]");
    }

    public void Fulldata(task_info data, TaskConfigVo config) =>
        (this.config, taskId, val, getReward, isFinish) = (config, data.TaskId, data.CurDate, data.GetReward, data.IsFinish);
}
