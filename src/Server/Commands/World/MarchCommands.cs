using System.Numerics;
using static ProtocPacket.camp_move_line_result;
using static ProtocPacket.Line_State;

namespace Yunfan.Server;

/// <summary>What players ask about marches and mines, and what they order their own fleets to do.</summary>
static class MarchCommands
{
    /// <summary>No view is larger, in cells, and no answer longer.</summary>
    const int LargestView = 80, LongestList = 300;

    // ---- Looking ----

    [Command(GAME.G_CMCampMoveLineList)]
    static sm_camp_move_line_list ListLines(Player player, cm_camp_move_line_list request)
    {
        var box = request.Pos ?? new();
        var size = Vector2.Clamp(new(box.Wide, box.High), Vector2.Zero, new(LargestView));
        var middle = new Vector2(box.X, box.Y) + size / 2;
        var ships = player.Realm.AllMarches()
            .Where(march => march.Owner != player.State.Id && march.State is LineStart or LineBack && Passes(march, middle, size.Length() / 2));
        return new() { Pos = box, LineDatas = { ships.Take(LongestList).ToList().Select(march => march.Record(player.Realm, isOwn: false)) } };
    }

    static bool Passes(MarchState march, Vector2 point, float reach)
    {
        static Vector2 Cell(int id) => WorldRules.CellOf(id) is var (x, y) ? new(x, y) : default;

        Vector2 from = Cell(march.Home), way = Cell(march.Point) - from;
        float share = Math.Clamp(Vector2.Dot(point - from, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(point, from + way * share) <= reach;
    }

    /// <summary>Free mines are named too, or they would stay taken on the client.</summary>
    [Command(GAME.G_CMCampManyResData)]
    static sm_camp_many_res_data ListMines(Player player, cm_camp_many_res_data request)
    {
        player.Realm.AllMarches();
        return new() { ResData = { request.ResId.Distinct().Take(LongestList).Select(mine => MineRecord(player.Realm, mine)) } };
    }

    [Command(GAME.G_CMCampResList)]
    static sm_camp_res_list ListHeldMines(Player player, cm_camp_res_list request)
    {
        var stays = player.Realm.AllMarches().FindAll(static march => march.State == LineWait);
        return new() { ResDatas = { stays.Select(march => MineRecord(player.Realm, march.Target)) } };
    }

    static camp_res_data MineRecord(Realm realm, int mine)
    {
        if (Marches.HolderOf(realm, mine) is not { } march) return new() { ResId = mine };
        var holder = realm.Anybody(march.Owner);
        return new()
        {
            ResId = mine, CharId = march.Owner, Name = holder.State.Name, CampId = holder.AllianceId(), EndTime = march.TimeLeft(realm),
            HeadId = holder.Head(), NameBoxid = holder.HeadFrame(), AttWaiters = { holder.FightersOf(march) },
        };
    }

    /// <summary>Who else is on his way to a target.</summary>
    [Command(GAME.G_CMCampCheckLineInfo)]
    static sm_camp_check_line_info Check(Player player, cm_camp_check_line_info request)
    {
        var march = player.Realm.AllMarches()
            .Find(other => other.Target == request.ResId && other.State == LineStart && other.Owner != player.State.Id);
        if (march == null) return new();
        var rival = player.Realm.Anybody(march.Owner).MemberRecord();
        return new()
        {
            Name = rival.Name, CampId = rival.CampId, OffcialId = rival.OffcialId, Vip = rival.Vip,
            HeadId = rival.HeadId, HeadBoxId = rival.HeadBoxId,
        };
    }

    // ---- Setting out ----

    [Command(GAME.G_CMCampStartMoveLine)]
    static sm_camp_start_move_line Start(Player player, cm_camp_start_move_line request)
    {
        var result = CheckCrew(player, request);
        if (result != OprSucc) return new() { MoveResult = result };
        if (request.LineType == Line_move_type.MoveBoss) return new() { MoveResult = BeastCommands.Strike(player, request) };

        result = CheckFleet(player, request);
        if (result == OprSucc) result = CheckTarget(player, request);
        if (result == OprSucc && !player.TryTakeStamina(WorldRules.CostOf(request.ResId))) result = OprLessPower;
        if (result != OprSucc) return new() { MoveResult = result };

        var march = Marches.SetOut(player, request.Pos, request.WaiterIds, request.ResId, player.Realm.Clock.Now);
        player.Report(Fact.Marches);
        return new() { Pos = request.Pos, LineData = march.Record(player.Realm, isOwn: true) };
    }

    static camp_move_line_result CheckCrew(Player player, cm_camp_start_move_line request)
    {
        var ids = request.WaiterIds;
        if (player.Alliance() == null) return OprNoEnterCamp;
        if (ids.Count > HeroRules.TeamSize) return OprMoreWaiterNum;
        return ids.Count == 0 || ids.Distinct().Count() < ids.Count || ids.Any(id => player.Hero(id) == null) ? OprNoUseWaiter : OprSucc;
    }

    static camp_move_line_result CheckFleet(Player player, cm_camp_start_move_line request)
    {
        if (request.Pos is < 1 or > WorldRules.Fleets) return OprErrorNoPos;
        if (!WorldRules.IsFleetOpen(request.Pos - 1, player.State.Level, player.AllBonuses().HighData.OtherCampTeam != 0))
            return request.Pos == WorldRules.Fleets ? OprErrorMorthPos : OprLessLevel;
        if (player.IsFleetOut(request.Pos)) return OprErrorPosHadLine;
        return request.WaiterIds.Any(id => player.IsMarching(id) || player.IsInBossTeam(id)) ? OprNoUseWaiter : OprSucc;
    }

    static camp_move_line_result CheckTarget(Player player, cm_camp_start_move_line request)
    {
        var busy = player.MarchesOf().Where(static march => march.State is LineStart or LineFight or LineWait);
        if (busy.Any(march => march.Target == request.ResId)) return OprSameTarget;
        return request.LineType switch
        {
            Line_move_type.MoveRes => CheckMine(player, WorldRules.Mine(request.ResId)),
            Line_move_type.MoveTrade => CheckTradeWar(player, WorldRules.TradeWar(request.ResId), request.WaiterIds.Select(player.Hero)),
            _ => OprErrorMoveType,
        };
    }

    static camp_move_line_result CheckMine(Player player, TableNWResPointInfo mine)
    {
        if (mine == null) return OprNoResid;
        if (mine.campId != 0 && mine.campId != player.AllianceId()) return OprErrorCamp;
        int gathering = player.MarchesOf().Count(static march => march.Type == Line_move_type.MoveRes);
        return gathering >= WorldRules.MaxGatheringFleets ? OprResTeamNumFull : OprSucc;
    }

    static camp_move_line_result CheckTradeWar(Player player, TableNWTradeWarInfo war, IEnumerable<HeroState> heroes)
    {
        if (war == null) return OprNoResid;
        if (war.campId != player.AllianceId()) return OprErrorCamp;
        if (player.State.World.TradeLevel < war.challengeNeedLevel) return OprLessLevel;
        return player.PowerOf(heroes) < WorldRules.PowerOf(war) ? OprLessFightPower : OprSucc;
    }

    // ---- Under way ----

    [Command(GAME.G_CMCampMoveLineQuickFinish)]
    static sm_camp_move_line_quick_finish SpeedUp(Player player, cm_camp_move_line_quick_finish request)
    {
        var march = player.NamedMarch(request.LineId);
        if (march.State is not (LineStart or LineBack)) throw player.Refuse("船队没有在航行");
        long saved = request.ItemId switch
        {
            WorldRules.SmallSpeedUpItem => TimeSpan.MillisecondsPerMinute,
            WorldRules.LargeSpeedUpItem => 5 * TimeSpan.MillisecondsPerMinute,
            _ => throw player.Refuse("无法使用该道具"),
        };
        player.Pay(request.ItemId, 1);
        player.Report(Fact.ItemsUsed, request.ItemId);
        Marches.Begin(player.Realm, march, march.State, Math.Max(march.Until - saved, player.Realm.Clock.Now));
        player.Realm.AllMarches();      // it may have arrived
        return new() { LineId = march.Id };
    }

    [Command(GAME.G_CMCampMoveLineBack)]
    static sm_camp_move_line_back Recall(Player player, cm_camp_move_line_back request)
    {
        var march = player.NamedMarch(request.LineId);
        if (march.State is not (LineStart or LineWait)) throw player.Refuse("现在无法召回这支船队");
        Marches.TurnBack(player.Realm, march, player.Realm.Clock.Now);
        return new() { LineId = march.Id };
    }

    [Command(GAME.G_CMCampGetLineReward)]
    static sm_camp_get_line_reward Unload(Player player, cm_camp_get_line_reward request)
    {
        var march = player.NamedMarch(request.LineId);
        if (march.State != LineReward) throw player.Refuse("船队还没有回来");
        player.Realm.State.Marches.Remove(march);
        player.Give(march.Cargo());
        return new() { LineId = march.Id, Items = { march.Cargo().ToCampItems() } };
    }

    // ---- Testers ----

    /// <summary>Ends what each of the player's fleets is doing now.</summary>
    [Gm("world hurry")]
    static void Hurry(Player player, GmText text)
    {
        foreach (var march in player.MarchesOf().ToList()) march.Until = player.Realm.Clock.Now;
        player.Realm.AllMarches();
    }

    [Gm("world trade")]
    static void OpenTradeWars(Player player, GmText text)
    {
        player.State.World.TradeLevel = (int)Math.Max(1, text.Number(2));
        player.PushAlliance();
    }
}
