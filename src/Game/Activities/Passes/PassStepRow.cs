namespace Yunfan.Game;

public class PassStepView : UIViewBase
{
    public Label DayNum;
    public PassReward item1, item2;
    [Optional] public PassReward item3;

    // A row whose rewards are its buttons has none of these.
    [Optional] public ButtonScaler btnGet, btnSecondGet, NotCanGet;
    [Optional] public Node img_ylq;
}

/// <summary>One step of a pass: a free reward, one or two paid ones, and the one thing that the player can do about them.</summary>
public abstract class PassStepRow : PageWidget<PassStepView>
{
    protected virtual void Go() => ActivityWays.ToSea();

    public virtual void SetData(Pass pass, StepRecord free, StepRecord paid, int index)
    {
        var (step, paidStep) = (free.Steps[index], paid.Steps[index]);
        var paidItems = StrParser.ItemsOf(paidStep.Rewards);
        bool isReached = free.IsReached(step), tookFree = free.IsTaken(step), tookPaid = paid.IsTaken(step);
        view.DayNum.Text = step.Name == "" ? $"{step.Need}" : step.Name;
        view.item1.SetData(StrParser.ItemsOf(step.Rewards)[0], step, free, isNext: true);
        view.item2.SetData(paidItems[0], step, paid, isNext: tookFree);
        if (view.item3) view.item3.SetData(paidItems[1], step, paid, isNext: tookFree);
        if (!view.btnGet) return;

        view.NotCanGet.Node.Active = !isReached;
        view.btnGet.Node.Active = isReached && !tookFree;
        view.btnSecondGet.Node.Active = isReached && tookFree && !tookPaid;
        view.btnSecondGet.Node.GetInChildren<Label>(inactive: true).Text = paid.IsLocked ? "解锁后领取" : "继续领取";
        view.img_ylq.Active = isReached && tookFree && tookPaid;
        view.NotCanGet.OnClickInList(Go);
        view.btnGet.OnClickInList(() => Claim(free, step));
        view.btnSecondGet.OnClickInList(paid.isBuy ? () => Claim(paid, step) : () => ActivityBuyHaveFun.Offer(pass));
    }

    protected static void Claim(StepRecord track, RewardStep step) => ActivitySystem.Instance.SendReceive(track.Id, step.Position);
}

public sealed class PersonLingItem : PassStepRow;

public sealed class GuankaLingItem : PassStepRow;

public sealed class ZhanLing3Item : PassStepRow
{
    protected override void Go()
    {
        if (!OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.TaskDaily))
        {
            TipsUIManager.Instance.Show("日常任务未开启");
            return;
        }
        UIManager.Instance.OpenPage(nameof(TaskUI));
        UIManager.Instance.ClosePage(nameof(ActivityListNew));
    }
}

/// <summary>A day of the recruit pass whose rewards are taken by touching them.</summary>
public sealed class ActivityHaveFunItem : PassStepRow
{
    public override void SetData(Pass pass, StepRecord free, StepRecord paid, int index)
    {
        base.SetData(pass, free, paid, index);
        var step = free.Steps[index];
        foreach (var (reward, track) in new[] { (view.item1, free), (view.item2, paid) })
        {
            reward.Node.GetOrAdd<CanvasGroup>().Alpha = free.IsReached(step) ? 1 : .6f;
            if (track.Waits(step)) reward.item.Get<ButtonScaler>().onClick = () => Claim(track, step);
        }
    }
}

/// <summary>A reward of a pass. It shakes and glows while it waits to be taken.</summary>
public sealed class PassReward : Component
{
    public PropItem item;
    public Animator shake;
    public Node glow, canReward, mask, padlock;

    /// <summary><paramref name="isNext"/>: the row's button would take this one.</summary>
    public void SetData(ItemInfo reward, RewardStep step, StepRecord track, bool isNext) =>
        SetData(reward, track.Waits(step), track.IsTaken(step), track.IsLocked, isNext);

    public void SetData(ItemInfo reward, bool waits, bool isTaken, bool isLocked = false, bool isNext = true)
    {
        item.SetData(reward.id, reward.num, scrollRect: Node.GetInParents<ScrollRect>());
        padlock.Active = isLocked;
        mask.Active = isTaken;
        glow.Active = waits;
        canReward.Active = waits && isNext;
        shake.Play(waits ? "wiggle" : "");
        if (!waits) shake.Node.LocalRotation = 0;
    }
}
