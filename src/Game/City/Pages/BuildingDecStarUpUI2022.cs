namespace Yunfan.Game;

public class BuildingDecStarUpUI2022View : BuildingPageView
{
    public MiscStars BuildingStar;
    public ButtonScaler btn_UpStar, CostItemIcon;
    public Node MaxLevelObj, OtherArea, Window;
    public Label ItemName, PersonAttackValue, PersonLifeValue, OtherAttributeValue1, OtherAttributeValue2;
}

/// <summary>Sceneries and landmarks: they rise by stars, which raise the heroes.</summary>
public class BuildingDecStarUpUI2022 : BuildingPage<BuildingDecStarUpUI2022View>
{
    const float HeightWithRates = 536, HeightWithoutRates = 460;

    TableBuildingStarNew _tableBuildingStarNext;
    bool isMaxStar;

    static CityMapConfig Config => CityMapConfig.Instance;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btn_UpStar.onClick = RaiseStar;
        view.CostItemIcon.onClick = ShowCostItem;
        Listen(EventName.EVEVT_BUILD_UP_STAR, Take);
        Listen(EventName.EVENT_CHARACTER_BAG, _ => ShowCost());
    }

    protected override void Refresh()
    {
        base.Refresh();
        int id = _buildDataVo.pConfigID;
        var star = Config.GetBuildingStarTableData(id, _buildDataVo.pStar);
        _tableBuildingStarNext = Config.GetBuildingStarTableData(id, _buildDataVo.pStar + 1);
        isMaxStar = _buildDataVo.pStar >= Config.GetBuildingMaxStar(id);
        view.btn_UpStar.Node.Active = !isMaxStar;
        view.MaxLevelObj.Active = isMaxStar;
        view.BuildingName.Text = star.buildingName;
        view.BuildingStar.SetStar(_buildDataVo.pStar);
        ShowCost();
        var bonus = DecorationRules.BonusOf(_buildDataVo.GetBuildingTableData(), _buildDataVo.pStar);
        (view.PersonAttackValue.Text, view.PersonLifeValue.Text) = ($"+{bonus.Attack}", $"+{bonus.Life}");
        ShowRates(bonus.AttackPercent, bonus.LifePercent);
    }

    void ShowCost()
    {
        var next = _tableBuildingStarNext;
        view.CostItemIcon.Get<Image>().Sprite = SpriteManager.GetItem(next.buildCostItemId);
        var cost = $"{BagConfig.Instance.GetConfig(next.buildCostItemId)?.name}x{next.buildCostItemNum}";
        view.btn_UpStar.Available = CanPay;
        view.ItemName.Text = CanPay ? cost : $"<color=#ff0000>{cost}</color>";
    }

    bool CanPay => BagConfig.Instance.GetItemNum(_tableBuildingStarNext.buildCostItemId) >= _tableBuildingStarNext.buildCostItemNum;

    void ShowRates(float attack, float life)
    {
        List<string> rates = [];
        if (attack != 0) rates.Add($"攻击+{attack}%");
        if (life != 0) rates.Add($"生命+{life}%");
        view.OtherArea.Active = rates.Count > 0;
        view.Window.Box.Height = view.OtherArea.Active ? HeightWithRates : HeightWithoutRates;
        Show(view.OtherAttributeValue1, 0);
        Show(view.OtherAttributeValue2, 1);

        void Show(Label label, int row)
        {
            label.Node.Parent.Active = row < rates.Count;
            label.Text = row < rates.Count ? rates[row] : "";
        }
    }

    void RaiseStar()
    {
        if (isMaxStar) TipsUIManager.Instance.Show("已升至最高星");
        else if (!CanPay) AccessUI.Open(_tableBuildingStarNext.buildCostItemId);
        else LCPlayerSystem.Instance.PromoteBuildStar(_buildDataVo.pObjID);
    }

    void ShowCostItem()
    {
        if (_tableBuildingStarNext is { buildCostItemId: > 0 and var item }) ItemTipsUIManager.Instance.Show(item);
    }
}
