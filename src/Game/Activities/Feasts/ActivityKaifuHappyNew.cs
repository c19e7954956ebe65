namespace Yunfan.Game;

public class ActivityKaifuHappyNewView : ActivityTabPageView
{
    public Label CycleTime, ProgressValue;
    public CountdownLabel RemainTime;
    public ProgressBar ProgressBar;
    public Node boxes;
}

/// <summary>The opening week: tasks for each day that has come, and boxes for their points.</summary>
public class ActivityKaifuHappyNew : ActivityTabPage<ActivityKaifuHappyNewView>
{
    static ActivityModel Model => ActivityModel.Instance;

    protected override int FirstTab => Math.Max(0, Model.curDay - 1);

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.CycleTime.Text = Model.Dates(ActivityId.KaifuOneDay, "yyyy/MM/dd");
        view.RemainTime.Follow(ActivityId.KaifuOneDay);
        Listen(EventName.EVENT_UPDATE_DAYACTIVITY_INFO, UpdateData);
        UpdateData();
    }

    void UpdateData()
    {
        foreach (var (index, day) in TableDataManager.GetAll<TableActivityKaifuHappyDay>().Index())
            view.tabs.Bar.GetTabHelper(index).Get<KaifuDayItem>().SetShow(day, isUnlocked: day.id <= Model.curDay);

        var points = Model._CollectRewardVo;
        view.boxes.Active = points != null;
        if (points == null) return;
        float all = points.Steps[^1].Need;
        view.ProgressValue.Text = $"{points.Progress}";
        view.ProgressBar.SetPercentage(points.Progress / all);
        view.boxes.ShowCopies<KaifuProgressDuan>(points.Steps.Count, (box, i) => box.SetData(points.Steps[i], points, points.Steps[i].Need / all));
    }
}

/// <summary>The tasks of a day: first what can be taken, last what was taken.</summary>
public sealed class FeastDayArea : TaskArea
{
    protected override List<ActivityTask> Tasks => [.. Record.Tasks.OrderByDescending(Record.Waits).ThenBy(Record.isGetTaskReward)];

    public override string Refusal => Record == null ? $"开服第{activity - ActivityId.KaifuOneDay + 1}天开启" : base.Refusal;
}

/// <summary>The tab of a day: its theme once it has come, a padlock before.</summary>
public sealed class KaifuDayItem : Component
{
    public Label DayNumObj;
    public Node LockObj;

    public void SetShow(TableActivityKaifuHappyDay day, bool isUnlocked) =>
        (DayNumObj.Text, DayNumObj.Node.Active, LockObj.Active) = (day.Tag1Des, isUnlocked, !isUnlocked);
}

/// <summary>A box on the bar of points. It shakes while it can be opened.</summary>
public sealed class KaifuProgressDuan : Component
{
    public Label Value;
    public Node BoxOpen, trueObj;
    public Animator BoxClose;

    public void SetData(RewardStep box, StepRecord points, float share)
    {
        Box.AnchoredPosition = Box.AnchoredPosition with { X = share * Node.Parent.Box.Width };
        Value.Text = $"{box.Need}";
        trueObj.Active = points.Waits(box);
        (BoxOpen.Active, BoxClose.Node.Active) = (points.IsTaken(box), !points.IsTaken(box));
        BoxClose.Play(points.Waits(box) ? "wiggle" : "");
        Get<ButtonScaler>().onClick = () =>
        {
            if (points.IsReached(box)) ActivitySystem.Instance.SendReceive(points.Id, box.Position);
            else UIManager.Instance.OpenPage(nameof(CommonItemListUI), "宝箱奖励", StrParser.ItemsOf(box.Rewards));
        };
    }
}
