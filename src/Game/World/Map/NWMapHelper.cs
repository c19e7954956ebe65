using System.Numerics;
using static Yunfan.Game.NWDefines;

namespace Yunfan.Game;

/// <summary>
/// The shown world map. It asks the server for the homes and marches of a box a little larger than the view: at first, when the view
/// leaves that box, and again every few seconds.
/// </summary>
public class NWMapHelper : MapHelper<NWCellConfigVo, NWCellVo>
{
    const float FirstRequestDelay = .1f;

    readonly List<int> homesInBox = [];
    readonly List<long> membersInBox = [];
    readonly MapNames names = new();

    /// <summary>In rect coordinates; null before the first request.</summary>
    GridBox? requestedBox;
    float nextRequestTime = Deadline.Now + FirstRequestDelay;

    /// <summary>Carries lines and ships: where lines are hidden, no ship sails over the player's work.</summary>
    public readonly Node pLineRoot;

    static NWBasicConfigVo Settings => NWConfig.Instance.pBasicConfigVo;

    public NWMapHelper(NWMainCtrl root, NWMapConfigVo config) : base(root, Settings, config) => pLineRoot = new("LineRoot", root._canvas);

    protected override int HomePointId => NWorldModel.Instance.GetSelfWorldPos();
    protected override string PlaceText(int worldPointId) => TableDataManager.GetById<TableNWPoint>(worldPointId, false)?.cellCoord;

    /// <summary>A player's home among the cells in view; null when it is not there.</summary>
    public NWCellVo GetCellVoByCharId(long charId) => _activeCellVoSet.FirstOrDefault(cell => cell.GetCampMemberAllData()?.pCharID == charId);

    public override void Clear()
    {
        base.Clear();
        NWModel.Instance.HideLines();
    }

    public void Tick(float time)
    {
        if (time > nextRequestTime)
        {
            if (requestedBox == null || NWMgr.Instance.pCanAutoRequestServerSetting) RequestServerData();
            else nextRequestTime = time + Settings.pDriveCD;
        }
        // The window may have changed its size.
        UpdateMap();
        var half = pMapDragCtrl.GetCurrentBorderWorldSize() / 2;
        NWModel.Instance.ShowLines(this, new Area(pMapDragCtrl.GetPos(), half), time);
        KeepNamesApart();
    }

    void KeepNamesApart()
    {
        names.Clear();
        foreach (var cell in _activeCellVoSet)
            if (cell.pCellItem is NWCellItem item) names.TakePlace(item._names);
        foreach (var ship in NWModel.Instance.ShownShips) ship.KeepNameOff(names);
    }

    protected override void OnMapUpdate()
    {
        base.OnMapUpdate();
        if (pMapDragCtrl.IsCanCheckScreenData()) CheckScreenData();
    }

    public void CheckScreenData()
    {
        if (CheckScreenBorderOut()) RequestServerData();
    }

    bool CheckScreenBorderOut() => requestedBox is { } box && !box.Contains(_mapCtrl.Border);

    void RequestServerData()
    {
        nextRequestTime = Deadline.Now + Settings.pDriveCD;
        var box = _mapCtrl.Border.Widened(Settings.pExtraCell);
        membersInBox.Clear();
        if (box != requestedBox) FindHomes(box);
        requestedBox = box;
        if (homesInBox.Count > 0) NWorldSystem.Instance.SendCampMemberAllDataList(homesInBox);
        NWorldSystem.Instance.SendCampMoveLineList(CellsAround(box), membersInBox);
    }

    void FindHomes(GridBox box)
    {
        homesInBox.Clear();
        for (int x = box.Min.x; x <= box.Max.x; x++)
            for (int y = box.Min.y; y <= box.Max.y; y++)
            {
                if (!SeaGridHelper.IsValidRectCoord(new(x, y))) continue;
                var cell = pData.pConfig.GetCellConfigVo(MapPos.FromRectCoord(new(x, y)));
                if (cell is not { pCellType: (int)E_MapCellType.campBuilding, pCellID: > 0 }) continue;
                homesInBox.Add(cell.GetCombineExportID());
                if (NWorldModel.Instance.GetAllDataByWorldPos(homesInBox[^1]) is { pIsSelf: false } member) membersInBox.Add(member.pCharID);
            }
    }

    /// <summary>The box of cells that holds a box of rect coordinates.</summary>
    public static GridBox CellsAround(GridBox rects) =>
        GridBox.Between(SeaGridHelper.RectToCellCoord(rects.Min), SeaGridHelper.RectToCellCoord(rects.Max))
            .With(SeaGridHelper.RectToCellCoord(new Vector2Int(rects.Min.x, rects.Max.y)))
            .With(SeaGridHelper.RectToCellCoord(new Vector2Int(rects.Max.x, rects.Min.y)));
}

/// <summary>Which places on the map are taken by names, so that no two lie on each other.</summary>
public sealed class MapNames
{
    readonly List<Area> taken = [];

    public void Clear() => taken.Clear();

    /// <summary>Takes the place of a row of words and signs. False when another name lies there.</summary>
    public bool TakePlace(Node row)
    {
        if (!row.ActiveInScene) return true;
        var place = PlaceOf(row);
        if (taken.Exists(place.Overlaps)) return false;
        taken.Add(place);
        return true;
    }

    static Area PlaceOf(Node row)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        AddPartsOf(row);
        return Area.Between(min, max);

        void AddPartsOf(Node node)
        {
            foreach (var part in node.Children)
            {
                if (!part.Active) continue;
                (min, max) = (Vector2.Min(min, part.ToWorld(part.Box.Min)), Vector2.Max(max, part.ToWorld(part.Box.Max)));
                AddPartsOf(part);
            }
        }
    }
}
