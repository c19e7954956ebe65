using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The show of one cast: the caster strikes its pose, draws in gems, throws something at the aimed cell, a bomb bursts there, and only
/// then the skill's damages start. A skill leaves out the stages that its config does not have.
/// </summary>
public sealed class MTSkillVo(MTSkillConfigVo config, MTSkillContext cast)
{
    enum E_TickStage { anim, suckElement, paint, stoneBomb, mainTick, end }

    readonly List<long> _curEffectUUIDList = [];
    E_TickStage _tickStage;
    MTBasicFightItem _selfItem;
    long _selfItemUUID, _flightUUID, _stoneBombEffectUUID;
    ZOFlySequence _flight;

    public bool pActive => _tickStage != E_TickStage.end;

    /// <summary>The caster's card may have gone back to its pool and serve another unit by now.</summary>
    bool HasCaster => _selfItem && _selfItem.GetUUID() == _selfItemUUID;
    bool IsFlying => _flight != null && _flight.GetUUID() == _flightUUID;

    internal void Play()
    {
        MTDamageMgr.Instance.RemoveRecordDamageUUID(cast.pBeginSkillDmgUUID, "释放技能");
        _selfItem = MTMgr.Instance.GetEntityBySMID(cast.pSelfSMID);
        bool waitsForPose = false;
        if (_selfItem)
        {
            _selfItemUUID = _selfItem.GetUUID();
            waitsForPose = PlayPose();
            PlaySelfEffects();
            if (config.pIsConsumeRage) MTMgr.Instance.pUIMiscCtrl.ShowCast(_selfItem, config);
        }
        if (!waitsForPose) OnPlayImpl();
    }

    /// <summary>True when the caster will call back at the moment of its strike.</summary>
    bool PlayPose()
    {
        var anim = config.GetSelfAnimID(cast.pHero);
        if (anim <= 0) return false;
        _selfItem.DoAnim(anim);
        return _selfItem.SetAnimCallback(anim, OnPlayImpl);
    }

    void PlaySelfEffects()
    {
        foreach (int effectID in config.GetSelfEffectIDList(cast.pHero)) _curEffectUUIDList.Add(BattleEffects.PlayOn(effectID, _selfItem.Node));
        // Bullets may start from the last of them.
        if (_curEffectUUIDList is [.., > 0 and var last])
            MTDamageMgr.Instance.AddRecordDmgTsf(cast.pHideWaitDmgUUID, ZOEffectMgr.Instance.GetEffectFirstTransform(last));
    }

    void OnPlayImpl()
    {
        if (_tickStage != E_TickStage.anim) return;
        EventManager.TriggerEvent(EventName.EVENT_MT_HIDE_DRAG_SKILL);
        MTMgr.Instance.pControlContext.StateToNormal();
        OnPlaySuckElement();
    }

    /// <summary>A stage that is over hands on to the next in the same frame.</summary>
    internal void Tick()
    {
        if (_tickStage == E_TickStage.anim && (!HasCaster || _selfItem.GetCurAnim() != E_RoleAnimID.attack)) OnPlayImpl();
        if (_tickStage == E_TickStage.suckElement && !IsFlying) OnPlayPaint();
        if (_tickStage == E_TickStage.paint && !IsFlying) OnPlayStoneBomb();
        if (_tickStage == E_TickStage.stoneBomb && !ZOEffectMgr.Instance.IsEffectRunning(_stoneBombEffectUUID))
        {
            _tickStage = E_TickStage.mainTick;
            MTDamageMgr.Instance.RemoveRecordDamageUUID(cast.pHideWaitDmgUUID, "技能-mainTick");
        }
        if (_tickStage != E_TickStage.mainTick) return;
        bool showing = MTDamageMgr.Instance.IsDmgActive(cast.pLastDmgUUID) || ZOEffectMgr.Instance.IsHasEffectRunning(_curEffectUUIDList);
        if (!showing) _tickStage = E_TickStage.end;
    }

    void OnPlaySuckElement()
    {
        _tickStage = E_TickStage.suckElement;
        var board = MTMgr.Instance.MTMatchGetServerFullStoneDataVo(true);
        if (board == null || !HasCaster) return;
        foreach (var group in config.GetSuckElementListList(cast.pHero))
        {
            if (group is not [> 0 and var color, > 0 and var effectID, > 0 and var flyID, ..]) continue;
            for (int row = 0; row < board.pMaxRow; row++)
                for (int column = 0; column < board.pMaxCol; column++)
                    if (board.GetStoneColor(row, column) == color) Fly(effectID, flyID, PosOf(new(row, column)), _selfItem.Node.Position);
        }
    }

    void OnPlayPaint()
    {
        _tickStage = E_TickStage.paint;
        if (cast.pCenterPos is not { } cell || !HasCaster || !MTMgr.Instance.GetGrid(cell, true)) return;
        if (config.GetPaint(cast.pHero) is [> 0 and var effectID, > 0 and var flyID, ..]) Fly(effectID, flyID, _selfItem.Node.Position, PosOf(cell));
    }

    void OnPlayStoneBomb()
    {
        _tickStage = E_TickStage.stoneBomb;
        if (cast.pCenterPos is not { } cell) return;
        var (resID, durTime) = config.GetCastBombResID(cast.pHero);
        var grid = MTMgr.Instance.GetGrid(cell, cast.pHero);
        _stoneBombEffectUUID = BattleEffects.PlayResource(resID, grid ? grid.Node : null, BattleEffects.SkillOrder, durTime: durTime);
    }

    static Vector3 PosOf(CellPos cell) => MTMgr.Instance.MTMatchGetWorldPosByCellCoord(true, cell);

    /// <summary>The stage waits only for the flight that was started last.</summary>
    void Fly(int effectID, int flyID, Vector3 from, Vector3 to)
    {
        var flight = ZOFlyQuickContext.Get().SetData(ZOEffectDefines.E_CreateType.effectConfig, effectID, from, to);
        _flight = ZOFlyMgr.Instance.FlyByID(flyID, out _flightUUID, BattleEffects.SkillOrder, flight);
        flight.Release();
    }

    /// <summary>Cuts the show off.</summary>
    internal void Stop()
    {
        _tickStage = E_TickStage.end;
        ZOFlySequence.SafeRelease(_flight, _flightUUID);
        BattleEffects.Stop(_curEffectUUIDList);
        BattleEffects.Stop(ref _stoneBombEffectUUID);
    }
}
