namespace Yunfan.Game;

/// <summary>Shows a scene of figures for as long as its own node shows.</summary>
public sealed class UIModelCtrl : Component
{
    public ViewPortManager.SceneIndex _index;

    protected override void OnActivated() => ViewPortManager.Instance.SetSceneEnable((int)_index, true);
    protected override void OnDeactivated() => ViewPortManager.Instance.SetSceneEnable((int)_index, false);
}
