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

    /// <summary>Power that the targets gain; when negative, what the caster takes from them.</summary>
    public int Power { get; init; }

    /// <summary>Further foes, chosen by chance, that a skill for one jumps on to.</summary>
    public int Bounces { get; init; }

    /// <summary>A fallen friend, if there is one, gets up with the healing as his HP.</summary>
    public bool Revives { get; init; }

    /// <summary>Takes harmful buffs from friends, and helpful ones from foes.</summary>
    public bool Dispels { get; init; }

    /// <summary>Lands on everyone the skill reaches; of a skill on gems, on all foes.</summary>
    public BuffSetup Buff { get; init; }

    /// <summary>Lands on the caster, or on his board.</summary>
    public BuffSetup OwnBuff { get; init; }

    /// <summary>A second skill that follows at once, at the weakest foe.</summary>
    public SkillSetup FollowUp { get; init; }

    /// <summary>Gems around the cell that the skill is aimed at.</summary>
    public E_SkillStoneDragRangeType StoneRange { get; init; } = E_SkillStoneDragRangeType.RectThree;

    /// <summary>What it reaches instead while the caster's side carries one of these buffs.</summary>
    public E_SkillStoneDragRangeType WideRange { get; init; }
    public IReadOnlyList<int> WidenedBy { get; init; } = [];

    /// <summary>Its damage flies out of the gems that it clears, in place of making them strike harder.</summary>
    public bool FliesFromGems { get; init; }

    /// <summary>Turns the gems into this colour instead of clearing them.</summary>
    public int ConvertTo { get; init; }

    /// <summary>Calls this unit onto a free summon place of the caster's formation.</summary>
    public FighterSetup Summon { get; init; }

    /// <summary>The player points at a target, so a wrong one is an error. Otherwise a target is only a wish.</summary>
    public bool IsAimed { get; init; }

    public IReadOnlyList<CastLimit> Limits { get; init; } = [];

    public bool IsFriendly => Target is SkillTarget.Friend or SkillTarget.AllFriends;
}
