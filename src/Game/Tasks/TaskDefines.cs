namespace Yunfan.Game;

public static class TaskDefines
{
    public enum E_TaskType { TaskMain = 0, TaskChapter = 1, TaskTitle = 2, TaskDaliy = 3, TaskLevelTask = 4, TaskWeek = 5, TaskActive = 6 }
}
