namespace Yunfan.Engine;

/// <summary>
/// Plays one clip at a time. It keeps the time by itself, in real seconds, so that the game goes the same way without a sound
/// device; whoever makes it audible follows what it says.
/// </summary>
public sealed class AudioSource : Component
{
    enum State { Stopped, Playing, Ended }

    static readonly List<AudioSource> all = [];

    State state;
    AudioClip started;
    float wait;
    int startFrame;

    public AudioClip Clip;
    public float Volume = 1, Pitch = 1;
    public bool Loop;

    /// <summary>Also true during the delay of a delayed start; false while paused.</summary>
    public bool IsPlaying => state == State.Playing && !Paused && !Stopped;

    /// <summary>Seconds since the clip's beginning.</summary>
    public float Position { get; private set; }

    public bool Paused { get; private set; }

    internal static IReadOnlyList<AudioSource> All => all;
    internal bool Audible => IsPlaying && wait <= 0;
    /// <summary>Not so when it came to its end by itself: then the last moment may still sound.</summary>
    internal bool Stopped => state == State.Stopped || !started || !ReferenceEquals(started, Clip);
    /// <summary>Grows with every start.</summary>
    internal int Starts { get; private set; }

    /// <summary>Starts the clip from its beginning.</summary>
    public void Play(float delay = 0)
    {
        (started, wait, Position, Paused, startFrame) = (Clip, delay, 0, false, Clock.Frame);
        state = Running && Clip && Clip.Length > 0 ? State.Playing : State.Stopped;
        Starts++;
    }

    /// <summary>Holds it where it is; <see cref="Resume"/> goes on from there.</summary>
    public void Pause() => Paused = true;
    public void Resume() => Paused = false;
    public void Stop() => state = State.Stopped;

    protected override void OnActivated() => all.Add(this);

    protected override void OnDeactivated()
    {
        Stop();
        all.Remove(this);
    }

    protected override void OnFrame()
    {
        // The seconds of the frame in which it starts have passed before: a click in a slow one would be over before anybody heard it.
        if (!IsPlaying || startFrame == Clock.Frame) return;
        float seconds = Clock.RealDelta;
        if (wait > 0)
        {
            wait -= seconds;
            if (wait > 0) return;
            seconds = -wait;   // what is left of this frame after the delay
        }
        Position += seconds * MathF.Max(0, Pitch);
        if (Position < started.Length) return;
        if (Loop) Position %= started.Length;
        else (state, Position) = (State.Ended, started.Length);
    }
}
