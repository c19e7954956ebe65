using Google.Protobuf;
using static Yunfan.Rules.DecorationRules;

namespace Yunfan.Server;

/// <summary>The player's city: what may stand where, and what it costs. Income is not its business.</summary>
static class CityCommands
{
    const int CityHall = 201, LastRoad = 4;

    static CityPlan Plan => CityPlan.Home;

    public static TableBuilding Row(this BuildingState building) => TableDataManager.GetById<TableBuilding>(building.Template, false);

    /// <summary>The player's building of this number that is not a site any more.</summary>
    public static BuildingState Building(this Player player, int id) => player.State.City.Buildings.Find(b => b.Id == id && b.Done == 0);

    public static int HallLevel(this Player player) =>
        player.State.City.Buildings.Find(static b => b.Template == CityHall && b.Done == 0)?.Level ?? 0;

    public static TableBuildingLevel LevelRow(int building, int level) =>
        TableDataManager.GetAll<TableBuildingLevel>().Find(row => row.id == building && row.buildLevel == level);

    public static TableMunicipalHallLevel HallRow(int level) => TableDataManager.GetAll<TableMunicipalHallLevel>().Find(row => row.level == level);

    // ---- Entering the game ----

    [SetUp("city", Phase.City)]
    static void Found(Player player)
    {
        player.State.City.PaveStreets(1);
        player.Reach(Fact.BuildingLevel, CityHall, 1);
    }

    [SaveCheck]
    static bool LiesOnItsIsland(PlayerState state)
    {
        var city = state.City;
        return !city.Buildings.Contains(null)
            && city.Roads.Keys.Concat(city.Buildings.Select(b => b.Grid)).All(grid => grid >= 0 && grid < Plan.Count);
    }

    [On(Moment.Enter, Phase.City)]
    public static void PushCity(this Player player)
    {
        var city = player.State.City;
        player.Push(GAME.G_SMBuildListInfo, new sm_build_list_info
        {
            BuildList = { city.Buildings.Select(b => b.ToMessage(player)) },
            GridNum = city.Grids,
            RoadList = city.RoadBytes(),
        });
    }

    /// <summary>On this server's islands the sun shines all day long.</summary>
    [On(Moment.Enter)]
    static void PushWeather(Player player) => player.Push(GAME.G_SMWeatherInfo, new sm_weather_info
    {
        WeatherType = WEATHER.Day, EndTime = player.Realm.Clock.UntilMidnight, DayTime = TimeSpan.MillisecondsPerDay,
    });

    public static ByteString RoadBytes(this CityState city)
    {
        var roads = new byte[Plan.Offset + city.Grids];
        foreach (var (grid, kind) in city.Roads) roads[grid] = (byte)kind;
        return ByteString.CopyFrom(roads);
    }

    public static build_data ToMessage(this BuildingState b, Player player)
    {
        long now = player.Realm.Clock.Now;
        return new()
        {
            BuildObjId = b.Id, BuidlId = b.Template, Level = b.Level, GridIndex = b.Grid, Star = b.Star,
            CreatEndTime = b.Done == 0 ? 0 : Math.Max(1, b.Done - now),
            ProduceItems = { b.Orders(now) },
            PackItems = { b.Ready.Select(static i => new build_item { ItemId = i.Key, Num = i.Value }) },
            HadReward = b.Ready.Count > 0,
        };
    }

    // ---- Ground ----

    /// <summary>Whether a building's plot lies on open ground that nothing else takes.</summary>
    public static bool IsFree(this CityState city, TableBuilding row, int front, BuildingState itself = null)
    {
        if (row.spaceArea is not [var width, var depth, ..]) return false;
        var plot = Plan.Plot(front, width, depth).ToHashSet();
        return plot.Count == width * depth && plot.All(id => id >= 0 && id < Plan.Offset + city.Grids && !city.Roads.ContainsKey(id))
            && !city.Built(itself).Overlaps(plot);
    }

