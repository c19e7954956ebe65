namespace Table;

public class TablePersonUpStarPropsDao : DaoBase<TablePersonUpStarProps>;

/// <summary>What each star costs and adds.</summary>
public class TablePersonUpStarProps
{
    public int star;
    public static readonly List<int> AttackRateIndex = [2, 3, 4, 5];
    [Columns(1, 3, 5, 7)] public int[] AttackRate = new int[4];
    public int GetAttackRate(int key) => AttackRateIndex.Pick(AttackRate, key);
    public static readonly List<int> HpRateIndex = [2, 3, 4, 5];
    [Columns(2, 4, 6, 8)] public int[] HpRate = new int[4];
    public int GetHpRate(int key) => HpRateIndex.Pick(HpRate, key);
    public int OntologyStar, OntologyNum, AnyStar, AnyNum;
    [Refers<TableItems>] public int consumeId;
    public int consumeNum;
    [Refers<TableItems>] public int[] CostAnyItemId;
}
