namespace Yunfan.Game;

/// <summary>A buff as the server lists it: its id and its stacks.</summary>
public readonly record struct MTBuffInfo(int pBuffID, int pBuffCount);

/// <summary>
/// The numbers of one unit: as the screen shows them, as the server last said them, or on their way from one to the other.
/// A stat that was never set is absent and reads as 0.
/// </summary>
public sealed class MTStatsVo
{
    readonly long[] _values = new long[(int)E_Stats.COUNT];
    readonly Dictionary<int, MTBuffInfo> _buffDic = [];
    int _presentBits;

    /// <summary>The buffs that the server lists when a running battle is entered again.</summary>
    public IReadOnlyCollection<MTBuffInfo> pBuffs => _buffDic.Values;

    public void Clear()
    {
        _presentBits = 0;
        Array.Clear(_values);
        _buffDic.Clear();
    }

    // ---- Single stats ----

    public bool IsHasStat(E_Stats stat) => (_presentBits >> (int)stat & 1) != 0;
    public bool IsStatZero(E_Stats stat) => IsHasStat(stat) && GetStat(stat) == 0;

    public long GetStat(E_Stats stat) => stat < E_Stats.COUNT && IsHasStat(stat) ? _values[(int)stat] : 0;
    public int GetStatInt(E_Stats stat) => IsHasStat(stat) && IsOfType(stat, E_StatVarType.varInt) ? (int)GetStat(stat) : 0;
    public long GetStatLong(E_Stats stat) => IsHasStat(stat) && IsOfType(stat, E_StatVarType.varLong) ? GetStat(stat) : 0;

    public void SetStatByInt(E_Stats stat, int value)
    {
        if (IsOfType(stat, E_StatVarType.varInt)) SetStatDontCheckVarType(stat, value);
    }

    public void SetStatByLong(E_Stats stat, long value)
    {
        if (IsOfType(stat, E_StatVarType.varLong)) SetStatDontCheckVarType(stat, value);
    }

    /// <summary>A 32-bit stat takes the low bits of the value.</summary>
    public void SetStatDontCheckVarType(E_Stats stat, long value)
    {
        _values[(int)stat] = MTStatsHelper.GetStatVarType(stat) == E_StatVarType.varInt ? (int)value : value;
        AddSpStat(stat);
    }

    public void AddStat(E_Stats stat, long value) => SetStatDontCheckVarType(stat, GetStat(stat) + value);
    public void SubStat(E_Stats stat, long value) => AddStat(stat, -value);
    public void SetStatToZero(E_Stats stat) => SetStatDontCheckVarType(stat, 0);

    public void SetStatByOtherStats(E_Stats thisStat, MTStatsVo other, E_Stats otherStat)
    {
        if (other != null) SetStatDontCheckVarType(thisStat, other.GetStat(otherStat));
    }

    public void AddSpStat(E_Stats stat) => _presentBits |= 1 << (int)stat;
    public void RemoveStat(E_Stats stat) => _presentBits &= ~(1 << (int)stat);

    static bool IsOfType(E_Stats stat, E_StatVarType expected)
    {
        var type = MTStatsHelper.GetStatVarType(stat);
        if (type != expected) BattleLog.Error($"属性：【{stat}】类型【{type}】异常");
        return type == expected;
    }

    // ---- Buffs ----

    public void AddOrRefreshBuff(MTBuffInfo buff)
    {
        if (buff.pBuffID > 0) _buffDic[buff.pBuffID] = buff;
    }

    public void RemoveBuff(int buffID) => _buffDic.Remove(buffID);

    // ---- From the server ----

    public void FullData(fight_body body)
    {
        if (body == null) return;
        SetStatDontCheckVarType(E_Stats.smID, body.Id);
        SetStatDontCheckVarType(E_Stats.configID, body.TemplaeId);
        SetStatDontCheckVarType(E_Stats.maxHP, body.MaxHp);
        SetStatDontCheckVarType(E_Stats.maxRage, body.MaxPower);
        SetStatDontCheckVarType(E_Stats.waitTurn, body.WaitRound);
        SetStatDontCheckVarType(E_Stats.star, body.Star);
        SetStatDontCheckVarType(E_Stats.level, body.Level);
        SetStatDontCheckVarType(E_Stats.atk, body.Att);
        SetStatDontCheckVarType(E_Stats.skillID, body.SkillId);
        SetStatDontCheckVarType(E_Stats.elementID, body.ElementType);
        SetStatDontCheckVarType(E_Stats.hp, body.CurHp);
        SetStatDontCheckVarType(E_Stats.rage, body.CurPower);
    }

    public void FullData(fight_body_attr attr)
    {
        if (attr == null) return;
        SetStatDontCheckVarType(E_Stats.smID, attr.Id);
        SetStatDontCheckVarType(E_Stats.maxHP, attr.MaxHp);
        SetStatDontCheckVarType(E_Stats.hp, attr.CurHp);
        SetStatDontCheckVarType(E_Stats.atk, attr.CurAtt);
        SetStatDontCheckVarType(E_Stats.rage, attr.CurPower);
        SetStatDontCheckVarType(E_Stats.waitTurn, attr.CurAct);
        SetStatDontCheckVarType(E_Stats.absorbShield, attr.CurShield);
    }

    /// <summary>The server counts losses as positive. Shields change only with a whole record of stats.</summary>
    public void AddData(damage_number number)
    {
        if (number?.ValueType == EDamageValueType.ValuePower) SubStat(E_Stats.rage, number.Damage);
        else if (number?.ValueType == EDamageValueType.ValueHp) SubStat(E_Stats.hp, number.Damage);
    }

    // ---- Whole records ----

    public void StatsMerge(MTStatsVo other)
    {
        if (other == null) return;
        foreach (var stat in other.PresentStats())
            if (MTStatsHelper.IsStatAddWhenMerge(stat)) AddStat(stat, other.GetStat(stat));
    }

    /// <summary>Takes over the other record's values and buffs, but not its markers.</summary>
    public void CopyFrom(MTStatsVo other, bool bClear)
    {
        if (other == null || other == this) return;
        if (bClear) Clear();
        foreach (var stat in other.PresentStats()) SetStatDontCheckVarType(stat, other.GetStat(stat));
        foreach (var buff in other.pBuffs) AddOrRefreshBuff(buff);
    }

    IEnumerable<E_Stats> PresentStats()
    {
        for (E_Stats stat = 0; stat < E_Stats.COUNT; stat++)
            if (IsHasStat(stat)) yield return stat;
    }

    public string GetDebugInfo() => string.Concat(PresentStats().OrderBy(MTStatsHelper.GetStatVarType).Select(stat => $"{stat}: {GetStat(stat)}, "));
}
