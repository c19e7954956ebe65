namespace Table;

public class TablePersonSkillLevelDao : DaoBase<TablePersonSkillLevel>;

/// <summary>Skills a hero has at each star.</summary>
public class TablePersonSkillLevel
{
    public int id, star, mTskillId, passiveSkillId;
}
