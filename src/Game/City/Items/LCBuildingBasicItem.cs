using System.Numerics;

namespace Yunfan.Game;

/// <summary>A building that stands, with its shadow.</summary>
public class LCBuildingBasicItem : LCGridItem
{
    public SpriteRenderer _spriteRenderer, _spriteShadowRenderer;

    Vector2 _spriteBuildingDefaultLocalPos;
    Vector3 _spriteBuildingDefaultLocalScale;
    LCCityBuildingVo _data;
    LCCityVo _cityVo;
    long _dataUUID;

    public Node pTsfBuilding => _spriteRenderer.Node;
    public Sprite pSprite => _spriteRenderer.Sprite;
    public bool pIsActive { get; private set; }

    public override void OnInit()
    {
        var node = _spriteRenderer.Node;
        (_spriteBuildingDefaultLocalPos, _spriteBuildingDefaultLocalScale) = (new(node.LocalPosition.X, node.LocalPosition.Y), node.LocalScale);
    }

    public override void Release()
    {
        (_dataUUID, _data) = (0, null);
        base.Release();
    }

    public LCCityBuildingVo GetData() => _data;
    public int GetBuildingID() => _data?.pConfigID ?? 0;

    /// <summary>False once its record has become another building's.</summary>
    public bool IsBuildingVoValid() => _data is { pUUID: > 0 } && _data.pUUID == _dataUUID;

    public void SetData(int basicSortingOrder, LCCityVo cityVo, LCCityBuildingVo data)
    {
        SetBasicData(basicSortingOrder, cityVo);
        if (data is not { pUUID: > 0 })
        {
            ZOLogger.LogError(E_ZOLogType.City, "建筑数据异常");
            return;
        }
        (_data, _dataUUID) = (data, data.pUUID);
        UpdateData();
    }

    /// <summary>A building that is nobody's: the ruin where a city hall will stand.</summary>
    public void SetDataSpecific(int basicSortingOrder, LCCityVo cityVo, int configID, int level, int version, int gridID, int specificGridSpace)
    {
        SetBasicData(basicSortingOrder, cityVo);
        Show(null, configID, level, version, gridID, specificGridSpace);
    }

    void SetBasicData(int basicSortingOrder, LCCityVo cityVo)
    {
        _cityVo = cityVo;
        Sort(_spriteRenderer, basicSortingOrder, Sorting.pBuildingBasic);
        Sort(_spriteShadowRenderer, basicSortingOrder, Sorting.pBuildingBasic);
    }

    public void UpdateData()
    {
        if (IsBuildingVoValid()) Show(_data.GetBuildingSprite(), _data.pConfigID, _data.pLevel, _data.pVersion, _data.pGridID, -1);
    }

    void Show(Sprite sprite, int configID, int level, int version, int gridID, int gridSpace)
    {
        if (CityMapConfig.Instance.GetBuildingLevelConfig(configID, level) is not { } config) return;
        _spriteRenderer.Sprite = sprite ?? config.GetBuildingSprite(version, gridSpace);
        _spriteShadowRenderer.Sprite = config.GetShadowSprite(version, gridSpace);
        SetGrid(_cityVo.GetGridCoordByGridID(gridID));
        LocalPos = _cityVo.GetBuildingLocalPosBySpriteGridID(gridID, pSprite);
    }

    public void SetBuildingActive(bool bActive) => Node.Active = pIsActive = bActive;

    /// <summary>The corners of the picture on the map, lower left and upper right.</summary>
    public void GetSpriteLeftBottomRightTop(out Vector2 lb, out Vector2 rt)
    {
        (lb, rt) = (default, default);
        if (pSprite is not { } sprite) return;
        lb = pTsfBuilding.ToWorld(default) - sprite.Pivot * sprite.Size;
        rt = lb + sprite.Size;
    }

    // ---- Moved by animations, from where the template has it ----

    public void SetSpriteBuildingLocalPos(float x, float y) =>
        pTsfBuilding.LocalPosition = new(_spriteBuildingDefaultLocalPos + new Vector2(x, y), 0);
    public void SetSpriteBuildingLocalScale(Vector3 scale) => pTsfBuilding.LocalScale = scale * _spriteBuildingDefaultLocalScale;
}
