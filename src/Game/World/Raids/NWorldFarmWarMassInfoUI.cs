namespace Yunfan.Game;

public class NWorldFarmWarMassInfoUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose, btnDismiss, btnStart, btnExit;
    public Label areaName, timerText, targetName, powerValue;
    public ProgressBar timerProgressBar;
    public Image campIcon;
    public DangerMark danger;
    public VipInfoCtrl targetVipInfo;
    public CampOfficalIcon CampOfficalIcon;
    public PropItem canRobItem1, canRobItem2;
    public NWTinyFarmItem tinyFarmItem;
    public Node members;
}

/// <summary>The player's mass attack: its target, its time, and its three seats.</summary>
public class NWorldFarmWarMassInfoUI : UIPageRelateView<NWorldFarmWarMassInfoUIView>
{
    /// <summary>Null when it is over.</summary>
    static CampMassUpdateTeamInfo Mass => NWorldModel.Instance.CampMassUpdateTeamInfo;

    public override bool IsCanOpen(object[] args) => Mass != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        view.btnDismiss.onClick = view.btnExit.onClick = NWorldSystem.Instance.cm_camp_mass_exit_team;
        view.btnStart.onClick = Start;
        view.canRobItem1.SetData(WorldRules.FarmIncomeItem, 1);
        view.canRobItem2.SetData(FarmRules.PlotItem, 1);
        Listen(EventName.EVENT_NWORLD_FARMWAR_MASS_UPDATETEAMINFO, Refresh);
        Refresh();
    }

    void Refresh()
    {
        if (Mass == null)
        {
            UIManager.Instance.ClosePage(nameof(NWorldFarmWarMassInfo_TeamSetUI));
            UIManager.Instance.ClosePage(nameof(NWorldFarmWarInviteUserListUI));
            UIManager.Instance.ClosePage(ID);
            return;
        }
        ShowTarget(Mass.att_target_info);
        view.members.ShowCopies<NWorldFarmWarMassInfoUI_Item>(FarmRules.MassSize,
            static (row, index) => row.SetData(Mass.user_datas.ElementAtOrDefault(index), isLeader: index == 0));
        bool leads = Mass.user_datas.FirstOrDefault()?.char_id == UserDataModel.Instance.UID;
        (view.btnDismiss.Node.Active, view.btnStart.Node.Active, view.btnExit.Node.Active) = (leads, leads, !leads);
        view.btnStart.Available = Mass.user_datas.Count > 1;
    }

    void ShowTarget(CampMassTeamInfoVo target)
    {
        (view.targetName.Text, view.powerValue.Text) = (target.name, $"{target.power}");
        view.areaName.Text = TableDataManager.GetById<TableNWPoint>(target.pIslandVo.pWorldPos, false)?.name ?? "";
        view.campIcon.Sprite = CampinfoCtrl.LargeCrest(target.camp_id);
        view.CampOfficalIcon.SetOffice(target.offcial_id);
        view.targetVipInfo.SetData(target.vip);
        view.danger.SetData(target.pIslandVo.pFarmVo.danger_value);
        view.tinyFarmItem.SetData(target.char_id);
    }

    public override void OnFrame()
    {
        if (Mass?.att_target_info.end_time is not { } end || end < Deadline.Now) return;
        view.timerText.Text = TimeHelper.Instance.GetRemainDurTimeByTime(end);
        view.timerProgressBar.SetPercentage((end - Deadline.Now) / TableNWorldBase.NWorldFarmWarMassTimer);
    }

    static void Start()
    {
        if (Mass?.user_datas.Count > 1) NWorldSystem.Instance.cm_camp_mass_team_start();
        else TipsUIManager.Instance.Show("至少邀请一名队员才可战斗");
    }
}

public class NWorldFarmWarMassInfoUI_ItemView : TeamMemberView
{
    public ButtonScaler btnInvite, btnHeroes;
    public VipInfoCtrl vipInfo;
    public CampOfficalIcon CampOfficalIcon;
}

/// <summary>A seat of a mass attack. An empty one leads to the members who can be invited, the player's own to his teams.</summary>
public sealed class NWorldFarmWarMassInfoUI_Item : PageWidget<NWorldFarmWarMassInfoUI_ItemView>
{
    /// <summary>Null for an empty seat.</summary>
    public void SetData(CampTeamUserDataVo member, bool isLeader)
    {
        view.Show(member, isLeader);
        view.btnInvite.onClick = static () => UIManager.Instance.OpenPage(nameof(NWorldFarmWarInviteUserListUI));
        view.btnHeroes.onClick = static () => UIManager.Instance.OpenPage(nameof(NWorldFarmWarMassInfo_TeamSetUI));
        if (member == null) return;
        view.btnHeroes.Node.Active = member.char_id == UserDataModel.Instance.UID;
        view.vipInfo.SetData(member.vip);
        view.CampOfficalIcon.SetOffice(member.offcial_id);
    }
}
