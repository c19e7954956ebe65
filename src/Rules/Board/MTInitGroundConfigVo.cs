namespace Yunfan.Rules;

/// <summary>A fixed start board, and the colours of the first gems that enter it.</summary>
public sealed class MTInitGroundConfigVo
{
    readonly List<int> _newSpecificElementIDList = [];
    MTFullStoneDataVo _fullStoneVo;

    public int pID { get; private set; }

    /// <summary>Takes the rows of one ground, from row 0 of the board on. Each cell reads "colour|kind"; an empty cell is drawn.</summary>
    public void FullData(int id, IReadOnlyList<TableMTInitGround> tableDataList)
    {
        pID = id;
        _fullStoneVo = null;
        _newSpecificElementIDList.Clear();
        if (tableDataList is not [{ column.Length: > 0 }, ..]) return;
        _fullStoneVo = new();
        for (int row = 0; row < tableDataList.Count; row++)
        {
            var cells = tableDataList[row].column ?? [];
            for (int column = 0; column < cells.Length; column++)
            {
                var numbers = ListText.Ints(cells[column]);
                if (numbers.Count > 0)
                    _fullStoneVo.SetStoneCellInfo(new(row, column), new(numbers[0], numbers.Count > 1 ? (E_Stone_Effect)numbers[1] : 0));
            }
            _newSpecificElementIDList.AddRange(tableDataList[row].specificNewElementList ?? []);
        }
    }

    public bool GetCellInfo(int row, int column, out MTCellInfo outInfo)
    {
        outInfo = _fullStoneVo?.GetCellInfo(row, column) ?? default;
        return _fullStoneVo?.IsPosValid(row, column) == true;
    }

    public bool GetNewElementID(int index, out int outElementID)
    {
        bool isFixed = index >= 0 && index < _newSpecificElementIDList.Count;
        outElementID = isFixed ? _newSpecificElementIDList[index] : 0;
        return isFixed;
    }
}
