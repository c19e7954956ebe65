namespace Yunfan.Game;

public class ActivityTaskView : UIViewBase
{
    public Label Des, Tip;
    public ItemCellRow Items;
    public ClaimBox claim;

    [Optional] public Label TaskTitle, AddValue;
    [Optional] public ProgressBar Bar;
}

/// <summary>One task of an activity, with its progress and its reward.</summary>
public abstract class ActivityTaskRow : PageWidget<ActivityTaskView>
{
    protected virtual string ProgressText(int value, int target, bool isDone) => $"{value}/{target}";

    public virtual void SetData(ActivityTask task, ActivityCollectVo record)
    {
        var (value, target, isDone) = (record.ValueOf(task), record.TargetOf(task), record.isFinishTask(task));
        view.Des.Text = task.Text;
        view.Tip.Text = record.ShowsProgress(task) ? ProgressText(value, target, isDone) : "";
        view.Items.Show(task.Rewards);
        view.claim.Show(isDone, record.isGetTaskReward(task), () => ActivitySystem.Instance.SendReceive(task.Activity, task.Position),
            () => ActivityWays.Go(task.Jump));
        if (view.TaskTitle) view.TaskTitle.Text = task.Name;
        if (view.AddValue) view.AddValue.Text = $"+{task.Points}";
        if (!view.Bar) return;
        view.Bar.Node.Active = record.ShowsProgress(task);
        view.Bar.SetPercentage((float)value / Math.Max(1, target));
    }
}

public sealed class ActivityIntegralTargetItem : ActivityTaskRow;

public class KaifuHappyItemNew : ActivityTaskRow
{
    protected override string ProgressText(int value, int target, bool isDone) => StepRow.Coloured(value, target, isDone);
}

/// <summary>The current task of a ranking's chain. When the contest is over, only what was done in time can be taken.</summary>
public sealed class KaifuRankTaskItem : ActivityTaskRow
{
    protected override string ProgressText(int value, int target, bool isDone) => $"({value}/{target})";

    public override void SetData(ActivityTask task, ActivityCollectVo record)
    {
        base.SetData(task, record);
        var go = view.claim.btnGo;
        go.Available = !record.RemainTime.IsOver;
        go.Node.GetInChildren<Label>(inactive: true).Text = go.Available ? "前 往" : "已结束";
        if (!go.Available) go.onClick = () => TipsUIManager.Instance.Show("活动已结束");
    }
}

/// <summary>The tasks of one activity.</summary>
public class TaskArea : ActivityArea<ListAreaView>
{
    public ActivityId activity;

    protected ActivityCollectVo Record => Model.Find<ActivityCollectVo>(activity);
    protected virtual List<ActivityTask> Tasks => Record.Tasks;

    public override string Refusal => Record != null && Model.isOpenActivity(activity) ? null : NoRecord;
    public override bool HasRedPoint => Model.HasRedPoint(activity);

    public override void Show()
    {
        var record = Record;
        view.list.ShowRows<ActivityTaskRow, ActivityTask>(Tasks, (row, task) => row.SetData(task, record));
    }
}
