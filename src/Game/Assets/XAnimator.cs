using System.Numerics;

namespace Yunfan.Game;

/// <summary>One small motion that a layout describes. Several may have the same number: they start together.</summary>
public sealed class XAnimation : Component
{
    public enum Type { Translation = 0, Alpha = 1, Scale = 2, Rotation = 3, Spin = 4, Flipbook = 5 }

    /// <summary>Also the event of a clip at which the motion starts.</summary>
    public int AnimationId;
    /// <summary>The events at which it is brought to its end.</summary>
    public int[] StopAt = [];
    /// <summary>Numbers that the next call after this one may not start.</summary>
    public int[] NextBanList = [];
    public float total_time = 1, delay;
    public bool bLoop;
    /// <summary>How the motion runs; id of a curve, or 0 for an even one.</summary>
    public int curve;
    /// <summary>What a call that asks for the end is told.</summary>
    public bool EndAnimation;
    public Type m_type;
    /// <summary>Parts of the interface's size, away from the node's place.</summary>
    public Vector2 start_pos, end_pos;
    public float start_alpha, end_alpha = 1;
    public Vector3 start_scale = Vector3.One, end_scale = Vector3.One, start_rotation, end_rotation;
    /// <summary>Degrees a second.</summary>
    public float speed_spin = 1;

    /// <summary>The resource of the material that the first graphic wears while the motion runs. It is invisible afterwards.</summary>
    public int mat_flipbook;

    /// <summary>Seconds since the start, below 0 during the delay.</summary>
    internal float LocalTime;
    internal bool Playing;

    /// <summary>How far it is when this part of its time has passed.</summary>
    internal float At(float part) =>
        curve > 0 && AnimationCurveConfig.Instance.GetAnimationCurve(curve) is { } c ? c.At(part) : Math.Clamp(part, 0, 1);

    internal float Progress => At(total_time > 0 ? LocalTime / total_time : 0);
}

/// <summary>Plays the motions of its node by their number or at the events of the node's clips, together with those of related nodes.</summary>
public sealed class XAnimator : Component, IClipListener
{
    public XAnimation[] m_List = [];
    /// <summary>What fades.</summary>
    public Graphic[] m_graphics = [];
    public XAnimator[] m_related = [];

    HashSet<int> banned = [], nextBanned = [];
    Vector3? home;

    /// <summary>Whether anything started, or whether the last one that did ends something.</summary>
    public bool PlayAndRelated(int id, bool checkEnd)
    {
        bool result = false;
        foreach (var other in m_related)
            if (other) result |= other.Play(id, checkEnd);
        return result | Play(id, checkEnd);
    }

    public void StopAndRelated(int id)
    {
        foreach (var other in m_related)
            if (other) other.Stop(id);
        Stop(id);
    }

    public void OnAnimation(int number)
    {
        foreach (var other in m_related)
            if (other) other.Hear(number);
        Hear(number);
    }

    // An event that means none of the motions is no call: it would lift the ban of the last one.
    void Hear(int number)
    {
        foreach (var a in m_List)
            if (a.StopAt.Contains(number)) Stop(a.AnimationId);
        if (Array.Exists(m_List, a => a.AnimationId == number)) Play(number, false);
    }

    public bool Play(int id, bool checkEnd)
    {
        home ??= Node.LocalPosition;
        bool result = false;
        foreach (var a in m_List)
        {
            if (a.AnimationId != id || !a.Enabled || a.Playing || banned.Contains(id)) continue;
            (a.LocalTime, a.Playing) = (-a.delay, true);
            if (a.m_type is XAnimation.Type.Translation or XAnimation.Type.Alpha) Set(a, a.At(0), 0);
            if (a.m_type == XAnimation.Type.Flipbook) Wear(AssetSystem.Instance.LoadAsset<Material>(a.mat_flipbook));
            nextBanned.UnionWith(a.NextBanList);
            result = !checkEnd || a.EndAnimation;
        }
        (banned, nextBanned) = (nextBanned, banned);
        nextBanned.Clear();
        return result;
    }

    public void Stop(int id)
    {
        foreach (var a in m_List)
            if (a.AnimationId == id && a.Playing) End(a);
    }

    void End(XAnimation a)
    {
        a.Playing = false;
        Set(a, a.At(1), 0);
    }

    protected override void OnFrame()
    {
        foreach (var a in m_List)
        {
            if (!a.Playing) continue;
            Set(a, a.Progress, Clock.Delta);
            a.LocalTime += Clock.Delta;
            if (a.LocalTime <= a.total_time) continue;
            if (a.bLoop) a.LocalTime = 0;
            else End(a);
        }
    }

    void Set(XAnimation a, float part, float seconds)
    {
        switch (a.m_type)
        {
            case XAnimation.Type.Translation:
                var away = Vector2.Lerp(a.start_pos, a.end_pos, part) * (Vector2)GlobalManager.pWillScreenSize;
                Node.LocalPosition = home.Value + new Vector3(away, 0);
                break;
            case XAnimation.Type.Alpha:
                foreach (var graphic in m_graphics)
                    if (graphic) graphic.Color = graphic.Color.Alpha(float.Lerp(a.start_alpha, a.end_alpha, Math.Clamp(part, 0, 1)));
                break;
            case XAnimation.Type.Scale: Node.LocalScale = a.start_scale + (a.end_scale - a.start_scale) * part; break;
            case XAnimation.Type.Rotation: Node.WorldEuler = Vector3.Lerp(a.start_rotation, a.end_rotation, Math.Clamp(part, 0, 1)); break;
            case XAnimation.Type.Spin: Node.WorldRotation -= a.speed_spin * seconds; break;
            case XAnimation.Type.Flipbook when part >= 1: Wear(new() { Alpha = 0 }); break;
        }
    }

    void Wear(Material material)
    {
        if (m_graphics.Length > 0 && m_graphics[0]) m_graphics[0].Material = material;
    }
}
