namespace Yunfan.Rules;

/// <summary>What a badge of the city's ranks raises.</summary>
public enum BadgeBonus { None = 0, Income = 1, Production = 2, SeaTax = 3, HeroLife = 4 }

public static class BadgeRules
{
    /// <summary>What the badges of a rank add, in their order: a kind of bonus, and percents of it.</summary>
    public static (BadgeBonus Type, float Value)[] Of(TableUserLevelName row) =>
    [
        ((BadgeBonus)row.Badge1AddType, row.Badge1AddValue), ((BadgeBonus)row.Badge2AddType, row.Badge2AddValue),
        ((BadgeBonus)row.Badge3AddType, row.Badge3AddValue), ((BadgeBonus)row.Badge4AddType, row.Badge4AddValue),
    ];

    /// <summary>The percents of one kind that a city has: those of all ranks that it has left, and of its own rank's collected badges.</summary>
    public static float Percent(BadgeBonus type, int level, Func<int, bool> isCollected)
    {
        float sum = 0;
        foreach (var rank in TableDataManager.GetAll<TableUserLevelName>().Where(rank => rank.id <= level))
            foreach (var (group, badge) in (rank.TaskGroup ?? []).Zip(Of(rank)))
                if (badge.Type == type && (rank.id < level || isCollected(group))) sum += badge.Value;
        return sum;
    }
}
