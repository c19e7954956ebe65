using System.Collections;

namespace Yunfan.Game;

public sealed class CityPageSamples : PageSamples
{
    const int Bakery = 102, SteelWorks = 106, Hall = 201, Windmill = 302, Field = 304, FieldItem = 160304;

    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(BuildingBusinessUI2022)] = () => Page(Bakery),
        [nameof(BuildingProductUI2022)] = () => Page(SteelWorks),
        [nameof(BuildingDecDetailUI2022)] = () => Page(Windmill),
        [nameof(BuildingDecStarUpUI2022)] = () => Page(Field),
        [nameof(BuildingDestroyUI)] = () => [Building(Field)],
        [nameof(BuildingUpLevelSuccess2022)] = () => [Building(Bakery)],
        [nameof(BuildingUnlockUI)] = () => [new List<BuildingUnlockInfo> { new(Windmill, 0, 0), new(Bakery, 0, 0) }],
        [nameof(BuildingCityHallUI2022)] = () => Page(Hall),
        [nameof(CityHallUpLevel2022)] = () => [2],
        [nameof(MunicipalHallMainUI)] = () => Page(Hall),
        [nameof(MunicipalHallLevelUI)] = () => Page(Hall),
        [nameof(MunicipalHallLevelSuccessUI)] = () => [new List<HallGain> { new(103, 5, 8), new(136, 4, 6), new(101018, 1, 2) }],
        [nameof(LCNewBuildingUI)] = () => [new ItemInfo(FieldItem, 1)],
        [nameof(MunicipalHallItemLevelSuccessUI)] = () => [6, 1],
        [nameof(BuildingAccelerateEndUI)] = () => [new CityEventHappyVo(2, 864_000)],
        [nameof(BuildingOfflineRewardUI)] = () =>
        {
            CityMapModel.Instance.OffOnlineRewardVo = new(offTotalTime: 9000, offTotalRewardNum: 864_000);
            return [];
        },
        // The last one: the city stays bare until its main screen opens again.
        [nameof(LCBuildingMoveUI)] = () => [Building(Windmill)],
    };

    public override IEnumerator SetUp()
    {
        foreach (int id in new[] { Bakery, SteelWorks, Windmill, Field }) yield return Build(id, level: 2, star: 6);
    }

    static object[] Page(int id) => [new BuildingFuncPageParam(Building(id))];
}
