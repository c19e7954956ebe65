using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The damages of one event, an entry for each target, and how they are shown. Whoever holds a bundle must queue it, play it or release
/// it: a dropped bundle blocks its targets for the rest of the battle.
/// </summary>
public sealed class MTDamageBundleVo
{
    readonly List<MTDamageVo> _dmgList = [];
    readonly List<long> _delayRunNeedDamageDoneUUIDList = [];
    MTSkillPerformanceContext _skillPerformanceContext;

    /// <summary>The entries, in the order in which their targets were added. Empty once the bundle is released.</summary>
    public IReadOnlyList<MTDamageVo> pDmgList => _dmgList;
    /// <summary>The uuids that must be done before the bundle plays.</summary>
    public IReadOnlyList<long> pWaitList => _delayRunNeedDamageDoneUUIDList;

    /// <summary>Marks all its damages as done. A second call does nothing.</summary>
    public void Release()
    {
        _skillPerformanceContext = null;
        foreach (var damage in _dmgList) damage.Release();
        _dmgList.Clear();
    }

    // ---- Entries ----

    /// <summary>The entry of this target, which is made on first use.</summary>
    public MTDamageVo GetFirstDamgeVoBySMID(int smID, string debugInfo)
    {
        foreach (var damage in _dmgList)
            if (damage.pDstSMID == smID) return damage;
        _dmgList.Add(new(smID, debugInfo));
        return _dmgList[^1];
    }

    public int GetDmgCount() => _dmgList.Count;
    public int GetFirstTargetSMID() => _dmgList.Count > 0 ? _dmgList[0].pDstSMID : 0;

    /// <summary>Moves each entry into a bundle of its own.</summary>
    public List<MTDamageBundleVo> GetSplitStatsChangeBundle()
    {
        var bundles = _dmgList.ConvertAll(static damage => new MTDamageBundleVo { _dmgList = { damage } });
        _dmgList.Clear();
        return bundles;
    }

    /// <summary>Notes where the damages landed, for what flies on from there.</summary>
    public void RecordPos(Vector3 worldPos)
    {
        foreach (var damage in _dmgList) MTDamageMgr.Instance.AddRecordDmgPos(damage.pUUID, worldPos);
    }

    // ---- The show ----

    public bool IsHasSkillPerformanceContext() => _skillPerformanceContext != null;
    public void SetSkillPerformanceContext(MTSkillPerformanceContext context) => _skillPerformanceContext = context;

    public MTSkillPerformanceContext GetAndRemoveSkillPerformanceContext()
    {
        var context = _skillPerformanceContext;
        _skillPerformanceContext = null;
        return context;
    }

    // ---- Waiting ----

    /// <summary>False for what is no uuid, and for one of its own entries.</summary>
    public bool AddDelayRunNeedDamageDoneUUID(long uuid)
    {
        if (uuid < 1) return false;
        foreach (var damage in _dmgList)
            if (damage.pUUID == uuid) return false;
        _delayRunNeedDamageDoneUUIDList.Add(uuid);
        return true;
    }

    public void ClearDelayRunNeedDamageDoneUUIDList() => _delayRunNeedDamageDoneUUIDList.Clear();

    public string GetDebugInfo()
    {
        string entries = _dmgList.Count > 0 ? "伤害组: " + string.Join(" ,", _dmgList.Select(damage => $"【{damage.GetDebugInfo()}】")) : "";
        string waits = pWaitList.Count > 0 ? "前置伤害: " + string.Join(", ", pWaitList.Select(MTDamageVo.DebugText)) : "";
        return entries + waits;
    }
}
