namespace Yunfan.Game;

public class ChatUIView : UIViewBase
{
    public ButtonScaler btn_Close, btnSend, btnFace, btnChip;
    public TabSelection tabs;
    public TextInput lbMsg;
    public ExpandTipsCircularScrollView scrollWin, scrollSystemWin, scrollUnion, scrollPrivateWin, scrollPrivateGroup, scrollEmoji,
        chipItemsScrollist;
    public Node bgPrivateChat, inputParent, emojiParent, chipParent, objEmpty;
    public Label textEmpty;
}

/// <summary>The chat: world, system, private and alliance. It takes the tab to open, and for the private one a partner's id.</summary>
public class ChatUI : UIPageRelateView<ChatUIView>
{
    public const int PrivateTab = 2, AllianceTab = 3;
    const int MostLines = 100, Emojis = 20;
    static readonly CHANNEL[] channels = [CHANNEL.World, CHANNEL.System, CHANNEL.Priva, CHANNEL.Country];

    CHANNEL curChannel;
    FriendInfoVo curSelectChatPrivate;
    /// <summary>The lines of the shown list, the oldest first.</summary>
    List<ChatInfoVo> lines = [];

    static ChatModel Model => ChatModel.Instance;
    static List<FriendInfoVo> Partners => Model.ChatPrivateList;
    ExpandTipsCircularScrollView[] Lists => [view.scrollWin, view.scrollSystemWin, view.scrollPrivateWin, view.scrollUnion];
    ExpandTipsCircularScrollView ShownList => Lists[Array.IndexOf(channels, curChannel)];

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.btn_Close);
        view.tabs.clickDelegate = tab =>
        {
            if (channels[tab] == curChannel) ShowPanel(null);      // who reads older lines is left there
            else SetSelect(tab);
        };
        view.btnSend.onClick = OnBtnSendClick;
        view.btnFace.onClick = () => ShowPanel(view.emojiParent.Active ? null : view.emojiParent);
        view.btnChip.onClick = () => ShowPanel(view.chipParent.Active ? null : view.chipParent);

        InitLines<CampChatItem>(view.scrollWin);
        InitLines<CampChatItem>(view.scrollUnion);
        InitLines<ChatItemCtrl>(view.scrollSystemWin);
        InitLines<PriChatItem>(view.scrollPrivateWin);
        view.scrollPrivateGroup.Init(FillPartner, OnPartnerClick, () => ShowPanel(null));
        view.scrollEmoji.Init((cell, number) => cell.GetInChildren<EmojiText>().SetText(EmojiTag(number)), (_, number) => AddEmoji(number));
        view.chipItemsScrollist.Init((cell, number) =>
            cell.View<ChatChipItem>().SetData(CollectChipModel.Chips[number - 1], curSelectChatPrivate, () => ShowPanel(null)));
    }

    void InitLines<TCell>(ExpandTipsCircularScrollView list) where TCell : ChatLineCell, new() =>
        list.Init((cell, number) => cell.View<TCell>().SetData(lines[number - 1]), null, () => ShowPanel(null));

    public override void OnShow(object[] args)
    {
        long partner = args.Arg<long>(1);
        curSelectChatPrivate = Partners.Find(p => p.charId == partner) ?? curSelectChatPrivate;
        SetSelect(args.Arg<int>(0));
        int place = Partners.FindIndex(p => p.charId == partner);
        if (place >= 0 && view.scrollPrivateGroup.GetCell(place) == null) view.scrollPrivateGroup.JumpToIndex(place);
        // A lower window takes room from the list's foot, where the newest line is.
        Listen(EventName.EVENT_SCREEN_RESIZED, () => ShowLines(ShownList, IsAtNewest(ShownList)));
        Listen(EventName.EVENT_CHATINFO_UPDATE, OnUpdateChat);
        Listen(EventName.EVENT_CHAT_HISTORY, () => UpdateScrollState(toNewest: false));
        Listen(EventName.EVENT_CHAT_CHANGE_TAG, SetSelect);
        Listen(EventName.EVENT_UPDATE_PRICHAT_REDPOINT, UpdatePriChatRedPoint);
        Listen(EventName.EVENT_CHARACTER_BAG, _ => view.chipItemsScrollist.UpdateList());      // a trade takes and brings chips
    }

    // ---- Tabs and lines ----

    /// <summary>-1 stands for the first.</summary>
    void SetSelect(int index)
    {
        index = Math.Clamp(index, 0, channels.Length - 1);
        view.tabs.SetTabIndex(index);
        curChannel = channels[index];
        ShowPanel(null);
        UpdateScrollState(toNewest: true);
    }

    void OnUpdateChat(ChatInfoVo line)
    {
        if (line.channel == curChannel) UpdateScrollState(toNewest: line.IsSelf);
    }

    /// <summary>Who reads older lines is left there; who is at the newest one follows the talk.</summary>
    void UpdateScrollState(bool toNewest)
    {
        bool isPrivate = curChannel == CHANNEL.Priva;
        view.bgPrivateChat.Active = view.btnChip.Node.Active = isPrivate;
        view.inputParent.Active = curChannel != CHANNEL.System;
        var list = ShownList;
        foreach (var each in Lists) each.Node.Active = each == list;
        toNewest |= IsAtNewest(list);

        var newestFirst = (isPrivate ? UpdatePrivateChat() : Model.GetChatInfoByChannel(curChannel)) ?? [];
        lines = [.. newestFirst.Take(curChannel == CHANNEL.System ? int.MaxValue : MostLines).Reverse()];
        ShowLines(list, toNewest);
        view.objEmpty.Active = lines.Count == 0;
        view.objEmpty.Box.AnchoredPosition = new(isPrivate ? view.scrollPrivateWin.Box.AnchoredPosition.X : 0, 0);
        view.textEmpty.Text = WhySilent;
        UpdatePriChatRedPoint();
    }

    static bool IsAtNewest(ExpandTipsCircularScrollView list) => list.GetCount() == 0 || list.GetCell(list.GetCount() - 1) != null;

    void ShowLines(ExpandTipsCircularScrollView list, bool toNewest)
    {
        list.ShowList(lines.Count, false);
        if (toNewest) list.JumpToBottom();
        list.UpdateCheck();      // at once: the next line may come in this very frame
    }

    string WhySilent => curChannel switch
    {
        CHANNEL.System => "还没有通告",
        CHANNEL.Priva when curSelectChatPrivate == null => "找一位好友聊聊吧",
        CHANNEL.Country when CampModel.Instance.pSelfCampID < 1 => "加入联盟后就能和盟友聊天",
        _ => "还没有人说话",
    };

    // ---- Private conversations ----

    /// <summary>Shows the partners and returns the chosen one's lines; null while they are still to come.</summary>
    List<ChatInfoVo> UpdatePrivateChat()
    {
        var partner = curSelectChatPrivate = Partners.Find(p => p.charId == curSelectChatPrivate?.charId) ?? Partners.FirstOrDefault();
        view.scrollPrivateGroup.ShowList([.. Partners.Select(static each => each.charId), 0]);      // the last cell adds a partner
        if (partner == null) return null;
        ChatSystem.Instance.MarkRead(partner.charId);
        if (Model.ids.Contains(partner.charId)) return Model.GetPrivateChatListByCharId(partner.charId);
        ChatSystem.Instance.RequestPriChatInfo(partner.charId);
        return null;
    }

    void FillPartner(Node cell, int number)
    {
        var partner = Partners.ElementAtOrDefault(number - 1);
        cell.View<ChatPrivateItemCtrl>().SetData(partner, isSelected: partner?.charId == curSelectChatPrivate?.charId, () =>
        {
            ChatSystem.Instance.MarkRead(partner.charId);
            Model.RemoveChatPrivateByCharId(partner.charId);
            curSelectChatPrivate = null;
            UpdateScrollState(toNewest: true);
        });
    }

    void OnPartnerClick(Node cell, int number)
    {
        if (number > Partners.Count)
        {
            UIManager.Instance.ClosePage(ID);
            UIManager.Instance.OpenPagePreface(nameof(FriendUI));
            return;
        }
        curSelectChatPrivate = Partners[number - 1];
        UpdateScrollState(toNewest: true);
    }

    void UpdatePriChatRedPoint()
    {
        view.tabs.GetTabHelper(PrivateTab).pointRed.Active = Model.isHavePriChatRedPoint();
        if (curChannel == CHANNEL.Priva) view.scrollPrivateGroup.UpdateList();
    }

    // ---- Writing ----

    /// <summary>Shows the emojis, the chips, or with null neither.</summary>
    void ShowPanel(Node panel)
    {
        view.emojiParent.Active = panel == view.emojiParent;
        view.chipParent.Active = panel == view.chipParent;
        if (view.emojiParent.Active) SetEmojiSelect(0);
        if (view.chipParent.Active) view.chipItemsScrollist.ShowList(CollectChipModel.Chips.Count);
    }

    /// <summary>Only group 0 has emojis; any other leaves the panel empty.</summary>
    public void SetEmojiSelect(int group)
    {
        view.scrollEmoji.Node.Active = group == 0;
        if (group == 0) view.scrollEmoji.ShowList(Emojis);
    }

    /// <summary>How many emojis the line has that is being written.</summary>
    public int EmojiNumCalu() => Enumerable.Range(1, Emojis).Sum(number => view.lbMsg.Text.AsSpan().Count(EmojiTag(number)));

    static string EmojiTag(int number) => $"[#{number}]";

    void AddEmoji(int number)
    {
        string longer = view.lbMsg.Text + EmojiTag(number);
        if (longer.Length <= view.lbMsg.CharacterLimit) view.lbMsg.Text = longer;
    }

    void OnBtnSendClick()
    {
        string text = view.lbMsg.Text;
        if (text == "")
        {
            TipsUIManager.Instance.ShowWordsById("40400108");
            return;
        }
        if (curChannel == CHANNEL.Country && CampModel.Instance.pSelfCampID < 1) TipsUIManager.Instance.Show("请先加入联盟");
        else if (curChannel != CHANNEL.Priva) ChatSystem.Instance.SendChatInfoMsg(UserDataModel.Instance.UID, curChannel, text);
        else if (curSelectChatPrivate == null) TipsUIManager.Instance.ShowWordsById("40400109");
        else ChatSystem.Instance.SendChatInfoMsg(curSelectChatPrivate.charId, curChannel, text);
        ShowPanel(null);
        view.lbMsg.Text = "";
    }
}
