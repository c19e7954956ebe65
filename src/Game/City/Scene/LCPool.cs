using static Yunfan.Game.LCBasicConfigVo;

namespace Yunfan.Game;

/// <summary>
/// The things of one shown city that are not in use. They are made from templates of the resource table, never destroyed, and the last one
/// given back is the next one handed out.
/// </summary>
public sealed class LCPool(LCCityCtrl city)
{
    readonly AssetPoolHelper _assetPoolHelper = new();

    static ResourcesInfo Templates => LCConfig.Instance.pBasicConfig.pResourcesInfo;

    public LCCellFloorItem GetCellFloorFromPool() => Take<LCCellFloorItem>(Templates.pCellFloor, city.pTsfParentCell);
    public LCCellBorderItem GetCellBorderFromPool() => Take<LCCellBorderItem>(Templates.pCellBorder, city.pTsfParentBorder);
    public LCGridRoadItem GetGridRoadFromPool() => Take<LCGridRoadItem>(Templates.pGridRoad, city.pTsfParentRoad);
    public LCBuildingBasicItem GetBuildingBasicItemFromPool() => Take<LCBuildingBasicItem>(Templates.pBuildingBasic, city.pTsfParentBuilding);
    public LCBeautyStoneItem GetBeautyStoneItemFromPool() => Take<LCBeautyStoneItem>(Templates.pBeautyStone, city.pTsfParentBeautyStone);

    T Take<T>(int resID, Node parent) where T : LCItem, new()
    {
        bool made = _assetPoolHelper.GetObjFromPool(resID, parent, parent, out T item);
        if (!item) throw new InvalidOperationException($"The city's template {resID} ({typeof(T).Name}) is missing");
        if (made)
        {
            item._lcPool = this;
            item.OnInit();
        }
        item.Node.LocalRotation = 0;
        item.Reset();
        return item;
    }

    public void Save(LCItem item) => SaveObjToPool(item?.Node);

    /// <summary>Any other thing, by its template.</summary>
    public T GetMiscObjFromPool<T>(int resID) where T : Component, new()
    {
        _assetPoolHelper.GetObjFromPool(resID, city.pTsfMisc, city.pTsfMisc, out T component);
        return component;
    }

    public void SaveObjToPool(Node obj) => _assetPoolHelper.SaveObjToPool(obj);
}
