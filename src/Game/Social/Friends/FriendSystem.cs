namespace Yunfan.Game;

/// <summary>Finds, asks, accepts and drops friends, and gives and collects their hearts.</summary>
public class FriendSystem : Proxy<FriendSystem>
{
    static FriendModel Model => FriendModel.Instance;

    public override int GetPoint(object about = null) => Model.friendSimples.Count > 0 || Model.friends.Exists(friend => friend.hadHeart) ? 1 : -1;

    public override void OnInit()
    {
        Handle<sm_friend_list>(GAME.G_SMFriendList, OnList, "好友列表");
        Handle<sm_friend_check_user>(GAME.G_SMFriendCheckUser, OnFound, "查找返回");
        Handle<sm_friend_invite_user>(GAME.G_SMFriendInvitekUser, _ => Raise(EventName.EVENT_FRIEND_INVITE_LIST), "请求添加好友返回");
        Handle<sm_friend_invite_be_user>(GAME.G_SMFriendInviteBeUser, OnAsked, "被邀请人接收邀请信息");
        Handle<sm_friend_agree_user>(GAME.G_SMFriendAgreeUser, OnAccepted, "同意添加好友返回");
        Handle<sm_friend_not_agree_user>(GAME.G_SMFriendNotAgreeUser, OnRefused, "不同意添加好友返回");
        Handle<sm_friend_delete_user>(GAME.G_SMFriendDeleteUser, OnDeleted, "删除好友返回");
        Handle<sm_friend_update>(GAME.G_SMFriendupdate, OnFriend, "更新单条好友数据");
        Handle<sm_friend_give_heart>(GAME.G_SMFriendGiveHeart, OnHeartsGiven, "请求发放红心返回");
        Handle<sm_friend_give_heart_be_user>(GAME.G_SMFriendGiveHeartBeUser, OnHeartCame, "被好友赠送红心");
        Handle<sm_friend_get_heart>(GAME.G_SMFriendGetHeart, OnHeartsCollected, "请求领取红心返回");
        Handle<sm_friend_update_heart>(GAME.G_SMFriendupdateHeart, OnBalance, "更新红心值");
    }

    // ---- Requests ----

    public void SendFriendList() => Send(GAME.G_CMFriendList, new cm_friend_list());

    /// <summary>An empty name asks for some players to choose from.</summary>
    public void SendFriendCheckUser(string name) => Send(GAME.G_CMFriendCheckUser, new cm_friend_check_user { Name = name });

    public void SendFriendInviteUser(params IReadOnlyList<long> ids)
    {
        Model.chardIdLis.UnionWith(ids);
        foreach (var candidate in Model.inviteFriendSimples) candidate.bIsApply |= ids.Contains(candidate.charId);
        Send(GAME.G_CMFriendInvitekUser, new cm_friend_invite_user { CharIds = { ids } });
    }

    /// <summary>Applies to one player if there is a place for him, and says whether there was.</summary>
    public bool TryInvite(long id)
    {
        if (Model.CheckFriendNumFull()) return false;
        SendFriendInviteUser(id);
        return true;
    }

    public void SendFriendAgreeUser(params IEnumerable<long> ids) => Send(GAME.G_CMFriendAgreeUser, new cm_friend_agree_user { CharIds = { ids } });

    /// <summary>Without ids it refuses all.</summary>
    public void SendFriendNotAgreeUser(params IEnumerable<long> ids) =>
        Send(GAME.G_CMFriendNotAgreeUser, new cm_friend_not_agree_user { CharIds = { ids } });

    public void SendFriendDeleteUser(long id) => Send(GAME.G_CMFriendDeleteUser, new cm_friend_delete_user { CharId = id });

    /// <summary>Gives to as many of these as the day still allows.</summary>
    public void SendFriendGiveHeart(params IEnumerable<long> ids)
    {
        if (Model.GivesLeft < 1) TipsUIManager.Instance.Show("今日赠送已达上限");
        else Send(GAME.G_CMFriendGiveHeart, new cm_friend_give_heart { CharIds = { ids.Take(Model.GivesLeft) } });
    }

    /// <summary>Collects from as many of these as the day still allows, and gives them a heart back.</summary>
    public void SendFriendGetHeart(params IEnumerable<long> ids)
    {
        var givers = Friends(ids).Where(static friend => friend.hadHeart).Take(Model.CollectsLeft).ToList();
        if (Model.CollectsLeft < 1) TipsUIManager.Instance.Show("今日领取已达上限");
        else if (givers.Count > 0)
            Send(GAME.G_CMFriendGetHeart, new cm_friend_get_heart { IsGive = true, CharIds = { givers.Select(static friend => friend.charId) } });
        // At once: the next tap may come before the answer.
        givers.ForEach(static friend => friend.hadHeart = false);
    }

    // ---- Friends ----

