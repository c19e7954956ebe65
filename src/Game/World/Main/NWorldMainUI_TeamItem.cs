using static ProtocPacket.Line_State;

namespace Yunfan.Game;

public class NWorldMainUI_TeamItemView : UIViewBase
{
    public ButtonScaler btn, ing_btn, ing_buff;
    public Node state_lock, state_free, state_ing, state_award;
    public Label number, lock_text, ing_stage, ing_timer;
    public Image ing_icon;
    public ProgressBar ing_stage_progressBar_g, ing_stage_progressBar_y;
}

/// <summary>One fleet on the main page: locked, free, at work, or back with its load.</summary>
public sealed class NWorldMainUI_TeamItem : PageWidget<NWorldMainUI_TeamItemView>
{
    const float TeamWaitTime = 60, FollowSpeed = 30, FollowAcceleration = 20;

    readonly TimeLeftText timeLeft = new();
    MeCampQueuePosVo fleet;

    CampLineVo Line => fleet.line_data;
    bool IsOpen => NWorldModel.IsFleetOpen(fleet.pos - 1);

    protected override void OnCreated()
    {
        view.btn.onClick = OnClick;
        view.ing_btn.onClick = () => UIManager.Instance.OpenPage(nameof(NWorldMoveLineAddSpeedUI), Line);
        view.ing_buff.onClick = () => UIManager.Instance.OpenPage(nameof(NWorldUseDoubleUI), Buff, Line.pLineID);
        listeners.On(EventName.EVENT_NWORLD_USE_BUFF_ITEM, () => SetData(fleet));
    }

    e_camp_buff_type Buff => WorldRules.BuffOf(WorldRules.Mine(Line.pResID));

    public void SetData(MeCampQueuePosVo record)
    {
        fleet = record;
        bool hasTeam = fleet.team_data != null;
        var state = hasTeam ? LineNone : Line.pLineState;
        var (icon, doing) = state switch
        {
            LineStart => ("ship", "出征"),
            LineWait => ("pickaxe", "采集"),
            LineFight => ("sword", "战斗"),
            LineBack => ("anchor", "返航"),
            _ => hasTeam ? ("friends", "组队") : (null, null),
        };
        view.number.Text = $"{fleet.pos}";
        view.state_ing.Active = doing != null;
        view.state_award.Active = state == LineReward;
        bool isIdle = doing == null && state != LineReward;
        (view.state_free.Active, view.state_lock.Active) = (isIdle && IsOpen, isIdle && !IsOpen);
        view.lock_text.Text = fleet.pos switch
        {
            2 => TableNWorldBase.MainUI_team2_need_text,
            3 => TableNWorldBase.MainUI_team3_need_text,
            _ => TableNWorldBase.MainUI_team4_need_text,
        };
        view.ing_btn.Node.Active = state is LineStart or LineBack;
        // Nothing doubles gold.
        view.ing_buff.Node.Active = state == LineWait && Buff != e_camp_buff_type.CampBuffFinca;
        if (doing == null) return;

        (view.ing_icon.Sprite, view.ing_stage.Text) = (SpriteManager.GetCommonSprite($"icon_{icon}"), doing);
        bool awaitsMembers = fleet.team_data is { start_time: < 0 };
        view.ing_stage_progressBar_y.Node.Active = state == LineFight;
        view.ing_stage_progressBar_g.Node.Active = state != LineFight && !awaitsMembers;
        view.ing_timer.Text = awaitsMembers ? WordConfig.GetText(NWorldTeamWarInfoUI.WaitsForMembersWord) : "";
        timeLeft.Forget();
        bool isDoubled = NWorldModel.Instance.GetFarmRewardBuffTime(Buff, Line.pLineID) > 0;
        view.ing_buff.Get<Image>().Sprite = SpriteManager.GetNWorldDoubleBuffImg(isDoubled ? "Btn_resing_double_l" : "Btn_resing_double_d");
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (!view.state_ing.Active || fleet == null) return;
        if (fleet.team_data is not { } team) ShowProgress(Line.pEndTime, WorldTargets.ProgressOf(Line));
        else if (team.start_time >= 0) ShowProgress(team.StartTimer, 1 - (team.StartTimer - Deadline.Now) / TeamWaitTime);
    }

    void ShowProgress(float end, float done)
    {
        timeLeft.Show(view.ing_timer, end);
        view.ing_stage_progressBar_g.SetPercentage(done);
        view.ing_stage_progressBar_y.SetPercentage(done);
    }

    void OnClick()
    {
        if (fleet.team_data != null)
        {
            UIManager.Instance.OpenPage(nameof(NWorldTeamWarInfoUI), fleet.team_data);
            return;
        }
        switch (Line.pLineState)
        {
            case LineNone or LineRelease when IsOpen: NWorldMainUI.OpenForMembers(nameof(NWorldSearchUI)); break;
            case LineStart or LineBack: NWMgr.Instance.FollowLineShip(Line.pLineID, FollowSpeed, FollowAcceleration); break;
            case LineWait or LineFight: NWMgr.Instance.JumpByID(WorldRules.PointOf(Line.pResID), 1); break;
            case LineReward: NWorldSystem.Instance.SendCampGetLineReward(Line.pLineID); break;
        }
    }
}
