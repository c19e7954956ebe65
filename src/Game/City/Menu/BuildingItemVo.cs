namespace Yunfan.Game;

/// <summary>One row of the build menu: the heading of a type, a building that can be had, or one that the player has.</summary>
public class BuildingItemVo
{
    public BuildType _BuildType;
    public TableBuilding tableBuilding;
    /// <summary>The first level of a new building, the present one of the player's own.</summary>
    public TableBuildingLevel _tableBuildingLevel;
    public LCCityBuildingVo _BuildDataVo;

    public bool isBuildTypeManager, isBuildManager, isAlReadyBuild;
    public bool isUnLock, isCanBuild, isCanUpLevel, isCanUpStar;
    public int BuildingNum;
    /// <summary>Why nothing can be done here yet.</summary>
    public string _UnLockTip = "";
    /// <summary>There is something to do here: the tab gets a red dot.</summary>
    public bool HasNews;
}
