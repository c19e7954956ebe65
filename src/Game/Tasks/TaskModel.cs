namespace Yunfan.Game;

public class TaskModel : Proxy<TaskModel>
{
    /// <summary>What sea, city and login allow now; the last stage while no main task is known.</summary>
    public TableTaskCityStage GetTaskCityStage() => TableDataManager.GetAll<TableTaskCityStage>()?.LastOrDefault();
}
