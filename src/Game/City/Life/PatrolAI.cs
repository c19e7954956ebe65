using System.Numerics;

namespace Yunfan.Game;

/// <summary>A figure that walks round waypoints of the <see cref="PatrolPath"/> and plays its clips in turn.</summary>
public sealed class PatrolAI : Component
{
    public float m_Speed = 10;
    /// <summary>The waypoints to walk, by their indexes; without any, <see cref="m_PathNum"/> of them by chance.</summary>
    public int[] m_FixedPath = [];
    public int m_PathNum = 3;
    /// <summary>From the last waypoint it jumps to the first instead of walking there.</summary>
    public bool m_IsReturnOrigin;
    /// <summary>It walks to the first waypoint from where it was put; otherwise it begins there.</summary>
    public bool m_IsOriginMove = true;

    List<Vector2> _path = [];
    int nextIndex;

    List<PAnimationClip> m_Clips = [];
    StatechartAnimation _animator;
    int _clipIndex;
    float _waitTime;
    Node _effectObj;

    Vector2 Place
    {
        get => Node.ToWorld(default);
        set => Node.Position = new(value, 0);
    }

    protected override void OnFirstFrame()
    {
        if (PatrolPath.Instance is var patrol && !patrol) return;
        var waypoints = m_FixedPath.Length > 0 ? m_FixedPath.Select(patrol.GetWaypointByIndex) : patrol.GetRandomWayPoints(m_PathNum);
        _path = [.. waypoints.Select(patrol.PlaceOf)];
        if (!m_IsOriginMove && _path.Count > 0) Place = _path[0];
        if (Node.GetInChildren<Animator>() is not { } animator) return;
        (_animator, m_Clips) = (new(animator), Node.GetAllInChildren<PAnimationClip>());
    }

    protected override void OnFrame()
    {
        if (_path.Count > 0) UpdateMove();
        if (m_Clips.Count > 0 && (_waitTime -= Clock.Delta) <= 0) PlayNextClip();
    }

    void UpdateMove()
    {
        var way = _path[nextIndex] - Place;
        float step = m_Speed * Clock.Delta;
        if (way.X != 0) Node.LocalScale = Node.LocalScale with { X = MathF.CopySign(Node.LocalScale.X, way.X) };
        if (way.Length() > step)
        {
            Place += Vector2.Normalize(way) * step;
            return;
        }
        Place = _path[nextIndex];
        nextIndex = (nextIndex + 1) % _path.Count;
        if (nextIndex == 0 && m_IsReturnOrigin) Place = _path[0];
    }

    /// <summary>Begins the round of clips anew, also after one that was to play for good.</summary>
    public void StartPlayAnimation() => (_clipIndex, _waitTime) = (0, 0);

    void PlayNextClip()
    {
        if (_effectObj) _effectObj.Destroy();
        _clipIndex = (_clipIndex + 1) % m_Clips.Count;
        var clip = m_Clips[_clipIndex];
        _waitTime = clip.m_time < 1 ? float.PositiveInfinity : _animator.GetAniLength(clip.m_Name) * clip.m_time;
        _animator.Play(clip.m_Name);
        if (clip.m_EffectResID < 1) return;
        _effectObj = AssetSystem.Instance.LoadAndInstanceAsset<Node>(clip.m_EffectResID);
        GameTools.SetParentNormal(_effectObj, Node);
    }
}
