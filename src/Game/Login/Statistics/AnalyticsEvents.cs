namespace Yunfan.Game;

/// <summary>Something that the player did. The record's name is the event's name, and its properties are the event's.</summary>
public abstract record EventBase
{
    public void Track() => InsightSDKBind.Track(GetType().Name, GetType().GetProperties().ToDictionary(p => p.Name, p => p.GetValue(this)));
}

// An offer is looked at.
public sealed record Event_Pay_Icon : EventBase;
public sealed record Event_FirstPay_Icon_Operate(int activity_id) : EventBase;
public sealed record Event_SalePkg_Icon_Operate : EventBase;
public sealed record Event_SalePkg_Icon_Type(int activity_id) : EventBase;
public sealed record Event_ExclusivePkg_Icon_Operate : EventBase;
public sealed record Event_GrowthFund_Icon_Operate(int activity_id) : EventBase;
public sealed record Event_Mooncard_Icon_Operate(int activity_id) : EventBase;
public sealed record Event_DailyPay_Icon_Operate(int activity_id) : EventBase;
public sealed record Event_7DayPay_Icon_Operate(int activity_id) : EventBase;
public sealed record Event_AccumCons_Icon_Operate(int activity_id) : EventBase;
public sealed record Event_CharNote_Icon_Operate(int activity_id) : EventBase;

// A button that leads to the shop is pressed.
public sealed record Event_DailyPay_Icon_Tab(int activity_id) : EventBase;
public sealed record Event_7DayPay_Icon_ToPay(int activity_id) : EventBase;
public sealed record Event_AccumCons_Icon_Tab(int activity_id) : EventBase;

// A button that buys is pressed. Amounts are in fen.
public sealed record Event_FirstPay_Buy_Icon(int activity_id, string product_id, string product_name, int pay_amount) : EventBase;
public sealed record Event_SalePkg_Buy_Icon(int activity_id, string package_id, string package_name) : EventBase;
public sealed record Event_ExclusivePkg_Buy_Icon(int activity_id, string package_id, string package_name) : EventBase;
public sealed record Event_GrowthFund_Buy_Icon(int activity_id) : EventBase;
public sealed record Event_Mooncard_Tab(int activity_id, string mooncard_id, string mooncard_name, string product_name, int pay_amount) : EventBase;
public sealed record Event_CharNote_Buy_Icon(int activity_id) : EventBase;
public sealed record Event_Pay_Gold_Icon_Tab(string grade_id, string product_name, int pay_amount) : EventBase;

// The maze, the lessons, and the story before the first login.
public sealed record Event_Roger_Start_Icon(int chapter_id) : EventBase;
public sealed record Event_Guide_Stepin(
    int guide_id, string guide_mid, string guide_annotation, int before_guide_id, string before_guide_mid, string before_guide_annotation)
        : EventBase;
public sealed record Event_EnterLog_PlayerPlot_Play(int plot_id, string plot_detail, bool is_skip = false) : EventBase;
