namespace Yunfan.Game;

/// <summary>What every row of a member has: head, name, VIP level, and mostly the badge of his grade. A tap on the head shows his card.</summary>
public class CampMemberFace : UIViewBase
{
    public ButtonScaler HeadFrameBtn;
    public HeadCtrlNew HeadFrame;
    public Label name;
    public VipInfoCtrl vipInfo;
    [Optional] public CampOfficalIcon CampOfficalIcon;

    protected void ShowFace(CampMemberInfoVo member)
    {
        HeadFrame.SetData(member.headframe, member.head_id);
        HeadFrameBtn.onClick = () => TeamMemberView.LookAt(member.char_id);
        name.Text = member.name;
        vipInfo.Node.Active = member.vip > 0;
        if (member.vip > 0) vipInfo.SetData(member.vip);
        if (CampOfficalIcon) CampOfficalIcon.SetOffice(member.offcial_id);
    }
}
