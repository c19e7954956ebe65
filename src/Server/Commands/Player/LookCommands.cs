namespace Yunfan.Server;

/// <summary>Heads, frames, vehicles and looks of city and hall.</summary>
static class LookCommands
{
    const int ByItems = 1;

    /// <summary>A new player's head is nobody's whom he meets in a story or has in his team.</summary>
    public const int FirstHead = 9;

    /// <summary>What earns the frames that are not for sale, by their ids. Their rows say the same in words.</summary>
    static readonly Goal[] earnedFrames = [new(2, Fact.CityLevel, 0, 10), new(3, Fact.ArenaPlace, 0, 10)];

    /// <summary>What the player shows of a kind.</summary>
    public static int Look(this Player player, E_FASHION kind) => player.State.Worn.GetValueOrDefault(kind, 1);

    public static int Head(this Player player) => player.Look(E_FASHION.TypeHead);
    public static int HeadFrame(this Player player) => player.Look(E_FASHION.TypeNamebox);

    /// <summary>Heads belong to everybody; everything else has to be earned.</summary>
    static IEnumerable<int> Owned(Player player, E_FASHION kind) =>
        kind == E_FASHION.TypeHead && TableDataManager.GetAll<TableRolePlayerHead>() is { Count: > 0 } heads ? heads.Select(r => r.id)
        : player.State.Looks.GetValueOrDefault(kind, []);

    [On(Moment.Enter, Phase.Hall)]
    static void Push(Player player) => player.Push(GAME.G_SMFashionList, new sm_fashion_list
    {
        FashionInfos =
        {
            from kind in player.State.Looks.Keys
            from id in Owned(player, kind)
            select new fashion_info { FashionType = kind, FashionId = id, IsUse = player.Look(kind) == id },
        },
    });

    [On(Moment.Progress)]
    static void GiveEarnedFrames(Player player)
    {
        var frames = player.State.Looks[E_FASHION.TypeNamebox];
        foreach (var goal in earnedFrames)
        {
            if (frames.Contains(goal.Id) || !goal.IsReached(player)) continue;
            frames.Add(goal.Id);
            Push(player);
            player.PushHeroBonuses();
        }
    }

    [Command(GAME.G_CMFashionSelect)]
    static sm_fashion_select Select(Player player, cm_fashion_select request)
    {
        if (!Owned(player, request.FashionType).Contains(request.FashionId)) throw player.Refuse("尚未拥有该装扮");
        player.State.Worn[request.FashionType] = request.FashionId;
        player.PushHeroBonuses();
        player.ShowToFriends();
        return new() { FashionType = request.FashionType, FashionId = request.FashionId };
    }

    [Command(GAME.G_CMFashionActive)]
    static sm_fashion_active Activate(Player player, cm_fashion_active request)
    {
        var (access, price) = Price(request.FashionType, request.FashionId);
        if (access != ByItems || Owned(player, request.FashionType).Contains(request.FashionId)) throw player.Refuse("该装扮无法激活");
        if (!player.TryTake(ItemList.Parse(price)))
            throw player.Refuse("激活所需道具不足");
        player.State.Looks[request.FashionType].Add(request.FashionId);
        player.PushHeroBonuses();
        return new() { FashionType = request.FashionType, FashionId = request.FashionId };
    }

    static (int Access, string Price) Price(E_FASHION kind, int id) => kind switch
    {
        E_FASHION.TypeCity when TableDataManager.GetById<TableRoleCityAppearance>(id, false) is { } r => (r.GetAccessType, r.NeedItem),
        E_FASHION.TypeVehicle when TableDataManager.GetById<TableRoleExpatriate>(id, false) is { } r => (r.GetAccessType, r.NeedItem),
        E_FASHION.TypeNamebox when TableDataManager.GetById<TableRolePlayerHeadFrame>(id, false) is { } r => (r.GetAccessType, r.NeedItem),
        E_FASHION.TypeBuildgov when TableDataManager.GetById<TableRoleCityHallAppearance>(id, false) is { } r => (r.GetAccessType, r.NeedItem),
        _ => default,
    };
}
