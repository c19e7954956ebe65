namespace Table;

public class TableGuideHelpDao : DaoBase<TableGuideHelp>;

/// <summary>The steps of the tutorial, those of one guide together.</summary>
[SharedKey]
public class TableGuideHelp
{
    public int id;
    public string desc;
    public bool cutOff;
    public string cutOffInformation;
    public bool highlight, isGuideDone, closeGuideOnThisStep;
    public string currentPanel;
    public int guideTarget, smallHand;
    public bool lockEffect;
    public float[] handOffset;
    public bool taskDone;
    public int conditionGuideDone, currentPos, currentPos2;
    public string playGuideLimitRule, tipLimitRule;
    /// <summary>Two bits for each of the page's <c>GuideQuestions</c>: whether it is asked, and the answer that is wanted.</summary>
    public int currentState;
    public int[] needGuideList;
    public bool autoFinishTask;
    public int tryTriggerNextGuide;
    public bool dontAttachCanvasThrough, dontDisableScrollOnButton;
    public int dragMode;
    public float[] dragBeginPos, dragDir;
    public string cutOffColor;
    [Refers<TableStoryDialog>] public int storyID, ingStoryID;
    public bool showChapterTask, showHeadPop;
    public int headPopHeadId;
    public string headPopText;
    public float[] headPopPos, headPopSize;
    public bool headPopJustShowWhenSeaMainUIDragHintHide;
    public float autoSkipTime;
    public int autoSkipMode;
    public bool stopAfterMiss;
    public int popMode;
    public float[] popOffset;
    public string hintMessage;
    [Refers<TableSoundRes>] public int hintMessageSoundResID;
    public int popAlignType, clickTimes;
    public bool focusMainCity, disableMainCityDrag, disableMainCityBuilding, disableMainCityBuildingLongPressMove;
    public int clickBuildingLimitType, allowClickBuildingType;
    public string blinkMiddleFramePop;
    public float[] blinkMiddleFramePopPos;
    public bool dontPopCombatPowerDownTips;
    public int specificBuildTabOnMainUI;
    public bool hideMainUIWhenBuilding;
    /// <summary>In place of a guideTarget: the names of the nodes that lead to the target, "list/btnBuy".</summary>
    public string guideNode;
}
