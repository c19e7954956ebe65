using static Yunfan.Game.FriendItemCtrl;

namespace Yunfan.Game;

public class FriendUIView : UIViewBase
{
    public ButtonScaler btn_Close, btnAdd, btnSongxin, btnDelete, btnCancel, btnGetReward, btnAllPass, btnAllJujue;
    public TabSelection tabs;
    public ExpandTipsCircularScrollView scrollWin;
    public Node bottom1, bottom2, bottom3, img_empty;
    public Label lbFriendNum, lbGiveCount, lbl_tip, GetTipText;
}

/// <summary>Friends, their hearts, and applications. It takes the tab to open.</summary>
public class FriendUI : UIPageRelateView<FriendUIView>
{
    Mode tab;
    bool _bDeleteFriend;
    List<FriendInfoVo> shown = [];

    static FriendModel Model => FriendModel.Instance;
    static FriendSystem System => FriendSystem.Instance;
    static TipsUIManager Tips => TipsUIManager.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close);
        view.btnAdd.onClick = () => UIManager.Instance.OpenPage(nameof(FriendFindUI));
        view.btnSongxin.onClick = GiveToAll;
        view.btnGetReward.onClick = CollectAll;
        view.btnAllPass.onClick = AcceptAll;
        view.btnAllJujue.onClick = RefuseAll;
        view.btnDelete.onClick = () => SetDeleting(true);
        view.btnCancel.onClick = () => SetDeleting(false);
        view.tabs.clickDelegate = index =>
        {
            if ((Mode)index != tab) Select(index);
        };
        view.scrollWin.Init((cell, index) => cell.View<FriendItemCtrl>().SetData(shown[index - 1], tab, _bDeleteFriend));
        AddScrollRectPreventSlippery(view.scrollWin.ScrollRectView);
        Select(Math.Clamp(args.Arg<int>(0), 0, (int)Mode.Application));

        // Every change of friends and hearts ends with this event.
        Listen(EventName.EVENT_FRIEND_REDPOINT_UPDATE, Draw);
        Listen(EventName.EVENT_UPDATE_PRICHAT_REDPOINT, Draw);
        Listen(EventName.EVENT_WATCH_PRICHAT_INFO, Draw);
    }

    void Select(int index)
    {
        view.tabs.SetTabIndex(index);
        tab = (Mode)index;
        if (tab == Mode.Friend && Model.bIsSend) System.SendFriendList();
        view.scrollWin.ShowList(0);      // else the first tap on the new tab's rows would be taken for one on the old ones
        Draw();
        view.scrollWin.JumpToTop();
    }

    void Draw()
    {
        (shown, view.lbl_tip.Text) = tab switch
        {
            Mode.Friend => (OnlineFirst(Model.friends), "好友列表为空"),
            Mode.Heart => (Model.GetHadHeartByFriends(), "没有可收取的爱心"),
            _ => (OnlineFirst(Model.friendSimples), "暂时没找到"),
        };
        view.scrollWin.ShowList(shown.ConvertAll(static player => player.charId));
        view.img_empty.Active = shown.Count == 0;
        (view.bottom1.Active, view.bottom2.Active, view.bottom3.Active) = (tab == Mode.Friend, tab == Mode.Heart, tab == Mode.Application);
        (view.btnDelete.Node.Active, view.btnCancel.Node.Active) = (!_bDeleteFriend, _bDeleteFriend);
        view.lbFriendNum.Text = $"好友数：{Model.friends.Count}/{FriendModel.FriendTable.friendLimit}";
        view.lbGiveCount.Text = $"今日还可赠送{Model.GivesLeft}次";
        view.GetTipText.Text = Model.friends.Exists(friend => friend.hadHeart && !friend.isGive) ? "一键领取并回赠" : "一键领取";
        view.btnSongxin.Available = Model.GivesLeft > 0 && Model.GetGiveHeartByFriends().Count > 0;
        view.btnDelete.Available = Model.friends.Count > 0;
        view.btnGetReward.Available = Model.GetHeardTabRedPointType();
        view.btnAllPass.Available = view.btnAllJujue.Available = Model.friendSimples.Count > 0;

        bool[] points = [ChatModel.Instance.HasPrivateChatList(), Model.GetHeardTabRedPointType(), Model.friendSimples.Count > 0];
        foreach (var (index, isOn) in points.Index()) view.tabs.GetTabHelper(index).pointRed.Active = isOn;

        static List<FriendInfoVo> OnlineFirst(List<FriendInfoVo> players) => [.. players.OrderByDescending(player => player.isOnline)];
    }

    void SetDeleting(bool isOn)
    {
        if (isOn && Model.friends.Count == 0) Tips.Show("没有可以删除的好友");
        else _bDeleteFriend = isOn;
        Draw();
    }

    static void GiveToAll()
    {
        if (Model.friends.Count == 0) Tips.Show("好友列表为空");
        else if (Model.GetGiveHeartByFriends() is { Count: > 0 } ids) System.SendFriendGiveHeart(ids);
        else Tips.ShowWordsById("40400105");
    }

    static void CollectAll()
    {
        if (Model.GetHadHeartByFriends() is { Count: > 0 } givers) System.SendFriendGetHeart(givers.Select(friend => friend.charId));
        else Tips.ShowWordsById("40400107");
    }

    static void AcceptAll()
    {
        if (Model.friendSimples.Count == 0) Tips.ShowWordsById("40400106");
        else if (!Model.CheckFriendNumFull())
        {
            System.SendFriendAgreeUser(Model.friendSimples.Take(Model.FreePlaces).Select(applicant => applicant.charId));
            Model.CheckFriendNumFull(coming: Model.friendSimples.Count);
        }
    }

    static void RefuseAll()
    {
        if (Model.friendSimples.Count == 0) Tips.ShowWordsById("40400106");
        else System.SendFriendNotAgreeUser();
    }
}
