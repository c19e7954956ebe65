namespace Yunfan.Engine;

/// <summary>What a track of a clip moves.</summary>
public enum ClipPart { X, Y, Scale, ScaleX, ScaleY, Turn, Alpha, Active }

/// <summary>A number that a clip reports when its time has come.</summary>
public readonly record struct ClipEvent(float Time, int Number);

public readonly record struct ClipKey(float Time, float Value, Ease Ease);

/// <summary>A number among the settings of a component.</summary>
public sealed record ClipNumber(Type Owner, Setting Setting);

/// <summary>
/// One value of one node over time. Places and turns add to those that the node has without the clip, scales and alpha multiply them:
/// a clip fits every page that has a node of this name. With a <paramref name="Number"/> it sets this one instead.
/// </summary>
public sealed record ClipTrack(string Node, ClipPart Part, ClipNumber Number, ClipKey[] Keys)
{
    public float At(float time)
    {
        if (time <= Keys[0].Time) return Keys[0].Value;
        for (int i = 1; i < Keys.Length; i++)
        {
            var (b, a) = (Keys[i], Keys[i - 1]);
            if (time >= b.Time) continue;
            return Part == ClipPart.Active ? a.Value : a.Value + (b.Value - a.Value) * b.Ease.At((time - a.Time) / (b.Time - a.Time));
        }
        return Keys[^1].Value;
    }
}

/// <summary>A state of an animator: how long it lasts, what it reports on the way, and what moves meanwhile.</summary>
public sealed class AnimationClip(string name, float length, bool loop, ClipEvent[] events, ClipTrack[] tracks)
{
    public string Name => name;
    public float Length => length;
    public bool Loop => loop;
    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<ClipEvent> Events => events;
    public IReadOnlyList<ClipTrack> Tracks => tracks;
}
