using System.Numerics;

namespace Yunfan.Engine;

/// <summary>All tweens that play by themselves, and the short ways to start the usual ones.</summary>
public static class Tweens
{
    static readonly List<Tween> running = [];

    internal static Tween Play(Tween tween)
    {
        running.Add(tween);
        return tween;
    }

    /// <summary>From now on a sequence plays it.</summary>
    internal static void Take(Tween tween) => running.Remove(tween);

    internal static void Step()
    {
        for (int i = 0, n = running.Count; i < n && i < running.Count; i++) running[i].Step();
        running.RemoveAll(static t => !t.Running);
    }

    internal static void Reset() => running.Clear();

    /// <summary>Kills all tweens of this owner. What stands in a sequence goes with that: give the sequence an owner, too.</summary>
    public static void KillTweens(this EngineObject owner)
    {
        foreach (var t in running)
            if (ReferenceEquals(t.Owner, owner)) t.Kill();
    }

    // ---- Places ----

    public static Tween MoveTo(this Node n, Vector3 local, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => n.LocalPosition, v => n.LocalPosition = v, local, seconds, ease, Mix).SetOwner(n);

    public static Tween MoveToX(this Node n, float x, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => n.LocalPosition.X, v => n.LocalPosition = n.LocalPosition with { X = v }, x, seconds, ease).SetOwner(n);

    public static Tween MoveToY(this Node n, float y, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => n.LocalPosition.Y, v => n.LocalPosition = n.LocalPosition with { Y = v }, y, seconds, ease).SetOwner(n);

    public static Tween MoveToWorld(this Node n, Vector3 world, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => n.Position, v => n.Position = v, world, seconds, ease, Mix).SetOwner(n);

    /// <summary>To a place that may move meanwhile.</summary>
    public static Tween MoveAfter(this Node n, Func<Vector3> place, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => n.Position, v => n.Position = v, place(), seconds, ease, (from, _, part) => Mix(from, place(), part)).SetOwner(n);

    public static Tween ScaleTo(this Node n, Vector3 scale, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => n.LocalScale, v => n.LocalScale = v, scale, seconds, ease, Mix).SetOwner(n);

    public static Tween ScaleTo(this Node n, float scale, float seconds, Ease ease = Ease.Default) => n.ScaleTo(new Vector3(scale), seconds, ease);

    public static Tween TurnTo(this Node n, float degrees, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => n.LocalRotation, v => n.LocalRotation = v, degrees, seconds, ease).SetOwner(n);

    public static Tween SlideTo(this Box b, Vector2 anchored, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => b.AnchoredPosition, v => b.AnchoredPosition = v, anchored, seconds, ease, Vector2.Lerp).SetOwner(b.Node);

    public static Tween SlideToX(this Box b, float x, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => b.AnchoredPosition.X, v => b.AnchoredPosition = b.AnchoredPosition with { X = v }, x, seconds, ease).SetOwner(b.Node);

    public static Tween SlideToY(this Box b, float y, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => b.AnchoredPosition.Y, v => b.AnchoredPosition = b.AnchoredPosition with { Y = v }, y, seconds, ease).SetOwner(b.Node);

    public static Tween SizeTo(this Box b, Vector2 sizeDelta, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => b.SizeDelta, v => b.SizeDelta = v, sizeDelta, seconds, ease, Vector2.Lerp).SetOwner(b.Node);

    /// <summary>From point to point in straight lines.</summary>
    public static Tween MoveAlong(this Node n, IReadOnlyList<Vector3> local, float seconds, Ease ease = Ease.Default)
    {
        Vector3[] points = null;
        return Tween.To(() => 0f, t => n.LocalPosition = MotionPath.At(points ??= [n.LocalPosition, .. local], t), 1f, seconds, ease).SetOwner(n);
    }

    /// <summary>Shakes around the place where it stands now and comes to rest there.</summary>
    public static Tween Shake(this Node n, float seconds, float strength = 10, int vibrato = 10)
    {
        var home = n.LocalPosition;
        return Tween.To(() => 0f, t => n.LocalPosition = home + MotionPath.Shake(t, strength, vibrato * seconds) * (1 - t), 1f, seconds, Ease.Linear)
            .SetOwner(n);
    }

    /// <summary>Swings to and fro, as far at the end as at the beginning.</summary>
    /// <param name="reach">Asked once for each swing: how much of the degrees it takes. Without it all swings are alike.</param>
    public static Tween ShakeTurn(this Node n, float seconds, float degrees = 10, int vibrato = 10, Func<float> reach = null)
    {
        float home = n.LocalRotation, times = MathF.Max(vibrato * seconds, 1);
        float[] swings = [.. Enumerable.Range(0, (int)(2 * times) + 1).Select(_ => reach?.Invoke() ?? 1)];
        float Turn(float t) => MotionPath.Shake(t, degrees, times).X * swings[(int)(2 * times * t)];
        return Tween.To(() => 0f, t => n.LocalRotation = home + Turn(t), 1f, seconds, Ease.Linear).SetOwner(n);
    }

    // ---- Looks ----

    public static Tween FadeTo(this CanvasGroup g, float alpha, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => g.Alpha, v => g.Alpha = v, alpha, seconds, ease).SetOwner(g);

    public static Tween FadeTo(this Graphic g, float alpha, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => g.Color.A / 255f, v => g.Color = g.Color.Alpha(v), alpha, seconds, ease).SetOwner(g);

    public static Tween ColorTo(this Graphic g, Color color, float seconds, Ease ease = Ease.Default) =>
        Tween.To(() => g.Color, v => g.Color = v, color, seconds, ease, Color.Lerp).SetOwner(g);

    // Eases may go beyond 1, which Vector3.Lerp allows but says nothing about.
    static Vector3 Mix(Vector3 a, Vector3 b, float t) => a + (b - a) * t;
}
