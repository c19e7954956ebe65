namespace Yunfan.Game;

public class SignInQuestionView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk, btnCancel;
    [Optional] public Label priceNum, Tip1, VipLevel;
}

/// <summary>A question about a sign-in. Either answer closes it.</summary>
public abstract class SignInQuestion : UIPageRelateView<SignInQuestionView>
{
    protected void Ask(Action ok, Action cancel = null)
    {
        CloseBy(view.BtnClose, view.bg_return);
        view.btnOk.onClick = () => Answer(ok);
        view.btnCancel.onClick = () => Answer(cancel);
    }

    void Answer(Action answer)
    {
        UIManager.Instance.ClosePage(ID);
        answer?.Invoke();
    }
}

/// <summary>A make-up for diamonds. Arguments: the calendar, the VIP level that doubles the day, the price.</summary>
public class ActivityOriSignUI : SignInQuestion
{
    public override void OnShow(object[] args)
    {
        var (calendar, vipLevel, price) = ((ActivityId)args.Arg(0, 0), args.Arg(1, 0), args.Arg(2, 0));
        view.priceNum.Text = $"{price}";
        view.Tip1.Text = VipSystem.Instance.vipLevel >= vipLevel ? "" : $"当前未达到VIP{vipLevel}，无法享受双倍签到福利";
        Ask(() =>
        {
            if (UserDataModel.Instance.Gold < price) TipsUIManager.Instance.Show("钻石不足");
            else ActivitySystem.Instance.SendReceive(calendar, SignInRules.MakeUp);
        });
    }
}

/// <summary>Sign now, or become a VIP first and get twice as much? Arguments: the calendar, the VIP level.</summary>
public class ActivitySignBuyUI : SignInQuestion
{
    static int? Day => ActivityModel.Instance._SignInVo?.curDayNum;

    public override void OnShow(object[] args)
    {
        int? asked = Day;
        view.VipLevel.Text = $"VIP{args.Arg(1, 0)}";
        Ask(Unless(() => Day == asked ? null : "新的一天开始了，请重新签到",
            () => ActivitySystem.Instance.SendReceive((ActivityId)args.Arg(0, 0), SignInRules.Today)), OnOpenVip);
    }

    static void OnOpenVip()
    {
        UIManager.Instance.ClosePage(nameof(ActivityListOne));
        ActivityWays.ToCharge();
    }
}

/// <summary>The second collection of a day needs a payment.</summary>
public class ActivitySecondSignTip : SignInQuestion
{
    public override void OnShow(object[] args) => Ask(ActivityWays.ToCharge);
}
