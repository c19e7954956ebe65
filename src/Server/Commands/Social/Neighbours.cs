namespace Yunfan.Server;

/// <summary>
/// Lets the invented players seem alive to a person who is here: they chat, apply, send hearts, leave gifts and trade chips.
/// Their timers are the person's. Their whims come from the clock, so that they do not disturb the realm's chance.
/// </summary>
static class Neighbours
{
    const int ApplicationsADay = 2, VisitorsADay = 3, ChipsADay = 3;
    static readonly TimeSpan whimInterval = TimeSpan.FromMinutes(1), readingTime = TimeSpan.FromSeconds(3), tradingTime = TimeSpan.FromSeconds(5);

    /// <summary>Ends a line whose links are items: a touch tells what they are.</summary>
    const string OfItems = "$#2C77C8|equip";

    static readonly string[] worldTalk =
    [
        "今天海上风平浪静，适合出航[#1]", "面包房升级之后，赚钱速度快了不少", "有人也卡在首领岛了吗？", "同色的勇士放在一起，打起来真痛快", "先升市政厅还是先扩地？纠结",
        "五连消出来的宝石别急着用，留给首领", "刚招到[-201006#海蓝]，开心[#3]" + OfItems, "记得收海税，满了就不涨了", "求好友，每天互送爱心[#5]", "我的岛终于铺好路了，欢迎来参观",
        "多盖几座装饰，勇士真的更能打", "日常任务的宝箱别忘了领", "克制的颜色伤害高很多，换个阵容就过了", "挂了一晚上，早上收钱收到手软", "生命之树长高了，好看[#2]",
        "城貌要用的[-101025#地标基石]去哪儿找？" + OfItems, "攒了好久，终于等到[-101068#群星宝匣]" + OfItems,
    ];

    static readonly string[] allianceTalk = ["大家记得捐献哦", "大家的求助都帮过了[#1]", "今天的商船已经出发", "欢迎新来的伙伴！", "晚上一起去打首领吧", "联盟技能又升了一级"];
    static readonly string[] answers = ["你好呀[#1]", "哈哈，说得对", "我正在出海，回头聊", "有空来我的岛上逛逛", "一起加油！", "缺碎片的话，在拼图里点一下它，就能求助"];

    static Random Whim(Player player) => new((int)(player.Realm.Clock.Now / 1000 + player.State.Id));
    static List<Player> Awake(Realm realm) => [.. realm.Cast.Members.Where(member => member.TimeAway() == 0)];

    [On(Moment.Enter), On(Moment.Return)]
    static void Notice(Player player)
    {
        player.CancelTimer(Live);
        player.After(whimInterval, Live);
    }

    [Timer("neighbours")]
    static void Live(Player player, long _)
    {
        if (player.Session == null) return;
        player.After(whimInterval, Live);
        if (!player.IsOpen(TableOpenFuncEnum.Friend)) return;
        var (whim, today) = (Whim(player), player.Today());
        var neighbour = whim.Pick(Awake(player.Realm));
        if (player == player.Realm.Present().First()) Talk(neighbour, whim, player.AllianceId());

        foreach (var friend in player.Friends().Where(friend => friend.IsInvented && friend.TimeAway() == 0)) friend.TryGiveHeart(player.State.Id);
        bool wouldBeTaken = !player.IsFriendOf(neighbour.State.Id) && !FriendCommands.IsFull(player);
        if (today.Applications < ApplicationsADay && wouldBeTaken && whim.Next(3) == 0)
        {
            today.Applications++;
            neighbour.ApplyTo(player);
        }
        else if (today.Visitors < VisitorsADay && whim.Next(4) == 0)
        {
            today.Visitors++;
            neighbour.LeaveGift(player);
        }
    }

    static void Talk(Player neighbour, Random whim, int hearersAlliance)
    {
        if (hearersAlliance > 0 && neighbour.AllianceId() == hearersAlliance) neighbour.Say(CHANNEL.Country, whim.Pick(allianceTalk));
        else if (whim.Next(8) == 0) neighbour.CallFor(whim.Pick(JigsawCommands.Chips));
        else neighbour.Say(CHANNEL.World, whim.Pick(worldTalk));
    }

    // ---- Answers; each does nothing when the other one is a person ----

    static void Later(Player player, Player other, TimeSpan time, Action<Player, long> deed)
    {
        if (!other.IsInvented) return;
        player.CancelTimer(deed, other.State.Id);
        player.After(time, deed, other.State.Id);
    }

    public static void Accept(Player applicant, Player other) => Later(applicant, other, readingTime, Befriend);
    public static void Answer(Player writer, Player other) => Later(writer, other, readingTime, Reply);
    public static void TakeChip(Player giver, Player other) => Later(giver, other, tradingTime, Trade);
    public static void Help(Player caller, TableCollectFragement chip) => caller.After(tradingTime, BringChip, chip.ItemID);

    [Timer("neighbour accepts")]
    static void Befriend(Player player, long neighbour)
    {
        var other = player.Other(neighbour);
        other.TiesOf().Applicants.Remove(player.State.Id);
        other.TryAccept(player);
    }

    [Timer("neighbour replies")]
    static void Reply(Player player, long neighbour) => player.Other(neighbour).Tell(player, Whim(player).Pick(answers));

    /// <summary>
    /// He takes the chip, and offers one for it that the player lacks. When he has none to give he refuses, unless he has called for this one.
    /// </summary>
    [Timer("neighbour trades")]
    static void Trade(Player player, long neighbour)
    {
        if (player.Realm.OpenTrade(player.State.Id, neighbour) is not { } trade) return;
        var (other, missing) = (player.Other(neighbour), player.MissingChips().FindAll(chip => chip.ItemID != trade.Chip));
        bool hasOne = missing.Count > 0 && player.Today().ChipsOffered < ChipsADay;
        player.Realm.CloseTrade(trade, hasOne || other.HasCalledFor(trade.Chip) ? PUZZLE_STATE.SwapStateAgree : PUZZLE_STATE.SwapStateNoAgree);
        if (hasOne && trade.Outcome == PUZZLE_STATE.SwapStateAgree) Offer(other, player, Whim(player).Pick(missing).ItemID);
    }

    [Timer("neighbour helps")]
    static void BringChip(Player player, long chip) => Offer(Whim(player).Pick(Awake(player.Realm)), player, (int)chip);

    static void Offer(Player neighbour, Player player, int chip)
    {
        if (player.Today().ChipsOffered >= ChipsADay || player.Realm.OpenTrade(neighbour.State.Id, player.State.Id) != null) return;
        player.Today().ChipsOffered++;
        neighbour.OfferChip(player, chip);
    }
}
