namespace Yunfan.Rules;

/// <summary>The power of what heroes wear and ride. Unlike a hero's own power it is rounded down.</summary>
public static class ItemPower
{
    public static int Of(int attack, int hp)
    {
        var weights = HeroRules.Weights;
        return (int)MathF.Floor(weights.Attack * attack + weights.Hp * hp);
    }
}
