using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class EditorUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnLoad, btnSave;
    public TextInput inputName;
    public Label textCell;
    public EditorCanvas canvas;
}

public class MapEditorUIView : EditorUIView
{
    public ButtonScaler btnExpand, btnExportRoad, btnNextID;
    public TextInput inputCellID, inputOffset, inputShowFrom, inputShowTo, inputCellWidth, inputCellHeight;
    public Toggle toggleShelter;

    /// <summary>Each holds four inputs, in the order of a cell's small grids.</summary>
    public Node roads, beauties;
    public Node objCell;
}

/// <summary>The editor of the city's maps. A click picks a cell, and what is typed or ticked changes it at once.</summary>
public class MapEditorUI : UIPageRelateView<MapEditorUIView>
{
    public MapEditorCtrl Editor => field ??= new(view.canvas);

    MapEditorCell Cell => Editor.CellAt(view.canvas.Selected);
    List<Toggle> Roads => view.roads.GetAllInChildren<Toggle>(inactive: true);
    List<TextInput> Beauties => view.beauties.GetAllInChildren<TextInput>(inactive: true);

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnReturn);
        view.btnLoad.onClick = () => MapFiles.Try(Load);
        view.btnSave.onClick = () => MapFiles.Try(Save);
        view.btnExpand.onClick = Editor.ExpandEmptyCellBorder;
        view.btnExportRoad.onClick = ExportRoad;
        view.canvas.Picked = _ => ShowCell();
        view.inputOffset.TakeNumber(grids => Editor.pOffsetGridNum = (int)grids);
        view.inputCellWidth.TakeNumber(width => Editor.pCellSize = Editor.pCellSize with { X = width });
        view.inputCellHeight.TakeNumber(height => Editor.pCellSize = Editor.pCellSize with { Y = height });
        view.inputShowFrom.TakeNumber(id => Editor.SetGridIndexThreshold(new((int)id, Editor.pGridIndexThreshold.y)));
        view.inputShowTo.TakeNumber(id => Editor.SetGridIndexThreshold(new(Editor.pGridIndexThreshold.x, (int)id)));

        view.btnNextID.onClick = () => view.inputCellID.Text = $"{Editor.NextCellID}";
        view.inputCellID.TakeNumber(id => Change(cell => cell.pCellID = (int)id));
        view.toggleShelter.ValueChanged = on => Change(cell => cell.pCellType = on ? E_LCMapEditorCellType.refugeeBuilding : default);
        foreach (var (k, road) in Roads.Index()) road.ValueChanged = on => Change(cell => cell.pRoads[k] = on);
        foreach (var (k, beauty) in Beauties.Index()) beauty.TakeNumber(id => Change(cell => cell.pBeauties[k] = (int)id));

        view.inputName.Text = $"{Math.Max(LCModel.Instance.pPlayerCityVo.GetMapVersion(), 0)}";
        MapFiles.Try(Load);
    }

    int TypedMapID => view.inputName.Number() is int id and >= 0 ? id : throw new IOException("城市的地图名是一个数字");

    void Load()
    {
        Editor.Load(TypedMapID);
        view.inputOffset.ShowNumber(Editor.pOffsetGridNum);
        view.inputCellWidth.ShowNumber(Editor.pCellSize.X);
        view.inputCellHeight.ShowNumber(Editor.pCellSize.Y);
        view.canvas.GoTo(default);
    }

    /// <summary>The running client takes the map at once; the server reads it at its next start.</summary>
    void Save()
    {
        Editor.pCurMapID = TypedMapID;
        LCConfig.Instance.Replace(Editor.Save());
        bool isShown = LCMgr.Instance.pMainCityCtrl && LCModel.Instance.pPlayerCityVo.GetMapVersion() == Editor.pCurMapID;
        if (isShown) LCMgr.Instance.ShowMainCityOn(Editor.pCurMapID);
        TipsUIManager.Instance.Show($"已保存地图{Editor.pCurMapID}");
    }

    void ExportRoad()
    {
        var roads = Editor.ExportRoad();
        ZOLogger.Log(E_ZOLogType.gm, Clipboard.Text = roads);
        TipsUIManager.Instance.Show(roads == "" ? "没有道路" : "道路已复制到剪贴板");
    }

    void Change(Action<MapEditorCell> change)
    {
        change(Cell);
        Cell.UpdateData(Editor.pGridIndexThreshold);
    }

    void ShowCell()
    {
        var (cell, coord) = (Cell, view.canvas.Selected);
        view.objCell.Active = cell;
        view.textCell.Text = cell ? $"格子 {coord.x}, {coord.y}" : "请先扩展边界";
        if (!cell) return;
        view.inputCellID.ShowNumber(cell.pCellID);
        view.toggleShelter.Show(cell.pCellType == E_LCMapEditorCellType.refugeeBuilding);
        foreach (var (k, road) in Roads.Index()) road.Show(cell.pRoads[k]);
        foreach (var (k, beauty) in Beauties.Index()) beauty.ShowNumber(cell.pBeauties[k]);
    }
}
