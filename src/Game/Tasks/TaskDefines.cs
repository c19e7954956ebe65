namespace Yunfan.Game;

public static class TaskDefines
{
    public enum E_TaskType { TaskMain = 0, TaskChapter = 1, TaskTitle = 2, TaskDaliy = 3, TaskLevelTask = 4, TaskWeek = 5, TaskActive = 6, COUNT = 7 }

    /// <summary>Whether a finished task asks for its reward by itself: at once, or when the main screen is there.</summary>
    public enum E_TaskAutoFinish { dont = 0, autoFinish = 1, onMainUI = 2 }

    /// <summary>The kinds that the client treats apart: the build menu shows a wanted building, and it knows the city's level by itself.</summary>
    public enum E_TaskDoneType { Buildings = 12, CityLevelAchieve = 43 }
}