    static void Raise(EventId news)
    {
        EventManager.TriggerEvent(news);
        EventManager.TriggerEvent(EventName.EVENT_FRIEND_REDPOINT_UPDATE);
    }

    static void OnList(sm_friend_list msg)
    {
        Model.friends.Clear();
        Model.friendSimples.Clear();
        (Model.GiveCount, Model.GetCount, Model.Heart) = (msg.GiveCount, msg.GetCount, msg.Heart);
        foreach (var friend in msg.Friends) Model.AddFriend(FriendInfoVo.Of(friend));
        foreach (var applicant in msg.InviteInfos) Model.AddFriendSimple(FriendInfoVo.Of(applicant));
        Model.StartSendTimer();
        Raise(EventName.EVENT_FRIEND_LIST);
    }

    static void OnFound(sm_friend_check_user msg)
    {
        if (msg.InviteInfos.Count == 0)
        {
            TipsUIManager.Instance.Show("玩家角色不存在");
            return;
        }
        Model.inviteFriendSimples.Clear();
        Model.inviteFriendSimples.AddRange(msg.InviteInfos.DistinctBy(info => info.CharId).Select(FriendInfoVo.Of));
        EventManager.TriggerEvent(EventName.EVENT_FRIEND_CHECK_USER);
    }

    static void OnAsked(sm_friend_invite_be_user msg)
    {
        if (msg.CharInfo != null) Model.AddFriendSimple(FriendInfoVo.Of(msg.CharInfo));
        Raise(EventName.EVENT_INVITE_BeUser);
    }

    static void OnAccepted(sm_friend_agree_user msg)
    {
        foreach (var friend in msg.AgreeInfos) Model.AddFriend(FriendInfoVo.Of(friend));
        foreach (long id in msg.FullFriends) Model.RemoveFriendSimple(id);
        if (msg.FullFriends.Count > 0) TipsUIManager.Instance.Show("对方好友已满，添加好友失败");
        Raise(EventName.EVENT_AGREE_FRIEND_USER);
    }

    static void OnRefused(sm_friend_not_agree_user msg)
    {
        foreach (long id in msg.CharIds) Model.RemoveFriendSimple(id);
        Raise(EventName.EVENT_NOT_AGREE_FRIEND_USER);
    }

    static void OnDeleted(sm_friend_delete_user msg)
    {
        bool isOwnWish = msg.CharIdReq == UserDataModel.Instance.UID;
        long former = isOwnWish ? msg.CharIdRsp : msg.CharIdReq;
        Model.DeleteFriendByCharId(former);
        Model.chardIdLis.Remove(former);
        if (isOwnWish) TipsUIManager.Instance.ShowWordsById("40400101");
        Raise(EventName.EVENT_FRIEND_DELETE);
    }

    static void OnFriend(sm_friend_update msg)
    {
        if (msg.Info == null) return;
        Model.AddFriend(FriendInfoVo.Of(msg.Info));
        Model.RemoveFriendinviteSimple(msg.Info.CharId);
        Raise(EventName.EVENT_FRIEND_INFO);
    }

    // ---- Hearts ----

    static IEnumerable<FriendInfoVo> Friends(IEnumerable<long> ids) => ids.Select(Model.GetFriendByCharId).Where(friend => friend != null);

    static void OnHeartsGiven(sm_friend_give_heart msg)
    {
        Model.GiveCount = msg.GiveCount;
        foreach (var friend in Friends(msg.CharIds)) friend.isGive = true;
        TipsUIManager.Instance.ShowWordsById("40400103");
        Raise(EventName.EVENT_FRIEND_GIVE_HEART);
    }

    static void OnHeartCame(sm_friend_give_heart_be_user msg)
    {
        Model.GetFriendByCharId(msg.CharId)?.hadHeart = true;
        Raise(EventName.EVENT_GiveHeartBeUser);
    }

    static void OnHeartsCollected(sm_friend_get_heart msg)
    {
        (Model.Heart, Model.GetCount) = (msg.Heart, msg.GetCount);
        Model.GiveCount += msg.GiveCount;      // here it is what was given back, not the day's total
        var givers = Friends(msg.CharIds).ToList();
        givers.ForEach(static friend => friend.hadHeart = false);
        // The day may have fewer hearts left to give than were collected: the server goes by the same order.
        foreach (var friend in givers.Where(static friend => !friend.isGive).Take(msg.GiveCount)) friend.isGive = true;
        if (msg.CharIds.Count > 0) TipsUIManager.Instance.Show($"获得友情红心x{msg.CharIds.Count * FriendModel.FriendTable.getScore}");
        Raise(EventName.EVENT_FRIEND_GET_HERAT);
    }

    static void OnBalance(sm_friend_update_heart msg)
    {
        Model.Heart = msg.HeartValue;
        EventManager.TriggerEvent(EventName.EVENT_FRIEND_UPDATEHEART);
    }
}
