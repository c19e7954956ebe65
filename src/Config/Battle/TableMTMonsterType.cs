namespace Table;

public class TableMTMonsterTypeDao : DaoBase<TableMTMonsterType>;

/// <summary>One row per monster type.</summary>
public class TableMTMonsterType
{
    public int id;
    public string name;
    public int monsterCardResID;
    public int[] feetHaloResIDList;
    public float[] feetHaloScale;
    public int showTimeType;
    public float showTimeCreateRoleDelayTime, showTimeUIDelayTime;
    public int[] bossShowTimeFeetHaloResIDList;
    public float[] bossShowTimeFeetHaloScale;
    public int[] bossShowTimeEffectResIDList;
    public bool enableRageBar;
    public string roundInfo;
    public int roundInfoPriority, dungeonPlotIcon;
}
