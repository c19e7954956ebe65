namespace Yunfan.Game;

/// <summary>A level of a building with its pictures, hung by their plots.</summary>
public class BuildingLevelConfigVo(TableBuildingLevel row)
{
    // By version alone: the first who asks says how large the plot is.
    readonly Dictionary<int, Sprite> _spriteCacheDic = [], _spriteShadowCacheDic = [];
    readonly Dictionary<int, float> roofs = [];
    readonly int _gridSpace = TableDataManager.GetById<TableBuilding>(row.id, false)?.spaceArea is [var space, ..] ? space : 1;

    public TableBuildingLevel pTableData => row;

    /// <summary>The picture, hung by the middle of its plot; a plot size below 1 asks the building's own.</summary>
    public Sprite GetBuildingSprite(int version, int gridSpace)
    {
        if (_spriteCacheDic.TryGetValue(version, out var sprite)) return sprite;
        return _spriteCacheDic[version] = SpriteManager.HandleCityBuildingSpriteAsBottomCenter(
            SpriteManager.GetBuildingIcon(row.buildSkin, version), gridSpace < 1 ? _gridSpace : gridSpace, SpriteManager.CityCellSize / 2);
    }

    /// <summary>How high above its plot's middle the picture really reaches: there is some sky above every roof.</summary>
    public float GetRoof(int version)
    {
        if (roofs.TryGetValue(version, out float roof)) return roof;
        if (GetBuildingSprite(version, -1) is not { } sprite) return 0;
        return roofs[version] = (sprite.FilledHeight() - sprite.Pivot.Y) * sprite.Size.Y;
    }

    public Sprite GetShadowSprite(int version, int gridSpace)
    {
        if (_spriteShadowCacheDic.TryGetValue(version, out var sprite)) return sprite;
        return _spriteShadowCacheDic[version] = SpriteManager.HandleCityBuildingSpriteAsBottomLeft(
            SpriteManager.GetBuildingShadowIcon(row.buildSkin, version), gridSpace < 1 ? _gridSpace : gridSpace, SpriteManager.CityCellSize / 2);
    }
}
