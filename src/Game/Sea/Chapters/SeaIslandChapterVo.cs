using System.Text;

namespace Yunfan.Game;

/// <summary>What is known of every chapter that the player has reached, also of those whose islands were never asked for.</summary>
public sealed class SeaChapterBasicInfoVo(int chapter)
{
    const int MostChests = 10;

    int _takenChests;

    public int pChapter => chapter;
    /// <summary>Some island is not finished.</summary>
    public bool pHasEvent { get; set; }
    /// <summary>The reward for clearing it the first time is taken.</summary>
    public bool pIsFirstReward { get; set; }

    /// <summary>Bit i says that chest i is taken.</summary>
    public void SetRewardGetData(int boxRewardData) => _takenChests = boxRewardData;

    public void SetChapterRewardIsGetted(int boxIndex)
    {
        if ((uint)boxIndex < MostChests) _takenChests |= 1 << boxIndex;
    }

    public bool GetChapterRewardIsGetted(int boxIndex) => (uint)boxIndex < MostChests && (_takenChests >> boxIndex & 1) == 1;
    public bool GetChapterRewardIsAllGetted(int maxBox) => Enumerable.Range(0, Math.Clamp(maxBox, 0, MostChests)).All(GetChapterRewardIsGetted);
}

/// <summary>A chapter with its islands.</summary>
public sealed class SeaIslandChapterVo(SeaChapterBasicInfoVo basicInfo)
{
    public int pChapter => basicInfo.pChapter;
    public SeaChapterBasicInfoVo pBasicInfo => basicInfo;
    public SeaIslandChapterConfigVo pConfig { get; } = SeaConfig.Instance.GetChapterConfigVo(basicInfo.pChapter);

    /// <summary>Those of the main line first, and otherwise in the server's order.</summary>
    public List<SeaIslandVo> pIslandList { get; private set; } = [];
    public List<int> pCityBuffIDList { get; private set; } = [];
    /// <summary>The key to the chapter's treasure is found.</summary>
    public bool pChestKeyIsGetted { get; set; }

    public void FullData(island_chapter_data data)
    {
        pCityBuffIDList = [.. data.IslandBuffId.Where(static id => id > 0)];
        basicInfo.pIsFirstReward = data.IsFristReward;
        basicInfo.SetRewardGetData(data.BoxReward);

        List<SeaIslandVo> islands = [];
        foreach (var record in data.EventDatas)
        {
            var island = SeaModel.Instance.GetAndAddSeaIsland(pChapter, record.IslandEventId);
            island.FullData(record);
            islands.Add(island);
        }
        pChestKeyIsGetted = islands.FindLast(static i => i.pEventVo.pEventType == IslandEventType.IslandTreasure)?.pEventVo.pTreasureIsOpen == true;
        pIslandList = [.. islands.OrderBy(static i => i.pEventVo.pEventType != IslandEventType.IslandMainOrder)];
        CheckSeaIslandHasEvent();

        SeaModel.Instance.ResetRectRandomHelper();
        for (int i = 0; i < pIslandList.Count; i++) pIslandList[i].CalculateExpectLocalPos(i);
    }

    public bool CheckSeaIslandHasEvent() => basicInfo.pHasEvent = !IsFinish();
    public bool IsFinish() => pIslandList.TrueForAll(static island => island.pIsFinish);
    public SeaIslandVo GetIslandVo(int id) => pIslandList.Find(island => island.pID == id);

    public int GetRemainCountByEventType(IslandEventType type) => pIslandList.Count(i => i.pEventVo.pEventType == type && !i.pIsFinish);

    /// <summary>Only islands of the main line are counted; the server may leave finished ones out.</summary>
    public int GetFinishCountByEventType(IslandEventType type) =>
        type == IslandEventType.IslandMainOrder ? Math.Max(0, (pConfig?.GetChestMaxNum() ?? 0) - GetRemainCountByEventType(type)) : 0;

    int ChestCount => pConfig?.GetChestAwardCount() ?? 0;

    public bool GetChapterRewardIsGetted(int boxIndex) => basicInfo.GetChapterRewardIsGetted(boxIndex);
    public bool GetChapterLastRewardIsGetted() => GetChapterRewardIsGetted(ChestCount - 1);
    public bool GetChapterRewardIsAllGetted() => basicInfo.GetChapterRewardIsAllGetted(ChestCount);

    public void GetDebugInfo(StringBuilder sb)
    {
        sb.Append($"章【{pChapter}】，海岛数【{pIslandList.Count}】\n");
        foreach (var island in pIslandList)
        {
            string kind = island.pIsBossIsland ? "boss岛" : "<color=#FF0000>普通岛</color>";
            string state = island.pIsFinish ? "完成" : "<color=#FF0000>未完成</color>";
            sb.Append($"岛【{island.pID}】事件ID【{island.pEventVo.pEventID}】事件类型【{island.pEventVo.pEventType}】副本ID【{island.pDungeonID}】");
            sb.Append($"期望位置【{island.pExpectLocalPos}】boss岛【{kind}】是否完成【{state}】\n");
        }
    }
}

/// <summary>Something that turned up in the fog: a boss, a robber, a box or a challenger.</summary>
public sealed record SeaChapterEventVo(int fog_event_id, fog_eventType event_type, List<int> event_data, bool is_finish)
{
    public SeaChapterEventVo(fog_event_data data) : this(data.FogEventId, data.EventType, [.. data.EventData], data.IsFinish) { }
}
