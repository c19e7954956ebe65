namespace Table;

public class TablePersonalBossDao : DaoBase<TablePersonalBoss>;

/// <summary>Stages of the personal-boss challenge.</summary>
[SharedKey]
public class TablePersonalBoss
{
    public int Id;
    [Refers<TableMTNewDungeon>] public int dungeonID;
    public int scoreLvId, roundNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewards;
    public int needCityLevel, needGrade, needClimbNum;
    [Refers<TableBossPersonCamp>] public int campId;
    public bool isShow;
    public int EquipColor, EquipStar;
}
