using System.Numerics;

namespace Yunfan.Game;

/// <summary>The heading of a type of decorations. Under it the type's buildings fold out.</summary>
public class BuildingTypeItem : UIViewBase
{
    static readonly (string Name, string Use)[] headings =
        [("装饰类建筑", "点缀街角，提升勇士的攻击和生命"), ("景观类建筑", "可以升星，加成随星级提高"), ("地标类建筑", "小岛的名片，加成最高")];

    public Image TypeBg;
    public Label TypeName, TypeNum, TypeUse;
    public ButtonScaler btnShow;
    public Node Fold;

    public void SetData(BuildType type)
    {
        int place = type - BuildType.BuildDec;
        TypeBg.Sprite = SpriteManager.GetBuildingUINewIcon($"ItemBg_{place + 1}");
        (TypeName.Text, TypeUse.Text) = headings[place];
        // Materials for another one can be bought before it may be built.
        if (!LCModel.Instance.LevelAllowsAnother(type) && UserDataModel.Instance.LevelForMoreBuildings((int)type) is { } next)
            TypeUse.Text = $"<color=goldLight>城市达到{next}级后才能再建</color>";
        var owned = ListPool<LCCityBuildingVo>.Get();
        LCModel.Instance.GetPlayerBuildingListByBuildingType(type, owned, false);
        TypeNum.Text = $"上限：{owned.Count}/{UserDataModel.Instance.GetBuildingLimitNum((int)type)}";
        ListPool<LCCityBuildingVo>.Release(owned);
        bool open = CityMapModel.Instance.OpenGroup == type;
        Fold.LocalRotation = open ? -180 : 0;
        btnShow.onClick = () =>
        {
            CityMapModel.Instance.OpenGroup = open ? null : type;
            EventManager.TriggerEvent(EventName.EVENT_CHANGE_WATCH_DECBUILGING_SHOW);
        };
    }
}

/// <summary>A card of the build menu: a building with what it gives and what can be done with it.</summary>
public class BuildingItem : UIViewBase
{
    const int FirstVersion = 1;
    const float FocusTime = .7f;
    /// <summary>What is not there yet is written in blue.</summary>
    const string Promise = "<color=#2583C9>{0}</color>";

    static readonly Vector2 pictureRoom = new(180, 128);

    public ButtonScaler ItemBtn, btnBuild, btnGo, btnUpLevel, btnUpStar;
    public Image BuildingIcon, icon1, BuildCostItemIcon, MissingItemIcon;
    public Node AttributeItem1, BuildNewIcon, BuildingLevel, BuildCost, MissingCost, Shade, GoOn;
    public Label BuildingName, CostDes1, CostValue1, OtherAttribut, UnLockTip, HaveNum, BuildingLevelValue, PlotSize;
    public Label BuildCostItemNum, MissingItemNum;

    public BuildingItemVo vo { get; private set; }

    public void SetData(BuildingItemVo row)
    {
        vo = row;
        var level = vo._tableBuildingLevel;
        bool locked = !vo.isUnLock && vo._BuildType <= BuildType.BuildProduct, decorates = vo._BuildType >= BuildType.BuildDec;
        BuildingIcon.Sprite = CityMapConfig.Instance.GetBuildingSkin(level.id, level.buildLevel, FirstVersion);
        BuildingIcon.SetNativeSize();
        var fit = pictureRoom / (BuildingIcon.Box.Size * new Vector2(1, BuildingIcon.Sprite?.FilledHeight() ?? 1));
        BuildingIcon.Node.LocalScale = new(MathF.Min(vo.tableBuilding.BuildingLisIconScale, MathF.Min(fit.X, fit.Y)));
        PlotSize.Text = string.Join('x', vo.tableBuilding.spaceArea);
        BuildingIcon.Material = locked ? UIGray.GetGrayMat() : null;
        BuildingName.Text = level.buildingName;
        UnLockTip.Text = vo._UnLockTip;
        BuildingLevel.Active = !decorates && vo.isAlReadyBuild;
        BuildingLevelValue.Text = $"Lv.{level.buildLevel}";
        Shade.Active = locked;
        HaveNum.Text = decorates ? $"{vo.BuildingNum}/{vo.tableBuilding.HaveMaxNum}" : "";
        AttributeItem1.Active = !locked && (vo._BuildType == BuildType.BuildBusiness || IsSteelWorks);
        ShowButtons(locked, decorates);
        OtherAttribut.Text = "";
        if (AttributeItem1.Active) ShowYield(level);
        else if (!locked) OtherAttribut.Text = decorates ? Bonuses() : Service();
    }

    bool IsSteelWorks => vo.tableBuilding.id == BuildingID_106;

