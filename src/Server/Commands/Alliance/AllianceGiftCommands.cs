namespace Yunfan.Server;

/// <summary>Gifts that the deeds of an alliance bring its members. Each waits for a day.</summary>
static class AllianceGiftCommands
{
    const long Life = TimeSpan.MillisecondsPerDay, InventedInterval = 4 * TimeSpan.MillisecondsPerHour;

    /// <summary>Invented members of this level and above tell of the harder of the two team bosses.</summary>
    const int HardBossFrom = 18;

    /// <summary>
    /// Gives a member a gift. Its description tells <paramref name="value"/>, a rank or the level of a team's boss; those of teams also
    /// the <paramref name="name"/> of who fought, and a trade's the row of TableNWTeamBossInfo that <paramref name="bossId"/> names.
    /// </summary>
    public static void GiveAllianceGift(
        this Player member, Camp_Gift_Type type, IEnumerable<(int Item, long Count)> items, int value = 0, string name = "", int bossId = 0)
    {
        if (member.IsInvented) return;
        Keep(member, items, new() { Type = type, Created = member.Realm.Clock.Now, Value = value, Name = name, BossId = bossId });
        if (member.Session != null) PushGifts(member, [type]);
    }

    static void Keep(Player member, IEnumerable<(int Item, long Count)> items, AllianceGift gift)
    {
        gift.Id = ++member.State.Alliance.LastGiftId;
        gift.Items = ItemList.Sum(items).ToDictionary();
        member.State.Alliance.Gifts.Add(gift);
    }

    static long TimeLeft(Player player, AllianceGift gift) => gift.Created + Life - player.Realm.Clock.Now;
    static IEnumerable<(int Item, long Count)> ItemsOf(AllianceGift gift) => gift.Items.Select(static item => (item.Key, item.Value));

    // ---- Lists ----

    [On(Moment.Enter), On(Moment.Return)]
    static void PushAll(Player player)
    {
        if (player.State.Alliance.Gifts.Count > 0) PushGifts(player, Enum.GetValues<Camp_Gift_Type>());
    }

    [Command(GAME.G_CMCampGiftList)]
    static void List(Player player, cm_camp_gift_list request) => PushGifts(player, request.GiftType.Where(Enum.IsDefined).Distinct());

    /// <summary>To the client a list is all gifts of one type, and an empty one no news: expired gifts leave as if they were taken.</summary>
    static void PushGifts(Player player, IEnumerable<Camp_Gift_Type> types)
    {
        var gifts = player.State.Alliance.Gifts;
        var expired = gifts.FindAll(gift => TimeLeft(player, gift) <= 0);
        if (expired.Count > 0) player.Push(GAME.G_SMCampGetGiftReward, Remove(player, expired));
        foreach (var type in types)
        {
            var records = gifts.Where(gift => gift.Type == type).Select(gift => Record(player, gift));
            player.Push(GAME.G_SMCampGiftList, new sm_camp_gift_list { GiftList = { records } });
        }
    }

    static camp_gift_info Record(Player player, AllianceGift gift) => new()
    {
        GiftId = gift.Id, GiftType = gift.Type, CreateTime = gift.Created, EndTime = TimeLeft(player, gift),
        ItemInfo = new() { Items = { ItemsOf(gift).ToCampItems() }, Names = { gift.Name }, Value = { gift.Value, gift.BossId } },
    };

    // ---- Taking ----

    [Command(GAME.G_CMCampGetGiftReward)]
    static sm_camp_get_gift_reward Take(Player player, cm_camp_get_gift_reward request)
    {
        var share = player.State.Alliance;
        var asked = request.GetRewardData.SelectMany(static group => group.GiftIds, static (group, id) => (group.GiftType, id)).ToHashSet();
        if (asked.Count == 0) return null;
        var named = share.Gifts.FindAll(gift => asked.Contains((gift.Type, gift.Id)));
        if (named.Count == 0) throw player.Refuse("礼物已领取");
        var fresh = named.FindAll(gift => TimeLeft(player, gift) > 0);
        int normal = fresh.Count(static gift => AllianceRules.NormalGifts.Contains(gift.Type));
        if (share.Today.GiftsTaken + normal > AllianceRules.NormalGiftsADay) throw player.Refuse("今日领取次数已用完");

        share.Today.GiftsTaken += normal;
        var items = ItemList.Sum(fresh.SelectMany(ItemsOf));
        player.Give(items);
        if (fresh.Count == 0) player.Notify("礼物已过期");
        var answer = Remove(player, named);
        answer.Items.Add(items.ToCampItems());
        return answer;
    }

    static sm_camp_get_gift_reward Remove(Player player, List<AllianceGift> gifts)
    {
        player.State.Alliance.Gifts.RemoveAll(gifts.Contains);
        var groups = gifts.GroupBy(static gift => gift.Type, static gift => gift.Id);
        return new()
        {
            DayGiftNum = player.State.Alliance.Today.GiftsTaken,
            GetRewardData = { groups.Select(static ids => new get_gift_data { GiftType = ids.Key, GiftIds = { ids } }) },
        };
    }

    // ---- What the teams of invented members bring home ----

    /// <summary>A new member shares in the last two fights.</summary>
    public static void Welcome(Player player) => ShareInventedGifts(player, player.Realm.Clock.Now - InventedInterval);

    [Timer("alliance gift")]
    static void ShareInventedGifts(Player player, long due)
    {
        var (realm, now) = (player.Realm, player.Realm.Clock.Now);
        Player[] invented = [.. realm.MembersOf(player.Alliance()).Where(static member => member.IsInvented)];
        for (; due <= now; due += InventedInterval)
        {
            if (due + Life <= now) continue;
            var fighter = realm.Random.Pick(invented).State;
            int boss = fighter.Level < HardBossFrom ? 1 : 2;
            // Their teams fight and trade by turns.
            var type = due / InventedInterval % 2 == 0 ? Camp_Gift_Type.GiftCampTeamBoss : Camp_Gift_Type.GiftCampTeamTrade;
            var gift = new AllianceGift { Type = type, Created = due, Name = fighter.Name, Value = boss, BossId = boss };
            Keep(player, [(AllianceRules.ContributionItem, 20), (MoneyItems.Gold, 2000 * (1 + fighter.Level / 5))], gift);
        }
        player.After(TimeSpan.FromMilliseconds(due - now), ShareInventedGifts, due);
        PushGifts(player, [Camp_Gift_Type.GiftCampTeamBoss, Camp_Gift_Type.GiftCampTeamTrade]);
    }

    /// <summary>"alliance gift [type] [count]"</summary>
    [Gm("alliance gift")]
    static void GiveSome(Player player, GmText text)
    {
        var type = (Camp_Gift_Type)text.Number(2);
        if (!Enum.IsDefined(type)) throw player.Refuse("没有这种礼物");
        int boss = TableDataManager.GetAll<TableNWTeamBossInfo>()[0].id;
        for (int i = 1; i <= Math.Max(1, text.Number(3)); i++)
            player.GiveAllianceGift(type, [(AllianceRules.ContributionItem, 50)], i, player.State.Name, boss);
    }
}
