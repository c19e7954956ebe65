namespace Yunfan.Tests.Bot;

/// <summary>Sails from island to island, and takes what the sea gives on the way: drops, chests, things in the fog, pirates.</summary>
sealed class Sailor(Seat seat, Fighter fighter) : Role(seat)
{
    const double Sailing = 15;

    SeaState Sea => State.Sea;

    public override void Pursue(Goal task)
    {
        if (task.Fact is Fact.IslandsCleared) Conquer();
        else if (task is { Fact: Fact.BattlesWon, Argument: (int)E_Fight_Type.FightClearSeaSideFight }) SinkPirate();
        else if (task is { Fact: Fact.BattlesWon, Argument: (int)E_Fight_Type.FightIslandFogRobber }) LookIntoFog();
    }

    public override void Tend(Goal task)
    {
        for (int chapter = 1; chapter <= Sea.Chapter; chapter++) TakeRewards(chapter);
        foreach (var (index, target) in Rows<TableSCTarget>().Index())
            if (target.targetNed <= Me.ChaptersCleared() && !Sea.Targets.Contains(target.id))
                Do(new cm_island_get_goal_reward { IslandNumIndex = index });
        while (Me.ChaptersCleared() > 0 && Me.Money(MONEY_TYPE.IslandQuick) > 0)
            Do(new cm_island_quick_chapter_reward { ChapterId = Me.ChaptersCleared() });
        LookIntoFog();
        Repeat(SinkPirate);
    }

    void Conquer()
    {
        int chapter = Me.SeaChapter();
        var island = SeaRules.Islands(chapter).OrderBy(row => row.isBossIsland).FirstOrDefault(row => !Me.HasBeaten(row));
        if (island == null || !fighter.Dares(island)) return;
        Seat.Spend(Sailing);
        if (!fighter.Beat(island, new cm_island_event_data_opr { IslandEventId = island.eventID })) return;
        Do(new cm_island_get_drop_item { CharpterId = chapter, PickIndex = { Sea.Drops.Where(drop => !drop.IsTaken).Select(drop => drop.Index) } });
        TakeRewards(chapter);
    }

    void TakeRewards(int chapter)
    {
        var chests = SeaRules.Chests(chapter)
            .FindAll(chest => chest.doneTimes <= Me.IslandsBeaten(chapter) && !Sea.Chests.GetValueOrDefault(chapter).HasBit(chest.chestIndex));
        if (chests.Count > 0) Do(new cm_island_get_chapter_reward { ChapterId = chapter, BoxIndexs = { chests.Select(chest => chest.chestIndex) } });
    }

    void LookIntoFog()
    {
        foreach (var fog in Sea.FogEvents.ToList())
        {
            var visit = new cm_island_fog_event { FogEventId = fog.Id };
            if (fog.Type == fog_eventType.FogEventRewardBox) Do(visit);
            else fighter.Beat(fog, visit);
        }
    }

    /// <summary>The weakest fleet first, and its flagship last.</summary>
    bool SinkPirate()
    {
        var ship = Rows<TableSeaRoverShip>()
            .Where(ship => Row<TableSeaRoverGrade>(ship.difficulty).condition <= Me.ChaptersCleared() && !Sea.SunkShips.Contains(ship.id))
            .MinBy(ship => (ship.difficulty, -ship.type));
        return ship != null && fighter.Beat(ship, new cm_clear_sea_side_stage_challenge { MonsterIndex = (uint)ship.id });
    }
}
