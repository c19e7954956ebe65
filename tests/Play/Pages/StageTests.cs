namespace Yunfan.Tests;

public sealed class StageTests : PlayTest
{
    /// <summary>What <see cref="EveryPageTests"/> holds of pages is true of the maps, the battles and what stands over them, too.</summary>
    [Fact]
    public void Words_on_maps_and_in_battles_can_be_read()
    {
        List<string> faults = [];
        game.EnterAsVeteran();
        game.Play("stages", .05f, name =>
        {
            game.Shoot("stage-" + name);
            faults.AddRange(Legibility.Faults().Select(fault => $"{name}: {fault}"));
        });
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
