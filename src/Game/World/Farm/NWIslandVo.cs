using System.Numerics;
using static Yunfan.Game.NWDefines;

namespace Yunfan.Game;

/// <summary>A member's home: the main island, and the plots of his farm around it.</summary>
public class NWIslandVo
{
    public readonly CampFarmVo pFarmVo;
    public readonly NWIslandCellVo pMainCellVo;
    public readonly bool pIsSelf;

    /// <summary>Changed since the map last showed it.</summary>
    public bool pDirty { get; private set; } = true;

    public NWIslandVo(bool bSelf)
    {
        pIsSelf = bSelf;
        pFarmVo = new(this);
        pMainCellVo = new(this, E_IslandCellState.IslandMain);
    }

    /// <summary>Somebody else's.</summary>
    public NWIslandVo(camp_finca_data data) : this(bSelf: false) => FullData(data, init: true);

    public int pWorldPos => pFarmVo.world_pos;
    public void SetDirtyFalse() => pDirty = false;

    public void FullData(camp_finca_data data, bool init) => pDirty |= pFarmVo.FullData(data, init, Deadline.Now);

    public void FullPlotData(int index, camp_plot_data data)
    {
        if (pFarmVo.pCellList.ElementAtOrDefault(index) is { } cell) pDirty |= cell.FullData(index, data, Deadline.Now);
    }

    public void RefreshRewardBonus() => pFarmVo.pCellList.ForEach(static cell => cell.RefreshRewardBonus());
    public void CellBeginAbsorb() => pFarmVo.pCellList.ForEach(static cell => cell.StateBeginAbsorb());

    public bool HasUnAbsorbCell() =>
        pFarmVo.pCellList.Exists(static cell => cell.pCellState is not (E_IslandCellState.IslandNormal or E_IslandCellState.IslandVirtual));

    public float GetClientMockFincaProfit() => pFarmVo.GetClientMockFincaProfit();
}

/// <summary>A cell of a home's own small grid: a plot, the main island, or the place of the next plot.</summary>
public class NWIslandCellVo(NWIslandVo island, E_IslandCellState state)
{
    /// <summary>The rate of a bonus that doubles the income.</summary>
    const int Double = 10000;

    public readonly NWIslandVo pIslandVo = island;
    public readonly CampFarmPlotVo pFarmPlotVo = new();

    public Vector2Int pCellCoord;
    public int pCellIndex { get; private set; }
    public E_IslandCellState pCellState { get; private set; } = state;
    public bool pDirty { get; private set; } = true;

    public bool pIsSelf => pIslandVo.pIsSelf;

    /// <summary>Where it lies on its island.</summary>
    public Vector2 LocalPos => SeaGridHelper.CellCoordToLocalPosXY(NWConfig.Instance.pWorldMapConfig.pHomeIslandCellSize, pCellCoord);

    public void SetDirtyFalse() => pDirty = false;

    /// <summary>False for a plot that the island has no place for.</summary>
    public bool FullData(int index, camp_plot_data data, float time)
    {
        var places = NWConfig.Instance.pWorldMapConfig?.pHomeIslandCellPosList ?? [];
        if ((uint)index >= places.Count) return false;
        (pCellIndex, pCellCoord) = (index, places[index]);
        if (data == null) return false;
        pFarmPlotVo.FullData(data, time);
        RefreshRewardBonus();
        return pDirty = true;
    }

    public void RefreshRewardBonus()
    {
        pFarmPlotVo.ClearRewardBonus();
        pFarmPlotVo.AppendRewardBonus(pFarmPlotVo.pAddRewardEndTime, pFarmPlotVo.pRewardRate);
        pFarmPlotVo.AppendRewardBonus(NWorldModel.Instance.GetFarmRewardBuffEndTime(e_camp_buff_type.CampBuffFinca, 0), Double);
    }

    public void StateBeginAbsorb()
    {
        if (pCellState == E_IslandCellState.IslandNewBorn) pCellState = E_IslandCellState.IslandAbsorbing;
    }

    public void StateAbsorbDone() => pCellState = E_IslandCellState.IslandNormal;
}
