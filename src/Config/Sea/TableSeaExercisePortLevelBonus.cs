namespace Table;

public class TableSeaExercisePortLevelBonusDao : DaoBase<TableSeaExercisePortLevelBonus>;

public class TableSeaExercisePortLevelBonus
{
    public int id, bonus;
}
