namespace Table;

public class TableRogerLikeTalentDao : DaoBase<TableRogerLikeTalent>;

/// <summary>Talents of the roguelike dungeon, shown by talent id.</summary>
public class TableRogerLikeTalent
{
    public int id;
    public string tName;
    public int tQuality, tIcon;
    public string tDesc;
}
