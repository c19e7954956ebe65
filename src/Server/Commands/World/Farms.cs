using static ProtocPacket.PlotState;

namespace Yunfan.Server;

/// <summary>
/// The farms around the homes. A plot keeps only its crop and the time at which that is ripe; its state and its income follow from the clock.
/// </summary>
public static class Farms
{
    public const int MaxPlots = 16, MaxDanger = 100;
    const int BonusRate = FarmRules.WholeRate / 2;
    const long Minute = TimeSpan.MillisecondsPerMinute, BonusTime = 8 * TimeSpan.MillisecondsPerHour;

    /// <summary>That of an invented player is made up anew each time.</summary>
    public static FarmState Farm(this Player owner)
    {
        long now = owner.Realm.Clock.Now;
        var farm = owner.IsInvented ? Invent(owner, now) : owner.State.World.Farm;
        foreach (var plot in farm.Plots) StoreIncome(farm, plot, now);
        return farm;
    }

    /// <summary>Every plot is sown again soon after it has withered, each at a time of its own.</summary>
    static FarmState Invent(Player owner, long now)
    {
        var random = new Random((int)owner.State.Id);
        var crops = TableDataManager.GetAll<TableNWCrops>().FindAll(crop => IsSeed(crop) && crop.canBuy <= owner.State.Level);
        var farm = new FarmState { Plots = [], Danger = random.Next(MaxDanger) };
        while (farm.Plots.Count < Math.Min(MaxPlots, 3 + owner.State.Level * 2 / 3))
        {
            var crop = random.Pick(crops);
            long round = (crop.GrowthTime + crop.MatureTime) * Minute * 11 / 10;
            long sown = now - (now + random.NextInt64(round)) % round;
            farm.Plots.Add(new() { Crop = crop.id, RipeAt = sown + crop.GrowthTime * Minute, IsWatered = true });
        }
        return farm;
    }

    // ---- Plots ----

    internal static bool IsSeed(TableNWCrops row) => row is { TotalCycleCount: > 0, PerCycleTime: > 0 };

    /// <summary>Null for an empty plot.</summary>
    internal static TableNWCrops Row(this FarmPlot plot) => TableDataManager.GetById<TableNWCrops>(plot.Crop, false);

    static long EndOfCycle(this FarmPlot plot, int cycle) => plot.RipeAt + cycle * plot.Row().PerCycleTime * 1000L;

    /// <summary>Its state, and when that ends; 0 for one that only the owner ends.</summary>
    internal static (PlotState State, long Until) StateAt(this FarmPlot plot, long now)
    {
        if (plot.Row() is not { } crop) return (PlotNone, 0);
        if (now < plot.RipeAt) return (PlotGrow, plot.RipeAt);
        long withers = plot.EndOfCycle(crop.TotalCycleCount);
        return now < withers ? (PlotRipe, withers) : (PlotDiscard, 0);
    }

    static void StoreIncome(FarmState farm, FarmPlot plot, long now)
    {
        if (plot.Row() is not { } crop) return;
        while (plot.PaidCycles < crop.TotalCycleCount && plot.EndOfCycle(plot.PaidCycles + 1) <= now)
        {
            plot.PaidCycles++;
            long end = plot.EndOfCycle(plot.PaidCycles);
            long rate = FarmRules.WholeRate;
            if (end <= plot.BonusUntil) rate += BonusRate;
            if (end <= farm.DoubledUntil) rate += FarmRules.WholeRate;
            farm.Stored += rate * crop.PerCycleTime * crop.ProudceTime / 60 / FarmRules.WholeRate;
        }
    }

    /// <summary>False when the farm is as large as it can be.</summary>
    internal static bool TryAddPlot(this FarmState farm)
    {
        if (farm.Plots.Count >= MaxPlots) return false;
        farm.Plots.Add(new());
        return true;
    }

    /// <summary>Gives a plot a bonus, if possible one with a living crop.</summary>
    internal static void AddBonus(this FarmState farm, long now)
    {
        var plot = farm.Plots.Where(plot => plot.BonusUntil <= now).MaxBy(plot => plot.StateAt(now).Until);
        plot?.BonusUntil = now + BonusTime;
    }

    // ---- On the wire ----

    internal static long ShieldLeft(this Player owner) =>
        Math.Max(0, owner.Realm.State.FarmShields.GetValueOrDefault(owner.State.Id) - owner.Realm.Clock.Now);

    public static camp_finca_data FarmRecord(this Player owner)
    {
        var (farm, now) = (owner.Farm(), owner.Realm.Clock.Now);
        return new()
        {
            WorldPos = owner.HomeId(), ProtectEndTime = owner.ShieldLeft(), DangerValue = farm.Danger, TotalReward = farm.Stored,
            LastRewardTime = now - farm.Collected, RobReward = farm.Plundered, PlotDatas = { farm.Plots.Select(plot => plot.Record(now)) },
        };
    }

    internal static camp_plot_data Record(this FarmPlot plot, long now)
    {
        var (state, until) = plot.StateAt(now);
        long bonusLeft = Math.Max(0, plot.BonusUntil - now);
        return new()
        {
            State = state, StateEndTime = Math.Max(0, until - now), PlantItem = plot.Crop, IsWatering = plot.IsWatered, CycleCount = plot.PaidCycles,
            RewardRate = bonusLeft > 0 ? BonusRate : 0, AddRewardEndTime = bonusLeft,
        };
    }

    [AllianceRecord]
    static void AddFarm(Player player, sm_camp_user_info record) => record.FincaData = player.Alliance() == null ? null : player.FarmRecord();

    public static void PushFarm(this Player owner) =>
        owner.Push(GAME.G_SMCampFincaUpdateInfo, new sm_camp_update_finca_info { FincaData = owner.FarmRecord() });

    /// <summary>The client changes no plot's state by itself: it is told when the next crop ripens or withers.</summary>
    internal static void WatchCrops(this Player owner)
    {
        long now = owner.Realm.Clock.Now;
        long next = owner.Farm().Plots.Select(plot => plot.StateAt(now).Until).Where(static until => until > 0).DefaultIfEmpty().Min();
        owner.CancelTimer(CropChanged);
        if (next > 0) owner.After(TimeSpan.FromMilliseconds(next - now), CropChanged);
    }

    [Timer("farm crop")]
    static void CropChanged(Player owner, long _)
    {
        owner.PushFarm();
        owner.WatchCrops();
    }
}
