namespace Yunfan.Server;

/// <summary>What the ladder's pages ask for: the player's standing, the ranking, rewards for grades, and his log.</summary>
static class LadderCommands
{
    const int RowsAtOnce = 20, RegionZone = 1;

    [Command(GAME.G_CMLadderBaseInfo)]
    static sm_ladder_base_info Standing(Player player, cm_ladder_base_info _ = null)
    {
        var (now, time, ladder) = (LadderStanding.At(player.LadderPoints()), player.Realm.SeasonTime(), player.State.Ladder);
        return new()
        {
            Info = new()
            {
                GradeLevel = now.Grade, StarLevel = now.Star, Exp = now.Exp, TotalWinCount = ladder.Wins, TotalLoseCount = ladder.Losses,
                SeasonId = player.Realm.Season().Season, SeasonStartTime = time.Start, SeasonEndTime = time.End - 1,
                MeRank = player.Realm.LadderRanking().IndexOf(player) + 1, CityRank = player.RegionRanking().IndexOf(player) + 1,
                MaxGradeStar = ladder.Log.Count > 0 || ladder.Best > 0 ? LadderStanding.At(ladder.Best).Packed : 0,
                CurMaxGradeStar = SeasonBest(player).Packed, LadderRewardFlog = ladder.TakenRewards, CityName = player.Region(),
            },
        };
    }

    /// <summary>Grade 0 before his first match of the season.</summary>
    static LadderStanding SeasonBest(Player player) =>
        player.Realm.Season().Points.ContainsKey(player.State.Id) ? LadderStanding.At(player.State.Ladder.SeasonBest) : default;

    [On(Moment.NewDay)]
    static void PushStanding(Player player) => player.Push(GAME.G_SMLadderBaseInfo, Standing(player));

    [On(Moment.Enter), On(Moment.Return)]
    static void Enter(Player player) => PushIsOpen(player);

    [Timer("ladder.open")]
    static void PushIsOpen(Player player, long argument = 0)
    {
        var realm = player.Realm;
        player.CancelTimer(PushIsOpen);
        if (player.Session == null) return;
        player.Push(GAME.G_SMLadderUpdateIsOpen, new sm_ladder_fight_update_is_open { IsStart = realm.IsLadderOpen() });
        long change = realm.IsLadderOpen() ? realm.LadderClosesAt() : realm.SeasonTime().End;
        player.After(TimeSpan.FromMilliseconds(change - realm.Clock.Now), PushIsOpen);
    }

    [Command(GAME.G_CMLadderSortList, Needs = TableOpenFuncEnum.LadderPvp)]
    static sm_ladder_sort_list Ranking(Player player, cm_ladder_sort_list request)
    {
        var ranking = request.Zone == RegionZone ? player.RegionRanking() : player.Realm.LadderRanking();
        int start = Math.Max(0, request.StartRank);
        return new()
        {
            Zone = request.Zone, SortType = request.SortType, StartRank = start, MeRank = ranking.IndexOf(player) + 1, MaxNum = ranking.Count,
            SortInfo = { ranking.Skip(start).Take(RowsAtOnce).Select(Row) },
        };
    }

    static ladder_sort_user_info Row(Player player)
    {
        var standing = LadderStanding.At(player.LadderPoints());
        return new()
        {
            CharId = player.State.Id, Name = player.State.Name, ServerId = player.State.Server, CityName = player.Region(),
            GradeLevel = standing.Grade, StarLevel = standing.Star, Exp = standing.Exp,
        };
    }

    [Command(GAME.G_CMLadderGetGradeReward, Needs = TableOpenFuncEnum.LadderPvp)]
    static sm_ladder_get_grade_reward Claim(Player player, cm_ladder_get_grade_reward request)
    {
        var reward = TableDataManager.GetAll<TablePvpRankRankAward>().ElementAtOrDefault(request.Index - 1) ?? throw player.Refuse("没有这个奖励");
        if (!SeasonBest(player).Reaches(LadderStanding.Parse(reward.rankCondition))) throw player.Refuse("还没有达到这个段位");
        long bit = 1L << (request.Index - 1);
        if ((player.State.Ladder.TakenRewards & bit) != 0) throw player.Refuse("奖励已经领取过了");
        player.State.Ladder.TakenRewards |= bit;
        var items = ItemList.Parse(reward.awardList);
        player.Give(items);
        return new() { Index = request.Index, Items = { items.Select(static i => new grade_reward_item { Itemid = i.Item, Num = (int)i.Count }) } };
    }

    /// <summary>There are no matches between friends, so their log is empty.</summary>
    [Command(GAME.G_CMLadderFightLogList, Needs = TableOpenFuncEnum.LadderPvp)]
    static sm_ladder_fight_log_list Log(Player player, cm_ladder_fight_log_list request)
    {
        var matches = request.MatchType == battle_match.BattleLadder ? player.State.Ladder.Log : [];
        return new() { MatchType = request.MatchType, FightInfo = { matches.Select(match => Entry(player, match)) } };
    }

    static ladder_fight_log Entry(Player player, LadderMatchState match) => new()
    {
        FightRecord = player.FindReplay(match.Replay),
        FightInfos =
        {
            Side(player, match.Points, match.Power, match.IsWon),
            Side(player.Realm.Anybody(match.Rival), match.RivalPoints, match.RivalPower, !match.IsWon),
        },
    };

    static ladder_fight_log_user Side(Player player, int points, long power, bool isWon) => new()
    {
        CharId = player.State.Id, Name = player.State.Name, ServerId = player.State.Server, CityName = player.Region(), CampId = player.AllianceId(),
        HeadId = player.Head(), HeadBoxId = player.HeadFrame(), Power = int.CreateSaturating(power),
        GradeLevel = LadderStanding.At(points).Grade, StarLevel = LadderStanding.At(points).Star, IsWin = isWon,
    };

    /// <summary>"ladder points N" puts the player so many points above the foot of the ladder.</summary>
    [Gm("ladder points", Needs = 1)]
    static void SetPoints(Player player, GmText text)
    {
        player.AddLadderPoints(int.CreateSaturating(text.Number(2)) - player.LadderPoints());
        PushStanding(player);
    }

    /// <summary>"ladder set_grade_level grade star exp".</summary>
    [Gm("ladder set_grade_level", Needs = 1)]
    static void SetStanding(Player player, GmText text)
    {
        var standing = new LadderStanding((int)text.Number(2), (int)text.Number(3), (int)text.Number(4));
        if (standing.Title == null) throw player.Refuse("没有这个段位");
        player.AddLadderPoints(standing.Points - player.LadderPoints());
        PushStanding(player);
    }

    [Gm("ladder setopen")]
    static void OpenAtOnce(Player player, GmText text)
    {
        if (!player.Realm.IsLadderOpen()) throw player.Refuse("赛季正在结算");
        FunctionCommands.Open(player, [(int)TableOpenFuncEnum.LadderPvp]);
    }
}
