namespace Yunfan.Game;

/// <summary>One offer on the shelf of a shop.</summary>
public class MarketItemVo(MarketTypeEnum type, market_rnd_info info)
{
    /// <summary>The <see cref="disCount"/> of goods without a discount.</summary>
    public const int FullPrice = 10_000;

    public readonly MarketTypeEnum MarketType = type;
    public readonly int pMarketID = info.MarketId, itemid = info.Itemid, num = info.Num;

    /// <summary>All that one purchase gives.</summary>
    public readonly List<ItemInfo> _itemList = info.BuyItems.ToItemInfos();

    /// <summary>The price after the discount, and its <see cref="MONEY_TYPE"/>; that is negative for goods that cost items.</summary>
    public readonly int price = info.Price, priceType = info.PriceType, disCount = info.Discount;

    /// <summary>Null for goods that cost money.</summary>
    public readonly List<ItemInfo> costItems = info.PriceType < 0 ? info.CostItems.ToItemInfos() : null;

    public int buyCount = info.BuyCount;
    public readonly int maxBuyCount = info.MaxBuyCount;

    /// <summary>The one that is above 0 names the period of the limit; without one it is a day.</summary>
    public readonly int maxWeekCount = info.MaxWeekCount, maxMorthCount = info.MaxMorthCount, maxForeverCount = info.MaxForeveCount;

    // What the buyer must have reached.
    public readonly int areanLevel = info.AreanLevel, personalBossGuanKaLimit = info.PersonalBossHard;
    public readonly int personMaxLevelLimit = info.WaiterMaxLv, cityLevelLimit = info.CityLevel;

    public readonly int boxType = info.BoxType, showpic = info.ShowPic;
    public readonly bool isHot = info.IsHot;
    public readonly string showName = info.ShowName;

    public bool isCostItem => costItems != null;
    public IEnumerable<(int Item, long Count)> Cost =>
        costItems?.Select(static cost => (cost.id, (long)cost.num)) ?? [(MoneyItems.ItemOf((MONEY_TYPE)priceType), price)];
    public bool IsDiscounted => disCount < FullPrice;
    public bool IsSoldOut => buyCount >= maxBuyCount;
    public bool IsBossStageReached => PersonalBossModel.Instance.GetMaxGuanKaNum() >= personalBossGuanKaLimit;
    public bool IsHeroLevelReached => UserDataModel.Instance.personMaxLevel >= personMaxLevelLimit;

    /// <summary>What the player has still to reach; null when the goods are open to him.</summary>
    public string LockText =>
        !IsBossStageReached ? $"个人Boss达到{personalBossGuanKaLimit}关解锁"
        : !IsHeroLevelReached ? $"勇士历史最高等级达到{personMaxLevelLimit}级解锁"
        : UserDataModel.Instance.Level < cityLevelLimit ? $"城市等级达到{cityLevelLimit}级解锁"
        : null;

    public string LimitText
    {
        get
        {
            string period = maxForeverCount > 0 ? "终身限购" : maxMorthCount > 0 ? "每月限购" : maxWeekCount > 0 ? "每周限购" : "今日库存";
            return $"{period}:{maxBuyCount - buyCount}/{maxBuyCount}";
        }
    }
}
