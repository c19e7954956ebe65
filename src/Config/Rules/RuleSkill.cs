namespace Table;

public enum RuleSkillKind
{
    /// <summary>Hits foes.</summary>
    Strike = 1,

    /// <summary>Heals friends.</summary>
    Heal = 2,

    /// <summary>Clears the gems of the skill's range and hits with them, or gives them the skill's colour.</summary>
    Gems = 3,

    /// <summary>Hits a foe and heals the caster by half of it.</summary>
    Drain = 4,

    /// <summary>Gives only its buff.</summary>
    Buff = 5,

    /// <summary>Always on: adds to an attribute, and may bring a buff into every battle.</summary>
    Passive = 6,

    /// <summary>Raises a fallen friend, or else heals one.</summary>
    Revive = 7,
}

/// <summary>One level of a skill, under the id of its TableMTSkill row.</summary>
public class RuleSkill
{
    [Refers<TableMTSkill>] public int id;

    /// <summary>A <see cref="RuleSkillKind"/>.</summary>
    public int kind;

    /// <summary>Percent of the caster's attack; of a passive skill, percent added to the attribute.</summary>
    public int power;

    /// <summary>Every foe or friend in place of one.</summary>
    public bool all;

    /// <summary>The attribute of a passive skill, a <see cref="TablePersonPropTypeEnum"/>.</summary>
    public int attribute;

    /// <summary>The buff that the targets get, and for how many turns.</summary>
    [Refers<RuleBuff>] public int buff;
    public int buffTurns;

    /// <summary>The buff that the caster or his board gets, for as many turns.</summary>
    [Refers<RuleBuff>] public int ownBuff;

    /// <summary>Power that friends gain; when negative, what is taken from foes.</summary>
    public int rage;

    /// <summary>Further foes that the skill jumps on to.</summary>
    public int bounces;

    /// <summary>It frees friends of harmful buffs, or strips foes of helpful ones.</summary>
    public bool dispels;
}
