namespace Yunfan.Game;

public class NWorldTeamWarInfoUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose, btnExit;
    public FigureStand monsterImg;
    public Image monsterTypeIcon;
    public Label monsterName, monsterLevel, monsterPower, totlePower, timer, need2;
    public Node members;
}

/// <summary>The player's boss team until it sets out. Without one, or after its fight, the search page takes over.</summary>
public class NWorldTeamWarInfoUI : UIPageRelateView<NWorldTeamWarInfoUIView>
{
    public const int WaitsForMembersWord = 31200055;
    const int WaitsForLeaderWord = 31200056;

    /// <summary>What the request names; the server takes the player's only team.</summary>
    const int ExitPos = 2;

    /// <summary>Null unless it is still to fight.</summary>
    static CampTeamDataVo Team => NWorldModel.Instance.pTeamData is { team_level: > 0, items.Count: 0 } team ? team : null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        view.btnExit.onClick = Exit;
        if (Team is not { } team) return;
        if (TableDataManager.GetById<TableMTMonster>((int)team.TargetId, false) is { } monster)
        {
            view.monsterImg.Show(monster.roleResID);
            (view.monsterName.Text, view.monsterTypeIcon.Sprite) = (monster.name, SpriteManager.GetPersonType(monster.elementTypeID));
        }
        var boss = NWorldModel.Instance.NworldTeamBossInfoVoDic.GetValueOrDefault(team.team_level);
        (view.monsterLevel.Text, view.monsterPower.Text) = (WorldRules.TeamBoss(team.team_level).level, $"{boss?.cur_power}");
        view.need2.Text = boss?.enter_power > 0 ? $"入队战力要求 {boss.enter_power}" : "";
        Listen(EventName.EVENT_NWORLD_UPDATE_MYTEAM, ShowMembers);
        ShowMembers();
    }

    public override void OnClose() => view.monsterImg.Clear();

    void ShowMembers()
    {
        if (Team is not { } team) return;
        view.totlePower.Text = $"{team.TotlePower()}";
        view.members.ShowCopies<NWorldTeamWarInfoUI_Item>(FarmRules.BossTeamSize,
            (row, index) => row.SetData(team.user_datas.ElementAtOrDefault(index), isLeader: index == 0));
    }

    /// <summary>
    /// A page cannot close while it opens, so this is also where one without a team gives way. A hero's page over it is read to its end first.
    /// </summary>
    public override void OnFrame()
    {
        if (Team is { } team) ShowTime(team);
        else if (_isFocus)
        {
            UIManager.Instance.ClosePage(ID);
            UIManager.Instance.OpenPage(nameof(NWorldSearchUI));
        }
    }

    void ShowTime(CampTeamDataVo team)
    {
        bool waits = team.start_time < 0;
        view.timer.Color = waits ? UIColors.Loss : UIColors.Gain;
        view.timer.Text = waits ? WordConfig.GetText(team.user_datas.Count > 1 ? WaitsForLeaderWord : WaitsForMembersWord)
            : TimeHelper.Instance.GetRemainDurTimeByTime(team.StartTimer);
    }

    void Exit()
    {
        NWorldSystem.Instance.SendCampExitTeam(ExitPos);
        UIManager.Instance.ClosePage(nameof(NWorldTeamHelpUI));
        UIManager.Instance.ClosePage(ID);
    }
}

public class NWorldTeamWarInfoUI_ItemView : TeamMemberView
{
    public ButtonScaler btn;
    public Node btn_jt, me;
}

/// <summary>A seat of a boss team. The leader's always shows his heroes, the others unfold.</summary>
public sealed class NWorldTeamWarInfoUI_Item : PageWidget<NWorldTeamWarInfoUI_ItemView>
{
    const float FoldedHeight = 91, UnfoldedHeight = 250;

    bool isUnfolded;

    /// <summary>Null for an empty seat.</summary>
    public void SetData(CampTeamUserDataVo member, bool isLeader)
    {
        view.Show(member, isLeader);
        view.me.Active = member?.char_id == UserDataModel.Instance.UID;
        view.name.Node.Active = !view.me.Active;
        view.btn.Node.Active = !isLeader;
        view.btn.onClick = () => Unfold(!isUnfolded);
        Unfold(member != null && (isLeader || isUnfolded));
    }

    void Unfold(bool open)
    {
        isUnfolded = view.heroes.Node.Active = open;
        view.btn_jt.LocalScale = new(1, open ? -1 : 1, 1);
        Box.SizeDelta = Box.SizeDelta with { Y = open ? UnfoldedHeight : FoldedHeight };
    }
}
