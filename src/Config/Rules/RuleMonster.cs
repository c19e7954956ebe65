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

    /// <summary>The monster that its rage skill calls, at half strength.</summary>
    [Refers<RuleMonster>] public int summons;

    /// <summary>The monster that it turns into at half of its health.</summary>
    [Refers<RuleMonster>] public int becomes;

    /// <summary>The hero who comes to the help of a team with room when this monster enters.</summary>
    [Refers<TablePerson>] public int ally;
}
