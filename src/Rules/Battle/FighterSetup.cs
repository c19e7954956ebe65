namespace Yunfan.Rules;

/// <summary>A hero or a monster as it enters a battle.</summary>
public sealed record FighterSetup
{
    /// <summary>The hero's row of the person table, or the monster's row of the monster table.</summary>
    public required int TemplateId { get; init; }

    /// <summary>Which of the player's heroes it is; 0 for anybody else.</summary>
    public int ObjId { get; init; }

    /// <summary>1 to 5. Gems of this colour strike with the unit's attack and fill its power.</summary>
    public required int Element { get; init; }
    public required long MaxHp { get; init; }
    public required long Attack { get; init; }

    /// <summary>What is left of the HP after earlier battles; full when it is not given. A unit without HP stays away.</summary>
    public long? Hp { get; init; }
    public int Power { get; init; }
    public int Star { get; init; } = 1;
    public int Level { get; init; } = 1;

    /// <summary>The skill that full power allows; null for a unit that never gathers power.</summary>
    public SkillSetup Skill { get; init; }

    /// <summary>A monster's ordinary attack, at the end of each countdown.</summary>
    public SkillSetup Attacks { get; init; }

    /// <summary>Turns between two attacks; 0 for a unit that never attacks by itself.</summary>
    public int WaitRound { get; init; }

    /// <summary>What levels, gear and passive skills add.</summary>
    public Rates Rates { get; init; } = Rates.None;

    /// <summary>Buffs that the unit brings along.</summary>
    public IReadOnlyList<BuffSetup> Buffs { get; init; } = [];

    /// <summary>What a monster turns into at half of its HP, which it keeps; null for one that stays what it is.</summary>
    public FighterSetup NextForm { get; init; }

    /// <summary>A hero who comes to the player's help when this monster enters, if the team has room; null for none.</summary>
    public FighterSetup Ally { get; init; }
}
