using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The labels of the player's buildings. Others find here the building that they are looking for.</summary>
public class LCModuleBuildingUI() : LCModuleBuildingLabels<LCModuleBuildingUI, LCBuildingUIItem>(E_ModuleType.buildingUI)
{
    protected override LCBuildingUIItem Make(LCCityBuildingVo building)
    {
        var label = Pool.GetBuildingUIItemFromPool(building.GetBuildingTypeTableData());
        label.SetData(_cityVo, building);
        return label;
    }

    protected override void Refresh(LCBuildingUIItem label) => label.UpdateData();

    public override void Tick(float time, float dt)
    {
        if (!pIsEnable) return;
        foreach (var label in _uiItemDic.Values) label.OnTick();
    }

    public void UpdateAllBuildingUIItem()
    {
        foreach (var label in _uiItemDic.Values) label.UpdateData();
    }

    /// <summary>The bag has changed: refreshes the buildings that look at one of these items.</summary>
    public void UpdateBuildingUIItemByItemIDSet(HashSet<int> items)
    {
        if (items is not { Count: > 0 }) return;
        foreach (var label in _uiItemDic.Values)
            if (label.pData.GetBuildingTableData()?.RedPointItemLis?.Any(items.Contains) == true) label.UpdateData();
    }

    // ---- Finding one ----

    LCBuildingUIItem First(Func<LCBuildingUIItem, bool> wanted) => _uiItemDic.Values.FirstOrDefault(wanted);
    public IEnumerable<LCBuildingUIItem> Shops => _uiItemDic.Values.Where(static l => l.GetBuildingType() == BuildType.BuildBusiness);

    public LCBuildingUIItem GetBuildingCanGetAward() => First(static l => l.IsHadReward());
    /// <summary>A shop with something to collect; without one, the last shop.</summary>
    public LCBuildingUIItem GetBusinessCanGetFirstGetAward() => Shops.FirstOrDefault(static l => l.IsHadReward()) ?? Shops.LastOrDefault();
    public LCBuildingUIItem GetBuildingCanUpLevelByBuildingType(BuildType type) => First(l => l.GetBuildingType() == type && l.pData.pLevel == 1);
    public LCBuildingUIItem GetBuildingByBuildingID(int configID) => First(l => l.GetBuildingID() == configID);
    public LCBuildingUIItem GetGov() => GetBuildingByBuildingID(BuildingID_201);
    public LCBuildingUIItem GetPerson() => GetBuildingByBuildingID(BuildingID_202);
    public LCBuildingUIItem GetBestBusinessBuildingHaveNoMaster() => Shops.MaxBy(static l => (l.pData.GetRank(), l.pData.pStar, l.pData.pLevel));
}
