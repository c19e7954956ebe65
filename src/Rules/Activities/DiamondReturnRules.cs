namespace Yunfan.Rules;

public static class DiamondReturnRules
{
    /// <summary>From the purchase of a pack until its diamonds come back.</summary>
    public const int Days = 2;
}
