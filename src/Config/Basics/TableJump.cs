namespace Table;

public class TableJumpDao : DaoBase<TableJump>;

/// <summary>The jumps that buttons and tasks may make, and whether open pages stay open.</summary>
public class TableJump
{
    public int id;
    public bool dontClearUIAndStage;
}
