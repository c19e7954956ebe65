namespace Yunfan.Game;

/// <summary>A line that somebody wrote.</summary>
public class ChatInfoVo
{
    public CHANNEL channel;
    public string name = "", text = "";
}

public class ChatModel : Proxy<ChatModel>
{
    /// <summary>Somebody wrote privately, and it is not read yet.</summary>
    public bool isHavePriChatRedPoint() => false;

    /// <summary>The lines of a channel; none before the first.</summary>
    public List<ChatInfoVo> GetChatInfoByChannel(CHANNEL channel) => null;

    public static string GetChannelStrByChanel(CHANNEL channel) => channel == CHANNEL.World ? "【跨服频道】" : "";
}
