namespace Yunfan.Game;

/// <summary>Sends and receives lines. What the player writes is shown when the server sends it back.</summary>
public class ChatSystem : Proxy<ChatSystem>
{
    /// <summary>Whose conversation opens when its history comes. The chat page asks for others, too, and may be left by then.</summary>
    long wanted;

    static ChatModel Model => ChatModel.Instance;

    public override void OnReset() => wanted = 0;

    public override void OnInit()
    {
        Handle<sm_chat_info>(GAME.G_SMChatInfo, OnLine, "广播聊天");
        Handle<sm_chat_read_history_channel>(GAME.G_SMChatReadHistoryChannl, OnHistory, "推送公共聊天数据");
        Handle<sm_chat_read_history_private>(GAME.G_SMChatReadHistoryPrivate, OnPrivateHistory, "私聊数据返回");
    }

    /// <summary>The id is the partner's for a private line, else the player's own.</summary>
    public void SendChatInfoMsg(long useId, CHANNEL channel, string content) =>
        Send(GAME.G_CMChatInfo, new cm_chat_info { CharId = useId, ChannelType = channel, Text = content });

    public void RequestPriChatInfo(long charid) => Send(GAME.G_CMChatReadHistoryPrivate, new cm_chat_read_history_private { CharId = charid });

    /// <summary>The server takes a conversation as read when its history is asked for.</summary>
    public void MarkRead(long partner)
    {
        if (Model.MarkRead(partner) && Model.ids.Contains(partner)) RequestPriChatInfo(partner);
    }

    /// <summary>Leads to the conversation with somebody, as soon as its history is there.</summary>
    public void StartPrivateChat(FriendInfoVo partner)
    {
        Model.AddToChatPrivate(partner);
        wanted = partner.charId;
        if (Model.ids.Contains(wanted)) ShowConversation(wanted);
        else RequestPriChatInfo(wanted);
    }

    static void ShowConversation(long partner)
    {
        // A late answer must not pull the player out of a battle.
        if (GameStageManager.CheckStage(EGameState.MatchThree)) return;
        if (!UIManager.Instance.isOpenPage(nameof(ChatUI))) GameStageManager.ChangeStage(EGameState.MainCity);
        UIManager.Instance.OpenPage(nameof(ChatUI), ChatUI.PrivateTab, partner);
    }

    static void OnLine(sm_chat_info msg)
    {
        var line = new ChatInfoVo(msg);
        Model.AddChatInfo(line);
        if (line.channel == CHANNEL.Roll) UIManager.Instance.OpenPage(nameof(NoticeUI), ChatInfoVo.RollInfoFormat(line.text));
        EventManager.TriggerEvent(EventName.EVENT_CHATINFO_UPDATE, line);
    }

    static void OnHistory(sm_chat_read_history_channel msg)
    {
        Model.ClearChatInfo();
        foreach (var line in msg.ChatInfo) Model.AddChatInfo(new(line));
        // After a cut connection it may name one whose missed lines the player is reading.
        foreach (var writer in msg.NoReadInfos.Where(static writer => !Model.ids.Contains(writer.CharId)))
            Model.AddNoReadPersonLis(new() { charId = writer.CharId, headId = writer.HeadId, name = writer.Name });
        EventManager.TriggerEvent(EventName.EVENT_CHAT_HISTORY);
    }

    void OnPrivateHistory(sm_chat_read_history_private msg)
    {
        if (!Model.ids.Add(msg.CharId)) return;      // it was only reported as read
        Model.ClearConversation(msg.CharId);      // the history also holds the lines that have come already
        foreach (var line in msg.ChatInfo) Model.AddChatInfo(new(line));
        if (msg.CharId == wanted || UIManager.Instance.isOpenPage(nameof(ChatUI))) ShowConversation(msg.CharId);
        EventManager.TriggerEvent(EventName.EVENT_UPDATE_PRICHAT_REDPOINT);
    }
}
