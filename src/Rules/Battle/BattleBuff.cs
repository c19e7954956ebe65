namespace Yunfan.Rules;

/// <summary>A buff on a unit. Its amounts were fixed by the attack of whoever gave it.</summary>
sealed class BattleBuff
{
    public BuffSetup Setup;

    /// <summary>Turns left; negative for a buff without an end.</summary>
    public int TurnsLeft;
    public int Count;
    public long TurnDamage, Shield;

    /// <summary>Begins the buff anew; it may come from a higher level of the skill now.</summary>
    public void Renew(BuffSetup setup, long giverAttack)
    {
        Setup = setup;
        TurnsLeft = setup.Turns;
        Count = Math.Min(Count + 1, setup.MaxCount);
        TurnDamage = (long)(giverAttack * setup.TurnDamage * Count);
        Shield = (long)(giverAttack * setup.Shield * Count);
    }
}
