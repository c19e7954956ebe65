using visit_data = ProtocPacket.sm_visit_data.Types.visit_data;

namespace Yunfan.Server;

/// <summary>Gifts left in other cities. They cost nothing, and bring giver and host a chip of the jigsaw each.</summary>
public static class VisitGiftCommands
{
    const int KeptGifts = 40, GoldOfGift = 200, DiamondsPerNeededGift = 5;
    static readonly long coolDown = (long)TimeSpan.FromHours(4).TotalMilliseconds;

    static visit_data Record(Realm realm, VisitGiftState gift)
    {
        var other = realm.Anybody(gift.Other);
        return new()
        {
            Id = gift.Id, CharId = gift.Other, Time = gift.Time, RewardFlag = gift.IsCollected,
            NextTime = Math.Max(0, gift.Time + coolDown - realm.Clock.Now),
            Data = new()
            {
                Name = other.State.Name, HeadId = other.Head(), HeadBoxId = other.HeadFrame(),
                PlayerTitle = (uint)other.State.Tasks.Title,
            },
        };
    }

    static IEnumerable<visit_data> Records(Player player, List<VisitGiftState> gifts) => gifts.Select(gift => Record(player.Realm, gift));

    static IEnumerable<boss_reward_item> Hand(Player player, params List<(int Item, long Count)> items)
    {
        player.Give(items);
        return ItemList.Sum(items).Select(item => new boss_reward_item { ItemId = item.Item, Num = (int)item.Count });
    }

    static (int, long) AnyChip(Realm realm) => (realm.Random.Pick(JigsawCommands.Chips).ItemID, 1);

    [On(Moment.Enter), On(Moment.Return), On(Moment.NewDay)]
    static void PushGifts(Player player)
    {
        var (ties, today) = (player.TiesOf(), player.Today());
        player.Push(GAME.G_SMVisitData, new sm_visit_data
        {
            VisitRecord = { Records(player, ties.GiftsLeft) }, BeVisitRecord = { Records(player, ties.GiftsFound) },
            VisitGiftGiveTimes = (uint)today.GiftsLeft, VisitGiftCollectTimes = (uint)today.GiftsCollected,
            VisitRewardCollectFlag = (uint)today.VisitChests,
        });
    }

    public static VisitGiftState LeaveGift(this Player visitor, Player host)
    {
        var (id, now) = (++host.Realm.State.LastVisitGiftId, host.Realm.Clock.Now);
        var found = host.TiesOf().GiftsFound;
        if (!host.IsInvented) Keep(found, new() { Id = id, Other = visitor.State.Id, Time = now });
        host.Push(GAME.G_SMVisitRecord, new sm_visit_record { Record = { Records(host, found) } });
        return new() { Id = id, Other = host.State.Id, Time = now };
    }

    /// <summary>When the list is full, a collected gift goes before a waiting one.</summary>
    static void Keep(List<VisitGiftState> gifts, VisitGiftState gift)
    {
        gifts.Add(gift);
        if (gifts.Count > KeptGifts) gifts.RemoveAt(Math.Max(0, gifts.FindIndex(old => old.IsCollected)));
    }

    /// <summary>An invented neighbour leaves a gift at once.</summary>
    [Gm("visit gift")]
    static void BeVisited(Player player, GmText text) => player.Realm.Cast.Members[0].LeaveGift(player);

    [Command(GAME.G_CMVisitGiveGift, Needs = TableOpenFuncEnum.Friend)]
    static sm_visit_give_gift Give(Player player, cm_visit_give_gift request)
    {
        var (host, left, realm) = (player.Other(request.CharId), player.TiesOf().GiftsLeft, player.Realm);
        if (player.Today().GiftsLeft >= VisitRules.GiftsADay) throw player.Refuse("互助次数不足");
        if (left.Exists(gift => gift.Other == request.CharId && gift.Time + coolDown > realm.Clock.Now)) throw player.Refuse("冷却中...");
        Keep(left, player.LeaveGift(host));
        player.Today().GiftsLeft++;
        player.Report(Fact.VisitGifts);
        return new() { Record = Record(realm, left[^1]), Items = { Hand(player, AnyChip(realm), (MoneyItems.Gold, GoldOfGift)) } };
    }

    [Command(GAME.G_CMVisitGiftCollect)]
    static sm_visit_gift_collect Collect(Player player, cm_visit_gift_collect request)
    {
        int allowed = VisitRules.CollectsADay - player.Today().GiftsCollected;
        var gifts = player.TiesOf().GiftsFound.Where(gift => !gift.IsCollected && request.Ids.Contains(gift.Id)).Take(allowed).ToList();
        if (gifts.Count == 0) throw player.Refuse(allowed > 0 ? "没有能领取的礼物" : "今日可领次数已达上限");
        gifts.ForEach(gift => gift.IsCollected = true);
        player.Today().GiftsCollected += gifts.Count;
        return new() { Ids = { gifts.Select(gift => gift.Id) }, Items = { Hand(player, gifts.ConvertAll(_ => AnyChip(player.Realm))) } };
    }

    [Command(GAME.G_CMVisitRewardCollect)]
    static sm_visit_reward_collect OpenChest(Player player, cm_visit_reward_collect request)
    {
        var (today, chest) = (player.Today(), TableDataManager.GetById<TablePlayerVisitProgress>((int)request.Id, false));
        if (chest == null || today.GiftsLeft < chest.NeedNum) throw player.Refuse("送礼次数不足");
        int bit = 1 << chest.id - 1;
        if ((today.VisitChests & bit) != 0) throw player.Refuse("今天已经领取过了");
        today.VisitChests |= bit;
        return new()
        {
            Id = request.Id, VisitRewardCollectFlag = (uint)today.VisitChests,
            Items = { Hand(player, (MoneyItems.Diamonds, chest.NeedNum * DiamondsPerNeededGift)) },
        };
    }
}
