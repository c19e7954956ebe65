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
}

public class HeroState
{
    public int Id, Template, Star, Level = 1;
}
