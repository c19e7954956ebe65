using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// What clips do to one node, on top of how it stands without them. When somebody else moves the node meanwhile, that is how it stands from then on.
/// </summary>
sealed class Pose(Node node)
{
    public struct Look
    {
        public static readonly Look Unchanged = new() { Scale = Vector2.One, Alpha = 1 };

        public Vector2 Place, Scale;
        public float Turn, Alpha;
    }

    Look rest, written;
    CanvasGroup group;
    bool touched, fades;
    bool? shown, shownBefore;
    /// <summary>The numbers that clips set: as they are without clips, and as the clip has left them.</summary>
    Dictionary<ClipNumber, (Component Owner, object Before, object Written)> numbers;

    Vector2 move, scale;
    float turn, alpha;

    public bool Alive => node.Alive;

    /// <summary>Begins a new pose with nothing changed.</summary>
    public void Begin() => (move, scale, turn, alpha) = (default, Vector2.One, 0, 1);

    public void Add(ClipTrack track, float value)
    {
        if (track.Number is { } number)
        {
            Set(number, value);
            return;
        }
        switch (track.Part)
        {
            case ClipPart.X: move.X += value; break;
            case ClipPart.Y: move.Y += value; break;
            case ClipPart.Scale: scale *= value; break;
            case ClipPart.ScaleX: scale.X *= value; break;
            case ClipPart.ScaleY: scale.Y *= value; break;
            case ClipPart.Turn: turn += value; break;
            case ClipPart.Alpha: alpha *= value; fades = true; break;
            // Only a change counts, so that code can switch the node meanwhile.
            case ClipPart.Active when shown != value > 0:
                shownBefore ??= node.Active;
                shown = value > 0;
                node.Active = value > 0;
                break;
        }
    }

    void Set(ClipNumber number, float value)
    {
        numbers ??= [];
        if (!numbers.TryGetValue(number, out var known))
        {
            var owner = node.Get(number.Owner);
            known = (owner, owner ? number.Setting.Get(owner) : null, null);
        }
        if (known.Owner)
        {
            number.Setting.Set(known.Owner, value);
            known.Written = number.Setting.Get(known.Owner);
        }
        numbers[number] = known;
    }

    /// <summary>What the clips do to the node in this frame.</summary>
    public Look Change => new() { Place = move, Scale = scale, Turn = turn, Alpha = alpha };

    /// <summary>Mixes in a part of what an earlier clip did.</summary>
    public void Blend(Look earlier, float part)
    {
        (move, scale) = (Vector2.Lerp(move, earlier.Place, part), Vector2.Lerp(scale, earlier.Scale, part));
        (turn, alpha) = (float.Lerp(turn, earlier.Turn, part), float.Lerp(alpha, earlier.Alpha, part));
    }

    public void Show()
    {
        if (!node.Alive) return;
        if (fades) group ??= node.GetOrAdd<CanvasGroup>();
        var now = Read();
        if (!touched) (rest, written, touched) = (now, now, true);
        if (now.Place != written.Place) rest.Place = now.Place;
        if (now.Scale != written.Scale) rest.Scale = now.Scale;
        if (now.Turn != written.Turn) rest.Turn = now.Turn;
        if (now.Alpha != written.Alpha) rest.Alpha = now.Alpha;
        var next = new Look { Place = rest.Place + move, Scale = rest.Scale * scale, Turn = rest.Turn + turn, Alpha = rest.Alpha * alpha };
        if (next.Place != now.Place) Place = next.Place;
        if (next.Scale != now.Scale) node.LocalScale = new(next.Scale, node.LocalScale.Z);
        if (next.Turn != now.Turn) node.LocalRotation = next.Turn;
        if (next.Alpha != now.Alpha) group.Alpha = next.Alpha;
        written = Read();
    }

    /// <summary>The clip's first switch counts, also when it is the last one again.</summary>
    public void Restart() => shown = null;

    /// <summary>Lets go of the node: it stands as it would without clips.</summary>
    public void Rest()
    {
        Begin();
        Show();
        if (shownBefore is { } active && node.Active == shown) node.Active = active;
        (shown, shownBefore) = (null, null);
        // What code has written over the clip's number stays.
        foreach (var (number, (owner, before, written)) in numbers ?? [])
            if (owner && written.Equals(number.Setting.Get(owner))) number.Setting.Set(owner, before);
        numbers = null;
    }

    Look Read() =>
        new() { Place = Place, Scale = new(node.LocalScale.X, node.LocalScale.Y), Turn = node.LocalRotation, Alpha = group ? group.Alpha : 1 };

    // A box keeps its place on its anchors when its parent changes size.
    Vector2 Place
    {
        get => node.Box?.AnchoredPosition ?? new(node.LocalPosition.X, node.LocalPosition.Y);
        set
        {
            if (node.Box is { } box) box.AnchoredPosition = value;
            else node.LocalPosition = new(value, node.LocalPosition.Z);
        }
    }
}
