namespace Yunfan.Rules;

// What special gems clear when they fire.
public sealed partial class MTMatchHelper
{
    readonly List<int> _firedList = new(MTFullStoneDataVo.CellCount), _reachList = new(MTFullStoneDataVo.CellCount);

    /// <summary>The colours whose rockets clear two lines, as bits.</summary>
    public int TwinRocketColors { get; set; }

    /// <summary>
    /// Fires every special gem among the cleared cells, and every one that these reach in turn. The board stays as it is.
    /// </summary>
    /// <param name="bJustAddSpTriggerInfo">
    /// Clears nothing more, but notes on the cells that are cleared already which special gems reached them: for clears that the server
    /// has reported.
    /// </param>
    public void MatchThreeReadCheck_SpecialClearCheck(MTFullStoneDataVo fullStoneDataVo, MTMatchOnceInfo matchInfo, bool bJustAddSpTriggerInfo)
    {
        _firedList.Clear();
        CellSet handled = default;
        for (int i = 0; i < matchInfo.pClearDataList.Count; i++)
        {
            var data = matchInfo.pClearDataList[i];
            if (data.pCellInfo.pSpecialType <= 0) continue;
            _firedList.Add(CellSet.IndexOf(data.pPos));
            handled.Add(CellSet.IndexOf(data.pPos));
        }
        for (int i = 0; i < _firedList.Count; i++)
        {
            var trigger = CellSet.PosOf(_firedList[i]);
            var triggerInfo = fullStoneDataVo.GetCellInfo(trigger);
            if (triggerInfo.IsRocket && (TwinRocketColors >> triggerInfo.pElementID & 1) > 0) matchInfo.SetSpecClearItemLevelUp(trigger, 1);
            FindReach(fullStoneDataVo, trigger, triggerInfo, matchInfo.GetClearDataVo(trigger)?.pSpecItemLevelUp > 0);
            foreach (int cell in _reachList)
            {
                var pos = CellSet.PosOf(cell);
                var info = fullStoneDataVo.GetCellInfo(pos);
                var data = bJustAddSpTriggerInfo ? matchInfo.GetClearDataVo(pos) : matchInfo.AddClearData(pos, info);
                data?.AddSPTrigger(trigger, triggerInfo);
                if (info.pSpecialType <= 0 || handled.Contains(cell)) continue;
                handled.Add(cell);
                _firedList.Add(cell);
            }
        }
    }

    void FindReach(MTFullStoneDataVo board, CellPos pos, MTCellInfo info, bool isTwin)
    {
        _reachList.Clear();
        switch (info.pSpecialType)
        {
            case E_Stone_Effect.TypeBomb:
                for (int row = pos.x - 1; row <= pos.x + 1; row++)
                    for (int column = pos.y - 1; column <= pos.y + 1; column++) Reach(row, column);
                break;
            case E_Stone_Effect.TypeVrille:
                Reach(pos.x, pos.y - 1);
                Reach(pos.x, pos.y + 1);
                Reach(pos.x - 1, pos.y);
                Reach(pos.x + 1, pos.y);
                break;
            case E_Stone_Effect.TypeRowBomb:
                for (int column = 0; column < Columns; column++) Reach(pos.x, column);
                for (int column = 0; isTwin && column < Columns; column++) Reach(Beside(pos.x, Rows), column);
                break;
            case E_Stone_Effect.TypeColBomb:
                for (int row = 0; row < Rows; row++) Reach(row, pos.y);
                for (int row = 0; isTwin && row < Rows; row++) Reach(row, Beside(pos.y, Columns));
                break;
            case E_Stone_Effect.TypeMagnet:
                for (int cell = 0; cell < MTFullStoneDataVo.CellCount; cell++)
                    if (board.ColorAt(cell) == info.pElementID) _reachList.Add(cell);
                break;
        }

        static int Beside(int line, int lines) => line + 1 < lines ? line + 1 : line - 1;

        void Reach(int row, int column)
        {
            if (board.IsPosValid(row, column)) _reachList.Add(CellSet.IndexOf(new(row, column)));
        }
    }
}
