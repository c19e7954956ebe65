using System.Numerics;
using System.Text;

namespace Yunfan.Game;

/// <summary>The marches that the map knows: the player's own by their fleet, and others as long as their ships are under way.</summary>
public class NWModel : Proxy<NWModel>
{
    readonly NWLineVo[] _selfCampLineDataList = new NWLineVo[WorldRules.Fleets];
    readonly Dictionary<long, NWLineVo> _lineDic = [];

    /// <summary>By fleet: its last march, which may be over; null while none is known.</summary>
    public IReadOnlyList<NWLineVo> pSelfCampLineDataList => _selfCampLineDataList;

    IEnumerable<NWLineVo> OwnLines => _selfCampLineDataList.Where(static line => line != null);
    IEnumerable<NWLineVo> AllLines => OwnLines.Concat(_lineDic.Values);

    /// <summary>The player's own come first.</summary>
    public IEnumerable<NWShipItem> ShownShips => AllLines.Select(static line => line.pShipItem).Where(static ship => ship is not null);

    public override void OnReset()
    {
        HideLines();
        _lineDic.Clear();
        Array.Clear(_selfCampLineDataList);
    }

    /// <summary>Fleets count from 1; null data frees one.</summary>
    public void UpdateSelfCampLineData(int pos, camp_line_data data)
    {
        if (pos is < 1 or > WorldRules.Fleets) return;
        ref var line = ref _selfCampLineDataList[pos - 1];
        if (line?.pLineID != data?.LineId)
        {
            line?.SaveRes();
            line = data == null ? null : new(isOwn: true);
        }
        line?.FullData(data);
    }

    public void UpdateLineDataList(IEnumerable<camp_line_data> dataList)
    {
        foreach (var data in dataList.Where(data => !IsSelfLine(data.LineId)))
        {
            _lineDic.TryAdd(data.LineId, new(isOwn: false));
            _lineDic[data.LineId].FullData(data);
        }
    }

    /// <summary>
    /// An answer names every ship that crosses the box it was asked for. One that is missing there has arrived sooner than the map knew: it was
    /// called back, or sped up.
    /// </summary>
    public void ForgetLinesMissingIn(sm_camp_move_line_list answer)
    {
        var corner = new Vector2(answer.Pos.X, answer.Pos.Y);
        var box = Area.Between(corner, corner + new Vector2(answer.Pos.Wide, answer.Pos.High));
        var named = answer.LineDatas.Select(static line => line.LineId).ToHashSet();
        foreach (var line in _lineDic.Values)
        {
            if (named.Contains(line.pLineID) || !line.IsCrossing(box)) continue;
            line.SaveRes();
            _lineDic.Remove(line.pLineID);
        }
    }

    public bool IsSelfLine(long lineID) => GetSelfLineByLineID(lineID) != null;

    public NWLineVo GetSelfLineByLineID(long lineID)
    {
        foreach (var line in _selfCampLineDataList)
            if (line?.pLineID == lineID) return line;
        return null;
    }

    /// <summary>Whether an own fleet gathers or fights at a cell; <c>LineNone</c> when none is there.</summary>
    public Line_State OwnStateAt(Vector2Int cell)
    {
        foreach (var line in _selfCampLineDataList)
            if (line is { pLineState: Line_State.LineWait or Line_State.LineFight } && line.pEndCellCoord == cell) return line.pLineState;
        return Line_State.LineNone;
    }

    public bool IsCrossed(Area area) => AllLines.Any(line => line.IsShowLine(Deadline.Now) && area.IsCrossedBy(line.pBeginPos, line.pEndPos));

    // ---- On the map ----

    public void ShowLines(NWMapHelper map, Area view, float time)
    {
        foreach (var line in _selfCampLineDataList) line?.Tick(map, view, time);
        foreach (var line in _lineDic.Values)
        {
            line.Tick(map, view, time);
            if (!line.IsShowLine(time)) _lineDic.Remove(line.pLineID);
        }
    }

    public void HideLines()
    {
        foreach (var line in AllLines) line.SaveRes();
    }

    /// <summary>Forgets the marches of others, until the server tells them again.</summary>
    public void ClearLine()
    {
        HideLines();
        _lineDic.Clear();
    }

    public string GetDebugInfoLine()
    {
        var text = new StringBuilder("--- 自己的线 ---\n");
        foreach (var line in OwnLines.Where(static line => !line.IsEnd)) text.Append(line.GetDebugInfo()).Append('\n');
        text.Append("--- 其它玩家的线 ---\n");
        foreach (var line in _lineDic.Values) text.Append(line.GetDebugInfo()).Append('\n');
        return text.ToString();
    }
}
