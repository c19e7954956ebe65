namespace Yunfan.Game;

/// <summary>A passive skill that a unit owns, with those of the same sub type that add to its chance.</summary>
public sealed class MTPassiveSkillVo
{
    const int Certain = 10000;

    readonly HashSet<MTPassiveSkillVo> _samePassiveSkillSet = [];

    public long pCasterUUID { get; private set; }
    public MTPassiveSkillConfigVo pConfig { get; private set; }

    /// <summary>False when there is no such skill.</summary>
    public bool FullData(long casterUUID, int effectID)
    {
        (pCasterUUID, pConfig) = (casterUUID, MTConfig.Instance.GetPassiveSkillConfig(effectID));
        ClearSkillCombine();
        return pConfig != null;
    }

    public bool IsContainTriggerType(E_PassiveSkillTriggerType type) => pConfig.pTriggerConfigList.Exists(trigger => trigger.pTriggerType == type);

    public void AddSkillCombine(MTPassiveSkillVo other)
    {
        if (other.pConfig.pSkillSubType == pConfig.pSkillSubType) _samePassiveSkillSet.Add(other);
    }

    public void ClearSkillCombine() => _samePassiveSkillSet.Clear();
    public int GetSameSkilCombineExtraChance(int index) => _samePassiveSkillSet.Sum(skill => skill.pConfig.GetChanceByIndex(index));

    /// <summary>The levels that a special gem gains when it is used. It draws until the first miss; every success gives the same.</summary>
    public int DoEffect_specItemLevelUp(RandomHelper rdmHelper, E_Stone_Effect spType)
    {
        int levels = 0;
        for (int index = 0; index < pConfig.pTriggerMaxTimes; index++)
        {
            if (rdmHelper.RangeInt(0, Certain) >= pConfig.GetChanceByIndex(index) + GetSameSkilCombineExtraChance(index)) break;
            foreach (var trigger in pConfig.pTriggerConfigList) levels = Math.Max(levels, trigger.GetSpecItemLevelUp(spType));
        }
        return levels;
    }
}

public readonly record struct MTPassiveSkillTriggerEventInfo(
    long pCasterUUID, MTPassiveSkillConfigVo pPassiveSkillConfigVo, int pHeroTurn, int pMonsterTurn, int pMatchIndex, int pTriggerIndex);

/// <summary>The gems that one firing turns into others: those that stay on the board, and those that are being cleared.</summary>
public sealed class MTPassiveSkillTransformVo
{
    readonly Dictionary<(E_PlatePosType Type, CellPos Pos), MTStoneDataVo> _stoneTransformDic = [];

    public MTPassiveSkillVo pEffectVo { get; set; }
    public int pEffectTriggerTimeIndex { get; set; }

    public void AddStoneTransform(E_PlatePosType posType, CellPos pos, MTCellInfo dstCellInfo) =>
        _stoneTransformDic[(posType, pos)] = new(pos, dstCellInfo);

    public void RemoveStoneTransform(E_PlatePosType posType, CellPos pos) => _stoneTransformDic.Remove((posType, pos));

    public MTStoneDataVo? GetStoneTransform(E_PlatePosType posType, CellPos pos) =>
        _stoneTransformDic.TryGetValue((posType, pos), out var stone) ? stone : null;

    public List<MTStoneDataVo> GetStoneTransformList(E_PlatePosType posType) =>
        [.. _stoneTransformDic.Where(entry => entry.Key.Type == posType).Select(entry => entry.Value)];

    public void Clear()
    {
        _stoneTransformDic.Clear();
        pEffectVo = null;
    }

    public void CopyFrom(MTPassiveSkillTransformVo other)
    {
        Clear();
        foreach (var (place, stone) in other._stoneTransformDic) _stoneTransformDic[place] = stone;
        pEffectVo = other.pEffectVo;
    }
}

/// <summary>The gems that one firing clears, each once.</summary>
public sealed class MTPassiveSkillMultipleClearVo
{
    public List<MTStoneDataVo> pStoneList { get; } = [];
    public MTPassiveSkillVo pEffectVo { get; set; }
    public int pEffectTriggerTimeIndex { get; set; }
    public int pMultiClearIndex { get; set; }

    public void AddStone(CellPos pos, MTCellInfo dstCellInfo)
    {
        if (GetStoneDataByPos(pos) == null) pStoneList.Add(new(pos, dstCellInfo));
    }

    public MTStoneDataVo? GetStoneDataByPos(CellPos pos) =>
        pStoneList.FindIndex(stone => stone.pPos == pos) is >= 0 and var at ? pStoneList[at] : null;
}
