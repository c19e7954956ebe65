using System.Numerics;
using static Yunfan.Game.LCDefines;
using static Yunfan.Game.MapDragCtrl;

namespace Yunfan.Game;

/// <summary>Turns the map's touches into buildings that are tapped, or taken up after a long press.</summary>
public class LCModuleBuildingTouchCtrl() : LCModule<LCModuleBuildingTouchCtrl>(E_ModuleType.buildingTouchCtrl)
{
    const int BesideCity = 3;

    MapDragCtrl _mapDragCtrl;
    LCBuildingTouchHelper pressed;
    float _touchDownLocalTime = -1;
    int pressFrame;
    bool _isDragged;

    public void SetMapDragCtrl(MapDragCtrl mapDragCtrl)
    {
        Unsubscribe();
        _mapDragCtrl = mapDragCtrl;
        mapDragCtrl.onPointDown += OnPointerDownImpl;
        mapDragCtrl.onPointUp += OnPointerUpImpl;
        mapDragCtrl.onDrag += OnDragImpl;
    }

    void Unsubscribe()
    {
        if (_mapDragCtrl is null) return;
        _mapDragCtrl.onPointDown -= OnPointerDownImpl;
        _mapDragCtrl.onPointUp -= OnPointerUpImpl;
        _mapDragCtrl.onDrag -= OnDragImpl;
        _mapDragCtrl = null;
    }

    public override void Release()
    {
        Unsubscribe();
        (pressed, _touchDownLocalTime) = (null, -1);
        base.Release();
    }

    IEnumerable<LCBuildingBasicItem> Buildings => Sibling<LCModuleBuildingBasic>()?.pBuildingItemDic.Values ?? [];

    LCBuildingTouchHelper HelperOf(LCBuildingBasicItem item) =>
        new(item, Sibling<LCModuleBuildingEffect>()?.GetEffectGroupHelper(item.GetData().pObjID));

    /// <summary>Lets the buildings of these numbers give way as under a finger; without a number, all.</summary>
    public void BuildingScaleDown(params int[] objIDs) => HelpersOf(objIDs).ForEach(static helper => helper.DoScaleDown());
    public void BuildingScaleUp(params int[] objIDs) => HelpersOf(objIDs).ForEach(static helper => helper.DoScaleUp());

    List<LCBuildingTouchHelper> HelpersOf(int[] objIDs) =>
        [.. Buildings.Where(item => objIDs.Length == 0 || objIDs.Contains(item.GetData().pObjID)).Select(HelperOf)];

    bool IsMine(E_HandlerResType type) => pIsEnable && type == E_HandlerResType.theDefault;

    void OnPointerDownImpl(PointerEvent e, bool handled, E_HandlerResType type)
    {
        if (!IsMine(type) || e.IsStray) return;
        _isDragged = false;
        var hit = BuildingAt(_mapDragCtrl.ScreenToGround(e.Position));
        // What has just been finished still shows off.
        if (hit != null && !LCModel.Instance.IsBuildingCreateDoneAfter(hit.GetData().pObjID)) hit = null;
        if (hit == pressed?.pBuildingBasicItem) return;
        LetGo();
        if (hit == null) return;
        pressed = HelperOf(hit);
        pressed.DoScaleDown();
        if (hit.GetData().GetBuildingTableData() is { isCanMove: true }
            && !GuideManager.Instance.IsDisableMainCityBuildingLongPressMove())
            (_touchDownLocalTime, pressFrame) = (0, Clock.Frame);
    }

    /// <summary>The building whose picture is there; of several the one that a guide points at, or else the one in front.</summary>
    public LCBuildingBasicItem BuildingAt(Vector2 point)
    {
        if (GuideManager.Instance.pCurGuideBuildingItem is { Alive: true } meant && LCBuildingTouchHelper.IsPosHasColor(meant, point)) return meant;
        LCBuildingBasicItem best = null;
        foreach (var item in Buildings)
            if (LCBuildingTouchHelper.IsPosHasColor(item, point) && (best == null || IsBefore(item.LocalPos, best.LocalPos))) best = item;
        return best;

        bool IsBefore(Vector2 a, Vector2 b) => a.Y != b.Y ? a.Y < b.Y : MathF.Abs(Across(a)) < MathF.Abs(Across(b));
        float Across(Vector2 place) => pCityCtrl.pTsfParentBuilding.ToWorld(place).X - point.X;
    }

    /// <summary>The pressed building, which is not pressed any more.</summary>
    public LCCityBuildingVo LetGo()
    {
        _touchDownLocalTime = -1;
        var building = pressed?.GetCityBuildingVo();
        pressed?.DoScaleUp();
        pressed = null;
        return building;
    }

    void OnPointerUpImpl(PointerEvent e, bool handled, E_HandlerResType type)
    {
        if (!IsMine(type)) return;
        bool any = pressed != null;
        if (LetGo() is { } building)
        {
            var guides = GuideManager.Instance;
            bool isMeant = guides.pCurGuideBuildingItem?.GetData() == building;
            if (guides.IsLimitBuilingClick(building) || (!isMeant && guides.PutAwayTappedWords())) return;
            if (GMVerboseLog.IsVerboseLog(E_SystemID.NWorld))
                ZOLogger.Log(E_ZOLogType.City, "城市Verbose： 点击建筑 建筑ID: {0} ({1})", building.pConfigID, building.pObjID);
            EventManager.TriggerEvent(EventName.EVENT_LAKECITY_CLICK_BUILDING, building);
        }
        else if (!any && !_isDragged && LCMgr.Instance.pLCStage == LCMgr.E_LCStage.buildingBag
            && !pCityCtrl.IsClickWorldPosOnCity(_mapDragCtrl.ScreenToGround(e.Position), BesideCity))
            EventManager.TriggerEvent(EventName.EVENT_LAKECITY_TRY_CLOSE_BUILDING_BAG_UI);
    }

    /// <summary>Who moves the map means no building.</summary>
    void OnDragImpl(PointerEvent e, bool handled, E_HandlerResType type)
    {
        if (!IsMine(type)) return;
        _isDragged = true;
        LetGo();
    }

    public override string GetDebugInfo() => $"building touch Count: {Buildings.Count()}";

    public override void Tick(float time, float dt)
    {
        // The seconds of the press's own frame have passed before it: after a hitch a tap would take the building up.
        if (_touchDownLocalTime < 0 || Clock.Frame == pressFrame || (_touchDownLocalTime += dt) < Config.pTimeInfo.pBuildingLongPressTime) return;
        _touchDownLocalTime = -1;
        if (!GuideManager.Instance.IsDisableMainCityBuildingLongPressMove() && LetGo() is { } building) LCMgr.Instance.MainCityMoveBuilding(building);
    }
}
