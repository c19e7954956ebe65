using static ProtocPacket.DUNGEON_EVENT;

namespace Yunfan.Server;

/// <summary>A run as the client gets it.</summary>
static class MazeMessages
{
    const int PerPercent = MazeRules.FullHealth / 100;

    static int FullEnergy => new BattleNumbers().MaxPower;

    public static dungeon_all_data MazeRecord(this Player player)
    {
        var header = new dungeon_base_data { DungeonType = DUNGEON_TYPE_EVENT.TypeCommon, NextClearTime = player.Realm.Clock.UntilMidnight };
        if (player.State.Maze is not { } run) return new() { DungeonBase = header, DungeonData = new() };
        (header.ChapterId, header.PlotId, header.IsAllFinish) = (run.Chapter, run.PlotId, run.IsAllFinished);
        (header.CreatTime, header.DungeonLevel, header.EnterPower) = (run.Created, run.Yardstick.Level, run.Yardstick.TeamPower);
        var floors = run.Plots.GroupBy(plot => plot.Floor).Select(floor => new dungeon_floor_plot { Plots = { floor.Select(run.Record) } });
        return new()
        {
            DungeonBase = header,
            DungeonData = new()
            {
                // The first floor goes empty: the client puts the start there.
                FloorPlots = { new dungeon_floor_plot(), floors },
                Waiters = { run.OwnRecords() }, TempWaiter = { run.HiredRecords() }, LastWaiterIds = { run.Lineup.Select(Choice) },
                FloorTalents = { run.Talents.CountBy(id => id).Select(t => new dungeon_talent_info { TalentId = t.Key, TalentLevel = t.Value }) },
            },
        };
    }

    static dungeon_waiter_select Choice(int member) =>
        member > MazeMember.HiredFrom ? new() { TempWaiterIndex = member - MazeMember.HiredFrom } : new() { WaiterObjId = member };

    // ---- The party ----

    public static sm_dungeon_update_waiters PartyUpdate(this MazeRun run, MazePlot plot = null) =>
        new() { WaiterDatas = { run.OwnRecords() }, TempWaiters = { run.HiredRecords() }, PlotData = plot == null ? null : run.Record(plot) };

    public static IEnumerable<dungeon_waiter> OwnRecords(this MazeRun run) =>
        from member in run.Party
        where !member.IsHired()
        select new dungeon_waiter
        {
            WaiterObjId = member.Id, WaiterId = member.Template,
            HpPercent = member.HpPercent * PerPercent, CurPower = member.Energy, FullPower = FullEnergy,
        };

    public static IEnumerable<dungeon_temp_waiter> HiredRecords(this MazeRun run) =>
        from member in run.Party
        where member.IsHired()
        let fighter = run.Mercenary(member.Template)
        select new dungeon_temp_waiter
        {
            Index = member.Id - MazeMember.HiredFrom, WaiterId = member.Template, Level = fighter.Level, Star = fighter.Star,
            HpPercent = member.HpPercent * PerPercent, CurPower = member.Energy, FullPower = FullEnergy,
            FightData = fighter.FightData, FightPower = int.CreateSaturating(fighter.TotalPower),
        };

    // ---- Plots ----

    public static dungeon_plot Record(this MazeRun run, MazePlot plot)
    {
        var record = new dungeon_plot
        {
            PlotId = plot.Id, EventId = plot.Dungeon, EventType = plot.Kind,
            IsLock = plot.IsLocked, IsFinish = plot.IsFinished, IsChoose = plot.IsTalentChosen, FinishTalentIds = { plot.Talents },
        };
        switch (plot.Kind)
        {
            case DungeonRndMonster: AddFoes(record, plot); break;
            case DungeonWaiterInvite: AddMercenaries(record, plot.Offers.ConvertAll(run.Mercenary)); break;
            case DungeonBusniss: AddGoods(record, plot); break;
            case DungeonNextChapter: record.EventData.Add([0, run.Rule().doors > 1 ? 1 : 0, run.DoorOpensByItself() ? 1 : 0]); break;
        }
        return record;
    }

    static void AddFoes(dungeon_plot record, MazePlot plot)
    {
        int[] wave = plot.Wave(), monsters = wave[1..];
        record.EventData.Add([monsters.Length, .. wave]);
        foreach (var (item, count) in plot.Spoils()) record.EventData1.Add([item, (int)count]);
        long share = Math.DivRem(plot.Power, monsters.Length, out long rest);
        var foes = monsters.Select((id, place) =>
            new dungeon_monster { MonsterId = id, HpPercent = 100, TotalPower = share + (place == 0 ? rest : 0) });
        record.TeamMonsters.Add(new dungeon_monster_team { DungeonFormation = wave[0], Monsters = { foes } });
    }

    static void AddMercenaries(dungeon_plot record, List<arena_waiter_data> fighters)
    {
        foreach (var fighter in fighters) record.EventData.Add([fighter.Id, fighter.Level, fighter.Star]);
        var any = fighters[0];
        long[] shared = [any.FightData.Attack, any.FightData.MaxHp, 0, any.TotalPower];
        record.EventData1.Add(shared.Select(int.CreateSaturating));
    }

    static void AddGoods(dungeon_plot record, MazePlot plot)
    {
        for (int place = 0; place < plot.Offers.Count; place++)
        {
            var (goods, price) = plot.Ware(place);
            int isSold = plot.Sold.Contains(place) ? 1 : 0;
            record.EventData.Add([goods.Item, (int)goods.Count, (int)MoneyItems.KindOf(price.Item), (int)price.Count, isSold]);
        }
    }
}
