namespace Yunfan.Rules;

/// <summary>The colours of a battle's gems: those of the start board, those that enter later, and a fixed ground if there is one.</summary>
public sealed class MTInitCellContext(Random random)
{
    int _newRandomElementTimes;

    /// <summary>Colours of the start board. All five when empty.</summary>
    public List<int> pInitElementRangeList { get; } = [];

    /// <summary>Colours of the gems that enter. All five when empty.</summary>
    public List<int> pNewElementRangeList { get; } = [];

    public MTInitGroundConfigVo pInitGroundConfigVo { get; set; }

    public void NewGame() => _newRandomElementTimes = 0;

    /// <summary>A fixed cell of the start board, as <see cref="MTMatchHelper.InitElementMap"/> asks for it.</summary>
    public bool GetInitConfigElementID(int row, int column, out MTCellInfo outCellInfo)
    {
        outCellInfo = default;
        return pInitGroundConfigVo?.GetCellInfo(row, column, out outCellInfo) == true && outCellInfo.pElementID > 0;
    }

    /// <summary>The colour of the next gem that enters: the ground's own sequence first, then drawn ones.</summary>
    public int GetNewRandomElementID()
    {
        if (pInitGroundConfigVo?.GetNewElementID(_newRandomElementTimes++, out int fixedID) == true) return fixedID;
        IReadOnlyList<int> colors = pNewElementRangeList.Count > 0 ? pNewElementRangeList : MTMatchHelper.AllElements;
        return colors[random.Next(colors.Count)];
    }
}
