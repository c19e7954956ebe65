namespace Yunfan.Game;

// Buildings that are tapped, and their pages.
public partial class LCMgr
{
    /// <summary>Opens the page of a building. One of them is a game stage of its own.</summary>
    public void OpenBuildingPageUI(BuildingFuncPageParam param)
    {
        if (param._buildDataVo is not { } building) return;
        if (GMVerboseLog.IsVerboseLog(E_SystemID.NWorld))
            ZOLogger.Log(E_ZOLogType.City, "城市Verbose： 尝试打开建筑UI；建筑ID: {0} ({1})", building.pConfigID, building.pObjID);
        switch (building.pConfigID)
        {
            case 106: Open("BuildingProductUI2022", param); break;
            case BuildingID_201: Open("MunicipalHallMainUI", param); break;
            case BuildingID_202: GameStageManager.ChangeStage(EGameState.DrawCard, param._tabIndex); break;
            case BuildingID_203: Open("ActivityGiftList2022", 1, param._tabIndex); break;
            case BuildingID_204: Open("LifeTreeMainUI"); break;
            case BuildingID_205: Open("CityClimbTowerMainUI"); break;
            case BuildingID_206: Open("RideBuildUI", param); break;
            default:
                Open(building.GetBuildingType() switch
                {
                    BuildType.BuildBusiness => "BuildingBusinessUI2022",
                    BuildType.BuildDec => "BuildingDecDetailUI2022",
                    _ => "BuildingDecStarUpUI2022",
                }, param);
                break;
        }
        EventManager.TriggerEvent(EventName.EVENT_OPEN_BUILDINGFUNCPAGE);
    }

    static void Open(string page, params object[] args) => UIManager.Instance.OpenPage(page, args);
}
