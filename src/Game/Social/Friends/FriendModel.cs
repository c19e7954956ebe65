namespace Yunfan.Game;

/// <summary>The player's friends, those who want to be, those whom he might ask, and the hearts of the day.</summary>
public class FriendModel : Proxy<FriendModel>
{
    const float SendTimeLimit = 900;

    double listedAt = double.NegativeInfinity;

    /// <summary>Friends, applications, and the candidates of the last search.</summary>
    public readonly List<FriendInfoVo> friends = [], friendSimples = [], inviteFriendSimples = [];

    /// <summary>Those to whom the player has applied.</summary>
    public readonly HashSet<long> chardIdLis = [];

    /// <summary>Hearts given and collected today, and all that the player has.</summary>
    public int GiveCount, GetCount, Heart;

    /// <summary>The player does not want to be offered the pop-up that adds a friend again.</summary>
    public bool FriendAddPopUINoPop;

    /// <summary>Pictures of players, by their id, as far as they are loaded.</summary>
    public readonly Dictionary<long, Texture> _PersonHeadsDic = [];

    public static TableFriend FriendTable => TableDataManager.GetAll<TableFriend>()[0];
    public int GivesLeft => FriendTable.giveNum - GiveCount;
    public int CollectsLeft => FriendTable.getNum - GetCount;
    public int FreePlaces => FriendTable.friendLimit - friends.Count;

    /// <summary>The list is old enough to be asked for again.</summary>
    public bool bIsSend => Clock.RealNow - listedAt >= SendTimeLimit;

    public void StartSendTimer() => listedAt = Clock.RealNow;

    public override void OnReset()
    {
        FriendAddPopUINoPop = false;
        friends.Clear();
        friendSimples.Clear();
        inviteFriendSimples.Clear();
        chardIdLis.Clear();
        (GiveCount, GetCount, Heart, listedAt) = (0, 0, 0, double.NegativeInfinity);
    }

    public void AddFriend(FriendInfoVo friend)
    {
        if (friend.IsSelf) return;
        RemoveFriendSimple(friend.charId);
        int place = friends.FindIndex(known => known.charId == friend.charId);
        if (place < 0) friends.Add(friend);
        else friends[place] = friend;
    }

    public void AddFriendSimple(FriendInfoVo applicant)
    {
        int place = friendSimples.FindIndex(known => known.charId == applicant.charId);
        if (place < 0) friendSimples.Add(applicant);
        else friendSimples[place] = applicant;
    }

    public void DeleteFriendByCharId(long id) => friends.RemoveAll(friend => friend.charId == id);
    public void RemoveFriendSimple(long id) => friendSimples.RemoveAll(applicant => applicant.charId == id);
    public void RemoveFriendinviteSimple(long id) => inviteFriendSimples.RemoveAll(candidate => candidate.charId == id);

    /// <summary>Null for somebody who is no friend.</summary>
    public FriendInfoVo GetFriendByCharId(long id) => friends.Find(friend => friend.charId == id);
    public bool IsHaveFriend(long id) => GetFriendByCharId(id) != null;
    public List<FriendInfoVo> GetHadHeartByFriends() => friends.FindAll(friend => friend.hadHeart);
    public List<long> GetGiveHeartByFriends() => [.. friends.Where(friend => !friend.isGive).Select(friend => friend.charId)];

    /// <summary>A friend's heart can be collected.</summary>
    public bool GetHeardTabRedPointType() => CollectsLeft > 0 && friends.Exists(friend => friend.hadHeart);

    /// <summary>Says so when there is no place for another friend.</summary>
    public bool CheckFriendNumFull(int coming = 0)
    {
        if (FreePlaces > coming) return false;
        TipsUIManager.Instance.Show("您的好友已满，无法添加更多好友");
        return true;
    }
}
