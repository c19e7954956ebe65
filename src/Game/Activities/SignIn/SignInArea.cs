using System.Numerics;

namespace Yunfan.Game;

public class SignInAreaView : UIViewBase
{
    public Label SignInDayNum;
    public ProgressBar signInProgressBar;
    public Node boxes;
    public ExpandTipsCircularScrollView list;

    /// <summary>Hidden where the days have buttons of their own.</summary>
    public ButtonScaler btn_SignIn, btn_SignInTwo, btn_OriSignIn;
}

/// <summary>The calendar of thirty days, below the boxes for so many signed ones.</summary>
public sealed class SignInArea : ActivityArea<SignInAreaView>
{
    const int HalfMonth = 15;

    static SignInVo Record => Model._SignInVo;

    /// <summary>The calendar in the list, which another may replace at midnight.</summary>
    ActivityId listed;

    public override bool IsOffered => Model.IsAnyOpen(SignInRules.Calendars);
    public override string Refusal => Unless(Record);
    public override bool HasRedPoint => Model.isHaveSignInRedPoint();

    public override void Open()
    {
        listed = default;
        Show();
    }

    public override void Show()
    {
        var record = Record;
        var boxes = SignInRules.Boxes(record.Id);
        view.SignInDayNum.Text = $"{record.SignInDayNum}天";
        view.signInProgressBar.SetPercentage((float)record.SignInDayNum / boxes[^1].Need);
        view.boxes.ShowCopies<SignInBox>(boxes.Count, (box, i) => box.SetData(boxes[i], record, (float)boxes[i].Need / boxes[^1].Need));
        view.list.ShowRows<SignInItem, TableActivitySignIn>(SignInRules.Days(record.Id), (cell, day) => cell.SetData(day, record));
        bool isSigned = record.IsSignIn(record.curDayNum);
        view.btn_SignIn.Available = !isSigned;
        view.btn_SignInTwo.Node.Active = isSigned && !record.isTodaySecondGet;
        view.btn_SignIn.Node.Active = !view.btn_SignInTwo.Node.Active;
        NameSecond(view.btn_SignInTwo, record);
        view.btn_OriSignIn.Available = record.GetCanOriSignDay() > 0;
        (view.btn_SignIn.onClick, view.btn_SignInTwo.onClick, view.btn_OriSignIn.onClick) = (OnClickSign, OnClickSignInTwo, OnClickBuQian);
        if (listed == record.Id) return;
        listed = record.Id;
        view.list.JumpToIndex(record.curDayNum > HalfMonth ? HalfMonth : 0);
    }

    static int VipLevelOf(int day) => SignInRules.Days(Record.Id)[day - 1].NeedVipLevel;

    /// <summary>On a day that a higher VIP level would double, the player is told so first.</summary>
    public static void OnClickSign()
    {
        int vipLevel = VipLevelOf(Record.curDayNum);
        if (Record.IsSignIn(Record.curDayNum)) TipsUIManager.Instance.Show("今日已签到");
        else if (VipSystem.Instance.vipLevel >= vipLevel) ActivitySystem.Instance.SendReceive(Record.Id, SignInRules.Today);
        else UIManager.Instance.OpenPage(nameof(ActivitySignBuyUI), Record.main_id, vipLevel);
    }

    /// <summary>Only who has paid today can collect once more.</summary>
    public static void NameSecond(ButtonScaler button, SignInVo record) =>
        button.Node.GetInChildren<Label>(inactive: true).Text = record.isTodayCharge ? "再领一次" : "充值再领";

    public static void OnClickSignInTwo()
    {
        if (Record.isTodayCharge) ActivitySystem.Instance.SendReceive(Record.Id, SignInRules.Second);
        else UIManager.Instance.OpenPage(nameof(ActivitySecondSignTip));
    }

    public static void OnClickBuQian()
    {
        int day = Record.GetCanOriSignDay();
        if (SignInRules.MakeUpPrice(Record.fill_check_count) is not { } price) TipsUIManager.Instance.Show("补签次数已达上限");
        else if (day == 0) TipsUIManager.Instance.Show("没有可补签的");
        else UIManager.Instance.OpenPage(nameof(ActivityOriSignUI), Record.main_id, VipLevelOf(day), price);
    }
}

