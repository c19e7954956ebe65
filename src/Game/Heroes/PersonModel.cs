namespace Yunfan.Game;

/// <summary>
/// The player's heroes as the server last told them. <see cref="PersonSystem"/> writes it and raises the events. The other parts hold
/// teams, power, handbook and red points.
/// </summary>
public partial class PersonModel : Proxy<PersonModel>
{
    /// <summary>The aptitude of the rarest heroes.</summary>
    public const int URAptitude = 5;

    /// <summary>The words for the types of heroes.</summary>
    public static readonly Dictionary<TablePersonTypeEnum, int> personTypeTextDic =
        Enum.GetValues<TablePersonTypeEnum>().ToDictionary(static type => type, static type => 50000000 + (int)type);

    /// <summary>By the server's number.</summary>
    public readonly Dictionary<int, PersonVo> personInfoDic = [];

    /// <summary>The break that was last asked for, kept for the pages that show its result.</summary>
    public PersonSurmountUI._SurmountParam _param;

    public override void OnInit() => OnReset();

    public override void OnReset()
    {
        personInfoDic.Clear();
        _param = null;
        ClearStarUpChoice();
        InitTeams();
        InitPower();
        InitMap();
    }

    // ---- Coming and going ----

    /// <summary>The hero of a record. One who is known stays as he is; null for one whose template this client lacks.</summary>
    public PersonVo Take(WaiterData data)
    {
        if (TableDataManager.GetById<TablePerson>(data.WaiterId) == null) return null;
        var hero = GetPerson(data.ObjId) ?? new(data);
        return personInfoDic[hero.id] = hero;
    }

    public void SetRemovePerson(IEnumerable<int> objIds)
    {
        foreach (int id in objIds)
        {
            CityCollegeModel.Instance.UpdateRemoveFightPerson(id);
            CityClimbTowerModel.Instance.UpdateRemoveFightPerson(id);
            KillsCityModel.Instance.UpdateRemoveFightPerson(id);
            personInfoDic.Remove(id);
        }
        RideConfig.Instance.ClearRidePeopleCache();
    }

    // ---- Finding ----

    /// <summary>Null when the player has no such hero.</summary>
    public PersonVo GetPerson(int objId) => personInfoDic.GetValueOrDefault(objId);

    /// <summary>False for records of other players' heroes, whatever their ids.</summary>
    public bool Has(PersonVo hero) => GetPerson(hero.id) == hero;

    public int GetAllPersonCount() => personInfoDic.Count;
    public int GetStar(int objId) => GetPerson(objId)?.star ?? 0;
    public int GetBookLevel(int objId) => GetPerson(objId)?.bookLevel ?? 0;
    public int GetTempIdByObjId(int objId) => GetPerson(objId)?.personId ?? 0;
    public int GetMaxPersonLevel() => personInfoDic.Values.Select(static h => h.GetCurLevel()).DefaultIfEmpty().Max();
    public int GetPersonNum(int templateId) => personInfoDic.Values.Count(h => h.personId == templateId);
    public PersonVo GetPersonMaxStar(int templateId) => personInfoDic.Values.Where(h => h.personId == templateId).MaxBy(static h => h.star);

    // ---- Lists: each call makes a new one ----

    /// <summary>All heroes, the strongest first. It works out every power: call it once for a page, not for a cell.</summary>
    public List<PersonVo> GetPersonList() =>
        [.. personInfoDic.Values.OrderByDescending(static h => h.GetPower()).ThenByDescending(static h => h.personId)];

    public List<PersonVo> GetPersonListByType(int type) => [.. personInfoDic.Values.Where(h => h.tabPerson.personType == type)];
    public List<TablePerson> GetTabListPerson() => TableDataManager.GetAll<TablePerson>();

    /// <summary>Those of one colour, or all for 0; whoever is on a voyage comes last.</summary>
    public List<PersonVo> GetTabPersonByRank(int rank) =>
        [.. GetPersonList().Where(h => rank == 0 || h.tabPerson.personRank == rank).OrderBy(static h => h.tradePortTaskId != 0)];

    /// <summary>The strongest hero who is not on a voyage.</summary>
    public PersonVo SetTradePortFight() => GetPersonList().Find(static h => h.tradePortTaskId == 0);

    /// <summary>Those who have nothing to do with the life tree yet, the lowest level first.</summary>
    public List<PersonVo> GetCanAddLifeTreePersonList() =>
    [
        .. personInfoDic.Values.Where(static h => !h.IsLifeTreePos() && !LifeTreeModel.Instance.topPersonInfo.Contains(h.id))
            .OrderBy(static h => h.GetCurLevel()),
    ];

    public PersonVo GetNextPerson(int objId) => Neighbour(GetPersonList(), objId, 1);
    public PersonVo GetLastPerson(int objId) => Neighbour(GetPersonList(), objId, -1);

    /// <summary>The hero after or before another, round the ends of the list; the first when that one is not in it.</summary>
    public static PersonVo Neighbour(List<PersonVo> heroes, int objId, int step)
    {
        int at = heroes.FindIndex(h => h.id == objId);
        return at < 0 ? heroes.FirstOrDefault() : heroes[(at + step + heroes.Count) % heroes.Count];
    }

    /// <summary>The hero of the teams whose gear is best raised next; null while none may wear any.</summary>
    public PersonVo GetCanUpLevelEquipPerson() => Fighters.Where(MayWearGear)
        .OrderBy(static h => h._Equip2022Dic.Count == 0).ThenBy(static h => h.GetYouXianUpLevelEquipLevel()).FirstOrDefault();

    public List<PersonSkillClientVo> GetSkillClientVoListByIdAndLevel(int templateId, int level, bool includeLocked) =>
        PersonConfig.Instance.GetPersonSkills(TableDataManager.GetById<TablePerson>(templateId), level).FindAll(s => includeLocked || s.skillIsOpen);

    /// <summary>Nothing keeps him from being used up or dismissed.</summary>
    public bool IsFree(PersonVo hero) => WhyNotFree(hero) == null;

    /// <summary>In a word for his card; null for a free one. One who has left his team may still be out with its fleet.</summary>
    public string WhyNotFree(PersonVo hero) =>
        hero.isLock ? "已锁定"
        : isInFightList(hero.id) ? "出战中..."
        : hero.IsLifeTreePos() ? "入驻名人堂"
        : hero.tradePortTaskId != 0 ? "贸易中..."
        : NWorldModel.Instance.WhyBusy(hero.id) != null ? "出海中..." : null;
}
