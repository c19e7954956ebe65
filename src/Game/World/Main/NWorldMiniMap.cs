using System.Numerics;

namespace Yunfan.Game;

/// <summary>The whole sea in small, with the homes and the great places. Its frame shows where the camera is, and a finger moves it.</summary>
public sealed class NWorldMiniMap : PageWidget, IPointerDown, IDrag
{
    const float Margin = 10;

    /// <summary>The first large mine of each type, and the two team bosses.</summary>
    static readonly int[] landmarks = [308001, 310001, 312001, 315001, 316001];

    public ButtonScaler title;
    public Label worldPos;
    public Node arrow, pointBg, allPos, onePos, selfPos, resPos, _tsfCursor;

    Vector2Int? shownCell;

    static NWMapHelper Map => NWMgr.Instance.pMapHelper;

    protected override void OnCreated()
    {
        title.onClick = OnTitleClick;
        Unfold(false);
        listeners.On(EventName.EVENT_NWORLD_MAP_CAMREA_MOVE, OnUpdateMap).On(EventName.EVENT_NWORLD_MINIMAP_UPDATE_ALLPOS, OnAllPosUpdate);
    }

    public void Init()
    {
        OnUpdateMap();
        if (!pointBg.Active) Unfold(true);
    }

    void OnTitleClick() => Unfold(!pointBg.Active);

    void Unfold(bool shown)
    {
        (pointBg.Active, arrow.LocalRotation) = (shown, shown ? 0 : 180);
        if (shown) NWorldSystem.Instance.cm_camp_all_world_pos_list();
    }

    // ---- The camera's range is laid over the surface ----

    Vector2 Surface => pointBg.Box.Size - new Vector2(2 * Margin);

    static (Vector2 Min, Vector2 Size) World =>
        Map.pMapDragCtrl.GetRange() is var range ? (new(range.X, range.Z), new(range.Y - range.X, range.W - range.Z)) : default;

    /// <summary>From the surface's middle.</summary>
    Vector2 OnSurface(Vector2 place) => (Vector2.Clamp((place - World.Min) / World.Size, Vector2.Zero, Vector2.One) - new Vector2(.5f)) * Surface;

    void OnUpdateMap()
    {
        if (Map == null) return;
        _tsfCursor.Box.AnchoredPosition = OnSurface(Map.pMapDragCtrl.GetPos());
        var middle = SeaGridHelper.RectToCellCoord(Map.GetRectCoordFloatCenterPos());
        var cell = new Vector2Int((int)middle.X, (int)middle.Y);
        if (cell != shownCell) worldPos.Text = $"({cell.x},{cell.y})";
        shownCell = cell;
    }

    void OnAllPosUpdate()
    {
        if (Map == null) return;
        int own = NWorldModel.Instance.GetSelfWorldPos();
        allPos.DestroyChildren();
        foreach (int point in landmarks) Mark(point, resPos);
        foreach (int home in NWorldModel.Instance.AllWorldPosList.Where(home => home != own)) Mark(home, onePos);
        Mark(own, selfPos);
    }

    void Mark(int point, Node template)
    {
        if (!Map.GetCellCoordByWorldPointID(point, out var cell)) return;
        var marker = template.Copy(allPos);
        (marker.Active, marker.Box.AnchoredPosition) = (true, OnSurface(Map.LocalPosOf(cell)));
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        if (Map == null || !pointBg.Active) return;
        var touch = pointBg.ToLocal(Camera.Of(Node).ScreenToWorld(e.Position)) - pointBg.Box.Center;
        Map.pMapDragCtrl.Stay();
        Map.pMapDragCtrl.SetPosXZ(World.Min + (touch / Surface + new Vector2(.5f)) * World.Size);
    }
}
