namespace Yunfan.Game;

// The handbook: an entry for every hero of the game.
public partial class PersonModel
{
    public readonly List<PersonMapVo> mapList = [];

    void InitMap()
    {
        mapList.Clear();
        mapList.AddRange(TableDataManager.GetAll<TablePerson>().Select(static row => new PersonMapVo(row)));
    }

    public void SetPersonMapData(Waiter_map_list entry)
    {
        if (GetPersonMapVo(entry.PersonId) is { } vo) vo.FullData(vo.tabPerson, entry.Star, entry.CurActiveStar, entry.RecvPropStar);
    }

    public PersonMapVo GetPersonMapVo(int personId) => mapList.Find(m => m.personId == personId);

    /// <summary>The player has had such a hero, though he may have none now.</summary>
    public bool HasMet(int personId) => GetPersonMapVo(personId)?.personMaxStar > 0;
    public int GetMetCount() => mapList.Count(static m => m.personMaxStar > 0);

    public int GetIsActiveNum() => mapList.Count(static m => m.isActive);
    public int GetAllStarByMapList(IEnumerable<int> personIds) => personIds.Sum(id => GetPersonMapVo(id)?.personMaxStar ?? 0);

    /// <summary>Adds those of at least so many stars.</summary>
    public void GetPersonMapLessThanStar(int starNum, List<PersonMapVo> list) =>
        list.AddRange(mapList.Where(m => m.personMaxStar >= starNum));

    /// <summary>The entries that the handbook lists: of one colour, or all for 0.</summary>
    public List<PersonMapVo> GetPersonMapByRank(int rank) =>
        mapList.FindAll(m => m.tabPerson.IsPersonAtlas && (rank == 0 || m.tabPerson.personRank == rank));

    public bool SetMapRedPoint() => GetPersonMapByRank(0).Exists(static m => m.canActive);

    /// <summary>Power, attack and life that the activated steps add to every hero.</summary>
    public List<int> GetMapAddBouns()
    {
        var (attack, hp) = HandbookRules.Bonus(mapList.Select(static m => (m.tabPerson, m.personMapStar)));
        return [ItemPower.Of(attack, hp), attack, hp];
    }

    // ---- The life tree's atlas, which pays for each star ----

    public List<PersonMapVo> GetLifeTreeStarAtlas() => mapList.FindAll(static m => m.tabPerson.IsCanAtlas);

    public bool isHaveCanGetAtlasItem => GetLifeTreeStarAtlas().Exists(static entry => RewardsOf(entry.personId)
        .Any(reward => reward.Star > entry.personGetMapStar && reward.Star <= entry.personMaxStar));

    static IEnumerable<TablePersonStarReward> RewardsOf(int templateId) =>
        TableDataManager.GetAll<TablePersonStarReward>().Where(row => row.PersonId == templateId);

    public Dictionary<int, TablePersonStarReward> GetPersonStarAtlasRewardDic(int templateId) =>
        RewardsOf(templateId).ToDictionary(static row => row.Star);

    public TablePersonStarReward GetPersonStarAtlasReward(int templateId, int star)
    {
        if (star <= 1) TipsUIManager.Instance.Show($"星级异常： {star}");
        return RewardsOf(templateId).FirstOrDefault(row => row.Star == star);
    }

    /// <summary>What the star after this one pays; before any star, what the hero's first one does.</summary>
    public int GetPersonStarAtlasItemNum(int templateId, int curStar)
    {
        var hero = TableDataManager.GetById<TablePerson>(templateId);
        if (curStar == hero.maxStar) return 0;
        return GetPersonStarAtlasReward(templateId, curStar == 0 ? hero.starNum : curStar + 1)?.RewardItem[1] ?? 0;
    }
}
