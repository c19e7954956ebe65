namespace Yunfan.Game;

/// <summary>Another player in a list: a friend, an applicant, a candidate or the partner of a conversation.</summary>
public class FriendInfoVo
{
    public long charId, power;
    public int headId, headBorder, level, sex, serverId;
    public string name = "";
    public bool isOnline;
    /// <summary>When he left, in seconds.</summary>
    public long offlineTime;
    /// <summary>He got the player's heart today; his own heart waits to be collected.</summary>
    public bool isGive, hadHeart;
    /// <summary>The player has applied to this candidate since the search found him.</summary>
    public bool bIsApply;

    public bool IsSelf => charId == UserDataModel.Instance.UID;

    public static FriendInfoVo Of(friend_simple_info info) => new()
    {
        charId = info.CharId, name = info.Name, headId = info.HeadId, headBorder = info.HeadBorder, power = info.Power, level = info.Level,
        isOnline = info.IsOnline, offlineTime = info.OfflineTime / 1000, sex = info.Sex,
    };

    public static FriendInfoVo Of(friend_info info) => new()
    {
        charId = info.CharId, name = info.Name, headId = info.HeadId, headBorder = info.HeadBorder, power = info.Power, level = info.Level,
        isOnline = info.IsOnline, offlineTime = info.OfflineTime / 1000, isGive = info.IsGive, hadHeart = info.HadHeart, serverId = info.ServerId,
    };
}
