namespace Table;

public class TableTalentCenterDao : DaoBase<TableTalentCenter>;

/// <summary>The places of the recruiting centre.</summary>
public class TableTalentCenter
{
    public int id;
    public string Desc;
    public int needLevel;
    public long recruitTime;
    [Refers<TableItems>] public int consumeId;
    public int consumeNum, skipConsumeNum, iconId;
    [Needed] public string DescLevel;
}
