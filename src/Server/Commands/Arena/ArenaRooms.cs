using static Yunfan.Rules.ArenaRules;

namespace Yunfan.Server;

/// <summary>The arena's rooms: who holds them, what they earn, and the fights by which they change hands.</summary>
public static class ArenaRooms
{
    const int Dungeon = 9001, ShownAbove = 6, ShownBelow = 3, ShownToNewcomer = 5, KeptReports = 20;
    const long Minute = 60_000;

    /// <summary>Whoever stays away longer is paid for the last nights only.</summary>
    const int MostNightsPaid = 7;

    /// <summary>A room earns for so long after its coins were last collected.</summary>
    const long EarningTime = 4 * 60 * Minute;

    /// <summary>The invented players move in when somebody first looks, the strongest at the top.</summary>
    static List<long> Holders(Realm realm)
    {
        var rooms = realm.State.ArenaRooms;
        if (rooms.Count > 0) return rooms;
        rooms.AddRange(realm.Cast.Members.OrderByDescending(static member => member.TeamPower(0)).Select(static member => member.State.Id));
        return rooms;
    }

    /// <summary>From 0, or <see cref="NoRoom"/>.</summary>
    public static int ArenaRoom(this Player player) => player.Realm.State.ArenaRooms.IndexOf(player.State.Id);

    public static Player HolderOf(this Realm realm, int room) => realm.Anybody(Holders(realm)[room]);

    /// <summary>
    /// The rooms that a player sees and may fight for, the best one first. Far down, the steps between those above him are long, so that
    /// a strong newcomer soon meets his equals.
    /// </summary>
    public static List<int> RoomsInReach(this Player player)
    {
        int count = Holders(player.Realm).Count, own = player.ArenaRoom();
        if (own == NoRoom) return [.. Enumerable.Range(count - ShownToNewcomer, ShownToNewcomer)];
        int step = 1 + own / 15;
        var above = Enumerable.Range(1, ShownAbove).Select(n => own - 1 - (n - 1) * step);
        var below = Enumerable.Range(own, ShownBelow + Math.Max(0, ShownAbove - own) + 1);
        return [.. above.Concat(below).Where(room => room >= 0 && room < count).Order()];
    }

    // ---- Earnings ----

    /// <summary>Adds the whole minutes that have passed, at the speed of the room that he holds now.</summary>
    public static void BookArenaCoins(this Player player)
    {
        var arena = player.State.Arena;
        long minutes = Math.Max(0, Math.Min(player.Realm.Clock.Now, arena.EarnsUntil) - arena.BookedUntil) / Minute;
        arena.Coins += minutes * CoinsAMinute(player.ArenaRoom());
        arena.BookedUntil += minutes * Minute;
    }

    /// <summary>Pays the place that he holds now for every midnight since it was last paid.</summary>
    public static void MailArenaNights(this Player player)
    {
        var (arena, room, yesterday) = (player.State.Arena, player.ArenaRoom(), player.Realm.Clock.Today - 1);
        int nights = arena.PaidDay == 0 ? 1 : Math.Min(yesterday - arena.PaidDay, MostNightsPaid);
        arena.PaidDay = yesterday;
        if (room == NoRoom) return;
        for (int day = yesterday - nights + 1; day <= yesterday; day++) MailReward(player, room + 1, day);
    }

    /// <summary>A row names one place or "first-last".</summary>
    static void MailReward(Player player, int place, int day)
    {
        if (TableDataManager.GetAll<TablePvpReward>().Find(row => place <= int.Parse(row.rank.Split('-')[^1])) is not { } reward) return;
        string text = $"您{DateTime.UnixEpoch.AddDays(day):M月d日}守住了竞技场第{place}名，这是您的奖励。";
        player.SendMail("竞技场", "竞技场每日奖励", text, ItemList.Parse(reward.awardList));
    }

    public static void RestartArenaEarning(this Player player)
    {
        long now = player.Realm.Clock.Now;
        (player.State.Arena.BookedUntil, player.State.Arena.EarnsUntil) = (now, now + EarningTime);
    }

    // ---- Fights ----

