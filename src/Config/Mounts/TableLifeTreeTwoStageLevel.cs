namespace Table;

public class TableLifeTreeTwoStageLevelDao : DaoBase<TableLifeTreeTwoStageLevel>;

/// <summary>The cost of raising the life tree in its second stage, by tree level.</summary>
public class TableLifeTreeTwoStageLevel
{
    public int id;
    [Needed, Refers<TableItems>(KeysIn.First)] public int[] costItem1;
    [Needed, Refers<TableItems>(KeysIn.First)] public int[] costItem2;
    [Needed, Refers<TableItems>(KeysIn.First)] public int[] costItem3;
}
