namespace Yunfan.Rules;

/// <summary>What pages and server both know of the trade port.</summary>
public static class TradeRules
{
    public const int TradeCoin = 133;

    /// <summary>The diamonds that end a voyage at once: one for every two minutes, rounded.</summary>
    public static int QuickPrice(double secondsLeft) => (int)Math.Floor(secondsLeft / 120 + .5);
}
