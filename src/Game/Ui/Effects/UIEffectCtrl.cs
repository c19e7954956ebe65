using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The root of an effect that is shown in or above a page: it sorts, scales and restarts all parts of the effect together and knows
/// how long it lasts.
/// </summary>
public sealed class UIEffectCtrl : Component
{
    /// <summary>Seconds of one play; 0 asks the parts.</summary>
    public float _durationTime;
    /// <summary>Which effect this is.</summary>
    public int pResID;

    readonly List<(Node Node, Vector3 Scale, Vector3 Place)> parts = [];
    List<Emitter> emitters;
    List<Trail> trails;
    List<Animator> animators;
    bool durationChecked;

    /// <summary>0 for an effect that never ends.</summary>
    public float pDurationTime
    {
        get
        {
            if (!durationChecked) CheckDuration();
            return _durationTime;
        }
        set => (_durationTime, durationChecked) = (value, true);
    }

    protected override void OnCreated() => Collect();

    void Collect()
    {
        if (emitters != null) return;
        emitters = Node.GetAllInChildren<Emitter>(inactive: true);
        animators = Node.GetAllInChildren<Animator>(inactive: true);
        trails = Node.GetAllInChildren<Trail>(inactive: true);
        // The root's own scale belongs to whoever placed the effect.
        foreach (var child in Node.Children) parts.Add((child, child.LocalScale, child.LocalPosition));
    }

    void CheckDuration()
    {
        durationChecked = true;
        if (_durationTime != 0) return;
        Collect();
        if (emitters.Count + animators.Count == 0 || emitters.Exists(static e => e.Duration == 0)) return;
        var clips = animators.ConvertAll(static a => a.ClipOf(a.StartState));
        if (clips.Exists(static c => c is { Loop: true })) return;
        _durationTime = emitters.Select(static e => e.Duration).Concat(clips.Select(static c => c?.Length ?? 0)).Max();
        ZOLogger.LogWarning(E_ZOLogType.effect, "【 {0} 】 不是循环特效，但没有设置持续时间！！！", Node.Name);
    }

    /// <summary>Draws the effect at this order; an empty layer keeps the one it has.</summary>
    public void SetSortingOrder(int sortingOrder, string sortingOrderLayer = "")
    {
        var group = Node.GetOrAdd<SortingGroup>();
        group.SortingOrder = sortingOrder;
        if (!string.IsNullOrEmpty(sortingOrderLayer)) group.SortingLayer = sortingOrderLayer;
    }

    /// <summary>Scales all parts from the size that they were made with.</summary>
    public void SetScale(Vector3 effectScale)
    {
        Collect();
        foreach (var (node, scale, place) in parts)
            if (node) (node.LocalScale, node.LocalPosition) = (scale * effectScale, place * effectScale);
    }

    /// <summary>Takes all that still flies about, so that the effect can start anew.</summary>
    public void Reset()
    {
        Collect();
        foreach (var emitter in emitters) emitter.Restart();
        foreach (var trail in trails) trail.Clear();
    }
}
