using System.Numerics;
using static Yunfan.Game.NWDefines;

namespace Yunfan.Game;

/// <summary>A plot on the map with its crop, or the place of the next one. While the player farms it takes taps; drags go on to the map.</summary>
public sealed class NWIslandCellItem : Component, IRaycastFilter, IPointerDown, IPointerUp, IDrag
{
    const float AbsorbSpeed = 15, ShakeWay = .5f, ShakeTime = .1f;

    /// <summary>Where a plot that was just won waits until it flies to its place.</summary>
    static readonly Vector3 birthPlace = new(0, -10, 0);

    public SpriteRenderer _spriteRDFloor;

    /// <summary>The place of the next plot has neither.</summary>
    public SpriteRenderer _Icon, _Effect_Cell;

    NWIslandCellVo _data;

    public NWIslandCellVo GetData() => _data;
    static NWMgr Map => NWMgr.Instance;

    /// <summary>Null for an empty plot.</summary>
    public static Sprite CropSprite(CampFarmPlotVo plot) => plot.pState switch
    {
        PlotState.PlotGrow => SpriteManager.GetSeaFinacaIcon("tile_plant_grow_1"),
        PlotState.PlotRipe => SpriteManager.GetSeaFinacaIcon($"tile_plant_{plot.plant_item}_2"),
        PlotState.PlotDiscard => SpriteManager.GetSeaFinacaIcon("tile_plant_discard_3"),
        _ => null,
    };

    public void SetData(NWIslandCellVo data, bool bForce = false)
    {
        if (data == _data && !data.pDirty && !bForce) return;
        _data = data;
        data.SetDirtyFalse();
        bool isWaiting = data.pCellState == E_IslandCellState.IslandNewBorn;
        _spriteRDFloor.Node.Active = !isWaiting;
        if (data.pCellState != E_IslandCellState.IslandAbsorbing) Node.LocalPosition = isWaiting ? birthPlace : new(data.LocalPos, 0);

        int order = _spriteRDFloor.SortingOrder = NWConfig.Instance.pBasicConfigVo.pSortIslandCellFloor;
        if (!_Icon) return;
        (_Effect_Cell.SortingOrder, _Icon.SortingOrder) = (order + 1, order + 2);
        _Icon.Sprite = CropSprite(data.pFarmPlotVo);
        ShowBonus();
    }

    /// <summary>While its farm is open, the plot takes taps and shows its bonus.</summary>
    bool IsFarmed => Map.pFarmMode == E_FarmMode.all || (Map.pFarmMode == E_FarmMode.justSelf && _data.pIsSelf);

    void ShowBonus() => _Effect_Cell.Node.Active = IsFarmed && Deadline.Now <= _data.pFarmPlotVo.pAddRewardEndTime;

    public void Tick(float dt)
    {
        ShowBonus();
        if (_data.pCellState == E_IslandCellState.IslandAbsorbing) Absorb(dt);
    }

    void Absorb(float dt)
    {
        _spriteRDFloor.Node.Active = true;
        Vector3 target = new(_data.LocalPos, 0), way = target - Node.LocalPosition;
        if (way.Length() > AbsorbSpeed * dt)
        {
            Node.LocalPosition += Vector3.Normalize(way) * AbsorbSpeed * dt;
            return;
        }
        Node.LocalPosition = target;
        _data.StateAbsorbDone();
        var flight = Vector3.Normalize(target - birthPlace) * ShakeWay;
        Map.GetMapDragCtrl().OneShake(new(flight.X, flight.Y), ShakeTime);
    }

    // ---- The finger ----

    /// <summary>Whether its diamond holds this point of the world.</summary>
    public bool Holds(Vector2 point)
    {
        if (_data.pCellState is not (E_IslandCellState.IslandNormal or E_IslandCellState.IslandVirtual)) return false;
        var map = NWConfig.Instance.pWorldMapConfig;
        var offset = Vector2.Abs(Node.ToLocal(point) - new Vector2(0, map.pHomeIslandCellCenterOffset)) / map.pHomeIslandCellSize;
        return offset.X + offset.Y <= .5f;
    }

    public void SetHang(bool isUnderFinger) =>
        _spriteRDFloor.Color = !isUnderFinger ? Color.White : _data.pIsSelf ? UIColors.GoldLight : UIColors.LossLight;

    bool IRaycastFilter.TakesPointer(Vector2 pixel) => IsFarmed && Holds(Camera.Of(Node).ScreenToWorld(pixel));

    void IPointerDown.OnPointerDown(PointerEvent e) => Map.GetMapDragCtrl().HandlerPointDown(e);
    void IDrag.OnDrag(PointerEvent e) => Map.GetMapDragCtrl().HandlerDrag(e);

    void IPointerUp.OnPointerUp(PointerEvent e)
    {
        Map.GetMapDragCtrl().HandlerPointUp(e);
        if (!e.Dragging) OnCellClick();
    }

    void OnCellClick()
    {
        if (!_data.pIsSelf) return;
        EventManager.TriggerEvent(EventName.EVENT_NWWORLD_CLICK_FINACA_CELL, Node.GetInParents<NWIslandCtrl>().ToolsOf(_data));
        if (_data.pCellState == E_IslandCellState.IslandVirtual)
            AccessUI.Open(FarmRules.PlotItem);
        else if (_data.pFarmPlotVo.pState == PlotState.PlotNone) EventManager.TriggerEvent(EventName.EVENT_NWWORLD_CLICK_FINACA_NULLCELL);
    }
}
