using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// Lends its animation to a building: what the clip does to this node is done to the building's picture, which has no animator of its own.
/// </summary>
public class LCBuildingAnimatorBindCtrl : Component, IClipListener
{
    const int ClipEnd = -1;

    public Animator _animatorCtrl;
    LCBuildingBasicItem _bindBuildingBasicItem;
    (int Obj, int Config, long UUID) bound;

    static (int, int, long) Identity(LCCityBuildingVo b) => (b.pObjID, b.pConfigID, b.pUUID);

    public void Init(LCBuildingBasicItem bindBuildingBasicItem)
    {
        _bindBuildingBasicItem = bindBuildingBasicItem;
        bound = bindBuildingBasicItem.IsBuildingVoValid() ? Identity(bindBuildingBasicItem.GetData()) : default;
    }

    /// <summary>False when it has ended, or its building is gone.</summary>
    public bool IsValid() => bound.UUID > 0 && _bindBuildingBasicItem is { } item && item.IsBuildingVoValid() && Identity(item.GetData()) == bound;

    public void PlayAnimation(E_BuildingAnimationType type)
    {
        if (type != E_BuildingAnimationType.createDone) return;
        _animatorCtrl.Play("LCCityBuildingCreateDone");
        Tick();
    }

    public void Tick()
    {
        if (!IsValid()) return;
        _bindBuildingBasicItem.SetSpriteBuildingLocalPos(Node.LocalPosition.X, Node.LocalPosition.Y);
        _bindBuildingBasicItem.SetSpriteBuildingLocalScale(Node.LocalScale);
    }

    public void OnAnimation(int number)
    {
        if (number == ClipEnd) Stop();
    }

    /// <summary>Leaves the building as it was.</summary>
    public void Stop()
    {
        if (IsValid())
        {
            _bindBuildingBasicItem.SetSpriteBuildingLocalPos(0, 0);
            _bindBuildingBasicItem.SetSpriteBuildingLocalScale(System.Numerics.Vector3.One);
        }
        bound = default;
    }
}
