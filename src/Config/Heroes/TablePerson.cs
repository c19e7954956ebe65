namespace Table;

public class TablePersonDao : DaoBase<TablePerson>;

/// <summary>Hero templates.</summary>
public class TablePerson
{
    public int id;
    public string personName;
    public int ItemTabId;
    public string desc;
    public int personType, personRank, personAptitude, level, LifeTreeMaxLevel, starNum, maxStar;
    public bool IsPersonAtlas, IsCanAtlas;
    public int[] canActiveStar;
    public int modelResID;
    public float tinyRoleScale;
    public int modelBigResID;
    public float bigRoleScale;
    public string bigRolePos;
    public int iconId, initLv, hp, attack;
    public float PerLevelAttack, PerLevelHp;
    public int hpMulti, growth;
    public float bonus;
    public string personSkill;
    public int personStyleType;
    public string personStyleDesc;
    public int[] personUIShowTimeStoryIDRandomList;
    public string newPersonDesc;
}
