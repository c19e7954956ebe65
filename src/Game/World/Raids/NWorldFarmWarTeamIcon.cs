namespace Yunfan.Game;

public class NWorldFarmWarTeamIconView : UIViewBase
{
    public ButtonScaler Btn;
    public Node TeamFlag, Invite, RedPoint, invitations;
    public Label RedPointNum;
}

/// <summary>On the map's main page: the flag of the player's mass attack, or else the invitations to one. Hidden without either.</summary>
public sealed class NWorldFarmWarTeamIcon : PageWidget<NWorldFarmWarTeamIconView>
{
    static List<CampMassInviteInfoVo> Invitations => NWorldModel.Instance.CampMassInviteInfoVoList;
    static bool HasMass => NWorldModel.Instance.CampMassUpdateTeamInfo != null;

    protected override void OnCreated()
    {
        view.Btn.onClick = OnClick;
        listeners.On(EventName.EVENT_NWORLD_FARMWAR_MASS_UPDATETEAMINFO, Refresh).On(EventName.EVENT_NWORLD_FARMWAR_MASS_INVITEINFO, Refresh);
        Refresh();
    }

    public static void Decline(CampMassInviteInfoVo invitation)
    {
        Invitations.Remove(invitation);
        EventManager.TriggerEvent(EventName.EVENT_NWORLD_FARMWAR_MASS_INVITEINFO);
    }

    protected override void OnFrame()
    {
        if (Invitations.Find(static invitation => invitation.end_time < Deadline.Now) is { } expired) Decline(expired);
    }

    void Refresh()
    {
        bool isInvited = !HasMass && Invitations.Count > 0;
        view.Btn.Node.Active = HasMass || isInvited;
        view.TeamFlag.Active = HasMass;
        view.Invite.Active = view.RedPoint.Active = isInvited;
        view.RedPointNum.Text = $"{Invitations.Count}";
        view.invitations.Active &= isInvited;
        view.invitations.ShowCopies<NWorldFarmWarInvite_Item>(Invitations.Count, static (row, index) => row.SetData(Invitations[index]));
    }

    void OnClick()
    {
        if (HasMass) UIManager.Instance.OpenPage(nameof(NWorldFarmWarMassInfoUI));
        else view.invitations.Active = !view.invitations.Active;
    }
}

public class NWorldFarmWarInvite_ItemView : UIViewBase
{
    public Label Name, Power;
    public VipInfoCtrl vipInfo;
    public ButtonScaler btnConfirm, btnCancel;
    public ProgressBar TimerProgressBar;
}

public sealed class NWorldFarmWarInvite_Item : PageWidget<NWorldFarmWarInvite_ItemView>
{
    CampMassInviteInfoVo _campMassInviteInfoVo;

    public void SetData(CampMassInviteInfoVo invitation)
    {
        _campMassInviteInfoVo = invitation;
        (view.Name.Text, view.Power.Text) = (invitation.name, $"{invitation.power}");
        view.vipInfo.SetData(invitation.vip);
        view.btnConfirm.onClick = Accept;
        view.btnCancel.onClick = () => NWorldFarmWarTeamIcon.Decline(invitation);
    }

    protected override void OnFrame() =>
        view.TimerProgressBar.SetPercentage((_campMassInviteInfoVo.end_time - Deadline.Now) / TableNWorldBase.NWorldFarmWarMassTimer);

    void Accept()
    {
        var heroes = PersonModel.Instance.GetFightData(0);
        if (heroes.Exists(static hero => hero != null)) NWorldSystem.Instance.cm_camp_mass_enter_team(_campMassInviteInfoVo.team_id, heroes);
        else TipsUIManager.Instance.Show("出阵勇士不能为空");
    }
}
