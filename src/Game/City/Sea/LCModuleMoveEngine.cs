using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Drives a city's <see cref="SeaIslandEngine"/>, by the joystick or towards a target, and shows its wake while it moves.</summary>
public class LCModuleMoveEngine() : LCModule<LCModuleMoveEngine>(E_ModuleType.moveEngine)
{
    SeaIslandEngine _engine;
    UIJoy _uiJoy;
    /// <summary>What it steers at by itself; null while the joystick decides.</summary>
    Node _tsfTarget;
    float _restingTime;

    public bool pCanControlByUIJoy { get; set; }
    /// <summary>Something drives it, in this direction.</summary>
    public bool pEngineMoving => _engine.pAcc != default;
    public Vector2 pEngineMovingDir => _engine.pAcc.Unit();

    protected override void OnReset()
    {
        base.OnReset();
        (_engine, _tsfTarget, pCanControlByUIJoy) = (null, null, true);
    }

    protected override void Rebuild()
    {
        if (_engine) return;
        var island = _cityVo.pPlayerCity ? SeaConfig.Basic.pPlayerIslandInfo : SeaConfig.Basic.pNPCIslandInfo;
        _engine = pCityCtrl.Node.GetOrAdd<SeaIslandEngine>();
        _engine.SetData(island.pEngineInfo, bCanCollisionMove: _cityVo.pPlayerCity);
    }

    public override void Clear()
    {
        BindUIJoy(null);
        ResetEngine();
    }

    public bool IsMoving() => _engine.pSpeed > 0 || _engine.pState != SeaIslandEngine.E_State.slideDrag;

    public void SetMoveEnableSetting(E_SystemID systemID, bool bEnable) => _engine.SetMoveEnableSetting(systemID, bEnable);
    public void RemoveMoveEnableSetting(E_SystemID systemID) => _engine.RemoveMoveEnableSetting(systemID);

    public void SetEngineAcc(Vector2 direction, float strength)
    {
        bool before = pEngineMoving;
        _engine.SetAcc(direction, strength);
        if (_cityVo.pPlayerCity && pEngineMoving != before) EventManager.TriggerEvent(EventName.EVENT_SEA_MAIN_CITY_ENGINE_UPDATE, pEngineMoving);
    }

    public void ResetEngine()
    {
        _tsfTarget = null;
        _engine.SetAcc(default, 0);
        _engine.Clear();
    }

    // ---- The joystick ----

    public void BindUIJoy(UIJoy uiJoy)
    {
        if (ReferenceEquals(uiJoy, _uiJoy)) return;
        if (_uiJoy)
        {
            _uiJoy.ForceEnd();
            _uiJoy.onTouchBegin = _uiJoy.onTouching = _uiJoy.onTouchEnd = null;
        }
        _uiJoy = uiJoy;
        if (!uiJoy) return;
        uiJoy.onTouching = joy => Steer(joy.pDirection, joy.pStrength);
        uiJoy.onTouchBegin = uiJoy.onTouchEnd = _ => Steer(default, 0);
    }

    void Steer(Vector2 direction, float strength)
    {
        if (!pCanControlByUIJoy) return;
        _tsfTarget = null;
        SetEngineAcc(direction, strength);
    }

    public void UIJoyForceEnd()
    {
        if (_uiJoy) _uiJoy.ForceEnd();
    }

    // ---- By itself ----

    public void MoveToTarget(Node target)
    {
        SetMoveEnableSetting(E_SystemID.LCModule_moveEngine, true);
        _tsfTarget = target;
    }

    public void MoveToStop()
    {
        RemoveMoveEnableSetting(E_SystemID.LCModule_moveEngine);
        _tsfTarget = null;
        SetEngineAcc(default, 0);
    }

    public override void Tick(float time, float dt)
    {
        if (_tsfTarget) SetEngineAcc(_tsfTarget.ToWorld(default) - pCityCtrl.GetWorldPos(), 1);
        else if (_tsfTarget is not null) MoveToStop();

        _restingTime = _engine.pSpeed > 0 ? 0 : _restingTime + dt;
        if (Sibling<LCModuleBorderTail>() is { } wake) ShowWake(wake);
    }

    void ShowWake(LCModuleBorderTail wake)
    {
        if (_engine.pSpeed > 0 && !wake.pIsEnable) wake.AppendEnableSetting(E_SystemID.LCModule_moveEngine, true);
        else if (wake.pIsEnable && _restingTime >= Config.pBorderInfo.pTailDelayTime) wake.RemoveEnableSetting(E_SystemID.LCModule_moveEngine);
    }

    public override string GetDebugInfo() => _tsfTarget ? $"moveToTarget tar: {_tsfTarget.Name}" : "normal tar: 无";
}
