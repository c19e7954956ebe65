using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Puts the events of a reply, which arrive all at once, into the order of their showing. It knows which damages are still to be shown,
/// holds each bundle until those that it waits for are done, and plays it in the frame after that.
/// </summary>
public class MTDamageMgr : Manager<MTDamageMgr>, IUpdate
{
    readonly HashSet<long> _activeDmgUUIDSet = [];
    readonly Dictionary<int, HashSet<long>> _entityActiveDmgUUIDDic = [];
    readonly Dictionary<long, int> _customUUIDBindSMID = [];
    readonly List<MTDamageBundleVo> _delayDmgBundleList = [], _nextFrameTriggerDmgBundleList = [];
    readonly Dictionary<long, Vector3> _dmgRecordPosDic = [];
    readonly Dictionary<long, Node> _dmgRecordTsfDic = [];

    /// <summary>How many damages are still to be shown.</summary>
    public int pActiveCount => _activeDmgUUIDSet.Count;

    static bool Verbose => BattleLog.IsOn(E_SystemID.MatchThree_Damage);

    public override void OnDestroy() => Clear();

    /// <summary>Forgets all damages of the battle, also those that were to play in the next frame: the next battle has the same unit ids.</summary>
    public void Clear()
    {
        MTDamageBundleVo[] dropped = [.. _delayDmgBundleList, .. _nextFrameTriggerDmgBundleList];
        _delayDmgBundleList.Clear();
        _nextFrameTriggerDmgBundleList.Clear();
        foreach (var bundle in dropped) bundle.Release();
        _activeDmgUUIDSet.Clear();
        _entityActiveDmgUUIDDic.Clear();
        _customUUIDBindSMID.Clear();
        _dmgRecordPosDic.Clear();
        _dmgRecordTsfDic.Clear();
    }

    // ---- Active damages ----

    public bool IsDmgActive(long uuid) => _activeDmgUUIDSet.Contains(uuid);

    internal void AddRecordDamageVo(MTDamageVo damage, string debugInfo)
    {
        if (Verbose) Trace(COLOR_STR_DAMAGE_ADD_DMG, "创建伤害", damage.GetDebugInfo(), debugInfo);
        _activeDmgUUIDSet.Add(damage.pUUID);
        ActiveOn(damage.pDstSMID).Add(damage.pUUID);
    }

    internal void RemoveRecordDamageVo(MTDamageVo damage)
    {
        if (Verbose) Trace(COLOR_STR_DAMAGE_REMOVE_DMG, "移除伤害", damage.GetDebugInfo(), null);
        _activeDmgUUIDSet.Remove(damage.pUUID);
        ActiveOn(damage.pDstSMID).Remove(damage.pUUID);
        TryTriggerDelayDamage();
    }

    internal void AddRecordDamageUUID(long uuid, string debugInfo)
    {
        if (Verbose) Trace(COLOR_STR_DAMAGE_ADD_DMG, "创建伤害", MTDamageVo.DebugText(uuid) + " 无目标", debugInfo);
        _activeDmgUUIDSet.Add(uuid);
    }

    /// <summary>Ends a uuid of <see cref="MTDamageVo.GetNewUUID"/>.</summary>
    public void RemoveRecordDamageUUID(long uuid, string debugInfo)
    {
        if (uuid < 1) return;
        if (Verbose) Trace(COLOR_STR_DAMAGE_REMOVE_DMG, "移除伤害", MTDamageVo.DebugText(uuid), debugInfo);
        _activeDmgUUIDSet.Remove(uuid);
        Unbind(uuid);
        TryTriggerDelayDamage();
    }

    /// <summary>Lets a uuid of <see cref="MTDamageVo.GetNewUUID"/> count as a damage on this unit.</summary>
    public void BindCustomDamageUUIDAndSMID(long uuid, int smID)
    {
        if (smID < 1 || !IsDmgActive(uuid)) return;
        Unbind(uuid);
        _customUUIDBindSMID[uuid] = smID;
        ActiveOn(smID).Add(uuid);
    }

    void Unbind(long uuid)
    {
        if (_customUUIDBindSMID.Remove(uuid, out int smID)) ActiveOn(smID).Remove(uuid);
    }

    HashSet<long> ActiveOn(int smID) => _entityActiveDmgUUIDDic.TryGetValue(smID, out var uuids) ? uuids : _entityActiveDmgUUIDDic[smID] = [];

    // ---- Waiting. False means that there was nothing to wait for: the caller must then play or release the bundle. ----

    /// <summary>Waits for one damage.</summary>
    public bool AddDelayDmgBundleSpecifcPreDmgUUID(MTDamageBundleVo bundle, long uuid)
    {
        bool queued = Queue(bundle, IsDmgActive(uuid) ? [uuid] : []);
        if (Verbose) Trace(COLOR_STR_DAMAGE_AD_DELAY_DMG, "添加延迟伤害", bundle);
        return queued;
    }

