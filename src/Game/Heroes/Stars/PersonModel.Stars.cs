namespace Yunfan.Game;

// What the next star takes, and what the player has chosen for it. The hero's page and the page of materials share the choice.
public partial class PersonModel
{
    /// <summary>Copies of the hero himself, and other heroes of his colour.</summary>
    public readonly Dictionary<int, PersonVo> selectOntolotyDic = [], selectAnyDic = [];

    /// <summary>Items that stand in for other heroes, piece by piece.</summary>
    public readonly List<PersonStarItemVo> selectItemList = [];

    public int SelectedAnyCount => selectAnyDic.Count + selectItemList.Count;

    public void ClearStarUpChoice()
    {
        selectOntolotyDic.Clear();
        selectAnyDic.Clear();
        selectItemList.Clear();
    }

    // ---- What fits, whether it is free or not ----

    public IEnumerable<PersonVo> CopiesFor(PersonVo hero) =>
        personInfoDic.Values.Where(other => other != hero && other.personId == hero.personId && other.star == hero.personStarVo.needOntologyStar);

    public IEnumerable<PersonVo> OthersFor(PersonVo hero) => personInfoDic.Values.Where(other =>
        other != hero && other.tabPerson.personType == hero.tabPerson.personType && other.star == hero.personStarVo.needAnyStar);

    static int StarItemKindFor(PersonVo hero) => HeroCosts.StarItemKind(hero.tabPerson, hero.personStarVo.needAnyStar);

    public List<PersonStarItemVo> StarItemsFor(PersonVo hero) =>
        Bag.GetItemListNumByType((int)TableItemTypeEnum.PersonUpStarMaterial, StarItemKindFor(hero));

    public long GetPersonStarUpItemNum(PersonVo hero) => Bag.GetItemNumByType((int)TableItemTypeEnum.PersonUpStarMaterial, StarItemKindFor(hero));

    /// <summary>
    /// Chooses the copies that nobody will miss: those that are free and wear nothing but gear, the weakest first. What they have read is lost.
    /// </summary>
    public void SelectSpareCopies(PersonVo hero)
    {
        var spare = CopiesFor(hero).Where(copy => IsFree(copy) && !selectAnyDic.ContainsKey(copy.id))
            .Where(static copy => copy.ride == null && !copy.equip.pValid && !copy.Official.pValid && copy.buildingObjId < 1);
        foreach (var copy in spare.OrderBy(static copy => copy.GetPower()).Take(hero.personStarVo.needOntologyNum))
            selectOntolotyDic.TryAdd(copy.id, copy);
    }

    // ---- Red points ----

    /// <summary>All that the next star takes is there. The player's only hero is never pointed at.</summary>
    public bool GetPersonStar(PersonVo hero)
    {
        if (hero.isMaxStar || hero.personStarVo is not { } step) return false;
        if (step.tableData.consumeId > 0 && Bag.GetItemNum(step.tableData.consumeId) < step.tableData.consumeNum) return false;
        var copies = CopiesFor(hero).Where(IsFree).Take(step.needOntologyNum).ToList();
        if (copies.Count < step.needOntologyNum || personInfoDic.Count == 1) return false;
        return GetPersonStarUpItemNum(hero) + OthersFor(hero).Except(copies).Count(IsFree) >= step.needAnyNum;
    }

    public bool GetCanStarUp() => GetFightData(0).Find(static hero => hero != null) is { } first && GetPersonStar(first);

    public bool GetIsHaveUpStarSelRedPoint(PersonVo hero) =>
        CopiesFor(hero).Except(selectAnyDic.Values).Count(IsFree) >= hero.personStarVo.needOntologyNum;

    public bool GetIsHaveUpStarAnyRedPoint(PersonVo hero) =>
        GetPersonStarUpItemNum(hero) + OthersFor(hero).Except(selectOntolotyDic.Values).Count(IsFree) >= hero.personStarVo.needAnyNum;
}
