using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The picture of a building that is being placed, with its buttons. It lies on its plot and goes with the map; under the finger it follows
/// the finger, and the map tells by its marks where it would stand.
/// </summary>
public sealed class LCBuildingUICursorCtrl : Component
{
    /// <summary>Pixels of a unit of the map when the interface's ratio is 1.</summary>
    const float PixelsPerUnit = 100;
    const float CardScale = .5f, GlideTime = .2f;

    public Image _imgDragBuilding;
    public CommonTouchCtrl _dragBuildingCtrl;
    public Node _objUIControl;
    public ButtonScaler _btnCancel, _btnConfirm;
    public LCBuildingEditAreaCtrl _areaCtrl;

    LCModuleBuildingCreate _moduleBuildingCreate;
    LCCityBuildingVo _cityBuildingVo;
    Vector2Int restsAt;
    Vector2 grip, buttonsHome;
    bool held;
    /// <summary>Who holds it: a second finger takes it from the first one's hand.</summary>
    int finger;
    /// <summary>Where a drag from outside began, until the building has been put down on the map.</summary>
    Vector2? home;

    /// <summary>A building from outside was let go beside the map, and is back.</summary>
    public Action onGoHomeEnd;

    /// <summary>Not while another page lies on top.</summary>
    public bool _bEnable { get; set; } = true;
    public Graphic pPicture => _imgDragBuilding;

    static MainCityDragCtrl Map => MainCityDragCtrl.Instance;

    protected override void OnCreated()
    {
        buttonsHome = _objUIControl.Box.AnchoredPosition;
        (_dragBuildingCtrl.onBeginDrag, _dragBuildingCtrl.onDrag, _dragBuildingCtrl.onEndDrag) = (TakeUp, Drag, EndDrag);
    }

    /// <summary>Lays the building on its plot.</summary>
    public void Show(LCModuleBuildingCreate module, LCCityBuildingVo building, Vector2Int gridCoord)
    {
        _moduleBuildingCreate = module;
        _cityBuildingVo = building;
        restsAt = gridCoord;
        held = false;
        home = null;
        _imgDragBuilding.Node.KillTweens();
        (_imgDragBuilding.Node.Active, _imgDragBuilding.Node.LocalScale) = (true, Vector3.One);
        var sprite = building.GetBuildingSprite();
        (_imgDragBuilding.Sprite, _imgDragBuilding.Box.Pivot) = (sprite, sprite?.Pivot ?? new(.5f));
        module.SetBuildingShadow(gridCoord, building, true);
        Rest();
    }

    void TakeUp(PointerEvent e)
    {
        if (!_bEnable) return;
        (held, finger) = (true, e.Finger);
        // From where it was pressed: the drag begins a little later.
        grip = Place - Camera.Of(Node).ScreenToWorld(e.PressPosition);
        _areaCtrl.Reset();
        _objUIControl.Active = false;
        // The first finger holds the building, the second one can move the map.
        Map._bForceOneTouch = true;
    }

    public void Drag(PointerEvent e)
    {
        if (held && _bEnable && e.Finger == finger) Place = e.In(Node) + grip;
    }

    /// <summary>Outside of the area it goes back to where it was taken up.</summary>
    public void EndDrag(PointerEvent e)
    {
        if (!held || e.Finger != finger) return;
        Drag(e);
        Follow();
        Release();
        if (_areaCtrl.IsInBuildingArea(e.In(Node))) (restsAt, home) = (_moduleBuildingCreate.GetCurCreateBuildingGridCoord(), null);
        else if (home is { } card)
        {
            GoHome(card);
            return;
        }
        else _moduleBuildingCreate.SetBuildingShadow(restsAt, _cityBuildingVo, true);
        Rest();
    }

    /// <summary>Takes a building up outside the map, as from a card. Whoever calls it hands on the drag and its end.</summary>
    public void BeginDrag(LCModuleBuildingCreate module, LCCityBuildingVo building, PointerEvent e)
    {
        if (!_bEnable || held) return;
        Show(module, building, module.GetCurCreateBuildingGridCoord());
        TakeUp(e);
        (grip, home) = (default, Place = e.In(Node));
        _imgDragBuilding.Node.LocalScale = new(CardScale, CardScale, 1);
        _imgDragBuilding.Node.ScaleTo(1, GlideTime);
    }

    void GoHome(Vector2 card)
    {
        var picture = _imgDragBuilding.Node;
        _cityBuildingVo = null;
        picture.ScaleTo(CardScale, GlideTime);
        picture.MoveToWorld(new(card, 0), GlideTime).OnComplete(() =>
        {
            picture.Active = false;
            onGoHomeEnd?.Invoke();
        });
    }

    /// <summary>The finger is gone, or the page is.</summary>
    public void Release()
    {
        held = false;
        if (!Map) return;
        Map.ContinueMoveEnd();
        Map._bForceOneTouch = false;
    }

    Vector2 Place
    {
        get => _imgDragBuilding.Node.ToWorld(default);
        set => _imgDragBuilding.Node.Position = new(value, 0);
    }

    void Follow() => _moduleBuildingCreate.SetCreateBuildingPos(Map.ScreenToGround(Utils.WorldPositionToLBPixelPos(new(Place, 0)) is var p
        ? new(p.X, p.Y) : default));

    void Rest()
    {
        Place = Utils.LBPixelPosToWorldPosition(Map.pCamera.WorldToScreen(_moduleBuildingCreate.GetPlotWorldPos(_cityBuildingVo, restsAt)));
        _objUIControl.Active = true;
        _btnConfirm.Available = _moduleBuildingCreate.IsCurCreateBuildingCanCreate();
        KeepButtonsInReach();
    }

    /// <summary>They are the only way out: when the map carries the building off the screen, they stay at its edge.</summary>
    void KeepButtonsInReach()
    {
        var buttons = _objUIControl.Box;
        buttons.AnchoredPosition = buttonsHome;
        _objUIControl.Position = new(_areaCtrl.NearestInside(_objUIControl.ToWorld(default), buttons.Size), 0);
    }

    // After the camera has moved.
    protected override void OnLateFrame()
    {
        if (_cityBuildingVo is not { pConfigID: > 0 } building || building.GetBuildingSprite() is not { } sprite || !Map) return;
        _imgDragBuilding.Box.Size = sprite.Size * PixelsPerUnit * Map.GetUIRatio() * LCMgr.Instance.GetMainCityLocalScale().X;
        if (!held) Rest();
        else if (_bEnable)
        {
            Follow();
            _areaCtrl.TryContineMove(Place - grip, Map);
        }
        else Map.ContinueMoveEnd();
    }
}
