using System.Numerics;

namespace Yunfan.Game;

/// <summary>Sends the market's requests, after checking what the client can check. The other part takes the answers.</summary>
public partial class MarketSystem : Proxy<MarketSystem>
{
    const int CooldownMilliseconds = 3000;

    /// <summary>Runs from a purchase until its answer, so that a double tap buys once.</summary>
    readonly Countdown cooldown = new();
    readonly Countdown waitingForCard = new();

    /// <summary>Where bought diamonds fly from.</summary>
    public Vector3 _FlyDiamondOriPos;

    /// <summary>The draw whose result was shown last: "draw again" repeats it.</summary>
    public int lastMarketId, lastMarketNum;
    public E_Market_BusinessType clienAactivityId;

    static MarketProxy Model => MarketProxy.Instance;

    public override void OnReset() => (lastMarketId, lastMarketNum, clienAactivityId) = (0, 0, default);

    // ---- Rows of the market table ----

    /// <summary>False when the purchase was refused here; the player has been told why.</summary>
    public bool RequestMarketBuy(int marketId, int num, bool free = false, int[] itemIds = null)
    {
        if (!cooldown.IsOver)
        {
            TipsUIManager.Instance.Show($"{(cooldown.Milliseconds + 999) / 1000}秒后可操作");
            return false;
        }
        if (Model.GetMarketItemBuyInfoVo(marketId) is not { tableData: { } row } record || !record.HasStockFor(num))
        {
            MarketTips.Say(WordIds.BuyLimitReached);
            return false;
        }
        if (!free && !CheckCosts(row, num)) return false;
        cooldown.Milliseconds = CooldownMilliseconds;
        Send(GAME.G_CMMarketBuy, new cm_market_buy { MarketId = marketId, Num = num, Itemids = { itemIds ?? [] } });
        return true;
    }

    /// <summary>A row's costs are alternatives. A lack of money ends the search, a lack of an item leads to the next cost.</summary>
    static bool CheckCosts(TableMarket row, int num)
    {
        if (row.id == MarketIds.TenHeroDraw) return true;
        int[] items = row.costId ?? [];
        for (int i = 0; i < items.Length; i++)
        {
            int item = items[i];
            long price = row.costNum?.ElementAtOrDefault(i) ?? 0;
            if (row.id == MarketIds.HeroDraw)
            {
                if (item == MarketItemIds.DrawTicket) return MarketTips.HasOrOfferBulk(item, price, isTen: true, sayLacking: true);
            }
            else if (item is MoneyItems.Diamonds or MoneyItems.Gold) return OwnedPrice.CanPayOrShowSource((item, price * num));
            else if (item == MarketItemIds.Hearts) return CheckHearts(price * num);
            else if (BagConfig.Instance.GetItemNum(item) >= price) return true;
            else if (i == items.Length - 1)
            {
                MarketTips.SayLacking(item);
                return false;
            }
        }
        return true;
    }

    static bool CheckHearts(long price)
    {
        bool has = BagConfig.Instance.GetItemNum(MarketItemIds.Hearts) >= price;
        if (!has) MarketTips.Say(MarketTips.NotEnoughHearts);
        return has;
    }

    /// <summary>Begins a purchase for money: the server answers by opening the publisher's payment.</summary>
    public void RequestMarketBuyDiamond(int marketId, int num) => SendMarketBuyClientItem(marketId, num);

    public void SendMarketBuyByDailyGold(MarketItemBuyInfoVo record)
    {
        if (record == null) return;
        if (record.SurplusCount < 1) TipsUIManager.Instance.Show("今日购买次数已用完");
        else if (OwnedPrice.CanPayOrShowSource((MoneyItems.Diamonds, record.GetDailyGoldConsume()))) SendMarketBuyClientItem(record.Id, 1);
    }

    public void SendMarketBuyClientItem(int marketId, int num) => Send(GAME.G_CMMarketBuy, new cm_market_buy { MarketId = marketId, Num = num });
    public void RequestMarketList() => Send(GAME.G_CMMarketList, new cm_market_list());
    public void RequestMarketDiscount() => Send(GAME.G_CMMarketDiscount, new cm_market_discount());
    public void RequestMarketReward(int marketId) => Send(GAME.G_CMMarketGetReward, new cm_market_get_reward { MarketId = marketId });

    public void SendReloadChargeOrder(string productId, int os) =>
        Send(GAME.G_CMReloadChargeOrder, new cm_reload_charge_order { ProductId = productId, Os = os });

    // ---- Shops ----

    public void RequestMarketTypeList(MarketTypeEnum type) => Send(GAME.G_CMPlayerMarketTypeList, new cm_market_type_list { Type = (int)type });

    public void RequestMarketTypeRefresh(MarketTypeEnum type) =>
        Send(GAME.G_CmPlayerMarketTypeRefresh, new cm_market_type_refresh { Type = (int)type });

    public void RequestMarketTypeOpen(MarketTypeEnum type) =>
        Send(GAME.G_CMMarketTypeOpenSuper, new cm_market_type_open_super { MarketType = (int)type });

    public void cm_market_type_buy(MarketTypeEnum type, int marketId, int num) =>
        Send(GAME.G_CMPlayerMarketTypeBuy, new cm_market_type_buy { MarketType = (int)type, MarketId = marketId, Num = num });

    // ---- Divination ----

    /// <summary>Asks for the wish, once for each login.</summary>
    public void SendZhanBuData()
    {
        if (Model.isRequestZhanBuData) return;
        Send(GAME.G_CMPlayerMarketDivinaInfo, new cm_market_divina_info());
        Model.isRequestZhanBuData = true;
    }

    public void SendZhanBu(bool ten) => Send(GAME.G_CMPlayerMarketDivinaDraw, new cm_market_divina_draw { TenDraw = ten });
    public void SendZhanBuRec() => Send(GAME.G_CMServerRecordInfo, new cm_server_record_info { RecordType = ServerRecordType.ServerDivina });

    public void SendZhanBuSelectPerson(int heroItem) =>
        Send(GAME.G_CMPlayerMarketDivinaChoose, new cm_market_divina_choose { WaiterItemId = heroItem });

    // ---- The tutorial waits while a drawn card is on its way ----

    public bool pIsWatingBuyCardTimer => !waitingForCard.IsOver;

    public void CreateWaitingBuyCardTimer(float seconds)
    {
        if (seconds > 0) waitingForCard.Milliseconds = (long)(seconds * 1000);
    }

    public void StopWaitingBuyCardTimer() => waitingForCard.Milliseconds = 0;
}
