/*
 * Plays a magic's effects and deals its bundle in as many shares as the config has hit times. Play
 * starts the effects and splits the damages; Tick then runs two counters over the same hit times,
 * one for the flinch and one, later by the row's delay, for the damage. The magic stays active
 * until the shares are dealt and its recorded effects have stopped. End deals what is left without
 * waiting.
 */
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The timed look of a damage: effects on caster and targets, lines between them, and one or more hits. At each hit the targets flinch,
/// and a moment later they take that hit's share of the bundle.
/// </summary>
public sealed class MTMagicVo(MTMagicConfigVo config, MTMagicContext context)
{
    readonly TableMTMagic _row = config.pTableData;
    /// <summary>
    /// A magic that is only to be seen works on an empty bundle, so the loops below need no null
    /// check.
    /// </summary>
    readonly MTDamageBundleVo _bundle = context.pMainDmgBundle ?? new();
    readonly List<long> _effectUUIDList = [];
    float _localTime;
    int _hitsShown, _hitsDealt;

    public bool pActive { get; private set; }

    int HitCount => config.pHitTimes.Length;

    /// <summary>
    /// Looked up afresh at each enumeration, so units that have gone drop out between hits.
    /// </summary>
    IEnumerable<MTBasicFightItem> Targets =>
        _bundle.pDmgList.Select(static damage => MTMgr.Instance.GetEntityBySMID(damage.pDstSMID)).Where(static unit => unit);

    internal void Play()
    {
        pActive = true;
        foreach (var damage in _bundle.pDmgList)
        {
            damage.SetSplitNumber(HitCount);
            damage.SetAllSuggestHPChangeAndEffectID(E_Stats.hp, _row.hittedHPChangeID, _row.hittedEffectID);
        }
        var caster = MTMgr.Instance.GetEntityBySMID(context.pSelfSMID);
        _effectUUIDList.Add(caster && !_row.selfEffectDontBindTsf
            ? BattleEffects.PlayOn(_row.selfEffectID, caster.Node)
            : BattleEffects.PlayAt(_row.selfEffectID, MTMgr.Instance.GetEntityInitPosBySMID(context.pSelfSMID)));
        var lineStart = LineStart(caster);
        foreach (var target in Targets)
        {
            _effectUUIDList.Add(BattleEffects.PlayOn(_row.targetEffectID, target.Node));
            if (lineStart) PlayLine(lineStart.Position, target.Node.Position);
        }
    }

    /// <summary>
    /// The begin cell's grid wins over the caster; null means that no lines are drawn.
    /// </summary>
    Node LineStart(MTBasicFightItem caster)
    {
        var grid = context.pBeginGridPos is { } cell ? MTMgr.Instance.GetGrid(cell, context.pIsHeroMagic) : null;
        if (grid) return grid.Node;
        return caster ? caster.Node : null;
    }

    void PlayLine(Vector3 from, Vector3 to)
    {
        long uuid = BattleEffects.PlayAt(_row.linkLineEffectID, from);
        var node = ZOEffectMgr.Instance.GetEffectFirstTransform(uuid);
        if (!node || node.Get<ScaleLineCtrl>() is not { } line) return;
        line.SetPos(from.AsVector2(), to.AsVector2(), bForce: true);
        _effectUUIDList.Add(uuid);
    }

    internal void Tick(float deltaTime)
    {
        _localTime += deltaTime;
        // Relies on ascending hit times. With times 0.2 and 0.5 and a delay of 0.3, a first tick
        // to 0.6 shows both hits but deals only the first; the second is due at 0.8.
        for (; _hitsShown < HitCount && _localTime >= config.pHitTimes[_hitsShown]; _hitsShown++)
            if (_row.hittedAnimID > 0)
                foreach (var target in Targets) target.DoAnim((E_RoleAnimID)_row.hittedAnimID);
        while (_hitsDealt < _hitsShown && _localTime >= config.pHitTimes[_hitsDealt] + _row.hittedHPCHangeDelay) DealNextHit();
        pActive = _hitsDealt < HitCount || ZOEffectMgr.Instance.IsHasEffectRunning(_effectUUIDList);
    }

    void DealNextHit()
    {
        MTDamageMgr.DealHit(_bundle, _hitsDealt++);
        // The bundle is needed up to the last share and is released right after it.
        if (_hitsDealt == HitCount) _bundle.Release();
    }

    /// <summary>Cuts the magic off; the hits that are left land at once.</summary>
    internal void End()
    {
        pActive = false;
        while (_hitsDealt < HitCount) DealNextHit();
        BattleEffects.Stop(_effectUUIDList);
    }
}
