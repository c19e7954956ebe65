namespace Yunfan.Game;

// The skills of heroes and monsters as pages list them.
public partial class PersonConfig
{
    readonly Dictionary<int, PersonSkillConfigVo> _personSkillConfigDic = [];
    readonly Dictionary<int, int> _skillPosOpenLevelDic = [];

    void InitSkills()
    {
        _personSkillConfigDic.Clear();
        foreach (var row in TableDataManager.GetAll<TableMTSkill>().Where(static row => row.id >= 1))
            if (!_personSkillConfigDic.TryAdd(row.id, new(row))) ZOLogger.LogError(E_ZOLogType.Person, "技能id【{0}】重复", row.id);
        // What monsters are born with has a table of its own, and is listed with their other skills.
        foreach (var row in TableDataManager.GetAll<TableMTPassiveSkill>())
            _personSkillConfigDic.TryAdd(row.id, new(new()
            {
                id = row.id, name = row.name, desc = row.desc, iconID = row.iconID, skillType = (int)E_SkillType.Passive, skillBgId = 1,
            }));
        _skillPosOpenLevelDic.Clear();
        foreach (var row in TableDataManager.GetAll<TablePersonUpLevelProps>())
            foreach (int place in HeroRules.OpenPlaces(row)) _skillPosOpenLevelDic.TryAdd(place, row.level);
    }

    public PersonSkillConfigVo GetPersonSkillConfig(int skillId) => _personSkillConfigDic.GetValueOrDefault(skillId);

    /// <summary>-1, and a note in the log, for a place that no level opens.</summary>
    public int GetSkillPosOpenLevel(int pos)
    {
        if (_skillPosOpenLevelDic.TryGetValue(pos, out int level)) return level;
        ZOLogger.LogError(E_ZOLogType.Person, "技能位置：{0}  开启等级 找不到", pos);
        return -1;
    }

    /// <summary>All skills of a hero at a level, also those that he has not learnt yet.</summary>
    public List<PersonSkillClientVo> GetPersonSkills(TablePerson hero, int level)
    {
        var skills = HeroRules.Skills(hero, level);
        if (skills.Count == 0) ZOLogger.LogWarning(E_ZOLogType.Person, "勇士表没有配置技能   name:{0}", hero.personName);
        return skills.ConvertAll<PersonSkillClientVo>(s => new(GetPersonSkillConfig(s.Id), s.Level, s.MaxLevel, s.IsOpen, OpenLevel(s)));

        int OpenLevel(HeroSkill skill) => GetSkillPosOpenLevel(skill.Place);
    }

    /// <summary>The skills of a unit in battle. An enemy that is no hero has only the one that the unit names.</summary>
    public List<PersonSkillClientVo> GetPersonSkillConfigVoByTempIdAndStar(int tempId, int star, int level, int skillId, E_EntityType type)
    {
        var hero = TableDataManager.GetById<TablePerson>(tempId, false);
        return type switch
        {
            E_EntityType.enemy when star < 1 || hero == null => [new(GetPersonSkillConfig(skillId))],
            E_EntityType.enemy or E_EntityType.hero when hero != null => GetPersonSkills(hero, level),
            _ => [],
        };
    }

    public List<PersonSkillClientVo> GetMonsterSkillVo(int monsterId)
    {
        var monster = TableDataManager.GetById<TableMTMonster>(monsterId, false);
        List<PersonSkillClientVo> skills =
        [
            .. from id in StrParser.parseIntListWithToken($"{monster?.angerSkills}|{monster?.passiveSkills}", '|', 0)
               let skill = GetPersonSkillConfig(id)
               where skill != null
               select new PersonSkillClientVo(skill, skillIsOpen: true),
        ];
        if (skills.Count == 0) ZOLogger.LogError(E_ZOLogType.MT, "MTMonster表   怪物id：{0}       未配置技能！！！", monsterId);
        return skills;
    }
}
