namespace Yunfan.Game;

/// <summary>Gives a unit the stats that the server reported, or lets it die, after all that it still has to show.</summary>
public sealed class MTSyncInfoContext : MTSkillPerformanceContext
{
    MTDamageBundleVo _dmgBundle;

    public int pSMID { get; private set; }

    public void SetData(MTStatsVo statsVo, string debugInfo) => NewEntry(statsVo.GetStatInt(E_Stats.smID), debugInfo)?.SetSyncStatsVo(statsVo);
    public void SetDataToDie(int smID, string debugInfo) => NewEntry(smID, debugInfo)?.SetSyncDead(smID, true);

    MTDamageVo NewEntry(int smID, string debugInfo)
    {
        pSMID = smID;
        _dmgBundle = smID > 0 ? new() : null;
        var entry = _dmgBundle?.GetFirstDamgeVoBySMID(smID, debugInfo);
        TracePool("Get", entry);
        return entry;
    }

    void TracePool(string what, MTDamageVo entry)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_VerboseObjectPool))
            BattleLog.Info("对象池Verbose: MTSyncInfoContext {0}: uuid: {1}, dstSMID: {2}", what, entry?.pUUID, pSMID);
    }

    /// <summary>Waits for the unit's active damages or, when it has none, for the given uuid. With nothing to wait for it plays at once.</summary>
    public void AddToDelayMgr(long hideWaitDmgUUID)
    {
        if (_dmgBundle == null) return;
        var damages = MTDamageMgr.Instance;
        _dmgBundle.SetSkillPerformanceContext(this);
        bool queued = damages.AddDelayDmgBundleAuto(_dmgBundle) || damages.AddDelayDmgBundleSpecifcPreDmgUUID(_dmgBundle, hideWaitDmgUUID);
        if (!queued) damages.DoDamageSkillPerformance(_dmgBundle);
    }

    internal override void Perform(MTDamageBundleVo bundle)
    {
        var unit = MTMgr.Instance.GetEntityBySMID(pSMID);
        if (unit && bundle.pDmgList is [var entry]) Apply(unit, entry.GetSyncStatsVo());
        TracePool("Release", bundle.pDmgList.FirstOrDefault());
        bundle.Release();
    }

    static void Apply(MTBasicFightItem unit, MTStatsVo stats)
    {
        if (stats.IsHasStat(E_Stats.spDie))
        {
            unit.TakeDeath();
            return;
        }
        unit.FinishFall();
        unit.SyncStats(stats);
        if (unit.pHasDied && unit.GetHP() >= 1) unit.DoReborn();
        else unit.UpdateUI();
    }
}
