using System.Numerics;

namespace Yunfan.Game;

/// <summary>What the tables say of one chapter.</summary>
public sealed class SeaIslandChapterConfigVo
{
    readonly List<TableSeaChapterChest> _chests;

    public SeaIslandChapterConfigVo(TableSeaChapter row)
    {
        pTableData = row;
        StrParser.ParseStrToVector2(row.listItemPicOffset, '|', out pListItemPicOffset);
        StrParser.ParseStrToVector2(row.listItemCenterOffset, '|', out pListItemCenterOffset);
        _chests = SeaRules.Chests(row.id);
        pUnlockLevel = SeaRules.UnlockLevel(row.id);
        pBossDungeonID = SeaRules.Islands(row.id).Find(static island => island.isBossIsland)?.Fight().dungeonID ?? 0;
        pRevenueAwardList = StrParser.ItemsOf(row.revenueAward).ConvertAll(static item => new ItemInfo(item.id, item.num * 60 / SeaRules.TaxSeconds));
    }

    public readonly Vector2 pListItemPicOffset, pListItemCenterOffset;

    public TableSeaChapter pTableData { get; }
    public int pChapter => pTableData.id;
    public int pBigChapter => pTableData.bigChapterID;
    public string pTitle1 => pTableData.title1;
    public string pTitle2 => pTableData.title2;
    public int pPicID => pTableData.picID;
    public int pListItemHeight => pTableData.listItemHeight;
    public int pListItemPicID => pTableData.listItemPicID;
    public int pListItemLineID => pTableData.listItemLineID;

    /// <summary>The player's level from which the chapter can be entered.</summary>
    public int pUnlockLevel { get; }
    public int pBossDungeonID { get; }
    /// <summary>The tax of a minute.</summary>
    public List<ItemInfo> pRevenueAwardList { get; }

    // ---- Chests ----

    public int GetChestAwardCount() => _chests.Count;

    /// <summary>How many islands have to be cleared for a chest.</summary>
    public int GetChestAwardCondition(int boxIndex) => _chests[boxIndex].doneTimes;

    /// <summary>What the last chest asks for: all islands of the chapter, the boss included.</summary>
    public int GetChestMaxNum() => _chests.Count == 0 ? 0 : _chests[^1].doneTimes;

    public List<ItemInfo> GetChestAwardList(int boxIndex) =>
        (uint)boxIndex < _chests.Count ? StrParser.ItemsOf(_chests[boxIndex].previewAwardList) : null;

    public ItemInfo GetChestLastAward() => GetChestAwardList(_chests.Count - 1)?.FirstOrDefault();
    public int GetChestLastAwardItemID() => GetChestLastAward()?.id ?? 0;
}
