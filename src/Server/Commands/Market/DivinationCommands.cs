namespace Yunfan.Server;

/// <summary>The crystal ball: common prizes and the one hero that the player has wished for.</summary>
static class DivinationCommands
{
    const int KeptRecords = 10, InventedRecords = 2;

    static List<TableMarketZhanBuPersonPool> Rows => TableDataManager.GetAll<TableMarketZhanBuPersonPool>();

    /// <summary>The rows and rates that the rates page lists.</summary>
    public static DrawPool Pool(int wish) =>
        new(Rows.Where(row => row.type == MarketIds.CommonPrize || row.id == wish)
            .Select(row => new DrawPool.Outcome(row.Rate, [(row.id, row.Num)])));

    [Command(GAME.G_CMPlayerMarketDivinaInfo)]
    static sm_market_divina_info Info(Player player, cm_market_divina_info request) => new() { WaiterId = player.State.Market.Wish };

    [Command(GAME.G_CMPlayerMarketDivinaChoose, Needs = TableOpenFuncEnum.ChouKa_ZhanBu)]
    static sm_market_divina_choose Choose(Player player, cm_market_divina_choose request)
    {
        if (!Rows.Exists(row => row.type == MarketIds.WishPrize && row.id == request.WaiterItemId)) throw player.Refuse("不能许愿这位勇士");
        player.State.Market.Wish = request.WaiterItemId;
        return new() { WaiterItemId = request.WaiterItemId };
    }

    /// <summary>A refusal is answered without prizes: the client's page takes no input until it has an answer.</summary>
    [Command(GAME.G_CMPlayerMarketDivinaDraw)]
    static sm_market_divina_draw Draw(Player player, cm_market_divina_draw request)
    {
        try { return new() { TenDraw = request.TenDraw, Items = { Divine(player, request.TenDraw).ToMarketItems() } }; }
        catch (Refusal) { return new() { TenDraw = request.TenDraw }; }
    }

    static List<(int Item, long Count)> Divine(Player player, bool ten)
    {
        player.Require(TableOpenFuncEnum.ChouKa_ZhanBu);
        int wish = player.State.Market.Wish;
        if (wish == 0) throw player.Refuse("请先选择心愿勇士");
        var price = TableDataManager.GetById<TableMarket>(ten ? MarketIds.TenDivinations : MarketIds.OneDivination);
        player.Pay(price.costId[0], price.costNum[0]);
        var prizes = Pool(wish).DrawFor(player, ten ? MarketIds.TenDraws : 1);
        if (prizes.Exists(prize => prize.Item == wish)) Record(player, wish);
        player.Report(Fact.Divinations, 0, prizes.Count);
        return prizes;
    }

    static void Record(Player player, int hero)
    {
        var records = player.Realm.State.Divinations;
        records.AddLast(new(player.State.Name, hero, player.Realm.Clock.Now), keep: KeptRecords);
    }

    [Command(GAME.G_CMServerRecordInfo)]
    static sm_server_record_info Records(Player player, cm_server_record_info request) => new()
    {
        Infos =
        {
            from record in InventedLuck(player.Realm).Concat(player.Realm.State.Divinations)
            select new record_info { Itemid = record.Prize, CreatTime = record.Time, Value1 = record.Player, Value2 = $"{record.Prize}" },
        },
    };

    /// <summary>Two of the invented players were lucky yesterday.</summary>
    static IEnumerable<DivinationRecord> InventedLuck(Realm realm)
    {
        var random = new Random(realm.Clock.Today);
        var heroes = Rows.Where(row => row.type == MarketIds.WishPrize).ToArray();
        var cast = realm.Cast.Members.ToArray();
        random.Shuffle(heroes);
        random.Shuffle(cast);
        long yesterday = realm.Clock.Now - TimeSpan.MillisecondsPerDay;
        return cast.Zip(heroes).Take(InventedRecords).Select((luck, i) => new DivinationRecord(luck.First.State.Name, luck.Second.id, yesterday - i));
    }
}
