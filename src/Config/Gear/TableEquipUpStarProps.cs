namespace Table;

public class TableEquipUpStarPropsDao : DaoBase<TableEquipUpStarProps>;

/// <summary>The values of a keepsake at one rank and star.</summary>
[SharedKey]
public class TableEquipUpStarProps
{
    public int rank, star, hp, attack;
    [Refers<TableItems>] public int cousumeItemId;
    public int cousumeNum, UpStarType, notSameConversionExp, sameConversionExp;
    public int rankStarMaxExp;
}
