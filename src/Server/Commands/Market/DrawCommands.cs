using Prizes = System.Collections.Generic.List<(int Item, long Count)>;

namespace Yunfan.Server;

/// <summary>The draws of the market table: heroes, the egg machine, and the two boxes of favourites.</summary>
static class DrawCommands
{
    const long FreeDrawInterval = TimeSpan.MillisecondsPerDay;

    public static bool MayDrawTenForDiamonds(Player player) => player.State.VipLevel >= 1;

    public static Prizes Draw(Player player, TableMarket row, cm_market_buy request)
    {
        player.Require(row.id is MarketIds.EggDraw or MarketIds.LuckBox ? TableOpenFuncEnum.ChouKa_Excusive : TableOpenFuncEnum.ChouKa_Tab);
        bool drawsTenToo = row.id is MarketIds.HeroDraw or MarketIds.EggDraw;
        if (request.Num != 1 && !(drawsTenToo && request.Num == MarketIds.TenDraws)) throw player.Refuse("购买数量不正确");
        return row.id switch
        {
            MarketIds.FavouriteBox or MarketIds.LuckBox => OpenBox(player, row, [.. request.Itemids]),
            MarketIds.TenHeroDraw => DrawTenForDiamonds(player, row),
            _ => DrawAtRowPrice(player, row, request.Num),
        };
    }

    static Prizes DrawAtRowPrice(Player player, TableMarket row, int count)
    {
        var market = player.State.Market;
        long now = player.Realm.Clock.Now;
        bool isFree = row.id == MarketIds.HeroDraw && count == 1 && market.FreeDrawAt <= now;
        if (isFree) market.FreeDrawAt = now + FreeDrawInterval;
        else player.Pay(row.costId[0], count == 1 ? row.costNum[0] : row.costNumByTan[0]);
        return DrawAndEarnPoints(player, row.id, count);
    }

    static Prizes DrawTenForDiamonds(Player player, TableMarket row)
    {
        if (!MayDrawTenForDiamonds(player)) throw player.Refuse("成为VIP后才能用钻石十连");
        player.Pay(MoneyItems.Diamonds, MarketPrices.TenDrawDiamonds(row));
        return DrawAndEarnPoints(player, MarketIds.HeroDraw, MarketIds.TenDraws);
    }

    static Prizes DrawAndEarnPoints(Player player, int pool, int count)
    {
        if (MarketIds.EarnsFavouritePoints(pool)) player.Give(MONEY_TYPE.SuperShop, count);
        if (pool == MarketIds.EggDraw) player.Give(MONEY_TYPE.EggCoin, count);
        return DrawPool.Of(pool).DrawFor(player, count);
    }

    /// <summary>Gives one of the player's three picks.</summary>
    static Prizes OpenBox(Player player, TableMarket row, int[] picks)
    {
        bool isOffered = picks.Length == MarketIds.BoxPicks && picks.All(row.awardIdList.Contains);
        if (!isOffered || picks.Distinct().Count() != picks.Length) throw player.Refuse("请选择三个奖励");
        if (row.id == MarketIds.FavouriteBox && picks.DistinctBy(ColourOf).Count() != picks.Length) throw player.Refuse("请选择三位不同颜色的勇士");
        player.Pay(row.costId[0], row.costNum[0]);
        Prizes prizes = [.. picks.Select(item => (item, (long)row.awardNumList[Array.IndexOf(row.awardIdList, item)]))];
        return new DrawPool([new(1, prizes)]).DrawFor(player, 1);
    }

    static int ColourOf(int heroItem) => TableDataManager.GetById<TablePerson>(ItemRows.Find(heroItem).subType).personRank;
}
