using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// The city of another player, while the player visits it.
public partial class LCMgr
{
    LCCityCtrl _otherPlayerCity;

    LCCityCtrl OtherCity => _otherPlayerCity ? _otherPlayerCity : null;

    /// <summary>Shows a player's city as far as it is known. The rest comes with the server's answer.</summary>
    public void CreateOtherPlayerCity(long uid)
    {
        if (uid <= 0) return;
        OtherCity?.Release();
        _otherPlayerCity = LCMainCtrl.Instance.CreateCity(LCModel.Instance.TryGetOrRequestCityByUID(uid));
        _otherPlayerCity.AdjustCenter();
        _otherPlayerCity.AddModule(E_ModuleType.buildingOtherCitySimpleUI);
        _otherPlayerCity.AddModule(E_ModuleType.borderEffect);
        ShowOtherCity(IsOtherCityStage(pLCStage));
        ResetOtherCityCameraRange();
        // From one neighbour to the next the stage stays the same.
        JumpToOtherCityGov();
    }

    void ShowOtherCity(bool bShow)
    {
        if (OtherCity is { } city) city.Node.Active = bShow;
    }

    void ResetOtherCityCameraRange()
    {
        if (IsOtherCityStage(pLCStage)) SetCameraRange(OtherCity);
    }

    /// <summary>A visit begins at the city hall.</summary>
    public void JumpToOtherCityGov()
    {
        if (!IsOtherCityStage(pLCStage) || OtherCity?.GetData() is not { pGridNum: > 0 } data) return;
        if (data.GetBuildingVoListByConfigID(BuildingID_201).Find(static b => b.pServerState == E_CityBuildingServerState.inScene) is { } hall)
            Camera.JumpToCityByGridID(OtherCity, hall.pGridID, 0);
    }

    void OnPlayerCityRefresh(long uid)
    {
        if (OtherCity is not { } city || city.GetData().pPlayerUID != uid) return;
        var floor = city.GetModule<LCModuleCellFloor>();
        long shown = floor.pDataCtrlVersion;
        city.UpdateData(city.GetData());
        city.AdjustCenter();
        ResetOtherCityCameraRange();
        // A gift is no reason to move the view from where the player has dragged it.
        if (floor.pDataCtrlVersion != shown) JumpToOtherCityGov();
    }

    /// <summary>Asks again for a city that has not come, and ends a visit to nobody.</summary>
    void CheckOtherCity()
    {
        if (OtherCity?.GetData() is not { } data) UIManager.Instance.Clear();
        else if (data.pGridNum < 1) LCWorldSystem.Instance.TryRequestOtherCityData(data.pPlayerUID);
    }
}
