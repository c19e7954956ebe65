namespace Yunfan.Server;

/// <summary>Friends and their hearts. A friendship is written down on both sides.</summary>
public static class FriendCommands
{
    const int Candidates = 6, MostApplicants = 50;

    static TableFriend Limits => TableDataManager.GetAll<TableFriend>()[0];
    internal static bool IsFull(Player player) => player.TiesOf().Friends.Count >= Limits.friendLimit;
    static int Hearts(Player player) => int.CreateSaturating(player.Count(MarketItemIds.Hearts));

    static friend_simple_info Stranger(Player other) => new()
    {
        CharId = other.State.Id, Name = other.State.Name, Level = other.State.Level, Sex = other.State.Sex, Power = other.Power(),
        HeadId = other.Head(), HeadBorder = other.HeadFrame(),
        IsOnline = other.TimeAway() == 0, OfflineTime = other.Realm.Clock.Now - other.TimeAway(),
    };

    static friend_info Friend(Player player, Player friend)
    {
        var who = Stranger(friend);
        return new()
        {
            CharId = who.CharId, Name = who.Name, Level = who.Level, Sex = who.Sex, Power = who.Power, HeadId = who.HeadId,
            HeadBorder = who.HeadBorder, IsOnline = who.IsOnline, OfflineTime = who.OfflineTime,
            ServerId = player.State.Server,      // all servers are one realm, and a client offers visits on its own only
            IsGive = player.Today().GaveHeartTo.Contains(who.CharId), HadHeart = player.TiesOf().Hearts.Contains(who.CharId),
        };
    }

    [On(Moment.Enter), On(Moment.Return), On(Moment.NewDay)]
    static void PushList(Player player) => player.Push(GAME.G_SMFriendList, List(player, new()));

    /// <summary>His friends, and those who have yet to answer him, see whether he is here, what he is called now, and his head and level.</summary>
    [On(Moment.Enter), On(Moment.Return), On(Moment.Leave)]
    public static void ShowToFriends(this Player player)
    {
        foreach (var friend in player.Friends().Where(static friend => friend.Session != null))
            friend.Push(GAME.G_SMFriendupdate, new sm_friend_update { Info = Friend(friend, player) });
        foreach (var asked in player.Realm.Players.Values.Where(static other => other.Session != null))
            if (asked.TiesOf().Applicants.Contains(player.State.Id)) player.ShowAsApplicantTo(asked);
    }

    static void ShowAsApplicantTo(this Player applicant, Player other) =>
        other.Push(GAME.G_SMFriendInviteBeUser, new sm_friend_invite_be_user { CharInfo = Stranger(applicant) });

    [Command(GAME.G_CMFriendList)]
    static sm_friend_list List(Player player, cm_friend_list request) => new()
    {
        GiveCount = player.Today().GaveHeartTo.Count, GetCount = player.Today().HeartsCollected, Heart = Hearts(player),
        Friends = { player.Friends().Select(friend => Friend(player, friend)) },
        InviteInfos = { player.TiesOf().Applicants.Select(id => Stranger(player.Realm.Anybody(id))) },
    };

    // ---- Making and dropping friends ----

    /// <summary>
    /// Without a name it offers some strangers, people too, but none whom the player has asked and who has yet to answer. People who are away
    /// stand last: the lesson has a beginner ask the first one, and promises him a quick answer.
    /// </summary>
    [Command(GAME.G_CMFriendCheckUser, Needs = TableOpenFuncEnum.Friend)]
    static sm_friend_check_user Find(Player player, cm_friend_check_user request)
    {
        var others = player.Realm.Everybody.Where(other => other != player);
        var found = request.Name != "" ? others.Where(other => other.State.Name == request.Name)
            : others.Where(other => !player.IsFriendOf(other.State.Id) && !other.TiesOf().Applicants.Contains(player.State.Id))
                .OrderBy(other => other.IsInvented).ThenBy(_ => player.Realm.Random.Next());
        return new() { InviteInfos = { found.Take(Candidates).OrderBy(IsAwayPerson).Select(Stranger) } };

        static bool IsAwayPerson(Player other) => !other.IsInvented && other.Session == null;
    }

    [Command(GAME.G_CMFriendInvitekUser, Needs = TableOpenFuncEnum.Friend)]
    static sm_friend_invite_user Invite(Player player, cm_friend_invite_user request)
    {
        if (IsFull(player)) throw player.Refuse("您的好友已满，无法添加更多好友");
        var strangers = request.CharIds.Distinct().Select(player.Other).Where(other => !player.IsFriendOf(other.State.Id)).ToList();
        if (strangers.Count == 0) throw player.Refuse("对方已经是您的好友");
        foreach (var other in strangers)
        {
            bool hasAskedToo = player.TiesOf().Applicants.Contains(other.State.Id);
            if (hasAskedToo && player.TryAccept(other)) continue;
            player.ApplyTo(other);
            Neighbours.Accept(player, other);
        }
        return new();
    }

    public static void ApplyTo(this Player applicant, Player other)
    {
        var applicants = other.TiesOf().Applicants;
        if (applicants.Contains(applicant.State.Id)) return;
        applicants.AddLast(applicant.State.Id, keep: MostApplicants);
        applicant.ShowAsApplicantTo(other);
    }

