namespace Yunfan.Game;

/// <summary>Who another player is: head, name, level, power, and the signs of his VIP level and alliance.</summary>
public class OtherPlayerCardView : UIViewBase
{
    public HeadCtrlNew HeadFrame;
    public Label Name, Level, StrengthValue;
    public VipInfoCtrl VipInfo;
    public Image campIcon, campOfficialIcon;
    public Node Vip0;

    public void SetData(PlayerCheckOtherUserVo player, bool hasPlainVip = false)
    {
        HeadFrame.SetData(player.headframe, player.headId);
        (Name.Text, Level.Text, StrengthValue.Text) = (player.name, $"{player.Level}级", $"{player.power}");
        VipInfo.Node.Active = player.vipLevel > 0;
        VipInfo.SetData(player.vipLevel);
        Vip0.Active = hasPlainVip && player.vipLevel < 1;
        ShowAlliance(campIcon, campOfficialIcon, player.campId, player.offcial_id);
    }

    /// <summary>Shows an alliance's crest and a member's badge, or hides both for somebody without one.</summary>
    public static void ShowAlliance(Image crest, Image badge, int camp, int office)
    {
        crest.Node.Active = badge.Node.Active = camp > 0;
        if (camp < 1) return;
        (crest.Sprite, badge.Sprite) = (CampinfoCtrl.Crest(camp), CampOfficalIcon.Badge(AllianceRules.GradeOf(office)));
    }
}

public class OtherPlayerInfoUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_close, btn_Visit, btn_AddFriend, btn_PriChat;
    public Label RankValue, UnionName, MakeMoneyValue, CityCellNum, FriendText;
    public ExpandTipsCircularScrollView OutBoundList;
    public Node card;
}

/// <summary>Another player's profile, which it takes as its argument; from here he is visited, written to or befriended.</summary>
public class OtherPlayerInfoUI : UIPageRelateView<OtherPlayerInfoUIView>
{
    PlayerCheckOtherUserVo _Vo;

    static FriendModel Friends => FriendModel.Instance;

    /// <summary>Asks for a player's profile; the page opens with the answer.</summary>
    public static void Open(long charId)
    {
        if (charId == UserDataModel.Instance.UID) TipsUIManager.Instance.Show("不能查看自己的信息");
        else UserSystem.Instance.SendPlayerCheckOtherUser(charId, 1);
    }

    public override bool IsCanOpen(object[] args) => args.Arg<PlayerCheckOtherUserVo>(0) is { Id: > 0 };

    public override void OnShow(object[] args)
    {
        _Vo = args.Arg<PlayerCheckOtherUserVo>(0);
        CloseBy(view.bg_return, view.btn_close);
        view.btn_Visit.onClick = () => OtherPlayerMainUI.Visit(_Vo);
        view.btn_PriChat.onClick = OnChatClick;
        view.btn_AddFriend.onClick = OnFriendClick;

        view.card.View<OtherPlayerCardView>().SetData(_Vo);
        view.UnionName.Text = _Vo.guildInfo?.guildName is { Length: > 0 } alliance ? alliance : "暂无公会";
        view.MakeMoneyValue.Text = NumberUtil.NumberToString(_Vo.wealth, -1, "f1") + "/分钟";
        view.CityCellNum.Text = $"{_Vo.GridNum}";
        view.OutBoundList.Init(FillHero);
        view.OutBoundList.ShowList(_Vo.PersonList.Count);
        ShowRank();
        ShowFriendship();
        Listen(EventName.EVENT_RANKLIST_UPDATE, ShowRank);
        Listen(EventName.EVENT_FRIEND_REDPOINT_UPDATE, ShowFriendship);
        RankListSystem.Instance.SendSortList(SORT_TYPE.Power);
    }

    void FillHero(Node cell, int index)
    {
        var hero = _Vo.PersonList[index - 1];
        cell.GetInChildren<BasePersonItem>().SetData(TableDataManager.GetById<TablePerson>(hero.waiter_id), hero.star, hero.waiter_level);
    }

    void ShowRank() => view.RankValue.Text = RankListModel.Instance.GetOtherStrengthRankPos(_Vo.Id) is > 0 and var place ? $"{place}" : "未上榜";

    void ShowFriendship() =>
        view.FriendText.Text = Friends.IsHaveFriend(_Vo.Id) ? "删除好友" : Friends.chardIdLis.Contains(_Vo.Id) ? "已申请" : "添加好友";

    void OnFriendClick()
    {
        if (Friends.IsHaveFriend(_Vo.Id)) FriendSystem.Instance.SendFriendDeleteUser(_Vo.Id);
        else FriendSystem.Instance.TryInvite(_Vo.Id);
    }

    void OnChatClick()
    {
        UIManager.Instance.ClosePage(ID);
        ChatSystem.Instance.StartPrivateChat(new() { charId = _Vo.Id, headId = _Vo.headId, headBorder = _Vo.headframe, name = _Vo.name });
    }
}
