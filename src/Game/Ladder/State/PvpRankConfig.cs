namespace Yunfan.Game;

public class PvpRankConfig : Proxy<PvpRankConfig>
{
    /// <summary>A grade with more stars shows their number, not a row of them.</summary>
    public const int MostStarsInARow = 10;

    public PvpRankBasicConfigVo pBasicConfig { get; } = new();

    /// <summary>Sent at the end of a season, by place.</summary>
    public List<PvpRankSeasonAwardConfigVo> pSeasonEndAwards { get; private set; }

    /// <summary>Claimed during a season, by grade.</summary>
    public List<PvpRankSeasonAwardConfigVo> pRankAwards { get; private set; }

    public static bool ShowsRegions => UrlConfig.pUrlPlatTableData is not { isShowRegionLabel: false };

    public override void OnInit()
    {
        XmlConfigHelper.LoadXml(RES_ID_PVPRANK_CONFIG, pBasicConfig);
        pSeasonEndAwards = [.. TableDataManager.GetAll<TablePvpRankSeasonEndAward>().Select(static (row, index) =>
            new PvpRankSeasonAwardConfigVo(index, row.title, StrParser.ItemsOf(row.awardList), null))];
        pRankAwards = [.. TableDataManager.GetAll<TablePvpRankRankAward>().Select(static (row, index) =>
            new PvpRankSeasonAwardConfigVo(index, row.title, StrParser.ItemsOf(row.awardList), LadderStanding.Parse(row.rankCondition)))];
    }
}

/// <param name="pIndex">Its row, from 0. The server counts from 1.</param>
/// <param name="pCondition">Null for an award at the end of a season, which is not claimed.</param>
public sealed record PvpRankSeasonAwardConfigVo(int pIndex, string pTitle, List<ItemInfo> pAwardList, LadderStanding? pCondition);
