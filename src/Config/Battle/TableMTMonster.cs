namespace Table;

public class TableMTMonsterDao : DaoBase<TableMTMonster>;

/// <summary>The monsters, and how the cards of heroes and monsters show.</summary>
public class TableMTMonster
{
    public int id;
    public string name, remarks;
    [Refers<TableResource>] public int roleImgResID;
    [Refers<TableResource>] public int roleResID;
    public bool isFlipOnSeaBattleUI;
    public float[] roleBattleScale, battleHeroCardScale, battleHeroCardOffset, roleBossShowTimeScale, roleBossShowTimeOffset;
    public float[] roleMultiKillScale;
    [Refers<TableMTElement>] public int elementTypeID;
    [Refers<TableMTMonsterType>] public int monsterType;
    [Refers<TableMTSkillSpeed>] public int skillAngerLimit;
    public bool banAtkRemainNumber;
    [Refers<TableMTSkill>] public string angerSkills;
    [Refers<TableMTPassiveSkill>] public string passiveSkills;
    [Refers<TableResource>] public int summonEffectResID;
    public float summonDelayCreateTime, summonDurTime;
}
