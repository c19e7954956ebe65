namespace Table;

public class TableSeaExerciseCityLevelBonusDao : DaoBase<TableSeaExerciseCityLevelBonus>;

public class TableSeaExerciseCityLevelBonus
{
    public int id, bonus;
}
