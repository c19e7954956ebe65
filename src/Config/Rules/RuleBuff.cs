namespace Table;

public enum RuleBuffKind
{
    /// <summary>Percent more damage dealt; less when negative.</summary>
    Attack = 1,

    /// <summary>Percent less damage taken; more when negative.</summary>
    Armour = 2,

    /// <summary>At each turn's end, damage in percent of the giver's attack.</summary>
    Poison = 3,

    /// <summary>At each turn's end, healing in percent of the giver's attack.</summary>
    Regrowth = 4,

    /// <summary>A shield, in percent of the giver's attack.</summary>
    Shield = 5,

    /// <summary>No skill may be cast.</summary>
    Silence = 6,

    /// <summary>No hit does damage.</summary>
    Invincible = 7,
}

/// <summary>What a buff does, under the id of its TableMTBuff row.</summary>
public class RuleBuff
{
    [Refers<TableMTBuff>] public int id;

    /// <summary>A <see cref="RuleBuffKind"/>.</summary>
    public int kind;
    public int power;
}
