namespace Yunfan.Game;

public class CameraTestControlsView : UIViewBase
{
    public ButtonScaler btnTestMultiButton, btnTestDebug, btnTestMove;
    public TextInput inputSpeed, inputMinSize, inputMaxSize;

    /// <summary>The pad's first eight buttons lie in the order of <see cref="E_Dir"/>.</summary>
    public Node testPanelMove, testPanelSize;
    public Label textCameraPos, textCameraSize, textCameraInfo;
}

/// <summary>Drives the camera of the world map or the chapters' map by hand, and tells where it is. Without a map it does nothing.</summary>
public sealed class CameraTestControls : PageWidget<CameraTestControlsView>
{
    const float _updateTimeInterval = .1f;
    const int Directions = 8;

    Func<MapView> map = static () => null;
    float _updateLocalTime;

    MapDragCtrl Drag => map()?.pMapDragCtrl;

    public void Steer(Func<MapView> shownMap)
    {
        map = shownMap;
        view.btnTestDebug.onClick = () => map()?.SetDebugMode(!map().pDebug);
        view.btnTestMove.onClick = () => ShowPanels(move: !view.testPanelMove.Active, size: false);
        view.btnTestMultiButton.onClick = () => ShowPanels(move: false, size: !view.testPanelSize.Active);
        foreach (var (index, button) in view.testPanelMove.GetAllInChildren<ButtonScaler>(inactive: true).Take(Directions).Index())
            (button.onDown, button.onUp) = (() => Drag?.TestMoveBegin((E_Dir)index), () => Drag?.TestMoveEnd());
        view.inputSpeed.TakeNumber(speed => Drag?.pTestMoveSpeed = speed);
        view.inputMinSize.TakeNumber(zoom => Drag?.SetZoomRangeMin(zoom));
        view.inputMaxSize.TakeNumber(zoom => Drag?.SetZoomRangeMax(zoom));
        ShowPanels(move: false, size: false);
    }

    void ShowPanels(bool move, bool size)
    {
        (view.testPanelMove.Active, view.testPanelSize.Active) = (move, size);
        if (Drag is not { } drag) return;
        drag._testMultiButton = size;
        // A flight of the game's own goes on.
        if (drag.GetPosState() == MapDragCtrl.E_PosState.Control) drag.TestMoveEnd();
        view.inputSpeed.ShowNumber(drag.pTestMoveSpeed);
        view.inputMinSize.ShowNumber(drag.GetZoomRange().X);
        view.inputMaxSize.ShowNumber(drag.GetZoomRange().Y);
    }

    protected override void OnFrame()
    {
        if ((_updateLocalTime += Clock.Delta) < _updateTimeInterval) return;
        _updateLocalTime = 0;
        view.textCameraPos.Text = $"摄像机位置：{Drag?.GetPos() ?? default:0.0}, zoom: {Drag?.GetZoom() ?? 0:0.0}";
        view.textCameraSize.Text = $"摄像机大小：{Drag?.pCamera.OrthographicSize ?? 0:0.0}";
        var verbose = map() is SCMapHelper ? E_SystemID.SCMapDragCtrl : E_SystemID.NWMapDragCtrl;
        view.textCameraInfo.Text = GMVerboseLog.IsVerboseLog(verbose) ? Drag?.pReleaseLog ?? "" : "";
    }
}

public class SCTestPanelView : TestPanelView
{
    public CameraTestControls controls;
}

public sealed class SCTestPanel : GMBasicTestPanel<SCTestPanelView>
{
    protected override void OnSetupImpl() => view.controls.Steer(static () => SCMgr.Instance?.pMapHelper);
}

public class NWTestPanelView : SCTestPanelView
{
    public Toggle toggleScreenLock, toggleInfo, toggleInfoDrag;
    public ButtonScaler btnInfoLineClick;
    public Image objPanelInfo;
    public Label textPanelInfo;
}

/// <summary>Besides the camera: a lock against dragging, and the records of all march lines.</summary>
public sealed class NWTestPanel : GMBasicTestPanel<NWTestPanelView>
{
    protected override void OnSetupImpl()
    {
        view.controls.Steer(static () => NWMgr.Instance.pMapHelper);
        view.toggleScreenLock.Bind(false, static on =>
        {
            if (on) NWMgr.Instance.GetMapDragCtrl()?.SetDragEnable(E_SystemID.NWorld_DebugTest, false);
            else NWMgr.Instance.GetMapDragCtrl()?.RemoveDragSetting(E_SystemID.NWorld_DebugTest);
        });
        view.toggleInfo.Bind(false, on =>
        {
            (view.objPanelInfo.Node.Active, view.toggleInfoDrag.IsOn) = (on, false);
            ShowLines();
        });

        // Touches reach the map through the text unless it is to be scrolled.
        view.toggleInfoDrag.Bind(false, on => view.objPanelInfo.RaycastTarget = on);
        view.btnInfoLineClick.onClick = ShowLines;
    }

    void ShowLines()
    {
        view.textPanelInfo.Text = NWModel.Instance.GetDebugInfoLine();
        view.textPanelInfo.Box.Height = view.textPanelInfo.PreferredHeight;
    }
}

public class SeaChapterTestUIView : UIViewBase
{
    public ButtonScaler btnReturn;
    public CameraTestControls controls;
}

/// <summary>The chapters' map with nothing over it but the camera's controls.</summary>
public class SeaChapterTestUI : UIPageRelateView<SeaChapterTestUIView>
{
    bool ownsMap;

    public override void OnShow(object[] args)
    {
        ownsMap |= !SCMgr.Instance;
        SCMgr.Show();
        view.controls.Steer(static () => SCMgr.Instance?.pMapHelper);
        CloseBy(view.btnReturn);
    }

    public override void OnClose()
    {
        if (ownsMap) SCMgr.Hide();
    }
}
