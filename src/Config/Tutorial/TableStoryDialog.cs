namespace Table;

public class TableStoryDialogDao : DaoBase<TableStoryDialog>;

/// <summary>The lines of stories, those of one story together.</summary>
[SharedKey]
public class TableStoryDialog
{
    public int id;
    public string npcName, bgColor;
    public bool canSkip;
    public string content;
    [Refers<TableResource>] public int modelResID;
    [Refers<TableSoundRes>] public int playSoundRes;
    public bool pauseMTAction;
    [Jump] public int jumpAfterStory;
    public string listenEventGoNext, sendEventAfterStory, sendEventParam1, sendEventParam2;
}
