namespace Yunfan.Engine;

/// <summary>How a repeated tween goes on: from the start, back and forth, or on from where it ended.</summary>
public enum LoopKind { Restart, Yoyo, Incremental }

/// <summary>
/// A change over time. It plays by itself from the next frame on and is gone when complete. Killing one stops it where it stands and
/// calls nobody back; killing a finished one does no harm.
/// </summary>
public abstract class Tween
{
    protected float Length;
    int loops = 1;
    LoopKind loopKind;
    float delay, time;
    bool unscaled, ended;
    Action onComplete;

    /// <summary>Whose tween it is: it ends silently with its owner, and can be killed by him.</summary>
    public object Owner { get; private set; }
    public bool Running => !ended;
    public bool Paused;

    public Tween SetDelay(float seconds) { delay = seconds; return this; }
    public Tween SetUnscaled(bool on = true) { unscaled = on; return this; }
    public Tween SetOwner(object owner) { Owner = owner; return this; }
    public Tween OnComplete(Action call) { onComplete += call; return this; }

    /// <summary>Repeats this often; -1 without end.</summary>
    public Tween SetLoops(int count, LoopKind kind = LoopKind.Restart)
    {
        (loops, loopKind) = (count, kind);
        return this;
    }

    /// <summary>Seconds with all repeats and the delay; endless ones count one round.</summary>
    public float Duration => delay + Length * Math.Max(1, loops);

    public void Kill() => ended = true;

    /// <summary>Jumps to the end, with all callbacks on the way. Endless tweens just stop.</summary>
    public void Complete()
    {
        if (ended) return;
        if (loops < 0) Kill();
        else Seek(Duration);
    }

    internal void Step()
    {
        if (ended || Paused) return;
        if (Owner is EngineObject { Alive: false }) { Kill(); return; }
        Seek(time + (unscaled ? Clock.RealDelta : Clock.Delta));
    }

    /// <summary>Goes on to this time since the start.</summary>
    internal void Seek(float to)
    {
        float before = time - delay;
        time = to;
        // At its end the delay is not taken off again: rounding could leave it a hair short.
        float now = loops > 0 && to >= Duration ? Length * loops : to - delay;
        if (now < 0 || ended) return;
        if (Length <= 0)
        {
            Show(0, 0, LoopKind.Restart);
            End();
            return;
        }
        int last = loops < 0 ? int.MaxValue : loops - 1, round = Math.Min(Math.Max((int)MathF.Ceiling(now / Length) - 1, 0), last);
        for (int i = Math.Max(0, (int)(Math.Max(before, 0) / Length)); i <= round && !ended; i++)
            Show(i, i < round ? Length : Math.Min(now - i * Length, Length), loopKind);
        if (!ended && loops >= 0 && now >= Length * loops) End();
    }

    void End()
    {
        ended = true;
        if (onComplete is { } call) Guard.Run(Owner, call);
    }

    /// <summary>Shows the state at this time of this round.</summary>
    protected abstract void Show(int round, float at, LoopKind kind);

    /// <summary>Makes the tween ready to be played again by the sequence that holds it.</summary>
    internal virtual void Rewind() => (time, ended) = (0, false);

    // ---- Making them ----

    /// <summary>Leads a value of any kind to its end; the start is read when the tween begins.</summary>
    public static Tween To<T>(Func<T> get, Action<T> set, T end, float seconds, Ease ease, Func<T, T, float, T> mix) =>
        Tweens.Play(new ValueTween<T>(get, set, end, seconds, ease, mix));

    public static Tween To(Func<float> get, Action<float> set, float end, float seconds, Ease ease = Ease.Default) =>
        To(get, set, end, seconds, ease, static (a, b, t) => a + (b - a) * t);

    public static Tween To(Func<long> get, Action<long> set, long end, float seconds, Ease ease = Ease.Default) =>
        To(get, set, end, seconds, ease, static (a, b, t) => t >= 1 ? b : a + (long)Math.Round((b - a) * (double)t));

    /// <summary>Calls back later.</summary>
    public static Tween Call(float seconds, Action call, bool unscaled = false) =>
        Tweens.Play(new Pause(seconds)).OnComplete(call).SetUnscaled(unscaled);

    public static Sequence Sequence() => (Sequence)Tweens.Play(new Sequence());
}

sealed class ValueTween<T> : Tween
{
    readonly Func<T> get;
    readonly Action<T> set;
    readonly Func<T, T, float, T> mix;
    readonly T end;
    readonly Ease ease;
    T start;
    bool known;

    public ValueTween(Func<T> get, Action<T> set, T end, float seconds, Ease ease, Func<T, T, float, T> mix)
    {
        (this.get, this.set, this.end, this.ease, this.mix) = (get, set, end, ease, mix);
        Length = seconds;
    }

    protected override void Show(int round, float at, LoopKind kind)
    {
        if (!known) (start, known) = (get(), true);
        float t = Length <= 0 ? 1 : at / Length;
        if (kind == LoopKind.Yoyo && round % 2 == 1) t = 1 - t;
        set(mix(start, end, ease.At(t) + (kind == LoopKind.Incremental ? round : 0)));
    }
}

/// <summary>Nothing for a while.</summary>
sealed class Pause : Tween
{
    public Pause(float seconds) => Length = seconds;
    protected override void Show(int round, float at, LoopKind kind) { }
}
