using System.Text.RegularExpressions;
using Table;
using Yunfan.Game;
using Yunfan.Rules;

namespace Yunfan.ContentBuild;

/// <summary>
/// Whatever something costs can be had without money, and its "where to get it" page says where. No item names a source that never gives it.
/// </summary>
sealed class SourceCheck(TableSet set)
{
    const int LuckyValue = 104, Joy = 105, DrawPoints = 107, ArenaCoins = 117,
        DiceTickets = 118, Hearts = 122, Contribution = 123, Stamina = 124, SweepCoins = 126, EggCoins = 143, Crystals = 145, FeastPoints = 149;

    /// <summary>Rows of TableAccessType that take money.</summary>
    static readonly int[] paidSources = [2, 3];

    /// <summary>Heroes, what they wear and ride, and buildings.</summary>
    static readonly TableItemTypeEnum[] servesByItself =
    [
        TableItemTypeEnum.equip, TableItemTypeEnum.buildingItem, TableItemTypeEnum.CharacterCharActivation, TableItemTypeEnum.Car,
        TableItemTypeEnum.Official, TableItemTypeEnum.Manual, TableItemTypeEnum.PersonNewEquip,
    ];

    [Rule]
    public static void Run(TableSet set) => new SourceCheck(set).Run();

    void Run()
    {
        var sources = Sources().ToDictionary(source => source.Key, source => WithContents(source.Value));
        var prices = Prices().ToHashSet();
        set.Refuse<TableAccessType>(r => !sources.ContainsKey(r.id), $"{nameof(SourceCheck)} has to know what this source gives");
        foreach (var item in set.Rows<TableItems>())
        {
            int[] named = item.goToAccess ?? [], givers = [.. sources.Keys.Where(source => sources[source].Contains(item.id))];
            string hint = givers.Length > 0 ? $"it comes from {string.Join(' ', givers)}" : "nothing gives it";
            if (named.Except(givers).Any()) set.Report(item, $"item {item.id} names source {named.Except(givers).First()} in vain: {hint}");
            else if (prices.Contains(item.id) && !named.Except(paidSources).Any())
                set.Report(item, $"item {item.id} is a price and names no free source: {hint}");
        }
        var useful = prices.Concat(set.Rows<TableItemUse>().Select(use => use.itemId)).ToHashSet();
        var idle = WithContents(ForDiamonds()).Except(useful).ToHashSet();
        set.Refuse<TableItems>(r => idle.Contains(r.id) && !servesByItself.Contains((TableItemTypeEnum)r.itemType),
            "costs diamonds and serves nothing");
    }

    IEnumerable<int> ForDiamonds() =>
    [
        .. In<RuleShopGoods>(r => CostsDiamonds(r.price) ? r.goods : null),
        // No page sells the stamina of the old world map.
        .. In<TableMarket>(r => CostsDiamonds(r.costId) && r.Kind() != MarketCommodityType.physicalPower ? r.awardIdList : null),
    ];

    static bool CostsDiamonds(object price) => ItemsOf(price).Contains(MoneyItems.Diamonds);

