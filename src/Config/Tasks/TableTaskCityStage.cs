namespace Table;

public class TableTaskCityStageDao : DaoBase<TableTaskCityStage>;

/// <summary>One row per city stage of the task progress, holding the switches that the sea, city and login screens obey while that stage is current.</summary>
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
