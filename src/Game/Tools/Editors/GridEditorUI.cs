namespace Yunfan.Game;

public class GridEditorUIView : EditorUIView
{
    public TabSelection tabs;
    public Node pages;

    public ListDropDownHelper dropType, dropSubType, dropSearchType, dropSearchSubType, dropRange, dropRangeType;
    public TextInput inputCellID, inputExtra, inputPlots, inputMinID, inputMaxID, inputRangeCellType, inputRangeSubType;
    public ButtonScaler btnRemoveCell, btnAllCells, btnSearch, btnNextFound, btnRenumber;
    public ButtonScaler btnAddRange, btnRemoveRange, btnRangeUp, btnCorner1, btnCorner2, btnFitCamera;
    public ButtonScaler btnAddDecoration, btnRemoveDecoration, btnDecorationUp, btnDecorationDown;
    public TextInput inputDecoration;
    public ExpandTipsCircularScrollView listDecorations;
    public TextInput inputTestMinID, inputTestMaxID, inputTestShare;
    public ButtonScaler btnTestData;
    public Toggle toggleRanges;
    public Label textFound, textAllCells, textRange;
}

/// <summary>The panel of the world's and the chapters' editors: a tab each for the picked cell, search, floors, decorations and tests.</summary>
public abstract class GridEditorUI<TEditor, TCell> : UIPageRelateView<GridEditorUIView>
    where TEditor : GridEditorCtrl<TCell>, new() where TCell : MapCell, new()
{
    /// <summary>The last choice of a drop-down: none of the known kinds.</summary>
    const string Unknown = "-";

    List<TCell> found = [];
    int foundIndex, decorationIndex = -1;

    public TEditor Editor => field ??= new() { Canvas = view.canvas };

    MapConfig<TCell> Map => Editor.pData;
    Vector2Int Picked => view.canvas.Selected;
    FloorRangeData Range => Map.GetFloorRangeData(view.dropRange._curIndex);

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnReturn);
        view.btnLoad.onClick = () => MapFiles.Try(Load);
        view.btnSave.onClick = () => MapFiles.Try(Save);
        view.inputName.Text = Editor.GameMapName;
        MapFiles.Try(Load);

        // Without the sources there is nothing to edit.
        view.btnSave.Node.Active = view.pages.Active = Map != null;
        if (Map == null) return;
        view.tabs.clickDelegate = tab => view.tabs.ShowTab(view.pages, tab);
        view.tabs.ShowTab(view.pages, 0);
        BindCell();
        BindSearch();
        BindRanges();
        BindDecorations();
        view.btnTestData.onClick = FillWithTestData;
    }

    public override void OnFrame()
    {
        base.OnFrame();
        view.textAllCells.Text = Editor.pCreateAllCellProgress < 0 ? "全部格子" : $"{Editor.pCreateAllCellProgress:0%}";
    }

    void Load()
    {
        Editor.LoadSo(view.inputName.Text);
        view.canvas.Picked = _ => ShowCell();
        view.canvas.GoTo(Map.GetCellConfigList() is [var first, ..] ? first.pPos.Cell : default);
        ShowFound([]);
        view.toggleRanges.Show(false);
        ShowRanges(0);
    }

    void Save()
    {
        Editor.SaveSo(view.inputName.Text);
        TipsUIManager.Instance.Show($"已保存地图{view.inputName.Text}");
    }

    // ---- Kinds in drop-downs ----

    static void Offer(ListDropDownHelper dropDown, IEnumerable<string> choices, int chosen)
    {
        List<string> all = [.. choices];
        dropDown.SetTipList(all);
        dropDown.Init();
        dropDown.SetSelect(chosen >= 0 && chosen < all.Count ? chosen : all.Count - 1);
    }

    void OfferKinds(ListDropDownHelper types, ListDropDownHelper subTypes, int type, int subType)
    {
        var kinds = Editor.SubTypes(type);
        Offer(types, Editor._classifyList.Select(static kind => kind.Name).Append(Unknown), type);
        Offer(subTypes, kinds.Select(static kind => $"{kind.Id} {kind.Name}").Append(Unknown), kinds.FindIndex(kind => kind.Id == subType));
    }

    int TypeAt(int index) => index < Editor._classifyList.Count ? index : -1;
    int SubTypeAt(int type, int index) => Editor.SubTypes(type).ElementAtOrDefault(index)?.Id ?? -1;

    // ---- The picked cell: the first change gives it a record ----

    void BindCell()
    {
        view.dropType.onIndexChange = index => ChangeKind(TypeAt(index), subTypeIndex: 0);
        view.dropSubType.onIndexChange = index => ChangeKind(TypeAt(view.dropType._curIndex), index);
        view.inputCellID.TakeNumber(id => Change(cell => cell.pCellID = (int)id));
        view.inputExtra.TakeNumber(extra => Change(cell => cell.pExtra = (int)extra));
        view.btnAllCells.onClick = Editor.CreateAllCell;
        view.btnRemoveCell.onClick = () =>
        {
            Map.RemoveCell(new(Picked));
            Editor.ShowCell(Picked);
            ShowCell();
        };
    }

    void ChangeKind(int type, int subTypeIndex)
    {
        if (SubTypeAt(type, subTypeIndex) is >= 0 and var subType) Change(cell => (cell.pCellType, cell.pCellSubType) = (type, subType));
        ShowCell();
    }

    void Change(Action<TCell> change)
    {
        change(Map.GetOrAddCell(Picked.x, Picked.y));
        Editor.ShowCell(Picked);
    }

    void ShowCell()
    {
        var cell = Map.GetCellConfigVo(new(Picked)) ?? new();
        view.textCell.Text = $"格子 {Picked.x}, {Picked.y}";
        OfferKinds(view.dropType, view.dropSubType, cell.pCellType, cell.pCellSubType);
        view.inputCellID.ShowNumber(cell.pCellID);
        view.inputExtra.ShowNumber(cell.pExtra);
    }

    // ---- The search ----

    (int Min, int Max) IdRange => (view.inputMinID.Number() ?? 1, view.inputMaxID.Number() ?? 999);

    void BindSearch()
    {
        var (types, subTypes) = (view.dropSearchType, view.dropSearchSubType);
        types.onIndexChange = index => OfferKinds(types, subTypes, TypeAt(index), SubTypeAt(index, 0));
        types.onIndexChange(1);
        view.btnSearch.onClick = () =>
        {
            int type = TypeAt(types._curIndex);
            ShowFound(Editor.SearchByCellTypeSubTypeAndID(type, SubTypeAt(type, subTypes._curIndex), IdRange.Min, IdRange.Max));
        };
        view.btnNextFound.onClick = () => GoToFound(foundIndex + 1);
        view.btnRenumber.onClick = () =>
        {
            Editor.AutoResetIDFromSearchRet(found, IdRange.Min, IdRange.Max);
            GoToFound(0);
        };
    }

    void ShowFound(List<TCell> cells)
    {
        (found, view.textFound.Text) = (cells, "没有结果");
        GoToFound(0);
    }

    void GoToFound(int index)
    {
        if (found.Count == 0) return;
        foundIndex = index % found.Count;
        view.textFound.Text = $"{foundIndex + 1} / {found.Count}  ID {found[foundIndex].pCellID}";
        view.canvas.GoTo(found[foundIndex].pPos.Cell);
    }

    // ---- Floor ranges ----

    int RangeIndex => view.dropRange._curIndex;

    void BindRanges()
    {
        view.toggleRanges.ValueChanged = _ => RedrawRanges();
        view.dropRange.onIndexChange = ShowRanges;
        view.dropRangeType.onIndexChange = index => ChangeRanges(RangeIndex, () => Range?.pRangeType = (E_FloorRangeType)index);
        view.btnCorner1.onClick = () => ChangeRanges(RangeIndex, () => Range?.pCellCoordPoint1 = Picked);
        view.btnCorner2.onClick = () => ChangeRanges(RangeIndex, () => Range?.pCellCoordPoint2 = Picked);
        view.btnAddRange.onClick = () => ChangeRanges(Map.GetFloorRangeCount(), Map.AddFloorRangeData);
        view.btnRemoveRange.onClick = () => ChangeRanges(0, () => Map.RemoveFloorRangeData(RangeIndex));
        view.btnRangeUp.onClick = () => ChangeRanges(Math.Max(RangeIndex - 1, 0), () => Map.SortFloorRangeData(RangeIndex, bUp: true));
        view.btnFitCamera.onClick = () => Map.RefreshCameraRangeByFloorRange();
        view.inputRangeCellType.TakeNumber(type => Range?.pCellType = (int)type);
        view.inputRangeSubType.TakeNumber(subType => Range?.pCellSubType = (int)subType);
        view.inputRangeCellType.EndEdit = view.inputRangeSubType.EndEdit = _ => RedrawRanges();
    }

    void ChangeRanges(int thenChosen, Action change)
    {
        change();
        ShowRanges(thenChosen);
        RedrawRanges();
    }

    void RedrawRanges()
    {
        if (view.toggleRanges.IsOn) Editor.RefreshRangeCell();
        else Editor.CreateWorld();
    }

    void ShowRanges(int chosen)
    {
        Offer(view.dropRange, Enumerable.Range(1, Map.GetFloorRangeCount()).Select(static number => $"范围{number}").DefaultIfEmpty(Unknown), chosen);
        var range = Range ?? new();
        Offer(view.dropRangeType, NWDefines.MAP_FLOOR_RANGE_TYPE_NAME_LIST, (int)range.pRangeType);
        view.inputRangeCellType.ShowNumber(range.pCellType);
        view.inputRangeSubType.ShowNumber(range.pCellSubType);
        var (from, to) = (range.pCellCoordPoint1, range.pCellCoordPoint2);
        view.textRange.Text = $"{from.x}, {from.y} 到 {to.x}, {to.y}";
    }

    /// <summary>A crowd of cells to try the editor with. They take the place of the map's own, which its file keeps until it is saved.</summary>
    void FillWithTestData()
    {
        var (idMin, idMax) = (view.inputTestMinID.Number() ?? 1, view.inputTestMaxID.Number() ?? 999);
        Map.CreateTestData(RangeIndex, idMin, idMax + 1, (view.inputTestShare.Number() ?? 10) / 100f);
        RedrawRanges();
        ShowFound([]);
        ShowCell();
    }

    // ---- Decorations: a click puts one on the picked cell, and chooses it for the buttons ----

    void BindDecorations()
    {
        var offered = Editor.Decorations;
        view.listDecorations.Init(FillDecoration, (_, number) => Decorate(number - 1));
        view.btnDecorationUp.onClick = () => ShowDecorations(offered.Sort(decorationIndex, bUp: true));
        view.btnDecorationDown.onClick = () => ShowDecorations(offered.Sort(decorationIndex, bUp: false));
        view.btnRemoveDecoration.onClick = () =>
        {
            offered.Remove(decorationIndex);
            ShowDecorations(-1);
        };
        view.btnAddDecoration.onClick = () =>
        {
            offered.Append(view.inputDecoration.Number());
            ShowDecorations(offered.Ids.Count - 1);
            view.listDecorations.JumpToIndex(decorationIndex);
        };
        ShowDecorations(-1);
    }

    void Decorate(int index)
    {
        int id = Editor.Decorations.Ids[index];
        if (Editor.GetDecorationSprite(id) == null) TipsUIManager.Instance.Show($"装饰{id}还没有图片");
        else Change(cell => Editor.Decorate(cell, id));
        ShowCell();
        ShowDecorations(index);
    }

    void ShowDecorations(int chosen)
    {
        decorationIndex = chosen;
        view.listDecorations.ShowList(Editor.Decorations.Ids.Count);
    }

    void FillDecoration(Node cell, int number)
    {
        var (id, look) = (Editor.Decorations.Ids[number - 1], cell.Get<TipKeyValueHelper>());
        look.SetKeyData($"{id}");
        look.img.Sprite = Editor.GetDecorationSprite(id);
        (look.img.Node.Active, look.img2.Node.Active) = (look.img.Sprite != null, number - 1 == decorationIndex);
    }
}