    /// <summary>All that the player is asked to hand over. The plain numbers are those that the server's code takes.</summary>
    IEnumerable<int> Prices() =>
    [
        .. In<RuleShopGoods>(r => r.price), .. In<RuleMazeGoods>(r => r.price), .. In<RuleDiceOffer>(r => r.price),
        .. In<TableMarket>(r => r.costId), .. In<TableProphetSummons>(r => r.consume), .. In<TableProphetDrawConver>(r => r.consume),
        .. In<TableBuildingLevel>(r => r.buildItemId), .. In<TableBuildingStarNew>(r => r.buildCostItemId),
        .. In<TableMunicipalHallLevel>(r => r.costItemInfo), .. In<TableTalentCenter>(r => r.consumeId),
        .. In<TablePersonUpLevelProps>(r => r.consumeId1, r => r.consumeId2), .. In<TablePersonUpStarProps>(r => r.consumeId, r => r.CostAnyItemId),
        .. In<TablePersonSurmountProps>(r => r.consumeItemIdNum, r => r.consumeCurrentcyIDNum), .. In<TablePersonRead>(r => r.cunsumeId),
        .. In<TablePersonEquip>(r => r.RecastLockSkillConsume), .. In<TableEquipUpStarProps>(r => r.cousumeItemId),
        .. In<TableOfficialUpLevelProps>(r => r.cousumeItemId), .. In<TableOfficialRefine>(r => r.refineConsumeId),
        .. In<TableOfficialManualRecast>(r => r.recastConsumeItemId),
        .. In<TableRide>(r => r.activeConsume, r => r.activeConsumeCurrency, r => r.ProduceConsumeItem),
        .. In<TableRideLevel>(r => r.consumeItem), .. In<TableRidePart>(r => r.consumeItem),
        .. In<TableLifeTreeTwoStageLevel>(r => r.costItem1[0], r => r.costItem2[0], r => r.costItem3[0]),
        .. In<TableLifeTreeLightLevel>(r => r.needItem[0]), .. In<TableLifeTreeLightFruitLevel>(r => r.needItem[0]),
        .. In<TableLifeTreeUnLockPos>(r => r.costItem[0]),
        .. In<TableRoleCityAppearance>(r => r.NeedItem), .. In<TableRoleCityHallAppearance>(r => r.NeedItem),
        .. In<TableRoleExpatriate>(r => r.NeedItem), .. In<TableRolePlayerHeadFrame>(r => r.NeedItem),
        .. In<TableCampDonate>(r => r.cost[0]), .. In<TableTradePortRank>(r => r.consumeIcon, r => r.taskRefreshId),
        .. In<TableNWCrops>(r => r.id), .. In<TableCollectFragement>(r => r.ItemID),
        .. Strengthening.Stones, .. Enum.GetValues<ProtocPacket.e_camp_buff_type>().Select(FarmRules.DoublingItem),
        WorldRules.SmallSpeedUpItem, WorldRules.LargeSpeedUpItem, BossRules.Ticket, TableActivityPrice.LimitTimeItemListDecPriceOne[0],
        ItemIds.Experience, ItemIds.FloorPiece, ItemIds.RenameCard,
        LuckyValue, Joy, DiceTickets, Contribution, Stamina, SweepCoins, FeastPoints, FarmRules.PlotItem,
    ];

