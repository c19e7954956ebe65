using static ProtocPacket.fog_eventType;

namespace Yunfan.Server;

/// <summary>
/// What turns up in the fog: a box, a robber and a challenger, one after another on the way through each chapter, and all three every day
/// once a chapter is cleared. There is at most one of each kind. A boss stays behind in an area that is cleared.
/// </summary>
static class FogCommands
{
    /// <summary>They come with the second, third and fourth island of a chapter.</summary>
    const int FirstIsland = 2;
    static readonly fog_eventType[] kinds = [FogEventRewardBox, FogEventRober, FogEventNpcFight];

    /// <summary>Rows of TableMTDungeon: this plus the chapter. A boss has the battle of the chapter's master.</summary>
    const int RobberDungeons = 1410, ChallengerDungeons = 1420;

    /// <summary>There is no cell 0: a challenger who comes before any chapter is cleared waits for the first.</summary>
    public static fog_event_data ToMessage(this FogEventState fog, bool isFinished = false) =>
        new() { FogEventId = fog.Id, EventType = fog.Type, EventData = { 0, Math.Max(fog.Cell, 1), 0, fog.Dungeon }, IsFinish = isFinished };

    static void Push(Player player, fog_event_data fog) =>
        player.Push(GAME.G_SMIslandUpdateFogEvent, new sm_island_update_fog_event { EventDatas = { fog } });

    // ---- Turning up ----

    public static void IslandBeaten(Player player, int chapter)
    {
        int place = player.IslandsBeaten(chapter) - FirstIsland;
        if ((uint)place < kinds.Length) TurnUp(player, kinds[place]);
        int area = AreaOf(chapter);
        if (player.HasCleared(chapter) && AreaOf(chapter + 1) != area && SeaRules.FogPoint(FogEventBoss, area) != null)
            TurnUp(player, FogEventBoss, area);

        static int AreaOf(int chapter) => TableDataManager.GetById<TableSeaChapter>(chapter, false)?.bigChapterID ?? 0;
    }

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        if (player.ChaptersCleared() == 0) return;
        foreach (var kind in kinds) TurnUp(player, kind);
    }

    /// <summary>"island fog 1" brings a robber; "island fog 0 2" the boss of cell 2.</summary>
    [Gm("island fog")]
    static void Call(Player player, GmText text)
    {
        var (kind, cell) = ((fog_eventType)text.Number(2), (int)text.Number(3));
        if (!Enum.IsDefined(kind) || SeaRules.FogPoint(kind, cell) == null) throw player.Refuse("没有这种事件");
        TurnUp(player, kind, cell);
    }

    [Gm("island refreshFogEvent")]
    static void CallAll(Player player, GmText text)
    {
        foreach (var kind in kinds) TurnUp(player, kind);
    }

    public static void TurnUp(Player player, fog_eventType kind, int cell = 0)
    {
        var sea = player.State.Sea;
        if (sea.FogEvents.Exists(open => open.Type == kind && (kind != FogEventBoss || open.Cell == cell))) return;
        // On the map a challenger waits on the chapter that was cleared last; robber and box have one cell each.
        if (kind != FogEventBoss) cell = kind == FogEventNpcFight ? player.ChaptersCleared() : 1;
        int chapter = player.SeaChapter();
        int dungeon = kind switch
        {
            FogEventBoss => SeaRules.Islands(chapter).Find(static island => island.isBossIsland).Fight().dungeonID,
            FogEventRober => RobberDungeons + chapter,
            FogEventNpcFight => ChallengerDungeons + chapter,
            _ => 0,
        };
        var fog = new FogEventState { Id = ++sea.LastFogEventId, Type = kind, Cell = cell, Dungeon = dungeon };
        sea.FogEvents.Add(fog);
        Push(player, fog.ToMessage());
    }

    // ---- Dealing with them ----

    static List<(int Item, long Count)> Gifts(FogEventState fog) => ItemList.Parse(SeaRules.FogPoint(fog.Type, fog.Cell)?.gifts);

    [Command(GAME.G_CMIslandFogEventOpr, Needs = TableOpenFuncEnum.MainLine)]
    static sm_island_fog_event Meet(Player player, cm_island_fog_event request)
    {
        var fog = player.State.Sea.FogEvents.Find(open => open.Id == request.FogEventId) ?? throw player.Refuse("事件尚未刷新");
        if (fog.Type == FogEventRewardBox)
        {
            player.State.Sea.FogEvents.Remove(fog);
            player.Give(Gifts(fog));
            return new() { EventDatas = fog.ToMessage(isFinished: true), Items = { Gifts(fog).ToIslandItems() } };
        }
        var type = fog.Type switch
        {
            FogEventBoss => E_Fight_Type.FightIslandFogBoss,
            FogEventRober => E_Fight_Type.FightIslandFogRobber,
            _ => E_Fight_Type.FightIslandFogNpcFight,
        };
        player.OfferFight(new(type, fog.Dungeon) { About = fog });
        return new() { EventDatas = fog.ToMessage() };
    }

    [FightOver(E_Fight_Type.FightIslandFogBoss), FightOver(E_Fight_Type.FightIslandFogRobber), FightOver(E_Fight_Type.FightIslandFogNpcFight)]
    static void Fought(Player player, FightEnd end)
    {
        if (!end.IsWon || end.Fight.About is not FogEventState fog) return;
        if (!player.State.Sea.FogEvents.Remove(fog)) return;
        end.Reward(Gifts(fog));
        Push(player, fog.ToMessage(isFinished: true));
    }
}
