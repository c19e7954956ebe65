namespace Yunfan.Server;

/// <summary>Marches as clients get them.</summary>
public static class MarchRecords
{
    /// <summary>Of other people's ships a client shows neither heroes nor load.</summary>
    internal static camp_line_data Record(this MarchState march, Realm realm, bool isOwn)
    {
        var owner = realm.Anybody(march.Owner);
        var crew = new camp_move_user_data
        {
            CharId = march.Owner, Name = owner.State.Name, Pos = march.Fleet, IsMaster = true,
            HeadId = owner.Head(), NameBoxId = owner.HeadFrame(),
            WaiterFights = { isOwn ? owner.FightersOf(march) : [] }, Items = { isOwn ? march.Cargo().ToCampItems() : [] },
        };
        return new()
        {
            LineId = march.Id, LineState = march.State, EndTime = march.TimeLeft(realm), MoveSpeed = WorldRules.MillisecondsACell,
            CampId = owner.AllianceId(), VehicleId = owner.Look(E_FASHION.TypeVehicle), ResId = march.Target,
            Startpos = PlaceOf(march.Home), ToPos = PlaceOf(march.Point),
            LineData = new() { MemberInfo = { crew }, IsFightSucc = march.HasWon ? 1 : 0 },
        };
    }

    internal static long TimeLeft(this MarchState march, Realm realm) => Math.Max(0, march.Until - realm.Clock.Now);

    static position PlaceOf(int point) => WorldRules.CellOf(point) is var (x, y) ? new() { X = x, Y = y } : new();

    internal static void PushMarch(this Player owner, MarchState march) => owner.Push(GAME.G_SMCampLineDataUpData,
        new sm_camp_update_line_data { LineData = new() { Pos = march.Fleet, LineData = march.Record(owner.Realm, isOwn: true) } });

    /// <summary>The doubling of a stay at an oil well or a steel mine: it lasts as long as the stay.</summary>
    public static camp_reward_buff_time BuffRecord(this MarchState march, Realm realm) => new()
    {
        BuffType = WorldRules.BuffOf(WorldRules.Mine(march.Target)), BuffEndTime = march.TimeLeft(realm), Values = { march.Id },
    };

    /// <summary>Free fleets are named too: that clears what the client knew of them.</summary>
    [AllianceRecord]
    static void AddFleets(Player player, sm_camp_user_info record)
    {
        var marches = player.MarchesOf().ToList();
        record.MaxPersionTradeLevel = player.State.World.TradeLevel;
        for (int fleet = 1; fleet <= WorldRules.Fleets; fleet++)
            record.LineDatas.Add(new me_camp_queue_pos_data
            {
                Pos = fleet, LineData = marches.Find(march => march.Fleet == fleet)?.Record(player.Realm, isOwn: true),
            });
        var doubled = marches.Where(static march => march is { IsDoubled: true, State: Line_State.LineWait });
        record.BuffInfos.Add(doubled.Select(march => march.BuffRecord(player.Realm)));
    }
}