    void ShowYield(TableBuildingLevel level)
    {
        var item = BagConfig.Instance.GetConfig(IsSteelWorks ? level.ProductId : MoneyItems.SeaCoins);
        icon1.Sprite = item.GetSprite();
        CostDes1.Text = Promised(IsSteelWorks ? item.name : vo.isAlReadyBuild ? "挣钱能力" : "基础挣钱");
        CostValue1.Text = Promised(IsSteelWorks ? $"{BuildingYield.Product(level)}/分钟" : $"{BuildingYield.Money(level)}/分钟");
    }

    string Promised(string text) => vo.isAlReadyBuild ? text : string.Format(Promise, text);

    /// <summary>What the island's own works are good for; the garage names its latest mount.</summary>
    string Service()
    {
        string use = vo.tableBuilding.buildingDesc;
        // Above a button there is room for its first sentence.
        if (HasButton) use = use.Split('。')[0];
        if (vo.tableBuilding.id != BuildingID_206) return Promised(use);
        int mount = 0;
        for (int level = vo._tableBuildingLevel.buildLevel; level > 0 && mount == 0; level--)
            mount = CityMapConfig.Instance.GetBuildingLevelTableData(BuildingID_206, level).UnLockCarID;
        return Promised((vo.isAlReadyBuild ? "已解锁：" : "可解锁：") + TableDataManager.GetById<TableRide>(mount, false)?.name);
    }

    /// <summary>What all copies together give the heroes, or what the first one would.</summary>
    string Bonuses()
    {
        var bonus = DecorationRules.BonusOf(vo.tableBuilding, vo._BuildDataVo?.pStar ?? 0).Times(Math.Max(1, vo.BuildingNum));
        var text = bonus.Life == 0 ? $"勇士攻击+{bonus.Attack}" : bonus.Attack == 0 ? $"勇士生命+{bonus.Life}" : $"勇士攻击+{bonus.Attack} 生命+{bonus.Life}";
        if (bonus.AttackPercent != 0) text += $"\n勇士攻击+{bonus.AttackPercent}%";
        if (bonus.LifePercent != 0) text += $"\n勇士生命+{bonus.LifePercent}%";
        return Promised(text);
    }

    // ---- What can be done ----

    bool HasButton => btnBuild.Node.Active || btnGo.Node.Active || btnUpLevel.Node.Active || btnUpStar.Node.Active;

    void ShowButtons(bool locked, bool decorates)
    {
        bool more = decorates ? vo.BuildingNum < vo.tableBuilding.HaveMaxNum : !vo.isAlReadyBuild && !locked;
        btnBuild.Node.Active = more && vo.isCanBuild;
        var first = CityMapConfig.Instance.GetBuildingLevelTableData(vo.tableBuilding.id, 1);
        btnBuild.AvailableAtPrice((first.buildItemId, first.buildItemNum));
        btnGo.Node.Active = more && !vo.isCanBuild;
        BuildNewIcon.Active = btnBuild.Node.Active && (!decorates || LCModel.Instance.LevelAllowsAnother(vo._BuildType));
        btnUpLevel.Node.Active = vo.isCanUpLevel;
        btnUpStar.Node.Active = vo.isCanUpStar && !btnBuild.Node.Active;
        ItemBtn.Enabled = vo._BuildDataVo != null;
        GoOn.Active = ItemBtn.Enabled && !HasButton;

        int cost = vo._tableBuildingLevel.buildItemId;
        BuildCost.Active = MissingCost.Active = cost > 0;
        if (cost > 0) BuildCostItemIcon.Sprite = MissingItemIcon.Sprite = SpriteManager.GetItem(cost);
        BuildCostItemNum.Text = NumberUtil.NumberToString(vo._tableBuildingLevel.buildItemNum, 0, "f2");
        MissingItemNum.Text = $"{NumberUtil.Short(BagConfig.Instance.GetItemNum(cost))}/{BuildCostItemNum.Text}";

        // A press means the building that it began on: by the release the card may show another.
        var (building, own) = (vo.tableBuilding, vo._BuildDataVo);
        btnBuild.onClick = btnGo.onClick = () => EventManager.TriggerEvent(EventName.EVENT_REQUSET_BUILDING, building);
        btnUpLevel.onClick = btnUpStar.onClick = ItemBtn.onClick = () => OpenBuilding(own);
    }

    static void OpenBuilding(LCCityBuildingVo own)
    {
        UIManager.Instance.ClosePage(nameof(MainUIBuildingUI));
        MainCityDragCtrl.Instance.FocusBuildingThenOpenPage(new(own, isOpenBagPage: true), FocusTime);
    }
}