    /// <summary>Makes two players friends if both have a place, and tells them.</summary>
    public static bool TryAccept(this Player player, Player applicant)
    {
        if (player.IsFriendOf(applicant.State.Id) || IsFull(player) || IsFull(applicant)) return false;
        foreach (var (one, other) in new[] { (player, applicant), (applicant, player) })
        {
            one.TiesOf().Applicants.Remove(other.State.Id);
            one.TiesOf().Friends.Add(other.State.Id);
            if (!one.IsInvented) one.Reach(Fact.Friends, 0, one.TiesOf().Friends.Count);
            one.Push(GAME.G_SMFriendupdate, new sm_friend_update { Info = Friend(one, other) });
        }
        applicant.Settle();
        return true;
    }

    [Command(GAME.G_CMFriendAgreeUser, Needs = TableOpenFuncEnum.Friend)]
    static sm_friend_agree_user Agree(Player player, cm_friend_agree_user request)
    {
        if (IsFull(player)) throw player.Refuse("您的好友已满，无法添加更多好友");
        var (answer, applicants) = (new sm_friend_agree_user(), player.TiesOf().Applicants);
        foreach (var applicant in applicants.Intersect(request.CharIds).Select(player.Other).ToList())
        {
            if (IsFull(player)) break;
            applicants.Remove(applicant.State.Id);
            if (player.TryAccept(applicant)) answer.AgreeInfos.Add(Friend(player, applicant));
            else answer.FullFriends.Add(applicant.State.Id);
        }
        return answer;
    }

    /// <summary>Without ids it refuses all.</summary>
    [Command(GAME.G_CMFriendNotAgreeUser)]
    static sm_friend_not_agree_user Refuse(Player player, cm_friend_not_agree_user request)
    {
        var applicants = player.TiesOf().Applicants;
        var refused = applicants.FindAll(id => request.CharIds.Count == 0 || request.CharIds.Contains(id));
        applicants.RemoveAll(refused.Contains);
        return new() { CharIds = { refused } };
    }

    [Command(GAME.G_CMFriendDeleteUser)]
    static sm_friend_delete_user Drop(Player player, cm_friend_delete_user request)
    {
        if (!player.IsFriendOf(request.CharId)) throw player.Refuse("对方不是您的好友");
        var former = player.Other(request.CharId);
        foreach (var (one, other) in new[] { (player, former), (former, player) })
        {
            one.TiesOf().Friends.Remove(other.State.Id);
            one.TiesOf().Hearts.Remove(other.State.Id);
            if (one.HasLostHiredHero()) one.MissHiredHero();
        }
        var news = new sm_friend_delete_user { CharIdReq = player.State.Id, CharIdRsp = former.State.Id };
        former.Push(GAME.G_SMFriendDeleteUser, news);
        return news;
    }

    // ---- Hearts ----

    /// <summary>One heart a day to a friend, and only so many in all.</summary>
    public static bool TryGiveHeart(this Player giver, long to)
    {
        var given = giver.Today().GaveHeartTo;
        if (!giver.IsFriendOf(to) || given.Count >= Limits.giveNum || !given.Add(to)) return false;
        var friend = giver.Other(to);
        friend.TiesOf().Hearts.Add(giver.State.Id);
        friend.Push(GAME.G_SMFriendGiveHeartBeUser, new sm_friend_give_heart_be_user { CharId = giver.State.Id });
        if (!giver.IsInvented) giver.Report(Fact.HeartsGiven);
        return true;
    }

    /// <summary>Returns those who got one.</summary>
    static List<long> GiveHeartsTo(Player giver, IEnumerable<long> friends)
    {
        List<long> given = [];
        foreach (long friend in friends)
            if (giver.TryGiveHeart(friend)) given.Add(friend);
        return given;
    }

    [Command(GAME.G_CMFriendGiveHeart, Needs = TableOpenFuncEnum.Friend)]
    static sm_friend_give_heart GiveHearts(Player player, cm_friend_give_heart request)
    {
        var given = GiveHeartsTo(player, request.CharIds);
        if (given.Count == 0) throw player.Refuse("没有可以赠送爱心的好友");
        return new() { CharIds = { given }, GiveCount = player.Today().GaveHeartTo.Count };
    }

    /// <summary>Without ids it collects all. Here the count of gifts is what was given back now, not the day's total.</summary>
    [Command(GAME.G_CMFriendGetHeart, Needs = TableOpenFuncEnum.Friend)]
    static sm_friend_get_heart CollectHearts(Player player, cm_friend_get_heart request)
    {
        var (waiting, today) = (player.TiesOf().Hearts, player.Today());
        var named = waiting.Where(id => request.CharIds.Count == 0 || request.CharIds.Contains(id));
        var givers = named.Take(Limits.getNum - today.HeartsCollected).ToList();
        if (givers.Count == 0) throw player.Refuse("没有可以领取的爱心");
        waiting.ExceptWith(givers);
        today.HeartsCollected += givers.Count;
        player.Give(MarketItemIds.Hearts, givers.Count * Limits.getScore);
        int givenBack = request.IsGive ? GiveHeartsTo(player, givers).Count : 0;
        return new() { CharIds = { givers }, Heart = Hearts(player), GetCount = today.HeartsCollected, GiveCount = givenBack };
    }
}
