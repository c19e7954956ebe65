namespace Table;

/// <summary>
/// How a monster fights, under the id of its TableMTMonster row. A dungeon's power is shared among its monsters by these weights.
/// </summary>
public class RuleMonster
{
    [Refers<TableMTMonster>] public int id;

    /// <summary>Share of health and of attack; an ordinary monster has 100 of both.</summary>
    public int hp, attack;

    /// <summary>Turns from one attack to the next.</summary>
    public int waitRounds;

    /// <summary>The skill of its ordinary attack.</summary>
    [Refers<TableMTSkill>] public int skill;
}
