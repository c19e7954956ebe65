/*
 * Turns main tasks about marches, crops, boss teams and raids into requests on the world map, and
 * collects what is waiting there when it tends. Marches against pirates and beasts both go out
 * through Send, which always uses the same fleet and the first team. Battles are left to the
 * shared Fighter, which also remembers defeats.
 */
namespace Yunfan.Tests.Bot;

/// <summary>On the world map: sends the fleet against pirates, sows the farm, raids, and hunts with the alliance.</summary>
sealed class Admiral(Seat seat, Fighter fighter) : Role(seat)
{
    const int Fleet = 1, Wheat = 101081, SmallMonster = 1;

    MarchState March => Me.MarchesOf().FirstOrDefault();

    public override void Pursue(Goal task)
    {
        switch (task.Fact)
        {
            case Fact.Marches when task.Argument == (int)Line_move_type.MoveBoss: StrikeBeast(); break;
            case Fact.Marches: SetOut(); break;
            case Fact.CropsSown when CanPay(Wheat, 1): Do(new cm_camp_finca_opr_info { Opr = PlotOpr.PlotPlant, Value = Wheat }, 3 * Seat.Tap); break;
            case Fact.BossTeams: LeadTeam(); break;
            case Fact.BattlesWon when task.Argument == (int)E_Fight_Type.FightFightCampFincaFight: Raid(); break;
        }
    }

    public override void Tend(Goal task)
    {
        if (March is { State: Line_State.LineReward } back) Do(new cm_camp_get_line_reward { LineId = back.Id });
        if (Me.BossTeam() is { HasWon: not null }) Do(new cm_camp_get_level_boss_reward());
    }

    void SetOut()
    {
        var war = Rows<TableNWTradeWarInfo>().Find(row => row.campId == Me.AllianceId());
        // A march is sent only when none is under way and the team matches the pirates' power, as
        // a refusal would fail the run in Send.
        if (March == null && Me.TeamPower(0) >= WorldRules.PowerOf(war)) Send(Line_move_type.MoveTrade, war.id);
    }

    void StrikeBeast()
    {
        // The beast's id comes with the answer to this request, so it has to be sent before the
        // march.
        Do(new cm_camp_boss_data());
        Send(Line_move_type.MoveBoss, Seat.Heard<sm_camp_boss_data>(GAME.G_SMCampBossData).BossSearchId);
        fighter.Finish();
    }

    void Send(Line_move_type type, int target)
    {
        Do(new cm_camp_start_move_line { Pos = Fleet, LineType = type, ResId = target, WaiterIds = { TeamIds } }, 5 * Seat.Tap);
        Assert.Equal(camp_move_line_result.OprSucc, Seat.Heard<sm_camp_start_move_line>(GAME.G_SMCampStartMoveLine).MoveResult);
    }

    void LeadTeam() => Seat.Try(new cm_camp_creat_team
    {
        TeamType = Line_move_type.MoveTeamBoss, TeamLevel = SmallMonster, TargetId = SmallMonster, Pos = Fleet, WaiterIds = { TeamIds },
    }, 8 * Seat.Tap);

    void Raid()
    {
        // Defeats are kept under the player's own farm, whichever farm is raided, so two losses in
        // a day stop raiding until the team has grown by 5 percent. Asking first saves the request
        // for the list.
        if (!fighter.Dares(Me.Farm())) return;
        Do(new cm_camp_show_fight_system_list { IsRefresh = true });
        var farms = Seat.Heard<sm_camp_show_fight_system_list>(GAME.G_SMCampShowFightSystemList).FightUsers;
        var weakest = farms.Where(farm => farm.ProductTime == 0).MinBy(farm => farm.Power);
        fighter.Beat(Me.Farm(), new cm_camp_finca_fight { CharId = weakest.CharId });
    }
}
