using System.Globalization;

namespace Yunfan.Game;

public class NWorldUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnTestMultiButton, btnTestAddLine, btnTestDebug, btnTestMove;
    public TextInput inputSpeed, inputMinSize, inputMaxSize;

    /// <summary>The pad's first eight buttons lie in the order of <see cref="E_Dir"/>.</summary>
    public Node testPanelMove, testPanelSize;
    public Label textCameraPos, textCameraSize;
}

/// <summary>For developers: tries the camera and the drawing of the world map that lies below it.</summary>
public class NWorldUI : UIPageRelateView<NWorldUIView>
{
    const float ReadOutInterval = .1f;
    const int Directions = 8;

    float sinceReadOut;

    static MapDragCtrl Drag => NWMgr.Instance.GetMapDragCtrl();

    public override void OnShow(object[] args)
    {
        view.btnReturn.onClick = static () => GameStageManager.ChangeStage(EGameState.MainCity);
        view.btnTestAddLine.onClick = static () => NWMgr.Instance.CreateTempLine(100);
        view.btnTestDebug.onClick = static () => NWMgr.Instance.SetDebugMode(!NWMgr.Instance.pDebug);
        view.btnTestMove.onClick = () => ShowPanels(move: !view.testPanelMove.Active, size: false);
        view.btnTestMultiButton.onClick = () => ShowPanels(move: false, size: !view.testPanelSize.Active);
        foreach (var (index, button) in view.testPanelMove.GetAllInChildren<ButtonScaler>(inactive: true).Take(Directions).Index())
            (button.onDown, button.onUp) = (() => Drag?.TestMoveBegin((E_Dir)index), static () => Drag?.TestMoveEnd());
        TakeNumber(view.inputSpeed, static speed => Drag?.pTestMoveSpeed = speed);
        TakeNumber(view.inputMinSize, static zoom => Drag?.SetZoomRangeMin(zoom));
        TakeNumber(view.inputMaxSize, static zoom => Drag?.SetZoomRangeMax(zoom));
        ShowPanels(move: false, size: false);
    }

    static void TakeNumber(TextInput input, Action<float> take) => input.ValueChanged = text =>
    {
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float number)) take(number);
    };

    void ShowPanels(bool move, bool size)
    {
        (view.testPanelMove.Active, view.testPanelSize.Active) = (move, size);
        Drag?._testMultiButton = size;
        Drag?.TestMoveEnd();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if ((sinceReadOut += Clock.Delta) < ReadOutInterval) return;
        sinceReadOut = 0;
        view.textCameraPos.Text = $"摄像机位置：{Drag?.GetPos() ?? default:0.0}";
        view.textCameraSize.Text = $"摄像机大小：{Drag?.pCamera.OrthographicSize ?? 0:0.0}";
    }
}
