using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>
/// A straight run of three or more equal gems. Its cells in the order of the scan are its cells in the order of their indexes. The
/// shape rules take cells out of it.
/// </summary>
sealed class MTMatchBindTeam
{
    public int pElementID { get; private set; }
    public bool pVert { get; private set; }
    public CellSet Cells;

    int _step;

    public void SetData(int elementID, bool vert, int first, int count)
    {
        (pElementID, pVert, _step) = (elementID, vert, vert ? DEFAULT_MT_MAX_COL : 1);
        Cells = default;
        for (int i = 0; i < count; i++) Cells.Add(first + i * _step);
    }

    /// <summary>How a crossing lies among the cells of this run that no shape has used yet.</summary>
    public E_CrossPointMode GetCrossPointMode(int crossPoint, CellSet deadPointSet)
    {
        var live = Cells - deadPointSet;
        if (!live.Contains(crossPoint)) return E_CrossPointMode.isolate;
        bool before = live.Contains(crossPoint - _step), after = live.Contains(crossPoint + _step);
        if (before && after) return E_CrossPointMode.middle;
        return before && live.Contains(crossPoint - 2 * _step) || after && live.Contains(crossPoint + 2 * _step)
            ? E_CrossPointMode.side : E_CrossPointMode.isolate;
    }

    /// <summary>
    /// Takes the crossing and its two neighbours out of the run and marks them used. At a run's end the neighbour beyond it is marked
    /// too, whatever gem it holds, and the run keeps its far end.
    /// </summary>
    public void RemovePointByCrossPoint(int crossPoint, ref CellSet deadPointSet, List<int> removedPointList)
    {
        Use(crossPoint, ref deadPointSet);
        if (HasNeighbour(crossPoint, -1)) Use(crossPoint - _step, ref deadPointSet);
        if (HasNeighbour(crossPoint, 1)) Use(crossPoint + _step, ref deadPointSet);

        void Use(int cell, ref CellSet dead)
        {
            removedPointList.Add(cell);
            dead.Add(cell);
            Cells.Remove(cell);
        }
    }

    bool HasNeighbour(int cell, int way)
    {
        var pos = CellSet.PosOf(cell);
        return CellSet.IsOnBoard(pVert ? new(pos.x + way, pos.y) : new(pos.x, pos.y + way));
    }
}
