namespace Yunfan.Game;

/// <summary>All lines of the world channel, one below the other; the newest is always in sight.</summary>
public sealed class MainUIChatCtrl : HudWidget
{
    /// <summary>The line that all others are copies of.</summary>
    public Node chatMsgItem;
    public ScrollRect scrollView;

    protected override void OnCreated() => listeners.On(EventName.EVENT_CHATINFO_UPDATE, Add);

    void Add(ChatInfoVo line)
    {
        if (line.channel != CHANNEL.World) return;
        var node = chatMsgItem.Copy(scrollView.Content.Node);
        node.Active = true;
        node.Get<EmojiText>().SetText($"{ChatModel.GetChannelStrByChanel(line.channel)}{line.name}: {line.text}");
        scrollView.Content.Node.Get<Flow>().Arrange();
        scrollView.VerticalNormalizedPosition = 0;
    }
}
