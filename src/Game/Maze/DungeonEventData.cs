namespace Yunfan.Game;

// The records of chance encounters in the maze. No message carries one yet.

public enum RandomEventType { Fixation, MutualExclusion }

public record DungeonEventData(RandomEventType RandomEventType, int Group, int Index, int EventId, int NpcID, int State, int Type, int NpcType,
    int[] ArrayParam, List<DungeonEventSellItem> SellItems, List<DungeonEventItem> Items, DungeonEventTurntable Turntables);

public record DungeonEventItem(int ItemId, int Num);

public record DungeonEventSellItem(int CoinType, DungeonEventItem Item, int Price);

public record DungeonEventTurntable(int selected, List<DungeonEventItem> items);
