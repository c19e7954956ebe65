namespace Yunfan.Tests;

/// <summary>
/// What shows on the screen, and where: to compare a page or a stage with the same in a window that has changed its shape. Numbers are left
/// out, for clocks run on, and so are sparks, which are others each time.
/// </summary>
sealed class Sight
{
    /// <summary>Pixels by which an edge may lie elsewhere: bars run on, and heroes breathe.</summary>
    const float Slack = 20;

    readonly ILookup<string, Clip> things;

    /// <summary>Looks at this page alone, or else at the whole screen.</summary>
    public Sight(Node page = null)
    {
        Legibility.Take(page);
        var screen = new Clip(0, 0, Screen.Width, Screen.Height);
        Dictionary<Graphic, Clip> places = [];
        for (int i = 0; i < Pointer.Picture.Count; i++)
        {
            var item = Pointer.Picture[i];
            var place = item.Bounds.Cut(item.Clip).Cut(screen);
            if (item.Quads == 0 || place.Empty || item.Graphic is Emitter || TextOf(item.Graphic).Any(char.IsDigit)) continue;
            places[item.Graphic] = places.GetValueOrDefault(item.Graphic, place).Join(place);
        }
        things = places.ToLookup(thing => $"{thing.Key.Node.Path} {TextOf(thing.Key)}", thing => thing.Value);
    }

    static string TextOf(Graphic thing) => (thing as Label)?.Text ?? "";

    public IEnumerable<string> FaultsAgainst(Sight right) =>
        [.. Missing(right).Select(thing => $"lies wrong: {thing}"), .. right.Missing(this).Select(thing => $"belongs there: {thing}")];

    /// <summary>What the other does not show, or shows elsewhere.</summary>
    IEnumerable<string> Missing(Sight other) =>
        from thing in things
        from place in thing
        where !other.things[thing.Key].Any(found => IsNear(found, place))
        select $"{thing.Key} from {place.Left:0},{place.Top:0} to {place.Right:0},{place.Bottom:0}";

    static bool IsNear(Clip one, Clip other) =>
        new[] { one.Left - other.Left, one.Top - other.Top, one.Right - other.Right, one.Bottom - other.Bottom }.All(gap => MathF.Abs(gap) < Slack);
}
