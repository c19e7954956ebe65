namespace Table;

public class TableMunicipalHallStarBounsDao : DaoBase<TableMunicipalHallStarBouns>;

/// <summary>Bonus of a department member by the hero's highest star, in percent.</summary>
public class TableMunicipalHallStarBouns
{
    public int star, assistantBouns, managerBouns;
}
