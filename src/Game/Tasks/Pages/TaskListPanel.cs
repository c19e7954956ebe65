using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

/// <summary>A tab of the task page: one list, which the page refreshes while the tab is shown.</summary>
public abstract class TaskListPanel<T> : UIPageBase
{
    const string _uiPath_list = "page/Mask/list";

    protected ExpandTipsCircularScrollView _list;
    List<T> shown = [];

    protected abstract IEnumerable<T> Entries { get; }
    protected abstract void Fill(Node cell, T entry);

    public override void Init(Node node)
    {
        base.Init(node);
        _list = TsfHelper.FindComponent<ExpandTipsCircularScrollView>(node, _uiPath_list);
        _list.Init((cell, index) => Fill(cell, shown[index - 1]));
    }

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        if (!_bShow) return;
        shown = [.. Entries];
        _list.ShowList(shown.Count);
    }
}

/// <summary>All tasks of one type.</summary>
public abstract class TaskUIPage(E_TaskType type) : TaskListPanel<TaskVo>
{
    protected override IEnumerable<TaskVo> Entries => TaskModel.Instance.GetTaskList(type);
    protected override void Fill(Node cell, TaskVo entry) => cell.View<TaskUIListItem>().SetData(entry, _list.ScrollRectView);
}

public class TaskUIPageMain() : TaskUIPage(E_TaskType.TaskMain);

public class TaskUIAchieveTask() : TaskUIPage(E_TaskType.TaskActive);

/// <summary>Tasks that bring points, with the chests that these open. Tasks of closed functions stay out of sight.</summary>
public abstract class TaskUIPageScored(E_TaskType type, TaskScoreStrip _scoreCtrl) : TaskUIPage(type)
{
    const string _uiPath_scoreCtrl = "awardList";

    protected override IEnumerable<TaskVo> Entries =>
        base.Entries.Where(task => task.config.pOpenFuncID == 0 || OpenFuncSystem.Instance.GetFuncOpen(task.config.pOpenFuncID));

    public override void Init(Node node)
    {
        base.Init(node);
        _scoreCtrl.Init(node.Find(_uiPath_scoreCtrl));
    }

    public override void Show()
    {
        base.Show();
        _scoreCtrl.PlayInOut(true);
    }

    public override void Hide()
    {
        base.Hide();
        _scoreCtrl.PlayInOut(false);
    }

    public override void Refresh()
    {
        base.Refresh();
        if (_bShow) _scoreCtrl.UpdateScore();
    }
}

public class TaskUIPageDaily() : TaskUIPageScored(E_TaskType.TaskDaliy, new TaskUIPageDailyScore());

public class TaskUIPageWeek() : TaskUIPageScored(E_TaskType.TaskWeek, new TaskUIPageWeekScore());
