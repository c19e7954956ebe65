namespace Yunfan.Rules;

public static class KeepsakeRules
{
    /// <summary>The item's own values and what its level adds; a level that the table lacks adds nothing.</summary>
    public static (int Attack, int Hp) Values(TableItems keepsake, int level)
    {
        var row = TableDataManager.GetAll<TableEquipUpStarProps>().Find(r => r.rank == keepsake.rank && r.star == level);
        return (keepsake.attack + (row?.attack ?? 0), keepsake.hp + (row?.hp ?? 0));
    }

    /// <summary>What its description promises.</summary>
    public static AttributeBonus Effect(int keepsake, int level, bool isExclusive)
    {
        var rule = TableDataManager.GetById<RuleKeepsake>(keepsake);
        return new(rule.attribute, (rule.value + level) / (isExclusive ? 1 : 2));
    }
}
