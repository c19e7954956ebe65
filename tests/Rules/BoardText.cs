using Yunfan.Rules;

namespace Yunfan.Tests;

/// <summary>Boards written as text: a colour and, for a special gem, a letter; "." is a gem that lines up with nothing around it.</summary>
static class BoardText
{
    const string Kinds = " bmvcr";

    public static MTFullStoneDataVo Board(string text)
    {
        var board = new MTFullStoneDataVo();
        var rows = text.Split('/');
        for (int row = 0; row < board.pMaxRow; row++)
        {
            var cells = row < rows.Length ? rows[row].Split(' ', StringSplitOptions.RemoveEmptyEntries) : [];
            for (int column = 0; column < board.pMaxCol; column++)
            {
                var cell = column < cells.Length ? cells[column] : ".";
                int color = cell[0] == '.' ? 2 + (column + 2 * row) % 4 : cell[0] - '0';
                board.SetStoneCellInfo(new(row, column), new(color, cell.Length > 1 ? (E_Stone_Effect)Kinds.IndexOf(cell[1]) : 0));
            }
        }
        return board;
    }

    public static string Cells(IEnumerable<CellPos> cells) => string.Join(' ', cells.OrderBy(c => c.x).ThenBy(c => c.y).Select(c => $"{c.x}{c.y}"));

    public static string Made(MTMatchOnceInfo pass) =>
        string.Join(' ', pass.pNewSpItemList.Select(m => $"{m.pCellInfo.pElementID}{Kinds[(int)m.pCellInfo.pSpecialType]}@{m.pPos.x}{m.pPos.y}"));
}
