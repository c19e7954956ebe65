namespace Table;

public class TableSeaExerciseDao : DaoBase<TableSeaExercise>;

public class TableSeaExercise
{
    public int id, lockLv;
    public string awardList;
    public int seaTime, isFightCount, shipIcon, consumeId, consumeNum;
}
