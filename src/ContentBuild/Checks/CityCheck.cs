using Table;

namespace Yunfan.ContentBuild;

/// <summary>What the city, its hall and its levels rely on.</summary>
static class CityCheck
{
    const int CityHall = 201, CityHallSkin = 25;

    [Rule]
    public static void Run(TableSet set)
    {
        set.RunsOn<TableUserLevelNew>(r => r.id);
        set.RunsOn<TableMunicipalHallLevel>(r => r.level);
        set.RunsOn<TableMunicipalHallBase>(r => r.Id);

        set.Refuse<TableUserLevelNew>(r => r.CurLevelMaxExp <= 0 || r.CurLevelMaxMakeMoney <= 0 || r.BuildingLimit.Contains(0),
            "needs experience, income and room for decorations above 0");

        var levels = set.Rows<TableUserLevelNew>();
        set.Refuse<RuleFunction>(f => f.level > 0 && levels.Find(r => r.id == f.level)?.OpenFuncID?.Contains(f.id) != true,
            "opens at a level that does not tell of it");
        set.Refuse<TableUserLevelNew>(r => r.OpenFuncID?.Any(id => set.Rows<RuleFunction>().Find(f => f.id == id)?.level != r.id) == true,
            "tells of a function that does not open with it");
        set.Refuse<RuleFunction>(f => f.building > 0 && !TipsOf(f.id).Contains(NameOf(f.building)),
            "opens with a building that its tips do not name");
        string TipsOf(int function) => set.Rows<TableOpenFunc>().Find(r => r.id == function)?.tips ?? "";
        string NameOf(int building) => set.Rows<TableBuilding>().Find(r => r.id == building)?.buildingName ?? "";

        foreach (var building in set.Rows<TableBuilding>()) Check(set, building);
        foreach (int type in TableUserLevelNew.BuildingLimitIndex)
        {
            int all = set.Rows<TableBuilding>().Where(b => b.buildingType == type).Sum(b => b.HaveMaxNum);
            set.Refuse<TableUserLevelNew>(r => r.GetBuildingLimit(type) > all, $"promises room for more buildings of type {type} than there are");
        }

        var hall = set.Rows<TableBuildingLevel>().Where(r => r.id == CityHall).ToList();
        if (hall.Count != set.Rows<TableMunicipalHallLevel>().Count)
            set.Report<TableBuildingLevel>("the city hall has other levels than TableMunicipalHallLevel");
        if (hall.Any(r => r.buildSkin != CityHallSkin)) set.Report<TableBuildingLevel>($"pages ask for the city hall as skin {CityHallSkin}");

        var outputs = set.Rows<TableMunicipalHallLevel>().Select(r => string.Join(',', r.items.Split(',').Select(i => i.Split('|')[0])));
        if (outputs.Distinct().Count() > 1) set.Report<TableMunicipalHallLevel>("every row has to list the same items in the same order");
    }

    static void Check(TableSet set, TableBuilding building)
    {
        int[][] conditions = [building.UnLockTaskID, building.UnlockCityLevel, building.UnLockCityHallLevel];
        if (conditions.Any(list => (list?.Length ?? 0) < building.HaveMaxNum))
            set.Report(building, $"needs {building.HaveMaxNum} entries in each list of conditions");
        if (building.spaceArea?.Length != 2) set.Report(building, "spaceArea takes width and depth");
        if (!set.Rows<TableBuildingLevel>().Any(r => r.id == building.id)) set.Report(building, "has no row in TableBuildingLevel");
        if (building.buildingType >= 4 && !set.Rows<TableBuildingStarNew>().Any(r => r.id == building.id && r.buildStar == 0))
            set.Report(building, "begins with star 0, which TableBuildingStarNew lacks");
    }
}
