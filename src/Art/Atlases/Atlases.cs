namespace Yunfan.Art;

/// <summary>Every atlas of the game.</summary>
public static class Atlases
{
    /// <summary>New atlases, to be asked for the names that content uses before they are drawn.</summary>
    public static Atlas[] All() =>
    [
        CommonAtlas.Make(), EmojiAtlas.Make(), EffectAtlas.Make(), .. HudAtlases.All(), .. ItemAtlases.All(), .. CityAtlases.All(),
        .. ChallengeAtlases.All(),
        .. HeroAtlases.All(), .. BattleAtlases.All(), .. SeaAtlases.All(), .. LifeAtlases.All(), .. EventAtlases.All(),
        .. ContestAtlases.All(),
        .. GrowthAtlases.All(),
        .. MarketAtlases.All(), .. ActivityAtlases.All(),
        .. MazeAtlases.All(),
        .. WorldAtlases.All(),
        .. DiceAtlases.All(),
    ];
}
