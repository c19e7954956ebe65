namespace Yunfan.Game;

/// <summary>The chapters of the sea with their chests and bosses, the looks of islands, and the sea's settings.</summary>
public class SeaConfig : Proxy<SeaConfig>
{
    // Number n stands at index n - 1. The content build sees to it that the tables have no gaps.
    List<SeaIslandChapterConfigVo> _allChapterConfigList = [];
    List<SeaBigChapterConfigVo> _allBigChapterConfigList = [];

    public static SeaBasicConfigVo Basic => Instance.pBasicConfigVo;

    public SeaBasicConfigVo pBasicConfigVo { get; } = new();
    public SeaNPCIslandPosBasicConfigVo pSeaNPCIslandPosBasicConfigVo { get; } = new();

    /// <summary>How many quick taxes a day has.</summary>
    public int pSeaChapterQuickFightMaxRevenueCount { get; private set; }
    public int pMaxChapter => _allChapterConfigList.Count;
    public int pMaxBigChapter => _allBigChapterConfigList.Count;

    public override void OnInit()
    {
        XmlConfigHelper.LoadXml(RES_ID_SEA_BASIC_CONFIG, pBasicConfigVo);
        XmlConfigHelper.LoadXml(RES_ID_SEA_NPC_ISLANDPOS_BASIC_CONFIG, pSeaNPCIslandPosBasicConfigVo);
        _allChapterConfigList = TableDataManager.GetAll<TableSeaChapter>().ConvertAll(static row => new SeaIslandChapterConfigVo(row));
        _allBigChapterConfigList =
            [.. _allChapterConfigList.GroupBy(static c => c.pBigChapter).Select(static g => new SeaBigChapterConfigVo(g.Key, [.. g]))];
        pSeaChapterQuickFightMaxRevenueCount = TableDataManager.GetAll<TableSeaChapterQuickFightRevenue>().Count;
    }

    public SeaIslandChapterConfigVo GetChapterConfigVo(int chapter) => _allChapterConfigList.ElementAtOrDefault(chapter - 1);
    public SeaBigChapterConfigVo GetBigChapterConfigVo(int bigChapter) => _allBigChapterConfigList.ElementAtOrDefault(bigChapter - 1);

    public static TableSeaIslandImage GetIslandImageConfigVo(int id)
    {
        var row = TableDataManager.GetById<TableSeaIslandImage>(id, false);
        if (row == null) ZOLogger.LogWarning(E_ZOLogType.SeaIsland, "未找到岛屿【{0}】(形象ID) 配置", id);
        return row;
    }
}

/// <summary>The chapters that stand on one chart.</summary>
public sealed record SeaBigChapterConfigVo(int pBigChapterID, List<SeaIslandChapterConfigVo> pChapterConfigList)
{
    public int GetChapterListCount() => pChapterConfigList.Count;
    public SeaIslandChapterConfigVo GetChapterByIndex(int index) => pChapterConfigList.ElementAtOrDefault(index);
}
