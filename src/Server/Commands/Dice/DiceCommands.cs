using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Server;

/// <summary>The dice board: entering a city, throwing the die on its board, and sweeping those that are finished.</summary>
static class DiceCommands
{
    const int Faces = 6;

    public static TableRichManCity City(this DiceState dice) => TableDataManager.GetById<TableRichManCity>(dice.Chapter, false);
    public static TableRichManScene Board(this DiceState dice) => TableDataManager.GetById<TableRichManScene>(dice.City().sceneId);

    static DiceProgress Progress(this DiceState dice) => new(dice.MaxChapter, dice.MaxIsFinished);

    [On(Moment.Enter), On(Moment.Return)]
    static void PushBoard(Player player)
    {
        var dice = player.State.Dice;
        player.Push(GAME.G_SMRichManInfo, new sm_rich_man_info
        {
            Info = new()
            {
                ChapterId = dice.Chapter, CurRichManStep = dice.Step, StopStep = dice.Visited,
                MaxChapterId = dice.MaxChapter, MaxIsFinish = dice.MaxIsFinished, NextTime = player.Realm.Clock.UntilMidnight,
            },
            Datas = { player.OpenDiceEvents().Select(player.Record) },
        });
    }

    [SetUp("dice.tickets")]
    static void RefillTickets(Player player) =>
        player.Give(MONEY_TYPE.RichCoin, Math.Max(0, DiceRules.DailyTickets - player.Money(MONEY_TYPE.RichCoin)));

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        RefillTickets(player);
        PushBoard(player);
    }

    // ---- Cities ----

    static TableRichManCity NamedCity(Player player, int id) =>
        TableDataManager.GetById<TableRichManCity>(id, false) ?? throw player.Refuse("没有这座城市");

    static (int, long) Price(MONEY_TYPE money, long count) => (MoneyItems.ItemOf(money), count);

    [Command(GAME.G_CMRichManEnterChapter, Needs = TableOpenFuncEnum.RichMan)]
    static sm_rich_man_enter_chapter Enter(Player player, cm_rich_man_enter_chapter request)
    {
        var (dice, city) = (player.State.Dice, NamedCity(player, request.ChapterId));
        // A second tap leads to the board that is paid for already.
        if (dice.Chapter > 0) return new() { ChapterId = dice.Chapter };
        if (!dice.Progress().IsOpen(city.id)) throw player.Refuse("请先通关前一座城市");
        if (player.State.Level < city.needLevel) throw player.Refuse("城市等级不足");
        player.Pay([Price(MONEY_TYPE.RichCoin, city.costNum)]);

        (dice.MaxChapter, dice.MaxIsFinished) = dice.Progress().Entering(city.id);
        StartOver(dice, city.id);
        PushBoard(player);
        return new() { ChapterId = city.id };
    }

    /// <summary>Orders, sales, errands and rumours go along: they wait until their own time is over.</summary>
    static void StartOver(DiceState dice, int chapter) =>
        (dice.Chapter, dice.Step, dice.Visited, dice.Events) = (chapter, 0, 0, dice.Events.FindAll(static e => e.Offer > 0));

    /// <summary>"rich city 3 [square]": onto this board, whatever it asks.</summary>
    [Gm("rich city", Needs = 1), Gm("rich tochapter", Needs = 1)]
    static void JumpTo(Player player, GmText text)
    {
        LayBoard(player, text);
        player.Push(GAME.G_SMRichManEnterChapter, new sm_rich_man_enter_chapter { ChapterId = player.State.Dice.Chapter });
    }

    /// <summary>The same without taking the client there.</summary>
    [Gm("rich board", Needs = 1)]
    static void LayBoard(Player player, GmText text)
    {
        var (dice, city) = (player.State.Dice, NamedCity(player, (int)text.Number(2)));
        (dice.MaxChapter, dice.MaxIsFinished) = dice.Progress().Entering(city.id);
        StartOver(dice, city.id);
        dice.Step = (int)Math.Clamp(text.Number(3), 0, DiceRules.Squares - 2);
        PushBoard(player);
    }

    [Command(GAME.G_CMRichManExitChapter)]
    static sm_rich_man_exit_chapter GiveUp(Player player, cm_rich_man_exit_chapter request)
    {
        // The last throw may have ended it just before: its treasure stays.
        if (player.State.Dice.Chapter == 0) throw player.Refuse("这座城市已经走完了");
        StartOver(player.State.Dice, chapter: 0);
        player.State.Dice.Events.Clear();
        return new();
    }

    [Command(GAME.G_CMRichManQuickChapter, Needs = TableOpenFuncEnum.RichMan)]
    static sm_rich_man_quick_chapter Sweep(Player player, cm_rich_man_quick_chapter request)
    {
        var city = NamedCity(player, request.ChapterId);
        if (!player.State.Dice.Progress().IsFinished(city.id)) throw player.Refuse("通关这座城市后才能扫荡");
        if (request.Num is < 1 or > DiceRules.MostSweeps) throw player.Refuse($"一次可以扫荡1到{DiceRules.MostSweeps}次");
        player.Pay([Price(MONEY_TYPE.RichCoin, (long)city.costNum * request.Num), Price(DiceRules.Fare, city.wipeCost * request.Num)]);

        var awards = ItemList.Parse(city.awards);
        player.Give(awards.Select(award => (award.Item, award.Count * request.Num)));
        var sweep = new one_quick_rich_item { Items = { awards.ToRichItems() } };
        return new() { ChapterId = city.id, NumItems = { Enumerable.Repeat(sweep, request.Num) } };
    }

    // ---- Throwing ----

    [Command(GAME.G_CMRichManThrowDice)]
    static void Throw(Player player, cm_rich_man_throw_dice request) => ThrowThis(player, 1 + player.Realm.Random.Next(Faces));

    /// <summary>"rich throw 4".</summary>
    [Gm("rich throw", Needs = 1)]
    static void ThrowChosen(Player player, GmText text) => ThrowThis(player, (int)Math.Clamp(text.Number(2), 1, Faces));

    /// <summary>The client's button waits for the answer, so a throw that is refused gets one too: without a number and without a step.</summary>
    static void ThrowThis(Player player, int number)
    {
        var dice = player.State.Dice;
        var reply = new sm_rich_man_throw_dice { CurStep = dice.Step };
        if (TryPayFare(player) is { } refusal) player.Notify(refusal);
        else
        {
            (reply.Number, reply.WalkStep) = (number, Math.Min(number, DiceRules.Squares - 1 - dice.Step));
            reply.EventDatas.Add(Walk(player, reply.WalkStep).Select(player.Record));
        }
        (reply.ChapterId, reply.StopStep) = (dice.Chapter, dice.Visited);
        player.Push(GAME.G_SMRichManThrowDice, reply);
    }

    /// <summary>Null when the throw is paid; else why there is none.</summary>
    static string TryPayFare(Player player)
    {
        var (dice, events) = (player.State.Dice, player.OpenDiceEvents());
        if (dice.Chapter == 0) return "请先选择一座城市";
        if (events.Exists(e => e.Kind == EventTypeBoss)) return "请先打败拦路的首领";
        if (events.Exists(e => DiceRules.IsLock(e.Kind, e.Datas))) return "道路还没有恢复通行";
        return player.TryTake(DiceRules.Fare, DiceRules.WithGods(dice.City().cost, dice.Factors(EventTypePayGod))) ? null : "金币不足";
    }

    static IEnumerable<int> Factors(this DiceState dice, E_RichManEventType god) => dice.Events.Where(e => e.Kind == god).Select(e => e.Datas[1]);

    /// <summary>Answers the events on the way: each building that is passed, and whatever is on the last square.</summary>
    static List<DiceEvent> Walk(Player player, int steps)
    {
        var dice = player.State.Dice;
        var kinds = DiceRules.Kinds(dice.Board());
        player.Report(Fact.DiceThrown);
        player.Give(MONEY_TYPE.Coin, DiceRules.WithGods(dice.Board().rewardCoin * steps, dice.Factors(EventTypeRichGod)));
        player.LeaveSquare();

        var way = kinds[(dice.Step + 1)..(dice.Step + steps + 1)];
        dice.Step += steps;
        dice.Visited |= 1L << dice.Step;
        List<DiceEvent> met = [];
        foreach (var (place, kind) in way.Index())
            if ((kind == EventTypeBuyBuild || place == steps - 1) && player.Meet(kind) is { } happening) met.Add(happening);
        if (way[^1] == EventTypeNoMove) met.Add(player.CloseRoad());

        if (dice.Step < DiceRules.Squares - 1) return met;
        (dice.MaxChapter, dice.MaxIsFinished) = dice.Progress().Finishing(dice.Chapter);
        StartOver(dice, chapter: 0);
        // The treasure is paid; it stays only to be answered.
        dice.Events.Add(met[^1]);
        return met;
    }
}
