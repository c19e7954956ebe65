namespace Table;

public class TableBossPersonCampDao : DaoBase<TableBossPersonCamp>;

/// <summary>The camps of the personal boss.</summary>
public class TableBossPersonCamp
{
    public int id;
    public string name;
    public int[] OpenWeekNum;
    public string OpenDesc;
    public int IconId, Bg_FrameID;
    public string buffTip;
}
