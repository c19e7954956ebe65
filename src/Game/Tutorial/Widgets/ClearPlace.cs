using System.Numerics;

namespace Yunfan.Game;

/// <summary>Finds the place where a lesson's words hide the least of what the page in front shows to be read or pressed.</summary>
sealed class ClearPlace
{
    /// <summary>How far the words go to leave one more thing in sight, and how much a better place must gain before they move again.</summary>
    const float WorthOfOne = 100, WorthOfRest = 40;
    /// <summary>For how many other things counts a number or a field to type in, and for how many what the words are about.</summary>
    const float Vital = 3, Subject = 6;

    /// <summary>It looks anew so often, for the page may change or move.</summary>
    const float Interval = .2f;

    readonly List<(Area Place, float Weight)> things = [];
    int chosen = -1;
    float restsUntil;

    static float Now => TimeHelper.Instance.GetTime();

    /// <param name="subject">What the words are about; null for the whole page.</param>
    /// <param name="places">The middles to choose from, always in the same order, and what the way to each costs.</param>
    public Vector2 Find(Vector2 size, Node subject, IEnumerable<(Vector2 Middle, float Way)> places)
    {
        if (Now >= restsUntil)
        {
            restsUntil = Now + Interval;
            LookAround(subject);
            (int former, float least) = (chosen, float.MaxValue);
            foreach (var (index, (middle, way)) in places.Index())
            {
                float cost = index == former ? way - WorthOfRest : way;
                if (cost < least) cost += WorthOfOne * Hidden(new(middle, size / 2));
                if (cost < least) (chosen, least) = (index, cost);
            }
        }
        return places.ElementAt(chosen).Middle;
    }

    void LookAround(Node subject)
    {
        things.Clear();
        var everywhere = new Area(default, new(float.MaxValue));
        if (UIManager.Instance.GetCurrentFocusPage()?.sceneNode is { Alive: true } page) Add(page, everywhere, subject, 1);
        // A bare rectangle stands for something on a map.
        if (subject is { Box: { } box, Children.Count: 0 }) AddThing(subject, box.Min, box.Max, everywhere, Subject);
    }

    /// <summary>How many things lie below the words. One of which they cover a quarter is as good as gone.</summary>
    float Hidden(Area words) => things.Sum(thing => thing.Weight * MathF.Min(1, 4 * words.Shared(thing.Place) / thing.Place.Size));

    /// <param name="window">What lies outside of it is not shown.</param>
    void Add(Node node, Area window, Node subject, float weight)
    {
        if (!node.Active || node.Get<CanvasGroup>() is { Alpha: 0 }) return;
        if (node == subject) weight = Subject;
        if (node.Get<Mask>()) window = PlaceOf(node, node.Box.Min, node.Box.Max);
        var label = node.Get<Label>();
        bool isVital = node.Get<PicTextCtrl>() || node.Get<TextInput>() || label?.Text?.Any(char.IsDigit) == true;
        if (isVital) weight *= Vital;
        if (label?.Text is { } text)
            foreach (var (min, max) in label.PlacesOf(0, text.Length)) AddThing(node, min, max, window, weight);
        else if (isVital || node.Get<ButtonScaler>()) AddThing(node, node.Box.Min, node.Box.Max, window, weight);
        foreach (var child in node.Children) Add(child, window, subject, weight);
    }

    void AddThing(Node node, Vector2 min, Vector2 max, Area window, float weight)
    {
        if (PlaceOf(node, min, max) is { Size: > 0 } thing && window.Contains(thing.Middle)) things.Add((thing, weight));
    }

    static Area PlaceOf(Node node, Vector2 min, Vector2 max) => Area.Between(node.ToWorld(min), node.ToWorld(max));
}
