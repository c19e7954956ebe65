namespace Table;

public class TableMTMonsterFormationDao : DaoBase<TableMTMonsterFormation>;

/// <summary>Where monsters stand, and which columns of the board reach them.</summary>
public class TableMTMonsterFormation
{
    public int id;
    [Needed] public string centerPosList, posOffset, isFlip, occupyPosListList;
    public string summonCenterPosList, summonPosOffset, summonIsFlip;
    public string summonOccupyPosListList, heroPosIndexList;
}
