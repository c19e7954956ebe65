namespace Yunfan.Game;

/// <summary>A piece of road on one grid. Its picture joins the neighbours of the same kind.</summary>
public class LCGridRoadItem : LCGridItem
{
    public enum E_ColorMode { normal, green, red }

    static readonly Color[] colors = [Color.White, new(0, 255, 0), new(255, 0, 0)];

    public SpriteRenderer _spriteRenderer;

    public void SetData(LCCityVo city, Vector2Int gridCoord, RoadLaneDataVo road)
    {
        if (CityMapConfig.Instance.pBasicConfigVo.pBasicInfo.pEnableRoadLane && road.pRoadID == 1)
        {
            var name = road.GetRoadResID(out bool flip);
            Place(city, gridCoord, SpriteManager.GetBuildingRoad(name).pLightSprite, flip);
        }
        else Place(city, gridCoord, SpriteManager.GetBuildingRoad(road.pRoadID, Joins(E_Dir.upLeft), Joins(E_Dir.downLeft), Joins(E_Dir.upRight),
            Joins(E_Dir.downRight)).pLightSprite, false);
        SetColorMode(E_ColorMode.normal);

        bool Joins(E_Dir dir) => city.GetRoadID(gridCoord.Next(dir)) == road.pRoadID;
    }

    /// <summary>A road that is only planned, by itself. Its colour is up to the caller.</summary>
    public void SetSimpleData(LCCityVo city, Vector2Int gridCoord, int roadID) =>
        Place(city, gridCoord, SpriteManager.GetBuildingRoad(roadID, false, false, false, false).pLightSprite, false);

    void Place(LCCityVo city, Vector2Int gridCoord, Sprite sprite, bool flip)
    {
        SetGrid(gridCoord);
        Sort(_spriteRenderer, city.pBasicSortingOrder, Sorting.pRoadBasic);
        (_spriteRenderer.Sprite, _spriteRenderer.FlipX) = (sprite, flip);
        LocalPos = city.GetLocalPosByGridCoord(gridCoord);
    }

    public void SetColorMode(E_ColorMode mode) => _spriteRenderer.Color = colors[(int)mode];
}
