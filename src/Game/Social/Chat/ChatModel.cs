namespace Yunfan.Game;

/// <summary>All lines since the login, newest first: by channel, and private ones by partner.</summary>
public class ChatModel : Proxy<ChatModel>
{
    /// <summary>Of each channel and each conversation; the oldest go.</summary>
    const int KeptLines = 1000;

    readonly Dictionary<CHANNEL, List<ChatInfoVo>> chatInfoVos = [];
    readonly Dictionary<long, List<ChatInfoVo>> privateChatList = [];
    readonly HashSet<long> _NoReadPersonLis = [];

    /// <summary>The partners of private conversations, the latest first.</summary>
    public readonly List<FriendInfoVo> ChatPrivateList = [];

    /// <summary>The partners whose history has come.</summary>
    public readonly HashSet<long> ids = [];

    public override void OnReset()
    {
        ClearChatInfo();
        privateChatList.Clear();
        _NoReadPersonLis.Clear();
        ChatPrivateList.Clear();
        ids.Clear();
    }

    // ---- Lines ----

    public void ClearChatInfo() => chatInfoVos.Clear();
    public void ClearConversation(long charId) => privateChatList.Remove(charId);

    public void AddChatInfo(ChatInfoVo line)
    {
        if (line.channel != CHANNEL.Priva) File(chatInfoVos, line.channel, line);
        else if (line.PartnerId != 0) File(privateChatList, line.PartnerId, line);
        if (line.channel != CHANNEL.Priva || line.senderid != UserDataModel.Instance.UID) return;
        AddNoReadPersonLis(line.Speaker);
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_PRICHAT_REDPOINT);
    }

    /// <summary>Of two lines of the same second, the one that came later is the newer.</summary>
    static void File<TKey>(Dictionary<TKey, List<ChatInfoVo>> lists, TKey key, ChatInfoVo line)
    {
        if (!lists.TryGetValue(key, out var lines)) lists[key] = lines = [];
        lines.Insert(lines.TakeWhile(other => other.timeChuo > line.timeChuo).Count(), line);
        if (lines.Count > KeptLines) lines.RemoveAt(KeptLines);
    }

    /// <summary>Null before the channel's first line.</summary>
    public List<ChatInfoVo> GetChatInfoByChannel(CHANNEL channel) => chatInfoVos.GetValueOrDefault(channel);
    public List<ChatInfoVo> GetPrivateChatListByCharId(long charId) => privateChatList.GetValueOrDefault(charId);

    public bool CheckNewChatInfo() => chatInfoVos.Values.Any(lines => lines.Exists(line => !line.IsRead));
    public bool CheckFriendChatList(FriendInfoVo partner) => GetPrivateChatListByCharId(partner.charId)?.Exists(line => !line.IsRead) ?? false;

    public static string GetChannelStrByChanel(CHANNEL channel) => channel == CHANNEL.World ? "【跨服频道】" : "";

    // ---- Partners ----

    public void AddToChatPrivate(FriendInfoVo partner)
    {
        if (partner.IsSelf || partner.charId == 0) return;
        RemoveChatPrivateByCharId(partner.charId);
        ChatPrivateList.Insert(0, partner);
    }

    public void RemoveChatPrivateByCharId(long charId) => ChatPrivateList.RemoveAll(partner => partner.charId == charId);

    public void AddNoReadPersonLis(FriendInfoVo partner)
    {
        AddToChatPrivate(partner);
        _NoReadPersonLis.Add(partner.charId);
    }

    /// <summary>False when it was read already.</summary>
    public bool MarkRead(long charId)
    {
        if (!_NoReadPersonLis.Remove(charId)) return false;
        EventManager.TriggerEvent(EventName.EVENT_WATCH_PRICHAT_INFO);
        return true;
    }

    /// <summary>Somebody wrote privately, and it is not read yet.</summary>
    public bool isHavePriChatRedPoint() => _NoReadPersonLis.Count > 0;
    public int isHavePriChatRedPointNum() => _NoReadPersonLis.Count;
    public bool IsHavePersonPriChatRedPoint(long charId) => _NoReadPersonLis.Contains(charId);
    public bool HasPrivateChatList() => _NoReadPersonLis.Any(FriendModel.Instance.IsHaveFriend);
}
