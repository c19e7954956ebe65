namespace Yunfan.Game;

/// <summary>What happens on an island. The server sends a list of numbers: the event's id, then what its type needs.</summary>
public sealed class SeaIslandEventVo
{
    const int TrueHelper = 1;

    public int pIslandID { get; }
    public int pEventID { get; }
    public IslandEventType pEventType { get; }
    public int pFacadeID { get; }

    public int pDriftBuffID { get; }
    public List<ItemInfo> pAwardList { get; } = [];
    public bool pTreasureIsOpen { get; }
    /// <summary>Whoever calls for help is a rogue: he is fought, or paid off.</summary>
    public bool pHelperEventIsRogue { get; }
    public int pHelperRogueBattleID { get; }
    public int pHelperRogueEscapeFeeRatio { get; }
    public int pHelperRogueEscapeCostCoin { get; }

    public SeaIslandEventVo(island_event_data data)
    {
        (pIslandID, pEventType, pFacadeID) = (data.IslandEventId, data.EventType, data.FacadeId);
        var values = data.EventData;
        if (values.Count == 0) ZOLogger.LogError(E_ZOLogType.SeaIsland, "服务器数据异常，岛【{0}】没有事件数据", pIslandID);
        pEventID = At(0);
        switch (pEventType)
        {
            case IslandEventType.IslandTreasure:
                pTreasureIsOpen = At(1) > 0;
                break;
            case IslandEventType.IslandDrift:
                pDriftBuffID = At(1);
                for (int i = 2; i + 1 < values.Count; i += 2) pAwardList.Add(new(values[i], values[i + 1]));
                break;
            case IslandEventType.IslandHelper when values.Count > 1 && values[1] != TrueHelper:
                pHelperEventIsRogue = true;
                if (values.Count < 4) ZOLogger.LogError(E_ZOLogType.SeaIsland, "救援事件, 事件数据异常：缺失数据");
                else (pHelperRogueBattleID, pHelperRogueEscapeFeeRatio, pHelperRogueEscapeCostCoin) = (At(2), At(3), At(4));
                break;
        }

        int At(int index) => values.ElementAtOrDefault(index);
    }
}
