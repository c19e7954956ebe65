namespace Table;

public class TableMTMonsterTypeDao : DaoBase<TableMTMonsterType>;

/// <summary>Ordinary monsters, strong ones and bosses: halos, bars and entrances.</summary>
public class TableMTMonsterType
{
    public int id;
    public string name;
    [Refers<TableResource>] public int monsterCardResID;
    [Refers<TableResource>] public int[] feetHaloResIDList;
    public float[] feetHaloScale;
    public int showTimeType;
    public float showTimeCreateRoleDelayTime, showTimeUIDelayTime;
    [Refers<TableResource>] public int[] bossShowTimeFeetHaloResIDList;
    public float[] bossShowTimeFeetHaloScale;
    [Refers<TableResource>] public int[] bossShowTimeEffectResIDList;
    public bool enableRageBar;
    public string roundInfo;
    public int roundInfoPriority, dungeonPlotIcon;
}
