namespace Table;

public class TableChapterDao : DaoBase<TableChapter>;

/// <summary>Not in use.</summary>
public class TableChapter
{
    public int id;
    public string chapterName;
    public int stage;
    public string GuanKaName;
    public int RecommandStrength;
    public string bossNameList, bossLevelList, bossTypeList, bossRankList, bossRoleIDList;
    public int needCityLevel;
    public long consumeCoin;
    public string ChallengeReward, bossIconIDList;
    public int TwoStarNum, ThreeStarNum, rowNum, columnNum;
    public string bossAtkIntervalList, bossAtkNormalDamage, bossAtkRatioDamage, bossMaxBloodClassic, bossMaxBloodBlade;
    public string bossSkillListList;
    public int initElementNum;
    public string initElementParam, elementGenerateParam, coinreward, Expreward;
}
