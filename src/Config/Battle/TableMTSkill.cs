namespace Table;

public class TableMTSkillDao : DaoBase<TableMTSkill>;

/// <summary>Active skills, a row for each level.</summary>
public class TableMTSkill
{
    public int id;
    public string name2, name3, name;
    public int iconID, skillMaxLv, skillType, skillRank, skillBgId;
    public string skillNameColor, desc, LevelDesc, SkillAttackType;
    public int[] AttackTypeTagBgID;
    public string UnLockTip, skillExplain;
    public int skillAttackType;
    public bool isConsumeRage;
    public string castLimit, limitTip;
    public int castType;
    public string castTargetType, castStoneRangeType;
    public int castSwitchColor;
    public string castStoneConvert;
    [Refers<TableMTBullet>] public int castDestroyStoneSuckHPBulletID;
    public string castCenterOffset;
    [Refers<TableResource>(@"\d{6}")] public string castResID;
    [Refers<TableMTSkill>] public string subSkillList;
    public string genSPItemAsMagicBulletBeginElementIDList;
    public float destroyStoneSkillTime;
    public int selfAnimID;
    [InConfig("Effect")] public string selfEffectIDList;
    public int damageMagicSplitType;
    public bool damageMagicLoopType;
    public int damageMagicExtendMode, damageMagicExtendNum;
    public string damageMagicTimeAfter;
    [Refers<TableMTMagic>] public string damageMagicIDList;
    public string damageBulletBeginType;
    public int damageBulletSplitType;
    public bool damageBulletLoopType;
    public int damageBulletExtendMode, damageBulletExtendNum;
    public string damageBulletTimeAfter;
    [Refers<TableMTBullet>] public string damageBulletIDList;
    [Refers<TableMTMagic>] public int antiMagicID;
    [Refers<TableMTMagic>] public int healMagicID;
    [Refers<TableMTBullet>] public int suckHPBulletID;
    [Refers<TableMTBullet>] public int suckRageBulletID;
    public string suckElementList, paint;
    public int selfAnimIDMonster;
    [InConfig("Effect")] public string selfEffectIDListMonster;
    public int damageMagicSplitTypeMonster;
    public bool damageMagicLoopTypeMonster;
    public int damageMagicExtendModeMonster, damageMagicExtendNumMonster;
    public string damageMagicTimeAfterMonster;
    [Refers<TableMTMagic>] public string damageMagicIDListMonster;
    public string damageBulletBeginTypeMonster;
    public int damageBulletSplitTypeMonster;
    public bool damageBulletLoopTypeMonster;
    public int damageBulletExtendModeMonster, damageBulletExtendNumMonster;
    public string damageBulletTimeAfterMonster;
    [Refers<TableMTBullet>] public string damageBulletListMonster;
    [Refers<TableMTMagic>] public int antiMagicIDMonster;
    [Refers<TableMTMagic>] public int healMagicIDMonster;
    [Refers<TableMTBullet>] public int suckHPBulletIDMonster;
    [Refers<TableMTBullet>] public int suckRageBulletIDMonster;
    public string suckElementListMonster, paintMonster;
}
