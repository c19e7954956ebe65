using System.Numerics;

namespace Yunfan.Game;

/// <summary>A hand that presses, drags from its node's place and fades, again and again.</summary>
public sealed class GuideDragHint : Component
{
    const float _handBeginChangeWait = .3f, _handChangeMoveWait = .2f, _handMoveTime = 1, _handLoopInterval = .3f, Pressed = .85f;

    public Image hand;
    /// <summary>The effect that the finger leaves behind when it follows a record; 0 for none.</summary>
    public int _trailResID = 200010;

    GuideDragHintVo _hintVo;
    bool hasTrail;
    long _curTrailUUID;
    float _time;

    public Vector2 Way => _hintVo?.pDragOffset ?? default;

    public float GetTotalLoopTime() => _handBeginChangeWait + _handChangeMoveWait + _handMoveTime + _handLoopInterval;

    public void SetEnable(bool enable) => Node.Active = enable && _hintVo != null;

    public void Clear() => (_hintVo, Node.Active) = (null, false);

    public void PlayToDst(Vector2 offset) => Play(new() { pDragOffset = offset }, withTrail: false);

    /// <summary>The hand follows the record, whose owner may go on changing it.</summary>
    public void PlayDragByHintVo(GuideDragHintVo hintVo) => Play(hintVo, withTrail: _trailResID > 0);

    void Play(GuideDragHintVo hintVo, bool withTrail)
    {
        (_hintVo, hasTrail, _time, Node.Active) = (hintVo, withTrail, 0, hintVo != null);
        OnFrame();
    }

    protected override void OnDeactivated() => ClearTrail();

    void ClearTrail()
    {
        if (_curTrailUUID != 0) ZOEffectMgr.Instance.RemoveEffect(_curTrailUUID);
        _curTrailUUID = 0;
    }

    protected override void OnFrame()
    {
        if (_hintVo == null) return;
        float at = (_time += Clock.RealDelta) % GetTotalLoopTime(), moving = at - _handBeginChangeWait - _handChangeMoveWait;
        hand.Box.AnchoredPosition = _hintVo.pDragOffset * MathF.Sin(Math.Clamp(moving / _handMoveTime, 0, 1) * MathF.PI / 2);
        hand.Node.LocalScale = new(at < _handBeginChangeWait ? 1 : Pressed);
        hand.Color = Color.White.Alpha(1 - (moving - _handMoveTime) / _handLoopInterval);
        if (moving < 0) ClearTrail();
        else if (hasTrail && _curTrailUUID == 0)
            _curTrailUUID = ZOEffectMgr.Instance.CreateEffect(ZOEffectContext.Get().SetDataByResID(_trailResID, hand.Node, durTime: _handMoveTime));
    }
}
