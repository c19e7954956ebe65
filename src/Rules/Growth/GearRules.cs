namespace Yunfan.Rules;

/// <summary>What a piece of gear gives, and what six of them give together.</summary>
public static class GearRules
{
    public const int Slots = 6, FirstSlotSubType = 23000;

    /// <summary>From this level on gear can be recast.</summary>
    public const int RecastLevel = 9;

    public static TablePersonEquip Row(int gear) => TableDataManager.GetById<TablePersonEquip>(gear, false);

    /// <summary>The levels of a strengthening curve, from level 0 to the top.</summary>
    public static List<TablePersonEquipLevel> Curve(int upLevelType) =>
        TableDataManager.GetAll<TablePersonEquipLevel>().FindAll(row => row.id == upLevelType);

    public static int MaxLevel(int gear) => Curve(Row(gear).UpLevelType).Count - 1;

    public static TablePersonEquipMainAttribute MainAttributeRow(int gear, int level) =>
        TableDataManager.GetAll<TablePersonEquipMainAttribute>().Find(row => row.id == gear && row.level == level);

    public static List<AttributeBonus> MainAttributes(int gear, int level) => AttributeList.Parse(MainAttributeRow(gear, level)?.MainAttributeType);

    public static List<(int Item, long Count)> RecastCost(int gear, bool keepsSkill) =>
        ItemList.Parse(keepsSkill ? Row(gear).RecastLockSkillConsume : Row(gear).RecastConsume);

    /// <summary>The strengthening master's steps for the levels of the worn pieces.</summary>
    public static SetSteps Master(IReadOnlyCollection<int> levels) =>
        Steps(levels, [.. TableDataManager.GetAll<TablePersonEquipStrengthen>().Select(static row => new SetStep(row.level, row.Attribute))]);

    /// <summary>The resonance's steps for the stars of the worn pieces.</summary>
    public static SetSteps Resonance(IReadOnlyCollection<int> stars) =>
        Steps(stars, [.. TableDataManager.GetAll<TablePersonEquipResonance>().Select(static row => new SetStep(row.starNum, row.Attribute))]);

    /// <summary>The weakest piece decides, and only a whole set counts.</summary>
    static SetSteps Steps(IReadOnlyCollection<int> values, List<SetStep> steps)
    {
        if (values.Count < Slots) return new(null, steps.FirstOrDefault());
        int lowest = values.Min();
        return new(steps.FindLast(step => step.Needs <= lowest), steps.Find(step => step.Needs > lowest));
    }
}

/// <summary>A bonus for six pieces that all have at least this level, or these stars.</summary>
public record SetStep(int Needs, string Attribute)
{
    public List<AttributeBonus> Bonuses => AttributeList.Parse(Attribute);
}

/// <summary>Null where no step is reached yet, or none is left.</summary>
public readonly record struct SetSteps(SetStep Reached, SetStep Next);
