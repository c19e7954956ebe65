namespace Yunfan.Server;

/// <summary>Donations, and the boxes that the day's donations of all members open.</summary>
static class DonationCommands
{
    static camp_donate Record(Player player, int kind) =>
        new() { DonateId = kind, DayCount = player.State.Alliance.Today.Donations.GetValueOrDefault(kind) };

    [AllianceRecord]
    static void AddDonations(Player player, sm_camp_user_info record) =>
        record.MeDonateList.Add(TableDataManager.GetAll<TableCampDonate>().Select(row => Record(player, row.id)));

    [Command(GAME.G_CMCampDonate)]
    static sm_camp_donate Donate(Player player, cm_camp_donate request)
    {
        var (alliance, today) = (player.RequireAlliance(), player.State.Alliance.Today);
        var donation = TableDataManager.GetById<TableCampDonate>(request.DonateId, false) ?? throw player.Refuse("没有这种捐献");
        int given = today.Donations.GetValueOrDefault(donation.id);
        if (given >= donation.count) throw player.Refuse("今日捐献次数已用完");
        player.Pay(donation.cost[0], donation.cost[1]);

        today.Donations[donation.id] = given + 1;
        today.FundGiven += donation.unionFund;
        player.Contribute(donation.devoteValue);
        alliance.Receive(donation, player.State.Name, player.Realm.Clock.Now);
        player.Report(Fact.Donations);
        // The client reads the fund from this alone, and looks at its boxes when the reply comes.
        foreach (var member in player.Realm.PresentMembersOf(alliance)) member.PushAllianceNews();
        return new()
        {
            DonateData = Record(player, donation.id), DayAddMoney = today.FundGiven,
            GuildLevel = alliance.Level, GuildExp = alliance.Exp, DayGuildExp = alliance.DayFund,
        };
    }

    [Command(GAME.G_CMCampGetDonateReward)]
    static sm_camp_donate_reward OpenBox(Player player, cm_camp_donate_reward request)
    {
        var (alliance, today) = (player.RequireAlliance(), player.State.Alliance.Today);
        var box = AllianceRules.Boxes.ElementAtOrDefault(request.RewardIndex) ?? throw player.Refuse("没有这个宝箱");
        int bit = 1 << request.RewardIndex;
        if ((today.Boxes & bit) != 0) throw player.Refuse("奖励已领取");
        if (alliance.DayFund < box.needDonateValue) throw player.Refuse("今日的联盟资金还不够");
        today.Boxes |= bit;
        var items = ItemList.Parse(box.gifts);
        player.Give(items);
        return new() { RewardIndex = request.RewardIndex, DayGetFlag = today.Boxes, Items = { items.ToCampItems() } };
    }
}
