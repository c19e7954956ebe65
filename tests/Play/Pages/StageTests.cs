using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>What <see cref="EveryPageTests"/> holds of pages is true of the maps, the battles and what stands over them, too.</summary>
public sealed class StageTests
{
    /// <summary>Goes through all stages in a window of one height, and looks at each after giving the window another.</summary>
    static void Visit(int height, int newHeight, Action<string> look)
    {
        Screen.Resize(720, height);
        using var game = new GameRun();
        game.EnterAsVeteran();
        string tour = File.ReadAllText(Path.Combine(GameRun.Tours, "stages.tour"));
        foreach (Match way in Regex.Matches(tour, @"(?ms).*?^shot (\S+)$"))
        {
            game.Do(way.Value, .05f);
            Screen.Resize(720, newHeight);
            game.Pass(.5f, .05f);
            look(way.Groups[1].Value);
            Screen.Resize(720, height);
            game.Pass(.5f, .05f);
        }
    }

    [Fact]
    public void Words_on_maps_and_in_battles_can_be_read()
    {
        List<string> faults = [];
        Visit(1280, 1280, stage => faults.AddRange(Legibility.Faults().Select(fault => $"{stage}: {fault}")));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory, InlineData(1280, 1600), InlineData(1600, 1280)]
    public void Maps_and_battles_take_the_shape_that_the_window_gets(int height, int newHeight)
    {
        Dictionary<string, Sight> right = [];
        List<string> faults = [];
        Visit(newHeight, newHeight, stage => right[stage] = new());
        Visit(height, newHeight, stage => faults.AddRange(new Sight().FaultsAgainst(right[stage]).Select(fault => $"{stage}: {fault}")));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
