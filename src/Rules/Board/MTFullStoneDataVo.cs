using System.Security.Cryptography;
using System.Text;
using Google.Protobuf;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>
/// One board as the server sends it: 3 bytes for each cell, row after row. The first byte holds the colour in its high four bits and
/// the special kind in its low four; the other two belong to element effects and only travel along.
/// </summary>
public sealed class MTFullStoneDataVo
{
    const int CellBytes = 3;
    const int ELEMENT_ID_MASK = 0xF0, ELEMENT_ID_SAVE_OFFSET = 4, SPECIAL_TYPE_MASK = 0x0F;
    const int Rows = DEFAULT_MT_MAX_ROW, Columns = DEFAULT_MT_MAX_COL;

    /// <summary>Cells of a board. A cell's index is its row times the columns plus its column.</summary>
    internal const int CellCount = Rows * Columns;

    readonly byte[] _fullDataList = new byte[CellCount * CellBytes];

    /// <summary>0 when the board was filled from something that is no board.</summary>
    public int pMaxRow { get; private set; } = Rows;
    public int pMaxCol { get; private set; } = Columns;

    public bool IsValid() => pMaxRow > 0;
    public bool IsPosValid(CellPos pos) => IsPosValid(pos.x, pos.y);
    public bool IsPosValid(int row, int column) => (uint)row < (uint)pMaxRow && (uint)column < (uint)pMaxCol;

    /// <summary>Takes the server's bytes. Anything but 105 bytes makes the board invalid.</summary>
    public void FullData(ByteString serverData)
    {
        bool fits = serverData?.Length == _fullDataList.Length;
        (pMaxRow, pMaxCol) = fits ? (Rows, Columns) : (0, 0);
        if (fits) serverData.CopyTo(_fullDataList, 0);
    }

    public ByteString ToByteString() => ByteString.CopyFrom(_fullDataList);

    public void CopyFrom(MTFullStoneDataVo other)
    {
        (pMaxRow, pMaxCol) = (other.pMaxRow, other.pMaxCol);
        if (other.IsValid()) other._fullDataList.CopyTo(_fullDataList, 0);
    }

    public bool IsSame(MTFullStoneDataVo other) => other != null && _fullDataList.AsSpan().SequenceEqual(other._fullDataList);

    /// <summary>Empties every cell; the size stays.</summary>
    public void Clear() => Array.Clear(_fullDataList);

    public int GetStoneColor(CellPos pos) => GetStoneColor(pos.x, pos.y);
    public int GetStoneColor(int row, int column) => IsPosValid(row, column) ? ColorAt(row * Columns + column) : 0;

    public E_Stone_Effect GetStoneType(CellPos pos) => GetStoneType(pos.x, pos.y);
    public E_Stone_Effect GetStoneType(int row, int column) => IsPosValid(row, column) ? TypeAt(row * Columns + column) : 0;

    public MTCellInfo GetCellInfo(CellPos pos) => new(GetStoneColor(pos), GetStoneType(pos));
    public MTCellInfo GetCellInfo(int row, int column) => GetCellInfo(new CellPos(row, column));

    public void SetStoneColor(CellPos pos, int elementID)
    {
        if (IsPosValid(pos)) SetColorAt(pos.x * Columns + pos.y, elementID);
    }

    public void SetStoneType(CellPos pos, E_Stone_Effect specialType)
    {
        if (IsPosValid(pos)) SetAt(pos.x * Columns + pos.y, GetStoneColor(pos), specialType);
    }

    public void SetStoneCellInfo(CellPos pos, MTCellInfo info)
    {
        if (IsPosValid(pos)) SetAt(pos.x * Columns + pos.y, info.pElementID, info.pSpecialType);
    }

    /// <summary>Swaps colour and kind of two cells; nothing happens when either lies off the board.</summary>
    public void SwapStone(CellPos pos1, CellPos pos2)
    {
        if (!IsPosValid(pos1) || !IsPosValid(pos2)) return;
        ref byte a = ref _fullDataList[(pos1.x * Columns + pos1.y) * CellBytes], b = ref _fullDataList[(pos2.x * Columns + pos2.y) * CellBytes];
        (a, b) = (b, a);
    }

    /// <summary>Counts the gems by colour: entry i holds colour i + 1, up to the highest colour present.</summary>
    public void GetStoneColorStatistic(List<int> colorCountList)
    {
        if (colorCountList == null) return;
        colorCountList.Clear();
        for (int cell = 0; cell < pMaxRow * pMaxCol; cell++)
        {
            int color = ColorAt(cell);
            while (colorCountList.Count < color) colorCountList.Add(0);
            if (color > 0) colorCountList[color - 1]++;
        }
    }

    /// <summary>Prints the board for a log, under a fingerprint by which two boards can be compared at a glance.</summary>
    /// <param name="wrapColor">Gives a cell's text the look of its colour: (text to append to, element id, cell text).</param>
    public void PrintToStringBuilder(StringBuilder sb, Action<StringBuilder, int, string> wrapColor)
    {
        var digits = new StringBuilder();
        for (int cell = 0; cell < pMaxRow * pMaxCol; cell++) digits.Append(ColorAt(cell)).Append((int)TypeAt(cell));
        sb.Append(Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(digits.ToString())))).Append('\n');
        for (int row = 0; row < pMaxRow; row++)
        {
            if (row > 0) sb.Append('\n');
            for (int column = 0; column < pMaxCol; column++)
                wrapColor(sb, GetStoneColor(row, column), $"{GetStoneColor(row, column)}=={(int)GetStoneType(row, column)}, ");
        }
    }

    // The rules work on cell indexes, which they take from the board itself.
    internal int ColorAt(int cell) => _fullDataList[cell * CellBytes] >> ELEMENT_ID_SAVE_OFFSET;
    internal E_Stone_Effect TypeAt(int cell) => (E_Stone_Effect)(_fullDataList[cell * CellBytes] & SPECIAL_TYPE_MASK);
    internal MTCellInfo CellInfoAt(int cell) => new(ColorAt(cell), TypeAt(cell));

    internal void SetAt(int cell, int elementID, E_Stone_Effect specialType) =>
        _fullDataList[cell * CellBytes] = (byte)((elementID << ELEMENT_ID_SAVE_OFFSET & ELEMENT_ID_MASK) | ((int)specialType & SPECIAL_TYPE_MASK));

    internal void SetColorAt(int cell, int elementID) => SetAt(cell, elementID, TypeAt(cell));
}
