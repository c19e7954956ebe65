using static Yunfan.Game.LCBasicConfigVo;

namespace Yunfan.Game;

/// <summary>
/// The things of one shown city that are not in use. They are made from templates of the resource table, never destroyed, and the last one
/// given back is the next one handed out.
/// </summary>
public sealed class LCPool(LCCityCtrl city)
{
    const float LabelScale = .01f;

    readonly AssetPoolHelper _assetPoolHelper = new();
    readonly Dictionary<int, Stack<LCBuildingEffectItem>> _buildingEffectItemPoolDic = [];
    readonly Stack<Label> _floorDebugTextPool = [];

    static ResourcesInfo Templates => LCConfig.Instance.pBasicConfig.pResourcesInfo;

    public LCCellFloorItem GetCellFloorFromPool() => Take<LCCellFloorItem>(Templates.pCellFloor, city.pTsfParentCell);
    public LCCellBorderItem GetCellBorderFromPool() => Take<LCCellBorderItem>(Templates.pCellBorder, city.pTsfParentBorder);
    public LCGridRoadItem GetGridRoadFromPool() => Take<LCGridRoadItem>(Templates.pGridRoad, city.pTsfParentRoad);
    public LCBuildingBasicItem GetBuildingBasicItemFromPool() => Take<LCBuildingBasicItem>(Templates.pBuildingBasic, city.pTsfParentBuilding);
    public LCBeautyStoneItem GetBeautyStoneItemFromPool() => Take<LCBeautyStoneItem>(Templates.pBeautyStone, city.pTsfParentBeautyStone);

    public LCCellGridItem GetCellGridItemFromPool() => Take<LCCellGridItem>(Templates.pCellGrid, city.pTsfBuildingCreate);
    public LCBuildingCreateItem GetBuildingCreateItemFromPool() => Take<LCBuildingCreateItem>(Templates.pBuildingCreateItem, city.pTsfBuildingCreate);

    public LCCellFloorCollider GetCellColliderFromPool() => Take<LCCellFloorCollider>(Templates.pCellCollider, city.pTsfCollider);
    public SeaIslandCellItem GetSeaIslandCellItemFromPool() =>
        Take<SeaIslandCellItem>(SeaConfig.Basic.pNPCIslandInfo.pBasicInfo.pCellResID, city.pTsfParentCell);
    public LCCarnivalNPCItem GetCarnivalNPCItemFromPool(int resID) => Take<LCCarnivalNPCItem>(resID, city.pTsfNPCRoot);

    public LCBuildingOtherCitySimpleUIItem GetBuildingOtherCitySimpleUIItemFromPool() =>
        Take<LCBuildingOtherCitySimpleUIItem>(Templates.pBuildingOtherCitySimpleUIItem, city.pTsfBuildingUI);

    /// <summary>A label for a building of this type. A type without a template has one without anything on it.</summary>
    public LCBuildingUIItem GetBuildingUIItemFromPool(TableBuildingType type) =>
        Take<LCBuildingUIItem>(type?.buildingUIItemResID > 0 ? type.buildingUIItemResID : PREFAB_NOTHING_RES_ID, city.pTsfBuildingUI);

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

    /// <summary>A holder for this effect, with the effect in it.</summary>
    public LCBuildingEffectItem GetBuildingEffectItem(int resID)
    {
        if (_buildingEffectItemPoolDic.TryGetValue(resID, out var pool)
            && pool.TryPop(out var item)) item.Node.LocalScale = System.Numerics.Vector3.One;
        else
        {
            item = new Node("LCBuildingEffectItem_" + resID, city.pTsfMisc).Add<LCBuildingEffectItem>();
            item._lcPool = this;
            item.Init(resID);
        }
        return item;
    }

    public void SaveBuildingEffectItem(LCBuildingEffectItem item)
    {
        item.Node.Active = false;
        if (!_buildingEffectItemPoolDic.TryGetValue(item.GetResID(), out var pool)) _buildingEffectItemPoolDic[item.GetResID()] = pool = new();
        pool.Push(item);
    }

    public Label GetFloorDebugTextFromPool()
    {
        if (!_floorDebugTextPool.TryPop(out var label))
            label = SimpleUIHelper.AddTextComponent(
                new Node("floorTextDebug", city.pTsfParentCellDebug) { LocalScale = new(LabelScale, LabelScale, 1) }, fontSize: 30);
        label.Node.Active = true;
        return label;
    }

    public void SaveFloorDebugTextToPool(Label label)
    {
        label.Node.Active = false;
        _floorDebugTextPool.Push(label);
    }

    public SortingGroup GetBorderEffectFromPool(int resID)
    {
        _assetPoolHelper.GetObjFromPool(resID, city.pTsfParentBorderEffect, city.pTsfParentBorderEffect, out SortingGroup effect);
        return effect;
    }

    /// <summary>Any other thing, by its template.</summary>
    public T GetMiscObjFromPool<T>(int resID) where T : Component, new()
    {
        _assetPoolHelper.GetObjFromPool(resID, city.pTsfMisc, city.pTsfMisc, out T component);
        return component;
    }

    public void SaveObjToPool(Node obj) => _assetPoolHelper.SaveObjToPool(obj);
}
