namespace Yunfan.Game;

/// <summary>The player's city, and those of others that he has looked at.</summary>
public partial class LCModel : Proxy<LCModel>
{
    LCCityVo _playerCityVo;

    public LCCityVo pPlayerCityVo => _playerCityVo ??= NewPlayerCity();

    /// <summary>The hall's level decides what can be built.</summary>
    public int CityHallLevel { get; set; } = 1;
    /// <summary>Which look of the city hall the player wears.</summary>
    public int pCityHallVersion { get; set; } = 1;

    static LCCityVo NewPlayerCity()
    {
        var city = LCCityVo.Get();
        city.SetData();
        city.SetPlayerCity();
        return city;
    }

    public override void OnReset()
    {
        _playerCityVo?.SetData();
        CityHallLevel = 1;
    }

    public bool IsBuildingCanUpLevel(int buildId, int level) => false;
    public bool IsBuildingCanUpStar(int id, int starNum) => false;
}
