namespace Yunfan.Game;

// What could be done for a hero right now. Pages show these as red points, and "equip all" takes what is found here.
public partial class PersonModel
{
    /// <summary>So many heroes that could be dismissed light the point of the recycling.</summary>
    const int RESOLVEREDPOINT = 5;

    static BagConfig Bag => BagConfig.Instance;

    /// <summary>The navigation never points to the heroes.</summary>
    public bool GetPersonRedPoint() => false;

    public bool FightPersonRedPoint(PersonVo hero) => LevelRed(hero) || GetPersonStar(hero) || isHaveSummountRedPoint(hero) || HasBetterToWear(hero);

    // ---- Growing ----

    public bool LevelRed(PersonVo hero) => hero.AffordableLevels(1).Levels > 0;

    public bool isHaveSummountRedPoint(PersonVo hero) =>
        hero.GetPersonUpLevelState() == UpLevelBtnState.Surmount && hero.personSummountVo.Lacking == null;

    /// <summary>Somebody in the team that is shown can read.</summary>
    public bool PersonStudyRedPoint() => GetCurrentFightList(compress: true).Exists(static hero =>
        PersonConfig.Instance.GetPersonReadPropsVo(hero.bookLevel)?.tableData is { } book
        && UserDataModel.Instance.Money >= book.cunsumeNum && hero.GetCurLevel() >= book.unLockLevel);

    // ---- Dismissing ----

    IEnumerable<PersonVo> LowHeroes => personInfoDic.Values.Where(static hero => hero.star <= HeroCosts.MostStarsToDismiss);

    public bool GetIsHaveCanResolve() => LowHeroes.Count(IsFree) >= RESOLVEREDPOINT;
    public bool HasHeroToDismiss => LowHeroes.Any(IsFree);
    public bool GetIsHaveCanResolveTips() => LowHeroes.Except(GetCurrentFightList()).Any();

    // ---- Wearing ----

    public bool HasBetterToWear(PersonVo hero) => isHaveRideRedPoint(hero) || PersonXinWuRedPoint(hero) || BetterGear(hero).Count > 0;

    public bool isHaveRideRedPoint(PersonVo hero) => BetterRide(hero) != null;
    public bool PersonXinWuRedPoint(PersonVo hero) => BetterKeepsake(hero) != null;
    public bool GetIsHaveEquip2022RedPoint(PersonVo hero, EquipItemType slot) => BetterGear(hero, slot) != null;

    public static bool HasGarage => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(BuildingID_206, false) != null;
    public static bool MayRide(PersonVo hero) => HasGarage && IsOldEnough(hero, TableOpenFuncEnum.Carbarn);

    public static bool MayWearGear(PersonVo hero) =>
        OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.zhuangbeicao) && hero.GetCurLevel() >= TableConfig.PersonEquip2022UnLockLevel;

    public static bool MayWearKeepsake(PersonVo hero) =>
        OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.PersonKeepsake) && IsOldEnough(hero, TableOpenFuncEnum.PersonKeepsake);

    static bool IsOldEnough(PersonVo hero, TableOpenFuncEnum function) =>
        OpenFuncSystem.Instance.GetFuncOpenPersonLevel((int)function, hero.GetCurLevel());

    /// <summary>The strongest mount that nobody rides, when it beats the hero's; else null.</summary>
    public RideVo BetterRide(PersonVo hero)
    {
        if (!MayRide(hero)) return null;
        var free = RideConfig.Instance.GetRideList().Where(static ride => RideConfig.Instance.GetRidePeopleIdByRideId(ride.id) == 0);
        return Better(free, hero.ride, static ride => (ride.GetPower(), ride.Config.quality));
    }

    /// <summary>The same for the keepsakes in the bag. One that was made for him beats all others.</summary>
    public EquipVo BetterKeepsake(PersonVo hero) => !MayWearKeepsake(hero) ? null : Better(
        Bag.GetItemListByDic(), hero.equip.pValid ? hero.equip : null,
        keepsake => (keepsake.Config.tableData.heroId == hero.personId, ItemPower.Of(keepsake.attack, keepsake.hp), keepsake.Config.initRank));

    /// <summary>The same for one slot of gear.</summary>
    public ItemVo BetterGear(PersonVo hero, EquipItemType slot) => !MayWearGear(hero) ? null : Better(
        Bag.GetItemList((int)TableItemTypeEnum.PersonNewEquip, GearRules.FirstSlotSubType + (int)slot, BagConfig.LockState.DontCare),
        hero.GetEquip2022ByEquipItemType(slot), static piece => (piece.personEquipVo2022.score, piece.Config.pConfigStarNum));

    public List<ItemVo> BetterGear(PersonVo hero) =>
        [.. Enum.GetValues<EquipItemType>().Select(slot => BetterGear(hero, slot)).Where(static piece => piece != null)];

    static T Better<T, TWorth>(IEnumerable<T> free, T worn, Func<T, TWorth> worth) where T : class where TWorth : IComparable<TWorth>
    {
        var best = free.MaxBy(worth);
        return best != null && (worn == null || worth(best).CompareTo(worth(worn)) > 0) ? best : null;
    }
}
