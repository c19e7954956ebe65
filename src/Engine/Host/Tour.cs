using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Yunfan.Engine;

/// <summary>A tour that cannot go on: what the script wanted, and what was there.</summary>
public sealed class TourException(int line, string text, string problem) : Exception($"line {line} '{text}': {problem}");

/// <summary>
/// Plays the running game from a script, through the same pointer and keyboard as a player. One command a line:
/// <code>
/// wait BagUI                     until a node of this name is there and can be seen (at most 10 s of game time; "wait BagUI 30")
/// gone BagUI                     until it is not
/// click BagUI/btnSell            presses and releases in its middle; fails when something else lies on top
/// enter MainUI/btnBag BagUI      taps where nothing covers it, again while the page is busy, until BagUI is there
/// leave BagUI/btnReturn          the same until BagUI is gone; further places are tapped while they are in the way
/// visit btnBag BagUI btnReturn   both: in by the first, out by the last
/// hold BagUI/btnSell 1.5         presses for so long
/// drag BagUI/list 0,300 0.5      presses there and moves by so much in so many seconds
/// pinch -3                       turns the wheel in the middle of the screen
/// type 小满                       types text
/// key Escape                     presses a key
/// text BagUI/count 28            the text of this label, or of one below it, holds these words
/// sleep 0.5                      lets the game go on
/// repeat 3 click BagUI/btnMore   any of them several times
/// shot bag                       takes a picture
/// print done                     writes a line to the console, once this frame has been shown
/// </code>
/// Nodes are named as <see cref="Places"/>. The game adds commands of its own.
/// </summary>
public sealed class Tour(string script)
{
    /// <summary>Commands that the game adds: the words after the name, and the steps that carry them out.</summary>
    public static readonly Dictionary<string, Func<string, IEnumerator>> Commands = [];

    /// <summary>Takes a picture under this name. The driver sets it.</summary>
    public Action<string> Shoot = _ => { };

    public bool Done { get; private set; }
    public Exception Problem { get; private set; }

    const float DoubleTapTime = .5f, DoubleTapReach = 40;

    static (Vector2 Place, double At) lastTap;

    internal static void Reset() => lastTap = default;

    int number;
    string line = "";

    /// <summary>Starts it; the loop then carries it on.</summary>
    public Tour Start()
    {
        Routines.Start(this, Run());
        return this;
    }

    IEnumerator Run()
    {
        foreach (var raw in script.Split('\n'))
        {
            number++;
            line = raw.Trim();
            if (line == "" || line[0] == '#') continue;
            IEnumerator steps = null;
            if (!Try(() => steps = StepsOf(line))) yield break;
            for (bool more = true; more;)
            {
                if (!Try(() => more = steps.MoveNext())) yield break;
                if (more) yield return steps.Current;
            }
        }
        Done = true;
    }

    bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception e)
        {
            Problem = e is TourException ? e : new TourException(number, line, e.Message);
            Done = true;
            return false;
        }
    }

    IEnumerator StepsOf(string command)
    {
        var (name, rest) = Cut(command);
        return Commands.TryGetValue(name, out var own) ? own(rest) : Command(name, rest);
    }

    IEnumerator Command(string name, string rest) => name switch
    {
        "wait" => Wait(rest, shown: true),
        "gone" => Wait(rest, shown: false),
        "click" => Press(rest, .05f),
        "enter" => Enter(Cut(rest).Head, Cut(rest).Tail),
        "leave" => Leave(rest.Split(' ')),
        "visit" => Visit(rest),
        "repeat" => InTurn(Enumerable.Repeat(Cut(rest).Tail, (int)Number(Cut(rest).Head)).Select(StepsOf)),
        "hold" => Press(CutLast(rest).Head, Number(CutLast(rest).Last)),
        "drag" => Drag(rest),
        "pinch" => Once(() => Pointer.Turn(Number(rest), Screen.Size / 2)),
        // Like a player's, keys are there when a frame begins.
        "type" => Once(() => MainThread.Post(() => Keys.Type(rest))),
        "key" => Once(() => { var key = Enum.Parse<Key>(rest, ignoreCase: true); MainThread.Post(() => { Keys.Press(key); Keys.Release(key); }); }),
        "text" => Text(rest),
        "sleep" => Sleep(Number(rest)),
        "shot" => Shot(rest),
        "print" => Print(rest),
        _ => throw Fail($"there is no command '{name}'"),
    };

    IEnumerator Wait(string rest, bool shown)
    {
        var (place, last) = CutLast(rest);
        if (!float.TryParse(last, CultureInfo.InvariantCulture, out float seconds) || place == "") (place, seconds) = (rest, 10);
        double end = Clock.RealNow + seconds;
        while (Find(place) != null != shown)
        {
            if (Clock.RealNow > end) throw Fail(shown ? "it never came" : "it is still there");
            yield return null;
        }
    }

    IEnumerator Enter(string door, string goal) => TapUntil([door], () => Find(goal) != null, "nothing comes of it");

    IEnumerator Leave(params string[] ways) => TapUntil(ways, () => Find(ways[0].Split('/')[0]) == null, "the page is still there");

    /// <summary>Many pages take no taps until their opening has played: like a player, it tries again.</summary>
    IEnumerator TapUntil(string[] places, Func<bool> isDone, string otherwise)
    {
        bool hasTapped = false;
        Vector2? before = null;
        for (double end = Clock.RealNow + 20, nextTap = 0; !hasTapped || !isDone();)
        {
            if (Clock.RealNow > end) throw Fail(hasTapped ? otherwise : Find(places[0]) == null ? "it is not there" : "no touch reaches it");
            var now = Clock.RealNow < nextTap ? null : places.Select(Find).Select(FreePlaceOn).FirstOrDefault(free => free != null);
            if (now is { } at && before is { } former && Vector2.Distance(at, former) < .5f)
            {
                Pointer.Press(at);
                yield return null;
                Pointer.Release(at);
                (hasTapped, nextTap, lastTap) = (true, Clock.RealNow + 1.5, (at, Clock.RealNow));
                yield return new Seconds(.15f, real: true);      // the tap must have arrived before its outcome is looked for
            }
            before = now;
            yield return null;
        }
    }

    /// <summary>Its middle, or its foot: a page's ground has the window in its middle.</summary>
    static Vector2? FreePlaceOn(Node node)
    {
        if (node == null) return null;
        var foot = node.Box is { } box ? box.Center with { Y = float.Lerp(box.Min.Y, box.Max.Y, .02f) } : default;
        foreach (var place in (ReadOnlySpan<Vector2>)[Camera.PixelOf(node), Camera.Of(node).WorldToScreen(node.ToWorld(foot))])
            if (Takes(node, TopAt(place))) return place;
        return null;
    }

    IEnumerator Visit(string rest) => rest.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var door, var goal, var way]
        ? InTurn(Enter(door, goal), Leave($"{goal}/{way}"))
        : throw Fail("it needs a way in, a goal and a way out");

    static IEnumerator InTurn(params IEnumerable<IEnumerator> commands)
    {
        foreach (var command in commands)
            while (command.MoveNext()) yield return command.Current;
    }

    IEnumerator Press(string place, float seconds)
    {
        // What was just opened may still be sliding in: give it a moment to come to rest under the finger.
        Vector2 at = default;
        Graphic top = null;
        for (double end = Clock.RealNow + 3; ;)
        {
            var node = Find(place);
            if (node != null)
            {
                var now = Camera.PixelOf(node);
                top = TopAt(now);
                bool resting = Vector2.Distance(now, at) < .5f;
                at = now;
                if (resting && Takes(node, top)) break;
            }
            if (Clock.RealNow > end) throw Fail(node == null ? "it is not there" : $"the touch goes to {top?.Node.Path ?? "nothing"}");
            yield return null;
        }
        // It would be taken for the second half of a double tap.
        while (Vector2.Distance(at, lastTap.Place) < DoubleTapReach && Clock.RealNow < lastTap.At + DoubleTapTime) yield return null;
        Pointer.Press(at);
        yield return null;
        yield return new Seconds(seconds, real: true);
        Pointer.Release(at);
        lastTap = (at, Clock.RealNow);
        yield return null;
    }

    IEnumerator Drag(string rest)
    {
        var (head, time) = CutLast(rest);
        var (place, way) = CutLast(head);
        var by = way.Split(',').Select(Number).ToArray();
        float seconds = Number(time), scale = Screen.Width / 720f;
        var from = place.Contains(',') ? Point(place) * scale : Camera.PixelOf(Find(place) ?? throw Fail("it is not there"));
        Pointer.Press(from);
        yield return null;
        for (double start = Clock.RealNow; Clock.RealNow < start + seconds;)
        {
            Pointer.Move(from + new Vector2(by[0], by[1]) * scale * (float)((Clock.RealNow - start) / seconds));
            yield return null;
        }
        Pointer.Move(from + new Vector2(by[0], by[1]) * scale);
        yield return null;
        Pointer.Release(from + new Vector2(by[0], by[1]) * scale);
        yield return null;
    }

    IEnumerator Text(string rest)
    {
        var (place, words) = Cut(rest);
        for (double end = Clock.RealNow + 20; ;)
        {
            var labels = Find(place)?.GetAllInChildren<Label>() ?? [];
            if (labels.Exists(l => l.Text.Contains(words))) yield break;
            if (Clock.RealNow > end) throw Fail("it says " + string.Join(" | ", labels.Select(l => l.Text)));
            yield return null;
        }
    }

    IEnumerator Sleep(float seconds) { yield return new Seconds(seconds, real: true); }

    IEnumerator Shot(string name)
    {
        yield return null;
        Shoot(name);
        yield return null;      // a window takes it at this frame's end: the next command comes after that
    }

    static IEnumerator Print(string text)
    {
        yield return null;
        Console.WriteLine(text);
    }

    /// <summary>A command that does one thing and takes one frame.</summary>
    public static IEnumerator Once(Action action)
    {
        action();
        yield return null;
    }

    /// <summary>The visible node that these names lead to.</summary>
    public static Node Find(string place) => Places.Find(Scene.Roots, place);

    /// <summary>What a finger would touch there: nothing beyond the screen's edge.</summary>
    static Graphic TopAt(Vector2 place) =>
        place.X >= 0 && place.Y >= 0 && place.X <= Screen.Width && place.Y <= Screen.Height ? Pointer.Picture.At(place).FirstOrDefault() : null;

    static bool Takes(Node node, Graphic top) => top != null && (IsBelow(top.Node, node) || IsBelow(node, top.Node));

    static bool IsBelow(Node node, Node above)
    {
        for (; node is not null; node = node.Parent)
            if (ReferenceEquals(node, above)) return true;
        return false;
    }

    TourException Fail(string problem) => new(number, line, problem);

    float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float n) ? n : throw Fail($"'{text}' should be a number");
    Vector2 Point(string text) => text.Split(',') is [var x, var y] ? new(Number(x), Number(y)) : throw Fail($"'{text}' should be x,y");

    static (string Head, string Tail) Cut(string text) => text.IndexOf(' ') is > 0 and var i ? (text[..i], text[(i + 1)..].Trim()) : (text, "");
    static (string Head, string Last) CutLast(string text) =>
        text.LastIndexOf(' ') is > 0 and var i ? (text[..i].Trim(), text[(i + 1)..]) : ("", text);
}
