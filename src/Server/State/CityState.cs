namespace Yunfan.Server;

public partial class PlayerState
{
    public CityState City = new();
}

/// <summary>A player's island and what stands on it. Grids have the numbers of <see cref="Rules.CityPlan"/>.</summary>
public class CityState
{
    /// <summary>Grids won so far, without those that every city has.</summary>
    public int Grids = 24;

    /// <summary>The kind of road on each grid that has one.</summary>
    public Dictionary<int, int> Roads = [];

    public List<BuildingState> Buildings = [new() { Id = 1, Template = 201 }];
    public int LastBuildingId = 1;
}

public class BuildingState
{
    public int Id, Template, Level = 1, Star;

    /// <summary>The grid of its plot's front corner.</summary>
    public int Grid;

    /// <summary>When the builders are done; 0 once they are.</summary>
    public long Done;

    /// <summary>What it is making: how many of which, and when the next one is ready.</summary>
    public int Making, MakingCount;
    public long MakingDone;

    /// <summary>What waits there to be fetched, by item.</summary>
    public Dictionary<int, long> Ready = [];
}
