namespace Yunfan.Rules;

/// <summary>A buff on a unit or a board.</summary>
/// <param name="carrier">The unit that carries it, or that has put it on the board.</param>
sealed class BattleBuff(BattleUnit carrier)
{
    public BattleUnit Carrier => carrier;
    public BuffSetup Setup { get; private set; }
    public RuleBuffKind Kind => Setup.Kind;

    /// <summary>Who gave it last; what it heals and takes counts for him.</summary>
    public BattleUnit Giver { get; private set; }

    /// <summary>Turns left; negative for a buff without an end.</summary>
    public int TurnsLeft;
    public int Count;

    /// <summary>What is told of it: a buff that cannot pile up has no stacks.</summary>
    public int Stacks => Setup is { MaxCount: <= 1, StacksByClearing: 0, StacksByHit: 0 } ? 0 : Count;

    /// <summary>Its damage or healing, fixed by the attack of whoever gave it; of a shield, what is left.</summary>
    public long Amount;

    /// <summary>It has done what it can do only once, and goes with the next aftermath.</summary>
    public bool IsSpent;

    /// <summary>Begins the buff anew; it may come from a higher level of the skill now.</summary>
    public void Renew(BuffSetup setup, BattleUnit giver, long strength)
    {
        (Setup, Giver) = (setup, giver);
        TurnsLeft = setup.Turns;
        if (Count < setup.MaxCount) Count++;
        Amount = Math.Max(1, (long)(strength * setup.Power * Count));
    }
}
