namespace Yunfan.Game;

public class CityMapModel : Proxy<CityMapModel>
{
    /// <summary>The light that the city shows, and the one that it changes to.</summary>
    public CityDefines.E_DayMode pDayMode { get; private set; } = CityDefines.E_DayMode.light;
    public CityDefines.E_DayMode pWillDayMode { get; private set; } = CityDefines.E_DayMode.light;

    public void DayModeSwitchImpl()
    {
        pDayMode = pWillDayMode;
        PrefsManager.Instance.SaveInt(PrefsType.DayNightMode, (int)pDayMode, "", true);
    }

    /// <summary>Mounts that the garage is building.</summary>
    public int GetRideBuildMakeData() =>
        LCModel.Instance.GetPlayerFirstBuildingByBuildingID(BuildingID_206, false)?.pProduceItemLis.FirstOrDefault()?.num ?? 0;
}
