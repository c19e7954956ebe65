namespace Table;

public class TableJumpDao : DaoBase<TableJump>;

/// <summary>Per jump type.</summary>
public class TableJump
{
    public int id;
    public bool dontClearUIAndStage;
}
