using System.Numerics;
using static Yunfan.Game.LCMgr;

namespace Yunfan.Game;

/// <summary>The camera of the player's island, the sea around it, and of cities that he visits.</summary>
public class MainCityDragCtrl : MapDragCtrl
{
    const float PixelsPerUnit = 100, FocusBorder = 3;
    /// <summary>A page takes so long to slide in.</summary>
    const float SlideTime = .3f;

    Curve _cityZoomScaleCurve;
    /// <summary>The city from which the target of the running move is measured, and that of the move which is about to begin.</summary>
    LCCityCtrl _curForcusCity, nextFocusCity;

    /// <summary>Null outside the home scene.</summary>
    public static MainCityDragCtrl Instance { get; private set; }

    /// <summary>On its way to a building whose page will open: the main page stays away.</summary>
    public bool pWillOpenBuildingPage => IsZoomingFor(opensPage);
    Action opensPage;
    /// <summary>The zoom was not the player's doing; his next touch takes it back.</summary>
    public bool pIsAutoCameraScale { get; set; }

    static CityBasicConfigVo.ZoomInfo Zooms => CityMapConfig.Instance.pBasicConfigVo.pZoomInfo;

    protected override void OnCreated()
    {
        _uiName = nameof(MainUI);
        base.OnCreated();
        Instance = this;
        LoadConfig();
        EventManager.AddEventListener(EventName.EVENT_RELOAD_CONFIG, LoadConfig);
    }

    protected override void OnDisposed()
    {
        base.OnDisposed();
        if (Instance == this) Instance = null;
        EventManager.RemoveEventListener(EventName.EVENT_RELOAD_CONFIG, LoadConfig);
    }

    void LoadConfig()
    {
        SetZoomRange(Zooms.pCityMinZoom, Zooms.pCityMaxZoom);
        SetZoomStrength(Zooms.pCityZoomStrength);
        _cityZoomScaleCurve = AnimationCurveConfig.Instance.GetAnimationCurve(Zooms.pCityZoomScaleCurve);
    }

    public bool pIsEnableMainCityDrag => pIsEnableDrag;
    public void ForceEnableMainCityDrag(E_SystemID systemID) => SetMainCityDrag(systemID, true);
    public void DisableMainCityDrag(E_SystemID systemID) => SetMainCityDrag(systemID, false);
    public void EnableMainCityDrag(E_SystemID systemID) => SetMainCityDrag(systemID, null);

    /// <summary>Null takes a system's word back.</summary>
    void SetMainCityDrag(E_SystemID systemID, bool? enable)
    {
        if (enable is { } word) SetDragEnable(systemID, word);
        else RemoveDragSetting(systemID);
        Trace(E_SystemID.CityDrag, $"verbose. city drag: {systemID} says {enable?.ToString() ?? "nothing"}, it is {pIsEnableDrag}");
    }

    // ---- Touches ----

    protected override bool OnPointerDownImpl(PointerEvent e, E_HandlerResType type)
    {
        bool taken = base.OnPointerDownImpl(e, type);
        switch (LCMgr.Instance.pLCStage)
        {
            case E_LCStage.waitingAbsorb when !GuideManager.Instance.IsPanelStroyShow():
                LCMgr.Instance.ChangeStage(E_LCStage.absorb);
                break;
            case E_LCStage.mainCity:
                // Who zooms himself keeps what he has.
                if (IsZooming()) pIsAutoCameraScale = false;
                if (!taken || !pIsAutoCameraScale) break;
                pIsAutoCameraScale = false;
                CameraScale(0, 1);
                break;
        }
        return taken;
    }

    protected override bool PointDownPosCheckIgnoreForceOneTouch(Vector2 worldPos) =>
        LCMgr.Instance.pMainCityCtrl is { } city && !city.IsClickWorldPosOnCity(worldPos, (int)FocusBorder);

    // ---- Zoom ----

    protected override void OnWheelTurned() => pIsAutoCameraScale = false;
    protected override void OnZooming() => UpdateCityScale();

    /// <summary>Cities may grow and shrink with the zoom.</summary>
    public void UpdateCityScale()
    {
        if (_cityZoomScaleCurve == null) return;
        float min = Zooms.pCityMinZoom, max = Zooms.pCityMaxZoom;
        LCMgr.Instance.SetAllCityScale(_cityZoomScaleCurve.At(max > min ? Math.Clamp((GetZoom() - min) / (max - min), 0, 1) : 0));
    }

    /// <summary>How many pixels of the interface a hundredth of a unit of the map has now.</summary>
    public float GetUIRatio()
    {
        var seen = GetCurrentBorderWorldSize();
        bool narrow = GlobalManager.pWillScreenSize.y >= GlobalManager.DesignHeight;
        return (narrow ? GlobalManager.DesignWidth / seen.X : GlobalManager.DesignHeight / seen.Y) / PixelsPerUnit;
    }

