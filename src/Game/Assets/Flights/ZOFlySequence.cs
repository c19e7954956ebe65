using System.Numerics;
using static Yunfan.Game.ZOFlyProc;

namespace Yunfan.Game;

/// <summary>
/// A flight: steps on a clock of their own. It plays from the moment it is taken and goes back to its pool when all steps are done.
/// Holders keep the uuid and end it through <see cref="SafeRelease"/>.
/// </summary>
public sealed class ZOFlySequence
{
    public enum E_PlayState { stop = 0, play = 1, pause = 2 }

    static readonly ObjectPool<ZOFlySequence> _ZOFlySequencePool = new();
    static long s_uuidSeed;

    readonly List<ZOFlyProc> _procList = [];
    float _localTime, _lastBeginTime, _lastEndTime;
    bool _autoKill, _isIndependentUpdate;
    E_PlayState _playState;
    long _uuid;

    public bool IsEnd { get; private set; }
    public long GetUUID() => _uuid;
    /// <summary>How long the flight is so far.</summary>
    public float GetLastEndTime() => _lastEndTime;

    public static ZOFlySequence Get(out long uuid)
    {
        var seq = _ZOFlySequencePool.Get();
        seq.Clear();
        seq._uuid = uuid = ++s_uuidSeed;
        (seq._playState, seq._localTime, seq.IsEnd) = (E_PlayState.play, 0, false);
        ZOFlyMgr.Instance.AddSeq(seq);
        return seq;
    }

    // ---- Steps. With join a step begins together with the one that begins last, without it after all that is there. ----

    public ZOFlySequence AddInterval(float seconds, ZOFlyBasicVo flyVo = null, int id = 0)
    {
        Append(ZOFlyProc.Get(E_AnimType.nothing, _lastEndTime + seconds, 0, flyVo, null, id));
        return this;
    }

    public ZOFlySequence AddToScale(bool join, Vector3 scale, float seconds, ZOFlyBasicVo flyVo = null, Node tsfTarget = null, int id = 0)
    {
        if (Add(E_AnimType.scale, join, seconds, flyVo, tsfTarget, id) is { } step) step.Scale = scale;
        return this;
    }

    public ZOFlySequence AddToScale(bool join, Curve scaleCurve, float seconds, ZOFlyBasicVo flyVo = null, Node tsfTarget = null, int id = 0)
    {
        if (Add(E_AnimType.scale, join, seconds, flyVo, tsfTarget, id) is { } step) (step.ScaleCurve, step.Scale) = (scaleCurve, Vector3.One);
        return this;
    }

    public ZOFlySequence AddToPos(bool join, Vector3 dstPos, float seconds, ZOFlyBasicVo flyVo = null, Node tsfTarget = null, Vector3? ctrlPos = null,
        float lineRatio = 0, float ctrlDis = 0, int id = 0) =>
        Move(E_PosType.specificPos, join, dstPos, seconds, flyVo, tsfTarget, ctrlPos, lineRatio, ctrlDis, id);

    public ZOFlySequence AddToDir(bool join, Vector3 dir, float seconds, ZOFlyBasicVo flyVo = null, Node tsfTarget = null, Vector3? ctrlPos = null,
        float lineRatio = 0, float ctrlDis = 0, int id = 0) =>
        Move(E_PosType.dir, join, dir, seconds, flyVo, tsfTarget, ctrlPos, lineRatio, ctrlDis, id);

