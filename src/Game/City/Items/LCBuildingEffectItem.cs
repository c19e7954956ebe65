using System.Numerics;

namespace Yunfan.Game;

/// <summary>An effect that belongs to a building: the smoke of its chimney, the water of its fountain.</summary>
public class LCBuildingEffectItem : LCItem
{
    /// <summary>Effects are made in the interface's units.</summary>
    const float MapScale = .01f;
    /// <summary>A hair before its building, so that it covers this one and is covered by those in front.</summary>
    static readonly Vector2 before = new(0, -.01f);

    BuildingEffectConfigVo config;
    Node effect;
    int resID;

    public int GetResID() => resID;

    /// <summary>Makes the effect, once.</summary>
    public void Init(int resID)
    {
        this.resID = resID;
        Node.Add<SortingGroup>();
        effect = AssetSystem.Instance.LoadAndInstanceAsset<Node>(resID);
        effect?.SetParent(Node);
    }

    public override void Release() => _lcPool.SaveBuildingEffectItem(this);

    public void SetData(LCCityVo cityVo, LCCityBuildingVo buildingVo, BuildingEffectConfigVo config)
    {
        this.config = config;
        LocalPos = cityVo.GetBuildingLocalPos(buildingVo) + before;
        Sort(Get<SortingGroup>(), cityVo.pBasicSortingOrder, config.GetSortingOrder());
        if (!effect) return;
        effect.LocalPosition = new(buildingVo.GetLocalPosByPosType(config.GetBasicPosType()) + config.GetPos() - before, 0);
        effect.LocalScale = new Vector3(MapScale * config.GetScale()) with { Z = 1 };
    }

    public void CheckShowState(bool bEnable) => Node.Active = bEnable && config.IsCanShow(LCMgr.Instance.pLCStage)
        && (!config.IsJustShowWhenFocusMainUI() || UIManager.Instance.GetCurrentFocusPage() is MainUI);
}
