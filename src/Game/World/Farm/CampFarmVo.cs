using static Yunfan.Game.NWDefines;

namespace Yunfan.Game;

/// <summary>A farm as the server last told it. Times are on the client's clock.</summary>
public class CampFarmVo(NWIslandVo island)
{
    public int world_pos, danger_value;

    /// <summary>The income that the server has stored, and what raids have brought.</summary>
    public long total_reward, rob_reward;
    public float protect_end_time;

    /// <summary>From then on the income may be collected again.</summary>
    public float profitOverTime;

    /// <summary>The plots, in their order.</summary>
    public readonly List<NWIslandCellVo> pCellList = [];

    /// <summary>True when there is something new to show.</summary>
    public bool FullData(camp_finca_data data, bool init, float time)
    {
        bool changed = (world_pos, danger_value, total_reward, rob_reward, pCellList.Count)
            != (data.WorldPos, data.DangerValue, data.TotalReward, data.RobReward, data.PlotDatas.Count);
        (world_pos, danger_value, total_reward, rob_reward) = (data.WorldPos, data.DangerValue, data.TotalReward, data.RobReward);
        protect_end_time = data.ProtectEndTime / 1000f + time;
        profitOverTime = time + Math.Max(0, WorldRules.CollectSeconds - data.LastRewardTime / 1000);

        while (pCellList.Count < data.PlotDatas.Count)
            pCellList.Add(new(island, init ? E_IslandCellState.IslandNormal : E_IslandCellState.IslandNewBorn));
        pCellList.RemoveRange(data.PlotDatas.Count, pCellList.Count - data.PlotDatas.Count);
        foreach (var (index, cell) in pCellList.Index())
        {
            changed |= cell.FullData(index, data.PlotDatas[index], time);
            if (island.pIsSelf) cell.pFarmPlotVo.RefreshRewardCount(time);
        }
        return changed;
    }

    /// <summary>What the plots have earned since the server last counted.</summary>
    public float GetClientMockFincaProfit()
    {
        float now = Deadline.Now, sum = 0;
        foreach (var cell in pCellList) sum += cell.pFarmPlotVo.GetClientMockFincaProfit(now);
        return sum;
    }
}

/// <summary>A plot. Only the server changes its state; a ripe crop pays in cycles until <see cref="pStateEndTime"/>.</summary>
public class CampFarmPlotVo
{
    /// <summary>Each covers the cycles from 1 to its count.</summary>
    readonly List<(int Count, long Rate)> _bonusInfoList = [];

    public PlotState pState;
    public bool is_watering;
    public int plant_item;
    public float pStateEndTime;

    /// <summary>The plot's own bonus, in ten-thousandths of a cycle's income, and its end; -1 for none.</summary>
    public long pRewardRate;
    public float pAddRewardEndTime;

    /// <summary>Cycles that are in the income which the server has stored.</summary>
    public int pAlreadyAddFinacaProfitCount;

    /// <summary>Null without a crop.</summary>
    public TableNWCrops pTableData { get; private set; }
    public float pPerCycleTime => pTableData?.PerCycleTime ?? 0;
    public int pTotalCycleCount => pTableData?.TotalCycleCount ?? 0;

    bool IsBearing => pState == PlotState.PlotRipe && pPerCycleTime > 0;
    float CycleIncome => pPerCycleTime / 60 * pTableData.ProudceTime;

    public void FullData(camp_plot_data data, float time)
    {
        bool planted = data.PlantItem > 0;
        (pState, is_watering, plant_item, pRewardRate) = (data.State, data.IsWatering, data.PlantItem, data.RewardRate);
        pStateEndTime = planted ? data.StateEndTime / 1000f + time : 0;
        pAddRewardEndTime = data.AddRewardEndTime > 0 ? data.AddRewardEndTime / 1000f + time : -1;
        pTableData = planted ? TableDataManager.GetById<TableNWCrops>(plant_item, false) : null;
        ClearRewardBonus();
    }

    public void ClearRewardBonus() => _bonusInfoList.Clear();

    /// <summary>The bonus covers the cycles that are finished by its end.</summary>
    public void AppendRewardBonus(float endTime, long rate)
    {
        if (endTime < 0 || rate == 0 || pPerCycleTime <= 0) return;
        if (CyclesBy(endTime) is > 0 and var count) _bonusInfoList.Add((count, rate));
    }

    int CyclesBy(float time) => Math.Clamp(pTotalCycleCount - (int)MathF.Ceiling((pStateEndTime - time) / pPerCycleTime), 0, pTotalCycleCount);

    public int GetAlreadyCycleCount(float time) => IsBearing ? CyclesBy(time) : 0;
    public void RefreshRewardCount(float time) => pAlreadyAddFinacaProfitCount = GetAlreadyCycleCount(time);

    /// <summary>Cycles since it became ripe, with the share of the running one.</summary>
    public float GetCurrentTotalProgress(float time) => IsBearing ? pTotalCycleCount - MathF.Max(pStateEndTime - time, 0) / pPerCycleTime : 0;

    /// <summary>What it has earned since the server last counted.</summary>
    public float GetClientMockFincaProfit(float time) => IncomeOfCycles(pAlreadyAddFinacaProfitCount, GetAlreadyCycleCount(time));

    /// <summary>The income of the cycle that ends nearest to this time.</summary>
    public float GetLastAddFincaProfit(float time) =>
        GetAlreadyCycleCount(time + pPerCycleTime / 2) is > 0 and var cycle ? IncomeOfCycles(cycle - 1, cycle) : 0;

    float IncomeOfCycles(int after, int last)
    {
        if (last <= after) return 0;
        float cycles = last - after;
        foreach (var (count, rate) in _bonusInfoList) cycles += rate / (float)FarmRules.WholeRate * Math.Clamp(count - after, 0, last - after);
        return cycles * CycleIncome;
    }
}

/// <summary>A doubled income: of the farm (value 0), or of the march whose line id is the value.</summary>
public class NWorldFarmRewardBuffVo(camp_reward_buff_time data)
{
    public readonly e_camp_buff_type buff_type = data.BuffType;
    public readonly long value = data.Values.FirstOrDefault();
    public readonly float pEndTime = data.BuffEndTime < 1 ? -1 : Deadline.Now + data.BuffEndTime / 1000;
}
