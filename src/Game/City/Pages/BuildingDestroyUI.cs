namespace Yunfan.Game;

public class BuildingDestroyUIView : UIViewBase
{
    public ButtonScaler btn_Close, btnCancel, btnConfirm;
    public Label buildingName, BuildCostNum1, BuildCostNum2;
    public Image Icon1, Icon2;
}

/// <summary>Asks before a decoration, scenery or landmark is sold, and says what comes back for it.</summary>
public class BuildingDestroyUI : UIPageRelateView<BuildingDestroyUIView>
{
    LCCityBuildingVo _buildDataVo;

    public override bool IsCanOpen(object[] args) => args is [LCCityBuildingVo, ..];

    public override void OnShow(object[] args)
    {
        if (args is [LCCityBuildingVo building, ..]) _buildDataVo = building;
        CloseBy(view.btn_Close, view.btnCancel);
        view.btnConfirm.onClick = Sell;
        view.buildingName.Text = $"出售{_buildDataVo.GetBuildingLevelConfigVo().pTableData.buildingName}将会获得";

        var items = ListPool<ItemInfo>.Get();
        StrParser.ParseStrToItemInfoList(ReturnedItems(), items);
        Show(view.Icon1, view.BuildCostNum1, items.ElementAtOrDefault(0));
        Show(view.Icon2, view.BuildCostNum2, items.ElementAtOrDefault(1));
        ListPool<ItemInfo>.Release(items);
    }

    /// <summary>Other types cannot be sold and give nothing.</summary>
    string ReturnedItems() => _buildDataVo.GetBuildingType() switch
    {
        BuildType.BuildScen or BuildType.BuildSymb =>
            CityMapConfig.Instance.GetBuildingStarTableData(_buildDataVo.pConfigID, _buildDataVo.pStar).DestroyItemList,
        BuildType.BuildDec => _buildDataVo.GetBuildingTableData().DestroyItemList,
        _ => "",
    };

    // Icon and count stand in a slot; the row centres the slots that are left.
    static void Show(Image icon, Label count, ItemInfo item)
    {
        count.Node.Parent.Active = item != null;
        if (item == null) return;
        icon.Sprite = SpriteManager.GetItem(item.id);
        count.Text = item.num.ToString();
    }

    void Sell()
    {
        LCPlayerSystem.Instance.SendBuildBroken(_buildDataVo.pObjID);
        foreach (var page in new[] { ID, nameof(BuildingDecDetailUI2022), nameof(BuildingDecStarUpUI2022) })
            UIManager.Instance.ClosePage(page);
    }
}
