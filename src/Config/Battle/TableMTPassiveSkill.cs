namespace Table;

public class TableMTPassiveSkillDao : DaoBase<TableMTPassiveSkill>;

/// <summary>Skills that are always on.</summary>
public class TableMTPassiveSkill
{
    public int id;
    public string name, desc;
    public int skillLv, skillMaxLv, iconID, skillSubType;
    public string triggerTypeList, triggerChanceList;
    public int triggerMaxTimes, targetEffectPriority;
    public string targetTypeList;
    public int targetNum, atkBonus;
    public string transformEffect, transformEffectResIDList;
    public int copyEffect;
    public string hpChangeIDList;
    public int heroAnimID;
    [InConfig("HPChange")] public int effectTargetHPChangeID;
    [InConfig("Effect")] public int effectTargetEffectID;
    public bool effectTargetTriggerIsHitted;
}
