namespace Yunfan.Game;

/// <summary>The player whom a line is from: his head, which leads to his profile, his name and his badges.</summary>
public class ChatSpeakerView : UIViewBase
{
    public HeadCtrlNew head;
    public ButtonScaler headBtn;
    public TextStretch lbName;
    public VipInfoCtrl vipInfo;
    public Image campIcon, campOfficicalIcon;

    public virtual void SetData(ChatInfoVo line)
    {
        head.SetData(line.headFrameId, line.headId);
        headBtn.onClick = () => OtherPlayerInfoUI.Open(line.charId);
        lbName.SetText(line.name);
        vipInfo.Node.Active = line.vipLevel > 0;
        vipInfo.SetData(line.vipLevel);
        OtherPlayerCardView.ShowAlliance(campIcon, campOfficicalIcon, line.campid, line.campOfficialid);
    }
}

/// <summary>One half of a line's cell: the player's own lines stand right, all others left.</summary>
public class ChatSideView : ChatSpeakerView
{
    const float Padding = 40, Narrowest = 80;

    public EmojiText lbText;
    public Node bubble, room;
    [Optional] public ButtonScaler btnHelp;
    [Optional] public ChatChipCtrl chipArea;

    public override void SetData(ChatInfoVo line)
    {
        base.SetData(line);
        Say(line.text, roomTaken: line.isShowHelp ? btnHelp.Box.Width : 0);
    }

    /// <summary>The bubble is as large as its words need, within the room that the cell has.</summary>
    void Say(string text, float roomTaken)
    {
        lbText.SetText(text);
        lbText.Wrap = false;
        float widest = room.Box.Width - roomTaken, wanted = lbText.PreferredWidth + Padding;
        lbText.Wrap = true;
        bubble.Box.Size = new(Math.Clamp(wanted, Narrowest, widest), wanted > widest ? room.Box.Height : room.Box.Height * .7f);
    }
}

/// <summary>The cell of one line.</summary>
public abstract class ChatLineCell : UIViewBase
{
    public Label timeText;

    public virtual void SetData(ChatInfoVo line)
    {
        line.IsRead = true;
        timeText.Text = line.sendTime;
    }
}

/// <summary>A line of the system channel: news of a player, or a notice of the server.</summary>
public class ChatItemCtrl : ChatLineCell
{
    public Node speaker, notice;
    public EmojiText lbText;

    public override void SetData(ChatInfoVo line)
    {
        base.SetData(line);
        timeText.Text = $"[{line.sendTime}]";
        (speaker.Active, notice.Active) = (line.charId > 0, line.charId == 0);
        if (speaker.Active) speaker.View<ChatSpeakerView>().SetData(line);
        lbText.SetText(line.text);
    }
}

/// <summary>A line with its speaker, in a bubble.</summary>
public abstract class SpokenLineCell : ChatLineCell
{
    public Node selfMsg, otherMsg;

    protected abstract void ShowExtras(ChatSideView side, ChatInfoVo line);

    public override void SetData(ChatInfoVo line)
    {
        base.SetData(line);
        (selfMsg.Active, otherMsg.Active) = (line.IsSelf, !line.IsSelf);
        var side = (line.IsSelf ? selfMsg : otherMsg).View<ChatSideView>();
        side.SetData(line);
        ShowExtras(side, line);
    }
}

/// <summary>A line of the world or the alliance. A call for a chip has a button that leads to its speaker.</summary>
public class CampChatItem : SpokenLineCell
{
    protected override void ShowExtras(ChatSideView side, ChatInfoVo line)
    {
        timeText.Align = line.IsSelf ? TextAlign.MiddleLeft : TextAlign.MiddleRight;      // away from the head
        side.btnHelp.Node.Active = line.isShowHelp;
        side.btnHelp.onClick = () =>
        {
            if (line.IsSelf) TipsUIManager.Instance.Show("不能对自己发布的信息操作");
            else ChatSystem.Instance.StartPrivateChat(line.Speaker);
        };
    }
}

/// <summary>A private line, or the card of a trade in its place.</summary>
public class PriChatItem : SpokenLineCell
{
    protected override void ShowExtras(ChatSideView side, ChatInfoVo line)
    {
        (side.bubble.Active, side.chipArea.Node.Active) = (!line.isChipInfo, line.isChipInfo);
        if (line.isChipInfo) side.chipArea.SetData(line);
    }
}

/// <summary>A partner in the private tab's column; without one, the cell that adds one.</summary>
public class ChatPrivateItemCtrl : UIViewBase
{
    public ButtonScaler btnJian;
    public HeadCtrlNew head;
    public Label lbName;
    public Node btnAdd, infoP, imgSelect, RedPoint;

    public void SetData(FriendInfoVo partner, bool isSelected, Action remove)
    {
        (infoP.Active, btnAdd.Active) = (partner != null, partner == null);
        if (partner == null) return;
        head.SetData(partner.headBorder, partner.headId);
        lbName.Text = partner.name;
        btnJian.onClick = remove;
        imgSelect.Active = isSelected;
        RedPoint.Active = ChatModel.Instance.IsHavePersonPriChatRedPoint(partner.charId);
    }
}

/// <summary>Answers taps on the links of the chat text on its node.</summary>
public sealed class ChatClick : Component
{
    const int FirstHelpLink = 1001;

    protected override void OnCreated() => Get<EmojiText>().OnHrefClick = (_, id, parameter) =>
    {
        if (parameter == "equip") ItemTipsUIManager.Instance.Show(id);
        else if (id >= FirstHelpLink && parameter == $"{UserDataModel.Instance.UID}") TipsUIManager.Instance.Show("无法帮助自己");
    };
}
