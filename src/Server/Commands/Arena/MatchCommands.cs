namespace Yunfan.Server;

/// <summary>A match on the ladder: the search for a rival, the battle on two boards, and what it does to both standings.</summary>
static class MatchCommands
{
    const int Dungeon = 9002, KeptMatches = 20;

    /// <summary>The rival is one of so many invented players whose teams are nearest to the player's in power.</summary>
    const int Candidates = 4;
    const int ShortestSearch = 2500, LongestSearch = 6000;

    /// <summary>How often a rival of the lowest grade overlooks his skills and his best move, and how much less often with each grade.</summary>
    const double SlipChance = .75, SlipChancePerGrade = .1;
    const double PonderSeconds = 2.5, FleeChance = .2;

    [Command(GAME.G_CMLadderStartMatch, Needs = TableOpenFuncEnum.LadderPvp)]
    static sm_ladder_start_match Search(Player player, cm_ladder_start_match request)
    {
        if (request.MatchType != battle_match.BattleLadder) return new() { Result = Ladder_Match_Result.MatchNoUser };
        if (IsHindered(player)) return new() { Result = Ladder_Match_Result.MatchErr };
        StopSearch(player);
        player.After(TimeSpan.FromMilliseconds(player.Realm.Random.Next(ShortestSearch, LongestSearch)), Match);
        return new() { Result = Ladder_Match_Result.MatchIng };
    }

    /// <summary>Tells the player why.</summary>
    static bool IsHindered(Player player)
    {
        string why = player switch
        {
            _ when !player.Realm.IsLadderOpen() => "赛季正在结算",
            _ when player.IsFighting() => "还有一场战斗没有结束",
            _ when player.LadderTeam().Count == 0 => "没有可以出战的勇士",
            _ => null,
        };
        if (why != null) player.Notify(why);
        return why != null;
    }

    /// <summary>Too late once the rival is found: the client is about to hear of him.</summary>
    [Command(GAME.G_CMLadderExitMatch)]
    static sm_ladder_exit_match Cancel(Player player, cm_ladder_exit_match _)
    {
        StopSearch(player);
        return player.Battle is { IsMatch: true } ? null : new();
    }

    [On(Moment.Enter), On(Moment.Return)]
    static void StopSearch(Player player) => player.CancelTimer(Match);

    [Timer("ladder.match")]
    static void Match(Player player, long argument)
    {
        if (player.Session == null) return;
        if (IsHindered(player))
        {
            player.Push(GAME.G_SMLadderStartMatch, new sm_ladder_start_match { Result = Ladder_Match_Result.MatchErr });
            return;
        }
        var fight = player.MatchAgainst(ChooseRival(player));
        player.Push(GAME.G_SMLadderMatchFightInfo, new sm_ladder_match_fight_info { MatchInfo = { fight.Rival.Cards } });
        player.BeginFight(fight);
        player.State.Ladder.Running = (LadderMatchState)fight.About;
    }

    public static Fight MatchAgainst(this Player player, Player rival)
    {
        var (own, other) = (Card(player), Card(rival));
        return new(E_Fight_Type.FightFightPvp, Dungeon)
        {
            Heroes = player.Fighters(player.LadderTeam()),
            Rival = new(rival.State.Id, rival.Fighters(rival.LadderTeam())) { Cards = [own, other], TurnSeconds = LadderRules.TurnSeconds },
            About = new LadderMatchState
            {
                Rival = rival.State.Id, Power = own.TotalPower, RivalPower = other.TotalPower,
                Points = player.LadderPoints(), RivalPoints = rival.LadderPoints(),
            },
            Change = setup => setup with
            {
                Owner = InFormation(setup.Owner, player),
                Enemy = InFormation(setup.Enemy, rival),
                Numbers = setup.Numbers with
                {
                    RivalSlipChance = SlipChance - SlipChancePerGrade * (other.GradeLevel - 1),
                    RivalPonderSeconds = PonderSeconds,
                    RivalFleeChance = FleeChance,
                },
            },
        };
    }

    /// <summary>Never the same one twice in a row.</summary>
    static Player ChooseRival(Player player)
    {
        long power = player.PowerOf(player.LadderTeam()), last = player.State.Ladder.Log.FirstOrDefault()?.Rival ?? 0;
        var nearest = player.Realm.Cast.Members.Where(member => member.State.Id != last).OrderBy(member => Math.Abs(member.TeamPower(0) - power));
        return nearest.ElementAt(player.Realm.Random.Next(Candidates));
    }

    static TeamSetup InFormation(TeamSetup team, Player player) =>
        team with { Waves = [team.Waves[0] with { Formation = BattleTables.Formation(player.LadderFormation()) }] };

    static ladder_match_fight_info Card(Player player)
    {
        var (standing, team) = (LadderStanding.At(player.LadderPoints()), player.LadderTeam());
        var heroes = team.Select(hero => new match_waiter { WaiterId = hero.Template, Star = hero.Star, Level = player.LevelOf(hero) });
        return new()
        {
            CharId = player.State.Id, Name = player.State.Name, CampId = player.AllianceId(), TotalPower = player.PowerOf(team),
            HeadId = player.Head(), HeadBoxId = player.HeadFrame(),
            GradeLevel = standing.Grade, StarLevel = standing.Star,
            AttWaiters = new() { Information = player.LadderFormation(), AttWaiters = { heroes } },
        };
    }

    [FightOver(E_Fight_Type.FightFightPvp)]
    static void Settle(Player player, FightEnd end)
    {
        var match = end.About<LadderMatchState>();
        (match.IsWon, match.Replay) = (end.IsWon, end.Record.FightRecordId);
        Book(player, match);
    }

    /// <summary>A match goes on without its player. No battle is saved, so a server that ends plays the rest of it first.</summary>
    [On(Moment.Close)]
    static void PlayOut(Player player)
    {
        if (player.Battle is not { IsMatch: true } battle) return;
        battle.Session.QuickFinish();
        battle.End();
    }

    /// <summary>The program was broken off before that. It must not undo a match that went badly.</summary>
    [On(Moment.Enter), On(Moment.Return)]
    static void LoseAbandoned(Player player)
    {
        if (player.State.Ladder.Running is { } match && player.Battle is not { IsMatch: true }) Book(player, match);
    }

    static void Book(Player player, LadderMatchState match)
    {
        var ladder = player.State.Ladder;
        ladder.Running = null;
        Score(player, match.IsWon);
        Score(player.Realm.Anybody(match.Rival), !match.IsWon);
        ladder.Log.AddFirst(match, keep: KeptMatches);
        player.Report(Fact.ArenaFights);
    }

    static void Score(Player player, bool isWon)
    {
        var title = LadderStanding.At(player.LadderPoints()).Title;
        player.AddLadderPoints(isWon ? title.winScore : -title.defeatScore);
        if (isWon) player.State.Ladder.Wins++;
        else player.State.Ladder.Losses++;
    }
}
