namespace Yunfan.Rules;

/// <summary>Groups of cells.</summary>
public static class GridHelper
{
    /// <summary>
    /// The groups of cells that touch each other along an edge. A group begins with the neighbours of its first cell, which comes in
    /// through them; a cell without neighbours gives an empty group.
    /// </summary>
    public static List<List<CellPos>> SplitConnectList(IReadOnlyCollection<CellPos> allCellList)
    {
        List<List<CellPos>> groups = [];
        if (allCellList == null) return groups;
        HashSet<CellPos> origin = [.. allCellList], already = [];
        foreach (var first in allCellList)
        {
            if (already.Contains(first)) continue;
            List<CellPos> group = [], toCheck = [.. Neighbours(first)];
            for (int i = 0; i < toCheck.Count; i++)
            {
                if (!origin.Contains(toCheck[i]) || !already.Add(toCheck[i])) continue;
                group.Add(toCheck[i]);
                toCheck.AddRange(Neighbours(toCheck[i]));
            }
            groups.Add(group);
        }
        return groups;
    }

    static CellPos[] Neighbours(CellPos p) => [new(p.x + 1, p.y), new(p.x - 1, p.y), new(p.x, p.y + 1), new(p.x, p.y - 1)];

    /// <summary>The cell nearest to the middle of a group; of one or two cells the first.</summary>
    public static CellPos GetMiddleCell(IReadOnlyList<CellPos> cellList)
    {
        if (cellList.Count < 3) return cellList.Count == 0 ? default : cellList[0];
        double x = cellList.Average(c => c.x), y = cellList.Average(c => c.y);
        return cellList.MinBy(c => (c.x - x) * (c.x - x) + (c.y - y) * (c.y - y));
    }
}
