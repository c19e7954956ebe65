using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Smoke, water and light on buildings.</summary>
public class LCModuleBuildingEffect() : LCModule<LCModuleBuildingEffect>(E_ModuleType.buildingEffect)
{
    readonly Dictionary<int, LCBuildingEffectGroupHelper> _buildingEffectGroupDic = [];

    protected override void Rebuild()
    {
        foreach (var (id, group) in _buildingEffectGroupDic)
            if (!group.IsValid()) Remove(id);
        foreach (var building in _cityVo.pBuildings)
        {
            if (building.pServerState != E_CityBuildingServerState.inScene) continue;
            if (_buildingEffectGroupDic.TryGetValue(building.pObjID, out var group)) group.UpdateData(pIsEnable);
            else (_buildingEffectGroupDic[building.pObjID] = LCBuildingEffectGroupHelper.Get()).SetData(Pool, _cityVo, building, pIsEnable);
        }
    }

    void Remove(int objID)
    {
        if (_buildingEffectGroupDic.Remove(objID, out var group)) group.Release();
    }

    /// <summary>The stage has changed, or effects were switched on or off.</summary>
    public void TryRefreshBuildingEffectShowState()
    {
        foreach (var group in _buildingEffectGroupDic.Values) group.RefreshShowState(pIsEnable);
    }

    protected override void UpdateEnableState() => TryRefreshBuildingEffectShowState();

    public LCBuildingEffectGroupHelper GetEffectGroupHelper(int buildingObjID) => _buildingEffectGroupDic.GetValueOrDefault(buildingObjID);

    public override void Clear()
    {
        foreach (int id in _buildingEffectGroupDic.Keys) Remove(id);
    }
}
