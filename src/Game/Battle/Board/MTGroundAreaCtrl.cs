using System.Numerics;

namespace Yunfan.Game;

/// <summary>Where a board stands on the battle page: the rectangle of its tiles, and the parents of its gems and of those that fly.</summary>
public readonly record struct MTBoardPlaces(Node Grid, Node CellParent, Node AtkFlyItemParent);

/// <summary>Lays out the tiles of one board, converts between cells and places, and keeps the board's pooled views.</summary>
public sealed class MTGroundAreaCtrl
{
    const int Rows = DEFAULT_MT_MAX_ROW, Columns = DEFAULT_MT_MAX_COL;

    readonly AssetPoolHelper _assetPool = new();
    readonly List<MTGridItem> tiles = [];
    MTBoardPlaces places;
    bool isTurned;

    static MTBasicConfigVo.ResInfo Res => MTConfig.Instance.pBasicConfig.pResInfo;

    /// <summary>The size of a tile in the page's units.</summary>
    Vector2 TileSize => places.Grid.Box.Size / new Vector2(Columns, Rows);

    /// <param name="plateSideEnemy">The enemy sits opposite: his board is turned by half a turn.</param>
    public void Init(MTBoardPlaces boardPlaces, bool plateSideEnemy)
    {
        (places, isTurned) = (boardPlaces, plateSideEnemy);
        // New gems enter from beyond the board's edge and must not be seen there.
        places.CellParent.GetOrAdd<Mask>();
        foreach (var pos in MTHelper.AllCells)
        {
            var tile = Take<MTGridItem>(Res.pPlateGridItem, places.Grid);
            tile.Box.Size = TileSize;
            tile.Node.LocalPosition = new(CenterOf(pos), 0);
            tile.SetPos(pos);
            tiles.Add(tile);
        }
    }

    public void DeInit()
    {
        foreach (var tile in tiles) Save(tile);
        tiles.Clear();
    }

    // ---- Cells and places ----

    /// <summary>Null off the board.</summary>
    public MTGridItem GetGridItem(CellPos pos) => tiles.Count > 0 && MTHelper.IsOnBoard(pos) ? tiles[pos.x * Columns + pos.y] : null;

    public Vector2 GetGridSize() => TileSize * places.Grid.WorldScale.X;
    public Vector3 GetWorldPosByCellCoord(CellPos pos) => GetGridItem(pos)?.Node.Position ?? default;

    /// <summary>No cell outside of the board. Nothing can be aimed at the enemy's board, so it has no cell anywhere.</summary>
    public CellPos GetCellCoordByWorldPos(Vector3 world)
    {
        var (box, local) = (places.Grid.Box, places.Grid.ToLocal(new(world.X, world.Y)));
        if (isTurned || !box.Contains(local)) return CellPos.None;
        var tilesFromCorner = (local - box.Min) / TileSize;
        return new(Rows - 1 - Math.Min((int)tilesFromCorner.Y, Rows - 1), Math.Min((int)tilesFromCorner.X, Columns - 1));
    }

    /// <summary>Where a gem lies in its parent when it is at this cell, which may be beyond the board.</summary>
    public Vector3 GetGemPlace(CellPos pos) => new(places.CellParent.ToLocal(places.Grid.ToWorld(CenterOf(pos))), 0);

    Vector2 CenterOf(CellPos pos)
    {
        var fromMiddle = new Vector2(pos.y - (Columns - 1) / 2f, (Rows - 1) / 2f - pos.x) * TileSize;
        return places.Grid.Box.Center + (isTurned ? -fromMiddle : fromMiddle);
    }

    // ---- Pooled views ----

    public MTCellItem GetCellItemFromPool()
    {
        var gem = Take<MTCellItem>(Res.pPlateCellItem, places.CellParent);
        gem.Box.Size = TileSize;
        return gem;
    }

    public MTAttackFlyItem GetAttackFlyItemFromPool() => Take<MTAttackFlyItem>(Res.pFlyItemBasic, places.AtkFlyItemParent);
    public MTMonkeyFlyItem GetMonkeyFlyItemFromPool() => Take<MTMonkeyFlyItem>(Res.pSpecItemMonkeyFlyItem, places.AtkFlyItemParent);

    public void Save(Component view) => _assetPool.SaveObjToPool(view.Node);

    T Take<T>(int resID, Node parent) where T : Component, new()
    {
        _assetPool.GetObjFromPool(resID, parent, parent, out T view);
        return view ?? throw new InvalidOperationException($"Battle.xml names no view for {typeof(T).Name}");
    }
}
