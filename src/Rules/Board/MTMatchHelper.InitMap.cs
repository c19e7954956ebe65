namespace Yunfan.Rules;

// New boards.
public sealed partial class MTMatchHelper
{
    /// <summary>The colours from 1 to 5, for whoever has no list of his own.</summary>
    public static readonly IReadOnlyList<int> AllElements = [1, 2, 3, 4, 5];

    readonly List<int> _realInitElementRangeList = [];

    /// <summary>Draws a board on which no drawn gem completes a line with those before it.</summary>
    /// <param name="elementIDList">The colours to draw from; all five when it is empty.</param>
    /// <param name="getInitElementIDDelegate">Fixed cells, which stay as they are given; may be none.</param>
    public void InitElementMap(MTFullStoneDataVo fullStoneDataVo, int maxRow, int maxCol, IReadOnlyList<int> elementIDList,
        GetInitElementIDDelegate getInitElementIDDelegate)
    {
        if (elementIDList is not { Count: > 0 }) elementIDList = AllElements;
        fullStoneDataVo.Clear();
        for (int row = 0; row < maxRow; row++)
            for (int column = 0; column < maxCol; column++)
            {
                if (getInitElementIDDelegate == null || !getInitElementIDDelegate(row, column, out var info))
                    info = new(DrawElement(fullStoneDataVo, row, column, elementIDList), E_Stone_Effect.TypeNone);
                fullStoneDataVo.SetStoneCellInfo(new(row, column), info);
            }
    }

    int DrawElement(MTFullStoneDataVo board, int row, int column, IReadOnlyList<int> elementIDList)
    {
        _realInitElementRangeList.Clear();
        _realInitElementRangeList.AddRange(elementIDList);
        Except(board.GetStoneColor(row, column - 1), board.GetStoneColor(row, column - 2));
        Except(board.GetStoneColor(row - 1, column), board.GetStoneColor(row - 2, column));
        return _realInitElementRangeList[random.Next(_realInitElementRangeList.Count)];

        // The last colour stays, even when it completes a line.
        void Except(int first, int second)
        {
            if (first > 0 && first == second && _realInitElementRangeList.Exists(e => e != first))
                _realInitElementRangeList.RemoveAll(e => e == first);
        }
    }

    /// <summary>Draws boards until one has a move.</summary>
    public void InitPlayableElementMap(MTFullStoneDataVo fullStoneDataVo, IReadOnlyList<int> elementIDList)
    {
        do InitElementMap(fullStoneDataVo, Rows, Columns, elementIDList, null);
        while (!CheckNextMove(fullStoneDataVo, out _, out _));
    }
}
