namespace Yunfan.Game;

/// <summary>What the server has said of the market: the state of each row of its table, the shops' goods, and the divination's wish.</summary>
public class MarketProxy : Proxy<MarketProxy>
{
    /// <summary>A drawn hero with so many stars gets a page of his own.</summary>
    public const int OPEN_NEWPERSON_STAR = 5;

    readonly Dictionary<int, MarketItemBuyInfoVo> _itemBuyInfoDic = [], _batchItemBuyDic = [];
    readonly Dictionary<int, MarketItemTimer> _itemTimerDic = [];
    readonly Dictionary<MarketTypeEnum, MarketTypeShopVo> _typeShopDic = [];

    /// <summary>The divination's wish, as the hero's item and as his template; 0 without a wish.</summary>
    public int _ZhanBuPersonItemid { get; private set; }
    public int _ZhanBuPersonModelid { get; private set; }

    public bool isRequestZhanBuData;

    public override void OnInit() => InitItemBuyInfo();

    public override void OnReset()
    {
        InitItemBuyInfo();
        _itemTimerDic.Clear();
        _typeShopDic.Clear();
        isRequestZhanBuData = false;
        SetWish(0);
    }

    void InitItemBuyInfo()
    {
        _itemBuyInfoDic.Clear();
        _batchItemBuyDic.Clear();
        foreach (var row in TableDataManager.GetAll<TableMarket>() ?? [])
        {
            var record = _itemBuyInfoDic[row.id] = new();
            record.FullTableData(row);
            if (row.batchItemId != 0) _batchItemBuyDic.TryAdd(row.batchItemId, record);
        }
    }

    // ---- What the server says ----

    public void UpdateItemBuyInfo(market_info info)
    {
        _itemBuyInfoDic.TryAdd(info.MarketId, new() { Id = info.MarketId });
        _itemBuyInfoDic[info.MarketId].FullData(info);
    }

    public void UpdateDiscountInfo(sm_market_discount message)
    {
        if (message.DiscountInfo is { } offer) _itemTimerDic[offer.MarketId] = new(offer.MarketId, offer.TaskCountDown / 1000);
    }

    public void UpdateTypeShopList(sm_market_type_list list)
    {
        var type = (MarketTypeEnum)list.Type;
        _typeShopDic.TryAdd(type, new());
        _typeShopDic[type].FullData(list);
    }

    public void RemoveTypeShopMarketItem(MarketTypeEnum type, int marketId) => GetTypeShopVo(type)?.RemoveItem(marketId);

    public void SetWish(int heroItem)
    {
        _ZhanBuPersonItemid = heroItem;
        _ZhanBuPersonModelid = TableDataManager.GetById<TableMarketZhanBuPersonPool>(heroItem, false)?.PersonId ?? 0;
    }

    // ---- Look-ups; null for what is not there ----

    public List<TableMarket> GetMarketItemByType(MarketCommodityType kind) => TableDataManager.GetAll<TableMarket>().FindAll(r => r.Kind() == kind);
    public MarketItemBuyInfoVo GetMarketItemBuyInfoVo(int marketId) => _itemBuyInfoDic.GetValueOrDefault(marketId);
    public MarketItemTimer GetItemTimerInfo(int marketId) => _itemTimerDic.GetValueOrDefault(marketId);
    public MarketTypeShopVo GetTypeShopVo(MarketTypeEnum type) => _typeShopDic.GetValueOrDefault(type);
    public MarketItemVo GetTypeShopMarketItemVo(MarketTypeEnum type, int marketId) => GetTypeShopVo(type)?.GetMarketItemVo(marketId);
    public bool SellsInBulk(int itemId) => _batchItemBuyDic.ContainsKey(itemId);

    /// <summary>The first row that gives this item, or -1.</summary>
    public int GetMarketId(long itemId) => TableDataManager.GetAll<TableMarket>().Find(r => r.awardIdList?.FirstOrDefault() == itemId)?.id ?? -1;

    /// <summary>The tickets suffice for ten draws.</summary>
    public bool GetPointShow() => BagConfig.Instance.GetItemNum(MarketItemIds.DrawTicket) >= MarketIds.TenDraws;

    /// <summary>The free draw is ready.</summary>
    public bool GetFreePointShow() =>
        OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.ChouKa_Tab) && GetMarketItemBuyInfoVo(MarketIds.HeroDraw) is { SurplusTime: < 1 };

    // ---- Pages ----

    static readonly string[] revealPages =
        [nameof(MarketOneDrawTwoVersionUI), nameof(MarketTenDrawTwoVersionUI), nameof(ExclusiveOneDrawCardUI), nameof(ExclusiveTenDrawCardUI)];

    /// <summary>The player is looking at what he has drawn: a battle that sets out by itself waits for that.</summary>
    public static bool IsRevealing => Array.Exists(revealPages, UIManager.Instance.isOpenPage);

    /// <summary>Offers an item in bulk; with <paramref name="isTen"/> as many as the player lacks for ten draws.</summary>
    public void OpenItemBuyData(int itemId, bool isTen)
    {
        if (_batchItemBuyDic.TryGetValue(itemId, out var record)) UIManager.Instance.OpenPage(nameof(MarketBatchBuyUI), record, isTen);
        else ZOLogger.LogError(E_ZOLogType.Market, "道具购买没有对应id：{0}", itemId);
    }

    public static void OpenOneDrawUI(params object[] args) => UIManager.Instance.OpenPage(nameof(MarketOneDrawTwoVersionUI), args);
    public static void OpenTenDrawUI(params object[] args) => UIManager.Instance.OpenPage(nameof(MarketTenDrawTwoVersionUI), args);

    /// <summary>Reveals what a draw gave, on the page for one card or for ten.</summary>
    public static void OpenDrawResult(List<ItemInfo> prizes, DrawPack pack, bool earnsPoints = false)
    {
        if (prizes.Count > 1) OpenTenDrawUI(prizes, (int)pack, earnsPoints);
        else OpenOneDrawUI(prizes, (int)pack, earnsPoints);
    }
}

/// <summary>The wrapping of drawn cards; the number is that of its atlas.</summary>
public enum DrawPack { Heroes = 1, Decorations = 2, LimitedHeroes = 3 }
