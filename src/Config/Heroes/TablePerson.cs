namespace Table;

public class TablePersonDao : DaoBase<TablePerson>;

/// <summary>The heroes.</summary>
public class TablePerson
{
    public int id;
    public string personName;
    [Refers<TableItems>] public int ItemTabId;
    public string desc;
    public int personType, personRank, personAptitude, level, LifeTreeMaxLevel, starNum, maxStar;
    public bool IsPersonAtlas, IsCanAtlas;
    [Needed] public int[] canActiveStar;
    [Refers<TableResource>] public int modelResID;
    public float tinyRoleScale;
    [Refers<TableResource>] public int modelBigResID;
    public float bigRoleScale;
    public string bigRolePos;
    public int iconId;
    public int initLv, hp, attack;
    public float PerLevelAttack, PerLevelHp;
    public int hpMulti, growth;
    public float bonus;
    [Refers<TableMTSkill>(@"(?<=-)\d+")] public string personSkill;
    [Refers<TablePersonStyle>] public int personStyleType;
    [Refers<TablePersonStyle>] public string personStyleDesc;
    [Refers<TableStoryDialog>] public int[] personUIShowTimeStoryIDRandomList;
    public string newPersonDesc;
}