    public ZOFlySequence AddToAngle(bool join, float degree, float distance, float seconds, ZOFlyBasicVo flyVo = null, Node tsfTarget = null,
        Vector3? ctrlPos = null, float lineRatio = 0, float ctrlDis = 0, int id = 0)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degree));
        return Move(E_PosType.angle, join, new Vector3(cos, sin, 0) * distance, seconds, flyVo, tsfTarget, ctrlPos, lineRatio, ctrlDis, id);
    }

    public ZOFlySequence AddToRotTarget(bool join, Vector3 dstPos, float seconds, Vector3? eulerOffset = null, ZOFlyBasicVo flyVo = null,
        Node tsfTarget = null, int id = 0) =>
        Rotate(E_RotType.toDstTarget, join, eulerOffset ?? default, dstPos, seconds, flyVo, tsfTarget, id);

    public ZOFlySequence AddToRotV3(bool join, Vector3 euler, float seconds, ZOFlyBasicVo flyVo = null, Node tsfTarget = null, int id = 0) =>
        Rotate(E_RotType.toDstEuler, join, euler, default, seconds, flyVo, tsfTarget, id);

    public ZOFlySequence AddToRotRotation(bool join, Vector3 euler, float seconds, ZOFlyBasicVo flyVo = null, Node tsfTarget = null, int id = 0) =>
        Rotate(E_RotType.rotEuler, join, euler, default, seconds, flyVo, tsfTarget, id);

    public ZOFlySequence AddCallback(Action callback)
    {
        var step = ZOFlyProc.Get(E_AnimType.callback, _lastEndTime, 0, null, null, 0);
        step.Callback = callback;
        Append(step);
        return this;
    }

    ZOFlySequence Move(E_PosType type, bool join, Vector3 to, float seconds, ZOFlyBasicVo flyVo, Node node, Vector3? control, float ratio,
        float distance, int id)
    {
        if (Add(E_AnimType.move, join, seconds, flyVo, node, id) is { } step)
            (step.PosType, step.Destination, step.ControlPoint, step.LineRatio, step.ControlDistance) = (type, to, control, ratio, distance);
        return this;
    }

    ZOFlySequence Rotate(E_RotType type, bool join, Vector3 euler, Vector3 towards, float seconds, ZOFlyBasicVo flyVo, Node node, int id)
    {
        if (Add(E_AnimType.rot, join, seconds, flyVo, node, id) is { } step) (step.RotType, step.Turn, step.Destination) = (type, euler, towards);
        return this;
    }

    /// <summary>Null when there is nothing that could move.</summary>
    ZOFlyProc Add(E_AnimType kind, bool join, float seconds, ZOFlyBasicVo flyVo, Node node, int id)
    {
        if (flyVo?.pTsf != true && !node) return null;
        var step = ZOFlyProc.Get(kind, join ? _lastBeginTime : _lastEndTime, seconds, flyVo, node, id);
        Append(step);
        return step;
    }

    void Append(ZOFlyProc step)
    {
        _procList.Add(step);
        _lastBeginTime = MathF.Max(_lastBeginTime, step.BeginTime);
        _lastEndTime = MathF.Max(_lastEndTime, step.BeginTime + step.Length);
    }

    // ---- Settings of the step that was added last ----

    ZOFlyProc Last => _procList.Count > 0 ? _procList[^1] : null;

    public ZOFlySequence SetEaseTimeCurve(Curve curve)
    {
        Last?.TimeCurve = curve;
        return this;
    }

    public ZOFlySequence SetEaseTimeType(int timeType)
    {
        Last?.TimeType = (E_TimeType)timeType;
        return this;
    }

    public ZOFlySequence SetEaseBaseScale(Vector3 scale)
    {
        Last?.BaseScale = scale;
        return this;
    }

    public ZOFlySequence SetEaseMoveBeginEffectID(int effectID, int sortingOrder)
    {
        Last?.BeginEffect = effectID;
        Last?.BeginEffectOrder = sortingOrder;
        return this;
    }

    public ZOFlySequence SetEaseMoveDoneEffectID(int effectID, int sortingOrder)
    {
        Last?.DoneEffect = effectID;
        Last?.DoneEffectOrder = sortingOrder;
        return this;
    }

    // ---- Playing ----

    /// <summary>Goes on after a pause; after a stop it begins anew.</summary>
    public void Play()
    {
        if (_playState == E_PlayState.stop)
        {
            _localTime = 0;
            foreach (var step in _procList) step.Refresh();
        }
        _playState = E_PlayState.play;
    }

    public void Pause()
    {
        if (_playState == E_PlayState.play) _playState = E_PlayState.pause;
    }

    public void Stop() => (_localTime, _playState) = (0, E_PlayState.stop);

    /// <summary>Without it a flight that is over waits until somebody releases it.</summary>
    public ZOFlySequence SetAutoKill(bool autoKill)
    {
        _autoKill = autoKill;
        return this;
    }

    /// <summary>Runs on real time, also while the game stands still.</summary>
    public ZOFlySequence SetUpdate(bool isIndependentUpdate)
    {
        _isIndependentUpdate = isIndependentUpdate;
        return this;
    }

    public void OnTick(float dt, float unscaleDt)
    {
        if (_playState != E_PlayState.play) return;
        _localTime += _isIndependentUpdate ? unscaleDt : dt;
        long mine = _uuid;
        bool end = true, over = true;
        for (int i = 0; i < _procList.Count; i++)
        {
            var step = _procList[i];
            step.OnTick(_localTime);
            // A callback may have ended this flight, and the sequence may fly for somebody else already.
            if (_uuid != mine) return;
            end &= step.IsEnd;
            over &= step.IsEnd || step.HasLostNode;
        }
        IsEnd = end;
        // A flight whose nodes went with their page would otherwise stay for ever, with all that its callbacks hold.
        if (over && _autoKill) Release();
    }

    public void Release()
    {
        if (_uuid == 0) return;
        Clear();
        _ZOFlySequencePool.Release(this);
    }

    /// <summary>Ends the flight of this uuid, unless it has ended and its sequence flies for others.</summary>
    public static void SafeRelease(ZOFlySequence seq, long uuid)
    {
        if (seq != null && uuid > 0 && seq._uuid == uuid) seq.Release();
    }

    void Clear()
    {
        _uuid = 0;
        _playState = E_PlayState.stop;
        _localTime = 0;
        _lastBeginTime = 0;
        _lastEndTime = 0;
        _autoKill = true;
        _isIndependentUpdate = false;
        foreach (var step in _procList) step.Release();
        _procList.Clear();
    }
}
