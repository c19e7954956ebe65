namespace Yunfan.Game;

public class ActivityVIPView : UIViewBase
{
    public ButtonScaler btn_close, Btn_Pre, Btn_Next, btn_Get;
    public TabSelection TabSelection;
    public ActivityRechargePanel ChargeArea;
    public Node VIPArea, VIPRedPoint, img_ylq, privileges, ItemModel;
    public Image Tag, bg, ItemIcon;
    public Label GiftTip, ItemName, ChargeNumTip;
    public FigureStand roleItem;
    public ItemCellRow ItemsPopUp;
}

/// <summary>Diamonds for money, and what each VIP level brings. Argument: 1 begins with the levels.</summary>
public class ActivityVIP : UIPageRelateView<ActivityVIPView>
{
    public const int Charge = 0, Levels = 1;
    const int PictureGift = 0, MountGift = 1, ExpPerYuan = 10;

    static readonly string[] places = ["beach", "snow", "dusk"];

    int watchVipLevel = 1;

    static VipSystem Vip => VipSystem.Instance;
    static List<TableActivityVIPLevel> Rows => TableDataManager.GetAll<TableActivityVIPLevel>();

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close);
        view.Btn_Pre.onClick = () => Watch(watchVipLevel - 1);
        view.Btn_Next.onClick = () => Watch(watchVipLevel + 1);
        view.btn_Get.onClick = OnBtnGetLevelReward;
        view.TabSelection.clickDelegate = tab => { if (view.VIPArea.Active != (tab == Levels)) OnTeamTabIndexChange(tab); };
        Listen(EventName.EVENT_NEW_UPDATE_VIPINFO, () => Watch(watchVipLevel));
        OnTeamTabIndexChange(args.Arg(0, Charge));
    }

    void OnTeamTabIndexChange(int tab)
    {
        view.TabSelection.SetTabIndex(tab);
        (view.ChargeArea.Node.Active, view.VIPArea.Active) = (tab != Levels, tab == Levels);
        Watch(Vip.GetWatchLevel());
    }

    void Watch(int level)
    {
        watchVipLevel = Math.Clamp(level, 1, Rows.Count);
        var row = Rows[watchVipLevel - 1];
        bool isTaken = Vip.IsGetVipLevelReward(row.id);
        view.VIPRedPoint.Active = Vip.HasGiftWaiting;
        (view.Btn_Pre.Node.Active, view.Btn_Next.Node.Active) = (row.id > 1, row.id < Rows.Count);
        view.img_ylq.Active = isTaken;
        view.btn_Get.Node.Active = view.ChargeNumTip.Node.Active = !isTaken;
        view.btn_Get.Available = Vip.vipLevel >= row.id;
        view.Tag.Sprite = SpriteManager.GetChargeLevelIcon(row.id);
        view.bg.Sprite = SpriteManager.GetPlace(places[row.BgIndex - 1]);
        (view.GiftTip.Text, view.ItemName.Text) = ($"VIP{row.id}限定礼包", row.ItemName);
        view.ChargeNumTip.Text = $"累计充值{row.NeedExp / ExpPerYuan}元可领取";
        view.ItemsPopUp.Show(row.LimitGift);
        string[] privileges = row.Attributes.Split('|');
        view.privileges.ShowCopies<Label>(privileges.Length, (label, i) => label.Text = privileges[i]);
        ShowPreview(row);
    }

    void ShowPreview(TableActivityVIPLevel row)
    {
        bool isFigure = row.ItemType is not (PictureGift or MountGift);
        (view.ItemModel.Active, view.ItemIcon.Node.Active) = (isFigure, !isFigure);
        if (isFigure)
        {
            view.roleItem.Show(row.ItemId);
            view.roleItem.Node.LocalScale = new(row.ItemScale[0], row.ItemScale[1], row.ItemScale[2]);
            view.roleItem.Box.AnchoredPosition = new(row.ItemPos[0], row.ItemPos[1]);
        }
        else if (row.ItemType == MountGift) view.ItemIcon.Sprite = SpriteManager.GetIconRideSprite($"{row.ItemId}");
        else view.ItemIcon.Sprite = SpriteManager.GetChargeDiamondIcon(Math.Min(row.id + 1, 8));
    }

    void OnBtnGetLevelReward()
    {
        if (Vip.vipLevel < watchVipLevel) TipsUIManager.Instance.Show("未达到领取条件");
        else Vip.SendGetVipLevelReward(watchVipLevel);
    }
}
