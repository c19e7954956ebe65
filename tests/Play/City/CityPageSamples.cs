using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Tests;

public sealed class CityPageSamples : PageSamples
{
    const int Bakery = 102, SteelWorks = 106, Hall = 201, Windmill = 302, Field = 304;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["BuildingBusinessUI2022"] = () => Page(Bakery),
        ["BuildingProductUI2022"] = () => Page(SteelWorks),
        ["BuildingDecDetailUI2022"] = () => Page(Windmill),
        ["BuildingDecStarUpUI2022"] = () => Page(Field),
        ["BuildingDestroyUI"] = () => [First(Field)],
        ["BuildingUpLevelSuccess2022"] = () => [First(Bakery)],
        ["BuildingUnlockUI"] = () => [new List<BuildingUnlockInfo> { new(Windmill, 0, 0), new(Bakery, 0, 0) }],
        ["BuildingCityHallUI2022"] = () => Page(Hall),
        ["CityHallUpLevel2022"] = () => [2],
        ["MunicipalHallMainUI"] = () => Page(Hall),
        ["MunicipalHallLevelUI"] = () => Page(Hall),
        ["MunicipalHallItemLevelSuccessUI"] = () => [6, 1],
    };

    public override void SetUp(GameRun game)
    {
        game.OnServer(player =>
        {
            foreach (int id in new[] { Bakery, SteelWorks, Windmill, Field })
                player.State.City.Buildings.Add(new() { Id = id, Template = id, Level = 2, Star = 6 });
            player.PushCity();
        });
        game.Until(() => First(Field) != null, "the buildings stand");
    }

    static LCCityBuildingVo First(int id) => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(id, false);
    static object[] Page(int id) => [new BuildingFuncPageParam(First(id))];
}
