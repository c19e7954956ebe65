using System.Numerics;

namespace Yunfan.Game;

// Where the camera is, and how it gets there by itself.
public partial class MapDragCtrl
{
    protected E_PosState _posState { get; private set; }

    /// <summary>(Left, right, bottom, top); the left above the right is no limit.</summary>
    Vector4 _range;
    Vector2 _curBasePos, _shakePos;
    Tween _seqShake;

    public float pTestMoveSpeed = 10;

    public E_PosState GetPosState() => _posState;
    public Vector2 GetPos() => _curBasePos;
    public void Stay() => SetPosState(E_PosState.Stay);

    /// <summary>False while the camera is on its way somewhere and what it shows will not last.</summary>
    public bool IsCanCheckScreenData() =>
        _posState is not (E_PosState.PointTo or E_PosState.PointToForce or E_PosState.JumpToThenFollow or E_PosState.JumpToThenFollowForce);

    void SetPosState(E_PosState state)
    {
        if (state == _posState) return;
        if (GMVerboseLog.IsVerboseLog(E_SystemID.MapDragCtrl_default))
            ZOLogger.Log(E_ZOLogType.mapDrag, "verbose: changePosStage: {0} -> {1}", _posState, state);
        _posState = state;
    }

    // ---- Setting it ----

    public void SetRange(float xMin, float xMax, float yMin, float yMax)
    {
        _range = new(xMin, xMax, yMin, yMax);
        Trace(E_SystemID.MapDragCtrl_default, $"verbose. setRange: {_range}");
    }

    public void ClearRange()
    {
        _range = new(1, 0, 1, 0);
        Trace(E_SystemID.MapDragCtrl_default, "verbose. clearRange.");
    }

    public Vector4 GetRange() => _range;

    public Vector2 WithinRange(Vector2 pos) => _range.X > _range.Y ? pos : Vector2.Clamp(pos, new(_range.X, _range.Z), new(_range.Y, _range.W));

    public void SetPosXZ(Vector2 pos) => SetPosXZExceptLimit(WithinRange(pos));
    public void AddPos(Vector2 way) => SetPosXZ(_curBasePos + way);
    public void AddPosExceptLimit(Vector2 way) => SetPosXZExceptLimit(_curBasePos + way);

    public void SetPosXZExceptLimit(Vector2 pos)
    {
        _curBasePos = pos;
        UpdatePos();
        _posChanged?.Invoke();
    }

    public void UpdatePos() => Node.Position = new(_curBasePos + _shakePos, 0);

    // ---- To a point ----

    Vector2 _pointToBeginPos, _pointToDstLocalPos, _pointToDstPos;
    float _pointToLocalTime, _pointToTotalTime;
    Action _pointToCb;

    /// <summary>Where the way begins that a target is given from, and how large a unit is there. It may move while the camera is under way.</summary>
    protected virtual (Vector2 Base, Vector2 Scale) PointToFrame => (pointToBase, Vector2.One);
    Vector2 pointToBase;

    /// <summary>From where the last move to a point began towards its end, of length 1.</summary>
    public Vector2 pPointToDir => Direction(_pointToDstPos - _pointToBeginPos);

    protected virtual void OnPointToBegin() { }
    protected virtual void OnPointToDone() { }

    public void JumpToPos(Vector2 pos, float maxTime, Action callback = null, bool force = false) =>
        JumpToBaseLocalPosV2(pos, default, maxTime, callback, force);

    /// <summary>Moves to a place given from another one, or is there at once without a time. A forced move takes no touches meanwhile.</summary>
    public void JumpToBaseLocalPosV2(Vector2 basePos, Vector2 localPos, float maxTime, Action callback = null, bool force = false)
    {
        (_pointToBeginPos, pointToBase, _pointToDstLocalPos) = (_curBasePos, basePos, localPos);
        OnPointToBegin();
        FindPointToTarget();
        (_pointToLocalTime, _pointToTotalTime, _pointToCb) = (0, maxTime, callback);
        if (maxTime > 0) SetPosState(force ? E_PosState.PointToForce : E_PosState.PointTo);
        else FinishPointTo();
    }

