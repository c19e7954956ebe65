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

    /// <summary>The highest level of the second stage.</summary>
    public static int TopLevel => TableDataManager.GetAll<TableLifeTreeTwoStageLevel>()[^1].id;

    /// <summary>Null beyond the highest level, and beyond the last fruit.</summary>
    public static TableLifeTreeLightLevel Halo(int level) => TableDataManager.GetById<TableLifeTreeLightLevel>(level, false);
    public static TableLifeTreeLightFruitLevel Fruit(int eaten) => TableDataManager.GetById<TableLifeTreeLightFruitLevel>(eaten, false);

    /// <summary>The tree's tables write an amount as two numbers: the item, then the count.</summary>
    public static (int Item, long Count) Cost(int[] cell) => (cell[0], cell[1]);

    /// <summary>The price of leaving this level in the second stage.</summary>
    public static List<(int Item, long Count)> LevelCost(int level)
    {
        var row = TableDataManager.GetById<TableLifeTreeTwoStageLevel>(level);
        return [Cost(row.costItem1), Cost(row.costItem2), Cost(row.costItem3)];
    }

    /// <summary>Each price rises with the slots that were paid for in the same way.</summary>
    public static (int Item, long Count) SlotCostInItems(int paidSo) => Cost(SlotRow(paidSo).costItem);
    public static (int Item, long Count) SlotCostInDiamonds(int paidSo) => (MoneyItems.Diamonds, SlotRow(paidSo).costDiamond);

    static TableLifeTreeUnLockPos SlotRow(int paidSo) => TableDataManager.GetById<TableLifeTreeUnLockPos>(paidSo + 1);
}
