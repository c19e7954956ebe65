using System.Collections;

namespace Yunfan.Game;

public sealed class CityPageSamples : PageSamples
{
    const int Bakery = 102, SteelWorks = 106, Hall = 201, Windmill = 302, Field = 304, FieldItem = 160304;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["BuildingBusinessUI2022"] = () => Page(Bakery),
        ["BuildingProductUI2022"] = () => Page(SteelWorks),
        ["BuildingDecDetailUI2022"] = () => Page(Windmill),
        ["BuildingDecStarUpUI2022"] = () => Page(Field),
        ["BuildingDestroyUI"] = () => [Building(Field)],
        ["BuildingUpLevelSuccess2022"] = () => [Building(Bakery)],
        ["BuildingUnlockUI"] = () => [new List<BuildingUnlockInfo> { new(Windmill, 0, 0), new(Bakery, 0, 0) }],
        ["BuildingCityHallUI2022"] = () => Page(Hall),
        ["CityHallUpLevel2022"] = () => [2],
        ["MunicipalHallMainUI"] = () => Page(Hall),
        ["MunicipalHallLevelUI"] = () => Page(Hall),
        ["MunicipalHallLevelSuccessUI"] = () => [new List<HallGain> { new(103, 5, 8), new(136, 4, 6), new(101018, 1, 2) }],
        ["LCNewBuildingUI"] = () => [new ItemInfo(FieldItem, 1)],
        ["MunicipalHallItemLevelSuccessUI"] = () => [6, 1],
        ["BuildingAccelerateEndUI"] = () => [new CityEventHappyVo(2, 864_000)],
        ["BuildingOfflineRewardUI"] = () =>
        {
            CityMapModel.Instance.OffOnlineRewardVo = new(offTotalTime: 9000, offTotalRewardNum: 864_000);
            return [];
        },
    };

    public override IEnumerator SetUp()
    {
        foreach (int id in new[] { Bakery, SteelWorks, Windmill, Field }) yield return Build(id, level: 2, star: 6);
    }

    static object[] Page(int id) => [new BuildingFuncPageParam(Building(id))];
}