/// <summary>What so many signed days bring. It stands on the bar at its share of the way.</summary>
public sealed class SignInBox : Component
{
    public PassReward reward;
    public Label days, tagTip;
    public Node tag;

    public void SetData(RewardStep box, SignInVo record, float share)
    {
        Box.AnchoredPosition = Box.AnchoredPosition with { X = share * Node.Parent.Box.Width };
        (days.Text, tagTip.Text) = (box.Name, box.Tag);
        tag.Active = !string.IsNullOrEmpty(box.Tag);
        reward.SetData(StrParser.ItemsOf(box.Rewards)[0], record.Waits(box), record.IsGetRewardProgress(box.Position));
        reward.item.Get<ButtonScaler>().onClick = () =>
        {
            if (record.Waits(box)) ActivitySystem.Instance.SendReceive(record.Id, box.Position);
            else TipsUIManager.Instance.Show(record.IsGetRewardProgress(box.Position) ? "已领取" : "未达到领取条件");
        };
    }
}

public class SignInItemView : UIViewBase
{
    public PropItem _item;
    public Label _DayNum, _TagTip;
    public Node _Tag, _duihao, _mask, _TodayEffect;
    [Optional] public Node _CanOriSign;
    [Optional] public ButtonScaler _btn_signIn, _btn_signInTwo, _btn_busign;
}

/// <summary>A day of the calendar.</summary>
public class SignInItem : PageWidget<SignInItemView>
{
    public virtual void SetData(TableActivitySignIn day, SignInVo record)
    {
        bool isSigned = record.IsSignIn(day.DayNum), isPast = day.DayNum < record.curDayNum;
        view._item.SetData(day.Item[0], day.Item[1], scrollRect: Node.GetInParents<ScrollRect>());
        (view._DayNum.Text, view._TagTip.Text) = (day.Des, day.DoubleTip);
        view._Tag.Active = !string.IsNullOrEmpty(day.DoubleTip);
        view._TodayEffect.Active = day.DayNum == record.curDayNum;
        view._duihao.Active = isSigned;
        view._mask.Active = isSigned || isPast;
        if (view._CanOriSign) view._CanOriSign.Active = isPast && !isSigned && record.GetCanOriSignDay() is > 0 and var first && first <= day.DayNum;
    }
}

/// <summary>The same with its own buttons: to sign, to collect a second time, and to make up for it.</summary>
public sealed class SignItemNew : SignInItem
{
    /// <summary>Where the reward stands and how large it is, alone in its cell and above a button's word.</summary>
    const float Foot = 20, FootAboveButton = 39, SizeAboveButton = .83f;

    public override void SetData(TableActivitySignIn day, SignInVo record)
    {
        base.SetData(day, record);
        bool isOpenToday = day.DayNum == record.curDayNum && !record.isTodaySecondGet;
        view._btn_signIn.Node.Active = isOpenToday && !record.IsSignIn(day.DayNum);
        view._btn_signInTwo.Node.Active = isOpenToday && record.IsSignIn(day.DayNum);
        SignInArea.NameSecond(view._btn_signInTwo, record);
        view._btn_busign.Node.Active = day.DayNum == record.GetCanOriSignDay();
        bool hasButton = view._btn_signIn.Node.Active || view._btn_signInTwo.Node.Active || view._btn_busign.Node.Active;
        var place = view._item.Node.Parent;
        place.Box.AnchoredPosition = new(0, hasButton ? FootAboveButton : Foot);
        place.LocalScale = Vector3.One * (hasButton ? SizeAboveButton : 1);
        view._btn_signIn.OnClickInList(SignInArea.OnClickSign);
        view._btn_signInTwo.OnClickInList(SignInArea.OnClickSignInTwo);
        view._btn_busign.OnClickInList(SignInArea.OnClickBuQian);
    }
}
