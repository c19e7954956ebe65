namespace Yunfan.Tests.Bot;

/// <summary>Walks through the maze, plot by plot: it fights, opens boxes and passes all else by.</summary>
sealed class Diver(Seat seat, Fighter fighter) : Role(seat)
{
    MazeRun Run => State.Maze;

    public override void Pursue(Goal task)
    {
        if (task.Fact != Fact.DungeonFields) return;
        if (Run == null) Do(new cm_dungeon_start { WaiterObjIds = { TeamIds } });
        if (Run.IsAllFinished) return;

        var plot = Run.Plots.Find(plot => plot.IsLocked && plot.Id > Run.PlotId) ?? Run.Plots.Find(Run.CanReach);
        if (!plot.IsLocked) Do(new cm_dungeon_lock_next_plot { PlotId = plot.Id });
        if (Finish(plot)) Do(new cm_dungeon_goto_next_plot { PlotId = plot.Id });
    }

    bool Finish(MazePlot plot)
    {
        var use = new cm_dungeon_next_plot_opr { PlotId = plot.Id };
        if (plot.Kind == DUNGEON_EVENT.DungeonRndMonster)
        {
            use.WaiterIds.AddRange(Run.Party.Where(MazeParty.IsAlive).Select(member => new dungeon_waiter_select { WaiterObjId = member.Id }));
            if (!fighter.Beat(plot, use)) return false;
            Do(new cm_dungeon_choose_talent { PlotId = plot.Id });
        }
        else if (plot.Kind is DUNGEON_EVENT.DungeonBox or DUNGEON_EVENT.DungeonDoctor) Do(use);
        else Do(new cm_dungeon_finish_next_plot { PlotId = plot.Id });
        return true;
    }
}
