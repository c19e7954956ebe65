namespace Yunfan.Server;

// A piece is the same object, with the same id, in the bag, on a hero and in a briefcase, and always in exactly one of them.
public partial class HeroState
{
    /// <summary>By slot.</summary>
    public Dictionary<int, ItemState> Gear = [];
    public ItemState Keepsake, Briefcase;
}

public partial class ItemState
{
    /// <summary>What only gear, a briefcase or a manual has; null for all other items.</summary>
    public GearState Gear;
    public BriefcaseState Briefcase;
    public ManualState Manual;
}

public class GearState
{
    public GearRoll Current = new();

    /// <summary>The last recast's result until it is saved or dropped; else null.</summary>
    public GearRoll Offered;
    public bool KeepsSkill;
}

/// <summary>What chance has given a piece of gear.</summary>
public class GearRoll
{
    /// <summary>By row of <see cref="TablePersonEquipSecondAttribute"/>; rates in hundredths of a percent.</summary>
    public Dictionary<int, long> Attributes = [];

    /// <summary>0 until it opens.</summary>
    public int Skill;
}

public class BriefcaseState
{
    /// <summary>The hero, by template, to whom it is inscribed.</summary>
    public int Inscribed;

    /// <summary>By position.</summary>
    public Dictionary<int, ItemState> Manuals = [];
}

public class ManualState
{
    /// <summary>The level of each skill.</summary>
    public Dictionary<int, int> Skills = [];

    /// <summary>The manual that the last recast offers in its place, 0 for none, and that one's skills.</summary>
    public int OfferedItem;
    public Dictionary<int, int> OfferedSkills = [];
}
