namespace Yunfan.Bench;

/// <summary>The first opening of every page, for a grown player.</summary>
static class OpeningsBench
{
    const int MostMs = 100, Named = 10;

    public static void Run()
    {
        Dictionary<string, Cost> pages = [];
        PlayedGame.AddWord("pages", () => EveryPage.Show((page, cost) => pages.TryAdd(page, cost)));
        PlayedGame.PlayAsVeteran("pages");

        var slowestFirst = pages.OrderByDescending(static page => page.Value.Clock).ToList();
        Console.WriteLine($"openings: {pages.Count} pages, half of them in {slowestFirst[pages.Count / 2].Value.Clock:0.0} ms or less; the slowest:");
        foreach (var (page, cost) in slowestFirst.Take(Named)) Aim.Check($"openings: {page}", cost, MostMs);
    }
}
