namespace Table;

public class TableKillsCityTalentDao : DaoBase<TableKillsCityTalent>;

/// <summary>The talents that kills-city battles grant, looked up by talent id.</summary>
public class TableKillsCityTalent
{
    public int id;
    public string tName;
    public int tQuality, tIcon;
    public string tDesc;
}
