using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>Whom a skill reaches, seen from its caster.</summary>
public enum SkillTarget { Enemy, AllEnemies, Friend, AllFriends, Stones }

/// <summary>A limit on how many gems of a colour lie on the caster's board.</summary>
public readonly record struct CastLimit(int Element, int Min, int Max);

/// <summary>What a skill does. Amounts are parts of the caster's attack.</summary>
public sealed record SkillSetup(int Id, SkillTarget Target)
{
    /// <summary>On gems this comes on top of what each cleared gem does by itself.</summary>
    public double Damage { get; init; }
    public double Heal { get; init; }

    /// <summary>The part of the damage that comes back to the caster as HP.</summary>
    public double Drain { get; init; }

    /// <summary>Lands on everyone the skill reaches.</summary>
    public BuffSetup Buff { get; init; }

    /// <summary>Gems around the cell that the skill is aimed at.</summary>
    public E_SkillStoneDragRangeType StoneRange { get; init; } = E_SkillStoneDragRangeType.RectThree;

    /// <summary>Turns the gems into this colour instead of clearing them.</summary>
    public int ConvertTo { get; init; }

    /// <summary>Calls this unit onto a free summon place of the caster's formation.</summary>
    public FighterSetup Summon { get; init; }

    /// <summary>The player points at a target, so a wrong one is an error. Otherwise a target is only a wish.</summary>
    public bool IsAimed { get; init; }

    public IReadOnlyList<CastLimit> Limits { get; init; } = [];
}
