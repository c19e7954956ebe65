using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The buildings that stand. An island without a city hall shows only the ruin of one.</summary>
public class LCModuleBuildingBasic() : LCModule<LCModuleBuildingBasic>(E_ModuleType.buildingBasic)
{
    const int RuinSpace = 4;

    readonly Dictionary<int, LCBuildingBasicItem> _buildingItemDic = [];
    readonly List<int> _willRemoveBuildingObjIDList = [];
    LCCityBuildingVo _creatingBuildingVo;
    bool _bShow = true, _lastJustShowFragGovBecauseGov;

    public IReadOnlyDictionary<int, LCBuildingBasicItem> pBuildingItemDic => _buildingItemDic;
    public LCBuildingBasicItem pFakeGovItem { get; private set; }

    static int RuinGrid => CityMapConfig.Instance.pBasicConfigVo.pBasicInfo.pOldGovGridID;
    /// <summary>Of a city that has not come yet, not even the ground is known.</summary>
    bool IsRuin => RuinGrid >= 0 && RuinGrid < _cityVo.pGridNum && !_cityVo.IsHasGov();

    protected override void OnReset()
    {
        base.OnReset();
        (_lastJustShowFragGovBecauseGov, _creatingBuildingVo, _bShow) = (false, null, true);
    }

    protected override bool NeedsRebuild() => base.NeedsRebuild() || IsRuin != _lastJustShowFragGovBecauseGov;
    // Behind the ruin the buildings are still due.
    protected override bool ClearsOwnFlag => !_lastJustShowFragGovBecauseGov;

    protected override void Rebuild()
    {
        foreach (var (id, item) in _buildingItemDic)
            if (!item.IsBuildingVoValid() || !item.GetData().IsShowInModuleBuildingBasic()) _willRemoveBuildingObjIDList.Add(id);
        foreach (int id in _willRemoveBuildingObjIDList) Remove(id);
        _willRemoveBuildingObjIDList.Clear();
        pFakeGovItem?.Release();
        pFakeGovItem = null;

        _lastJustShowFragGovBecauseGov = IsRuin;
        if (_lastJustShowFragGovBecauseGov)
        {
            pFakeGovItem = Pool.GetBuildingBasicItemFromPool();
            pFakeGovItem.SetDataSpecific(_cityVo.pBasicSortingOrder, _cityVo, BuildingID_201, 1, 0, RuinGrid, RuinSpace);
            pFakeGovItem.SetBuildingActive(_bShow);
            return;
        }
        foreach (var building in _cityVo.pBuildings)
        {
            if (!building.IsShowInModuleBuildingBasic()) continue;
            if (_buildingItemDic.TryGetValue(building.pObjID, out var item)) item.UpdateData();
            else Add(building);
        }
    }

    void Add(LCCityBuildingVo building)
    {
        var item = _buildingItemDic[building.pObjID] = Pool.GetBuildingBasicItemFromPool();
        item.SetData(_cityVo.pBasicSortingOrder, _cityVo, building);
        item.SetBuildingActive(IsShown(building));
        if (_cityVo.pPlayerCity && building.GetBuildingTableData() is { npcCount: > 0 } row)
            RoadSystem.Instance.CreateNpcs(building.pObjID, row.npcCount, row.npcs);
    }

    void Remove(int objID)
    {
        if (!_buildingItemDic.Remove(objID, out var item)) return;
        if (_cityVo.pPlayerCity) RoadSystem.Instance.DeleteNpcs(objID);
        item.Release();
    }

    public override void Clear()
    {
        foreach (int id in _buildingItemDic.Keys.ToList()) Remove(id);
        pFakeGovItem?.Release();
        pFakeGovItem = null;
    }

    /// <summary>Hides all buildings, but for those that a building to be placed could take the place of; or shows them again.</summary>
    public void ShowBuilding(bool bShow, LCCityBuildingVo createBuildingVo)
    {
        (_bShow, _creatingBuildingVo) = (bShow, createBuildingVo);
        foreach (var item in _buildingItemDic.Values) item.SetBuildingActive(IsShown(item.GetData()));
        pFakeGovItem?.SetBuildingActive(bShow);
    }

    bool IsShown(LCCityBuildingVo building) => _bShow || LCConfig.IsShowBuildingWhenCreate(building, _creatingBuildingVo);

    public LCBuildingBasicItem GetBuildingBasicItem(int objID) => _buildingItemDic.GetValueOrDefault(objID);
    public LCBuildingBasicItem GetBuildingItemByGridCoord(Vector2Int gridCoord) =>
        GetBuildingBasicItem(_cityVo.GetBuidlingVoByGridCoord(gridCoord)?.pObjID ?? 0);

    public override string GetDebugInfo()
    {
        string Lines(Func<LCCityBuildingVo, bool> wanted) =>
            string.Concat(_cityVo.pBuildings.Where(wanted).Select(static b => $"{b.GetBuildingName()}: {b.pObjID} ({b.pConfigID})\n"));
        return $"建筑背包: 唯一ID （模板ID）\n{Lines(static b => b.IsServerStateInPack())}城市: 唯一ID （模板ID）\n{Lines(static b => b.IsServerStateInScene())}";
    }
}
