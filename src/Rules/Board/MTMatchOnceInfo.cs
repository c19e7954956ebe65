using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>
/// One pass of the board: what cleared, which special gems it made, what fell, what entered, and the board afterwards. The rules and
/// the server's records fill it, the board's view plays it.
/// </summary>
public sealed class MTMatchOnceInfo
{
    readonly MTMatchClearDataVo[] _clearDataByCell = new MTMatchClearDataVo[MTFullStoneDataVo.CellCount];
    readonly List<MTMatchClearDataVo> _clearDataList = new(MTFullStoneDataVo.CellCount);
    readonly List<MTNewCellInfo> _newSpItemList = [];
    readonly List<MTCellDropInfo> _dropInfoList = [];
    readonly List<MTNewCellInfo> _newDropList = [];
    CellSet _cleared, _newSpItems;

    /// <summary>The pass's number within its move; 0 is the pass of the swap itself.</summary>
    public int pIndex { get; set; }

    /// <summary>The cleared cells, in the order in which they were found.</summary>
    public IReadOnlyList<MTMatchClearDataVo> pClearDataList => _clearDataList;

    /// <summary>The special gems that the pass made, each on the cell where it was made.</summary>
    public IReadOnlyList<MTNewCellInfo> pNewSpItemList => _newSpItemList;

    /// <summary>The falls of gems that were on the board before.</summary>
    public IReadOnlyList<MTCellDropInfo> pDropInfoList => _dropInfoList;

    /// <summary>The gems that entered: first the new special gems, then the refills.</summary>
    public IReadOnlyList<MTNewCellInfo> pNewDropList => _newDropList;

    /// <summary>The board at the end of the pass.</summary>
    public MTFullStoneDataVo pOnceEndFullStoneData { get; } = new();

    public int pClearDataListMinRow => _clearDataList.Count == 0 ? DEFAULT_MT_MAX_ROW : _clearDataList.Min(c => c.pPos.x);
    public int pClearDataListMaxRow => _clearDataList.Count == 0 ? 0 : _clearDataList.Max(c => c.pPos.x);

    internal CellSet Cleared => _cleared;

    public bool IsEmpty() => _clearDataList.Count == 0;
    public bool IsContainNewItem(CellPos pos) => CellSet.IsOnBoard(pos) && _newSpItems.Contains(CellSet.IndexOf(pos));

    /// <summary>Whether the gem that was at this cell, or entered from it, came to rest elsewhere.</summary>
    public bool IsStoneMoved(CellPos pos)
    {
        foreach (var drop in _dropInfoList)
            if (drop.pOriPos == pos) return drop.pDropLen > 0;
        foreach (var drop in _newDropList)
            if (drop.pPos == pos) return drop.pDropLen > 0;
        return false;
    }

    public void Clear()
    {
        pIndex = 0;
        _cleared = _newSpItems = default;
        _clearDataList.Clear();
        _newSpItemList.Clear();
        _dropInfoList.Clear();
        _newDropList.Clear();
        pOnceEndFullStoneData.Clear();
    }

    public MTMatchClearDataVo GetClearDataVo(CellPos pos) =>
        CellSet.IsOnBoard(pos) && _cleared.Contains(CellSet.IndexOf(pos)) ? _clearDataByCell[CellSet.IndexOf(pos)] : null;

    /// <summary>Records a cell as cleared; a cell recorded before takes the new gem. An empty cell clears nothing and gives none.</summary>
    public MTMatchClearDataVo AddClearData(CellPos pos, MTCellInfo cellInfo)
    {
        if (cellInfo.pElementID < 1 || !CellSet.IsOnBoard(pos)) return null;
        int cell = CellSet.IndexOf(pos);
        var data = _clearDataByCell[cell] ??= new();
        if (!_cleared.Contains(cell))
        {
            data.Clear();
            _cleared.Add(cell);
            _clearDataList.Add(data);
        }
        data.SetData(pos, cellInfo);
        return data;
    }

    public void RemoveClearData(CellPos pos)
    {
        if (_clearDataList.Remove(GetClearDataVo(pos))) _cleared.Remove(CellSet.IndexOf(pos));
    }

    public void RemoveClearDataNotInPosSet(IReadOnlySet<CellPos> kept)
    {
        foreach (var cleared in _clearDataList.FindAll(data => !kept.Contains(data.pPos))) RemoveClearData(cleared.pPos);
    }

    /// <summary>Notes that a special gem cleared this cell. A cell that is not cleared gets nothing.</summary>
    public void AddClearDataSPTrigger(CellPos pos, CellPos mainTriggerPos, MTCellInfo mainTriggerSPCellInfo) =>
        GetClearDataVo(pos)?.AddSPTrigger(mainTriggerPos, mainTriggerSPCellInfo);

    /// <summary>Records a special gem made at a cell; the first one made there stays.</summary>
    public bool AddNewSpItem(CellPos pos, int elementID, E_Stone_Effect specialType, int buffEffectID, int casterSMID)
    {
        if (!CellSet.IsOnBoard(pos) || IsContainNewItem(pos)) return false;
        _newSpItems.Add(CellSet.IndexOf(pos));
        _newSpItemList.Add(new(pos, new(elementID, specialType), buffEffectID, casterSMID));
        return true;
    }

    public void AddDropInfo(int column, int oriRow, int dstRow) => _dropInfoList.Add(new(column, oriRow, dstRow));

    public void AddNewDrop(int row, int column, int dstRow, MTCellInfo cellInfo) =>
        _newDropList.Add(new(new(row, column), cellInfo, pDstRow: dstRow));

    public void SetSpecClearItemLevelUp(CellPos pos, int levelUp)
    {
        if (GetClearDataVo(pos) is { } data) data.pSpecItemLevelUp = levelUp;
    }

    public void SetSPGroundInfo(CellPos pos, string spGroundInfo)
    {
        if (GetClearDataVo(pos) is { } data) data.pSPGroundInfo = spGroundInfo;
    }

    public void SetOnceEndFullStoneData(MTFullStoneDataVo fullStoneDataVo) => pOnceEndFullStoneData.CopyFrom(fullStoneDataVo);
}
