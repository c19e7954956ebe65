namespace Yunfan.Tests;

/// <summary>Every page of the game, by areas, for <see cref="EveryPageTests"/> and <see cref="PageAlbum"/>.</summary>
static class PageAreas
{
    public static IEnumerable<PageSamples> All => PageSamples.OfEveryPage;

    public static void SetUp(this GameRun game, PageSamples samples)
    {
        var setUp = Routines.Start(null, samples.SetUp());
        game.Until(() => setUp.Done, "the player has what the pages show");
        game.Pass(12, frame: .2f);      // the signs that the set-up has caused go by
    }
}
