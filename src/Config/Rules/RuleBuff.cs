namespace Table;

/// <summary>What a buff does. Damage, healing and shields are percent of the giver's attack.</summary>
public enum RuleBuffKind
{
    /// <summary>Nothing: it only carries special shows.</summary>
    Talk = 0,

    /// <summary>Percent added to an attribute.</summary>
    Attribute = 1,

    /// <summary>Damage when it runs out.</summary>
    Bomb = 2,

    /// <summary>Damage at each turn's end.</summary>
    Poison = 3,

    /// <summary>Healing at each turn's end.</summary>
    Regrowth = 4,
    Shield = 5,

    /// <summary>No skill may be cast.</summary>
    Silence = 6,

    /// <summary>No hit does damage.</summary>
    Invincible = 7,

    /// <summary>The carrier takes so many percent of a skill that is aimed at one of his friends.</summary>
    Guardian = 8,

    /// <summary>So many percent of a skill's damage go back to its caster, who does not die of it.</summary>
    Thorns = 9,

    /// <summary>So many percent of all hits miss.</summary>
    Dodge = 10,

    /// <summary>Once, the carrier outlives a deadly hit and gets so many percent of his HP back.</summary>
    LastStand = 11,

    /// <summary>A monster takes another colour after each attack.</summary>
    Chameleon = 12,

    /// <summary>Damage to any foe at each turn's end.</summary>
    Barrage = 13,

    // The rest are set off when gems of the carrier's colour clear.

    /// <summary>Each of these gems heals the weakest friend.</summary>
    Dew = 21,

    /// <summary>A shot at the weakest foe.</summary>
    Volley = 22,

    /// <summary>All gems of the clear do so many percent more.</summary>
    Boost = 23,

    /// <summary>Two other gems take the colour.</summary>
    Spread = 24,

    /// <summary>Two more gems clear, with this damage besides their own.</summary>
    Shatter = 25,

    /// <summary>The first clear of a chain leaves a bomb.</summary>
    Forge = 26,

    /// <summary>A rocket clears the line beside its own, too.</summary>
    TwinRockets = 27,
}

/// <summary>What a buff does, under the id of its TableMTBuff row.</summary>
public class RuleBuff
{
    [Refers<TableMTBuff>] public int id;

    /// <summary>A <see cref="RuleBuffKind"/>.</summary>
    public int kind;
    public int power;

    /// <summary>A <see cref="TablePersonPropTypeEnum"/>.</summary>
    public int attribute;

    /// <summary>In percent, how often gems set it off.</summary>
    public int chance;

    /// <summary>How often it adds up when it is given again.</summary>
    public int stacks;

    /// <summary>It lies on the giver's board and counts for his whole side.</summary>
    public bool onBoard;

    /// <summary>As a buff of the scene it is the player's foes who carry it.</summary>
    public bool forFoes;
}
