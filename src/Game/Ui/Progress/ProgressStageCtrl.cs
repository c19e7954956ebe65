namespace Yunfan.Game;

public enum ProgressStage
{
    NotGet = 0,
    CanGet = 1,
    /// <summary>The reward has been taken.</summary>
    YlqGet = 2,
}

/// <summary>The chest at a mark of a progress bar. It shakes while its reward can be taken.</summary>
public sealed class ProgressStageCtrl : Component
{
    public Image _boxIcon;
    public ButtonScaler _btnGet;
    public Node _redPoint;

    public void SetData(ProgressStage curStage)
    {
        bool ready = curStage == ProgressStage.CanGet;
        if (_btnGet) _btnGet.Enabled = ready;
        if (_redPoint) _redPoint.Active = ready;
        if (!_boxIcon) return;
        _boxIcon.Sprite = AssetSystem.GetSprite("_Normal/@Common/CommonAtlas", curStage == ProgressStage.YlqGet ? "box_2" : "box_1");
        _boxIcon.Node.KillTweens();
        _boxIcon.Node.LocalRotation = 0;
        if (ready) _boxIcon.Node.ShakeTurn(1).SetLoops(-1);
    }
}
