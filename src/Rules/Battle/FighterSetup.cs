namespace Yunfan.Rules;

/// <summary>A hero or a monster as it enters a battle.</summary>
public sealed record FighterSetup
{
    /// <summary>The hero's row of the person table, or the monster's row of the monster table.</summary>
    public required int TemplateId { get; init; }

    /// <summary>1 to 5. Gems of this colour strike with the unit's attack and fill its power.</summary>
    public required int Element { get; init; }
    public required long MaxHp { get; init; }
    public required long Attack { get; init; }

    /// <summary>What is left of the HP after earlier battles; full when it is not given. A unit without HP stays away.</summary>
    public long? Hp { get; init; }
    public int Power { get; init; }
    public int Star { get; init; } = 1;
    public int Level { get; init; } = 1;

    /// <summary>The skill that full power allows; none for a unit that never gathers power.</summary>
    public SkillSetup Skill { get; init; }

    /// <summary>A monster's ordinary attack, at the end of each countdown.</summary>
    public SkillSetup Attacks { get; init; }

    /// <summary>Turns between two attacks; 0 for a unit that never attacks by itself.</summary>
    public int WaitRound { get; init; }

    // What levels, gear and skills add, as rates: 0.1 is 10 % more.
    public double GemDamage { get; init; }
    public double GemCritical { get; init; }
    public double SkillDamage { get; init; }
    public double SkillCritical { get; init; }
    public double Healing { get; init; }
    public double PowerGain { get; init; }

    /// <summary>Damage that is kept off.</summary>
    public double Guard { get; init; }

    /// <summary>Buffs that the unit brings along.</summary>
    public IReadOnlyList<BuffSetup> Buffs { get; init; } = [];
}
