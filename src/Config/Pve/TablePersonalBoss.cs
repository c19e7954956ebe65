namespace Table;

public class TablePersonalBossDao : DaoBase<TablePersonalBoss>;

/// <summary>Stages of the personal-boss challenge.</summary>
[SharedKey]
public class TablePersonalBoss
{
    public int Id, dungeonID, scoreLvId, roundNum;
    public string rewards;
    public int needCityLevel, needGrade, needClimbNum, campId;
    public bool isShow;
    public int EquipColor, EquipStar;
}
