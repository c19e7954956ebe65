using static Yunfan.Game.PvpRankDefines;

namespace Yunfan.Game;

public class PvpRankConfig : Proxy<PvpRankConfig>
{
    /// <summary>A grade with more stars shows their number, not a row of them.</summary>
    public const int MostStarsInARow = 10;

    List<PvpRankSeasonAwardConfigVo> _seasonEndAwardConfigList, _rankAwardConfigList;

    public PvpRankBasicConfigVo pBasicConfig { get; } = new();

    public static bool ShowsRegions => UrlConfig.pUrlPlatTableData is not { isShowRegionLabel: false };

    public override void OnInit()
    {
        XmlConfigHelper.LoadXml(RES_ID_PVPRANK_CONFIG, pBasicConfig);
        _seasonEndAwardConfigList = [.. TableDataManager.GetAll<TablePvpRankSeasonEndAward>().Select(static (row, index) =>
            new PvpRankSeasonAwardConfigVo(index, row.title, StrParser.ItemsOf(row.awardList), null))];
        _rankAwardConfigList = [.. TableDataManager.GetAll<TablePvpRankRankAward>().Select(static (row, index) =>
            new PvpRankSeasonAwardConfigVo(index, row.title, StrParser.ItemsOf(row.awardList), LadderStanding.Parse(row.rankCondition)))];
    }

    public List<PvpRankSeasonAwardConfigVo> GetSeasonAwardConfigListByType(E_SeasonAwardType type) =>
        type == E_SeasonAwardType.rank ? _rankAwardConfigList : _seasonEndAwardConfigList;

    /// <summary>The points that lie between two standings; negative for a fall.</summary>
    public static int CalculateExpDifference(LadderStanding from, LadderStanding to) => to.Points - from.Points;
}

/// <param name="pIndex">Its row, from 0. The server counts from 1.</param>
/// <param name="pCondition">Null for an award at the end of a season, which is not claimed.</param>
public sealed record PvpRankSeasonAwardConfigVo(int pIndex, string pTitle, List<ItemInfo> pAwardList, LadderStanding? pCondition);
