namespace Table;

public class TableActivityPriceDao : DaoBase<TableActivityPrice>;

/// <summary>Prices of passes, funds and limited draws, and the percents that the cards add to the diamond island's yield.</summary>
public class TableActivityPrice
{
    public static int Activity_Growth_Price = 98;
    public static int LimitTimePersonPriceOne = 100;
    public static int[] LimitTimeItemListDecPriceOne = [132, 1];
    public static int LimitTimePersonPriceTen = 1000;
    public static int[] LimitTimeItemListDecPriceTen = [132, 10];
    public static int WeekCardAddRate = 40;
    public static int MonthCardAddRate = 60;
    public static int HaveFunPrice = 98;
    public static int IslandLingPrice = 198;
    public static int Ling3Price = 128;
}
