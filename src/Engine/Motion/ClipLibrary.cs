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
    public const string Extension = ".clips";

    readonly Dictionary<string, List<AnimationClip>> tables = [];
    readonly Dictionary<string, AnimationClip> all = [];
    readonly List<ClipDraft> drafts = [];

    public IEnumerable<AnimationClip> Clips => tables.Values.SelectMany(t => t);
    public IReadOnlyList<AnimationClip> Table(string name) => tables.TryGetValue(name, out var t) ? t : [];

    /// <summary>The clip of this name: from the table, or else from wherever there is one.</summary>
    public AnimationClip Find(string table, string clip)
    {
        foreach (var c in Table(table))
            if (c.Name == clip) return c;
        return all.GetValueOrDefault(clip);
    }

    /// <summary>Takes in a file. Its clips are there after <see cref="Finish"/>, since they may build on those of other files.</summary>
    public void Add(string text, string file)
    {
        string table = null;
        ClipDraft draft = null;
        int number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var words = raw.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0) continue;
            if (raw[0] == ' ')
            {
                if (draft is null) throw Error("a clip is missing above it");
                draft.Lines.Add((words, number));
            }
            else if (words is ["table", var name]) (table, draft) = (name, null);
            else if (words[0] != "clip" || words.Length < 2) throw Error("'table Name' or 'clip Name ...' should stand here");
            else if (table is null) throw Error("a table is missing above it");
            else if (drafts.Exists(d => d.Table == table && d.Name == words[1])) throw Error($"{words[1]} stands twice in its table");
            else drafts.Add(draft = new(table, words, file, number));
        }

        ContentException Error(string problem) => new(file, number, problem);
    }

    /// <summary>Makes the clips of all files. Calls back with every mistake; the clip is then left out.</summary>
    public void Finish(Action<ContentException> mistake)
    {
        foreach (var draft in drafts)
        {
            try { Make(draft); }
            catch (ContentException e) { mistake(e); }
        }
        drafts.Clear();
    }

    AnimationClip Make(ClipDraft draft)
    {
        if (draft.Begun) return draft.Clip;
        draft.Begun = true;
        var other = drafts.Find(d => d.Name == draft.Model && d.Table == draft.Table) ?? drafts.Find(d => d.Name == draft.Model);
        var model = draft.Model is null ? null : other is not null ? Make(other) : all.GetValueOrDefault(draft.Model);
        if (draft.Model is not null && model is null) throw draft.Error($"there is no clip {draft.Model}");
        var clip = draft.Make(model);
        if (!tables.TryGetValue(draft.Table, out var table)) tables[draft.Table] = table = [];
        table.Add(clip);
        all.TryAdd(clip.Name, clip);
        return clip;
    }
}
