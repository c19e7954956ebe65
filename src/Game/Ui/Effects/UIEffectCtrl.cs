using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The root of an effect that is shown in or above a page: it sorts, scales and restarts all parts of the effect together and knows
/// how long it lasts.
/// </summary>
public sealed class UIEffectCtrl : Component
{
    /// <summary>Seconds of one play; 0 takes the length of its longest part.</summary>
    public float _durationTime;
    /// <summary>Which effect this is.</summary>
    public int pResID;

    readonly List<(Node Node, Vector3 Scale)> parts = [];
    readonly List<Emitter> emitters = [];
    readonly List<(Trail Trail, float Start, float End)> trails = [];
    readonly List<Animator> animators = [];
    bool collected, measured;

    /// <summary>0 for an effect that never ends.</summary>
    public float pDurationTime
    {
        get
        {
            if (!measured) Measure();
            return _durationTime;
        }
        set => (_durationTime, measured) = (value, true);
    }

    protected override void OnCreated() => Collect();

    void Collect()
    {
        if (collected) return;
        collected = true;
        foreach (var node in Node.Branch(inactive: false))
        {
            if (node.Get<Animator>() is { } animator) animators.Add(animator);
            if (node.Get<Trail>() is { } trail) trails.Add((trail, trail.StartWidth, trail.EndWidth));
            if (node.Get<Emitter>() is { } emitter) emitters.Add(emitter);
            if (node.Get<Graphic>() is not null) parts.Add((node, node.LocalScale));
        }
    }

    void Measure()
    {
        measured = true;
        if (_durationTime != 0) return;
        Collect();
        var clips = animators.SelectMany(a => a.Table).ToList();
        if (emitters.Exists(e => e.Loop) || clips.Exists(c => c.Loop) || (emitters.Count == 0 && clips.Count == 0)) return;
        _durationTime = emitters.Select(e => e.Duration).Concat(clips.Select(c => c.Length)).DefaultIfEmpty().Max();
        ZOLogger.LogWarning(E_ZOLogType.effect, "【 {0} 】 不是循环特效，但没有设置持续时间！！！", Node.Name);
    }

    /// <summary>Puts the whole effect at one place in the order of drawing.</summary>
    public void SetSortingOrder(int sortingOrder, string sortingOrderLayer = "")
    {
        var group = Node.GetOrAdd<SortingGroup>();
        group.SortingOrder = sortingOrder;
        if (!string.IsNullOrEmpty(sortingOrderLayer)) group.SortingLayer = sortingOrderLayer;
    }

    /// <summary>Scales all parts, counted from how the layout made them.</summary>
    public void SetScale(Vector3 effectScale)
    {
        Collect();
        foreach (var (node, scale) in parts)
            if (node) node.LocalScale = scale * effectScale;
        foreach (var (trail, start, end) in trails)
            if (trail) (trail.StartWidth, trail.EndWidth) = (start * effectScale.X, end * effectScale.X);
    }

    /// <summary>Takes all that still flies about, so that the effect can start anew.</summary>
    public void Reset()
    {
        Collect();
        foreach (var emitter in emitters)
            if (emitter) emitter.Restart();
        foreach (var (trail, _, _) in trails)
            if (trail) trail.Clear();
    }
}
