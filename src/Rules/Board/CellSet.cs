using System.Numerics;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>A set of board cells, one bit for each cell index. Enumerates from the lowest row and column on.</summary>
struct CellSet(ulong bits)
{
    /// <summary>For each cell the lines of three that it is part of.</summary>
    static readonly ulong[][] lines = [.. Enumerable.Range(0, MTFullStoneDataVo.CellCount).Select(cell => LinesThrough(PosOf(cell)))];

    ulong _bits = bits;

    public readonly int Count => BitOperations.PopCount(_bits);
    public readonly bool IsEmpty => _bits == 0;

    /// <summary>The lowest cell; there must be one.</summary>
    public readonly int First => BitOperations.TrailingZeroCount(_bits);

    /// <summary>Indexes beyond the board, negative ones included, fall on bits that no cell uses.</summary>
    public readonly bool Contains(int cell) => (_bits >> cell & 1) != 0;

    public void Add(int cell) => _bits |= 1UL << cell;
    public void Remove(int cell) => _bits &= ~(1UL << cell);

    public readonly bool HasLineThrough(int cell)
    {
        foreach (ulong line in lines[cell])
            if ((_bits & line) == line) return true;
        return false;
    }

    static ulong[] LinesThrough(CellPos pos)
    {
        List<ulong> through = [];
        for (int back = 0; back < 3; back++)
        {
            Add([.. Enumerable.Range(0, 3).Select(i => new CellPos(pos.x, pos.y - back + i))]);
            Add([.. Enumerable.Range(0, 3).Select(i => new CellPos(pos.x - back + i, pos.y))]);
        }
        return [.. through];

        void Add(CellPos[] line)
        {
            if (line.All(IsOnBoard)) through.Add(line.Aggregate(0UL, (set, cell) => set | 1UL << IndexOf(cell)));
        }
    }

    public static CellSet operator &(CellSet a, CellSet b) => new(a._bits & b._bits);
    public static CellSet operator |(CellSet a, CellSet b) => new(a._bits | b._bits);
    public static CellSet operator -(CellSet a, CellSet b) => new(a._bits & ~b._bits);

    public static bool IsOnBoard(CellPos pos) => (uint)pos.x < DEFAULT_MT_MAX_ROW && (uint)pos.y < DEFAULT_MT_MAX_COL;
    public static int IndexOf(CellPos pos) => pos.x * DEFAULT_MT_MAX_COL + pos.y;
    public static CellPos PosOf(int cell) => new(cell / DEFAULT_MT_MAX_COL, cell % DEFAULT_MT_MAX_COL);

    public readonly Enumerator GetEnumerator() => new(_bits);

    public struct Enumerator(ulong left)
    {
        ulong _left = left;
        public int Current { get; private set; }

        public bool MoveNext()
        {
            if (_left == 0) return false;
            Current = BitOperations.TrailingZeroCount(_left);
            _left &= _left - 1;
            return true;
        }
    }
}
