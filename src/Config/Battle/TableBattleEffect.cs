namespace Table;

public class TableBattleEffectDao : DaoBase<TableBattleEffect>;

public class TableBattleEffect
{
    public int id, resID;
    public float[] offset, rotation;
}
