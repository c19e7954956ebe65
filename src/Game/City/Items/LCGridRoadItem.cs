namespace Yunfan.Game;

/// <summary>A piece of road on one grid. Its picture joins the neighbours of the same kind.</summary>
public class LCGridRoadItem : LCGridItem
{
    public enum E_ColorMode { normal, green, red }

    // Pale, so that the kind of road can still be told.
    static readonly Color[] colors = [Color.White, new(235, 255, 235, 190), new(255, 130, 120)];

    public SpriteRenderer _spriteRenderer;

    public Node pTsfSpriteRoad => _spriteRenderer.Node;

    public void SetData(LCCityVo city, Vector2Int gridCoord, RoadLaneDataVo road)
    {
        if (CityMapConfig.Instance.pBasicConfigVo.pBasicInfo.pEnableRoadLane && road.pRoadID == 1)
        {
            var name = road.GetRoadResID(out bool flip);
            Place(city, gridCoord, SpriteManager.GetBuildingRoad(name).pLightSprite, flip);
        }
        else SetSimpleData(city, gridCoord, road.pRoadID, at => city.GetRoadID(at));
        SetColorMode(E_ColorMode.normal);
    }

    /// <summary>A piece that joins the neighbours where the same kind lies, or will lie. Its colour is up to the caller.</summary>
    public void SetSimpleData(LCCityVo city, Vector2Int gridCoord, int roadID, Func<Vector2Int, int> roadAt)
    {
        var picture = SpriteManager.GetBuildingRoad(roadID, Joins(E_Dir.upLeft), Joins(E_Dir.downLeft), Joins(E_Dir.upRight), Joins(E_Dir.downRight));
        Place(city, gridCoord, picture.pLightSprite, false);

        bool Joins(E_Dir dir) => roadAt(gridCoord.Next(dir)) == roadID;
    }

    void Place(LCCityVo city, Vector2Int gridCoord, Sprite sprite, bool flip)
    {
        SetGrid(gridCoord);
        Sort(_spriteRenderer, city.pBasicSortingOrder, Sorting.pRoadBasic);
        (_spriteRenderer.Sprite, _spriteRenderer.FlipX) = (sprite, flip);
        LocalPos = city.GetLocalPosByGridCoord(gridCoord);
    }

    public void SetColorMode(E_ColorMode mode) => _spriteRenderer.Color = colors[(int)mode];
}
