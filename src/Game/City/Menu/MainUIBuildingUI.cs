using System.Numerics;

namespace Yunfan.Game;

public class MainUIBuildingUIView : UIViewBase
{
    public BuildManager BuildManager;
    public ButtonScaler TouchMask, btnClose;
}

/// <summary>The build menu. It opens on a tab, or where there is something to do, and shows the building that its second argument names.</summary>
public class MainUIBuildingUI : UIPageRelateView<MainUIBuildingUIView>
{
    const int Tabs = 3, FirstTabGuide = 1501, TypeGuides = (int)E_GuideEnum.MainUIBuildingOPT_BEGIN;

    int startIndex;
    bool isLockTag;

    public override void OnShow(object[] args)
    {
        CloseBy(view.TouchMask, view.btnClose);
        if (!UIManager.Instance.isOpenPage(ID)) ShowCityAbove();
        if (args is [int and >= 0 and < Tabs and var tab, ..]) (startIndex, isLockTag) = (tab, true);
        view.BuildManager.Init(startIndex, isLockTag, args.Arg(1, 0));
        Listen(EventName.EVENT_REQUSET_BUILDING, OnBtnBuildingClick);
        // Before whoever closes the menu takes the camera elsewhere.
        Listen(EventName.EVENT_UIPAGE_CLOSEUI, LookBack);
    }

    // ---- The city stays in sight ----

    const float LookTime = .3f;

    Vector2 lookedAt;

    /// <summary>It may be opened at sea or during a visit.</summary>
    void ShowCityAbove()
    {
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.mainCity);
        lookedAt = MainCityDragCtrl.Instance.GetPos();
        float zoom = CityMapConfig.Instance.pBasicConfigVo.pZoomInfo.pCityMaxZoom;
        MainCityDragCtrl.Instance.ShowAbove(view.BuildManager.Box, LCMgr.Instance.GetMainCityPos(), zoom, LookTime);
    }

    void LookBack(string closed)
    {
        if (closed == ID) MainCityDragCtrl.Instance?.JumpToPos(lookedAt, LookTime, force: true);
    }

    // ---- Building ----

    void OnBtnBuildingClick(TableBuilding building)
    {
        var cost = CityMapConfig.Instance.GetBuildingLevelTableData(building.id, 1);
        bool decorates = BuildMenuRows.Decorations.Contains((BuildType)building.buildingType);
        if (cost.buildItemId != 0 && BagConfig.Instance.GetItemNum(cost.buildItemId) < cost.buildItemNum)
            AccessUI.Open(cost.buildItemId);
        else if (decorates && BuildMenuRows.Owned(building.id).Count >= building.HaveMaxNum)
            TipsUIManager.Instance.Show("建造数目已达上限");
        else if (decorates && !LCModel.Instance.LevelAllowsAnother((BuildType)building.buildingType))
            TipsUIManager.Instance.Show("该类型建筑数目已达上限,请先提升城市等级");
        else if (HasPlace(building.id))
        {
            UIManager.Instance.ClosePage(ID);
            UIManager.Instance.OpenPage(nameof(LCBuildingMoveUI), building.id);
        }
    }

    /// <summary>Whether the island has room for it and the hall allows another of its type; if not, a tip says why.</summary>
    static bool HasPlace(int building)
    {
        var plan = LCCityBuildingVo.Get();
        plan.FullData(building);
        var answer = LCModel.Instance.CheckIsCanBuild(plan, true, true, out _);
        plan.Release();
        return answer == LCDefines.E_CantCreateBuildingReason.canCreate;
    }

    // ---- The tutorial ----

    protected override Func<bool>[] GuideQuestions =>
    [
        static () => LCModel.Instance.IsCanBuildById(BuildingID_204), static () => LCModel.Instance.IsCanBuildById(BuildingID_206),
        static () => LCModel.Instance.IsCanBuildById(BuildingID_203),
    ];

    public override int GetInsideLogicalPosition() => view.BuildManager.pIndex + 1;

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        var target = (int)guideEnum switch
        {
            >= FirstTabGuide and < FirstTabGuide + Tabs and var tab => view.BuildManager.GetTabByBuildType(tab - FirstTabGuide),
            >= TypeGuides and < TypeGuides + (int)BuildType.BuildMax and var type =>
                view.BuildManager.GetListTsfByBuildType((BuildType)(type - TypeGuides)),
            >= 200000 and < 300000 and var building => view.BuildManager.GetListTsfBtnBuildByBuildingID(building - 200000),
            _ => null,
        };
        return target == null ? base.GetGuideTargetByGuideName(guideEnum) : new(target);
    }
}
