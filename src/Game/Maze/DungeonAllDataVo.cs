namespace Yunfan.Game;

/// <summary>A run through the maze, as the server has told it.</summary>
public class DungeonAllDataVo(dungeon_all_data data)
{
    public readonly DungeonBaseDataVo dungeon_base = new(data?.DungeonBase ?? new());
    public readonly DungeonFightDataVo dungeon_data = new(data?.DungeonData ?? new());
}

public class DungeonBaseDataVo(dungeon_base_data data)
{
    public readonly DUNGEON_TYPE_EVENT DungeonType = data.DungeonType;
    public readonly int dungeon_level = data.DungeonLevel, chapter_id = data.ChapterId;
    public readonly long enter_power = data.EnterPower;
    public readonly bool is_all_finish = data.IsAllFinish;

    /// <summary>Where the party stands.</summary>
    public int plot_id = data.PlotId;

    /// <summary>When the player set out; 0 when he has not.</summary>
    public readonly long creat_time = data.CreatTime;

    /// <summary>When the maze is built anew, by <see cref="TimeHelper.GetTime"/>; 0 when the server has named no time.</summary>
    public readonly float next_clear_time = data.NextClearTime > 0 ? data.NextClearTime / 1000f + TimeHelper.Instance.GetTime() : 0;
}

/// <summary>The chapter's floors, the lowest first; the party; and the talents.</summary>
public class DungeonFightDataVo(dungeon_fight_data data)
{
    public readonly List<DungeonFloorPlotVo> floor_plots = [.. data.FloorPlots.Select(static floor => new DungeonFloorPlotVo(floor))];
    public readonly List<DungeonWaiterVo> waiters = [.. data.Waiters.Select(static hero => new DungeonWaiterVo(hero))];
    public readonly List<DungeonTempWaiterVo> temp_waiter = [.. data.TempWaiter.Select(static hero => new DungeonTempWaiterVo(hero))];
    public readonly List<DungeonTalentInfoVo> floor_talents = [.. data.FloorTalents.Select(DungeonTalentInfoVo.Of)];
    public readonly List<DungeonTalentInfoVo> chapter_talents = [.. data.ChapterTalents.Select(DungeonTalentInfoVo.Of)];
    public readonly List<int> filter_talents = [.. data.FilterTalents], befor_talents = [.. data.BeforTalents];

    /// <summary>Who fought last.</summary>
    public List<DungeonWaiterSelectVo> last_waiter_ids =
        [.. data.LastWaiterIds.Select(static c => new DungeonWaiterSelectVo(c.WaiterObjId, c.TempWaiterIndex))];

    /// <summary>The player's own heroes, then the hired ones.</summary>
    public List<PartyMember> Party => [.. waiters, .. temp_waiter];

    public DungeonPlotVo GetPlotVo(int plotId) => floor_plots.SelectMany(static floor => floor.plots).FirstOrDefault(plot => plot.plot_id == plotId);

    /// <summary>Refreshes a plot in place. Null when the run has no such plot.</summary>
    public DungeonPlotVo UpdataPlot(dungeon_plot news)
    {
        if (news == null || GetPlotVo(news.PlotId) is not { } plot) return null;
        if (plot.IsFight && !plot.is_finish && news.IsFinish) RLM_Model.Instance.FinishedNextPlotId = plot.plot_id;
        plot.FullData(news);
        return plot;
    }

    public void UpdateWaiters(IEnumerable<dungeon_waiter> news)
    {
        foreach (var hero in news) waiters.Find(known => known.waiter_obj_id == hero.WaiterObjId)?.FullData(hero);
    }

    public void DeleteWaiters(ICollection<int> objIds) => waiters.RemoveAll(hero => objIds.Contains(hero.waiter_obj_id));

    public void UpdateTempWaiters(IEnumerable<dungeon_temp_waiter> news)
    {
        foreach (var hero in news)
        {
            if (temp_waiter.Find(hired => hired.index == hero.Index) is { } known) known.FullData(hero);
            else temp_waiter.Add(new(hero));
        }
    }
}

public record DungeonTalentInfoVo(int talent_id, int talent_level = 1, int count = 0)
{
    public static DungeonTalentInfoVo Of(dungeon_talent_info data) => new(data.TalentId, data.TalentLevel, data.Count);
}
