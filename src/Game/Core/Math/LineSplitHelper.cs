using System.Numerics;

namespace Yunfan.Game;

/// <summary>Keeps segments (start, end) of a line and finds room between them.</summary>
public class LineSplitHelper
{
    const float Tolerance = .01f;
    readonly List<Vector2> _lineList = [];

    /// <summary>Spreads items evenly over a length: the first one's centre and the way to the next. False when they don't fit.</summary>
    public static bool AverageLinkSplit(float maxVal, float oneItemVal, int count, out float firstOffset, out float afterOffset)
    {
        (firstOffset, afterOffset) = (0, 0);
        if (count * oneItemVal > maxVal) return false;
        float gap = (maxVal - count * oneItemVal) / (count + 1);
        (firstOffset, afterOffset) = (oneItemVal * .5f + gap, gap + oneItemVal);
        return true;
    }

    public void Clear() => _lineList.Clear();

    public void AddLine(Vector2 line)
    {
        if (line.X < line.Y) _lineList.Insert(_lineList.FindIndex(l => l.X >= line.X) is >= 0 and var i ? i : _lineList.Count, line);
    }

    public void RemoveLine(Vector2 line)
    {
        if (line.X >= line.Y) return;
        int i = _lineList.FindIndex(l => l.X >= line.X - Tolerance && l.Y <= line.Y + Tolerance);
        if (i >= 0) _lineList.RemoveAt(i);
    }

    /// <summary>
    /// Where a segment goes so that it overlaps none: the nearest gap below it, given by its upper end, or above it, given by its lower one.
    /// </summary>
    public float FindBreak(Vector2 line, bool isDown)
    {
        float length = line.Y - line.X, edge = isDown ? line.Y : line.X;
        if (!_lineList.Exists(l => RectHelper.IsLineMixed(l, line, out _))) return edge;
        if (isDown)
        {
            for (int i = _lineList.Count - 1; i > 0; i--)
                if (_lineList[i - 1].Y <= line.X && _lineList[i].X - _lineList[i - 1].Y >= length) return _lineList[i].X;
            return _lineList[0].X;
        }
        for (int i = 1; i < _lineList.Count; i++)
            if (_lineList[i - 1].Y > line.X && _lineList[i].X - _lineList[i - 1].Y >= length) return _lineList[i - 1].Y;
        return _lineList.Max(l => l.Y);
    }
}
