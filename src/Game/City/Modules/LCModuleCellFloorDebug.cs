using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>For testers: number and place written on every cell, or on every small grid.</summary>
public class LCModuleCellFloorDebug() : LCModule<LCModuleCellFloorDebug>(E_ModuleType.cellFloorDebug)
{
    /// <summary>Both lines fit between those of the neighbours.</summary>
    const int CellFontSize = 18;

    readonly List<Label> _labels = [];

    public bool pCellDebugInfoEnable { get; private set; }
    public bool pGridDebugInfoEnable { get; private set; }

    protected override void OnReset()
    {
        base.OnReset();
        pCellDebugInfoEnable = pGridDebugInfoEnable = false;
    }

    public void SetCellDebugInfoEnable(bool bEnable)
    {
        if (pCellDebugInfoEnable == bEnable) return;
        pCellDebugInfoEnable = bEnable;
        UpdateData(true);
    }

    public void SetGridDebugInfoEnable(bool bEnable)
    {
        if (pGridDebugInfoEnable == bEnable) return;
        pGridDebugInfoEnable = bEnable;
        UpdateData(true);
    }

    protected override void UpdateEnableState() => UpdateData(true);

    protected override void Rebuild()
    {
        Clear();
        if (!pIsEnable) return;
        for (int id = 1; pCellDebugInfoEnable && id <= _cityVo.pCellNum; id++)
        {
            var coord = _cityVo.GetCellCoordByCellID(id);
            Add($"<color=#FF0060>{id}</color>\n<color=#FFDE00>({coord.x}, {coord.y})</color>", CellFontSize,
                SeaGridHelper.CellCoordToLocalPosXY(_cityVo.GetCellSize(), coord));
        }
        for (int id = 0; pGridDebugInfoEnable && id < _cityVo.pGridNum; id++)
        {
            var coord = _cityVo.GetGridCoordByGridID(id);
            Add($"<color=#77FF00>{id}</color>\n({coord.x}, {coord.y})", CellFontSize / 2, _cityVo.GetLocalPosByGridID(id));
        }
    }

    void Add(string text, int fontSize, Vector2 place)
    {
        var label = Pool.GetFloorDebugTextFromPool();
        (label.Text, label.FontSize, label.Node.LocalPosition) = (text, fontSize, new(place, 0));
        _labels.Add(label);
    }

    public override void Clear()
    {
        foreach (var label in _labels) Pool.SaveFloorDebugTextToPool(label);
        _labels.Clear();
    }
}
