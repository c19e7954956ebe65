namespace Yunfan.Game;

public class MainUIBtnVinculumView : UIViewBase
{
    public ButtonScaler _btnClose, _btn, _btnMail, _btnFriend, _btnPinTu;
    public Node _redPoint, _redPointMail, _redPointFriend, _redPointPinTu;
    /// <summary>Opens so far that the entries can be seen.</summary>
    public Node _popMask;
    public Label _redPointTextMail;
}

/// <summary>Mail, friends and jigsaw behind one button, which shows what waits in any of them.</summary>
public sealed class MainUIBtnVinculum : HudWidget<MainUIBtnVinculumView>
{
    const float SlideTime = .2f;

    public float openWidth = 280;

    Tween _maskTwe;
    bool _isShow, _redPoint_mail, _redPoint_friend, _redPoint_pinTu;

    protected override void OnCreated()
    {
        view._btn.onClick = view._btnClose.onClick = Toggle;
        view._btnMail.onClick = static () => Functions.OpenPage(TableOpenFuncEnum.Mail, nameof(MailUI));
        view._btnFriend.onClick = static () => Functions.OpenPage(TableOpenFuncEnum.Friend, nameof(FriendUI));
        view._btnPinTu.onClick = static () => Functions.OpenPage(TableOpenFuncEnum.PinTu, nameof(CollectFragement));
        listeners
            .On(EventName.EVENT_MAIL_UPDATE, RefreshMail)
            .On(EventName.EVENT_FRIEND_REDPOINT_UPDATE, RefreshFriends)
            .On(EventName.EVENT_UPDATE_CHIP_PUT, RefreshPinTu)
            .On(EventName.EVENT_OPEN_FUNC, _ => Refresh());
        CloseAtOnce();
    }

    protected override void OnActivated() => Refresh();

    void Refresh()
    {
        RefreshMail();
        RefreshFriends();
        RefreshPinTu();
    }

    // ---- Open and close ----

    void Toggle()
    {
        _maskTwe?.Kill();
        _isShow = !_isShow;
        view._btnClose.Node.Active = _isShow;
        view._popMask.Active = true;
        _maskTwe = view._popMask.Box.SizeTo(new(_isShow ? openWidth : 0, view._popMask.Box.Height), SlideTime)
            .OnComplete(() => view._popMask.Active = _isShow);
    }

    void CloseAtOnce()
    {
        _maskTwe?.Kill();
        view._btnClose.Node.Active = view._popMask.Active = _isShow = false;
        view._popMask.Box.Width = 0;
    }

    protected override void OnDeactivated() => CloseAtOnce();

    // ---- What waits ----

    void RefreshMail()
    {
        view._redPointMail.Active = _redPoint_mail = IsOpen(TableOpenFuncEnum.Mail) && MailSystem.Instance.RedPoint;
        view._redPointTextMail.Text = MailSystem.Instance.GetNotReadMailCount.ToString();
        RefreshAll();
    }

    void RefreshFriends()
    {
        var friends = FriendModel.Instance;
        view._redPointFriend.Active = _redPoint_friend = IsOpen(TableOpenFuncEnum.Friend)
            && (friends.GetHeardTabRedPointType() || friends.friendSimples.Count > 0 && friends.CollectsLeft > 0);
        RefreshAll();
    }

    void RefreshPinTu()
    {
        view._redPointPinTu.Active = _redPoint_pinTu = CollectChipModel.Instance.isCanGetReward();
        RefreshAll();
    }

    void RefreshAll() => view._redPoint.Active = _redPoint_mail || _redPoint_friend || _redPoint_pinTu;
}