    /// <summary>
    /// The first teams fight it out at once. The attacker must have one; a defender without one has lost. Against an invented attacker the
    /// defender gets the board: only who has had it can watch a battle again. The attacker's heroes grow stronger to match.
    /// </summary>
    public static bool FightForRoom(this Player attacker, Player defender)
    {
        bool isWatchedByDefender = attacker.IsInvented && !defender.IsInvented;
        var (watcher, foe) = isWatchedByDefender ? (defender, attacker) : (attacker, defender);
        var fight = new Fight(E_Fight_Type.FightArenaRank, Dungeon) { Rival = new(foe.State.Id, foe.Fighters()) };
        if (isWatchedByDefender)
        {
            var skills = defender.Team(0).Select(hero => HeroRules.Skills(hero.Row(), defender.LevelOf(hero)).Count(static skill => skill.IsOpen));
            int rate = skills.Sum(ChallengerRate);
            foreach (var data in fight.Rival.Heroes.Select(static hero => hero.FightData))
                (data.AttRate, data.HpRate) = (data.AttRate + rate, data.HpRate + rate);
        }
        var end = fight.Rival.Heroes.Count > 0 ? watcher.DecideFight(fight) : null;
        bool isWon = end == null || end.IsWon != isWatchedByDefender;
        var (from, to) = (attacker.ArenaRoom(), defender.ArenaRoom());
        if (isWon) attacker.TakeRoom(to);

        ArenaReport attack = new() { IsAttack = true, IsWon = isWon, RoomBefore = from }, defence = new() { IsWon = !isWon, RoomBefore = to };
        if (end != null && !watcher.IsInvented)
            watcher.KeepReplay((isWatchedByDefender ? defence : attack).Replay = watcher.NewReplayId(), end.Replay);
        Tell(attacker, defender, attack);
        Tell(defender, attacker, defence);
        if (isWon) ShowToOthers(attacker, defender);
        return isWon;
    }

    /// <summary>The two are paid for their rooms and change them. He who is put out by a newcomer gets the first free one, if there is any.</summary>
    public static void TakeRoom(this Player winner, int room)
    {
        var (rooms, loser, left) = (Holders(winner.Realm), winner.Realm.HolderOf(room), winner.ArenaRoom());
        foreach (var player in new[] { winner, loser })
        {
            player.BookArenaCoins();
            player.MailArenaNights();
        }
        rooms[room] = winner.State.Id;
        if (left != NoRoom) rooms[left] = loser.State.Id;
        else if (Room(rooms.Count) != null) rooms.Add(loser.State.Id);
        if (left == NoRoom) winner.RestartArenaEarning();
        winner.ReachPlace(Fact.ArenaPlace, room + 1);
    }

    static void Tell(Player player, Player rival, ArenaReport report)
    {
        if (player.IsInvented) return;
        (report.Rival, report.RivalPower, report.RoomAfter) = (rival.State.Id, rival.TeamPower(0), player.ArenaRoom());
        var reports = player.State.Arena.Reports;
        reports.AddLast(report, keep: KeptReports);

        player.Push(GAME.G_SMArenaAddFightRecord, new sm_arena_add_fight_record { FightRecord = player.Record(report) });
        if (report.RoomAfter == report.RoomBefore) return;
        player.Push(GAME.G_SMArenaUpdateRoomPos, new sm_arena_update_fight_roomId { FightPos = report.RoomAfter });
        player.PushArena();
        player.Push(GAME.G_SMArenaFightList, player.RoomList());
    }

    /// <summary>Other people have a list, too, in which one of these stands.</summary>
    static void ShowToOthers(params Player[] changed)
    {
        var others = changed[0].Realm.Present().Except(changed);
        foreach (var person in others.Where(person => changed.Any(player => person.State.Arena.Shown.ContainsValue(player.State.Id))))
            person.Push(GAME.G_SMArenaFightList, person.RoomList());
    }

    /// <summary>Who is stronger than a list says would be challenged without a warning.</summary>
    [On(Moment.Progress)]
    static void ShowNewPower(Player player)
    {
        if (player.Reported.Contains(Fact.Power)) ShowToOthers(player);
    }

    // ---- On the wire ----

    public static void PushArena(this Player player)
    {
        player.BookArenaCoins();
        var (arena, now) = (player.State.Arena, player.Realm.Clock.Now);
        player.Push(GAME.G_SMArenaBaseInfo, new sm_arena_base_info
        {
            CurFightCount = arena.Fights, DayBuyCount = arena.Bought, CurFightPos = player.ArenaRoom(), CurArenaReward = arena.Coins,
            CurRewardOvertime = Math.Max(0, arena.EarnsUntil - now), AddFightCountTime = Math.Max(0, arena.NextFight - now),
        });
    }

    /// <summary>The client turns the list round.</summary>
    public static sm_arena_fight_list RoomList(this Player player)
    {
        var rooms = player.RoomsInReach();
        player.State.Arena.Shown = rooms.ToDictionary(static room => room, room => player.Realm.HolderOf(room).State.Id);
        return new() { FightList = { rooms.OrderDescending().Select(room => Record(player.Realm.HolderOf(room), room)) } };
    }

    static arena_room_info Record(Player holder, int room) => new()
    {
        Id = holder.State.Id, Name = holder.State.Name, Sex = holder.State.Sex, FashionId = holder.Head(),
        FightPower = holder.TeamPower(0), FightPos = room,
    };

    public static arena_fight_record Record(this Player player, ArenaReport report)
    {
        var rival = player.Realm.Anybody(report.Rival);
        return new()
        {
            Result = report.IsWon, IsAtt = report.IsAttack, LastMyFightPos = report.RoomBefore, MyFightPos = report.RoomAfter,
            Name = rival.State.Name, HeadId = rival.Head(), HeadBoxId = rival.HeadFrame(),
            FightPower = report.RivalPower, FightRecord = player.FindReplay(report.Replay),
        };
    }
}
