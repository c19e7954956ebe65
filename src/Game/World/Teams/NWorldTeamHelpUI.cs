namespace Yunfan.Game;

public class NWorldTeamHelpUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnSetUp;
    public ExpandTipsCircularScrollView ScrollList;
    public Label count, btnSetUpText;
    public Node nullObj;
}

/// <summary>The boss teams of the alliance that look for members.</summary>
public class NWorldTeamHelpUI : UIPageRelateView<NWorldTeamHelpUIView>
{
    const float AskAgainTime = 5;

    float sinceAsked;

    public static int HelpsLeft => FarmRules.HelpsADay - CampModel.Instance.CampUserInfo.day_help_team_num;
    static List<CampSimpleTeamDataVo> Teams => NWorldModel.Instance.CampSimpleTeamDataVoList;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.btnSetUp.onClick = static () => UIManager.Instance.OpenPage(nameof(NWorldTeamHelpSetUI));
        view.ScrollList.Init(static (cell, number) => cell.View<NWorldTeamHelpUI_Item>().SetData(Teams[number - 1]));
        Listen(EventName.EVENT_NWORLD_UPDATE_TEAMHELPLIST, ShowTeams);
        Listen(EventName.EVENT_NWORLD_UPDATE_AUTOENTERTEAM, ShowAutomaticHelp);
        Listen(EventName.EVENT_CAMP_USERINFO_UPDATE, ShowCount);
        Listen(EventName.EVENT_NWORLD_UPDATE_MY_LINE_DATA, (_, _) => AskForTeams());      // automatic help can take him into a team meanwhile
        ShowAutomaticHelp();
        ShowCount();
        AskForTeams();
    }

    void AskForTeams()
    {
        sinceAsked = 0;
        NWorldSystem.Instance.SendCampSimpleTeamList(Line_move_type.MoveTeamBoss);
    }

    /// <summary>Others found teams, fill them and give them up while the player looks at the list.</summary>
    public override void OnFrame()
    {
        sinceAsked += Clock.Delta;
        if (sinceAsked >= AskAgainTime) AskForTeams();
    }

    void ShowAutomaticHelp() => view.btnSetUpText.Text = NWorldTeamHelpSetUI.HelpingTeam < 0 ? "自动协助" : "自动协助：开";

    void ShowCount() => view.count.Text = $"{HelpsLeft}/{FarmRules.HelpsADay}";

    void ShowTeams()
    {
        view.nullObj.Active = Teams.Count == 0;
        view.ScrollList.ShowList([.. Teams.Select(static team => team.team_id)]);
        ShowCount();
    }
}

public class NWorldTeamHelpUI_Item : UIViewBase
{
    const int JoinWord = 31200015, LookWord = 31200016, NoFleetWord = 31200027, OwnTeamWord = 31200047;

    public Label name, level, teamNum, power, need, btnJoinText;
    public ButtonScaler btnJoin, HeadFrameBtn;
    public HeadCtrlNew HeadFrame;

    public void SetData(CampSimpleTeamDataVo team)
    {
        bool isMember = team.member_charidList.Contains(UserDataModel.Instance.UID);
        HeadFrame.SetData(team.headframe, team.head_id);
        HeadFrameBtn.onClick = () => TeamMemberView.LookAt(team.char_id);
        (name.Text, level.Text) = (team.name, WorldRules.TeamBoss((int)team.target_id)?.level ?? "");
        (teamNum.Text, power.Text, need.Text) = ($"({team.member_num}/{FarmRules.BossTeamSize})", $"{team.total_power}", $"{team.limit_power}");
        btnJoinText.Text = WordConfig.GetText(isMember ? LookWord : JoinWord);
        btnJoin.onClick = isMember ? () => Look(team) : () => Join(team);
    }

    static void Look(CampSimpleTeamDataVo team)
    {
        if (NWorldModel.Instance.pTeamData?.team_id == team.team_id) UIManager.Instance.OpenPage(nameof(NWorldTeamWarInfoUI));
    }

    /// <summary>Who is in a team, or has yet to collect its reward, is taken by no other. He is led to the reward.</summary>
    static void Join(CampSimpleTeamDataVo team)
    {
        if (NWorldModel.Instance.pTeamData is { team_level: > 0 } current)
        {
            bool hasFought = current.items.Count > 0;
            TipsUIManager.Instance.Show(hasFought ? "请先领取上一次组队的奖励" : "您已经在一支队伍里了");
            if (hasFought) UIManager.Instance.OpenPage(nameof(NWorldSearchUI));
            return;
        }
        int own = Math.Max(0, TeamPicker.FirstFreeTeam());
        var heroes = PersonModel.Instance.GetFightData(own);
        int refusal = team.char_id == UserDataModel.Instance.UID ? OwnTeamWord
            : NWorldTeamHelpUI.HelpsLeft < 1 ? WordIds.NoTriesLeft
            : NWorldModel.Instance.GetFreeLinePos() < 0 ? NoFleetWord
            : !heroes.Exists(static hero => hero != null) ? TeamPicker.NoHeroWord
            : PersonModel.Instance.GetTeamPowerById(own) < team.limit_power ? WordIds.TeamTooWeak : 0;
        if (refusal != 0) TipsUIManager.Instance.ShowWordsById(refusal, WorldRules.TeamName(own));
        else NWorldSystem.Instance.SendCampEnterTeam(team.team_id, own, heroes);
    }
}
