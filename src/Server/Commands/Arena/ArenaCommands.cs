using static Yunfan.Rules.ArenaRules;

namespace Yunfan.Server;

/// <summary>The arena: challenges and sweeps, their count, the room's coins and the daily reward.</summary>
static class ArenaCommands
{
    const TableOpenFuncEnum Arena = TableOpenFuncEnum.PvpArena;
    const long RegrowTime = TimeSpan.MillisecondsPerHour;
    static readonly (int Item, long Count)[] sweepReward = [(Coin, 20), (MoneyItems.Gold, 300)];

    [SetUp("arena")]
    static void SetUp(Player player) => (player.State.Arena.Fights, player.State.Arena.PaidDay) = (BaseFightCount, player.Realm.Clock.Today - 1);

    [On(Moment.Enter), On(Moment.Return)]
    static void Enter(Player player) => player.PushArena();

    /// <summary>Others may have fought while his connection was cut.</summary>
    [On(Moment.Return)]
    static void Return(Player player)
    {
        if (player.State.Arena.Shown.Count > 0) player.Push(GAME.G_SMArenaFightList, player.RoomList());
    }

    [Command(GAME.G_CMArenaFightList, Needs = Arena)]
    static sm_arena_fight_list List(Player player, cm_arena_fight_list _) => player.RoomList();

    [Command(GAME.G_CMArenaRefreshRoomList, Needs = Arena)]
    static void Refresh(Player player, cm_arena_refresh_fight_list _) => player.Push(GAME.G_SMArenaFightList, player.RoomList());

    [Command(GAME.G_CMArenaFightRecordList, Needs = Arena)]
    static sm_arena_fight_record Reports(Player player, cm_arena_fight_record _) =>
        new() { RecordList = { player.State.Arena.Reports.Select(report => player.Record(report)) } };

    // ---- Fighting ----

    /// <summary>The client shows nothing of the outcome but the new list, so it is told in words.</summary>
    [Command(GAME.G_CMArenaFight, Needs = Arena)]
    static sm_arena_fight Challenge(Player player, cm_arena_fight request)
    {
        if (WhyNot(player, request.FightPos, isSweep: false) is { } refusal) return new() { Result = refusal };
        var rival = player.Realm.HolderOf(request.FightPos);
        if (player.State.Arena.Shown.TryGetValue(request.FightPos, out long shown) && shown != rival.State.Id)
        {
            player.Push(GAME.G_SMArenaFightList, player.RoomList());
            throw player.Refuse("这个擂台刚刚换了主人，请重新选择对手");
        }
        UseFight(player);
        bool isWon = player.FightForRoom(rival);
        player.Notify(isWon ? $"挑战成功！升至第{request.FightPos + 1}名" : $"挑战失败，{rival.State.Name}守住了擂台");
        return new()
        {
            Result = isWon ? Arena_Result.ArenaFightSucc : Arena_Result.ArenaFightFail,
            CurFightCount = player.State.Arena.Fights, FightPos = player.ArenaRoom(),
        };
    }

    [Command(GAME.G_CMArenaQuickFight, Needs = Arena)]
    static sm_arena_quick_fight Sweep(Player player, cm_arena_quick_fight request)
    {
        if (WhyNot(player, request.FightPos, isSweep: true) != null) throw player.Refuse("现在不能扫荡这个擂台");
        UseFight(player);
        player.Give(sweepReward);
        return new()
        {
            Result = Arena_Result.ArenaFightSucc, CurFightCount = player.State.Arena.Fights,
            Items = { sweepReward.Select(static item => new arena_obj { Itemid = item.Item, Count = (int)item.Count }) },
        };
    }

    /// <summary>Rooms above the player's are challenged, those below are swept.</summary>
    static Arena_Result? WhyNot(Player player, int room, bool isSweep)
    {
        int own = player.ArenaRoom();
        bool isBelow = own != NoRoom && room > own;
        if (!player.RoomsInReach().Contains(room)) return Arena_Result.ArenaFightCantFight;
        if (room == own) return Arena_Result.ArenaFightSelf;
        if (isBelow != isSweep) return Arena_Result.ArenaFightCantFight;
        if (player.Team(0).Count == 0) return Arena_Result.ArenaFightNoWaiter;
        return player.State.Arena.Fights < 1 ? Arena_Result.ArenaFightNoCount : null;
    }

    // ---- The count of challenges ----

    static void UseFight(Player player)
    {
        player.State.Arena.Fights--;
        player.Report(Fact.ArenaFights);
        Regrow(player);
    }

    /// <summary>Adds the challenges that have regrown, and waits for the next while any is missing.</summary>
    [Timer("arena.regrow")]
    static void Regrow(Player player, long argument = 0)
    {
        var (arena, now) = (player.State.Arena, player.Realm.Clock.Now);
        if (arena.NextFight == 0) arena.NextFight = now + RegrowTime;
        while (arena.NextFight <= now && arena.Fights < BaseFightCount)
        {
            arena.Fights++;
            arena.NextFight += RegrowTime;
        }

        player.CancelTimer(Regrow);
        if (arena.Fights >= BaseFightCount) arena.NextFight = 0;
        else player.After(TimeSpan.FromMilliseconds(arena.NextFight - now), Regrow);
        player.Push(GAME.G_SMArenaUpdateFightCount,
            new sm_arena_update_fight_count { CurFightCount = arena.Fights, AddFightCountTime = Math.Max(0, arena.NextFight - now) });
    }

    [Command(GAME.G_CMArenaBuyFightCount, Needs = Arena)]
    static sm_arena_buy_fight_count Buy(Player player, cm_arena_buy_fight_count _)
    {
        var arena = player.State.Arena;
        if (arena.Fights >= BaseFightCount) throw player.Refuse("挑战次数已满，无需购买");
        if (arena.Bought >= PurchasesADay) throw player.Refuse("今日购买次数已用完");
        player.Pay(MoneyItems.Diamonds, FightPrice);
        arena.Bought++;
        arena.Fights++;
        Regrow(player);
        return new() { CurFightCount = arena.Fights, DayBuyCount = arena.Bought };
    }

    // ---- Rewards ----

    [Command(GAME.G_CMArenaGetTimeReward, Needs = Arena)]
    static sm_arena_getTimeReward Collect(Player player, cm_arena_getTimeReward _)
    {
        player.BookArenaCoins();
        var arena = player.State.Arena;
        long coins = arena.Coins;
        if (coins < 1) throw player.Refuse("还没有可以领取的竞技币");
        arena.Coins = 0;
        player.Give(Coin, coins);
        player.RestartArenaEarning();
        return new() { ArenaCoin = coins, CurRewardOvertime = arena.EarnsUntil - player.Realm.Clock.Now };
    }

    /// <summary>The place is paid for the nights since he was last here; then somebody from below tries his luck.</summary>
    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        player.State.Arena.Bought = 0;
        player.MailArenaNights();
        int room = player.ArenaRoom();
        if (room != NoRoom)
        {
            var rivals = player.RoomsInReach().Where(other => other > room).Select(player.Realm.HolderOf);
            rivals.Where(static rival => rival.IsInvented).MaxBy(static rival => rival.TeamPower(0))?.FightForRoom(player);
        }
        player.PushArena();
    }

    /// <summary>"arena place N" changes rooms with whoever holds that place.</summary>
    [Gm("arena place")]
    static void TakePlace(Player player, GmText text)
    {
        player.TakeRoom((int)Math.Clamp(text.Number(2), 1, Cast.Size) - 1);
        player.PushArena();
    }
}
