namespace Yunfan.Game;

/// <summary>What a milestone asks for and gives.</summary>
public class TaskAchInfoConfigVo(TableTaskActive row)
{
    const int ArenaPlaces = 11;

    public readonly TableTaskActive tableData = row;
    public readonly List<ItemInfo> rewardList = StrParser.ItemsOf(row.rewardList);
    public readonly int[] conditions = Array.ConvertAll(row.activeConditions.Split('|', StringSplitOptions.RemoveEmptyEntries), int.Parse);

    public int Target => conditions[0];

    /// <summary>It counts a place in a ranking, where lower is better and 0 is no place.</summary>
    public bool IsPlace => tableData.groupId == ArenaPlaces;
}

/// <summary>A milestone of the player, as the server last told of it.</summary>
public class TaskAchInfoVo
{
    public int id;
    public long curValue;
    public bool reward;
    public TaskAchInfoConfigVo tableConfig;

    public bool IsReached => tableConfig.IsPlace ? curValue > 0 && curValue <= tableConfig.Target : curValue >= tableConfig.Target;
    public bool IsRewardWaiting => IsReached && !reward;

    public void FillData(milestone_info info, TaskAchInfoConfigVo config)
    {
        (id, reward, tableConfig) = (info.Id, info.Reward, config);
        curValue = config.IsPlace ? info.CurValue : Math.Min(info.CurValue, config.Target);
    }
}
