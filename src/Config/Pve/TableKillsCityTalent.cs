namespace Table;

public class TableKillsCityTalentDao : DaoBase<TableKillsCityTalent>;

/// <summary>Talents that the defenders of the city choose from.</summary>
public class TableKillsCityTalent
{
    public int id;
    public string tName;
    public int tQuality, tIcon;
    public string tDesc;
}
