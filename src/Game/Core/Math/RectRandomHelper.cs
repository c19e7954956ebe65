using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Places rectangles in the room that obstacles leave, without trying in vain. Rectangles are (left, right, bottom, top); touching counts as
/// overlapping.
/// </summary>
public class RectRandomHelper
{
    readonly List<Vector4> stones = [];
    Vector4 _maxRange;

    /// <summary>Starts anew with this area; one without width or height is ignored.</summary>
    public void SetMaxRange(Vector4 rect)
    {
        if (!IsProper(rect)) return;
        _maxRange = rect;
        stones.Clear();
    }

    public void Clear() => stones.Clear();

    public bool IsValid(Vector4 rect) => IsInMaxRange(rect) && !IsMixed(rect);

    public bool IsInMaxRange(Vector4 rect) =>
        IsProper(rect) && rect.X >= _maxRange.X && rect.Y <= _maxRange.Y && rect.Z >= _maxRange.Z && rect.W <= _maxRange.W;

    /// <summary>The area's border is an obstacle too.</summary>
    public bool IsMixed(Vector4 rect) =>
        rect.X <= _maxRange.X || rect.Y >= _maxRange.Y || rect.Z <= _maxRange.Z || rect.W >= _maxRange.W
        || stones.Exists(stone => RectHelper.IsRectMixed(stone, rect));

    public bool AddStoneRect(Vector4 rect)
    {
        bool valid = IsValid(rect);
        if (valid) stones.Add(rect);
        return valid;
    }

    /// <summary>Places a rectangle of this size somewhere free and makes it an obstacle. False when there is no room.</summary>
    public bool GetRandomRect(Vector2 size, out Vector4 rect)
    {
        rect = default;
        var free = GetSplitRectList(size);
        if (free.Count == 0) return false;
        var room = free[SharedRandom.Range(0, free.Count)];
        float left = SharedRandom.Range(room.X, room.Y - size.X), bottom = SharedRandom.Range(room.Z, room.W - size.Y);
        rect = new(left, left + size.X, bottom, bottom + size.Y);
        stones.Add(rect);
        return true;
    }

    /// <summary>The free rectangles that are larger than this; they may overlap each other.</summary>
    public List<Vector4> GetSplitRectList(Vector2 minSize)
    {
        List<Vector4> free = [_maxRange];
        foreach (var stone in stones) free = [.. free.SelectMany(room => Around(room, stone)).Where(IsLargeEnough).Distinct()];
        return free.FindAll(IsLargeEnough);

        bool IsLargeEnough(Vector4 room) => room.Y - room.X > minSize.X && room.W - room.Z > minSize.Y;
    }

    /// <summary>What an obstacle leaves of a room: the strips on its four sides.</summary>
    static IEnumerable<Vector4> Around(Vector4 room, Vector4 stone) => !RectHelper.IsRectMixed(room, stone) ? [room]
        : [room with { Y = stone.X }, room with { X = stone.Y }, room with { W = stone.Z }, room with { Z = stone.W }];

    static bool IsProper(Vector4 rect) => rect.X < rect.Y && rect.Z < rect.W;
}
