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

    public void SetMapDate(sm_waiter_list data)
    {
        InitMap();
        foreach (var entry in data.WaiterAtlas) SetPersonMapData(entry);
    }

    public void SetPersonMapData(Waiter_map_list entry)
    {
        if (GetPersonMapVo(entry.PersonId) is { } vo) vo.FullData(vo.tabPerson, entry.Star, entry.CurActiveStar, entry.RecvPropStar);
    }

    public PersonMapVo GetPersonMapVo(int personId) => mapList.Find(m => m.personId == personId);
    public int GetIsActiveNum() => mapList.Count(static m => m.isActive);
    public int GetAllStarByMapList(IEnumerable<int> personIds) => personIds.Sum(id => GetPersonMapVo(id)?.personMaxStar ?? 0);

    /// <summary>Adds those of at least so many stars.</summary>
    public void GetPersonMapLessThanStar(int starNum, List<PersonMapVo> list) =>
        list.AddRange(mapList.Where(m => m.personMaxStar >= starNum));
}
