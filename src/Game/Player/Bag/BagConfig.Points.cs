namespace Yunfan.Game;

// What in the bag waits to be used. An item's row says from which count on it does.
public partial class BagConfig
{
    const int OnTabs = 1;

    bool _hasCropSeedCache, _cropSeedDirty = true;

    public bool IsItemCanUseRedPoint(ItemVo item) => IsLevelGift(item, out bool ready) ? ready : HasEnough(item);
    public bool IsItemHaveRedPoint(ItemVo item) =>
        IsLevelGift(item, out bool ready) ? ready : HasEnough(item) && item.Config.redPointTypeKV.Key == OnTabs;
    public bool IsItemCanUse(ItemVo item) => IsItemCanUseRedPoint(item);

    static bool HasEnough(ItemVo item) => item.Config.redPointTypeKV.Value is not 0 and var least && item.num >= least;

    /// <summary>This gift opens again and again, at ever higher levels of the city.</summary>
    static bool IsLevelGift(ItemVo item, out bool ready)
    {
        bool isGift = item.config.id == ItemIds.LevelGift;
        var next = isGift ? TableDataManager.GetAll<TableHundredDrawGift>().Find(r => r.level > item.lastOpenLevel) : null;
        ready = next != null && UserDataModel.Instance.Level >= next.level;
        return isGift;
    }

    public bool IsAllItemHaveCanUse() => GetBagItemListByIndex(0).Exists(IsItemHaveRedPoint);
    public bool IsPersonHaveCanUse() => GetBagItemListByIndex(1).Exists(IsItemHaveRedPoint);
    public bool IsCarHaveCanUse() => GetBagItemListByIndex(2).Exists(IsItemHaveRedPoint);
    public bool IsGoodsHaveCanUse() => GetBagItemListByIndex(3).Exists(IsItemHaveRedPoint);

    /// <summary>Some stack, of one tab or with -1 of the whole bag, suffices for a use.</summary>
    public bool SuggestBagPoint(int tabIndex) => (tabIndex >= 0 ? GetBagItemListByIndex(tabIndex) : GetItemList())
        .Exists(i => i.Config.itemUseVo is { } use && i.num >= use.tableData.useUpNum);

    public bool IsHasCropSeed()
    {
        if (!_cropSeedDirty) return _hasCropSeedCache;
        _cropSeedDirty = false;
        var crops = TableDataManager.GetAll<TableNWCrops>() ?? [];
        return _hasCropSeedCache = crops.Exists(r => r.ProudceTime > 0 && r.GrowthTime > 0 && GetItemNum(r.id) > 0);
    }
}
