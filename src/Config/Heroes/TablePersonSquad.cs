namespace Table;

public class TablePersonSquadDao : DaoBase<TablePersonSquad>;

/// <summary>Recommended squads shown on the squad page.</summary>
public class TablePersonSquad
{
    public int Id;
    public string squadName;
    [Refers<TablePerson>] public int[] basisSquad;
    public string[] basisRole;
    public string features, introduce;
    public int tabIcon;
}
