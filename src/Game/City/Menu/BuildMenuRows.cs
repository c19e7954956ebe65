namespace Yunfan.Game;

/// <summary>Finds the rows of the build menu's three tabs from what the player has and has reached.</summary>
public static class BuildMenuRows
{
    public static readonly BuildType[] Decorations = [BuildType.BuildDec, BuildType.BuildScen, BuildType.BuildSymb];

    static LCModel City => LCModel.Instance;

    /// <summary>The tab that lists buildings of this type.</summary>
    public static int TabOf(BuildType type) => type switch { BuildType.BuildBusiness => 0, BuildType.BuildProduct => 1, _ => 2 };

    public static List<BuildingItemVo> Of(int tab) => tab switch
    {
        0 => Business(),
        1 => Production(),
        _ => [.. DecorationsOf(BuildType.BuildDec), .. DecorationsOf(BuildType.BuildScen), .. DecorationsOf(BuildType.BuildSymb)],
    };

    /// <summary>Headings first, then what can be done at once.</summary>
    /// <remarks>Types count as numbers: a sort by an enum would be compiled only when the menu first opens.</remarks>
    public static List<BuildingItemVo> Sort(IEnumerable<BuildingItemVo> rows) =>
    [
        .. rows.OrderBy(static r => (int)r._BuildType).ThenByDescending(static r => r.isBuildTypeManager)
            .ThenByDescending(static r => r.isCanBuild).ThenByDescending(static r => r.isCanUpLevel)
            .ThenByDescending(static r => r.isCanUpStar).ThenByDescending(static r => r.isAlReadyBuild)
            .ThenByDescending(static r => r._BuildType <= BuildType.BuildProduct && r.isUnLock),
    ];

    // ---- Shops and homes: one row to build another, one for each that stands ----

    static List<BuildingItemVo> Business()
    {
        List<BuildingItemVo> rows = [];
        foreach (var building in CityMapModel.GetBuildingByType(BuildType.BuildBusiness))
        {
            var owned = Owned(building.id);
            if (owned.Count < building.HaveMaxNum) rows.Add(New(building, owned.Count));
            rows.AddRange(owned.Select(Standing));
        }
        return rows;
    }

    // ---- The island's own works: there is one of each ----

    static List<BuildingItemVo> Production() =>
    [
        .. from building in CityMapModel.GetBuildingByType(BuildType.BuildProduct)
        select Owned(building.id) is [var own, ..] ? Standing(own) : New(building, 0),
    ];

    static BuildingItemVo New(TableBuilding building, int owned)
    {
        var why = City.LockOf(building, owned);
        return new()
        {
            _BuildType = (BuildType)building.buildingType, tableBuilding = building, _tableBuildingLevel = FirstLevel(building),
            isBuildManager = true, BuildingNum = owned, _UnLockTip = why, isUnLock = why == "", isCanBuild = why == "", HasNews = why == "",
        };
    }

    const string BeingBuilt = "正在建造";

    static bool Stands(LCCityBuildingVo own) => own.pServerState == LCDefines.E_CityBuildingServerState.inScene;

    /// <summary>A site only says so: it cannot be raised or moved yet, and has no page.</summary>
    static BuildingItemVo Standing(LCCityBuildingVo own)
    {
        bool stands = Stands(own);
        bool rises = stands && City.IsBuildingCanUpLevel(own.pConfigID, own.pLevel);
        return new()
        {
            _BuildType = own.GetBuildingType(), tableBuilding = own.GetBuildingTableData(), _BuildDataVo = stands ? own : null,
            _tableBuildingLevel = own.GetBuildingLevelConfigVo().pTableData,
            isUnLock = true, isAlReadyBuild = true, isCanUpLevel = rises, HasNews = rises, _UnLockTip = stands ? "" : BeingBuilt,
        };
    }

    // ---- Decorations, sceneries and landmarks: a heading, and a row for each kind ----

    static IEnumerable<BuildingItemVo> DecorationsOf(BuildType type)
    {
        yield return new() { _BuildType = type, isBuildTypeManager = true };
        foreach (var building in CityMapModel.GetBuildingByType(type))
        {
            var owned = Owned(building.id);
            var star = type == BuildType.BuildDec ? null : owned.Find(Stands);
            bool builds = City.IsBuildingCanBuild(building.id), rises = star != null && City.IsBuildingCanUpStar(building.id, star.pStar);
            yield return new()
            {
                _BuildType = type, tableBuilding = building, _tableBuildingLevel = FirstLevel(building), _BuildDataVo = star,
                isBuildManager = true, BuildingNum = owned.Count, isAlReadyBuild = owned.Count > 0, isCanBuild = builds, isCanUpStar = rises,
                _UnLockTip = owned.Count == 0 || owned.Exists(Stands) ? "" : BeingBuilt,
                HasNews = rises || builds && owned.Count < building.HaveMaxNum && City.LevelAllowsAnother(type),
            };
        }
    }

    /// <summary>The player's buildings of one kind, sites too.</summary>
    public static List<LCCityBuildingVo> Owned(int id)
    {
        List<LCCityBuildingVo> owned = [];
        City.GetPlayerBuildingListByBuildingID(id, owned, true);
        return owned;
    }

    static TableBuildingLevel FirstLevel(TableBuilding building) => CityMapConfig.Instance.GetBuildingLevelTableData(building.id, 1);
}