    void FindPointToTarget()
    {
        var (from, scale) = PointToFrame;
        _pointToDstPos = _pointToDstLocalPos * scale + from;
    }

    void StepPointTo(float dt)
    {
        _pointToLocalTime += dt;
        FindPointToTarget();
        SetPosXZExceptLimit(Vector2.Lerp(_pointToBeginPos, _pointToDstPos, EaseOut(_pointToLocalTime / _pointToTotalTime)));
        if (_pointToLocalTime >= _pointToTotalTime || _curBasePos == _pointToDstPos) FinishPointTo();
    }

    void FinishPointTo()
    {
        SetPosState(E_PosState.Stay);
        SetPosXZExceptLimit(_pointToDstPos);
        _pointToCb?.Invoke();
        OnPointToDone();
    }

    static float EaseOut(float part) => MathF.Sin(Math.Clamp(part, 0, 1) * MathF.PI / 2);

    // ---- To things, and on with them ----

    readonly List<Node> _jumpToThenFollow_tsfList = [];
    float _jumpToThenFollow_totalTime, _jumpToThenFollow_localTime;
    Action _jumpToThenFollow_jumpToCb;
    Node _followTarget;

    public void JumpToThenFollow(Node node, float time, Action callback = null, bool force = false) =>
        JumpToThenFollow([node], time, callback, force);

    /// <summary>Goes to the middle of these nodes and stays with it. Those that are gone don't count.</summary>
    public void JumpToThenFollow(IEnumerable<Node> nodes, float time, Action callback = null, bool force = false)
    {
        var present = nodes.Where(static n => n).ToList();
        if (present.Count == 0) return;
        _jumpToThenFollow_tsfList.Clear();
        _jumpToThenFollow_tsfList.AddRange(present);
        (_jumpToThenFollow_localTime, _jumpToThenFollow_totalTime, _jumpToThenFollow_jumpToCb) = (0, time, callback);
        SetPosState(force ? E_PosState.JumpToThenFollowForce : E_PosState.JumpToThenFollow);
    }

    public void FollowEnd()
    {
        if (_posState is E_PosState.JumpToThenFollow or E_PosState.JumpToThenFollowForce) Stay();
    }

    void StepJumpToThenFollow(float dt)
    {
        _jumpToThenFollow_tsfList.RemoveAll(static n => !n);
        if (_jumpToThenFollow_tsfList.Count == 0)
        {
            Stay();
            return;
        }
        Vector2 middle = default;
        foreach (var node in _jumpToThenFollow_tsfList) middle += node.ToWorld(default) / _jumpToThenFollow_tsfList.Count;
        if (_jumpToThenFollow_localTime >= 0)
        {
            float left = _jumpToThenFollow_totalTime - (_jumpToThenFollow_localTime += dt);
            if (left > dt) middle = Vector2.Lerp(_curBasePos, middle, dt / left);
            else
            {
                _jumpToThenFollow_localTime = -1;
                _jumpToThenFollow_jumpToCb?.Invoke();
            }
        }
        SetPosXZExceptLimit(middle);
    }

    public void FollowTarget(Node node)
    {
        if (node is not { ActiveInScene: true }) return;
        _followTarget = node;
        SetPosState(E_PosState.Follow);
    }

    public void StopFollowing(Node node)
    {
        if (_posState == E_PosState.Follow && _followTarget == node) Stay();
    }

    // ---- Other moves ----

    Vector2 _followTickTargetPos, _continueMoveDir;
    float _followTickSpeed, _followTickAcc, _continueMoveSpeed;
    Action _followTickCallTick, _followTickCallDone;

    /// <summary>Chases a point, faster and faster, until it has reached it. The tick may move the point.</summary>
    public void BeginFollowTick(float speed, float acc, Action tick, Action done)
    {
        (_followTickSpeed, _followTickAcc, _followTickCallTick, _followTickCallDone) = (speed, acc, tick, done);
        SetPosState(E_PosState.FollowTick);
    }

