namespace Yunfan.Game;

/// <summary>The way to the day's tasks, as soon as there are any.</summary>
public sealed class MainUITaskDailyActivity : HudWidget
{
    public Node _objRedPoint;

    protected override void OnCreated()
    {
        Get<ButtonScaler>().onClick = static () => UIManager.Instance.OpenPage(nameof(TaskUI));
        listeners
            .On(EventName.EVENT_TASK_UPDATE, Refresh)
            .On(EventName.EVENT_TASKACH_UPDATE, Refresh)
            .On(EventName.EVENT_OPEN_FUNC, id => { if (id == (int)TableOpenFuncEnum.TaskDaily) Refresh(); });
        Refresh();
    }

    public void Refresh()
    {
        bool open = IsOpen(TableOpenFuncEnum.TaskDaily);
        Node.Active = open;
        if (open) _objRedPoint.Active = TaskModel.Instance.MainRedPoint();
    }
}