    /// <summary>The grids on which buildings stand, but for this one.</summary>
    public static HashSet<int> Built(this CityState city, BuildingState but = null) =>
        [.. city.Buildings.Where(b => b != but).SelectMany(static b =>
            b.Row() is { spaceArea: [var width, var depth, ..] } ? Plan.Plot(b.Grid, width, depth) : [])];

    /// <summary>By how many cells the island may still grow.</summary>
    public static int CellsLeft(this Player player) => (Plan.Count - Plan.Offset - player.State.City.Grids) / CityPlan.GridsOfACell;

    /// <summary>The island grows by whole cells, as far as the map goes.</summary>
    public static void Grow(this Player player, int cells)
    {
        var city = player.State.City;
        int before = city.Grids;
        city.Grids = Math.Clamp(city.Grids + cells * CityPlan.GridsOfACell, before, Plan.Count - Plan.Offset);
        if (city.Grids == before) return;
        player.Report(Fact.CityGround, 0, (city.Grids - before) / CityPlan.GridsOfACell);
        player.Push(GAME.G_SMBuildIslandUpdateGrid, new sm_build_island_update_grid_list { GridNum = city.Grids });
    }

    [Gm("city grow")]
    static void Grow(Player player, GmText text) => player.Grow((int)Math.Clamp(text.Number(2), 0, Plan.Count));

    /// <summary>Fills the island with what may stand there at a level of the player, without a price. A second level allows more kinds.</summary>
    [Gm("city fill")]
    static void Fill(Player player, GmText text)
    {
        player.State.City.PaveStreets(3);
        player.State.City.Settle((int)text.Number(2), (int)text.Number(3));
        player.PushCity();
        player.PushHeroBonuses();
    }

    /// <summary>"build openroadto 2" paves the streets of so many blocks around the hall.</summary>
    [Gm("build openroadto", Needs = 1)]
    static void Pave(Player player, GmText text)
    {
        player.State.City.PaveStreets((int)Math.Min(player.Amount(text, 2), Plan.Count));
        player.PushCity();
    }

    /// <summary>"build add 102 [level] [star]": on the first free plot, without price or conditions. The island grows until there is one.</summary>
    [Gm("build add", Needs = 1)]
    static void Put(Player player, GmText text)
    {
        var city = player.State.City;
        var row = TableDataManager.GetById<TableBuilding>((int)text.Number(2), false) ?? throw player.Refuse("建筑不存在");
        int FreePlot() => Enumerable.Range(0, Plan.Offset + city.Grids).FirstOrDefault(grid => city.IsFree(row, grid), -1);
        while (FreePlot() < 0 && Plan.Offset + city.Grids < Plan.Count) player.Grow(8);
        if (FreePlot() < 0) throw player.Refuse("岛上没有空地了");
        int level = LevelRow(row.id, (int)text.Number(3))?.buildLevel ?? 1;
        int star = StarRow(row.id, (int)text.Number(4))?.buildStar ?? 0;
        var building = new BuildingState { Id = ++city.LastBuildingId, Template = row.id, Grid = FreePlot(), Level = level, Star = star };
        city.Buildings.Add(building);
        CountAsBuilt(player, building);
        PushBuilding(player, building);
    }

    /// <summary>The hall stays: there is no city without one.</summary>
    [Gm("build buildremove", Needs = 1)]
    static void Remove(Player player, GmText text)
    {
        var building = player.State.City.Buildings.Find(b => b.Id == text.Number(2)) ?? throw player.Refuse("建筑不存在");
        if (building.Template == CityHall) throw player.Refuse("该建筑无法拆除");
        player.State.City.Buildings.Remove(building);
        foreach (var hero in player.State.Heroes.Where(hero => hero.Building == building.Id)) hero.Building = 0;
        player.Push(GAME.G_SMBuildBroken, new sm_build_broken { BuildObjId = building.Id });
    }

