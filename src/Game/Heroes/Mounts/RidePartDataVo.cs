namespace Yunfan.Game;

/// <summary>A rank of a part: what a refit costs there, and what each point of the part's score adds to the mount.</summary>
public class RidePartDataVo
{
    public TableRidePart tableData;
    public RidePartRank partRank;
    public long consumeCoin;
    public (int Id, long Num) consumeItem;
    public float refitScoreRatio;

    public void Fulldata(TableRidePart row)
    {
        tableData = row;
        (partRank, consumeCoin) = ((RidePartRank)row.partRank, row.consumeCoin);
        consumeItem = StrParser.ParseItemNum(row.consumeItem);
        refitScoreRatio = MountRules.Ratio(row);
    }
}
