namespace Table;

public class TableBattleEffectDao : DaoBase<TableBattleEffect>;

/// <summary>Not in use.</summary>
public class TableBattleEffect
{
    public int id, resID;
    public float[] offset, rotation;
}
