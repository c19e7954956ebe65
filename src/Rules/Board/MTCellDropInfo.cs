namespace Yunfan.Rules;

/// <summary>A gem that falls within its column.</summary>
public readonly record struct MTCellDropInfo(int pColumn, int pOriRow, int pDstRow)
{
    public CellPos pOriPos => new(pOriRow, pColumn);
    public CellPos pDstPos => new(pDstRow, pColumn);
    public int pDropLen => Math.Abs(pDstRow - pOriRow);
}
