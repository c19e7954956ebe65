namespace Yunfan.Game;

/// <summary>A stage of the player's growth: five levels with the same daily reward.</summary>
public class RoleDetailsVo(int level, TableUserLevelNew row)
{
    public readonly int phaseLevel = level;
    public readonly TableUserLevelNew tableLevel = row;
    public readonly List<ItemInfo> itemList = DayReward(row);

    /// <summary>What a level gives every day. This cell of the table joins its entries by "&amp;".</summary>
    public static List<ItemInfo> DayReward(TableUserLevelNew row)
    {
        var items = new List<ItemInfo>();
        StrParser.ParseStrToItemInfoList(row.LevelDayReward?.Replace('&', ','), items);
        return items;
    }
}
