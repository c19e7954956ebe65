namespace Yunfan.Game;

public partial class MarketSystem
{
    const int Success = 1, FlyingDiamonds = 10, FlyingStamina = 5;
    const float DiamondFlightTime = 1, StaminaFlightTime = .6f;

    public override void OnInit()
    {
        Handle<sm_market_buy>(GAME.G_SMMarketBuy, TakePurchase, "玩家商城购买返回");
        Handle<sm_market_list>(GAME.G_SMMarketList, TakeRows, "商城特殊数据返回");
        Handle<sm_market_discount>(GAME.G_SMMarketDiscount, Model.UpdateDiscountInfo, "返回商城特惠信息");
        Handle<sm_market_type_list>(GAME.G_SMPlayerMarketTypeList, TakeShop, "动态商城的售卖列表");
        Handle<sm_market_type_buy>(GAME.G_SMPlayerMarketTypeBuy, TakeShopPurchase, "购买动态商城道具返回");
        Handle<sm_market_divina_info>(GAME.G_SMPlayerMarketDivinaInfo, info => Model.SetWish(info.WaiterId), "占卜数据");
        Handle<sm_market_divina_draw>(GAME.G_SMPlayerMarketDivinaDraw, TakeDivination, "占卜返回");
        Handle<sm_market_divina_choose>(GAME.G_SMPlayerMarketDivinaChoose, TakeWish, "占卜选择勇士");
        Handle<sm_server_record_info>(GAME.G_SMServerRecordInfo, TakeRecords, "占卜记录");
        // Here and not on the market's page, which the player may have left before the answer comes.
        listeners.On(EventName.EVENT_UPDATE_MARKETACTIVITY_REWARD, ShowLimitedDraw);
    }

    static void ShowLimitedDraw(ActivityId id, List<ItemInfo> prizes)
    {
        if (LimitedDraw.Of(id) is { } draw) MarketProxy.OpenDrawResult(prizes, draw.Pack);
    }

    void TakePurchase(sm_market_buy reply)
    {
        cooldown.Milliseconds = 0;
        EventManager.TriggerEvent(EventName.EVENT_CLOSEOROPEN_MARKETUI_CLICK, true);
        if (reply.Result != Success || reply.Info is not { } info)
        {
            MarketTips.Say(MarketTips.BuyFailed);
            return;
        }
        if (TableDataManager.GetById<TableMarket>(info.MarketId, false) is not { } row)
        {
            ZOLogger.LogError(E_ZOLogType.Market, "购买返回了未知的商品：{0}", info.MarketId);
            return;
        }
        if (row.Kind() != MarketCommodityType.box && info.TotalCount == 0) MarketTips.Say(MarketTips.Bought);
        Model.UpdateItemBuyInfo(info);
        EventManager.TriggerEvent(EventName.EVENT_MARKET_BUY_BACK, row.id);
        Present(row, reply);
    }

    void Present(TableMarket row, sm_market_buy reply)
    {
        var items = reply.Items.ToItemInfos();
        switch (row.Kind())
        {
            case MarketCommodityType.welfareCard when reply.Info.TotalCount != 0:
                if (items.Count == 0) TipsUIManager.Instance.Show("购买成功");
                else TipsUIManager.Instance.ShowAwardPageUI(items);
                break;
            case MarketCommodityType.box:
                PresentDraw(row, reply, items);
                break;
            case MarketCommodityType.gem:
                UIItemFlyManager.FlyMoney(MONEY_TYPE.Gold, DiamondFlightTime, FlyingDiamonds, _FlyDiamondOriPos);
                break;
            case MarketCommodityType.physicalPower:
                UIItemFlyManager.Fly(row.awardIdList[0], FlyingStamina, StaminaFlightTime);
                break;
            case MarketCommodityType.campPower:
                EventManager.TriggerEvent(EventName.EVENT_WORLD_BATTLE_BUY_POWER);
                break;
        }
    }

    void PresentDraw(TableMarket row, sm_market_buy reply, List<ItemInfo> prizes)
    {
        if (row.id is MarketIds.EggDraw or MarketIds.LuckBox)
            UIManager.Instance.OpenPage(prizes.Count > 1 ? nameof(ExclusiveTenDrawCardUI) : nameof(ExclusiveOneDrawCardUI), prizes);
        else
        {
            (lastMarketId, lastMarketNum, clienAactivityId) = (reply.MarketId, reply.Num, E_Market_BusinessType.None);
            MarketProxy.OpenDrawResult(prizes, DrawPack.Heroes, MarketIds.EarnsFavouritePoints(row.id));
        }
        EventManager.TriggerEvent(EventName.EVENT_MARKET_BUYBOX);
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.MarketUI);
    }

    static void TakeRows(sm_market_list list)
    {
        foreach (var info in list.Infos) Model.UpdateItemBuyInfo(info);
        EventManager.TriggerEvent(EventName.EVENT_MARKET_LIST_UPDATE);
    }

    static void TakeShop(sm_market_type_list list)
    {
        Model.UpdateTypeShopList(list);
        EventManager.TriggerEvent(EventName.EVENT_MARKETTYPE_LIST_UPDATE, (MarketTypeEnum)list.Type);
    }

    static void TakeShopPurchase(sm_market_type_buy reply)
    {
        var (type, items) = ((MarketTypeEnum)reply.MarketType, reply.Items.ToItemInfos());
        if (type == MarketTypeEnum.HypeMarket && items.Count > 0) TipsUIManager.Instance.ShowAwardPageUI(items);
        Model.GetTypeShopMarketItemVo(type, reply.MarketId)?.buyCount = reply.BuyCount;
        if (reply.Delete) Model.RemoveTypeShopMarketItem(type, reply.MarketId);
        // A piece of land never reaches the bag.
        if (items.Exists(static item => item.id == ItemIds.FloorPiece)) TipsUIManager.Instance.Show("购买成功，您的小岛变大了");
        else MarketTips.Say(MarketTips.Bought);
        EventManager.TriggerEvent(EventName.EVENT_MARKETTYPE_BUY_BACK, type);
    }

    static void TakeDivination(sm_market_divina_draw reply) => EventManager.TriggerEvent(EventName.EVENT_ZHANBU_FRESHDATA, reply.Items.ToItemInfos());

    static void TakeWish(sm_market_divina_choose reply)
    {
        Model.SetWish(reply.WaiterItemId);
        EventManager.TriggerEvent(EventName.EVENT_ZHANBU_SELECTPERSON);
    }

    static void TakeRecords(sm_server_record_info reply)
    {
        var newestFirst = reply.Infos.Select(info => new ZhanBuRecVo(info)).OrderByDescending(record => record.CreatTime).ToList();
        if (newestFirst.Count > 0) EventManager.TriggerEvent(EventName.EVENT_UPDATE_ZHANBU_REC, newestFirst);
    }
}
