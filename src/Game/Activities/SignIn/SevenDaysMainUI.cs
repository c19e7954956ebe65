namespace Yunfan.Game;

public class SevenDaysMainUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnReceive;
    public HeroStand roleItem;
    public Node days;
}

/// <summary>The presents of the first seven days. The hero of the last one stands above them.</summary>
public class SevenDaysMainUI : UIPageRelateView<SevenDaysMainUIView>
{
    static ActivityModel Model => ActivityModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.btnReceive.onClick = Model.MainRecive;
        Listen(EventName.EVENT_UPDATE_SEVENDAYSDATA, ShowDays);
        ShowDays();
    }

    void ShowDays()
    {
        var days = RewardSteps.Of(ActivityId.SevenDaya);
        foreach (var (cell, day) in view.days.GetAllInChildren<SevenDayItem>().Zip(days)) cell.SetData(day, Model._sevenDayVo);
        view.btnReceive.Available = Model.isHavaRecive();
        if (SevenDayItem.HeroOf(days[^1]) is { } hero) view.roleItem.Show(hero);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.SevenDaysMainUI_GetRewardButton => new(view.btnReceive.Node),
        E_GuideEnum.SevenDaysMainUI_returnButton => new(view.btn_Close.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

public sealed class SevenDayItem : Component
{
    public Image Icon;
    public Label Num, Name;
    public Node Tick, RedPoint;
    public HeroStand Hero;

    /// <summary>Null on a day that brings something else.</summary>
    public static TablePerson HeroOf(RewardStep day)
    {
        int item = StrParser.ParseItemNum(day.Rewards).Id;
        return TableDataManager.GetAll<TablePerson>().Find(hero => hero.ItemTabId == item);
    }

    public void SetData(RewardStep day, SevenDayVo record)
    {
        var (id, count) = StrParser.ParseItemNum(day.Rewards);
        var item = BagConfig.Instance.GetConfig(id);
        bool isTaken = record?.IsTaken(day) == true, waits = record?.Waits(day) == true;
        Icon.Sprite = SpriteManager.GetSevenDayIcon($"{id}") ?? SpriteManager.GetItem(id);
        // A hero stands there in full.
        var hero = HeroOf(day);
        Icon.Node.Active = Num.Node.Active = hero == null;
        if (hero != null) Hero.Show(hero);
        (Num.Text, Name.Text) = ($"X{count}", isTaken ? "已领取" : item.name);
        (Tick.Active, RedPoint.Active) = (isTaken, waits);
        Get<ButtonScaler>().onClick = waits ? ActivityModel.Instance.MainRecive : () => ItemTipsUIManager.Instance.Show(item, false);
    }
}
