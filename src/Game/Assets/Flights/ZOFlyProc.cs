using System.Numerics;

namespace Yunfan.Game;

/// <summary>One step of a flight: it moves, scales or turns a node, waits, or calls back.</summary>
public sealed class ZOFlyProc
{
    public enum E_AnimType { nothing = 0, move = 1, scale = 2, rot = 3, callback = 4 }
    public enum E_PosType { specificPos = 0, dir = 1, angle = 2 }
    public enum E_RotType { toDstTarget = 0, toDstEuler = 1, rotEuler = 2 }
    public enum E_TimeType { sin = 0, linear = 1 }

    static readonly ObjectPool<ZOFlyProc> _ZOFlyProcPool = new();

    // ---- What the builders of a sequence set ----

    public float BeginTime, Length;
    public E_AnimType Kind;
    public E_PosType PosType;
    public E_RotType RotType;
    /// <summary>The place to reach, or the way to go from where the node stands.</summary>
    public Vector3 Destination;
    public Vector3? ControlPoint;
    public float LineRatio, ControlDistance;
    public Vector3 Scale, BaseScale;
    public Curve ScaleCurve;
    /// <summary>Degrees to reach, to turn by, or to add to the turn that faces the destination.</summary>
    public Vector3 Turn;
    public Curve TimeCurve;
    public E_TimeType TimeType;
    public int BeginEffect, BeginEffectOrder, DoneEffect, DoneEffectOrder, Id;
    public Action Callback;

    ZOFlyBasicVo flying;
    Node target;
    long flyingUUID, beginEffectUUID, doneEffectUUID;
    bool virgin;
    int run;
    Vector3 from, to, control;

    public bool IsEnd { get; private set; }

    /// <summary>What it should move is gone: the step does nothing any more and never ends.</summary>
    public bool HasLostNode => Kind is not (E_AnimType.nothing or E_AnimType.callback) && !target;

    public static ZOFlyProc Get(E_AnimType kind, float beginTime, float length, ZOFlyBasicVo flyVo, Node node, int id)
    {
        var proc = _ZOFlyProcPool.Get();
        proc.Kind = kind;
        proc.BeginTime = beginTime;
        proc.Length = length;
        proc.Id = id;
        proc.BaseScale = Vector3.One;
        bool carried = flyVo?.pTsf == true;
        (proc.flying, proc.target, proc.flyingUUID) = (flyVo, carried ? flyVo.pTsf : node, carried ? flyVo.pUUID : 0);
        proc.Refresh();
        return proc;
    }

    /// <summary>Makes the step ready to run again.</summary>
    public void Refresh() => (IsEnd, virgin) = (false, true);

    /// <summary>Gives back what the step holds. What flew is released with the first of its steps.</summary>
    public void Release()
    {
        run++;
        ZOEffectMgr.Instance.RemoveEffect(beginEffectUUID, false);
        ZOEffectMgr.Instance.RemoveEffect(doneEffectUUID, false);
        if (IsFlyVoValid) flying.Release();
        Clear();
        _ZOFlyProcPool.Release(this);
    }

    void Clear()
    {
        PosType = default;
        RotType = E_RotType.toDstEuler;
        TimeType = default;
        Destination = Scale = Turn = default;
        ControlPoint = null;
        ScaleCurve = TimeCurve = null;
        LineRatio = ControlDistance = 0;
        BeginEffect = BeginEffectOrder = DoneEffect = DoneEffectOrder = 0;
        beginEffectUUID = doneEffectUUID = flyingUUID = 0;
        (Callback, flying, target) = (null, null, null);
    }

    bool IsFlyVoValid => flyingUUID > 0 && flying?.pUUID == flyingUUID;

    /// <summary>How far the step is at a time since its beginning; curves may go beyond 1.</summary>
    public float CalT(float t) => Length <= 0 ? 1
        : TimeCurve != null ? TimeCurve.At(t / Length)
        : TimeType == E_TimeType.sin ? MathF.Sin(t / Length * MathF.PI / 2)
        : t / Length;

    /// <summary>Brings the step to a time on the clock of its sequence.</summary>
    public void OnTick(float time)
    {
        float t = time - BeginTime;
        if (IsEnd || t < 0) return;
        if (Kind == E_AnimType.callback)
        {
            IsEnd = true;
            Callback?.Invoke();
            return;
        }
        if (HasLostNode) return;
        bool first = virgin;
        virgin = false;
        if (first) Begin();
        bool done = t >= Length;
        Show(done ? 1 : CalT(t), done);
        IsEnd = done;
        int mine = run;
        if (first)
        {
            beginEffectUUID = PlayEffect(BeginEffect, BeginEffectOrder);
            if (IsFlyVoValid) flying.MoveBeginCallback(Id);
        }
        // The callback may have ended the flight, and this step may fly for somebody else by now.
        if (!done || run != mine) return;
        doneEffectUUID = PlayEffect(DoneEffect, DoneEffectOrder);
        if (IsFlyVoValid) flying.MoveDoneCallback(Id);
    }

    void Begin()
    {
        switch (Kind)
        {
            case E_AnimType.move:
                from = target.Position;
                to = PosType == E_PosType.specificPos ? Destination : from + Destination;
                control = ControlPoint ?? BezierUtils.CalculateCtrlPos(from, to, LineRatio, ControlDistance, true);
                break;
            case E_AnimType.scale:
                from = target.LocalScale;
                if (ScaleCurve != null) Scale = new(ScaleCurve.At(1));
                break;
            case E_AnimType.rot:
                var now = target.WorldEuler;
                from = new(Nearer(now.X), Nearer(now.Y), Nearer(now.Z));
                var way = Destination - target.Position;
                to = RotType switch
                {
                    E_RotType.toDstTarget => new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X))) + Turn,
                    E_RotType.rotEuler => from + Turn,
                    _ => Turn,
                };
                break;
        }
    }

    static float Nearer(float degrees) => degrees > 180 ? degrees - 360 : degrees < -180 ? degrees + 360 : degrees;

    void Show(float part, bool done)
    {
        switch (Kind)
        {
            case E_AnimType.move: target.Position = done ? to : BezierUtils.CalculateCubicBezierPoint(part, from, control, to); break;
            case E_AnimType.scale when done || ScaleCurve == null: target.LocalScale = from + (Scale * BaseScale - from) * part; break;
            case E_AnimType.scale: target.LocalScale = new(ScaleCurve.At(part) * BaseScale.X); break;
            case E_AnimType.rot: target.WorldEuler = from + (to - from) * part; break;
        }
    }

    long PlayEffect(int effectID, int order)
    {
        if (effectID <= 0 || !target) return 0;
        var context = ZOEffectContext.Get().SetDataByEffectID(effectID, target, sortingOrder: order);
        long uuid = ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
        return uuid;
    }
}
