using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The city's part of the home scene: cities in use and at rest, the water and the sky.</summary>
public class LCMainCtrl : Component
{
    public Node _tsfRecycleRoot, _tsfLootRoot, _tsfWater, _tsfSky;

    readonly Stack<LCCityCtrl> _cityCtrlPool = [];
    readonly AssetPoolHelper _lootPool = new();

    /// <summary>Null outside the home scene.</summary>
    public static LCMainCtrl Instance { get; private set; }

    protected override void OnCreated() => Instance = this;

    protected override void OnDisposed()
    {
        if (Instance == this) Instance = null;
    }

    public LCCityCtrl CreateCity(LCCityVo cityVo, IEnumerable<E_ModuleType> initModuleType = null)
    {
        var city = GetCityCtrlFromPool();
        city.SetData(cityVo, initModuleType);
        return city;
    }

    public LCCityCtrl GetCityCtrlFromPool()
    {
        if (!_cityCtrlPool.TryPop(out var city))
        {
            var node = AssetSystem.Instance.LoadAndInstanceAsset<Node>(LCConfig.Instance.pBasicConfig.pResourcesInfo.pCityCtrl);
            node.SetParent(_tsfRecycleRoot);
            city = node.Get<LCCityCtrl>();
            city.Init(this);
        }
        (city.Node.LocalPosition, city.Node.LocalRotation, city.Node.LocalScale) = (default, 0, System.Numerics.Vector3.One);
        city.Node.Active = true;
        city.Reset();
        return city;
    }

    public void SaveCityToPool(LCCityCtrl city)
    {
        if (!city) return;
        city.Node.Active = false;
        _cityCtrlPool.Push(city);
    }

    public LootItemCtrl GetLootItemFromPool()
    {
        _lootPool.GetObjFromPool(LootConfig.Instance.pBasicConfig.pRes.pItem, _tsfLootRoot, _tsfLootRoot, out LootItemCtrl item);
        return item;
    }

    public void SaveLootItemToPool(LootItemCtrl item)
    {
        item.Clear();
        _lootPool.SaveObjToPool(item.Node);
    }

    public Node GetTsfWater() => _tsfWater;
    public void SetWaterEnable(bool bEnable) => _tsfWater.Active = bEnable;
    public void SetSkyEnable(bool bEnable) => _tsfSky.Active = bEnable;
}
