namespace Table;

public class TableRogerLikeTalentDao : DaoBase<TableRogerLikeTalent>;

/// <summary>Talents that a team finds in the maze.</summary>
public class TableRogerLikeTalent
{
    public int id;
    public string tName;
    public int tQuality, tIcon;
    public string tDesc;
}
