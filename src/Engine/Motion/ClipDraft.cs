using System.Globalization;

namespace Yunfan.Engine;

/// <summary>A clip as it is written, until all others are known.</summary>
sealed class ClipDraft
{
    readonly string file;
    readonly int line;
    readonly float length;
    readonly bool loop;

    public readonly string Table, Name, Model;
    public readonly List<(string[] Words, int Line)> Lines = [];
    public bool Begun;
    public AnimationClip Clip { get; private set; }

    public ClipDraft(string table, string[] head, string file, int line)
    {
        (Table, Name, this.file, this.line) = (table, head[1], file, line);
        for (int i = 2; i < head.Length; i++)
        {
            if (head[i] == "loop") loop = true;
            else if (head[i] == "like" && i + 1 < head.Length) Model = head[++i];
            else if (!Number(head[i], out length) || length <= 0) throw Error($"'{head[i]}' should be a length, 'loop' or 'like Clip'");
        }
        if (length <= 0 && Model is null) throw Error("a length is missing");
    }

    public ContentException Error(string problem, int at = 0) => new(file, at > 0 ? at : line, problem);

    public AnimationClip Make(AnimationClip model)
    {
        float end = length > 0 ? length : model.Length;
        var tracks = new List<ClipTrack>(model?.Tracks ?? []);
        var events = new List<ClipEvent>();
        foreach (var (words, at) in Lines)
        {
            if (words[0] == "event")
            {
                var e = ReadEvent(words, at);
                if (e.Time < 0 || e.Time > end) throw Error($"the event {e.Number} lies outside of the clip", at);
                events.Add(e);
                continue;
            }
            var track = ReadTrack(words, at);
            tracks.RemoveAll(t => (t.Node, t.Part, t.Number) == (track.Node, track.Part, track.Number));
            tracks.Add(track);
        }
        // Events of its own take the place of those of its model.
        if (events.Count == 0 && model is not null) events.AddRange(model.Events);
        return Clip = new(Name, end, loop || model is { Loop: true }, [.. events.OrderBy(e => e.Time)], [.. tracks]);
    }

    ClipEvent ReadEvent(string[] words, int at) =>
        words.Length == 3 && int.TryParse(words[1], CultureInfo.InvariantCulture, out int number) && Number(words[2], out float time)
            ? new(time, number) : throw Error("an event is 'event number time'", at);

    ClipTrack ReadTrack(string[] words, int at)
    {
        var part = default(ClipPart);
        var number = words.Length < 3 ? null : NumberOf(words[1]);
        if (words.Length < 3 || number is null && !Enum.TryParse(words[1], ignoreCase: true, out part))
            throw Error($"a track is 'node part time:value ...'; parts are {string.Join(", ", Enum.GetNames<ClipPart>()).ToLowerInvariant()}"
                + " and the numbers of components, such as Label.FontSize", at);
        // An easing counts for the keys before it.
        var ease = Ease.InOutSine;
        var keys = new List<ClipKey>();
        for (int i = words.Length - 1; i >= 2; i--)
        {
            if (words[i].Split(':') is [var t, var v] && Number(t, out float time) && Number(v, out float value))
            {
                if (keys.Count > 0 && time >= keys[^1].Time) throw Error($"'{words[i]}' does not stand before the next time", at);
                keys.Add(new(time, value, ease));
            }
            else if (!char.IsLetter(words[i][0]) || !Enum.TryParse(words[i], out ease))
                throw Error($"'{words[i]}' should be time:value or the name of an easing", at);
        }
        if (keys.Count == 0) throw Error("the track has no keys", at);
        keys.Reverse();
        return new(words[0], part, number, [.. keys]);
    }

    static ClipNumber NumberOf(string name) =>
        name.Split('.') is [var component, var setting] && ComponentTypes.Find(component) is { } owner
            && Settings.Of(owner).TryGetValue(setting, out var found) && found.Type == typeof(float) ? new(owner, found) : null;

    static bool Number(string text, out float value) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
}
