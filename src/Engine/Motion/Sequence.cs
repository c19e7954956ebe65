namespace Yunfan.Engine;

/// <summary>Tweens one after another and side by side, played as one.</summary>
public sealed class Sequence : Tween
{
    /// <summary>How far sums of times may be off.</summary>
    const float Rounding = 1e-5f;

    readonly record struct Part(float Start, Tween Tween, Action Call);

    readonly List<Part> steps = [];
    float lastStart;
    int next, shownRound;

    /// <summary>Plays after all that is there.</summary>
    public Sequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>Plays together with the step added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        Tweens.Take(tween);
        lastStart = at;
        Add(new(at, tween, null));
        Length = MathF.Max(Length, at + tween.Duration);
        return this;
    }

    public Sequence Wait(float seconds)
    {
        lastStart = Length;
        Length += seconds;
        return this;
    }

    public Sequence Then(Action call)
    {
        lastStart = Length;
        Add(new(Length, null, call));
        return this;
    }

    void Add(Part step)
    {
        int place = steps.FindLastIndex(s => s.Start <= step.Start) + 1;
        steps.Insert(place, step);
    }

    protected override void Show(int round, float at, LoopKind kind)
    {
        if (round != shownRound)
        {
            shownRound = round;
            next = 0;
            foreach (var s in steps) s.Tween?.Rewind();
        }
        for (int i = 0; i < steps.Count && steps[i].Start <= at + Rounding && Running; i++)
        {
            var s = steps[i];
            float time = at - s.Start;
            if (s.Tween is { Running: true } t) t.Seek(MathF.Abs(time - t.Duration) < Rounding ? t.Duration : time);
            else if (s.Call is not null && i >= next) Guard.Run(Owner, s.Call);
            next = Math.Max(next, i + 1);
        }
    }

    internal override void Rewind()
    {
        base.Rewind();
        (next, shownRound) = (0, 0);
        foreach (var s in steps) s.Tween?.Rewind();
    }
}
