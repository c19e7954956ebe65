using System.Text.RegularExpressions;

namespace Yunfan.Game;

public class MainUIChatWidgetCtrlView : UIViewBase
{
    /// <summary>Stands in for the lines until there are any.</summary>
    public ButtonScaler _btnChat;
    public Node _objRedPoint;
    public ExpandTipsCircularScrollView _scrollChatLis;
}

/// <summary>What is being said, as short lines over the navigation: each new one slides in from below.</summary>
public sealed partial class MainUIChatWidgetCtrl : HudWidget<MainUIChatWidgetCtrlView>
{
    const int Shown = 10, ShownWithTag = 15, SlidingRows = 3, KeptLines = 50;
    const float SlideTime = .5f;

    readonly List<ChatInfoVo> _ChatInfoLis = [];
    readonly List<Node> _chatItemTrs = [];
    IMapDrag map;

    [GeneratedRegex("</?[^>]+>")]
    private static partial Regex Markup();

    public void Init(IMapDrag bindMapDragCtrl)
    {
        map = bindMapDragCtrl;
        view._btnChat.onClick = OpenChat;
        view._btnChat.SetBindMapDragCtrl(map);
        view._scrollChatLis.Init(Fill);
        listeners.Clear();
        listeners
            .On(EventName.EVENT_UPDATE_PRICHAT_REDPOINT, RefreshPrivate)
            .On(EventName.EVENT_WATCH_PRICHAT_INFO, RefreshPrivate)
            .On(EventName.EVENT_OPEN_FUNC, _ => RefreshPrivate())
            .On(EventName.EVENT_CHATINFO_UPDATE, OnChat);
        RefreshPrivate();
    }

    /// <summary>The lines stay for the next time.</summary>
    public void DeInit() => listeners.Clear();

    static void OpenChat() => Functions.OpenPage(TableOpenFuncEnum.Friend, nameof(ChatUI));

    void RefreshPrivate()
    {
        if (view._objRedPoint) view._objRedPoint.Active = IsOpen(TableOpenFuncEnum.Friend) && ChatModel.Instance.isHavePriChatRedPoint();
    }

    void OnChat(ChatInfoVo line)
    {
        if (line.channel == CHANNEL.Priva) RefreshPrivate();
        else if (line.channel is CHANNEL.World or CHANNEL.Country) Add(line);
    }

    // ---- Lines ----

    void Add(ChatInfoVo line)
    {
        _ChatInfoLis.Insert(0, line);
        if (_ChatInfoLis.Count > KeptLines) _ChatInfoLis.RemoveAt(KeptLines);
        foreach (var cell in _chatItemTrs) cell.KillTweens();
        _chatItemTrs.Clear();
        view._scrollChatLis.ShowList(_ChatInfoLis.Count, false);
        view._btnChat.Node.Active = false;
        // The newest takes the place of the one before it, and so on upwards.
        for (int i = 0; i < _chatItemTrs.Count && i < SlidingRows; i++)
        {
            var box = _chatItemTrs[i].Box;
            var home = box.AnchoredPosition;
            box.AnchoredPosition = home with { Y = home.Y - box.Height };
            box.SlideTo(home, SlideTime).SetOwner(_chatItemTrs[i]);
        }
    }

    void Fill(Node cell, int index)
    {
        var (line, view) = (_ChatInfoLis[index - 1], cell.View<ChatLineView>());
        view.msg.SetText(SetChatText(line.text));
        view.Name.Text = line.name + "：";
        view.channel.Text = line.channel == CHANNEL.World ? "世界" : "联盟";
        var button = cell.Get<ButtonScaler>();
        button.onClick = OpenChat;
        button.SetBindMapDragCtrl(map);
        _chatItemTrs.Add(cell);
    }

    /// <summary>Shortens a line, but cuts no picture in half.</summary>
    public static string SetChatText(string text)
    {
        var plain = Markup().Replace(EmojiText.WithoutLinks(text), "");
        if (plain.Length <= Shown) return plain;
        int most = Math.Min(plain.Length, ShownWithTag), tags = TagsIn(most), length = Shown;
        while (TagsIn(length) != tags) length++;
        if (char.IsHighSurrogate(plain[length - 1])) length++;
        return length < plain.Length ? plain[..length] + "..." : plain;

        int TagsIn(int letters) => EmojiText.Tag().Count(plain.AsSpan(0, letters));
    }
}

public class ChatLineView : UIViewBase
{
    public EmojiText msg;
    public Label Name, channel;
}
