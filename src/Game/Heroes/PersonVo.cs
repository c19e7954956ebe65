namespace Yunfan.Game;

public enum TeamId { none = -1, teamIdOne = 0, teamIdTwo = 1, teamIdThree = 2, teamIdFour = 3, COUNT = 4 }

/// <summary>What stands between a hero and his next level.</summary>
public enum UpLevelBtnState { UpLevel = 0, Surmount = 1, SurmountNeedUpStar = 2, LifeTree = 3, MaxLevel = 4 }

/// <summary>
/// A hero. Those of the player are kept by <see cref="PersonModel"/> and changed in place; other features make records of their own
/// for the heroes of friends and rivals.
/// </summary>
public partial class PersonVo
{
    /// <summary>The server's number of this very hero, and that of his template.</summary>
    public int id, personId;
    public int level, star, upStarExp, bookLevel, bookExp, bookFailNum;
    /// <summary>The level at which he last broke through his cap.</summary>
    public int surmountLevel;
    public int rideId;
    public bool isNew, isLock;
    public TablePerson tabPerson;
    public TeamId team = TeamId.none;

    /// <summary>The voyage that he is away on, and the building in which he is stationed; 0 for none.</summary>
    public int tradePortTaskId, buildingObjId;
    /// <summary>The friend who lends him.</summary>
    public long SupportFriendId;

    static PersonConfig Config => PersonConfig.Instance;

    public PersonVo() { }

    /// <summary>A hero who is only shown.</summary>
    public PersonVo(TablePerson row, int level = 1, int star = 0) =>
        (tabPerson, personId, this.level, this.star) = (row, row.id, level, star > 0 ? star : row.starNum);

    public PersonVo(WaiterData data)
    {
        (id, personId, isLock, rideId) = (data.ObjId, data.WaiterId, data.LockStatus, data.RideId);
        tabPerson = TableDataManager.GetById<TablePerson>(personId);
        SetGrowth(data);
        FillWorn(data);
    }

    /// <summary>Takes level, cap, stars and reading from a record.</summary>
    public void SetGrowth(WaiterData data)
    {
        (level, surmountLevel, star, upStarExp) = (data.Level, data.BrokenLevel, data.Star, data.Exp);
        (bookLevel, bookExp, bookFailNum) = (data.BookLevel, data.BookExp, data.BookFailNum);
    }

    public RideVo ride => rideId == 0 ? null : RideConfig.Instance.GetRideVoById(rideId);

    /// <summary>With the level that counts now.</summary>
    public HeroGrowth Growth => new(tabPerson, GetCurLevel(), star, bookLevel, bookExp);

    public List<PersonSkillClientVo> personSkillList => Config.GetPersonSkills(tabPerson, GetCurLevel());

    // ---- Levels ----

    public bool IsLifeTreePos() => LifeTreeModel.Instance.slotPersonInfo.Contains(id);

    /// <summary>In a slot of the life tree he has the tree's level.</summary>
    public int GetCurLevel() => IsLifeTreePos() ? Math.Min(tabPerson.LifeTreeMaxLevel, LifeTreeModel.Instance.level) : level;

    public int GetMaxLv() => Config.GetMaxLvBySurmount(surmountLevel);
    public bool GetCanLvUp() => GetCurLevel() < GetMaxLv();
    public bool GetCurLvIsNeedSummount() => Config.GetPersonUpLevelPropsVo(level) is { isNeedSummount: true };

    /// <summary>The break that waits at his level; null between two.</summary>
    public PersonSurmountPropsVo personSummountVo => GetCurLvIsNeedSummount() ? Config.GetPersonSurmountPropsVo(level) : null;

    public UpLevelBtnState GetPersonUpLevelState()
    {
        if (IsLifeTreePos() || level >= tabPerson.level) return UpLevelBtnState.LifeTree;
        if (GetCanLvUp() || personSummountVo is not { } surmount) return UpLevelBtnState.UpLevel;
        return star < surmount.starLimit ? UpLevelBtnState.SurmountNeedUpStar : UpLevelBtnState.Surmount;
    }

    /// <summary>How many of the wanted levels the player can give him now, and their price.</summary>
    public (int Levels, List<(int Item, long Count)> Price) AffordableLevels(int wanted) => IsLifeTreePos() ? (0, [])
        : HeroCosts.LevelsWithin(Growth, surmountLevel, wanted, LifeTreeModel.Instance.level, static item => BagConfig.Instance.GetItemNum(item));

    // ---- Stars ----

    public PersonUpStarPropsVo personStarVo => Config.GetPersonUpStarPropsVo(star);
    public bool isMaxStar => star >= tabPerson.maxStar;
    public bool isInitStar => star == tabPerson.starNum;

    /// <summary>What dismissing him gives back.</summary>
    public List<(int Item, long Count)> GetResolveConsumeItemLis() => HeroCosts.OfDismissal(tabPerson, level);
}