    public void SetFollowTickTargetPos(Vector2 pos) => _followTickTargetPos = pos;

    void StepFollowTick(float dt)
    {
        _followTickCallTick?.Invoke();
        _followTickSpeed += dt * _followTickAcc;
        var (way, step) = (_followTickTargetPos - _curBasePos, _followTickSpeed * dt);
        if (way.Length() > step)
        {
            AddPosExceptLimit(Direction(way) * step);
            return;
        }
        // Not beyond it: in a slow frame a ship would be out of view by then, and could not be followed.
        SetPosXZExceptLimit(_followTickTargetPos);
        Stay();
        _followTickCallDone?.Invoke();
    }

    public void TestMoveBegin(E_Dir dir)
    {
        // Up on the screen is one step along both axes of the grid.
        _continueMoveDir = SeaGridHelper.CellToRectCoord(new Vector2Int().Next(dir));
        SetPosState(E_PosState.Control);
    }

    public void TestMoveEnd() => Stay();

    /// <summary>Moves on and on; without speed it ends.</summary>
    public void ContinueMoveBegin(Vector2 dir, float speed)
    {
        if (speed <= 0)
        {
            ContinueMoveEnd();
            return;
        }
        (_continueMoveDir, _continueMoveSpeed) = (dir, speed);
        SetPosState(E_PosState.ContinueMove);
    }

    public void ContinueMoveEnd()
    {
        if (IsContinueMoving()) Stay();
    }

    public bool IsContinueMoving() => _posState == E_PosState.ContinueMove;

    static Vector2 Direction(Vector2 way) => way == default ? way : Vector2.Normalize(way);

    void StepPos(float dt)
    {
        switch (_posState)
        {
            case E_PosState.Inertia:
                _inertiaLocalTime += dt;
                if (_inertiaLocalTime >= _inertiaTime) Stay();
                else AddPos(_inertiaDir * (1 - EaseOut(_inertiaLocalTime / _inertiaTime)) * _inertiaBeginSpeed * dt);
                break;
            case E_PosState.PointTo or E_PosState.PointToForce: StepPointTo(dt); break;
            case E_PosState.JumpToThenFollow or E_PosState.JumpToThenFollowForce: StepJumpToThenFollow(dt); break;
            case E_PosState.FollowTick: StepFollowTick(dt); break;
            case E_PosState.Follow when _followTarget is { ActiveInScene: true } target: SetPosXZExceptLimit(target.ToWorld(default)); break;
            case E_PosState.Follow: Stay(); break;
            case E_PosState.Control: AddPos(Direction(_continueMoveDir) * pTestMoveSpeed * dt); break;
            case E_PosState.ContinueMove: AddPos(Direction(_continueMoveDir) * _continueMoveSpeed * dt); break;
        }
    }

    // ---- Shakes ----

    /// <summary>Once aside and back.</summary>
    public void OneShake(Vector2 dir, float time) => Shake(
        Tween.Sequence().Append(ShakeTo(dir, time / 2)).Append(ShakeTo(default, time / 2)));

    /// <summary>Trembles ten times, less and less.</summary>
    public void DoShake(float strength, float time) => Shake(Tween.To(() => 0f, t =>
    {
        float angle = t * 20 * MathF.PI;
        _shakePos = new Vector2(MathF.Sin(angle), MathF.Sin(angle * 1.3f + 1)) * strength * (1 - t);
    }, 1f, time, Ease.Linear));

    Tween ShakeTo(Vector2 pos, float time) => Tween.To(() => _shakePos, v => _shakePos = v, pos, time, Ease.Default, Vector2.Lerp);

    void Shake(Tween shake)
    {
        _seqShake?.Kill();
        _seqShake = shake.SetUnscaled().SetOwner(this).OnComplete(() =>
        {
            _shakePos = default;
            UpdatePos();
        });
    }
}
