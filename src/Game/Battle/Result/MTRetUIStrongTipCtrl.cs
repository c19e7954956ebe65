using static Yunfan.Game.JumpManager;

namespace Yunfan.Game;

/// <summary>After a defeat: the ways to grow stronger. Each leaves the battle and leads there.</summary>
public sealed class MTRetUIStrongTipCtrl : MTRetUIBasicCtrl
{
    /// <summary>The jumps to the build menu's first and third tab.</summary>
    const int BusinessBuildMenu = 110, LandscapeBuildMenu = 112;

    public ButtonScaler _btnPerson, _btnRide, _btnWindmill, _btnBusiness, _btnLandscape;

    protected override void OnPrepare()
    {
        _btnPerson.onClick = _btnWindmill.onClick = () => GoToPage(E_JumpType.PersonUI);
        _btnRide.onClick = () => GoToPage(E_JumpType.RideUI_Garage);
        _btnRide.Node.Active = OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.Carbarn);
        _btnBusiness.onClick = () => GoBuilding(BusinessBuildMenu);
        _btnLandscape.onClick = () => GoBuilding(LandscapeBuildMenu, TableDataManager.GetAll<TableBuilding>().Find(IsScenery).id);
    }

    void GoToPage(E_JumpType page)
    {
        LeaveLadder();
        JumpManager.Instance.Jump((int)page, 1);
    }

    static bool IsScenery(TableBuilding row) => row.buildingType == (int)BuildType.BuildScen;

    void GoBuilding(int buildMenu, int building = 0)
    {
        LeaveLadder();
        if (MainCityDragCtrl.Instance) MainCityDragCtrl.Instance.JumpToMainCityCenter(-1);
        JumpManager.Instance.Jump(buildMenu, building);
        EventManager.TriggerEvent(EventName.EVENT_CLOSE_BATTLEFAILUI);
    }

    void LeaveLadder()
    {
        if (!FightType.victoryPvpRank && !FightType.failPvpRank) return;
        PvpRankModel.Instance.ExitPvpRank();
        EventManager.TriggerEvent(EventName.EVENT_CLOSE_BATTLEFAILUI);
    }
}
