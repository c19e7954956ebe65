namespace Table;

public class TableSeaExerciseCityLevelBonusDao : DaoBase<TableSeaExerciseCityLevelBonus>;

/// <summary>Not in use.</summary>
public class TableSeaExerciseCityLevelBonus
{
    public int id, bonus;
}
