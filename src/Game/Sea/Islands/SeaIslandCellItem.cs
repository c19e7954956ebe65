using System.Numerics;
using static Yunfan.Game.DayNightSwitchMgr;
using static Yunfan.Game.SeaDefines;

namespace Yunfan.Game;

/// <summary>A cell of another island: a slab of its land, with a building or a decoration on it.</summary>
public sealed class SeaIslandCellItem : LCItem
{
    // Places of the building path: the decoration's, the building's, then the four corners.
    const int BeautyAnchor = 0, BuildingAnchor = 1, FirstCorner = 2;
    /// <summary>Small grids along a cell's side. Larger buildings shrink to that.</summary>
    const int CellSpan = 2;

    public Node _tsfBuildingRoot;
    public SpriteRenderer _spriteFloor;
    public MapGridPath _roadPosInfo, _buildingPosInfo;

    /// <summary>The pictures on the floor; the first so many are in use.</summary>
    readonly List<SpriteRenderer> _pictures = [];
    int _picturesInUse;

    public SeaIslandCellVo pData { get; private set; }
    public Vector2Int pCellCoord => pData.pCellCoord;
    public Node pTsfSpriteFloor => _spriteFloor.Node;

    static SeaBasicConfigVo.SortingOrderInfo Orders => SeaConfig.Basic.pSortingOrderInfo;

    /// <summary>A bare cell shows only its floor.</summary>
    public void SetData(LCCityVo city, SeaIslandVo island, SeaIslandCellVo cell, bool bare = false)
    {
        ClearPictures();
        pData = cell;
        Sort(_spriteFloor, city.pBasicSortingOrder, Sorting.pCellFloor);
        (_spriteFloor.Sprite, _spriteFloor.Material) = (SpriteManager.GetSeaIsland($"NPCCell_{island.pLandID}"), null);
        pTsfSpriteFloor.LocalScale = SEA_ISLAND_CELL_ITEM_FLOOR_SCALE;
        if (!bare) ShowWhatStands(island, cell);
        SetSpriteAlpha(1);
    }

    void ShowWhatStands(SeaIslandVo island, SeaIslandCellVo cell)
    {
        if (cell is { pFloorType: E_FloorType.building, pBuildingID: > 0, pBuildingLevel: > 0 })
        {
            int span = TableDataManager.GetById<TableBuilding>(cell.pBuildingID).spaceArea[0];
            var skin = CityMapConfig.Instance.GetBuildingSkinDayNightInfo(cell.pBuildingID, cell.pBuildingLevel, 1);
            AddStanding(skin, BuildingAnchor, MathF.Min(1, (float)CellSpan / span));
        }
        if (cell is { pFloorType: E_FloorType.beauty, pBeautyID: > 0 })
            AddStanding(new(SpriteManager.GetIslandBeauty((island.pLandID - 1) * SEA_BEAUTY_ID_MAX + cell.pBeautyID)), BeautyAnchor);
        for (int i = 0; i < cell.pRoadList.Length; i++)
        {
            AddStanding(cell.pBuildingSpriteList[i], FirstCorner + i);
            AddStanding(new(cell.pBeautySpriteList[i]), FirstCorner + i);
            if (cell.pRoadList[i] is not ({ Length: > 0 } name, var flip)) continue;
            Add(SpriteManager.GetBuildingRoad(name), pTsfSpriteFloor, _roadPosInfo.GetPathPosByIndex(i), Orders.pCellRoad).FlipX = flip;
        }
    }

    /// <summary>The middle of the picture's lower edge stands on the anchor.</summary>
    void AddStanding(DayNightSpriteInfo sprites, int anchor, float scale = 1)
    {
        if (sprites?.pLightSprite is not { } sprite) return;
        var foot = SpriteRendererHelper.CalSpritePivotOffsetByPivot(sprite, new(.5f, 0)) * scale;
        var picture = Add(sprites, _tsfBuildingRoot, _buildingPosInfo.GetPathPosByIndex(anchor) + foot, Orders.pCellBuilding);
        picture.Node.LocalScale = new(scale, scale, 1);
    }

    SpriteRenderer Add(DayNightSpriteInfo sprites, Node parent, Vector2 place, int order)
    {
        if (_picturesInUse == _pictures.Count) _pictures.Add(new Node("picture", parent).Add<SpriteRenderer>());
        var picture = _pictures[_picturesInUse++];
        picture.Node.SetParent(parent);
        (picture.Node.Position, picture.Node.LocalScale, picture.Node.Active) = (new(place, 0), Vector3.One, true);
        (picture.SortingOrder, picture.FlipX, picture.RaycastTarget) = (order, false, false);
        DayNightSwitchMgr.Instance.AddSpriteRendererBind(picture, sprites);
        return picture;
    }

    public void SetSpriteAlpha(float alpha)
    {
        _spriteFloor.Color = _spriteFloor.Color.Alpha(alpha);
        for (int i = 0; i < _picturesInUse; i++) _pictures[i].Color = _pictures[i].Color.Alpha(alpha);
    }

    /// <summary>A cell in the air passes over everything that stands.</summary>
    public void Lift() => _spriteFloor.SortingOrder = Orders.pCellBuilding - 1;

    public void SetRefugee()
    {
        _spriteFloor.Material = AssetSystem.Instance.LoadAsset<Material>(REFUGEE_FLIP_ANIM_MAT_RES_ID);
        _spriteFloor.Sprite = SpriteManager.GetSimpleIcon(white: true);
        pTsfSpriteFloor.LocalScale = SEA_ISLAND_CELL_ITEM_REFUGEE_SCALE;
    }

    void ClearPictures()
    {
        foreach (var picture in _pictures)
        {
            DayNightSwitchMgr.Instance.RemoveBind(picture);
            picture.Node.Active = false;
        }
        _picturesInUse = 0;
    }

    public override void Release()
    {
        ClearPictures();
        base.Release();
    }

    protected override void OnDisposed() => _pictures.ForEach(DayNightSwitchMgr.Instance.RemoveBind);
}

/// <summary>Places around a node, on which things stand or along which somebody walks.</summary>
public sealed class MapGridPath : Component
{
    /// <summary>x and y of each place, seen from the node.</summary>
    public float[] _offsets = [];

    public int pPathCount => _offsets.Length / 2;

    /// <summary>In the world. A place that the path does not have is the node's own.</summary>
    public Vector2 GetPathPosByIndex(int index) =>
        Node.ToWorld((uint)index < pPathCount ? new(_offsets[2 * index], _offsets[2 * index + 1]) : default);
}
