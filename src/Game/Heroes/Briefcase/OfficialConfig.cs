namespace Yunfan.Game;

/// <summary>A level of the briefcases of one rank.</summary>
public record OfficialLevelPropsVo(TableOfficialUpLevelProps tableData)
{
    public E_UpStarType upStarType => tableData.UpStarType == 1 ? E_UpStarType.MaxStar : E_UpStarType.Normal;

    /// <summary>The experience from this level to the next.</summary>
    public int rankLevelMaxExp => tableData.rankStarMaxExp;
}

/// <summary>A skill of a manual at one level.</summary>
public record ManualSkillVo(TableOfficialManulSkill tableSkillData)
{
    public string Title => StrParser.Unescape($"【{tableSkillData.manualSkillName}Lv.{tableSkillData.manualSkillLevel}】");
    public string Description => StrParser.Unescape(tableSkillData.manualSkillDesc);

    /// <summary>The titles with their descriptions. The table ends each description with a line break, which the last one does not need.</summary>
    public static string Describe(List<ManualSkillVo> skills) =>
        string.Concat(skills.Select(static skill => skill.Title + skill.Description)).TrimEnd();
}

/// <summary>The levels of briefcases, and the skills and recast prices of manuals.</summary>
public class OfficialConfig : Proxy<OfficialConfig>
{
    readonly Dictionary<(int Rank, int Level), OfficialLevelPropsVo> _upLevelPropDic = [];
    readonly Dictionary<int, int> _officialMaxStarDic = [];
    readonly Dictionary<(int Rank, int Manuals), int> _officialneedLvLockDic = [];
    readonly Dictionary<(int Skill, int Level), ManualSkillVo> _manualSkillDic = [];

    public override void OnInit()
    {
        foreach (var row in TableDataManager.GetAll<TableOfficialUpLevelProps>().OrderBy(static row => row.level))
        {
            _upLevelPropDic[(row.rank, row.level)] = new(row);
            _officialMaxStarDic[row.rank] = row.level;
            _officialneedLvLockDic.TryAdd((row.rank, row.ManualNum), row.level);
        }
        foreach (var row in TableDataManager.GetAll<TableOfficialManulSkill>())
            _manualSkillDic.TryAdd((row.manualSkillId, row.manualSkillLevel), new(row));
    }

    public OfficialLevelPropsVo GetOfficialUpLevelPropsVo(int officialRank, int level) => _upLevelPropDic.GetValueOrDefault((officialRank, level));

    public int GetEquipMaxStarByRank(int rank) => _officialMaxStarDic.GetValueOrDefault(rank);

    /// <summary>How many manuals a briefcase of this rank holds at its top level.</summary>
    public int GetMaxManualNum(int officialRank) =>
        GetOfficialUpLevelPropsVo(officialRank, GetEquipMaxStarByRank(officialRank))?.tableData.ManualNum ?? 0;

    /// <summary>The lowest level that holds so many manuals; 0 when none does.</summary>
    public int GetOffNeedLvLock(int officialRank, int manualNum) => _officialneedLvLockDic.GetValueOrDefault((officialRank, manualNum));

    /// <summary>The price of recasting a manual of this rank.</summary>
    public (int Item, long Count) GetManualRecastNum(int rank) => BriefcaseRules.RecastCost(rank);

    public ManualSkillVo GetManualSkillVo(int skillId, int skillLevel)
    {
        if (_manualSkillDic.TryGetValue((skillId, skillLevel), out var skill)) return skill;
        ZOLogger.LogError(E_ZOLogType.Official, "服务器传过来的手册技能id ：{0}     手册等级：{1}   客户端表 OfficialManulSkill 找不到！！！", skillId, skillLevel);
        return null;
    }
}
