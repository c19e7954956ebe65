namespace Yunfan.Rules;

/// <summary>The power of what heroes wear and ride. Unlike a hero's own power it is rounded down.</summary>
public static class ItemPower
{
    public static int Of(int attack, int hp)
    {
        var weights = TableDataManager.GetById<TablePersonCombatCoefficient>(1);
        return (int)MathF.Floor(weights.attackCoefficient / 10000f * attack + weights.hpCoefficient / 10000f * hp);
    }
}
