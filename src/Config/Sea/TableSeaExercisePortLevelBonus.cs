namespace Table;

public class TableSeaExercisePortLevelBonusDao : DaoBase<TableSeaExercisePortLevelBonus>;

/// <summary>Not in use.</summary>
public class TableSeaExercisePortLevelBonus
{
    public int id, bonus;
}
