using System.Numerics;

namespace Yunfan.Game;

/// <summary>A monster's row. Heroes have one too: it places their figures on cards and banners.</summary>
public sealed class MTMonsterConfigVo(TableMTMonster row)
{
    public TableMTMonster pTableData => row;
    public int pMonsterID => row.id;
    public string pMonsterName => row.name;
    public int pRoleResID => row.roleResID;
    public int pRoleImgResID => row.roleImgResID;
    public int pElementTypeID => row.elementTypeID;
    public bool pBanAtkRemainTurnNumber => row.banAtkRemainNumber;
    public int pSummonEffectResID => row.summonEffectResID;
    public float pSummonDelayCreateTime => row.summonDelayCreateTime;
    public float pSummonDurTime => row.summonDurTime;

    public Vector3 pRoleBattleScale => VectorOf(row.roleBattleScale);
    public Vector3 pBattleHeroCardScale => VectorOf(row.battleHeroCardScale);
    public Vector3 pBattleHeroCardOffset => VectorOf(row.battleHeroCardOffset);
    public Vector3 pRoleBossShowTimeScale => VectorOf(row.roleBossShowTimeScale);
    public Vector3 pRoleBossShowTimeOffset => VectorOf(row.roleBossShowTimeOffset);
    public Vector3 pRoleMultiKillTimeScale => VectorOf(row.roleMultiKillScale);

    public MTMonsterTypeConfigVo pMonsterTypeConfigVo { get; } = MTConfig.Instance.GetMonsterTypeConfig(row.monsterType);
    public List<int> pMainSkillList { get; } = ListText.Ints(row.angerSkills);
    public List<int> pPassiveSkillList { get; } = ListText.Ints(row.passiveSkills);

    public int GetFeetHaloResID(int elementID) => pMonsterTypeConfigVo.GetFeetHaloResID(elementID);
    public string GetRoundInfo() => pMonsterTypeConfigVo.pRoundInfo;
    public int GetRoundInfoPriority() => pMonsterTypeConfigVo.pRoundInfoPriority;

    internal static Vector3 VectorOf(float[] numbers) => numbers is [var x, var y, var z] ? new(x, y, z) : Vector3.One;
}

/// <summary>Ordinary, strong or boss: its card, its halo and its entrance.</summary>
public sealed class MTMonsterTypeConfigVo(TableMTMonsterType row)
{
    public int monsterTypeID => row.id;
    public int pMonsterCardResID => row.monsterCardResID;
    public bool pEnableRageBar => row.enableRageBar;
    public E_MonsterShowTimeType pShowTimeType => (E_MonsterShowTimeType)row.showTimeType;
    public float pShowTimeCreateRoleDelayTime => row.showTimeCreateRoleDelayTime;
    public float pShowTimeUIDelayTime => row.showTimeUIDelayTime;
    public Vector3 pFeetHaloScale => MTMonsterConfigVo.VectorOf(row.feetHaloScale);
    public Vector3 pBossShowTimeFeetHaloScale => MTMonsterConfigVo.VectorOf(row.bossShowTimeFeetHaloScale);

    /// <summary>The banner of a wave: {0} is its number and {1} the number of waves. The monster of the highest priority gives it.</summary>
    public string pRoundInfo => row.roundInfo ?? "";
    public int pRoundInfoPriority => row.roundInfoPriority;

    public int GetFeetHaloResID(int elementID) => OfElement(row.feetHaloResIDList, elementID);
    public int GetBossShowTimeFeetHaloResID(int elementID) => OfElement(row.bossShowTimeFeetHaloResIDList, elementID);
    public int GetBossShowTimeEffectResID(int elementID) => OfElement(row.bossShowTimeEffectResIDList, elementID);

    static int OfElement(int[] resIDs, int elementID) => resIDs?.ElementAtOrDefault(elementID - 1) ?? 0;
}
