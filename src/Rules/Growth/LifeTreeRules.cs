namespace Yunfan.Rules;

public static class LifeTreeRules
{
    /// <summary>The tree's phases: it grows with the top heroes, waits for its break-through, and then rises for items.</summary>
    public const int Growing = 0, BreakThroughDue = 1, SecondStage = 2;

    /// <summary>What a request to raise the tree asks for.</summary>
    public const int BreakThrough = 1, BuyLevel = 2;

    /// <summary>What a request about a slot asks for.</summary>
    public const int Bind = 1, Unbind = 2, EndCooldown = 3;

    /// <summary>How a new slot is paid for.</summary>
    public const int ForDiamonds = 1, ForItems = 2;

    public const int TopHeroes = 5, CooldownDiamonds = 200;

    public static int SlotCount => TableDataManager.GetAll<TableLifeTreeUnLockPos>().Count;
}
