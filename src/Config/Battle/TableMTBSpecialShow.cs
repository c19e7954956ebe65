namespace Table;

public class TableMTBSpecialShowDao : DaoBase<TableMTBSpecialShow>;

/// <summary>Messages and stories that an event of the battle sets off.</summary>
public class TableMTBSpecialShow
{
    public int id, triggerType;
    public string triggerParam;
    public bool afterEffectTrigger, autoCombine, sameIDAutoReplace;
    public int maxTriggerTimes, clearType;
    public string clearParam, popMsg;
    public float popMsgDurTime;
    public string middleMsg;
    [Refers<TableStoryDialog>] public int popStoryID;
}
