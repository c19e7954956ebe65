using Items = System.Collections.Generic.List<(int Item, long Count)>;

namespace Yunfan.Rules;

/// <summary>What the levels and stars of heroes cost, where they end, and what comes back of it.</summary>
public static class HeroCosts
{
    /// <summary>Levels that one request may add.</summary>
    public const int MostLevelsAtOnce = 5;

    /// <summary>Heroes with more stars cannot be dismissed.</summary>
    public const int MostStarsToDismiss = 3;

    const int StarItems = 110000, StarItemKinds = 24000;

    // ---- Levels ----

    static List<TablePersonSurmountProps> Breaks => TableDataManager.GetAll<TablePersonSurmountProps>();

    /// <summary>The highest level of a hero who last broke through at this level, or at 0 when he never did.</summary>
    public static int Cap(int brokenLevel) => Breaks.Find(b => b.level == brokenLevel)?.curMaxLevel ?? Breaks.FirstOrDefault()?.level ?? 0;

    public static TablePersonSurmountProps NextBreak(int brokenLevel) => Breaks.Find(b => b.level > brokenLevel);

    /// <summary>The step from this level to the next.</summary>
    public static Items Of(TablePersonUpLevelProps level) =>
        ItemList.Sum([(level.consumeId1, level.consumeNum1), (level.consumeId2, level.consumeNum2)]);

    public static Items Of(TablePersonSurmountProps row) => [.. ItemList.Parse(row.consumeItemIdNum), .. ItemList.Parse(row.consumeCurrentcyIDNum)];

    /// <summary>How many of the wanted levels a hero can gain now, and their price. It ends at the first step that he cannot take.</summary>
    public static (int Levels, Items Price) LevelsWithin(HeroGrowth hero, int brokenLevel, int wanted, int lifeTreeLevel, Func<int, long> owned)
    {
        int last = Math.Min(Math.Min(Cap(brokenLevel), hero.Row.level), hero.Level + wanted), level = hero.Level;
        Items price = [];
        for (; level < last; level++)
        {
            var row = HeroRules.LevelRow(level);
            var withStep = ItemList.Sum([.. price, .. Of(row)]);
            if (hero.Star < row.NeedStar || lifeTreeLevel < row.NeedLifeTreeLevel || withStep.Exists(p => owned(p.Item) < p.Count)) break;
            price = withStep;
        }
        return (level - hero.Level, price);
    }

    /// <summary>All steps and breaks up to a level.</summary>
    public static Items SpentOnLevels(int level) => ItemList.Sum(
    [
        .. TableDataManager.GetAll<TablePersonUpLevelProps>().TakeWhile(row => row.level < level).SelectMany(Of),
        .. Breaks.TakeWhile(row => row.level < level).SelectMany(Of),
    ]);

    // ---- Stars ----

    /// <summary>The item that stands in for any hero of this colour and star.</summary>
    public static int StarItem(TablePerson hero, int star) => StarItems + hero.personRank * 100 + star;

    /// <summary>The sub-type of all such items.</summary>
    public static int StarItemKind(TablePerson hero, int star) => StarItemKinds + star * 10 + hero.personRank;

    /// <summary>What went into a hero's stars: copies of himself, the items that stand in for other heroes, and money.</summary>
    public sealed record StarCosts(int Copies, Items StarItems, Items Money);

    /// <summary>A copy that needed stars of its own counts with what they took.</summary>
    public static StarCosts SpentOnStars(TablePerson hero, int star)
    {
        int copies = 0;
        Items starItems = [], money = [];
        foreach (var row in TableDataManager.GetAll<TablePersonUpStarProps>().Where(r => r.star >= hero.starNum && r.star < star))
        {
            money.Add((row.consumeId, row.consumeNum));
            starItems.Add((row.CostAnyItemId?.ElementAtOrDefault(hero.personRank - 1) ?? 0, row.AnyNum));
            copies += row.OntologyNum;
            // A row that asked for copies above its own star would lead back to itself.
            if (row.OntologyNum == 0 || row.OntologyStar > row.star) continue;
            var copy = SpentOnStars(hero, row.OntologyStar);
            copies += copy.Copies * row.OntologyNum;
            starItems.AddRange(copy.StarItems.Select(item => (item.Item, item.Count * row.OntologyNum)));
            money.AddRange(copy.Money.Select(item => (item.Item, item.Count * row.OntologyNum)));
        }
        return new(copies, ItemList.Sum(starItems), ItemList.Sum(money));
    }

    // ---- What comes back ----

    public static Items OfDismissal(TablePerson hero, int level) =>
        ItemList.Sum([.. SpentOnLevels(level), .. ItemList.Parse(TableDataManager.GetById<TablePersonResolve>(hero.starNum, false)?.rewardList)]);

    /// <summary>What the stars took, with the price of levels and breaks added to its money.</summary>
    public static StarCosts OfRebirth(HeroGrowth hero)
    {
        var stars = SpentOnStars(hero.Row, hero.Star);
        return stars with { Money = ItemList.Sum([.. SpentOnLevels(hero.Level), .. stars.Money]) };
    }

    /// <summary>Whether he has come far enough for a rebirth. The first book alone does not count.</summary>
    public static bool IsGrown(HeroGrowth hero) => hero.Level > 1 || hero.BookLevel > 1 || hero.BookExp > 0 || hero.Star != hero.Row.starNum;

    /// <summary>The item that the page shows, and the diamonds that it takes.</summary>
    public static (int Item, int Diamonds) RebirthPrice
    {
        get
        {
            var rows = TableDataManager.GetAll<TableCommonConfig>();
            return (int.Parse(rows[3].value), int.Parse(rows[4].value));
        }
    }
}
