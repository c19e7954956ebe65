namespace Yunfan.Rules;

public enum PointGoldType { MoneyPoint = 1, DiamondPoint = 2 }

/// <summary>Gold coins at a touch. With sea coins the price rises with all touches ever made, with diamonds with those of the day.</summary>
public static class PointGoldRules
{
    public const int PerDay = 20;

    /// <summary>What the next touch costs and brings.</summary>
    public static (int Item, long Price, int Coins) Next(PointGoldType type, int ever, int today)
    {
        if (type == PointGoldType.DiamondPoint)
        {
            var row = TableDataManager.GetById<TablePointGoldDiamond>(Math.Min(today + 1, PerDay));
            return (MoneyItems.Diamonds, row.DiamondPrice, row.DiamondPointNum);
        }
        var tiers = TableDataManager.GetAll<TablePointGoldMoney>();
        var tier = tiers.Find(row => row.id > ever) ?? tiers[^1];
        return (MoneyItems.SeaCoins, tier.MoneyPrice, tier.MoneyPointNum);
    }
}
