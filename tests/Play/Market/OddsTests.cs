namespace Yunfan.Tests;

/// <summary>100,000 draws of each pool come out as its page says.</summary>
public sealed class OddsTests : PlayTest
{
    const int Draws = 100_000;

    static List<TableItems> Roll(DrawPool pool)
    {
        var random = new Random(7);
        return [.. Enumerable.Range(0, Draws).Select(_ => ItemRows.Find(pool.Draw(random, 1)[0].Item))];
    }

    /// <summary>Within four standard deviations.</summary>
    static void AssertShare(double percent, int count)
    {
        double expected = Draws * percent / 100, spread = 4 * Math.Sqrt(expected * (1 - percent / 100));
        Assert.InRange(count, expected - spread, expected + spread);
    }

    [Fact]
    public void The_limited_pool_has_the_shares_of_its_details_page()
    {
        game.EnterCity();
        game.Do("open MarketCardPoolDetailsUI\nsleep 0.5");
        var prizes = Roll(LimitedDrawActivity.HeroPool());
        int featured = Tour.Find("URPerson").Get<BasePersonItem>().GetTablePerson().id;
        var epic = Tour.Find("scrollItemList").GetAllInChildren<BasePersonItem>().Select(card => card.GetTablePerson().id).ToList();
        string Rarity(int hero) => hero == featured ? "UR" : epic.Contains(hero) ? "SSR" : "R";
        var counts = prizes.CountBy(item => Rarity(item.subType) + (item.itemName.EndsWith("碎片") ? "Chip" : ""));
        Assert.Equal(6, counts.Count());
        foreach (var (kind, count) in counts) AssertShare(double.Parse(Tour.Find(kind + "Probability").Get<Label>().Text.TrimEnd('%')), count);
    }

    [Fact]
    public void The_divination_has_the_shares_of_its_rates_page()
    {
        const int wish = 201013;
        game.EnterCity();
        MarketSystem.Instance.SendZhanBuSelectPerson(wish);
        game.Do("sleep 0.1\nopen MarketZhanRateUI\nsleep 0.5");
        var stated = Tour.Find("scrollItemList/Content").Children.Where(cell => cell.Active).Select(cell => cell.View<DivinationRateCell>())
            .ToDictionary(cell => cell.Name.Text, cell => double.Parse(cell.Rate.Text.TrimEnd('%')));
        var counts = Roll(DivinationCommands.Pool(wish)).CountBy(item => item.itemName).ToList();
        Assert.Equal(stated.Count, counts.Count);
        foreach (var (name, count) in counts) AssertShare(stated[name], count);
    }

    [Fact]
    public void Hero_draws_keep_their_odds_and_every_ten_bring_a_rare_hero()
    {
        var pool = DrawPool.Of(MarketIds.HeroDraw);
        var stars = Roll(pool).CountBy(item => item.starNum).ToDictionary();
        AssertShare(4, stars[5]);
        AssertShare(22, stars[4]);
        var random = new Random(7);
        for (int i = 0; i < Draws / 10; i++) Assert.Contains(pool.Draw(random, 10), prize => ItemRows.Find(prize.Item).starNum >= 4);
    }
}
