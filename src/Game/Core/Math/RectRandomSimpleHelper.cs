using System.Numerics;

namespace Yunfan.Game;

/// <summary>Looks for a free place for a rectangle by trying. Rectangles are (left, right, bottom, top).</summary>
public class RectRandomSimpleHelper
{
    const int MostTries = 100_000;
    readonly List<Vector4> _rectList = [];
    Vector4 _maxRange;

    public void SetMaxRange(Vector4 rect) => _maxRange = rect;
    public void AddRect(Vector4 rect) => _rectList.Add(rect);
    public void Clear() => _rectList.Clear();

    /// <summary>One try. The place is given even when it is taken; nothing is added.</summary>
    public bool GetRandomRect(Vector2 size, out Vector4 rect)
    {
        var half = size / 2;
        float x = SharedRandom.Range(_maxRange.X + half.X, _maxRange.Y - half.X);
        float y = SharedRandom.Range(_maxRange.Z + half.Y, _maxRange.W - half.Y);
        var place = rect = new(x - half.X, x + half.X, y - half.Y, y + half.Y);
        return !_rectList.Exists(r => RectHelper.IsRectMixed(r, place));
    }

    /// <summary>Tries until a place is free. Where none is found, the last one that at least keeps clear of one rectangle is offered.</summary>
    public void GetRandomRectTimes(
        Vector2 size, Vector4 mustExcludeRect, int times, out bool find, out Vector4 rect, out bool findMustExclude, out Vector4 mustExcludeRectOut)
    {
        (find, rect, findMustExclude, mustExcludeRectOut) = (false, default, false, default);
        for (int i = Math.Min(times, MostTries); i > 0 && !find; i--)
        {
            find = GetRandomRect(size, out rect);
            if (!find && RectHelper.IsRectMixed(rect, mustExcludeRect)) continue;
            (findMustExclude, mustExcludeRectOut) = (true, rect);
        }
    }
}
