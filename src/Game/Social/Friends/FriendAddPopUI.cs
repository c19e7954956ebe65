namespace Yunfan.Game;

public class FriendAddPopUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return, btnCancel, btnConfirm;
    public Toggle Toggle;
    public Node card;
}

/// <summary>Offers to make friends with the player whose profile it takes.</summary>
public class FriendAddPopUI : UIPageRelateView<FriendAddPopUIView>
{
    public override bool IsCanOpen(object[] args) => args.Arg<PlayerCheckOtherUserVo>(0) != null;

    public override void OnShow(object[] args)
    {
        var player = args.Arg<PlayerCheckOtherUserVo>(0);
        CloseBy(view.btn_Close, view.bg_return, view.btnCancel);
        view.card.View<OtherPlayerCardView>().SetData(player);
        view.Toggle.ValueChanged = isOn => FriendModel.Instance.FriendAddPopUINoPop = isOn;
        view.btnConfirm.onClick = () =>
        {
            if (!FriendSystem.Instance.TryInvite(player.Id)) return;
            TipsUIManager.Instance.Show("申请已发出");
            UIManager.Instance.ClosePage(ID);
        };
    }
}
