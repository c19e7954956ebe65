using static ProtocPacket.DUNGEON_EVENT;

namespace Yunfan.Game;

/// <summary>The plots of one floor, from left to right. A floor that comes without any is the start, and gets the empty plot 0.</summary>
public class DungeonFloorPlotVo(dungeon_floor_plot data)
{
    public readonly List<DungeonPlotVo> plots = [.. data.Plots.DefaultIfEmpty(new()).Select(static plot => new DungeonPlotVo(plot))];

    /// <summary>The plot that the party has chosen here; null while the choice is open.</summary>
    public DungeonPlotVo Chosen => plots.FindLast(static plot => plot.is_lock || plot.is_finish || plot.is_choose);
}

public class DungeonPlotVo
{
    public int plot_id, event_id;
    public DUNGEON_EVENT event_type;

    /// <summary>What they mean depends on the kind of the plot.</summary>
    public List<int> event_data, event_data1;

    /// <summary>The party has chosen the plot; its event is done; the talent of its victory is chosen.</summary>
    public bool is_lock, is_finish, is_choose;
    public List<int> finish_talent_ids, bind_talent_ids;
    public readonly List<DungeonMonsterTeamVo> team_monsters = [];

    public DungeonPlotVo(dungeon_plot data) => FullData(data);

    public bool IsFight => event_type is DungeonRndMonster or DungeonBattle;
    public bool IsBox => event_type == DungeonBox;
    public bool IsDoor => event_type == DungeonNextChapter;
    public bool HasSecondDoor => IsDoor && event_data is [_, >= 1, ..];
    public bool OpensByItself => IsDoor && event_data is [_, _, 1, ..];

    public void FullData(dungeon_plot data)
    {
        (plot_id, event_id, event_type) = (data.PlotId, data.EventId, data.EventType);
        (event_data, event_data1) = ([.. data.EventData], [.. data.EventData1]);
        (is_lock, is_finish, is_choose) = (data.IsLock, data.IsFinish || plot_id == 0, data.IsChoose);
        (finish_talent_ids, bind_talent_ids) = ([.. data.FinishTalentIds], [.. data.BindTalentIds]);

        team_monsters.Clear();
        if (event_type == DungeonRndMonster) ReadTeams();
        if (data.TeamMonsters.Count > team_monsters.Count) Log.Error("event_data里没有对应的怪物信息");
        else foreach (var (team, numbers) in team_monsters.Zip(data.TeamMonsters)) team.FullData(numbers);
    }

    /// <summary>Each team is a count, a formation and so many monsters.</summary>
    void ReadTeams()
    {
        for (int at = 0; at + 2 < event_data.Count; at += 2 + team_monsters[^1].monsters.Count)
            team_monsters.Add(new(event_data[at + 1], [.. event_data.Skip(at + 2).Take(event_data[at])]));
    }
}

public class DungeonMonsterTeamVo(int formation, List<int> monsterIds)
{
    const int BossType = 3, OverlordType = 5;

    public readonly int dungeon_formation = formation, pPlotIcon = MazeRules.PlotIcon(monsterIds);
    public List<DungeonMonsterVo> monsters { get; private set; } = monsterIds.ConvertAll(static id => new DungeonMonsterVo(id));

    /// <summary>-1 when there is none.</summary>
    public int bossIndex => monsters.FindLastIndex(static monster => monster.Row.monsterType is BossType or OverlordType);
    public DungeonMonsterVo pBoss => monsters.ElementAtOrDefault(bossIndex);
    public List<DungeonMonsterVo> pMonsterList => [.. monsters.Where((_, place) => place != bossIndex)];
    public long pTotleFightNum => monsters.Sum(static monster => monster.total_power);

    public void FullData(dungeon_monster_team data)
    {
        if (data.Monsters.Count != monsters.Count) Log.Error("怪物战斗数据 与 event_data不匹配");
        else monsters = [.. data.Monsters.Select(DungeonMonsterVo.Of)];
    }
}

public record DungeonMonsterVo(int monster_id, long fix_hp = 0, long hp_percent = 100, int cur_power = 100, long total_power = 0)
{
    public SaveFightDataVo fight_base { get; } = new();
    public TableMTMonster Row => TableDataManager.GetById<TableMTMonster>(monster_id);

    public static DungeonMonsterVo Of(dungeon_monster data)
    {
        var monster = new DungeonMonsterVo(data.MonsterId, data.FixHp, data.HpPercent, data.CurPower, data.TotalPower);
        monster.fight_base.FullData(data.FightBase ?? new());
        return monster;
    }
}
