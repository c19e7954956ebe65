namespace Yunfan.Rules;

/// <summary>A buff on a unit. Its amounts were fixed by the attack of whoever gave it.</summary>
sealed class BattleBuff(BuffSetup setup)
{
    public BuffSetup Setup => setup;

    /// <summary>Turns left; negative for a buff without an end.</summary>
    public int TurnsLeft;
    public int Count;
    public long TurnDamage, Shield;

    public void Renew(long giverAttack)
    {
        TurnsLeft = setup.Turns;
        Count = Math.Min(Count + 1, setup.MaxCount);
        TurnDamage = (long)(giverAttack * setup.TurnDamage * Count);
        Shield = (long)(giverAttack * setup.Shield * Count);
    }
}
