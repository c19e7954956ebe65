using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Decorations of the map, wherever their ground is still free.</summary>
public class LCModuleBeautyStoneBasic() : LCModule<LCModuleBeautyStoneBasic>(E_ModuleType.beautyStone)
{
    readonly Dictionary<Vector2Int, LCBeautyStoneItem> _itemDic = [];

    public IEnumerable<LCBeautyStoneItem> pItems => _itemDic.Values;

    protected override void Rebuild()
    {
        Clear();
        if (_cityVo.GetMapSo() is not { } map) return;
        for (int i = 0; i < map.GetBeautyGridCount(); i++)
        {
            var coord = map.GetBeautyGridCoord(i);
            if (_itemDic.ContainsKey(coord) || _cityVo.GetGridType(coord) != E_GridType.empty) continue;
            if (SpriteManager.GetCityBeauty(map.GetBeautyID(i), out int space) is not { } sprite
                || !_cityVo.IsCanPlaceBeautyItem(coord, space)) continue;
            var stone = _itemDic[coord] = Pool.GetBeautyStoneItemFromPool();
            stone.SetData(_cityVo.pBasicSortingOrder, coord, _cityVo, sprite);
            stone.Node.Active = pIsEnable;
        }
    }

    protected override void UpdateEnableState()
    {
        foreach (var stone in _itemDic.Values) stone.Node.Active = pIsEnable;
    }

    public override void Clear()
    {
        foreach (var stone in _itemDic.Values) stone.Release();
        _itemDic.Clear();
    }
}
