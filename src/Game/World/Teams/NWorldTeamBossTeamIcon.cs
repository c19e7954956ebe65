namespace Yunfan.Game;

public class NWorldTeamBossTeamIconView : UIViewBase
{
    public ButtonScaler btn;
    public NWorldTeamBossInvite_Item InviteItem;
}

/// <summary>On the map's main page while a member calls for a boss and the player is free to go. A tap shows the invitation.</summary>
public sealed class NWorldTeamBossTeamIcon : PageWidget<NWorldTeamBossTeamIconView>
{
    static NWorldModel Model => NWorldModel.Instance;

    static bool IsInvited => Model.NWorldTeamBossInvite is { invite_info: { boss_id: > 0 } boss } invitation
        && boss.timer > Deadline.Now && invitation.name != UserDataModel.Instance.userName;

    static bool IsFree =>
        OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.Union) && OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SeaTeam)
        && Model.GetTeamBossState() > 0 && Model.pTeamData is not { team_level: > 0 };

    protected override void OnCreated()
    {
        view.btn.onClick = () => view.InviteItem.Node.Active = !view.InviteItem.Node.Active;
        listeners.On(EventName.EVENT_NWORLD_UPDATE_TEAMBOSS_INVITE, Refresh).On(EventName.EVENT_NWORLD_UPDATE_MYTEAM, Refresh);
        Refresh();
    }

    protected override void OnFrame()
    {
        if (view.btn.Node.Active && !IsInvited) Refresh();
    }

    void Refresh()
    {
        view.InviteItem.Node.Active = false;
        view.btn.Node.Active = IsInvited && IsFree;
        if (view.btn.Node.Active) view.InviteItem.SetData(Model.NWorldTeamBossInvite);
    }
}

public class NWorldTeamBossInvite_ItemView : NWorldFarmWarInvite_ItemView
{
    public Label title;
    public HeadCtrlNew headCtrl;
}

public sealed class NWorldTeamBossInvite_Item : PageWidget<NWorldTeamBossInvite_ItemView>
{
    const int FirstLevelWord = 31200057, HigherLevelWord = 31200058, AnyPowerWord = 31200059;

    NWorldTeamBossInfoVo boss;

    public void SetData(NWorldTeamBossInvite invitation)
    {
        boss = invitation.invite_info;
        view.headCtrl.SetData(invitation.head_boxId, invitation.head_id);
        view.vipInfo.SetData(invitation.vip);
        view.Name.Text = invitation.name;
        view.title.Text = WordConfig.GetText(boss.level == 1 ? FirstLevelWord : HigherLevelWord);
        view.Power.Text = boss.level == 1 ? WordConfig.GetText(AnyPowerWord) : $"{boss.enter_power}";
        view.btnCancel.onClick = Drop;
        view.btnConfirm.onClick = () =>
        {
            JumpManager.Instance.Jump((int)JumpManager.E_JumpType.NWorld_TeamBoss, boss.level);
            Drop();
        };
    }

    protected override void OnFrame() => view.TimerProgressBar.SetPercentage((boss.timer - Deadline.Now) / NWorldTeamBossInfoVo.ShownSeconds);

    static void Drop()
    {
        NWorldModel.Instance.NWorldTeamBossInvite = null;
        EventManager.TriggerEvent(EventName.EVENT_NWORLD_UPDATE_TEAMBOSS_INVITE);
    }
}