    /// <summary>The zooms at which the sea view shows the island's width so many times, near and far.</summary>
    public Vector2 GetExpectSeaNearFarZoomRange()
    {
        if (LCMgr.Instance.pMainCityCtrl is not { } city) return new(Zooms.pCityMinZoom, Zooms.pCityMaxZoom);
        float seenWidth = GetCurrentBorderWorldSize().X, wantedWidth = city.GetCitySize().X * Zooms.pSeaExpectNearWidthRatio;
        float near = MathF.Max(GetCameraToPlaneDistance() * wantedWidth / seenWidth - DefaultHeight, Zooms.pSeaMinZoom);
        return new(near, near * Zooms.pSeaExpectFarWidthRatio / Zooms.pSeaExpectNearWidthRatio);
    }

    // ---- To places of a city ----

    // The city may move and grow while the camera is on its way.
    protected override (Vector2 Base, Vector2 Scale) PointToFrame => _curForcusCity is { pUUID: > 0 } city
        ? (city.pTsfParentCell.ToWorld(default), new(city.GetLocalScale().X, city.GetLocalScale().Y)) : base.PointToFrame;

    protected override void OnPointToBegin() => (_curForcusCity, nextFocusCity) = (nextFocusCity, null);

    public void JumpTo(float x, float y) => JumpToPos(new(x, y), .5f);

    public void JumpToMainCityByGridID(int gridID, float time, Action callback = null) =>
        JumpToCityByGridID(LCMgr.Instance.pMainCityCtrl, gridID, time, callback);

    public void JumpToCityByGridID(LCCityCtrl city, int gridID, float time, Action callback = null)
    {
        if (city?.GetData() is not { } data) return;
        nextFocusCity = city;
        JumpToBaseLocalPosV2(default, data.GetLocalPosByGridID(gridID), time, callback, force: true);
    }

    public void JumpToMainCityCenter(float time) => JumpToCityCenter(LCMgr.Instance.pMainCityCtrl, time);

    public void JumpToCityCenter(LCCityCtrl city, float time)
    {
        if (city) JumpToPos(city.GetWorldPos(), time);
    }

    /// <summary>At once, with the building's middle in the middle of the screen.</summary>
    public void JumpToMainCityBuildingSwift(LCCityBuildingVo building, int gridID)
    {
        if (building?.GetBuildingSprite() is not { } sprite) return;
        var ground = LCMgr.Instance.GetMainCityFloorWorldPosByGridCoord(LCModel.Instance.pPlayerCityVo.GetGridCoordByGridID(gridID));
        JumpToPos(ground + new Vector2(0, sprite.Pivot.Y * sprite.Size.Y), 0, null, force: true);
    }

    /// <summary>What the money and the air below it take at the top of the screen. The clock over the hall would look out there.</summary>
    const float MoneyHeight = 110;

    /// <summary>Brings a place into the middle of what the money and a sheet at the foot of the screen leave free.</summary>
    public void ShowAbove(Box sheet, Vector2 place, float time) => ShowAbove(sheet, place, GetZoom(), time);

    public void ShowAbove(Box sheet, Vector2 place, float zoom, float time)
    {
        float covered = (sheet.Height - MoneyHeight) / UIManager.Instance.GetUISize().Height;
        float seenHeight = GetCurrentBorderWorldSize().Y * (DefaultHeight + zoom) / GetCameraToPlaneDistance();
        if (zoom != GetZoom()) CameraScale(zoom, time);
        JumpToPos(place - new Vector2(0, seenHeight * covered / 2), time, force: true);
    }

    /// <summary>Where the middle of a building's picture stands on the map.</summary>
    public static Vector2 MiddleOf(LCCityBuildingVo building) =>
        LCMgr.Instance.GetMainCityFloorWorldPosByGridCoord(LCModel.Instance.pPlayerCityVo.GetGridCoordByGridID(building.pGridID))
        + new Vector2(0, (building.GetBuildingSprite()?.Size.Y ?? 0) / 2);

    /// <summary>Brings a building near. The interface takes no touches until it has called back.</summary>
    public void FocusBuilding(LCCityBuildingVo building, float time, Action callback = null)
    {
        if (building?.GetBuildingSprite() == null) return;
        Block(time + SlideTime);
        JumpToMainCityByGridID(building.pGridID, time);
        CameraScale(Zooms.pCityMinZoom, time, callback, force: true);
        pIsAutoCameraScale = true;
    }

    public void FocusBuildingThenOpenPage(BuildingFuncPageParam param, float time) =>
        FocusBuildingThenOpen(param._buildDataVo, time, () => LCMgr.Instance.OpenBuildingPageUI(param));

    /// <summary>The main page does not come in between. Who taps on touches nothing that slides past until the new page is all but there.</summary>
    public void FocusBuildingThenOpen(LCCityBuildingVo building, float time, Action open) =>
        FocusBuilding(building, time, opensPage = () =>
        {
            open();
            Block(SlideTime / 2);
        });

    static void Block(float seconds) => EventManager.TriggerEvent(EventName.EVENT_GUIDE_BLOCK_ALL_UI, true, seconds);
}
