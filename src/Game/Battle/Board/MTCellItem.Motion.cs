using System.Numerics;

namespace Yunfan.Game;

// Growing, shrinking and shaking keep their pace whatever the battle's speed; moves follow it.
public sealed partial class MTCellItem
{
    public const float ShowTime = .3f, DisappearTime = .2f;
    const float ShakeTime = .3f, SpringTime = .18f, FlownScale = 1.3f;

    static readonly Vector3 squashed = new(1.12f, .86f, 1);

    Tween _seqMove, _seqShowTime, _seqLift, _seqLean;

    /// <summary>Grows out of nothing.</summary>
    public void PlayShowTime(float delay = 0)
    {
        Node.LocalScale = Vector3.Zero;
        Restart(ref _seqShowTime, Node.ScaleTo(1, ShowTime, Ease.OutBack).SetDelay(delay).SetUnscaled());
    }

    /// <summary>A new special gem grows with a flash. One whose picture flies in first takes over from it, as large as that has become.</summary>
    internal void PlayBirth(float flightTime)
    {
        Node.LocalScale = Vector3.Zero;
        Restart(ref _seqShowTime, Tween.Sequence().Wait(flightTime).Then(Appear).Append(Node.ScaleTo(1, ShowTime, Ease.OutBack)).SetOwner(Node));

        void Appear()
        {
            if (flightTime > 0) Node.LocalScale = new(FlownScale);
            PlaySPDance();
        }
    }

    /// <summary>Gives up its cell at once and shrinks away. Returns how long that takes.</summary>
    public float PlayDisappearAndRecycle()
    {
        _dstGrid = null;
        RemoveEffects();
        Restart(ref _seqShowTime, Node.ScaleTo(0, DisappearTime).SetUnscaled().OnComplete(Release));
        return DisappearTime;
    }

    /// <summary>Falls to its cell, and squashes when it lands.</summary>
    public void DoPosMove(float seconds) => Restart(ref _seqMove, Node.MoveTo(PlaceOf(_dstGrid), seconds, Ease.InSine).OnComplete(OnGravityMoveEnd));

    void OnGravityMoveEnd()
    {
        view.tsfLift.LocalScale = squashed;
        Lift(1);
    }

    /// <summary>A move for a timeline of the board, which ends any of the gem's own.</summary>
    internal Tween MoveToCell(MTGridItem cell, float seconds, Ease ease = Ease.Default)
    {
        _seqMove?.Kill();
        return Node.MoveTo(PlaceOf(cell), seconds, ease);
    }

    void Lift(float scale) => Restart(ref _seqLift, view.tsfLift.ScaleTo(scale, SpringTime, Ease.OutBack).SetUnscaled());

    /// <summary>Leans towards the finger at once, and springs back when it lets go.</summary>
    void Lean(Vector2 offset)
    {
        _seqLean?.Kill();
        if (offset == default) _seqLean = view.tsfLift.MoveTo(default, SpringTime).SetUnscaled();
        else view.tsfLift.LocalPosition = new(offset, 0);
    }

    void Shake()
    {
        view.tsfLift.LocalPosition = default;
        Restart(ref _seqLean, view.tsfLift.Shake(ShakeTime, vibrato: 30).SetUnscaled());
    }

    void StopMotion()
    {
        foreach (var motion in (ReadOnlySpan<Tween>)[_seqMove, _seqShowTime, _seqLift, _seqLean]) motion?.Kill();
        (view.tsfLift.LocalPosition, view.tsfLift.LocalScale) = (default, Vector3.One);
    }

    static void Restart(ref Tween running, Tween next)
    {
        running?.Kill();
        running = next;
    }
}
