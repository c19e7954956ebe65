namespace Table;

public class TableMTMonsterDao : DaoBase<TableMTMonster>;

/// <summary>One row per monster.</summary>
public class TableMTMonster
{
    public int id;
    public string name, remarks;
    public int roleImgResID, roleResID;
    public bool isFlipOnSeaBattleUI;
    public float[] roleBattleScale, battleHeroCardScale, battleHeroCardOffset, roleBossShowTimeScale, roleBossShowTimeOffset;
    public float[] roleMultiKillScale;
    public int elementTypeID, monsterType, skillAngerLimit;
    public bool banAtkRemainNumber;
    public string angerSkills, passiveSkills;
    public int summonEffectResID;
    public float summonDelayCreateTime, summonDurTime;
}
