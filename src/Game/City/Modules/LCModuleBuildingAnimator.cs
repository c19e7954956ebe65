using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Plays short animations on buildings.</summary>
public class LCModuleBuildingAnimator() : LCModule<LCModuleBuildingAnimator>(E_ModuleType.buildingAnimator)
{
    readonly Dictionary<int, LCBuildingAnimatorBindCtrl> _objIDBindCtrlDic = [];

    public void PlayAnimation(int buildingObjID, E_BuildingAnimationType type)
    {
        if (!_objIDBindCtrlDic.TryGetValue(buildingObjID, out var player))
        {
            if (Sibling<LCModuleBuildingBasic>()?.GetBuildingBasicItem(buildingObjID) is not { } item) return;
            player = _objIDBindCtrlDic[buildingObjID] = Pool.GetMiscObjFromPool<LCBuildingAnimatorBindCtrl>(
                Config.pResourcesInfo.pBuildingAnimatorBindItem);
            player.Init(item);
        }
        player.PlayAnimation(type);
    }

    public override void Tick(float time, float dt)
    {
        foreach (var (id, player) in _objIDBindCtrlDic)
        {
            player.Tick();
            if (!player.IsValid()) Remove(id);
        }
    }

    void Remove(int objID)
    {
        _objIDBindCtrlDic.Remove(objID, out var player);
        player.Stop();
        Pool.SaveObjToPool(player.Node);
    }

    public override void Clear()
    {
        foreach (int id in _objIDBindCtrlDic.Keys) Remove(id);
    }
}
