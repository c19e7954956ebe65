namespace Table;

public class TableMTMonsterFormationDao : DaoBase<TableMTMonsterFormation>;

/// <summary>One row per formation.</summary>
public class TableMTMonsterFormation
{
    public int id;
    public string centerPosList, posOffset, isFlip, occupyPosListList, summonCenterPosList, summonPosOffset, summonIsFlip;
    public string summonOccupyPosListList, heroPosIndexList;
}
