using System.Numerics;

namespace Yunfan.Game;

/// <summary>A decoration on free ground.</summary>
public class LCBeautyStoneItem : LCGridItem
{
    public SpriteRenderer _spriteRenderer;

    public Node pTsfBeauty => _spriteRenderer.Node;

    public void SetData(int basicSortingOrder, Vector2Int gridCoord, LCCityVo cityVo, Sprite sprite)
    {
        SetGrid(gridCoord);
        Sort(_spriteRenderer, basicSortingOrder, Sorting.pBuildingBasic);
        _spriteRenderer.Sprite = sprite;
        // Like a building it stands with its front on the grid's front tip.
        LocalPos = cityVo.GetLocalPosByGridCoord(gridCoord) + SpriteRendererHelper.CalSpritePivotOffsetByPivot(sprite, new(.5f, 0))
            - new Vector2(0, cityVo.GetCellSize().Y / 4);
    }
}
