using System.Numerics;

namespace Yunfan.Game;

/// <summary>Shows a scene of figures for as long as its own node shows.</summary>
public sealed class UIModelCtrl : Component
{
    /// <summary>Automatic takes a scene that no other window shows.</summary>
    public ViewPortManager.SceneIndex _index;
    public RawImage imgModel3D;
    /// <summary>Lets the player turn the figure.</summary>
    public UIModelRotationCtrl rotationCtrl;

    int Index => _index != ViewPortManager.SceneIndex.Automatic ? (int)_index
        : field > 0 ? field : field = ViewPortManager.Instance.GetAutomaticIndex();

    protected override void OnActivated() => ViewPortManager.Instance.SetSceneEnable(Index, true);
    protected override void OnDeactivated() => ViewPortManager.Instance.SetSceneEnable(Index, false);

    /// <summary>Puts one figure into the scene, with its feet on the lower edge of the image, in place of all that was there.</summary>
    public ModelItem Show(int modelId)
    {
        var (scenes, index) = (ViewPortManager.Instance, Index);
        scenes.Clear(index);
        scenes.InitShow(index, imgModel3D);
        var model = scenes.CreateCharacter(index, modelId, 0, new(0, -imgModel3D.Box.Height / 2, 0), Vector3.One, default);
        if (rotationCtrl) rotationCtrl.Models = [model.Body];
        return model;
    }
}