    [Command(GAME.G_CMBuildSetRoad)]
    static sm_build_set_road SetRoads(Player player, cm_build_set_road request)
    {
        var city = player.State.City;
        if (request.Pos.Count != request.RoadList.Length) throw player.Refuse("道路无法这样铺设");
        var built = city.Built();
        var answer = new sm_build_set_road();
        List<byte> kinds = [];
        for (int i = 0; i < request.Pos.Count; i++)
        {
            int grid = request.Pos[i], kind = request.RoadList[i];
            if (grid < 0 || grid >= Plan.Offset + city.Grids || kind > LastRoad || kind > 0 && built.Contains(grid)) continue;
            if (kind > 0) city.Roads[grid] = kind;
            else city.Roads.Remove(grid);
            answer.Pos.Add(grid);
            kinds.Add((byte)kind);
        }
        answer.RoadList = ByteString.CopyFrom([.. kinds]);
        return answer;
    }

    // ---- Building ----

    [Command(GAME.G_CMBuildCreate)]
    static sm_build_create Build(Player player, cm_build_create request)
    {
        var city = player.State.City;
        var row = TableDataManager.GetById<TableBuilding>(request.BuildId, false);
        if (row == null || !MayBuild(player, row) || !city.IsFree(row, request.GridIndex)) throw player.Refuse("这里无法建造该建筑");
        if (LevelRow(row.id, 1) is { buildItemId: > 0, buildItemNum: > 0 } cost) player.Pay(cost.buildItemId, cost.buildItemNum);
        var building = new BuildingState { Id = ++city.LastBuildingId, Template = row.id, Grid = request.GridIndex };
        city.Buildings.Add(building);
        var time = TimeSpan.FromSeconds(row.buildTime);
        if (time > TimeSpan.Zero)
        {
            building.Done = player.Realm.Clock.Now + (long)time.TotalMilliseconds;
            player.After(time, Finish, building.Id);
        }
        else CountAsBuilt(player, building);
        return new() { BuildInfo = building.ToMessage(player) };
    }

    /// <summary>What the player has reached allows another one of these. Conditions count by copies: the list's entry for the next one.</summary>
    public static bool MayBuild(Player player, TableBuilding row)
    {
        var buildings = player.State.City.Buildings;
        int owned = buildings.Count(b => b.Template == row.id);
        int alike = buildings.Count(b => b.Row()?.buildingType == row.buildingType);
        if (owned >= row.HaveMaxNum || TableDataManager.GetById<TableCityHallLevel>(player.HallLevel(), false) is not { } hall) return false;
        if (hall.GetBuildingLimit(row.buildingType) is > 0 and var limit && alike >= limit) return false;
        return (BuildType)row.buildingType is BuildType.BuildDec or BuildType.BuildScen or BuildType.BuildSymb
            ? alike < (TableDataManager.GetById<TableUserLevelNew>(player.State.Level, false)?.GetBuildingLimit(row.buildingType) ?? 0)
            : Entry(row.UnlockCityLevel) <= player.State.Level && Entry(row.UnLockCityHallLevel) <= player.HallLevel();

        int Entry(int[] conditions) => owned < conditions?.Length ? conditions[owned] : 0;
    }

    [Timer("city.finish")]
    static void Finish(Player player, long id)
    {
        if (player.State.City.Buildings.Find(b => b.Id == id) is not { } building) return;
        building.Done = 0;
        CountAsBuilt(player, building);
        PushBuilding(player, building);
    }

    static void PushBuilding(Player player, BuildingState building) =>
        player.Push(GAME.G_SMBuildUpdateList, new sm_build_update_data_list { BuildInfo = { building.ToMessage(player) } });

    static void CountAsBuilt(Player player, BuildingState building)
    {
        player.Report(Fact.Buildings, building.Template);
        player.Reach(Fact.BuildingLevel, building.Template, building.Level);
        if (building.Row().buildingType >= (int)BuildType.BuildDec) player.PushHeroBonuses();
    }

