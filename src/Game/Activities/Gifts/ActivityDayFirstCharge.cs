namespace Yunfan.Game;

public class ActivityDayFirstChargeView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btn_buy;
    public TabSelection tiers;
    public CountdownLabel RemainTime;
    public ItemCellRow ItemsPopUp;
    public Image ItemIcon;
    public Node img_ylq;
    public Label buyPrice;
}

/// <summary>The day's three small packs. Each is offered when the one before it is bought.</summary>
public class ActivityDayFirstCharge : UIPageRelateView<ActivityDayFirstChargeView>
{
    int _curGift;

    static PreferentialVo Record => ActivityModel.Instance._PerDayFirstCharge;

    public override bool IsCanOpen(object[] args) => Record != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.tiers.clickDelegate = SetSelectIcon;
        Listen(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => SetSelectIcon(_curGift));
        SetSelectIcon(Record.curIndex);
    }

    void SetSelectIcon(int tier)
    {
        _curGift = Math.Min(tier, Record.curIndex);
        view.tiers.SetTabIndex(_curGift);
        foreach (var offer in Record.Packs) view.tiers.GetTabHelper(offer.Position).Node.Active = offer.Position <= Record.curIndex;

        var pack = Record.Packs[_curGift];
        var row = TableDataManager.GetById<TableActivityDayFirstCharge>(Record.main_id);
        int[][] shownItems = [row.otherItem1, row.otherItem2, row.otherItem3];
        view.ItemIcon.Sprite = SpriteManager.GetItem(shownItems[_curGift][0]);
        view.ItemsPopUp.Show(pack.Rewards);
        view.buyPrice.Text = $"￥{pack.Yuan}";
        view.img_ylq.Active = Record.IsSoldOut(pack);
        view.btn_buy.Node.Active = !Record.IsSoldOut(pack);
        view.btn_buy.onClick = pack.Buy;
        view.RemainTime.Follow(Record.Id);
    }
}
