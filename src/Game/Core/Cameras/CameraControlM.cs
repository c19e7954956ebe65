using System.Numerics;

namespace Yunfan.Game;

/// <summary>A camera that follows a node within a room. It glides until it has caught up, and can be shaken or led aside for a while.</summary>
public sealed class CameraControlM : Component
{
    const float Far = 9999, CaughtUp = .5f;

    public Node target;

    /// <summary>Left, right, bottom and top of where the camera may stand.</summary>
    public Vector4 room = new(-Far, Far, -Far, Far);

    public float smoothTime = .5f;

    Vector2 place, velocity, shake, offset;

    protected override void OnFirstFrame() => place = Node.ToWorld(default);

    public void Shake(float strength, float seconds) =>
        Play(seconds, part => shake = new Vector2(SharedRandom.Range(-1f, 1f), SharedRandom.Range(-1f, 1f)) * strength * (1 - part));

    /// <summary>The curve says, over the time from 0 to 1, how much of the way the camera stands aside.</summary>
    public void PlayOffset(Vector2 way, Curve curve, float seconds) => Play(seconds, part => offset = way * curve.At(part));

    void Play(float seconds, Action<float> show) => Tween.To(() => 0f, show, 1f, seconds, Ease.Linear).SetOwner(this);

    protected override void OnLateFrame()
    {
        if (target) Follow(Vector2.Clamp(target.ToWorld(default), new(room.X, room.Z), new(room.Y, room.W)));
        Node.Position = new(place + shake + offset, Node.Position.Z);
    }

    void Follow(Vector2 goal)
    {
        if (Vector2.Distance(place, goal) < CaughtUp) smoothTime = 0;
        place = new(MathKvo.SmoothDamp(place.X, goal.X, ref velocity.X, smoothTime, Clock.Delta),
            MathKvo.SmoothDamp(place.Y, goal.Y, ref velocity.Y, smoothTime, Clock.Delta));
    }
}
