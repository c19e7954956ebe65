using static ProtocPacket.PUZZLE_STATE;

namespace Yunfan.Server;

/// <summary>The jigsaw, calls for its chips, and the trades in which one player hands a chip to another.</summary>
public static class JigsawCommands
{
    const int KeptTrades = 200;
    static readonly TimeSpan helpInterval = TimeSpan.FromMinutes(5), tradeLife = TimeSpan.FromDays(1);
    static readonly (int Item, long Count)[] reward = [(MoneyItems.Diamonds, 100), (MoneyItems.Gold, 5000), (IncomeCards.HourCard, 1)];

    public static List<TableCollectFragement> Chips => TableDataManager.GetAll<TableCollectFragement>();

    static int Bit(TableCollectFragement chip) => 1 << chip.id - 1;
    static List<TableCollectFragement> Gaps(Player player) => Chips.FindAll(chip => (player.State.Jigsaw & Bit(chip)) == 0);

    /// <summary>The chips that are neither in the jigsaw nor in the bag, and that nobody offers him.</summary>
    public static List<TableCollectFragement> MissingChips(this Player player) =>
        Gaps(player).FindAll(chip => player.Count(chip.ItemID) == 0 && !IsOffered(player, chip.ItemID));

    static TableCollectFragement NamedChip(Player player, int item) => Chips.Find(chip => chip.ItemID == item) ?? throw player.Refuse("碎片不存在");

    [On(Moment.Enter), On(Moment.Return)]
    static void PushJigsaw(Player player) => player.Push(GAME.G_SMPuzzleInfo, new sm_puzzle_info { PutFlag = player.State.Jigsaw });

    [Command(GAME.G_CMPuzzlePutChip, Needs = TableOpenFuncEnum.PinTu)]
    static sm_puzzle_put_chip Put(Player player, cm_puzzle_put_chip request)
    {
        var put = Gaps(player).FindAll(chip => player.TryTake(chip.ItemID, 1));
        if (put.Count == 0) throw player.Refuse("当前没有可放入碎片");
        player.State.Jigsaw |= put.Sum(Bit);
        player.Report(Fact.JigsawPieces, 0, put.Count);
        return new() { PutFlag = player.State.Jigsaw };
    }

    [Command(GAME.G_CMPuzzleGetReward, Needs = TableOpenFuncEnum.PinTu)]
    static sm_puzzle_get_reward TakeReward(Player player, cm_puzzle_get_reward request)
    {
        if (Gaps(player).Count > 0) throw player.Refuse("集齐所有碎片才可领取礼包");
        player.State.Jigsaw = 0;
        player.Give(reward);
        player.Realm.Announce("{0}拼好了整张海图！", player);
        return new() { Items = { reward.Select(entry => new puzzle_item { ItemId = entry.Item, Num = (int)entry.Count }) } };
    }

    static string Call(TableCollectFragement chip) => $"谁有多余的{chip.id}号碎片？帮帮我吧#PUZZLEHELP#";
    public static void CallFor(this Player player, TableCollectFragement chip) => player.Say(CHANNEL.World, Call(chip));
    public static bool HasCalledFor(this Player player, int item) => player.HasToldTheWorld(Call(NamedChip(player, item)));

    [Command(GAME.G_CMPuzzleRequestHelp, Needs = TableOpenFuncEnum.PinTu)]
    static sm_puzzle_request_help AskForHelp(Player player, cm_puzzle_request_help request)
    {
        var (chip, now) = (NamedChip(player, request.ItemId), player.Realm.Clock.Now);
        if (now - player.State.CalledForChip < helpInterval.TotalMilliseconds) throw player.Refuse("求助时间间隔不能小于五分钟");
        player.State.CalledForChip = now;
        player.CallFor(chip);
        Neighbours.Help(player, chip);
        return new() { ItemId = request.ItemId };
    }

    // ---- Trades ----

    static PUZZLE_STATE Outcome(Realm realm, ChipTradeState trade) =>
        trade.Outcome == SwapStateNone && trade.Ends <= realm.Clock.Now ? SwapStateOvertime : trade.Outcome;

    /// <summary>The giver's offer that waits for this taker's answer; null for none.</summary>
    public static ChipTradeState OpenTrade(this Realm realm, long giver, long taker) =>
        realm.State.ChipTrades.Find(trade => trade.Giver == giver && trade.Taker == taker && Outcome(realm, trade) == SwapStateNone);

    static bool IsOffered(Player taker, int item) => taker.Realm.State.ChipTrades.Exists(trade =>
        trade.Taker == taker.State.Id && trade.Chip == item && Outcome(taker.Realm, trade) == SwapStateNone);

