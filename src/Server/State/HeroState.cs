namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>The first three came on the same ship as the player.</summary>
    public List<HeroState> Heroes =
    [
        new() { Id = 1, Template = 1005, Star = 5 }, new() { Id = 2, Template = 1001, Star = 5 },
        new() { Id = 3, Template = 1015, Star = 3 },
    ];
    public int LastHeroId = 3;

    /// <summary>The hero in each place of each team, 0 for an empty one.</summary>
    public int[][] Teams = [[1, 2, 3, 0, 0], new int[HeroRules.TeamSize], new int[HeroRules.TeamSize], new int[HeroRules.TeamSize]];

    /// <summary>By template.</summary>
    public Dictionary<int, HandbookEntry> Handbook = [];

    /// <summary>When the hero comes, for each place of the recruiting centre that has invited one.</summary>
    public Dictionary<int, long> Invitations = [];
}

public partial class HeroState
{
    public int Id, Template, Star, Level = 1;
    /// <summary>The level at which he last broke through his cap.</summary>
    public int BrokenLevel;
    public int BookLevel, BookExp;
    /// <summary>The player keeps him: he is neither dismissed nor used up.</summary>
    public bool Locked;
    /// <summary>The building in which he is stationed.</summary>
    public int Building;
}

public class HandbookEntry
{
    /// <summary>The most stars of a copy that has since left or been reborn.</summary>
    public int BestStar;
    /// <summary>The star of the last step that was activated.</summary>
    public int ActiveStar;
    /// <summary>The star up to which the life tree's atlas has paid its rewards.</summary>
    public int RewardStar;
}
