namespace Yunfan.Game;

/// <summary>Something that a beaten island left behind: an item, or a piece of floor for the player's island.</summary>
public sealed class LootItemVo(int chapter, chapter_drop_item data)
{
    public enum E_LootType { item, floor }

    /// <summary>Known but not shown yet; lying on the water; flying home; arrived.</summary>
    public enum E_LootState { notCreate = 1, normal, lootAnim, lootDone }

    public int pChapter => chapter;
    /// <summary>The server's number for it within its chapter.</summary>
    public int pID => data.Index;
    public int pItemID => data.ItemId;
    public long pItemNum => data.Num;

    public E_LootType pLootType => pItemID == LCConfig.Instance.pBasicConfig.pFloorData.pFloorItemID ? E_LootType.floor : E_LootType.item;
    public E_LootState pLootState { get; set; } = E_LootState.notCreate;
    /// <summary>The server has confirmed that the player has it.</summary>
    public bool pAlreadyGetted { get; set; }
    /// <summary>How large the island was before this drop: a piece of floor joins it from there on.</summary>
    public int pPlayerCityGridNumWhenFullData { get; } = LCModel.Instance.pPlayerCityVo.pGridNum;

    public Sprite GetItemSprite() =>
        pLootType == E_LootType.floor ? SpriteManager.GetSeaIsland("NPCCell_1") : BagConfig.Instance.GetConfig(pItemID)?.GetSprite();
}
