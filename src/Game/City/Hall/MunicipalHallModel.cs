using Function = ProtocPacket.sm_gov_data.Types.Func.Types.Type;

namespace Yunfan.Game;

/// <summary>The municipal hall: its departments with their members and functions, as the server last said.</summary>
public class MunicipalHallModel : Proxy<MunicipalHallModel>
{
    public const int STARNUM = HallRules.LeastStar;
    const string NoFunction = "市政厅   服务器推送的功能id：{0}   等级：{1}   在客户端表中 TableMunicipalHallPropLevel 找不到！！！  请检查前后端配置是否一致";

    readonly Dictionary<int, MunicipalHallLevelVo> municipalLevelDic = [];
    readonly Dictionary<(int Function, int Level), TableMunicipalHallPropLevel> municipaSectionBounDic = [];
    readonly Dictionary<int, int> MunicipaSectionBounLevelDic = [];

    public List<MunicipalHallVo> municipalList { get; private set; } = [];

    static int HallLevel => LCModel.Instance.CityHallLevel;

    public override void OnInit()
    {
        municipalList = [.. TableDataManager.GetAll<TableMunicipalHallBase>().Select(static row => new MunicipalHallVo(row))];
        foreach (var row in TableDataManager.GetAll<TableMunicipalHallLevel>()) municipalLevelDic[row.level] = new(row);
        foreach (var row in TableDataManager.GetAll<TableMunicipalHallPropLevel>())
            municipaSectionBounDic[(row.systemId, row.munIcipalHllLevel)] = row;
    }

    /// <summary>The next account's hall is another one.</summary>
    public override void OnReset()
    {
        foreach (var department in municipalList)
        {
            department.Seat([]);
            department.percent = 0;
        }
        MunicipaSectionBounLevelDic.Clear();
    }

    // ---- What the server says ----

    public void SetMunicipalHallData(sm_gov_data data)
    {
        foreach (var department in municipalList.Where(static d => d.tableData.levelLimit <= HallLevel))
            if (data.DepeartmentList.FirstOrDefault(d => d.Id == department.tableId) is { } news) department.Seat(news.WaiterIds);
        UpdatMunicipalHallPercent();
        foreach (var function in data.FuncList) SetLevel((int)function.Type, (int)function.Lv);
    }

    public void UpDataMunicipalHallData(sm_gov_depeartment_attr data)
    {
        if (Department((int)data.Id) is { } department) department.percent = data.Percent;
    }

    /// <summary>Heroes took their seats; the departments that they came from lose them.</summary>
    public void UpDataStayIn(sm_gov_depeartment_set_waiter data)
    {
        Department((int)data.DepeartmentId)?.Seat(data.WaiterId);
        foreach (var left in data.UnSetList)
            if (Department((int)left.DepeartmentId) is { } department)
                foreach (uint seat in left.ClearIndexList.Where(static i => i < HallRules.Seats)) department.personIds[seat] = 0;
    }

    public bool SystemLevelUp(sm_gov_depeartment_func_upgrade data) => SetLevel((int)data.Type, (int)data.Lv);

    bool SetLevel(int function, int level)
    {
        if (GetMunicipaSectionBounData(function, level, false) == null)
        {
            ZOLogger.LogError(E_ZOLogType.others, NoFunction, function, level);
            return false;
        }
        MunicipaSectionBounLevelDic[function] = level;
        return true;
    }

    /// <summary>Takes the departments' rates out of the player's bonuses.</summary>
    public void UpdatMunicipalHallPercent()
    {
        var rates = UserDataModel.Instance.serverHighData.DepeartmentRate;
        foreach (var department in municipalList)
            department.percent = rates.LastOrDefault(r => r.DepeartmentId == department.tableId)?.Rate ?? 0;
    }

    // ---- Look-up ----

    MunicipalHallVo Department(int id) => municipalList.Find(d => d.tableId == id);

    /// <summary>By its place in the list, which is its number less 1.</summary>
    public MunicipalHallVo GetMunicipalHallVoById(int index) => municipalList[index];

