namespace Yunfan.Art;

/// <summary>Every atlas of the game.</summary>
public static class Atlases
{
    static readonly Func<Atlas>[] Makers =
    [
        CommonAtlas.Make, ItemAtlases.Icons, CityAtlases.Buildings, CityAtlases.Borders, CityAtlases.Floors, HeroAtlases.Heads,
        HeroAtlases.SmallHeads,
    ];

    /// <summary>New atlases, to be asked for the names that content uses before they are drawn.</summary>
    public static Atlas[] All() => [.. Makers.Select(make => make())];
}
