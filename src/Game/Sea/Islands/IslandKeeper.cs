using System.Numerics;

namespace Yunfan.Game;

/// <summary>The monster who waits on an island, and the island's name below its shore.</summary>
public sealed class IslandKeeper : Component
{
    public Node _tsfFigure, _tsfPlate, _objBossMark;
    public Label _textName;
    public float _bossScale = 1;

    MTRoleItem _figure;

    /// <summary>Places are in the island's own units.</summary>
    public void Show(SeaIslandVo island, Vector2 seat, float lowestCell)
    {
        Node.LocalPosition = new(seat, 0);
        var dungeon = MTConfig.Instance.GetDungeonConfig(island.pDungeonID, true);
        _tsfPlate.Active = dungeon != null;
        if (dungeon == null) return;
        _tsfPlate.LocalPosition = new(0, lowestCell - seat.Y, 0);
        _textName.Text = dungeon.GetTableData().name.Split('·')[^1];
        _objBossMark.Active = island.pIsBossIsland;
        _tsfFigure.LocalScale = island.pIsBossIsland ? new(_bossScale, _bossScale, 1) : Vector3.One;
        _figure = UIModelManager.Instance.CreateRoleModel(
            dungeon.ShownMonster().pRoleResID, _tsfFigure, SeaConfig.Basic.pSortingOrderInfo.pCellBuilding);
    }

    public void Fall()
    {
        _tsfPlate.Active = false;
        if (_figure) _figure.PlayDead(withoutEnd: true);
    }

    /// <summary>Gives the figure back; the node that it answers may go to its pool.</summary>
    public Node Hide()
    {
        UIModelManager.Instance.RemoveRoleModel(_figure);
        _figure = null;
        return Node;
    }
}
