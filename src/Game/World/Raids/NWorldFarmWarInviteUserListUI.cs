namespace Yunfan.Game;

public class NWorldFarmWarInviteUserListUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public ExpandTipsCircularScrollView scrollview;
    public Node img_empty;
}

/// <summary>The members who can be invited to the player's mass attack.</summary>
public class NWorldFarmWarInviteUserListUI : UIPageRelateView<NWorldFarmWarInviteUserListUIView>
{
    static List<CampMassOnlineMemberVo> Members => NWorldModel.Instance.CampMassOnlineMemberList;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        view.scrollview.Init(static (cell, number) => cell.View<NWorldFarmWarInviteUserListUI_Item>().SetData(Members[number - 1]));
        Listen(EventName.EVENT_NWORLD_FARMWAR_MASS_ONLINEMEMBERLIST, Refresh);
        NWorldSystem.Instance.cm_camp_mass_online_member();
    }

    void Refresh()
    {
        view.img_empty.Active = Members.Count == 0;
        view.scrollview.ShowList(Members.Count);
    }
}

public class NWorldFarmWarInviteUserListUI_Item : UIViewBase
{
    public ButtonScaler headF, btnInvite;
    public HeadCtrlNew head;
    public Label Name, Power;
    public VipInfoCtrl vipInfo;
    public CampOfficalIcon CampOfficalIcon;
    public Node btnInviteed;

    public void SetData(CampMassOnlineMemberVo member)
    {
        (Name.Text, Power.Text) = (member.name, $"{member.power}");
        head.SetData(headFrameId: 0, member.head_id);
        vipInfo.SetData(member.vip);
        CampOfficalIcon.SetOffice(member.offcial_id);
        headF.onClick = () => TeamMemberView.LookAt(member.charId);
        btnInvite.onClick = () => NWorldSystem.Instance.cm_camp_mass_invite(member.charId);
        (btnInvite.Node.Active, btnInviteed.Active) = (!member.isInvited, member.isInvited);
    }
}
