using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Gives every building that the city shows a label of some kind.</summary>
public abstract class LCModuleBuildingLabels<T, TItem>(E_ModuleType type) : LCModule<T>(type)
    where T : LCModuleBuildingLabels<T, TItem>, new() where TItem : LCItem
{
    protected readonly Dictionary<int, TItem> _uiItemDic = [];

    protected abstract TItem Make(LCCityBuildingVo building);
    protected abstract void Refresh(TItem label);

    public TItem GetItem(int objID) => _uiItemDic.GetValueOrDefault(objID);

    protected override bool ClearsOwnFlag => false;

    protected override void Rebuild()
    {
        var buildings = Sibling<LCModuleBuildingBasic>()?.pBuildingItemDic;
        foreach (int id in _uiItemDic.Keys)
            if (buildings?.ContainsKey(id) != true) Remove(id);
        foreach (var (id, building) in buildings ?? new Dictionary<int, LCBuildingBasicItem>())
        {
            if (_uiItemDic.TryGetValue(id, out var label)) Refresh(label);
            else label = _uiItemDic[id] = Make(building.GetData());
            label.Node.Active = pIsEnable;
        }
    }

    void Remove(int objID)
    {
        if (_uiItemDic.Remove(objID, out var label)) label.Release();
    }

    protected override void UpdateEnableState()
    {
        foreach (var label in _uiItemDic.Values) label.Node.Active = pIsEnable;
    }

    public override void Clear()
    {
        foreach (int id in _uiItemDic.Keys) Remove(id);
    }
}

/// <summary>The labels of a visited city.</summary>
public class LCModuleBuildingOtherCitySimpleUI()
    : LCModuleBuildingLabels<LCModuleBuildingOtherCitySimpleUI, LCBuildingOtherCitySimpleUIItem>(E_ModuleType.buildingOtherCitySimpleUI)
{
    protected override LCBuildingOtherCitySimpleUIItem Make(LCCityBuildingVo building)
    {
        var label = Pool.GetBuildingOtherCitySimpleUIItemFromPool();
        label.SetData(_cityVo, building);
        return label;
    }

    protected override void Refresh(LCBuildingOtherCitySimpleUIItem label) => label.UpdateData();
}
