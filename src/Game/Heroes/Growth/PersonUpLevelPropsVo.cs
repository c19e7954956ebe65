namespace Yunfan.Game;

/// <summary>What a hero level opens: skill positions, and the level of the skill in each.</summary>
public class PersonUpLevelPropsVo
{
    public TablePersonUpLevelProps tableData;
    public bool isNeedSummount;
    public readonly Dictionary<int, bool> posIsOpenDic = [];
    public readonly Dictionary<int, int> skillPosCurLevelDic = [], skillPosMaxLevelDic = [];

    public void FullData(TablePersonUpLevelProps row)
    {
        tableData = row;
        isNeedSummount = row.isNeedSummount;
        foreach (var pos in (row.openSkillPos ?? "").Split('|'))
            if (int.TryParse(pos, out int open)) posIsOpenDic[open] = true;
        foreach (var (pos, level) in StrParser.ParseListToIntInt(row.skillPosCurLevel)) skillPosCurLevelDic[pos] = level;
        foreach (var (pos, level) in StrParser.ParseListToIntInt(row.skillPosMaxLevel)) skillPosMaxLevelDic[pos] = level;
    }

    public bool GetSkillPosIsOpen(int pos) => posIsOpenDic.ContainsKey(pos);

    /// <summary>-1, and a note in the log, for a position that the level doesn't know.</summary>
    public int GetCurLevelByPos(int pos) => LevelOf(skillPosCurLevelDic, pos, "勇士升级表等级:{0}中找不到技能槽位{1}当前等级");

    /// <inheritdoc cref="GetCurLevelByPos"/>
    public int GetMaxLevelByPos(int pos) => LevelOf(skillPosMaxLevelDic, pos, "勇士升级表等级:{0}中找不到技能槽位{1}最高等级");

    int LevelOf(Dictionary<int, int> levels, int pos, string missing)
    {
        if (levels.TryGetValue(pos, out int level)) return level;
        ZOLogger.LogError(E_ZOLogType.Person, missing, tableData?.level, pos);
        return -1;
    }
}
