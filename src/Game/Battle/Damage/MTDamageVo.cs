namespace Yunfan.Game;

/// <summary>
/// What one event does to one unit. Its uuid is active in <see cref="MTDamageMgr"/> until the entry is released, and later events on
/// that unit wait for it.
/// </summary>
public sealed class MTDamageVo
{
    static long s_uuidSeed;

    readonly List<MTStatAction> _statActionList = [];
    MTStatsVo _syncStatsVo;

    /// <summary>0 once it is released.</summary>
    public long pUUID { get; private set; } = ++s_uuidSeed;
    public int pDstSMID { get; }
    /// <summary>0 when no unit dealt it: gems, the board.</summary>
    public int pSourceSMID { get; private set; }
    public int pSourceElementID { get; private set; }
    public IReadOnlyList<MTStatAction> pStatActionList => _statActionList;

    internal MTDamageVo(int dstSMID, string debugInfo)
    {
        pDstSMID = dstSMID;
        TracePool("Get");
        MTDamageMgr.Instance.AddRecordDamageVo(this, debugInfo);
    }

    /// <summary>An active uuid without an entry: a point in the show that bundles can wait for. Its maker removes it again.</summary>
    public static long GetNewUUID(string debugInfo)
    {
        MTDamageMgr.Instance.AddRecordDamageUUID(++s_uuidSeed, debugInfo);
        return s_uuidSeed;
    }

    public void Release()
    {
        TracePool("Release");
        if (pUUID == 0) return;
        MTDamageMgr.Instance.RemoveRecordDamageVo(this);
        pUUID = 0;
    }

    void TracePool(string what)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_VerboseObjectPool))
            BattleLog.Info("对象池Verbose: MTDamageVo {0}: uuid: {1}, dstSMID: {2}", what, pUUID, pDstSMID);
    }

    // ---- Changes ----

    public void SetData(int sourceSMID, int sourceElementID) => (pSourceSMID, pSourceElementID) = (sourceSMID, sourceElementID);

    public MTStatAction AddStatAction()
    {
        _statActionList.Add(new());
        return _statActionList[^1];
    }

    /// <summary>Adds a change for each of the server's numbers; false when there are none.</summary>
    public bool SetDataByDamageNumberList(E_DmgResType sourceResType, IList<damage_number> numbers)
    {
        if (numbers is not { Count: > 0 }) return false;
        bool shielded = numbers.Any(static n => n.ValueType == EDamageValueType.ValueShield && n.Damage != 0);
        foreach (var number in numbers)
        {
            switch (number.ValueType)
            {
                case EDamageValueType.ValueShield:
                    var misc = MTConfig.Instance.pBasicConfig.pMiscInfo;
                    Add(E_Stats.absorbShield, number, misc.pAbsorbShieldHPChangeID, misc.pAbsorbShieldEffectID);
                    break;
                case EDamageValueType.ValuePower:
                    Add(E_Stats.rage, number, MTStatAction.ShowNothing, MTStatAction.ShowNothing);
                    break;
                // A hit that a shield took whole shows the shield alone.
                case EDamageValueType.ValueHp when number.Damage != 0 || !shielded:
                    Add(E_Stats.hp, number, 0, 0);
                    break;
            }
        }
        return true;

        void Add(E_Stats stat, damage_number number, int hpChangeID, int effectID) =>
            AddStatAction().SetData(stat, -number.Damage, sourceResType, number.DamageType, hpChangeID, effectID);
    }

    public void SetAllSuggestHPChangeAndEffectID(E_Stats statType, int hpChangeID, int effectID)
    {
        foreach (var action in _statActionList)
            if (action.pStatType == statType) action.SetSuggestHPChangeAndEffectID(hpChangeID, effectID);
    }

    /// <summary>Cuts HP changes into so many hits; the other changes come with the last hit.</summary>
    public void SetSplitNumber(int hitCount)
    {
        foreach (var action in _statActionList) action.SetSplitNumber(hitCount, action.pStatType == E_Stats.hp);
    }

    // ---- Stats as the server reported them ----

    public MTStatsVo GetSyncStatsVo() => _syncStatsVo ??= new();
    public void SetSyncStatsVo(MTStatsVo statsVo) => GetSyncStatsVo().CopyFrom(statsVo, true);

    public void SetSyncDead(int smID, bool bDead)
    {
        var stats = GetSyncStatsVo();
        stats.SetStatByInt(E_Stats.smID, smID);
        if (bDead) stats.AddSpStat(E_Stats.spDie);
        else stats.RemoveStat(E_Stats.spDie);
    }

    // ---- Questions ----

    MTStatAction First => _statActionList.FirstOrDefault();
    MTStatAction FirstOfHP => _statActionList.Find(static action => action.pStatType == E_Stats.hp);

    public E_Stats GetFirstStatType() => First?.pStatType ?? E_Stats.COUNT;
    public long GetFirstStatVal() => First?.pStatVal ?? 0;
    public E_StatFuncSpecificType GetFirstStatFuncSpecificType() => First?.GetStatFuncSpecificType() ?? E_StatFuncSpecificType.zero;
    public E_DmgResType GetFirstDamageResType() => FirstOfHP?.pSourceResType ?? E_DmgResType.weird;

    public bool IsHasDamage() => FirstOfHP != null;
    public bool IsHasShieldDamage() => _statActionList.Exists(static action => action is { pStatType: E_Stats.absorbShield, pStatVal: not 0 });

    /// <summary>Also when a shield took it whole.</summary>
    public bool IsHasStoneOrSkillDamage() => _statActionList.Exists(static action =>
        action.pSourceResType is E_DmgResType.stone or E_DmgResType.skill
        && action is { pStatType: E_Stats.hp } or { pStatType: E_Stats.absorbShield, pStatVal: < 0 });

    public string GetDebugInfo() =>
        $"{DebugText(pUUID)} 目标:{pDstSMID}({MTMgr.Instance.GetEntityNameBySMID(pDstSMID, "")}), {GetFirstStatType()} {GetFirstStatVal()}";

    internal static string DebugText(long uuid) => $"<color=#{COLOR_STR_DAMAGE_UUID}><{uuid}></color>";
}
