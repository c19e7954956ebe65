namespace Table;

public class TableLifeTreeLightFruitLevelDao : DaoBase<TableLifeTreeLightFruitLevel>;

/// <summary>The life fruit by fruit level (the number of fruits used).</summary>
public class TableLifeTreeLightFruitLevel
{
    public int id;
    public float Attack, Hp;
    [Needed, Refers<TableItems>(KeysIn.First)] public int[] needItem;
    public int LightLevelLimit;
}
