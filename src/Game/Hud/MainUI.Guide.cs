namespace Yunfan.Game;

// What the tutorial asks the main screen.
public partial class MainUI
{
    protected override Func<bool>[] GuideQuestions =>
    [
        static () => Has(BuildingID_201), static () => Has(BuildingID_101),
        static () => !TaskModel.Instance.GetTaskList(TaskDefines.E_TaskType.TaskChapter).Any(t => t.IsRewardWaiting),
        static () => Has(BuildingID_202), () => _seqFlyZhiLing is { Running: true }, () => _zhiLingFlyVirgin,
    ];

    static bool Has(int building) => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(building, false) != null;

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        >= E_GuideEnum.MainUIBottomTab_BEGIN and < E_GuideEnum.MainUIBottomTab_END =>
            new(view.MainUIShortcutBar.GetTabByIndex(guideEnum - E_GuideEnum.MainUIBottomTab_BEGIN)),
        E_GuideEnum.MainUIBuildButton => new(view.BtnBuild.Node),
        E_GuideEnum.MainUITaskButton => view.mainUITaskWidget.pGuideTarget,
        E_GuideEnum.MainUI_SevenDay => new(view.MainUIBusinessActivityParent.GetButton(BusinessActivityType.SevenLogin)),
        E_GuideEnum.MainUI_FirstCharge => new(view.MainUIBusinessActivityParent.GetButton(BusinessActivityType.ActivityFirstCharge)),
        E_GuideEnum.MainUI_Carnival => new(view.btnCarnival.Node),
        E_GuideEnum.MainUI_TaskDaily => new(view.btnTaskDaily.Node),
        E_GuideEnum.MainUI_OnLine => new(view.btnMainUIOnLine.Node),
        E_GuideEnum.MainUI_Revenue => new(view.MainHangupInfoCtrl.GetBtn()),
        E_GuideEnum.MainUIBuildConfirmButton => new(view.BottomArea.GetConfirmBtnRect()),
        E_GuideEnum.MainUIAutoEntrySea => new(GuideManager.Instance.ui_nothing),
        E_GuideEnum.MainUIBuildingBusinessGetMoney
            when LCMgr.Instance.GetMainModule<LCModuleBuildingUI>()?.GetBusinessCanGetFirstGetAward()?.GetTsfBtnGet() is { } bubble =>
            new(GuideManager.Instance.CreateTempRectTransformByTransform((int)guideEnum, bubble)),
        E_GuideEnum.MainUIBuildingGetMoney or E_GuideEnum.MainUIBuildingBusinessCanUpLevel or E_GuideEnum.MainUIBuildingGov
            or E_GuideEnum.MainUIBuildingPerson or E_GuideEnum.MainUIBuildingRide or E_GuideEnum.MainUI_BuildingBestBusinessNoMaster
            or E_GuideEnum.MainUIBuildingMansion or E_GuideEnum.MainUI_Building204 or E_GuideEnum.MainUI_Building203 =>
            LCMgr.Instance.GetBuildingGuideTargetByGuideName(guideEnum),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
