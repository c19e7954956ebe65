using System.Numerics;

namespace Yunfan.Game;

/// <summary>A piece of ground, as large as a cell.</summary>
public abstract class LCCellItem : LCItem
{
    protected const int TileSet = 1;

    public SpriteRenderer _spriteRenderer;

    public Vector2Int pCellCoord { get; private set; }
    public Vector2 pCellSize { get; private set; }

    protected void SetData(int order, int offset, Vector2Int cellCoord, Vector2 cellSize, int shape, int land = TileSet)
    {
        (pCellCoord, pCellSize) = (cellCoord, cellSize);
        Sort(_spriteRenderer, order, offset);
        _spriteRenderer.Sprite = SpriteManager.GetTileBorder(land, shape).pLightSprite;
    }

    /// <summary>(Left, right, bottom, top) of the cell.</summary>
    public Vector4 GetLocalPosRange() =>
        new(LocalPos.X - pCellSize.X / 2, LocalPos.X + pCellSize.X / 2, LocalPos.Y - pCellSize.Y / 2, LocalPos.Y + pCellSize.Y / 2);
}

/// <summary>The floor of a cell.</summary>
public class LCCellFloorItem : LCCellItem
{
    public Node pTsfFloor => _spriteRenderer.Node;

    public void SetData(int basicSortingOrder, Vector2Int cellCoord, Vector2 cellSize) =>
        SetData(basicSortingOrder, Sorting.pCellFloor, cellCoord, cellSize, 0);
}

/// <summary>A piece of shore.</summary>
public class LCCellBorderItem : LCCellItem
{
    static long s_uuidSeed;

    public Node pTsfBorder => _spriteRenderer.Node;
    /// <summary>What the sea has tied to it; it goes with the piece.</summary>
    public Node pBindBorderEffect { get; private set; }
    public Node pBindBorderTail { get; private set; }
    /// <summary>Which piece this is now; 0 while it rests.</summary>
    public long pUUID { get; private set; }

    public void SetData(int basicSortingOrder, Vector2Int cellCoord, Vector2 cellSize, TileBorderDefines.E_BorderType borderType, int land = TileSet)
    {
        SetData(basicSortingOrder, Sorting.pBorderBasic, cellCoord, cellSize, (int)borderType, land);
        (pBindBorderEffect, pBindBorderTail) = (null, null);
    }

    public void BindBorderEffect(Node obj) => pBindBorderEffect = obj;
    public void BindBorderTail(Node obj) => pBindBorderTail = obj;

    public override void Reset() => pUUID = ++s_uuidSeed;

    public override void Release()
    {
        pUUID = 0;
        _lcPool.SaveObjToPool(pBindBorderEffect);
        _lcPool.SaveObjToPool(pBindBorderTail);
        base.Release();
    }
}
