namespace Table;

public class TableLifeTreeAttributeBarDao : DaoBase<TableLifeTreeAttributeBar>;

/// <summary>The lines of the life tree's attribute overview, listed in file order.</summary>
public class TableLifeTreeAttributeBar
{
    public int id;
    public string Desc;
    public int LifeFruitLevel;
    [Refers<TableLifeTreeLightLevel>] public int LifeLightLevel;
}
