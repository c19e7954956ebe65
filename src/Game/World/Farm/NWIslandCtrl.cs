using System.Numerics;
using static Yunfan.Game.NWDefines;

namespace Yunfan.Game;

/// <summary>
/// The plots around a home on the map. The player's own island also has the place of his next plot, and tools and labels over each plot.
/// The town in the middle belongs to the map's cell.
/// </summary>
public sealed class NWIslandCtrl : Component
{
    /// <summary>Each holds one child as the pattern of all.</summary>
    public Node _plots, _tools;
    public NWIslandCellItem _visionalIslandCellItem;

    NWIslandVo _data;
    Vector2? lastFinger;

    public void SetData(NWIslandVo data)
    {
        bool isNew = data != _data;
        _data = data;
        RefreshData(isNew);
    }

    public void RefreshData(bool bForce = false)
    {
        if (_data == null || !(_data.pDirty || bForce)) return;
        _data.SetDirtyFalse();
        var cells = _data.pFarmVo.pCellList;
        _plots.ShowCopies<NWIslandCellItem>(cells.Count, (item, index) => item.SetData(cells[index], bForce));
        _tools.ShowCopies<NWIslandFarmCtrl>(_data.pIsSelf ? cells.Count : 0, (tools, index) => tools.SetData(cells[index]));

        var places = NWConfig.Instance.pWorldMapConfig.pHomeIslandCellPosList;
        _visionalIslandCellItem.Node.Active = _data.pIsSelf && cells.Count < places.Count;
        if (_visionalIslandCellItem.Node.Active)
            _visionalIslandCellItem.SetData(new(_data, E_IslandCellState.IslandVirtual) { pCellCoord = places[cells.Count] });
    }

    public void Clear()
    {
        _data = null;
        _tools.ShowCopies<NWIslandFarmCtrl>(0, null);
    }

    /// <summary>The islands of others rest, unless all farms are open to the finger.</summary>
    protected override void OnFrame()
    {
        var (mode, hand) = (NWMgr.Instance.pFarmMode, NWMgr.Instance.pIslandMgr);
        if (_data == null) return;
        bool hadFinger = hand.pHandIslandCell && hand.pHandIslandCell.GetData().pIslandVo == _data;
        if (!_data.pIsSelf && mode != E_FarmMode.all && !hadFinger) return;
        bool isTouched = mode != E_FarmMode.turnOff && Pointer.TouchCount > 0;
        var finger = isTouched ? Camera.Of(Node).ScreenToWorld(InputTouchHelper.GetInputPos()) : default(Vector2?);
        NWIslandCellItem under = null;
        for (int i = 0; i < _data.pFarmVo.pCellList.Count; i++)
        {
            var plot = _plots.Children[i].Get<NWIslandCellItem>();
            plot.Tick(Clock.Delta);
            if (finger is { } point && plot.Holds(point)) under = plot;
        }
        if (finger is { } place && _visionalIslandCellItem.Node.Active && _visionalIslandCellItem.Holds(place)) under = _visionalIslandCellItem;
        if (under || hadFinger) hand.SetHangIslandCell(under);
        if (_data.pIsSelf) NotePassed(hand.pPassed, lastFinger ?? finger, finger);
        lastFinger = finger;
    }

    /// <summary>A quick finger leaves out no plot on its way.</summary>
    void NotePassed(List<NWIslandCellItem> passed, Vector2? start, Vector2? end)
    {
        const float Stride = .2f;
        passed.Clear();
        if (start is not { } from || end is not { } to) return;
        int steps = 1 + (int)(Vector2.Distance(from, to) / Stride);
        for (int i = 1; i <= steps; i++)
            for (int k = 0; k < _data.pFarmVo.pCellList.Count; k++)
                if (_plots.Children[k].Get<NWIslandCellItem>() is var plot && plot.Holds(Vector2.Lerp(from, to, (float)i / steps))
                    && !passed.Contains(plot)) passed.Add(plot);
    }

    /// <summary>Null for the place of the next plot, and on the islands of others.</summary>
    public NWIslandFarmCtrl ToolsOf(NWIslandCellVo cell) =>
        cell.pIsSelf && cell.pCellState != E_IslandCellState.IslandVirtual ? _tools.Children[cell.pCellIndex].Get<NWIslandFarmCtrl>() : null;
}

/// <summary>Knows which plot lies under the player's finger while he farms, also when the finger drags a seed.</summary>
public sealed class NWIslandMgr
{
    /// <summary>Null for none.</summary>
    public NWIslandCellItem pHandIslandCell { get; private set; }

    /// <summary>The player's own plots over which the finger has gone since the last frame, in their order.</summary>
    public List<NWIslandCellItem> pPassed { get; } = [];

    public void SetHangIslandCell(NWIslandCellItem item)
    {
        if (ReferenceEquals(item, pHandIslandCell)) return;
        if (pHandIslandCell) pHandIslandCell.SetHang(false);
        pHandIslandCell = item;
        if (item) item.SetHang(true);
    }

    public void Forget()
    {
        SetHangIslandCell(null);
        pPassed.Clear();
    }
}
