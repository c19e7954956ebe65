/*
 * Flies an effect from a launch point to a target and hands over a damage bundle at the end. Play
 * fixes the end position and the delay, then Tick takes at most one step per call: delay to
 * flying, flying to Hit, and magic to end once the created magic is inactive or there is none. Hit
 * and Clear both empty the bundle field, so whichever comes first carries the damage. Play must
 * run before Tick, since it sets the clock.
 */
using System.Numerics;

namespace Yunfan.Game;

/// <summary>One bullet: an effect on a node that flies to a unit and delivers its bundle there, directly or through a magic.</summary>
public sealed class MTBulletItem(MTBulletConfigVo config, MTBulletContext context, Node node)
{
    enum E_State { delay, flying, magic, end }

    readonly TableMTBullet _row = config.pTableData;
    MTDamageBundleVo _dmgBundleVo = context.pDmgBundle;
    E_State _state;
    Vector3 _endPos;
    /// <summary>
    /// Below zero the clock counts the delay, from zero on the flight. It is not reset at launch,
    /// so time past zero already belongs to the flight.
    /// </summary>
    float _localTime, _totalTime;
    long _currentEffectUUID, _flyUUID;
    ZOFlySequence _flySeq;
    MTMagicVo _curMagic;

    public bool pActive => _state != E_State.end;
    internal Node pNode => node;

    internal void Play(MTBasicFightItem target)
    {
        // Read once, so a target that moves later is not followed.
        _endPos = BindPoint(target.Node, _row.targetPoint).Position + config.DrawTargetOffset();
        // A delay of zero or less launches inside Play; a delay of 0.5 starts the clock at -0.5
        // and leaves the launch to Tick.
        _localTime = -Math.Max(_row.delayTime, 0);
        if (_localTime >= 0) CreateBulletEffect();
    }

    internal void Tick(float deltaTime)
    {
        if (_state == E_State.delay && _localTime >= 0) CreateBulletEffect();
        else if (_state == E_State.flying && _localTime >= _totalTime) Hit();
        else if (_state == E_State.magic && _curMagic is not { pActive: true }) _state = E_State.end;
        _localTime += deltaTime;
    }

    /// <summary>A bullet without a look, or from what was never shown, does not fly: it hits at once.</summary>
    void CreateBulletEffect()
    {
        // Set before the early return: a bullet without an effect or a start keeps a total time of
        // 0 and hits in the next Tick.
        _state = E_State.flying;
        if (_row.selfEffectID < 1 || BeginPos() is not { } start) return;
        node.Position = start + config.DrawBeginOffset();
        _currentEffectUUID = BattleEffects.PlayOn(_row.selfEffectID, node, context.pSortingOrder);
        var flight = ZOFlyQuickContext.Get().SetData(node, _endPos);
        _flySeq = ZOFlyMgr.Instance.FlyByID(_row.flyID, out _flyUUID, context.pSortingOrder, flight);
        flight.Release();
        _totalTime = _flySeq?.GetLastEndTime() ?? 0;
        if (BattleLog.IsOn(E_SystemID.MatchThree_Fly))
            BattleLog.Info($"子弹Verbose，开始飞行。子弹ID: {_row.id}, 目标位置: {_endPos}, 起点类型: {context.pLauncherMode}, 起点ID: {context.pLauncherID}, "
                + $"起点棋盘位置: {context.pLauncherPos}, 延迟时间: {-_localTime}, 飞行时间: {_totalTime}");
    }

    /// <summary>Null when the gem, the hit or the buff from which it starts has gone without a show.</summary>
    Vector3? BeginPos()
    {
        var (battle, id) = (MTMgr.Instance, context.pLauncherID);
        switch (context.pLauncherMode)
        {
            case E_BulletLauncherMode.normal:
                var launcher = battle.GetEntityBySMID((int)id);
                // A unit that has gone still gives a start, its initial position.
                return launcher ? BindPoint(launcher.Node, _row.launchPoint).Position : battle.GetEntityInitPosBySMID((int)id);
            case E_BulletLauncherMode.selfGrid or E_BulletLauncherMode.enemyGrid:
                var grid = battle.GetGrid(context.pLauncherPos, context.pLauncherMode == E_BulletLauncherMode.selfGrid);
                return grid ? grid.Node.Position : null;
            case E_BulletLauncherMode.dmgTsfMode:
                var recorded = MTDamageMgr.Instance.GetDmgRecordTsf(id);
                return recorded ? BindPoint(recorded, _row.launchPoint).Position : null;
            case E_BulletLauncherMode.boardBuff:
                return battle.pBuffMgr.GetBoardBuffRecordPos((int)id);
            default:
                return MTDamageMgr.Instance.GetDmgRecordPos(id);
        }
    }

    /// <summary>The named point of a unit or an effect, or the node itself when it has none.</summary>
    static Node BindPoint(Node owner, string name)
    {
        if (string.IsNullOrEmpty(name)) return owner;
        var point = owner.Get<MTBasicFightItem>()?.GetSPBindTsf(name) ?? owner.FindDeep(name);
        return point ? point : owner;
    }

    void Hit()
    {
        // The field is emptied before delivery, so that the Clear which follows on removal cannot
        // deliver the same bundle again.
        var bundle = _dmgBundleVo;
        (_dmgBundleVo, _state) = (null, E_State.magic);
        BattleEffects.Stop(ref _currentEffectUUID);
        bundle.RecordPos(_endPos);
        if (_row.hittedCreateMagic < 1)
        {
            MTDamageMgr.Instance.DoDamageSkillPerformance(bundle);
            return;
        }
        // Only in normal mode is the launcher id a unit's id; in the other modes the magic gets 0,
        // no caster.
        int caster = context.pLauncherMode == E_BulletLauncherMode.normal ? (int)context.pLauncherID : 0;
        _curMagic = MTMgr.Instance.pMagicMgr.CreateMagic(new(_row.hittedCreateMagic, caster, context.pIsHeroBullet, null, bundle));
    }

    internal void Clear()
    {
        _state = E_State.end;
        BattleEffects.Stop(ref _currentEffectUUID);
        ZOFlySequence.SafeRelease(_flySeq, _flyUUID);
        MTDamageMgr.Instance.DoDamageSkillPerformance(_dmgBundleVo);
        _dmgBundleVo = null;
    }
}