    /// <summary>Refusing and cancelling mark the giver's entry; agreeing and running out mark both.</summary>
    static puzzle_trade_data Entries(Realm realm, ChipTradeState trade)
    {
        var outcome = Outcome(realm, trade);
        return new()
        {
            Datas =
            {
                new puzzle_user_data { CharId = trade.Giver, ItemId = trade.Chip, State = outcome },
                new puzzle_user_data { CharId = trade.Taker, State = outcome is SwapStateAgree or SwapStateOvertime ? outcome : SwapStateNone },
            },
        };
    }

    static void PushTrade(Realm realm, ChipTradeState trade)
    {
        var news = new sm_puzzle_update_trade_info { PuzzleObjId = trade.Id, OverTime = trade.Ends, TradeData = Entries(realm, trade) };
        foreach (long party in new[] { trade.Giver, trade.Taker }) realm.Anybody(party).Push(GAME.G_SMPuzzleUpdateTradeInfo, news);
    }

    public static void OfferChip(this Player giver, Player taker, int chip)
    {
        var (realm, trades) = (giver.Realm, giver.Realm.State.ChipTrades);
        var trade = new ChipTradeState
        {
            Id = ++realm.State.LastChipTradeId, Giver = giver.State.Id, Taker = taker.State.Id, Chip = chip,
            Ends = realm.Clock.Now + (long)tradeLife.TotalMilliseconds,
        };
        trades.Add(trade);
        // One that is over goes before one that waits: who offers and takes back must not push out what others are offered.
        if (trades.Count > KeptTrades) trades.RemoveAt(Math.Max(0, trades.FindIndex(old => Outcome(realm, old) != SwapStateNone)));
        giver.Tell(taker, $"#PUZZLE{{{trade.Id}}}{{{chip}}}");
        PushTrade(realm, trade);
    }

    /// <summary>A giver who has used the chip meanwhile has thereby cancelled. Invented players have every chip and keep none.</summary>
    public static void CloseTrade(this Realm realm, ChipTradeState trade, PUZZLE_STATE outcome)
    {
        var (giver, taker) = (realm.Anybody(trade.Giver), realm.Anybody(trade.Taker));
        trade.Outcome = outcome == SwapStateAgree && !giver.IsInvented && !giver.TryTake(trade.Chip, 1) ? SwapStateCancle : outcome;
        if (trade.Outcome == SwapStateAgree && !taker.IsInvented) taker.Give(trade.Chip, 1);
        PushTrade(realm, trade);
    }

    /// <summary>A trade that is forgotten, or is not his, has no entries: its card reads as run out.</summary>
    [Command(GAME.G_CMPuzzleTradeInfo)]
    static sm_puzzle_trade_info LookUp(Player player, cm_puzzle_trade_info request)
    {
        long id = player.State.Id;
        var trade = player.Realm.State.ChipTrades.Find(trade => trade.Id == request.PuzzleObjId && (trade.Giver == id || trade.Taker == id));
        return new()
        {
            PuzzleObjId = request.PuzzleObjId, OverTime = trade?.Ends ?? 0,
            TradeData = trade == null ? new() : Entries(player.Realm, trade)
        };
    }

    [Command(GAME.G_CMPuzzleRequestItem, Needs = TableOpenFuncEnum.PinTu)]
    static sm_puzzle_request_item Offer(Player player, cm_puzzle_request_item request)
    {
        var (chip, taker, realm) = (NamedChip(player, request.ItemId), player.Other(request.CharId), player.Realm);
        if (player.Count(chip.ItemID) < 1) throw player.Refuse("碎片不足,无法交换");
        if ((realm.OpenTrade(player.State.Id, request.CharId) ?? realm.OpenTrade(request.CharId, player.State.Id)) != null)
            throw player.Refuse("双方还有一笔交易没有完成");
        player.OfferChip(taker, chip.ItemID);
        Neighbours.TakeChip(player, taker);
        return new() { ItemId = request.ItemId, CharId = request.CharId };
    }

    [Command(GAME.G_CMPuzzleAgreeItem)]
    static sm_puzzle_agree_item Answer(Player player, cm_puzzle_agree_item request)
    {
        var trade = player.Realm.OpenTrade(request.CharId, player.State.Id) ?? throw player.Refuse("该笔交易失效");
        player.Realm.CloseTrade(trade, request.IsAgree ? SwapStateAgree : SwapStateNoAgree);
        return new() { IsAgree = request.IsAgree, CharId = request.CharId };
    }

    [Command(GAME.G_CMPuzzleCancleItem)]
    static sm_puzzle_cancle_item Cancel(Player player, cm_puzzle_cancle_item request)
    {
        var trade = player.Realm.OpenTrade(player.State.Id, request.CharId) ?? throw player.Refuse("该笔交易失效");
        player.Realm.CloseTrade(trade, SwapStateCancle);
        return new() { CharId = request.CharId };
    }
}
