using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The mark on a grid while something is being placed: what lies there, and whether it is in the way.</summary>
public class LCCellGridItem : LCGridItem
{
    public SpriteRenderer _spriteRenderer;

    int basicOrder;
    bool isOwnGround;
    E_GridType _gridType;
    E_SPGridShowState savedState;

    public bool pNeedShow { get; private set; }
    public E_GridType GetGridType() => _gridType;

    public void SetData(int basicSortingOrder, LCCityVo cityVo, Vector2Int gridCoord)
    {
        SetGrid(gridCoord);
        LocalPos = cityVo.GetLocalPosByGridCoord(gridCoord);
        basicOrder = basicSortingOrder;
        // Two pictures, like a chessboard.
        _spriteRenderer.Sprite = SpriteManager.GetMapViewGrid((gridCoord.x + gridCoord.y) % 2 == 0 ? "grid_floor_1" : "grid_floor_2");
    }

    public void SetGridType(E_GridType gridType)
    {
        (_gridType, isOwnGround) = (gridType, false);
        Save(gridType switch
        {
            E_GridType.building => E_SPGridShowState.building,
            E_GridType.road => E_SPGridShowState.road,
            _ => E_SPGridShowState.normal,
        });
    }

    /// <summary>The building that is being moved stands here: it may stay.</summary>
    public void SetMoveBuildingOri(bool bOri)
    {
        if (_gridType != E_GridType.building) return;
        isOwnGround = bOri;
        Save(bOri ? E_SPGridShowState.moveBuildingOri : E_SPGridShowState.building);
    }

    void Save(E_SPGridShowState state) => SetEffectByState(savedState = state);

    public void SetNeedShow(bool needShow) => Node.Active = pNeedShow = needShow;

    /// <summary>Marks the grid for a while, or takes the mark away.</summary>
    public void SetSPGridShow(bool bShow, E_SPGridShowState state)
    {
        Node.Active = bShow || pNeedShow;
        SetEffectByState(bShow ? state : savedState);
    }

    void SetEffectByState(E_SPGridShowState state)
    {
        var colors = LCConfig.Instance.pBasicConfig.pBuildingCreateInfo;
        var (color, raised) = state switch
        {
            E_SPGridShowState.normal or E_SPGridShowState.moveBuildingOri => (colors.pGridColorNormal, 0),
            E_SPGridShowState.building => (colors.pGridColorBuilding, 0),
            E_SPGridShowState.road => (colors.pGridColorRoad, 0),
            E_SPGridShowState.createBuildingShadow when _gridType == E_GridType.empty || isOwnGround => (colors.pGridColorShadow, 1),
            E_SPGridShowState.createBuildingShadow => (colors.pGridColorOccupy, 1),
            E_SPGridShowState.willSwitch => (colors.pImgColorSwitch, 1),
            _ => ("", 0),
        };
        if (state == E_SPGridShowState.hide) Node.Active = false;
        Sort(_spriteRenderer, basicOrder, Sorting.pBuildingCreateGrid + raised);
        _spriteRenderer.Color = Color.TryParse(color, out var parsed) ? parsed : Color.White;
    }
}
