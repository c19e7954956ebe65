using System.Numerics;

namespace Yunfan.Game;

/// <summary>For testers: a frame with a text over every cell of a grid.</summary>
public abstract class MTCellDebugView : Component
{
    readonly AssetPoolHelper _marks = new();

    protected override void OnDeactivated() => ClearMarks();

    protected void ClearMarks()
    {
        foreach (var mark in Node.Children) _marks.SaveObjToPool(mark);
    }

    protected void Mark(int resID, Vector3 position, Vector2 size, string text)
    {
        _marks.GetObjFromPool(resID, Node, null, out var mark);
        (mark.Position, mark.Box.Size, mark.GetInChildren<Label>().Text) = (position, size, text);
    }
}

/// <summary>The element and the coordinates of every cell of the player's board.</summary>
public sealed class MTGridDebugCtrl : MTCellDebugView
{
    public void SetEnable(bool show)
    {
        ClearMarks();
        var battle = MTMgr.Instance;
        int resID = MTConfig.Instance.pBasicConfig.pResInfo.pPlateGridItemDebug;
        for (int row = 0; show && row < battle.GetMaxRow(); row++)
            for (int column = 0; column < battle.GetMaxColumn(); column++)
                if (battle.GetGrid(row, column) is { Alive: true } grid)
                    Mark(resID, grid.Node.Position, battle.MTMatchGetGridSize(true), $"{grid.GetElementID()}\n{new CellPos(row, column)}");
    }
}

/// <summary>The cells of the area in which monsters stand.</summary>
public sealed class MTMonsterDebugCtrl : MTCellDebugView
{
    public void ShowMonsterFormation(bool show)
    {
        ClearMarks();
        var area = MTMgr.Instance.pBattleAreaCtrl;
        int resID = MTConfig.Instance.pBasicConfig.pResInfo.pMonsterFormationItemDebug;
        for (int row = 0; show && row < BATTLE_AREA_MAX_ROW; row++)
            for (int column = 0; column < DEFAULT_MT_MAX_COL; column++)
                Mark(resID, area.GetCellPos(row, column), area.pCellSize, $"{new CellPos(row, column)}");
    }
}
