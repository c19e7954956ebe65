namespace Table;

public class TableMTElementEffectDao : DaoBase<TableMTElementEffect>;

/// <summary>Timed effects that board buffs put on stones.</summary>
public class TableMTElementEffect
{
    public int id;
    public float totalTime;
    public bool isPlayAnimWhenShow;
    [InConfig("Effect")] public string bornEffectID;
    [InConfig("Effect")] public string runningEffectID;
}
