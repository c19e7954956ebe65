namespace Table;

public class TableMTComboDao : DaoBase<TableMTCombo>;

/// <summary>The feedback of a combo (several matches in one move).</summary>
public class TableMTCombo
{
    public int id;
    public string title, titlePrefix, desc;
    [Refers<TableSoundRes>] public int soundResID;
}
