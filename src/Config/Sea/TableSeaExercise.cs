namespace Table;

public class TableSeaExerciseDao : DaoBase<TableSeaExercise>;

/// <summary>Not in use.</summary>
public class TableSeaExercise
{
    public int id, lockLv;
    public string awardList;
    public int seaTime, isFightCount, shipIcon, consumeId, consumeNum;
}
