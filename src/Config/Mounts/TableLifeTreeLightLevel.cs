namespace Table;

public class TableLifeTreeLightLevelDao : DaoBase<TableLifeTreeLightLevel>;

/// <summary>The life tree's light by light level.</summary>
public class TableLifeTreeLightLevel
{
    public int id;
    public float Attack, Hp, AttackRate, HpRate;
    [Needed, Refers<TableItems>(KeysIn.First)] public int[] needItem;
    public int needFruitLevel;
}
