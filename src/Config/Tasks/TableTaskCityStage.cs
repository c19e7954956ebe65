namespace Table;

public class TableTaskCityStageDao : DaoBase<TableTaskCityStage>;

/// <summary>How far the tasks have come: what city, sea and login allow at each stage.</summary>
public class TableTaskCityStage
{
    public int id;
    public bool isFinish;
    public int loginEntryCityType;
    public bool seaUIShowReturnMainButton, seaUIReturnMainUI, autoReturnMainCityAfterMT, allowSwitchChapter, dontInitSea;
    public bool spSeaShowAfterSwitchChapter, spSeaShowNPCWander, justOneNPCIsland, canOpenFirstCharge, seaUIShowTaskWidget;
    public bool canEntrySea, canEditRoad, needClickLoot;
    public float seaDragHintHandWaitTime, seaDragHintMidTipWaitTime;
    public bool seaDragHintHandCloseWhenDrag, seaDragHintMidTipCloseWhenDrag, seaMainUIShowBigReward;
    public bool seaMainUIShowIslandProgress, seaMainUIShowMiniMap;
    public string banFuncTipsTextID;
}