    public MunicipalHallLevelVo GetTableMunicipalHallLevelByLevel()
    {
        if (municipalLevelDic.TryGetValue(HallLevel, out var level)) return level;
        ZOLogger.LogError(E_ZOLogType.others, "服务器返回市政厅等级    客户端:TableMunicipalHallLevel  市政厅等级表找不到!!!");
        return null;
    }

    /// <summary>Null at the highest level.</summary>
    public MunicipalHallLevelVo GetTableMunicipalHallLevelByNextLevel() => municipalLevelDic.GetValueOrDefault(HallLevel + 1);

    /// <summary>The player can pay for the next level.</summary>
    public bool CanRaiseHall => GetTableMunicipalHallLevelByNextLevel() != null
        && municipalLevelDic.GetValueOrDefault(HallLevel)?.costItemInfo is { id: > 0 } cost && BagConfig.Instance.GetItemNum(cost.id) >= cost.num;

    public TableMunicipalHallPropLevel GetMunicipaSectionBounData(int systemId, int munIcipalHllLevel, bool isShowLog)
    {
        var row = municipaSectionBounDic.GetValueOrDefault((systemId, munIcipalHllLevel));
        if (row == null && isShowLog)
            ZOLogger.LogError(E_ZOLogType.Activity, "功能id:{0}    等级:{1}  找不到对应数据!!! 请检查 TableMunicipalHallPropLevel", systemId, HallLevel);
        return row;
    }

    public int GetLevelBySystemId(int systemID) => MunicipaSectionBounLevelDic.GetValueOrDefault(systemID);

    /// <summary>The function's row at its present level.</summary>
    public TableMunicipalHallPropLevel FunctionOf(int systemId) => GetMunicipaSectionBounData(systemId, GetLevelBySystemId(systemId), true);

    public long GetBuildBouns(int municipalId)
    {
        if (Department(municipalId) is { } department) return department.percent;
        ZOLogger.LogError(E_ZOLogType.others, "市政厅返回 建筑部门 {0} 加成 异常！！！", municipalId);
        return -1;
    }

    // ---- Outputs ----

    /// <summary>What a level brings of an item in a minute; the city's buildings add to its money and steel.</summary>
    public static double OutputOf(int item, MunicipalHallLevelVo level) =>
        HallRules.Output(item, level?.OutputOf(item) ?? 0, LCModel.Instance.GetMoneyProductNum(), LCModel.Instance.GetGangtieChangProductNum());

    /// <summary>What a department brings of an item in a minute, and what its bonus adds to that.</summary>
    public string OutputText(MunicipalHallVo department, int item)
    {
        double output = OutputOf(item, GetTableMunicipalHallLevelByLevel());
        return $"{Amount(output)}+{Amount(department.percent * .0001 * output)}/m";

        static string Amount(double value) => value < 10_000 ? $"{value:0.##}" : NumberUtil.NumberToString((long)value, -1, "f1");
    }

    /// <summary>The tiers of idle income from the player's floor of the tower upwards.</summary>
    public static List<MunicipalHallHangUpVo> GetMunicipaHangupVoList() => [.. TableDataManager.GetAll<TableMuinicpalHangupReward>()
        .Where(static row => row.cityClimbTowerLayerId >= CityClimbTowerModel.Instance.layerId)
        .Select(static row => new MunicipalHallHangUpVo(row, StrParser.ItemsOf(row.itemInfoList)))];

    // ---- Members ----

    /// <summary>The hall's level that opens a seat.</summary>
    public static int LevelOf(int municipaDepartmentId, int seat)
    {
        int level = HallRules.LevelOf(municipaDepartmentId, seat);
        if (level == int.MaxValue)
            ZOLogger.LogError(E_ZOLogType.Activity, "部门id:{0}    位置id:{1}  找不到对应数据!!! 请检查 TableMunicipalHallLock", municipaDepartmentId, seat);
        return level;
    }

    /// <summary>How many seats the hall's level has opened.</summary>
    public int GetLockPos(int municipaDepartmentId) => HallRules.OpenSeats(municipaDepartmentId, HallLevel);

