namespace Yunfan.Game;

public class NWorldUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnTestAddLine;
    public CameraTestControls controls;
}

/// <summary>For developers: tries the camera and the drawing of the world map that lies below it.</summary>
public class NWorldUI : UIPageRelateView<NWorldUIView>
{
    public override void OnShow(object[] args)
    {
        view.btnReturn.onClick = static () => GameStageManager.ChangeStage(EGameState.MainCity);
        view.btnTestAddLine.onClick = static () => NWMgr.Instance.CreateTempLine(100);
        view.controls.Steer(static () => NWMgr.Instance.pMapHelper);
    }
}
