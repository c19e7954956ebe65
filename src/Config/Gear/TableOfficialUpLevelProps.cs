namespace Table;

public class TableOfficialUpLevelPropsDao : DaoBase<TableOfficialUpLevelProps>;

/// <summary>Briefcase levels.</summary>
[SharedKey]
public class TableOfficialUpLevelProps
{
    public int rank, level, hp, attack, harmReduce, ManualNum;
    [Refers<TableItems>] public int cousumeItemId;
    public int cousumeNum, UpStarType, notSameConversionExp;
    public int sameConversionExp, rankStarMaxExp;
}
