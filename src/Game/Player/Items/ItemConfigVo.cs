namespace Yunfan.Game;

/// <summary>An item of the catalogue.</summary>
public class ItemConfigVo : ConfigVo
{
    public TableItemTypeEnum type;
    public int subType, initRank, pConfigStarNum;
    public TableItems tableData;
    /// <summary>What using the item gives; null for items that cannot be used.</summary>
    public ItemUseVo itemUseVo;
    public readonly List<ItemInfo> sellPriceItemList = [], resolvePriceItemList = [];
    /// <summary>What decides about the item's red point in the bag.</summary>
    public (int Key, long Value) redPointTypeKV;

    TablePersonEquip equip;

    public virtual void FullData(TableItems row)
    {
        tableData = row;
        (id, name) = (row.id, row.itemName ?? "");
        des = StrParser.Unescape(row.desc ?? "");
        type = (TableItemTypeEnum)row.itemType;
        subType = row.subType;
        initRank = row.rank;
        iconId = row.iconId ?? "";
        pConfigStarNum = row.starNum;
        StrParser.ParseStrToItemInfoList(row.sellGetItem, sellPriceItemList);
        StrParser.ParseStrToItemInfoList(row.resolveGetItem, resolvePriceItemList);
        if (row.redPointType?.Split('|') is [var key, var value])
            redPointTypeKV = (int.TryParse(key, out int k) ? k : 0, long.TryParse(value, out long v) ? v : 0);
    }

    public void SetItemUseVo(ItemUseVo use) => itemUseVo = use;

    public virtual Sprite GetSprite() => SpriteManager.GetItem(iconId);

    /// <summary>For large places: a building shows its own picture there. In a cell the sky above its roof would leave it tiny.</summary>
    public Sprite GetLargeSprite() => BuildingSprite() ?? GetSprite();

    Sprite BuildingSprite() => type == TableItemTypeEnum.buildingItem && CityMapConfig.Instance.GetBuildingLevelTableData(subType, 1) is { } level
        ? SpriteManager.GetBuildingIcon(level.buildSkin, 1) : null;

    public TablePersonEquip GetEquipTab() => equip ??= TableDataManager.GetById<TablePersonEquip>((int)id);
}
