using System.Numerics;

namespace Yunfan.Game;

/// <summary>A small picture of a member's home for pages: his town and his plots, fitted to the widget. It asks for an unknown home.</summary>
public sealed class NWTinyFarmItem : PageWidget
{
    /// <summary>The first is scaled to fit; it holds the town and the second.</summary>
    public Node _tsfCtrl, _plots;
    public Image _imgCity;
    public Node _objDataNothing;
    public Vector2 _cellSize;

    long _willSetCharID;

    protected override void OnCreated() => listeners.On(EventName.EVENT_NWORLD_REFRESH_WORLD, ShowAwaited);

    public void SetData(long charID)
    {
        _willSetCharID = charID;
        ShowAwaited();
        if (_willSetCharID != 0) NWorldSystem.Instance.RequestCampAllDataByCharID(charID);
    }

    public void SetDataTest() => SetData(NWorldModel.Instance.pSelfAllDataVo);

    void ShowAwaited()
    {
        if (_willSetCharID == 0 || NWorldModel.Instance.GetMemberAllDataVoByID(_willSetCharID) is not { } member) return;
        _willSetCharID = 0;
        SetData(member);
    }

    public void SetData(CampMemberAllDataVo member)
    {
        (_objDataNothing.Active, _tsfCtrl.Active) = (member == null, member != null);
        if (member == null) return;
        int lookId = member.pIsSelf ? HeadModel.Instance.useCityAppearance : member.pMemberInfoVo.city_id;
        var look = TableDataManager.GetById<TableRoleCityAppearance>(lookId, false);
        _imgCity.Node.Active = look != null;
        if (look != null) _imgCity.Sprite = WorldPictures.City(look);

        var plots = member.pIslandVo.pFarmVo.pCellList.OrderByDescending(cell => PlaceOf(cell).Y).ToList();
        _plots.ShowCopies<NWTinyFarmCellItem>(plots.Count, (item, index) => item.SetData(plots[index], PlaceOf(plots[index])));
        AdjustSize(plots);
    }

    Vector2 PlaceOf(NWIslandCellVo cell) => SeaGridHelper.CellCoordToLocalPosXY(_cellSize, cell.pCellCoord);

    /// <summary>The town stays in the middle, and always fits.</summary>
    void AdjustSize(List<NWIslandCellVo> plots)
    {
        var reach = plots.Aggregate(_cellSize, (far, cell) => Vector2.Max(far, Vector2.Abs(PlaceOf(cell)))) + _cellSize * .7f;
        var fit = Box.Size / (2 * reach);
        _tsfCtrl.LocalScale = new(new Vector2(MathF.Min(fit.X, fit.Y)), 1);
    }
}

public sealed class NWTinyFarmCellItem : Component
{
    public Image _imgBuilding;

    public void SetData(NWIslandCellVo cell, Vector2 place)
    {
        Box.AnchoredPosition = place;
        _imgBuilding.Sprite = NWIslandCellItem.CropSprite(cell.pFarmPlotVo);
        _imgBuilding.Node.Active = _imgBuilding.Sprite != null;
    }
}
