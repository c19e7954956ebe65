namespace Yunfan.Game;

/// <summary>What a building's page is opened with: the building, whether the build menu opens again after it, and its first tab.</summary>
public class BuildingFuncPageParam(LCCityBuildingVo building, bool isOpenBagPage = false, int tabIndex = 0)
{
    public readonly LCCityBuildingVo _buildDataVo = building;
    public readonly bool isOpenBagPage = isOpenBagPage;
    public readonly int _tabIndex = tabIndex;
}
