namespace Yunfan.Game;

public class BagUIView : UIViewBase
{
    public TabSelection BtnSelectCtrl;
    public ExpandTipsCircularScrollView scrollItemList;
    public ButtonScaler btn_close, btnResolve, btnSell;
    public Node panel, noItemInfo;
    public Label bagItemCount;
}

/// <summary>The bag: four tabs of stacks, and the player's mounts. An argument names the tab to begin with.</summary>
public class BagUI : UIPageRelateView<BagUIView>
{
    const int Goods = 0, Heroes = 1, Gear = 2, Rides = 3, LeastPlaces = 30, Columns = 5, SeveralUses = 2;
    const float Margin = 14, ButtonRow = 110;

    static BagConfig Bag => BagConfig.Instance;

    List<ItemVo> _dataList = [];
    List<RideVo> _dataRideList = [];
    int _index;

    int Count => _index == Rides ? _dataRideList.Count : _dataList.Count;

    public override void OnShow(object[] args)
    {
        _index = args.Arg(0, _index);
        if (MainCityDragCtrl.Instance is { } city) city.DisableMainCityDrag(E_SystemID.Bag);
        UIManager.Instance.ClosePage(nameof(MainUI));
        CloseBy(view.btn_close);
        view.btnSell.onClick = () => UIManager.Instance.OpenPage(nameof(BagItemSellUI), _index);
        view.btnResolve.onClick = () => UIManager.Instance.OpenPage(nameof(BagItemResolveUI), _index);
        view.BtnSelectCtrl.clickDelegate = OnTeamTabIndexChange;
        view.BtnSelectCtrl.SetTabIndex(_index);
        view.scrollItemList.Init(Fill, OnCellClick);
        Listen(EventName.EVENT_CHARACTER_BAG, UpdateBag);
        Listen(EventName.EVENT_ITEM_USE, UpdateBag);
        OnTeamTabIndexChange(_index);
    }

    public override void OnClose()
    {
        if (MainCityDragCtrl.Instance is { } city) city.EnableMainCityDrag(E_SystemID.Bag);
    }

    public override void OnFocus() => BagRefresh();

    void OnTeamTabIndexChange(int tab)
    {
        _index = tab;
        view.btnSell.Node.Active = tab == Goods;
        view.btnResolve.Node.Active = tab is Goods or Heroes or Gear;
        view.panel.Box.OffsetMin = new(Margin, view.btnResolve.Node.Active ? Margin + ButtonRow : Margin);
        UpdateBag(true);
        AddScrollRectPreventSlippery(view.scrollItemList.ScrollRectView);
        view.scrollItemList.ScrollRectView.Enabled = true;
    }

    void UpdateBag(bool changed)
    {
        BagRefresh();
        ShowPoints();
        ShowWhatCanGo();
        view.bagItemCount.Text = $"{Bag.GetBagItemCount()}/{Bag.BAGMAXCOUNT}";
    }

    void ShowWhatCanGo()
    {
        List<ItemVo> toSell = [], toResolve = [];
        Bag.GetCanSellItemsByIndex(_index, toSell);
        Bag.GetCanResolveItemsByIndex(_index, toResolve);
        (view.btnSell.Available, view.btnResolve.Available) = (toSell.Count > 0, toResolve.Count > 0);
    }

    void BagRefresh()
    {
        if (_index == Rides) _dataRideList = RideConfig.Instance.GetRideList();
        else
        {
            _dataList = Bag.GetBagItemListByIndex(_index);
            // Pages opened from here read the same list: it keeps the order that the player sees.
            if (BagTabOrder.Of(_index) is { } order) _dataList.Sort(order);
        }
        // Full rows, with room after the last thing.
        if (_index == Rides) view.scrollItemList.ShowFullList(Count);
        else view.scrollItemList.ShowList(Math.Max(LeastPlaces, Count / Columns * Columns + Columns));
        view.noItemInfo.Active = Count == 0;
        view.scrollItemList.Node.Active = Count > 0;
    }

    void ShowPoints()
    {
        bool[] waits = [Bag.IsAllItemHaveCanUse(), Bag.IsPersonHaveCanUse(), Bag.IsCarHaveCanUse(), Bag.IsGoodsHaveCanUse()];
        for (int tab = 0; tab < waits.Length; tab++) view.BtnSelectCtrl.GetTabHelper(tab).pointRed.Active = waits[tab] && tab != _index;
    }

    void Fill(Node cell, int index)
    {
        int i = index - 1;
        cell.Get<ButtonScaler>().Enabled = i < Count;
        if (_index == Rides) cell.Get<BagItem>().SetRideData(_dataRideList.ElementAtOrDefault(i));
        else cell.Get<BagItem>().SetData(_dataList.ElementAtOrDefault(i), _index);
    }

    // ---- Opening a thing ----

    void OnCellClick(Node cell, int index)
    {
        if (index > Count) return;
        if (_index == Rides)
        {
            UIManager.Instance.OpenPage(nameof(RideInfoUI), _dataRideList, index - 1);
            return;
        }
        var item = _dataList[index - 1];
        var (page, inBag) = PageOf(item);
        object[] args = inBag ? [item, E_EquipPanelType.Bag] : [item];
        UIManager.Instance.OpenPage(page, args);
    }

    /// <summary>The page that suits an item, and whether it wants to hear that the item lies in the bag.</summary>
    static (string Page, bool InBag) PageOf(ItemVo item) => (item.Config.tableData.bagOpenType, item.Config.type) switch
    {
        (7, _) => (nameof(HundredDrawGiftUI), false),
        (8, _) => (nameof(ChangeNameUI), false),
        (9, _) => (nameof(BoxChangePanel), false),
        (10, _) => (nameof(ItemUseSelectItem), false),
        (11, _) => (nameof(ItemUseSelectPerson), false),
        (_, TableItemTypeEnum.equip) => (nameof(ExclusiveItemUI), true),
        (_, TableItemTypeEnum.consumable) when item.Config.itemUseVo?.tableData != null => (nameof(ItemUsePanel), false),
        (_, TableItemTypeEnum.fargment) when item.num >= item.Config.itemUseVo?.tableData.useUpNum => (nameof(MergeUI), false),
        (_, TableItemTypeEnum.Official) => (nameof(OfficialMainUI), true),
        (_, TableItemTypeEnum.Manual) => (nameof(OfficialManualUI), true),
        (_, TableItemTypeEnum.PersonNewEquip) => (nameof(ItemEquipDetailUI2022), false),
        (SeveralUses, _) => (nameof(ItemTipPanel2), false),
        _ => (nameof(ItemTipPanel), false),
    };
}