    /// <summary>Answers with the place where the building is then: a refused one stays, and the page hears of it.</summary>
    [Command(GAME.G_CMBuildMove)]
    static sm_build_move Move(Player player, cm_build_move request)
    {
        if (player.Building(request.BuildObjId) is not { } building) throw player.Refuse("建筑不存在");
        bool mayMove = building.Row() is { isCanMove: true } row && player.State.City.IsFree(row, request.GridIndex, building);
        if (mayMove) building.Grid = request.GridIndex;
        return new() { BuildObjId = building.Id, GridIndex = building.Grid, Dir = request.Dir };
    }

    [Command(GAME.G_CMBuildBroken)]
    static sm_build_broken Sell(Player player, cm_build_broken request)
    {
        if (player.Building(request.BuildObjId) is not { } building || building.Row() is not { } row) throw player.Refuse("建筑不存在");
        var price = (BuildType)row.buildingType switch
        {
            BuildType.BuildDec => row.DestroyItemList,
            BuildType.BuildScen or BuildType.BuildSymb => StarRow(building.Template, building.Star)?.DestroyItemList,
            _ => null,
        };
        if (string.IsNullOrEmpty(price)) throw player.Refuse("该建筑无法拆除");
        var items = ItemList.Parse(price);
        player.State.City.Buildings.Remove(building);
        player.Give(items);
        player.PushHeroBonuses();
        return new() { BuildObjId = building.Id, Items = { items.Select(static i => new build_item { ItemId = i.Item, Num = i.Count }) } };
    }

    // ---- Levels and stars ----

    [Command(GAME.G_CMBuildUpLevel)]
    static sm_build_up_level RaiseLevel(Player player, cm_build_up_level request)
    {
        if (player.Building(request.BuildObjId) is not { } building || building.Row() is not { isCanLevelUp: true } row)
            throw player.Refuse("该建筑无法升级");
        var next = LevelRow(row.id, building.Level + 1);
        bool isPaid = next != null && (row.id == CityHall ? TryPayHall(player) : TryPayLevel(player, next));
        if (!isPaid) throw player.Refuse("升级条件不足");
        building.Level++;
        player.Report(Fact.BuildingLevelsGained, row.id);
        player.Reach(Fact.BuildingLevel, row.id, building.Level);
        return new() { BuildInfo = building.ToMessage(player) };
    }

    static bool TryPayLevel(Player player, TableBuildingLevel next)
    {
        if (next.NeedCityHallLevel > player.HallLevel()) return false;
        bool isFree = next.buildItemId < 1 || next.buildItemNum < 1;
        return isFree || player.TryTake(next.buildItemId, next.buildItemNum);
    }

    /// <summary>The hall's price stands in the row that it leaves. A row without one is the last.</summary>
    static bool TryPayHall(Player player)
    {
        var present = HallRow(player.HallLevel());
        if (present == null || HallRow(player.HallLevel() + 1) == null) return false;
        return ItemList.Parse(present.costItemInfo) is { Count: > 0 } price && player.TryTake(price);
    }

    [Command(GAME.G_CMBuildUpStar)]
    static sm_build_up_star RaiseStar(Player player, cm_build_up_star request)
    {
        if (player.Building(request.BuildObjId) is not { } building || StarRow(building.Template, building.Star + 1) is not { } next)
            throw player.Refuse("该建筑无法继续升星");
        if (next.buildCostItemId > 0) player.Pay(next.buildCostItemId, next.buildCostItemNum);
        building.Star++;
        player.Reach(Fact.BuildingStar, building.Template, building.Star);
        player.PushHeroBonuses();
        return new() { BuildObjId = building.Id, Star = building.Star };
    }

    [Bonus]
    static void AddDecorations(Player player, sm_player_fight_data bonuses)
    {
        foreach (var building in player.State.City.Buildings)
            if (building.Done == 0 && building.Row() is { } row) BonusOf(row, building.Star).AddTo(bonuses.BaseData);
    }
}
