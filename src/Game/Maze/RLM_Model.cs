namespace Yunfan.Game;

/// <summary>The player's run through the maze.</summary>
public class RLM_Model : Proxy<RLM_Model>
{
    public const int NoPlot = -1;

    /// <summary>Null until the server has told of it. A login, a start and a new chapter replace it; all else changes it in place.</summary>
    public DungeonAllDataVo DungeonAllDataVo;
    public DUNGEON_TYPE_EVENT DungeonType;

    /// <summary>A fight that was just won, until the party is asked to go on from it.</summary>
    public int FinishedNextPlotId = NoPlot;

    public DungeonBaseDataVo Header => DungeonAllDataVo?.dungeon_base;
    public DungeonFightDataVo Run => DungeonAllDataVo?.dungeon_data;

    public bool IsKnown => DungeonAllDataVo != null;
    public long creat_time => Header?.creat_time ?? 0;
    public float next_clear_time => Header?.next_clear_time ?? 0;
    public bool is_all_finish => Header is { is_all_finish: true };
    public bool HasFloors => Run is { floor_plots.Count: > 0 };
    public bool IsPlaying => creat_time > 0 && !is_all_finish;

    public bool RedPoint => OpenFuncSystem.Instance.GetFuncOpen((int)TableOpenFuncEnum.PersonTalent) && next_clear_time > 0 && !is_all_finish;

    public override void OnReset() => (DungeonAllDataVo, FinishedNextPlotId, DungeonType) = (null, NoPlot, default);
}