    /// <summary>What each row of TableAccessType gives. The plain numbers are those that the server's code hands out.</summary>
    Dictionary<int, IEnumerable<int>> Sources() => new()
    {
        [1] = [.. Shop(MarketTypeEnum.Mystica), LuckyValue],
        [2] = [MoneyItems.Diamonds],
        [3] = In<TableActivityMonthCardNew>(r => r.RewardItems, r => r.OtherItem),
        [5] = [MoneyItems.SeaCoins, Joy],
        [6] = In<TableMunicipalHallLevel>(r => r.items),
        [7] = [.. In<TablePersonalBoss>(r => r.rewards), BossRules.Ticket],
        [8] = [.. Draws(pool => pool is >= 201 and <= MarketIds.HeroDraw), DrawPoints,
            .. Items(TableItemTypeEnum.fargment).Where(static piece => piece.starNum == 3).Select(static piece => piece.id)],      // the limited draw
        [9] = [.. Battles(1000, 1500), .. In<TableSeaIslandFightEvent>(r => r.drops), .. In<TableSeaChapterChest>(r => r.previewAwardList),
            SweepCoins],
        [10] = In<TableCityClimbTower>(r => r.awardList, r => r.sweepAwardList, r => r.sectionAwardList),
        [11] = In<TableSeaChapter>(r => r.revenueAward),
        [12] = [MoneyItems.SeaCoins],
        [13] = [MoneyItems.SeaCoins],
        [14] = In<TableItems>(r => r.resolveGetItem),
        [15] = [Hearts],
        [16] = [.. In<TablePvpReward>(r => r.awardList), ArenaCoins],
        [17] = [.. In<TableRichManCity>(r => r.awards), .. In<RuleDiceOffer>(r => r.goods), .. In<TableCollectFragement>(r => r.ItemID), DiceTickets],
        [18] = [.. In<TableCampDonateGifts>(r => r.gifts), Contribution],
        [19] = In<TableBuildingLevel>(r => r.ProductId),
        [20] = In<RuleVoyage>(r => r.rewards, r => r.extras),
        [21] = In<TableCityCollegeClass>(r => r.awardList, r => r.sweepAwardList, r => r.starAwardList),
        [22] = [.. Battles(7000, 7100), .. In<RuleMazeChapter>(r => r.box), .. In<RuleMazeGoods>(r => r.goods)],
        [23] = In<TablePersonResolve>(r => r.rewardList),
        [24] = [.. In<TableTaskDaily>(r => r.awardList), .. In<TableTaskScoreReward>(r => r.awardList)],
        [25] = In<TableTaskMain>(r => r.awardList),
        [26] = In<TableActivitySignIn>(r => r.Item[0]),
        [27] = Shop(MarketTypeEnum.SeaFarmShop),
        [28] = In<TableSCPoint>(r => r.gifts),
        [29] = [MoneyItems.Gold, FarmRules.PlotItem],
        [30] = [.. In<TableRide>(r => r.ItemId), .. Shop(MarketTypeEnum.Ride)],
        [32] = In<TableUserLevelNew>(r => r.UpLevelReward, r => r.LevelDayReward),
        [33] = In<TableCollectFragement>(r => r.ItemID),
        [34] = [.. Draws(pool => pool > 1300), .. In<TableProphetDrawConver>(r => r.reward), Crystals],
        [35] = Shop(MarketTypeEnum.Items),
        [36] = Shop(MarketTypeEnum.RLM),
        [37] = Shop(MarketTypeEnum.Union),
        [38] = Shop(MarketTypeEnum.EquipShop),
        [39] = Shop(MarketTypeEnum.PersonShop),
        [40] = [.. In<TableSeaRoverShip>(r => r.award), .. Shop(MarketTypeEnum.SeaRover)],
        [41] = Shop(MarketTypeEnum.Pvp),
        [42] = [.. Draws(pool => pool == (int)ActivityId.LimitTimeDecDraw), .. Shop(MarketTypeEnum.Discount)],
        [43] = [.. Draws(pool => pool == MarketIds.EggDraw), EggCoins],
        [44] = In<TableMarketZhanBuPersonPool>(r => r.id),
        [45] = [.. In<RuleWorldBoss>(r => r.rewards), .. In<TableWorldBossReward>(r => r.rewards)],
        [46] = [.. In<TableKillsCitySingle>(r => r.firstAwardList, r => r.sweepAwardList), .. In<TableKillsCityReward>(r => r.rewards)],
        [47] = [.. In<TableNWTradeWarInfo>(r => r.gifts), .. In<TableNWResPointInfo>(r => r.giftsSpeed),
            .. In<TableNWTeamBossInfo>(r => r.gifts), Stamina],
        [48] = In<TableCampSupport>(r => r.itemsId),
        [49] = Items(TableItemTypeEnum.Manual).Select(static manual => BriefcaseRules.MergeResult(manual.id)),
        [50] = In<TableCollectFragement>(r => r.ItemID),
        [60] = [ItemIds.Experience],      // by its advice
        [61] = [MoneyItems.Gold],
        [62] = [FeastPoints],
    };

    /// <summary>Who gives a box gives what is in it.</summary>
    HashSet<int> WithContents(IEnumerable<int> items)
    {
        var given = items.ToHashSet();
        var opened = set.Rows<TableItemUse>().FindAll(use => given.Contains(use.itemId));
        given.UnionWith(opened.SelectMany(use => ItemsOf(use.willGetItem).Concat(ItemsOf(use.SelectSecIDs))));
        return given;
    }

    IEnumerable<int> Shop(MarketTypeEnum shop) => In<RuleShopGoods>(r => r.shop == (int)shop ? r.goods : null);
    IEnumerable<int> Draws(Func<int, bool> isPool) => In<RuleDraw>(r => isPool(r.pool) ? r.prizes : null);
    IEnumerable<int> Battles(int from, int below) => In<TableMTDungeon>(r => r.id >= from && r.id < below ? r.awardIds : null);

    IEnumerable<TableItems> Items(TableItemTypeEnum type) => set.Rows<TableItems>().Where(item => item.itemType == (int)type);

    /// <summary>The items that these columns of a table name.</summary>
    IEnumerable<int> In<T>(params Func<T, object>[] columns) => set.Rows<T>().SelectMany(row => columns.SelectMany(column => ItemsOf(column(row))));

    static IEnumerable<int> ItemsOf(object cell) => cell switch
    {
        int item => [item],
        int[] items => items,
        string list => Regex.Matches(list, KeysIn.Pairs).Select(match => int.Parse(match.Value, System.Globalization.CultureInfo.InvariantCulture)),
        _ => [],
    };
}
