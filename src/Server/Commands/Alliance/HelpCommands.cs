namespace Yunfan.Server;

/// <summary>Members ask each other for items. One helper grants a request whole, and it costs him no items.</summary>
static class HelpCommands
{
    static readonly TimeSpan untilInventedHelp = TimeSpan.FromMinutes(1);

    static HelpRequest OwnRequest(Player player) => player.Alliance()?.Requests.Find(request => request.Asker == player.State.Id);

    static me_camp_help_info OwnRecord(HelpRequest request)
    {
        int given = request.Helper == null ? 0 : request.Count;
        return new()
        {
            HelpId = request.Id, ItemId = request.Item, MaxRequestNum = request.Count,
            CurRequestNum = given, CanGetNum = given, HelpName = request.Helper ?? "",
        };
    }

    [AllianceRecord]
    static void AddOwnRequest(Player player, sm_camp_user_info record)
    {
        if (OwnRequest(player) is { } own) record.MeHelpList.Add(OwnRecord(own));
    }

    [Command(GAME.G_CMCampHelpList)]
    static sm_camp_help_list List(Player player, cm_camp_help_list request) => new()
    {
        HelpList =
        {
            from open in player.RequireAlliance().Requests
            where open.Helper == null
            let asker = player.Realm.Anybody(open.Asker)
            select new camp_help_info
            {
                RequestId = open.Id, ItemId = open.Item, MaxRequestNum = open.Count, CharId = open.Asker, Name = asker.State.Name,
                OffcialId = asker.Office(), Vip = asker.State.VipLevel,
                HeadId = asker.Head(), HeadBoxid = asker.HeadFrame(),
            },
        },
    };

    /// <summary>Whoever has changed the list asks for it himself.</summary>
    static void ShowListToOthers(Player player)
    {
        foreach (var member in player.Realm.PresentMembersOf(player.Alliance()).Where(member => member != player)) member.PushCallsForHelp();
    }

    public static void PushCallsForHelp(this Player member) => member.Push(GAME.G_SMCampHelpList, List(member, new()));

    // ---- Asking ----

    public static HelpRequest OpenRequest(this Realm realm, AllianceState alliance, long asker, TableCampSupport wish)
    {
        int count = (int)AllianceRules.HelpAmount(wish, alliance.Members[asker].Office);
        var request = new HelpRequest { Id = ++realm.State.LastHelpRequestId, Asker = asker, Item = wish.itemsId, Count = count };
        alliance.Requests.Add(request);
        return request;
    }

    [Command(GAME.G_CMCampRequestHelp)]
    static sm_camp_request_help Ask(Player player, cm_camp_request_help request)
    {
        var (alliance, today) = (player.RequireAlliance(), player.State.Alliance.Today);
        var wish = TableDataManager.GetById<TableCampSupport>(request.RequestItem, false) ?? throw player.Refuse("不能求助这件物品");
        if (OwnRequest(player) != null) throw player.Refuse("上一次求助还没有结束");
        if (today.HelpsAsked >= TableUnionConfig.DayRequestHelpCount) throw player.Refuse("今日求助次数已用完");
        today.HelpsAsked++;
        var own = player.Realm.OpenRequest(alliance, player.State.Id, wish);
        player.After(untilInventedHelp, GetInventedHelp, own.Id);
        ShowListToOthers(player);
        return new() { HelpInfo = OwnRecord(own), DayBeHelpCount = today.HelpsAsked };
    }

    /// <summary>A request that is taken back does not count for the day.</summary>
    [Command(GAME.G_CMCampCancleHelp)]
    static sm_camp_cancle_help Cancel(Player player, cm_camp_cancle_help request)
    {
        if (OwnRequest(player) is not { Helper: null } own) throw player.Refuse("没有可以取消的求助");
        player.Alliance().Requests.Remove(own);
        player.CancelTimer(GetInventedHelp, own.Id);
        ShowListToOthers(player);
        var today = player.State.Alliance.Today;
        today.HelpsAsked = Math.Max(0, today.HelpsAsked - 1);
        return new() { DayBeHelpCount = today.HelpsAsked };
    }

    [Command(GAME.G_CMCampGetHelpReward)]
    static sm_camp_help_get_reward Collect(Player player, cm_camp_help_get_reward request)
    {
        var own = OwnRequest(player);
        if (own?.Helper == null || own.Id != request.HelpId) throw player.Refuse("没有可以领取的物品");
        player.Alliance().Requests.Remove(own);
        player.Give(own.Item, own.Count);
        return new() { Items = { new camp_item { ItemId = own.Item, Num = own.Count } } };
    }

    // ---- Helping ----

    [Command(GAME.G_CMCampHelpUser)]
    static sm_camp_help_user Help(Player player, cm_camp_help_user request)
    {
        var today = player.State.Alliance.Today;
        var open = player.RequireAlliance().Requests.Find(other => other.Id == request.HelpId);
        if (open is not { Helper: null })
        {
            player.PushAlliance();      // his client has counted this help
            throw player.Refuse("这条求助已经结束了");
        }
        if (open.Asker == player.State.Id) throw player.Refuse("不能帮助自己");
        int paidHelps = today.HelpsGiven - TableUnionConfig.DaySupportFreeCount;
        if (paidHelps >= TableUnionConfig.DaySupportGoldCount) throw player.Refuse("今日帮助次数已用完");
        if (paidHelps >= 0) player.Pay(MoneyItems.Diamonds, TableUnionConfig.DaySupportGoldCost);

        today.HelpsGiven++;
        player.Contribute(TableUnionConfig.DaySupportGet);
        player.Report(Fact.HelpGiven);
        Grant(open, player);
        return new() { HelpId = open.Id, CurRequestNum = open.Count, DayHelpCount = today.HelpsGiven };
    }

    [Timer("alliance help")]
    static void GetInventedHelp(Player player, long requestId)
    {
        if (OwnRequest(player) is not { Helper: null } own || own.Id != requestId) return;
        Player[] invented = [.. player.Realm.MembersOf(player.Alliance()).Where(static member => member.IsInvented)];
        var helper = player.Realm.Random.Pick(invented);
        helper.Membership().Credit(TableUnionConfig.DaySupportGet);
        Grant(own, helper);
    }

    static void Grant(HelpRequest request, Player helper)
    {
        request.Helper = helper.State.Name;
        var asker = helper.Realm.Anybody(request.Asker);
        if (asker.IsInvented) asker.Alliance().Requests.Remove(request);
        // The client takes the helper's name only with a request that is new to it, so it is made to forget the old one first.
        asker.Push(GAME.G_SMCampCancleHelp, new sm_camp_cancle_help { DayBeHelpCount = asker.State.Alliance.Today.HelpsAsked });
        asker.Push(GAME.G_SMCampUpdataHelpInfo, new sm_camp_update_help_info { ItemInfo = OwnRecord(request) });
        ShowListToOthers(helper);
    }

    /// <summary>Helping is paid at once, in contribution; there is no task for it.</summary>
    [Command(GAME.G_CMCampGetHelpTaskReward)]
    static void CollectTask(Player player, cm_camp_get_help_task_reward request) => throw player.Refuse("没有可以领取的奖励");
}
