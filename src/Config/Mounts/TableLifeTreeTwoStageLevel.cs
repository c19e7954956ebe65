namespace Table;

public class TableLifeTreeTwoStageLevelDao : DaoBase<TableLifeTreeTwoStageLevel>;

/// <summary>The cost of raising the life tree in its second stage, by tree level.</summary>
public class TableLifeTreeTwoStageLevel
{
    public int id;
    public int[] costItem1, costItem2, costItem3;
}
