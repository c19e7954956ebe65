using static ProtocPacket.PlotState;

namespace Yunfan.Server;

/// <summary>The work on one's own farm, its income, and the cards that double an income.</summary>
static class FarmCommands
{
    const long Minute = TimeSpan.MillisecondsPerMinute, DoubledTime = 4 * TimeSpan.MillisecondsPerHour;

    /// <summary>Water saves so many per cent of a crop's whole growing time.</summary>
    const int WaterPercent = 10;

    static FarmState OwnFarm(Player player)
    {
        player.RequireAlliance();
        return player.Farm();
    }

    [Command(GAME.G_CMCampFincaOprInfo)]
    static sm_camp_finca_opr_info Work(Player player, cm_camp_finca_opr_info request)
    {
        var plot = OwnFarm(player).Plots.ElementAtOrDefault(request.Index) ?? throw player.Refuse("没有这块农田");
        long now = player.Realm.Clock.Now;
        switch (request.Opr, plot.StateAt(now).State)
        {
            case (PlotOpr.PlotPlant, PlotNone): Sow(player, plot, request.Value); break;
            case (PlotOpr.PlotPlant, _): throw player.Refuse("这块农田已经种上了");
            case (PlotOpr.PlotWaterIng, PlotGrow): Water(player, plot); break;
            case (PlotOpr.PlotManure, PlotGrow): Fertilise(player, plot, request.Value); break;
            case (PlotOpr.PlotPlough, not PlotNone): Clear(player, plot); break;
            default: throw player.Refuse("这里没有正在生长的作物");
        }
        player.WatchCrops();
        return new() { Index = request.Index, Opr = request.Opr, Value = request.Value, PlotData = plot.Record(now) };
    }

    static void Sow(Player player, FarmPlot plot, int seed)
    {
        var crop = TableDataManager.GetById<TableNWCrops>(seed, false);
        if (!Farms.IsSeed(crop)) throw player.Refuse("这不是种子");
        player.Pay(seed, 1);
        (plot.Crop, plot.RipeAt) = (seed, player.Realm.Clock.Now + crop.GrowthTime * Minute);
        player.Report(Fact.CropsSown);
        Raiders.Attract(player);
    }

    static void Water(Player player, FarmPlot plot)
    {
        if (plot.IsWatered) throw player.Refuse("已经浇过水了");
        plot.IsWatered = true;
        Hasten(player, plot, plot.Row().GrowthTime * Minute * WaterPercent / 100);
    }

    static void Fertilise(Player player, FarmPlot plot, int item)
    {
        if (TableDataManager.GetById<TableNWCrops>(item, false) is not { MinusGrowthTime: > 0 } fertiliser) throw player.Refuse("这不是化肥");
        player.Pay(item, 1);
        Hasten(player, plot, fertiliser.MinusGrowthTime * Minute);
    }

    static void Hasten(Player player, FarmPlot plot, long saved) => plot.RipeAt = Math.Max(plot.RipeAt - saved, player.Realm.Clock.Now);

    /// <summary>The whole farm goes first: the client would forget what this crop has earned since the last count.</summary>
    static void Clear(Player player, FarmPlot plot)
    {
        (plot.Crop, plot.RipeAt, plot.IsWatered, plot.PaidCycles) = (0, 0, false, 0);
        player.PushFarm();
    }

    [Command(GAME.G_CMCampFincaRewardInfo)]
    static sm_camp_finca_reward_info Collect(Player player, cm_camp_finca_reward_info request)
    {
        var (farm, now) = (OwnFarm(player), player.Realm.Clock.Now);
        if (farm.Stored == 0) throw player.Refuse("当前没有可领取收益");
        if (now < farm.Collected + WorldRules.CollectSeconds * 1000L) throw player.Refuse("还没到下次领取的时间");
        (int, long)[] income = [(WorldRules.FarmIncomeItem, farm.Stored)];
        (farm.Stored, farm.Collected) = (0, now);
        player.Give(income);
        return new() { Items = { income.ToCampItems() }, FincaData = player.FarmRecord() };
    }

    // ---- Doubling ----

    [Command(GAME.G_CMCampUseObject)]
    static sm_camp_use_object Double(Player player, cm_camp_use_object request)
    {
        bool isForFarm = request.ItemId == FarmRules.DoublingItem(e_camp_buff_type.CampBuffFinca);
        var buff = isForFarm ? DoubleFarm(player, request.ItemId) : DoubleMine(player, request.ItemId, player.NamedMarch(request.Value));
        player.Report(Fact.ItemsUsed, request.ItemId);
        return new() { ItemId = request.ItemId, Value = request.Value, BuffDatas = { buff } };
    }

    /// <summary>The client gets what is stored up to now, or it would double the cycles before as well.</summary>
    static camp_reward_buff_time DoubleFarm(Player player, int card)
    {
        var farm = OwnFarm(player);
        player.Pay(card, 1);
        farm.DoubledUntil = Math.Max(farm.DoubledUntil, player.Realm.Clock.Now) + DoubledTime;
        player.PushFarm();
        return BuffRecord(player);
    }

    static camp_reward_buff_time DoubleMine(Player player, int card, MarchState march)
    {
        if (march.State != Line_State.LineWait) throw player.Refuse("船队没有在采集");
        if (card != FarmRules.DoublingItem(WorldRules.BuffOf(WorldRules.Mine(march.Target)))) throw player.Refuse("无法使用该道具");
        if (march.IsDoubled) throw player.Refuse("这次采集已经翻倍了");
        player.Pay(card, 1);
        march.IsDoubled = true;
        return march.BuffRecord(player.Realm);
    }

    static camp_reward_buff_time BuffRecord(Player player) => new()
    {
        BuffType = e_camp_buff_type.CampBuffFinca, BuffEndTime = player.State.World.Farm.DoubledUntil - player.Realm.Clock.Now, Values = { 0 },
    };

    [AllianceRecord]
    static void AddBuff(Player player, sm_camp_user_info record)
    {
        if (BuffRecord(player) is { BuffEndTime: > 0 } buff) record.BuffInfos.Add(buff);
    }

    // ---- Testers ----

    /// <summary>"farm hurry minutes": the crops and the wait between two collections are so much older.</summary>
    [Gm("farm hurry")]
    static void Hurry(Player player, GmText text)
    {
        var (farm, time) = (player.Farm(), text.Number(2) * Minute);
        foreach (var plot in farm.Plots) plot.RipeAt -= time;
        farm.Collected -= time;
        player.PushFarm();
        player.WatchCrops();
    }

    /// <summary>"farm plots n": so many more.</summary>
    [Gm("farm plots")]
    static void AddPlots(Player player, GmText text)
    {
        for (int i = 0; i < Math.Clamp(text.Number(2), 1, Farms.MaxPlots); i++) player.Farm().TryAddPlot();
        player.PushFarm();
    }
}
