using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

public class TaskConfig : Proxy<TaskConfig>
{
    public static string GetStringByTaskType(E_TaskType type) => type switch
    {
        E_TaskType.TaskMain or E_TaskType.TaskChapter or E_TaskType.TaskLevelTask => "主线任务",
        E_TaskType.TaskTitle => "头衔任务",
        E_TaskType.TaskDaliy => "日常任务",
        E_TaskType.TaskWeek => "周常任务",
        E_TaskType.TaskActive => "成就任务",
        _ => "",
    };
}
