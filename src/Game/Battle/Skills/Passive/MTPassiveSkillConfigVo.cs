using static Yunfan.Game.CellLists;
using static Yunfan.Rules.ListText;

namespace Yunfan.Game;

/// <summary>A skill that fires by itself. The server decides every firing; the client knows its words and its looks.</summary>
public sealed class MTPassiveSkillConfigVo(TableMTPassiveSkill row)
{
    readonly List<int> _chanceList = Ints(row.triggerChanceList), _hpChangeIDList = Ints(row.hpChangeIDList);
    readonly List<int> _transformEffectResIDList = Ints(row.transformEffectResIDList);

    public int pID => row.id;
    public string pName => row.name;
    public string pDesc => row.desc;
    /// <summary>Skills of one sub type above 0 combine.</summary>
    public int pSkillSubType => row.skillSubType;
    public int pTriggerMaxTimes => row.triggerMaxTimes;
    public int pTargetEffectPriority => row.targetEffectPriority;
    public int pTargetNum => row.targetNum;
    public int pAtkBonus => row.atkBonus;
    public bool pCopyEffect => row.copyEffect > 0;
    public int pHeroAnimID => row.heroAnimID;
    public int pEffectTargetHPChangeID => row.effectTargetHPChangeID;
    public int pEffectTargetEffectID => row.effectTargetEffectID;
    public bool pEffectTargetTriggerIsHitted => row.effectTargetTriggerIsHitted;

    public List<MTPassiveSkillTriggerConfigVo> pTriggerConfigList { get; } = [.. IntGroups(row.triggerTypeList).Select(group => Trigger(row, group))];
    public List<E_PassiveSkillTargetType> pTargetList { get; } = Ints(row.targetTypeList).ConvertAll(type => (E_PassiveSkillTargetType)type);
    public List<(int, int)> pTransformEffectList { get; } = Pairs(Ints(row.transformEffect));

    static MTPassiveSkillTriggerConfigVo Trigger(TableMTPassiveSkill row, List<int> group) => new(row.id, group);

    /// <summary>The chance of a firing in ten-thousandths; beyond the list its last entry holds.</summary>
    public int GetChanceByIndex(int index) => _chanceList.Clamped(index < 0 ? int.MaxValue : index);
    public int GetTransformEffectResIDByElementID(int elementID) => _transformEffectResIDList.ElementAtOrDefault(elementID - 1);
    public int GetHPChangeIDByTriggerIndex(int triggerIndex) => _hpChangeIDList.Clamped(triggerIndex < _hpChangeIDList.Count ? triggerIndex : 0);
}

/// <summary>One occasion on which a passive skill may fire. Without parameters it holds for every occasion of its type.</summary>
public sealed class MTPassiveSkillTriggerConfigVo
{
    readonly Dictionary<E_Stone_Effect, int> _specItemLevelUpDic = [];

    public E_PassiveSkillTriggerType pTriggerType { get; }
    public List<(int Kind, int Color)> pElementTypeList { get; } = [];
    public List<DamageType> pDamageList { get; } = [];

    /// <param name="configDataList">The trigger's type, then its parameters.</param>
    public MTPassiveSkillTriggerConfigVo(int skillID, List<int> configDataList)
    {
        pTriggerType = (E_PassiveSkillTriggerType)configDataList[0];
        var parameters = configDataList[1..];
        if (IsAboutStones) pElementTypeList = Pairs(parameters);
        else if (pTriggerType == E_PassiveSkillTriggerType.hitted) pDamageList = parameters.ConvertAll(type => (DamageType)type);
        else if (pTriggerType == E_PassiveSkillTriggerType.useSpecItemLevelUp)
            foreach (var (kind, amount) in Pairs(parameters))
                if (!_specItemLevelUpDic.TryAdd((E_Stone_Effect)kind, amount))
                    BattleLog.Error($"被动技能 MTPassiveSkill表, 被动技能【{skillID}】触发类型【{pTriggerType}】参数指定道具【{kind}】配置重复");
    }

    bool IsAboutStones => pTriggerType is (>= E_PassiveSkillTriggerType.PLATE_BEGIN and < E_PassiveSkillTriggerType.PLATE_END)
        or E_PassiveSkillTriggerType.staticAtkDmgBonus;

    bool IsEmptyCondition => pElementTypeList.Count + pDamageList.Count + _specItemLevelUpDic.Count == 0;

    public int GetSpecItemLevelUp(E_Stone_Effect spType) => _specItemLevelUpDic.GetValueOrDefault(spType);

    public bool IsValid(E_PassiveSkillTriggerType triggerType, MTStoneDataVo? mainTriggerStone, DamageType dmgType)
    {
        if (triggerType != pTriggerType) return false;
        if (IsEmptyCondition) return true;
        if (triggerType == E_PassiveSkillTriggerType.hitted) return pDamageList.Contains(dmgType);
        if (mainTriggerStone?.pCellInfo is not { } stone) return false;
        if (IsAboutStones) return pElementTypeList.Exists(filter => MTConfig.IsStoneValid(filter, stone));
        return stone.pElementID > 0 && GetSpecItemLevelUp(stone.pSpecialType) > 0;
    }
}
