namespace Yunfan.Server;

/// <summary>What a draw may bring, and how likely.</summary>
public sealed class DrawPool(IEnumerable<DrawPool.Outcome> outcomes)
{
    /// <summary>One of the prizes, each as likely as the others.</summary>
    public record Outcome(double Weight, IReadOnlyList<(int Item, long Count)> Prizes, bool IsRare = false);

    const int FirstDrawTries = 50;

    readonly Outcome[] outcomes = [.. outcomes];

    /// <summary>Only draws that may bring heroes count for the tasks: none for keepsakes, and none for decorations.</summary>
    bool HoldsHeroes => Array.Exists(outcomes, static outcome => outcome.Prizes.Any(static prize => HeroRoster.IsCard(prize.Item)));

    /// <summary>A pool of RuleDraw.</summary>
    public static DrawPool Of(int pool) =>
        new(TableDataManager.GetAll<RuleDraw>().Where(row => row.pool == pool)
            .Select(row => new Outcome(row.percent, ItemList.Parse(row.prizes), row.rare)));

    /// <summary>Ten draws without a rare outcome get one in the place of the last.</summary>
    public List<(int Item, long Count)> Draw(Random random, int count)
    {
        var drawn = Enumerable.Range(0, count).Select(_ => random.PickWeighted(outcomes, outcome => outcome.Weight)).ToList();
        var rare = Array.FindAll(outcomes, outcome => outcome.IsRare);
        bool isOwedRare = count >= MarketIds.TenDraws && rare.Length > 0 && !drawn.Exists(outcome => outcome.IsRare);
        if (isOwedRare) drawn[^1] = random.PickWeighted(rare, outcome => outcome.Weight);
        return drawn.ConvertAll(outcome => random.Pick(outcome.Prizes));
    }

    /// <summary>Draws for a player who has paid, and gives him the prizes.</summary>
    public List<(int Item, long Count)> DrawFor(Player player, int count)
    {
        var prizes = Draw(player.Realm.Random, count);
        // The very first draw is to fill a place in the team, which a twin could not.
        for (int tries = 0; tries < FirstDrawTries && Facts.Count(player, Fact.Draws) == 0 && prizes.TrueForAll(IsTwin); tries++)
            prizes = Draw(player.Realm.Random, count);
        player.Give(prizes);
        if (HoldsHeroes) player.Report(Fact.Draws, 0, count);
        return prizes;

        bool IsTwin((int Item, long Count) prize) => player.State.Heroes.Exists(hero => hero.Template == ItemRows.Find(prize.Item)?.subType);
    }
}