    /// <summary>No further assistant can be chosen: the next free seat is closed, or none is free.</summary>
    public bool GetPosIsLock(int municipaDepartmentId, IReadOnlyList<int> fightList)
    {
        for (int seat = 1; seat < fightList.Count; seat++)
            if (fightList[seat] == 0) return HallLevel < LevelOf(municipaDepartmentId, seat);
        return true;
    }

    /// <summary>The department where a hero serves; 0 when in none.</summary>
    public int GetStayInMunicipaDepartmentIdByPersonId(int personId) =>
        municipalList.Find(d => d.personIds.Contains(personId))?.tableId ?? 0;

    public int MunicipoaHallItemHaveFreeNum()
    {
        var heroes = new List<PersonMapVo>();
        PersonModel.Instance.GetPersonMapLessThanStar(STARNUM, heroes);
        return heroes.Count(h => GetStayInMunicipaDepartmentIdByPersonId(h.personId) == 0);
    }

    /// <summary>What these heroes would add to a department, in percent; -1 when the table doesn't know their stars.</summary>
    public static int BonusOf(MunicipalHallVo department, IReadOnlyList<int> heroes)
    {
        var bonus = HallRules.MembersBonus(department.exclusivePersonId, heroes, StarOf, out int star);
        if (bonus == null) ZOLogger.LogError(E_ZOLogType.others, "图鉴星级 {0}   在星级加成表TableMunicipalHallStarBouns 中找不到 请检查配置！！！", star);
        return bonus ?? -1;

        static int StarOf(int hero) => PersonModel.Instance.GetPersonMapVo(hero)?.personMaxStar ?? 0;
    }

    // ---- Functions ----

    /// <summary>How far the player has come with what a function counts. The tower counts floors that are done.</summary>
    public static long ValueOf(int systemId) => (Function)systemId switch
    {
        Function.TowerChallenge => CityClimbTowerModel.Instance.layerId - 1,
        Function.Wealth => UserDataModel.Instance.GetBusiness,
        Function.TowerDungeonStar => CityCollegeConfig.Instance.GetAllStar(),
        Function.IslandRoad => LCModel.Instance.pPlayerCityVo.pGridNum,
        Function.InstanceMultipleTotalStage => KillsCityModel.Instance.GetKillsCityAllNum(),
        Function.LoginDays => UserDataModel.Instance.GetPlayerLoginDaysNum(),
        Function.IronProduct => (long)LCModel.Instance.GetGangtieChangProductNum(),
        Function.AtlasNum => PersonModel.Instance.GetIsActiveNum(),
        _ => 0,
    };

    // ---- Red points ----

    /// <summary>A seat is free, and so is a hero for it.</summary>
    public bool PositionRedPoint(MunicipalHallVo data) =>
        data.curStayInNum < GetLockPos(data.tableId) && MunicipoaHallItemHaveFreeNum() > 0;

    /// <summary>A function can be raised.</summary>
    public bool MunicipalHallRedPoint(MunicipalHallVo data) =>
        data.systemIdList.Exists(f => f > 0 && FunctionOf(f) is { } row && CallingValueOf(f) >= row.condition && !IsTop(row));

    /// <summary>The tower's function calls one floor early: when the player stands before the floor that it asks for.</summary>
    static long CallingValueOf(int systemId) =>
        (Function)systemId == Function.TowerChallenge ? CityClimbTowerModel.Instance.layerId : ValueOf(systemId);

    /// <summary>The function cannot rise any further.</summary>
    public bool IsTop(TableMunicipalHallPropLevel row) => !municipaSectionBounDic.ContainsKey((row.systemId, row.munIcipalHllLevel + 1));

    public bool GetTabRedPoint(int municiaDepartmentId) =>
        Department(municiaDepartmentId) is { } department && (PositionRedPoint(department) || MunicipalHallRedPoint(department));

    public bool IsHaveUpRedPoint() => municipalList.Exists(d => PositionRedPoint(d) || MunicipalHallRedPoint(d)) || CanRaiseHall;
}
