namespace Yunfan.Game;

/// <summary>One step of the elite pass: a free reward, two paid ones, and the one thing that the player can do about them.</summary>
public class ZhanLing3Item : UIViewBase
{
    public Label DayNum;
    public PassReward item1, item2, item3;
    public ButtonScaler btnGet, btnSecondGet, NotCanGet;
    public Node img_ylq;

    public void SetData(TableActivityJingYingLing step, ScrollRect list)
    {
        var (free, paid) = (ActivityModel.Instance._ZhanLing3Vo1, ActivityModel.Instance._ZhanLing3Vo2);
        bool isBuy = paid?.isBuy == true, isReached = paid?.curValue >= step.HuoYueDu;
        bool tookFree = free?.IsGetReward(step.id) == true, tookPaid = paid?.IsGetReward(step.id) == true;
        DayNum.Text = $"{step.HuoYueDu}";
        item1.SetData(step.CommonItem, list, isLocked: false, isReached, tookFree, isNext: true);
        item2.SetData(step.SpcialItem, list, isLocked: !isBuy, isReached, tookPaid, isNext: tookFree);
        item3.SetData(step.SpcialItem2, list, isLocked: !isBuy, isReached, tookPaid, isNext: tookFree);

        NotCanGet.Node.Active = !isReached;
        btnGet.Node.Active = isReached && !tookFree;
        btnSecondGet.Node.Active = isReached && tookFree && !tookPaid;
        img_ylq.Active = isReached && tookFree && tookPaid;
        NotCanGet.onClick = OnBtnJump;
        btnGet.onClick = () => ActivitySystem.Instance.SendReceive(ActivityId.ZhanLing3Free, step.id);
        btnSecondGet.onClick = () => OnBtnSecondGet(step.id, isBuy);
    }

    static void OnBtnSecondGet(int step, bool isBuy)
    {
        if (isBuy) ActivitySystem.Instance.SendReceive(ActivityId.ZhanLing3Money, step);
        else UIManager.Instance.OpenPage("ActivityBuyHaveFun", BuyLingType.Ling3);
    }

    static void OnBtnJump()
    {
        if (!OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.TaskDaily))
        {
            TipsUIManager.Instance.Show("日常任务未开启");
            return;
        }
        UIManager.Instance.OpenPage(nameof(TaskUI));
        UIManager.Instance.ClosePage("ActivityListNew");
    }
}

/// <summary>A reward of a pass. It shakes and glows while it waits to be taken.</summary>
public sealed class PassReward : Component
{
    public PropItem item;
    public Animator shake;
    public Node glow, canReward, mask, padlock;

    /// <summary><paramref name="isNext"/>: the row's button would take this one.</summary>
    public void SetData(string reward, ScrollRect list, bool isLocked, bool isReached, bool isTaken, bool isNext)
    {
        var (id, count) = StrParser.ParseItemNum(reward);
        item.SetData(id, count, scrollRect: list);
        bool waits = isReached && !isLocked && !isTaken;
        padlock.Active = isLocked;
        mask.Active = isTaken;
        glow.Active = waits;
        canReward.Active = waits && isNext;
        shake.Play(waits ? "wiggle" : "");
    }
}
