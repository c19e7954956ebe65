namespace Yunfan.Rules;

public static class BossChallengeRules
{
    /// <summary>The power of a boss that is made for players of this power.</summary>
    public static int PowerFor(long players)
    {
        float share = players * .25f;
        var (attackWeight, hpWeight) = HeroRules.Weights;
        float attack = share / 6.4f * .6f * attackWeight, hp = share * 1.4f * hpWeight;
        return (int)MathF.Round(((attack + hp) * 10 + .1f) / 10);
    }
}
