namespace Yunfan.Game;

public class ActivityDiamondReturnView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btn_Buy, btn_Get;
    public Node Content, pack, nothing, NotBuy, Buy, img_ylq, Icon;
    public Image TipImg;
    public Label packName, returned, Price;
    public ItemCellRow ItemsPopUp;
    public CountdownLabel RemainTime, RemainTime2;
}

/// <summary>Packs for diamonds that come back, with more, a while later. After the sale only those that were bought are listed.</summary>
public class ActivityDiamondReturn : UIPageRelateView<ActivityDiamondReturnView>
{
    List<TableActivityDiamondReturn> tablist = [];
    int curIndex;
    Tween due;

    static DiamondReturnVo Record => ActivityModel.Instance._DiamondReturnVo;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close);
        view.btn_Buy.onClick = OnClickBuy;
        view.btn_Get.onClick = () => ActivitySystem.Instance.SendReceive(ActivityId.DiamondReturn, tablist[curIndex].id);
        Listen(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => OnClickTab(curIndex));

        // The tabs keep their order while the page is open.
        tablist = Record == null ? [] :
        [
            .. TableDataManager.GetAll<TableActivityDiamondReturn>().Where(pack => !Record.buy_over_time.IsOver || Record.isBuyByIndex(pack.id))
                .OrderBy(pack => Record.isBuyByIndex(pack.id)).ThenBy(pack => Record.isGetRewardByIndex(pack.id)),
        ];
        (view.pack.Active, view.nothing.Active) = (tablist.Count > 0, tablist.Count == 0);
        OnClickTab(0);
    }

    void OnClickTab(int index)
    {
        if (index >= tablist.Count) return;
        curIndex = index;
        view.Content.ShowCopies<DiamondReturnTab>(tablist.Count, (tab, i) => tab.SetData(tablist[i], Record, i == index, () => OnClickTab(i)));

        var pack = tablist[index];
        var bought = Record.delayBuyInfo.GetValueOrDefault(pack.id);
        view.TipImg.Sprite = SpriteManager.GetActivityDiamondReturn($"Tag_{pack.IconId}");
        view.packName.Text = pack.Name;
        view.returned.Text = $"花{pack.CostDiamondNum}钻石，{DiamondReturnRules.Days}天后返还<color=goldLight>{pack.ReturnDiamondNum}</color>钻石";
        view.ItemsPopUp.Show(bought == null ? pack.RewardItem : $"{MoneyItems.Diamonds}|{pack.ReturnDiamondNum}");
        view.NotBuy.Active = bought == null;
        view.Buy.Active = bought is { reward_delay_time.IsOver: false };
        view.btn_Get.Node.Active = bought is { Waits: true };
        view.img_ylq.Active = bought is { isGetReward: true };
        if (bought == null) ShowOffer(pack);
        else if (view.Buy.Active) ShowWait(bought.reward_delay_time);
    }

    void ShowOffer(TableActivityDiamondReturn pack)
    {
        bool mayBuy = VipSystem.Instance.vipLevel >= pack.VipLevelLimit;
        view.Icon.Active = mayBuy;
        view.Price.Text = mayBuy ? $"{pack.CostDiamondNum}抢购" : $"VIP{pack.VipLevelLimit}可购买";
        view.btn_Buy.Available = !Record.buy_over_time.IsOver;
        view.RemainTime.Follow(() => Record.buy_over_time.Seconds);
    }

    void ShowWait(Countdown time)
    {
        view.RemainTime2.Follow(() => time.Seconds);
        due?.Kill();
        due = Tween.Call(time.Seconds + 1, () => OnClickTab(curIndex)).SetOwner(view.RemainTime2);
    }

    void OnClickBuy()
    {
        var pack = tablist[curIndex];
        if (VipSystem.Instance.vipLevel < pack.VipLevelLimit) TipsUIManager.Instance.Show($"达到VIP{pack.VipLevelLimit}可以购买该礼包");
        else if (Record.buy_over_time.IsOver) TipsUIManager.Instance.Show("已超过购买时间");
        else if (OwnedPrice.CanPayOrShowSource((MoneyItems.Diamonds, pack.CostDiamondNum)))
            ActivitySystem.Instance.SendReceive(ActivityId.DiamondReturn, pack.id);
    }
}

public sealed class DiamondReturnTab : Component
{
    public Image bg;
    public Label price;
    public Node chosen, RedPoint, img_ybuy, img_ylq;

    public void SetData(TableActivityDiamondReturn pack, DiamondReturnVo record, bool isChosen, Action choose)
    {
        var bought = record.delayBuyInfo.GetValueOrDefault(pack.id);
        bg.Sprite = SpriteManager.GetActivityDiamondReturn($"Icon_{pack.IconId}");
        price.Text = $"返{pack.ReturnDiamondNum}";
        chosen.Active = isChosen;
        RedPoint.Active = bought is { Waits: true };
        img_ybuy.Active = bought is { isGetReward: false };
        img_ylq.Active = bought is { isGetReward: true };
        Get<ButtonScaler>().onClick = choose;
    }
}
