namespace Yunfan.Engine;

/// <summary>Hears the numbered events of the clips that play on its node.</summary>
public interface IClipListener { void OnAnimation(int number); }

/// <summary>
/// Plays named clips on its node and below it; at their end they hold. The clips, with their lengths, events and motions, stand in
/// the content's clip tables. A state that is asked for and missing is logged and ends at once with the events its name promises, so
/// nobody waits for ever.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>All clips of the game.</summary>
    public static ClipLibrary Library = new();

    /// <summary>The clip table in which it looks first.</summary>
    public string Clips = "";
    /// <summary>The state that plays whenever the node becomes active, but not when it had only been covered: see <see cref="Hold"/>.</summary>
    public string StartState = "";
    /// <summary>0 holds, below 0 plays backwards.</summary>
    public float Speed = 1;
    public bool Unscaled;

    readonly Dictionary<string, Pose> poses = [];
    readonly List<Pose> posed = [];
    Pose[] tracks = [];
    AnimationClip clip;
    int[] promised = [];
    Dictionary<Pose, Pose.Look> fadingOut;
    float time, fadeLength;
    int playedIn;
    bool begun, waiting;

    /// <summary>The state that plays, or played last.</summary>
    public string State { get; private set; } = "";
    /// <summary>Rounds since the start of the state; 1 is its end. It grows on while the last pose is held.</summary>
    public float NormalizedTime => clip is null ? 1 : time / clip.Length;

    /// <summary>The clips of its own table.</summary>
    public IReadOnlyList<AnimationClip> Table => Library.Table(Clips);
    public AnimationClip ClipOf(string state) => Library.Find(Clips, state);
    /// <summary>Seconds; 0 when there is no such state.</summary>
    public float LengthOf(string state) => ClipOf(state)?.Length ?? 0;

    /// <summary>
    /// Plays from a part of the clip on. The first pose shows at once, time and events begin with the next frame. While the node is not
    /// active it waits until it is.
    /// </summary>
    public void Play(string state, float from = 0)
    {
        (State, begun, waiting, playedIn) = (state ?? "", false, !Running, Clock.Frame);
        fadingOut = null;
        Turn(ClipOf(State));
        foreach (var pose in posed) pose.Restart();
        time = from * (clip?.Length ?? 0);
        promised = clip is null && State != "" ? PromisedBy(State) : [];
        if (clip is null && State != "")
            Log.Warn($"{Node?.Path}: there is no clip {State}"
                + (promised.Length > 0 ? $"; it ends at once with {string.Join(", ", promised)}" : ""));
        if (Running) Show();
    }

    /// <summary>Plays a state that it is not in already. So a page leaves, however quickly it is tapped.</summary>
    public void Enter(string state)
    {
        if (State != state) Play(state);
    }

    /// <summary>Plays a state from its start, and glides into it from the present pose.</summary>
    public void CrossFade(string state, float seconds)
    {
        var present = posed.ToDictionary(static pose => pose, static pose => pose.Change);
        Play(state);
        if (!Running || clip is null || seconds <= 0) return;
        posed.AddRange([.. present.Keys.Except(posed)]);
        (fadingOut, fadeLength) = (present, seconds);
        Show();
    }

    // What pages wait for when a clip of such a name plays.
    static int[] PromisedBy(string state)
    {
        return Ends("in", "start", "show") ? [-3, -2] : Ends("out", "end", "hide") ? [-1] : [];

        bool Ends(params string[] words) => Array.Exists(words, w => state.EndsWith(w, StringComparison.OrdinalIgnoreCase));
    }

    static bool isCovering;

    /// <summary>
    /// Hides or shows nodes whose clips only stand still meanwhile. They keep their poses and go on where they were; in nodes that are hidden
    /// or shown in any other way they begin anew.
    /// </summary>
    public static void Hold(Action hideOrShow)
    {
        bool before = isCovering;
        isCovering = true;
        try { hideOrShow(); }
        finally { isCovering = before; }
    }

    protected override void OnActivated()
    {
        if (waiting) Play(State, clip is null ? 0 : time / clip.Length);
        else if (!isCovering || State == "")
        {
            LetGo();
            if (StartState != "") Play(StartState);
        }
    }

    protected override void OnDeactivated()
    {
        if (!isCovering) LetGo();
    }

    void LetGo()
    {
        Turn(null);
        (State, promised) = ("", []);
    }

    protected override void OnFrame()
    {
        if (playedIn == Clock.Frame) return;
        if (promised.Length > 0)
        {
            var events = promised;
            promised = [];
            foreach (int number in events) Tell(number);
            return;
        }
        float step = (Unscaled ? Clock.RealDelta : Clock.Delta) * Speed;
        if (clip is null || step == 0) return;
        var (playing, from, first) = (clip, time, !begun);
        time += step;
        begun = true;
        if (clip.Loop || fadingOut is not null || (from >= 0 && from <= clip.Length)) Show();
        TellEvents(playing, from, time, first);
    }

    // ---- Poses ----

    /// <summary>Lets go of the nodes and takes those of another clip in hand.</summary>
    void Turn(AnimationClip next)
    {
        if (ReferenceEquals(next, clip) && !Array.Exists(tracks, static t => t is null or { Alive: false })) return;
        foreach (var pose in posed) pose.Rest();
        clip = next;
        posed.Clear();
        tracks = clip is null ? [] : [.. clip.Tracks.Select(t => PoseOf(t.Node))];
        foreach (var pose in tracks)
            if (pose is not null && !posed.Contains(pose)) posed.Add(pose);
    }

    Pose PoseOf(string name)
    {
        if (poses.TryGetValue(name, out var pose) && pose.Alive) return pose;
        var node = name == "." ? Node : Node?.Find(name) ?? Node?.FindDeep(name);
        return node is null ? null : poses[name] = new(node);
    }

    void Show()
    {
        if (clip is null) return;
        float at = clip.Loop ? time - MathF.Floor(time / clip.Length) * clip.Length : Math.Clamp(time, 0, clip.Length);
        foreach (var pose in posed) pose.Begin();
        for (int i = 0; i < tracks.Length; i++) tracks[i]?.Add(clip.Tracks[i], clip.Tracks[i].At(at));
        if (fadingOut is not null) Fade();
        foreach (var pose in posed) pose.Show();
    }

    void Fade()
    {
        float left = Math.Clamp(1 - time / fadeLength, 0, 1);
        foreach (var pose in posed) pose.Blend(fadingOut.GetValueOrDefault(pose, Pose.Look.Unchanged), left);
        if (left == 0) fadingOut = null;
    }

    // ---- Events ----

    // Forwards an event at the very start counts, backwards one at the very end does not: what closed a page must not do so again when it comes back.
    void TellEvents(AnimationClip played, float from, float to, bool first)
    {
        float start = first ? from - 1e-4f : from;
        int Round(float time) => played.Loop ? (int)MathF.Floor(time / played.Length) : 0;
        int low = Round(MathF.Min(from, to)), high = Round(MathF.Max(from, to));
        for (int i = 0, rounds = high - low + 1; i < rounds * played.Events.Count; i++)
        {
            bool forwards = to > from;
            int k = forwards ? i : rounds * played.Events.Count - 1 - i;
            var e = played.Events[k % played.Events.Count];
            float at = (low + k / played.Events.Count) * played.Length + e.Time;
            if (forwards ? (at > from || (first && at >= start)) && at <= to : at < from && at >= to) Tell(e.Number);
        }
    }

    void Tell(int number)
    {
        if (!Alive) return;
        for (int i = 0; i < Node.Components.Count; i++)
            if (Node.Components[i] is IClipListener listener && Node.Components[i].Alive) Guard.Run(Node.Components[i], listener.OnAnimation, number);
    }
}
