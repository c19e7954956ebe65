namespace Yunfan.Game;

public class FriendFindUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return, btnFind, btnRefresh, btnApply;
    public TextInput InputField;
    public ExpandTipsCircularScrollView scrollWin;
    public Node nothing;
}

/// <summary>Finds a player by name, or offers some to ask.</summary>
public class FriendFindUI : UIPageRelateView<FriendFindUIView>
{
    const float RefreshInterval = 10;

    double refreshedAt = double.NegativeInfinity;

    static List<FriendInfoVo> Candidates => FriendModel.Instance.inviteFriendSimples;
    static List<FriendInfoVo> NotYetAsked => Candidates.FindAll(static candidate => !candidate.bIsApply);

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close, view.bg_return);
        view.btnFind.onClick = Find;
        view.btnRefresh.onClick = Refresh;
        view.btnApply.onClick = ApplyToAll;
        view.scrollWin.Init((cell, index) => cell.View<FriendItemCtrl>().SetData(Candidates[index - 1], FriendItemCtrl.Mode.Candidate));
        Draw();
        Listen(EventName.EVENT_FRIEND_CHECK_USER, Draw);
        Listen(EventName.EVENT_FRIEND_INVITE_LIST, Draw);
        Listen(EventName.EVENT_FRIEND_INFO, Draw);
        FriendSystem.Instance.SendFriendCheckUser("");
    }

    void Draw()
    {
        view.scrollWin.ShowList(Candidates.ConvertAll(static candidate => candidate.charId));
        view.nothing.Active = Candidates.Count == 0;
        view.btnApply.Available = NotYetAsked.Count > 0;
    }

    void Find()
    {
        if (view.InputField.Text == "") TipsUIManager.Instance.Show("请输入玩家名称");
        else FriendSystem.Instance.SendFriendCheckUser(view.InputField.Text);
    }

    void Refresh()
    {
        if (Clock.RealNow - refreshedAt < RefreshInterval)
        {
            TipsUIManager.Instance.Show($"刷新时间间隔不能小于{RefreshInterval}秒");
            return;
        }
        refreshedAt = Clock.RealNow;
        FriendSystem.Instance.SendFriendCheckUser("");
    }

    static void ApplyToAll()
    {
        if (FriendModel.Instance.CheckFriendNumFull() || NotYetAsked is not { Count: > 0 } candidates) return;
        FriendSystem.Instance.SendFriendInviteUser(candidates.ConvertAll(static candidate => candidate.charId));
    }
}
