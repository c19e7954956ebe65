namespace Yunfan.Rules;

/// <summary>
/// A gem that enters the board in a pass: a special gem starts on the cell where it was made, a refill beyond the board's edge.
/// Gems that a unit's skill made name the buff effect and the unit.
/// </summary>
public readonly record struct MTNewCellInfo(CellPos pPos, MTCellInfo pCellInfo, int pBuffEffectID = 0, int pCasterSMID = 0, int pDstRow = 0)
{
    public int pDropLen => Math.Abs(pDstRow - pPos.x);
}
