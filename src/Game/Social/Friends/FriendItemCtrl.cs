namespace Yunfan.Game;

/// <summary>The row of another player, with the buttons that its list needs.</summary>
public class FriendItemCtrl : UIViewBase
{
    public enum Mode { Friend = 0, Heart = 1, Application = 2, Candidate = 4 }

    public HeadCtrlNew head;
    public Label lbName, lbLevel, textCombatPower, lbOnline, lbXinNum, lbXinGain, GetTipText;
    public ButtonScaler HeadBtn, btnSongxin, btnPrivate, btnBaiFang, btnDelete, btnGet, btnJujue, btnTongyi, btnApply;
    public Node win1, win2, win3, privateChatPoint, Tag_BeVisit, lbApplyState;

    static FriendSystem System => FriendSystem.Instance;

    public void SetData(FriendInfoVo player, Mode mode, bool isDeleting = false)
    {
        head.SetData(player.headBorder, player.headId);
        (lbName.Text, lbLevel.Text, textCombatPower.Text) = (player.name, $"{player.level}级", $"{player.power}");
        lbOnline.Text = player.isOnline ? "<color=#12FD6A>在线</color>"
            : $"<color=#bcbcbc>离线{Utils.GetSecondText(Math.Max(0, GlobalModel.Instance.CurrentTimeSec - player.offlineTime), false)}</color>";

        (win1.Active, win2.Active, win3.Active) = (mode == Mode.Friend, mode == Mode.Heart, mode == Mode.Application);
        UIGray.SetGray(btnSongxin.Node, player.isGive);
        (btnDelete.Node.Active, btnPrivate.Node.Active) = (isDeleting, !isDeleting);
        btnBaiFang.Node.Active = !isDeleting && player.serverId == UserDataModel.Instance.ServerId;
        Tag_BeVisit.Active = PlayerVisitModel.Instance.isGetGiftByCharId(player.charId);
        privateChatPoint.Active = ChatModel.Instance.IsHavePersonPriChatRedPoint(player.charId);
        GetTipText.Text = player.isGive ? "领 取" : "领取并回赠";
        lbXinNum.Text = lbXinGain.Text = $"x{FriendModel.FriendTable.getScore}";
        (btnApply.Node.Active, lbApplyState.Active) = (mode == Mode.Candidate && !player.bIsApply, mode == Mode.Candidate && player.bIsApply);
        Wire(player);
    }

    void Wire(FriendInfoVo player)
    {
        long id = player.charId;
        HeadBtn.onClick = () => OtherPlayerInfoUI.Open(id);
        btnPrivate.onClick = () => ChatSystem.Instance.StartPrivateChat(player);
        btnBaiFang.onClick = () => UserSystem.Instance.SendPlayerCheckOtherUser(id, 1, OtherPlayerMainUI.Visit);
        btnDelete.onClick = () => System.SendFriendDeleteUser(id);
        btnGet.onClick = () => System.SendFriendGetHeart(id);
        btnJujue.onClick = () => System.SendFriendNotAgreeUser(id);
        btnApply.onClick = () => System.TryInvite(id);
        btnTongyi.onClick = () =>
        {
            if (!FriendModel.Instance.CheckFriendNumFull()) System.SendFriendAgreeUser(id);
        };
        btnSongxin.onClick = () =>
        {
            if (player.isGive) TipsUIManager.Instance.ShowWordsById("40400104");
            else System.SendFriendGiveHeart(id);
        };
    }
}
