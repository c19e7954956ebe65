namespace Yunfan.Game;

/// <summary>
/// Finds a way between two cells of a grid. It heads for the target, backs up out of dead ends, may cross a few otherwise blocked cells
/// and cuts its own detours at the end: the way looks purposeful, but is not always the shortest. One search at a time.
/// </summary>
public class FindPathHelper
{
    static readonly Vector2Int up = new(0, 1), right = new(1, 0), down = new(0, -1), left = new(-1, 0);

    readonly HashSet<Vector2Int> _checkedCellSet = [];
    readonly HashSet<Vector2Int> _throughCellSet = [];
    readonly List<Vector2Int> walk = [];
    readonly Dictionary<Vector2Int, int> places = [];
    readonly Vector2Int[] preferred = new Vector2Int[4];

    Dictionary<Vector2Int, bool> _canWalkCoordDic, _canThroughCoordDic;
    Vector2Int _beginCoord, _endCoord;

    /// <summary>The cells that may be walked, and, if there are any, those that may be crossed in need. Start and target need no entry.</summary>
    public void SetWalkThroughData(Dictionary<Vector2Int, bool> canWalkDic, Dictionary<Vector2Int, bool> canThroughDic) =>
        (_canWalkCoordDic, _canThroughCoordDic) = (canWalkDic, canThroughDic);

    /// <summary>Fills the list with the way, both ends included, or leaves it alone and answers false.</summary>
    public bool FindPath(Vector2Int beginCoord, Vector2Int endCoord, List<Vector2Int> pathList, int throughTimes)
    {
        if (pathList == null || _canWalkCoordDic == null) return false;
        (_beginCoord, _endCoord) = (beginCoord, endCoord);
        _checkedCellSet.Clear();
        _throughCellSet.Clear();
        walk.Clear();
        Enter(beginCoord);
        var nearest = beginCoord;
        while (true)
        {
            var cur = walk[^1];
            if (TryStep(cur, _canWalkCoordDic, out var next))
            {
                Enter(next);
                if (next == endCoord) break;
                if (Distance(next) < Distance(nearest)) nearest = next;
            }
            // A wall is crossed only where the way has come closest to the target.
            else if (throughTimes >= 1 && (cur == nearest || _throughCellSet.Contains(cur)) && TryStep(cur, _canThroughCoordDic, out next))
            {
                Enter(next);
                _throughCellSet.Add(next);
                throughTimes--;
            }
            else
            {
                if (walk.Count < 2) return false;
                walk.RemoveAt(walk.Count - 1);
                if (_throughCellSet.Contains(cur)) throughTimes++;
            }
        }
        CutDetours(pathList);
        return true;
    }

    void Enter(Vector2Int cell)
    {
        walk.Add(cell);
        _checkedCellSet.Add(cell);
    }

    bool TryStep(Vector2Int from, Dictionary<Vector2Int, bool> open, out Vector2Int next)
    {
        next = default;
        if (open == null) return false;
        Prefer(from);
        foreach (var way in preferred)
        {
            next = from + way;
            if (_checkedCellSet.Contains(next)) continue;
            if (next == _beginCoord || next == _endCoord || open.GetValueOrDefault(next)) return true;
        }
        return false;
    }

    /// <summary>Sorts the four ways by how well they lead to the target: sideways first, unless it lies straight above or below.</summary>
    void Prefer(Vector2Int from)
    {
        var way = _endCoord - from;
        var (towards, back) = way.x >= 0 ? (right, left) : (left, right);
        var (climb, fall) = way.y >= 0 ? (up, down) : (down, up);
        if (way == default) Set(up, down, left, right);
        else if (way.x == 0) Set(climb, right, left, fall);
        else Set(towards, climb, fall, back);

        void Set(Vector2Int a, Vector2Int b, Vector2Int c, Vector2Int d) =>
            (preferred[0], preferred[1], preferred[2], preferred[3]) = (a, b, c, d);
    }

    /// <summary>Jumps ahead wherever the walk comes back beside itself.</summary>
    void CutDetours(List<Vector2Int> path)
    {
        places.Clear();
        for (int i = 0; i < walk.Count; i++) places[walk[i]] = i;
        path.Clear();
        for (int at = 0; at < walk.Count; at = Ahead(at)) path.Add(walk[at]);
    }

    int Ahead(int at)
    {
        int choice = at + 1;
        long best = long.MaxValue;
        Prefer(walk[at]);
        foreach (var way in preferred)
        {
            var cell = walk[at] + way;
            if (!places.TryGetValue(cell, out int place) || place <= at) continue;
            if (best != long.MaxValue && Distance(cell) >= best && place <= choice) continue;
            (choice, best) = (place, Distance(cell));
        }
        return choice;
    }

    // Squared: it is only compared.
    long Distance(Vector2Int cell)
    {
        long x = cell.x - _endCoord.x, y = cell.y - _endCoord.y;
        return x * x + y * y;
    }
}