    /// <summary>Waits for all damages that are active on a unit now.</summary>
    public bool AddDelayDmgBundleSpecifcTargetSMID(MTDamageBundleVo bundle, int smID)
    {
        bool queued = Queue(bundle, ActiveOn(smID));
        if (Verbose) Trace(COLOR_STR_DAMAGE_AD_DELAY_DMG, "添加延迟伤害", bundle);
        return queued;
    }

    /// <summary>Waits for all damages that are active on the bundle's first target now, and for one more when it is given.</summary>
    public bool AddDelayDmgBundleAuto(MTDamageBundleVo bundle, long andSpecificDmgUUID = 0)
    {
        bool queued = Queue(bundle, ActiveOn(bundle.GetFirstTargetSMID()).Append(andSpecificDmgUUID));
        if (Verbose) Trace(COLOR_STR_DAMAGE_AD_DELAY_DMG, "添加延迟伤害 " + (queued ? "成功" : "<color=#ff0000>失败</color>"), bundle);
        return queued;
    }

    bool Queue(MTDamageBundleVo bundle, IEnumerable<long> uuids)
    {
        bundle.ClearDelayRunNeedDamageDoneUUIDList();
        foreach (long uuid in uuids) bundle.AddDelayRunNeedDamageDoneUUID(uuid);
        if (bundle.pWaitList.Count == 0) return false;
        _delayDmgBundleList.Add(bundle);
        return true;
    }

    /// <summary>Frees the bundles whose waits are over. Those freed together play in the reverse order of their queueing.</summary>
    public void TryTriggerDelayDamage()
    {
        if (!MTMgr.Instance.pRunning) return;
        for (int i = _delayDmgBundleList.Count - 1; i >= 0; i--)
        {
            var bundle = _delayDmgBundleList[i];
            if (IsWaiting(bundle)) continue;
            if (Verbose) Trace(COLOR_STR_DAMAGE_DELAY_DMG_TRIGGERED, "延迟伤害触发", bundle);
            _delayDmgBundleList.RemoveAt(i);
            _nextFrameTriggerDmgBundleList.Add(bundle);
        }
    }

    bool IsWaiting(MTDamageBundleVo bundle)
    {
        for (int i = 0; i < bundle.pWaitList.Count; i++)
            if (IsDmgActive(bundle.pWaitList[i])) return true;
        return false;
    }

    // ---- Playing ----

    /// <summary>Playing one bundle may free the next, which then plays in the same frame.</summary>
    public void OnUpdate(float deltaTime)
    {
        while (_nextFrameTriggerDmgBundleList is [var bundle, ..])
        {
            _nextFrameTriggerDmgBundleList.RemoveAt(0);
            DoDamageSkillPerformance(bundle);
        }
    }

    /// <summary>Starts the bundle's performance; without one its damages land at once.</summary>
    public void DoDamageSkillPerformance(MTDamageBundleVo bundle)
    {
        if (bundle == null) return;
        if (MTMgr.Instance.pRunning && bundle.GetAndRemoveSkillPerformanceContext() is { } performance)
        {
            performance.Perform(bundle);
            return;
        }
        DealHit(bundle, 0);
        bundle.Release();
    }

    /// <summary>Gives each target that still exists its share of one hit.</summary>
    internal static void DealHit(MTDamageBundleVo bundle, int hitIndex)
    {
        for (int i = 0; i < bundle.pDmgList.Count; i++)
        {
            var damage = bundle.pDmgList[i];
            var unit = MTMgr.Instance.GetEntityBySMID(damage.pDstSMID);
            if (unit) unit.DoDamage(new(damage, hitIndex));
        }
    }

    // ---- Where damages landed ----

    public void AddRecordDmgPos(long uuid, Vector3 worldPos) => _dmgRecordPosDic[uuid] = worldPos;

    /// <summary>Null for a damage that was dropped before it showed.</summary>
    public Vector3? GetDmgRecordPos(long uuid) => _dmgRecordPosDic.TryGetValue(uuid, out var place) ? place : null;

    public void AddRecordDmgTsf(long uuid, Node tsf) => _dmgRecordTsfDic[uuid] = tsf;
    public Node GetDmgRecordTsf(long uuid) => _dmgRecordTsfDic.GetValueOrDefault(uuid);

    // ---- Verbose log ----

    public string GetDebugInfoAllStorageDmgUUID() =>
        $"所有激活伤害【{string.Concat(_activeDmgUUIDSet.Select(static uuid => $"<color=#{COLOR_STR_DAMAGE_UUID}>{uuid}</color>, "))}】";

    void Trace(string color, string what, string damage, string debugInfo)
    {
        string label = debugInfo == null ? "" : $", <color=#{color}>{debugInfo}</color> ";
        string storage = BattleLog.IsOn(E_SystemID.MatchThree_DamageStorage) ? GetDebugInfoAllStorageDmgUUID() : "";
        BattleLog.Info($"伤害相关Verbose, <color=#{color}>{what}</color>：{damage} {label}{storage}");
    }

    static void Trace(string color, string what, MTDamageBundleVo bundle) =>
        BattleLog.Info($"伤害相关Verbose, <color=#{color}>{what}</color>: {bundle.GetDebugInfo()}");
}
