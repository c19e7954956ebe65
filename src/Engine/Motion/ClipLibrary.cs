using System.Globalization;

namespace Yunfan.Engine;

/// <summary>
/// All clips. They are written as text, times in seconds:
/// <code>
/// table MainUI                                the animators that name this table find its clips first
/// clip MainUISea 0.35                         name, length, and "loop" when it starts again
///   TopAreaParent y 0:0 0.35:260 InQuad       a node ("." is the animator's own), what moves, time:value, how
///   event 10501 0.35                          number and time
/// clip seaMainUIOut like MainUISea            takes over what is not said again
/// </code>
/// </summary>
public sealed class ClipLibrary
{
    readonly Dictionary<string, List<AnimationClip>> tables = [];
    readonly Dictionary<string, AnimationClip> all = [];

    public IEnumerable<string> Tables => tables.Keys;
    public IEnumerable<AnimationClip> Clips => tables.Values.SelectMany(t => t);
    public IReadOnlyList<AnimationClip> Table(string name) => tables.TryGetValue(name, out var t) ? t : [];

    /// <summary>The clip of this name: from the table, or else from wherever there is one.</summary>
    public AnimationClip Find(string table, string clip)
    {
        foreach (var c in Table(table))
            if (c.Name == clip) return c;
        return all.GetValueOrDefault(clip);
    }

    /// <summary>Takes in a file.</summary>
    public void Add(string text, string file)
    {
        List<AnimationClip> table = null;
        Draft draft = null;
        int number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var words = raw.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0) continue;
            if (raw[0] == ' ')
            {
                if (draft is null) throw Error("a clip is missing above it");
                draft.Read(words, Error);
                continue;
            }
            Close();
            if (words is ["table", var name])
            {
                if (!tables.TryGetValue(name, out table)) tables[name] = table = [];
            }
            else if (words[0] != "clip" || words.Length < 2) throw Error("'table Name' or 'clip Name ...' should stand here");
            else if (table is null) throw Error("a table is missing above it");
            else if (table.Exists(c => c.Name == words[1])) throw Error($"{words[1]} stands twice in its table");
            else draft = new Draft(words, this, table, Error);
        }
        Close();

        ContentException Error(string problem) => new(file, number, problem);

        void Close()
        {
            if (draft is null) return;
            var clip = draft.Finish();
            table.Add(clip);
            all.TryAdd(clip.Name, clip);
            draft = null;
        }
    }

    /// <summary>A clip that is being read.</summary>
    sealed class Draft
    {
        readonly string name;
        readonly float length;
        readonly bool loop;
        readonly List<ClipEvent> events = [];
        readonly List<ClipTrack> tracks = [];
        readonly bool inherits;
        bool ownEvents;

        public Draft(string[] words, ClipLibrary library, List<AnimationClip> table, Func<string, ContentException> error)
        {
            name = words[1];
            for (int i = 2; i < words.Length; i++)
            {
                if (words[i] == "loop") loop = true;
                else if (words[i] == "like" && i + 1 < words.Length)
                {
                    var model = table.Find(c => c.Name == words[i + 1]) ?? library.all.GetValueOrDefault(words[i + 1])
                        ?? throw error($"there is no clip {words[i + 1]} above it");
                    i++;
                    inherits = true;
                    if (length == 0) length = model.Length;
                    loop |= model.Loop;
                    events.AddRange(model.Events);
                    tracks.AddRange(model.Tracks);
                }
                else if (!Number(words[i], out length) || length <= 0) throw error($"'{words[i]}' should be a length, 'loop' or 'like Clip'");
            }
            if (length <= 0) throw error("a length is missing");
        }

        public void Read(string[] words, Func<string, ContentException> error)
        {
            if (words[0] == "event")
            {
                // Events of its own take the place of those of its model.
                if (inherits && !ownEvents) events.Clear();
                ownEvents = true;
                if (words.Length != 3 || !int.TryParse(words[1], CultureInfo.InvariantCulture, out int id) || !Number(words[2], out float at))
                    throw error("an event is 'event number time'");
                if (at < 0 || at > length) throw error($"the event {id} lies outside of the clip");
                events.Add(new(at, id));
                return;
            }
            if (words.Length < 3 || !Enum.TryParse<ClipPart>(words[1], ignoreCase: true, out var part))
                throw error("a track is 'node part time:value ...'; parts are " + string.Join(", ", Enum.GetNames<ClipPart>()).ToLowerInvariant());
            var ease = Ease.InOutSine;
            var keys = new List<ClipKey>();
            for (int i = words.Length - 1; i >= 2; i--)
            {
                if (Enum.TryParse(words[i], out Ease named) && !char.IsDigit(words[i][0])) { ease = named; continue; }
                var (time, value) = words[i].Split(':') is [var t, var v] && Number(t, out float a) && Number(v, out float b) ? (a, b)
                    : throw error($"'{words[i]}' should be time:value or the name of an easing");
                if (keys.Count > 0 && time >= keys[^1].Time) throw error($"'{words[i]}' stands before an earlier time");
                keys.Add(new(time, value, ease));
            }
            if (keys.Count == 0) throw error("the track has no keys");
            keys.Reverse();
            tracks.RemoveAll(t => t.Node == words[0] && t.Part == part);
            tracks.Add(new(words[0], part, [.. keys]));
        }

        public AnimationClip Finish() => new(name, length, loop, [.. events.OrderBy(e => e.Time)], [.. tracks]);

        static bool Number(string text, out float value) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
    }
}
