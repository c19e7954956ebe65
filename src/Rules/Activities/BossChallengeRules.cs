namespace Yunfan.Rules;

public static class BossChallengeRules
{
    /// <summary>The power of a boss that is made for players of this power.</summary>
    public static int PowerFor(long players)
    {
        float share = players * .25f;
        return HeroRules.Power(attack: share / 6.4f * .6f, hp: share * 1.4f);
    }
}
