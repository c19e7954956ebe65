namespace Table;

public class TableStoryDialogDao : DaoBase<TableStoryDialog>;

/// <summary>One row per dialogue line.</summary>
public class TableStoryDialog
{
    public int id;
    public string npcName, bgColor;
    public bool canSkip;
    public string content;
    public int modelResID, playSoundRes;
    public bool pauseMTAction;
    public int jumpAfterStory;
    public string listenEventGoNext, sendEventAfterStory, sendEventParam1, sendEventParam2;
}
