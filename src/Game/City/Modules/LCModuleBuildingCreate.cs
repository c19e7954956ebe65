using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Places buildings.</summary>
public class LCModuleBuildingCreate() : LCModule<LCModuleBuildingCreate>(E_ModuleType.buildingCreate)
{
    protected override bool ClearsOwnFlag => false;

    /// <summary>The first grid on which the building would fit; -1 when it fits nowhere.</summary>
    public int GetCanBuildingGridID(LCCityBuildingVo buildingVo)
    {
        if (buildingVo?.GetBuildingTableData()?.spaceArea is not [var width, var depth, ..]) return -1;
        for (int id = 0; id < _cityVo.pGridNum; id++)
            if (_cityVo.IsFree(_cityVo.GetGridCoordByGridID(id), width, depth)) return id;
        return -1;
    }
}
