namespace Yunfan.Server;

/// <summary>The team that fights on the ladder, and where its heroes stand.</summary>
public static class FormationCommands
{
    /// <summary>Each invented player has his favourite.</summary>
    public static int LadderFormation(this Player player)
    {
        if (player.IsInvented) return LadderRules.Formations[(int)(player.State.Id % LadderRules.Formations.Count)];
        return LadderRules.Formations.Contains(player.State.Ladder.Formation) ? player.State.Ladder.Formation : LadderRules.Formations[0];
    }

    /// <summary>In the order of the formation's places. Heroes behind an empty place move up.</summary>
    public static List<HeroState> LadderTeam(this Player player)
    {
        var ladder = player.State.Ladder;
        var order = Saved(ladder, ladder.Team, player.LadderFormation())?.Order ?? LadderRules.PlainOrder();
        return [.. order.Select(place => player.State.Teams[ladder.Team][place]).Where(static id => id != 0).Select(player.Hero)];
    }

    static FormationState Saved(LadderState ladder, int team, int formation) =>
        ladder.Formations.Find(saved => saved.Team == team && saved.Formation == formation);

    [On(Moment.Enter)]
    static void Enter(Player player)
    {
        var saved = player.State.Ladder.Formations.Select(static one =>
            new team_formation_data { TeamId = one.Team, Formation = one.Formation, WaiterPos = { one.Order } });
        var all = new team_all_formation_data { TeamId = player.State.Ladder.Team, Formation = player.LadderFormation() };
        all.TeamFormation.Add(saved.GroupBy(static one => one.TeamId).Select(static team => new save_one_team_waiters { Formations = { team } }));
        player.Push(GAME.G_SMWaiterUseTeamFormation, new sm_waiter_use_formation { AllData = all });
    }

    /// <summary>The request may name one of its formations as the one to fight in; -1 names none.</summary>
    [Command(GAME.G_CMWaiterSetTeamFormation, Needs = TableOpenFuncEnum.LadderPvp)]
    static sm_waiter_set_team_formation Save(Player player, cm_waiter_set_team_formation request)
    {
        bool isUseKnown = request.UseIndex >= -1 && request.UseIndex < request.Formations.Count;
        if (!isUseKnown || !request.Formations.All(sent => IsSound(player, sent))) throw player.Refuse("无法使用这个阵型");

        var ladder = player.State.Ladder;
        foreach (var sent in request.Formations)
        {
            ladder.Formations.Remove(Saved(ladder, sent.TeamId, sent.Formation));
            ladder.Formations.Add(new() { Team = sent.TeamId, Formation = sent.Formation, Order = [.. sent.WaiterPos] });
        }
        if (request.Formations.ElementAtOrDefault(request.UseIndex) is { } used) (ladder.Team, ladder.Formation) = (used.TeamId, used.Formation);
        return new() { UseTeamId = ladder.Team, UseFormation = player.LadderFormation(), Formations = { request.Formations } };
    }

    static bool IsSound(Player player, team_formation_data sent) =>
        player.IsTeamOpen(sent.TeamId) && LadderRules.Formations.Contains(sent.Formation) && LadderRules.IsOrder(sent.WaiterPos);
}
