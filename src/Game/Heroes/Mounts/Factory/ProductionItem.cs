namespace Yunfan.Game;

/// <summary>The factory's tab on which a mount is made at once, from items or from other mounts, with a tab for each quality.</summary>
public class ProductionItem : UIViewBase
{
    public Label CarName, CarRank, attack, hp, power, compoundNum;
    public Image commonCar, ConsumeBg, ConsumeIcon;
    public Node UI_chedeng;
    public ExpandTipsCircularScrollView list;
    public TabSelection down_area;
    public OwnedPrice currency1, currency2;
    public ButtonScaler btnRide, btnBuild;

    /// <summary>Those of the quality that is shown.</summary>
    List<RideConfigVo> kinds = [];
    RideConfigVo _clickItem;

    static RideConfig Mounts => RideConfig.Instance;

    /// <summary>What a mount is made of besides money: the item that stands for it, and how many are there and needed.</summary>
    readonly record struct Material(int Item, long Have, long Need);

    public void Init()
    {
        down_area.clickDelegate = OnTabSelectChange;
        down_area.SetTabIndex(0);
        btnBuild.onClick = Make;
        btnRide.onClick = () => ItemTipsUIManager.Instance.Show(MaterialOf(_clickItem).Item);
        list.Init(Fill, (_, index) => Select(kinds[index - 1]));
        OnTabSelectChange(0);
    }

    void OnTabSelectChange(int tab)
    {
        kinds = Mounts.GetRideBasicInfoList(kind => kind.quality == QualityOf(tab));
        list.ShowList(kinds.Count);
        Select(kinds[0]);
    }

    static RideRank QualityOf(int tab) => (RideRank)(tab + 1);

    void Select(RideConfigVo kind)
    {
        _clickItem = kind;
        UI_chedeng.Box.AnchoredPosition = new(kind.tableData.carLightPos[0], kind.tableData.carLightPos[1]);
        commonCar.Sprite = kind.Picture;
        CarName.Text = kind.name;
        CarRank.Text = kind.Grade;
        attack.Text = kind.props[0].ToString();
        hp.Text = kind.props[1].ToString();
        power.Text = Mounts.GetPower(kind.tableData.id).ToString();
        Refresh();
    }

    /// <summary>Works out again what the player has of the costs.</summary>
    public void Refresh()
    {
        list.UpdateList();
        foreach (var (tab, helper) in down_area.tabList.Index()) helper.pointRed.Active = Mounts.SuggestRideBuild(QualityOf(tab));
        OwnedPrice.ShowAll(_clickItem.activeConsumeCurrency, currency1, currency2);
        var material = MaterialOf(_clickItem);
        btnRide.Node.Active = material.Item != 0;
        btnBuild.AvailableAtPrice(material.Have >= material.Need, _clickItem.activeConsumeCurrency);
        if (material.Item == 0) return;
        var item = BagConfig.Instance.GetConfig(material.Item);
        ConsumeBg.Sprite = SpriteManager.GetIconRideSprite($"bg_{item.initRank}");
        ConsumeIcon.Sprite = item.GetSprite();
        compoundNum.Text = $"<color={(material.Have < material.Need ? "lossLight" : "#2EFF00")}>{material.Have}</color>/{material.Need}";
    }

    static Material MaterialOf(RideConfigVo kind)
    {
        if (kind.activeConsumeRide is [var mounts, ..])
            return new(Mounts.GetRideConfigVoByTempId(mounts.Id).tableData.ItemId, Mounts.GetRideNumByTempId(mounts.Id, bEmpty: true), mounts.Num);
        return kind.activeConsume is [var items, ..] ? new(items.Id, BagConfig.Instance.GetItemNum(items.Id), items.Num) : default;
    }

    void Fill(Node cell, int index) => cell.View<RideCarBuildItem>().SetData(kinds[index - 1], kinds[index - 1] == _clickItem);

    void Make()
    {
        if (!OwnedPrice.CanPayOrShowSource(_clickItem.activeConsumeCurrency)) return;
        var material = MaterialOf(_clickItem);
        var consumed = _clickItem.activeConsumeRide is [var mounts, ..] ? Mounts.GetMergeListRide(mounts.Id, mounts.Num, bEmpty: true) : [];
        var refitted = consumed.Find(static ride => ride.GetIsRefited());
        if (material.Have < material.Need)
        {
            AccessUI.Open(material.Item);
            // Mounts with riders are no material, though the sheet counts them.
            if (_clickItem.activeConsumeRide is [var kind, ..] && Mounts.GetRideNumByTempId(kind.Id, bEmpty: false) >= material.Need)
                TipsUIManager.Instance.Show("乘坐中的座驾要先卸下，才能用来合成");
        }
        else if (refitted != null) UIManager.Instance.OpenPage(nameof(RideMegerTipsUI), _clickItem.id, refitted, consumed);
        else RideSystem.Instance.SendRideCreate(_clickItem.id, consumed);
    }

    // ---- For the tutorial ----

    /// <summary>The first quality of which a mount can be made; null when there is none.</summary>
    public Node GetSuggestTab() => down_area.tabList.Where(static (_, tab) => Mounts.SuggestRideBuild(QualityOf(tab))).FirstOrDefault()?.Node;

    /// <summary>The first mount of the list that can be made, or else the last.</summary>
    public Node GetSuggestRide() => list.GetCell(kinds.FindIndex(Mounts.SuggestRide) is >= 0 and int index ? index : kinds.Count - 1);
}

public class RideCarBuildItem : UIViewBase
{
    public RideIcon icon;
    public Label name;
    public Node selectEffic, RedPoint;

    public void SetData(RideConfigVo kind, bool isSelected)
    {
        icon.Show(kind);
        name.Text = kind.name;
        selectEffic.Active = isSelected;
        RedPoint.Active = kind.IsCanActive();
    }
}
