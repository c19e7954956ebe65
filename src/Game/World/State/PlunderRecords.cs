namespace Yunfan.Game;

/// <summary>What reports of marches and of raids have in common.</summary>
public abstract class BaseFightLogVo
{
    public long att_charid, be_att_charid, fight_time;
    public string att_name, be_att_name;
    public int att_headid, att_headidframe, be_att_headid, be_att_headidframe;
    public List<ItemInfo> items = [];

    /// <summary>Null for a fight that cannot be replayed.</summary>
    public save_battle_fight_data replayData;

    public long GetFirstItemInfoNum() => items is [var first, ..] ? first.num : 0;
}

/// <summary>A fight for a resource point.</summary>
public class CampFightLogVo : BaseFightLogVo
{
    public readonly sm_fight_opr sm_fight_opr;
    public readonly Line_move_type line_type;
    public readonly int res_id;
    public readonly long att_line_id, be_att_line_id;
    public readonly CampFightLogRewardVo reward_items;

    public CampFightLogVo(camp_fight_log data)
    {
        (att_charid, att_name, att_headid, att_headidframe) = (data.AttCharid, data.AttName, data.AttHeadid, data.AttHeadBoxId);
        (be_att_charid, be_att_name, be_att_headid, be_att_headidframe) = (data.BeAttCharid, data.BeAttName, data.BeAttHeadid, data.BeAttHeadBoxId);
        (fight_time, sm_fight_opr, line_type, res_id) = (data.FightTime, data.FightLog, data.LineType, data.ResId);
        (att_line_id, be_att_line_id, items) = (data.AttLineId, data.BeAttLineId, data.Items.ToItemInfos());
        if (data.RewardItems == null) return;
        reward_items = new();
        reward_items.FullData(data.RewardItems);
    }

    /// <summary>The attacker has won.</summary>
    public bool IsVictory() => sm_fight_opr?.FightResult is { Victory: true };
    public bool IsSelfVictory() => sm_fight_opr?.FightResult != null && IsVictory() == (att_charid == UserDataModel.Instance.UID);
}

/// <summary>A raid on a farm.</summary>
public class FarmWarFightLogVo : BaseFightLogVo
{
    public readonly bool result, no_read;

    public FarmWarFightLogVo(finca_fight_log data)
    {
        (att_charid, att_name, be_att_charid, be_att_name) = (data.AttCharId, data.AttName, data.BeAttCharId, data.BeAttName);
        (att_headid, att_headidframe, be_att_headid, be_att_headidframe) = (data.AttHeadId, data.AttHeadBoxId, data.BeAttHeadId, data.BeAttHeadBoxId);
        (fight_time, result, no_read) = (data.FightTime, data.Result, data.NoRead);
        items = [.. data.ItemInfo.Chunk(2).Where(static pair => pair.Length == 2).Select(static pair => new ItemInfo(pair[0], pair[1]))];
        replayData = data.FightRecord is { FightOprs.Count: > 0 } ? data.FightRecord : null;
    }
}

/// <summary>A player in the ranking by danger, or in the list of enemies.</summary>
public class FarmWarRankDataVo
{
    public readonly long char_id, power, last_time;
    public readonly string playername;
    public readonly int head_id, headframe, offcial_id, vip, camp_id, danger_value, hard_level, rob_id;

    /// <summary>Raids of the player on him, and his on the player.</summary>
    public readonly int me_count, enemy_count;
    public readonly bool isNotRead;
    public readonly List<ItemInfo> items = [];

    public FarmWarRankDataVo(show_fight_user data)
    {
        char_id = data.CharId;
        playername = data.Name;
        power = data.Power;
        head_id = data.HeadId;
        offcial_id = data.OffcialId;
        vip = data.Vip;
        (camp_id, danger_value, me_count, enemy_count) = (data.CampId, data.DangerValue, data.MeCount, data.EnemyCount);
        (headframe, items, hard_level, rob_id) = (data.HeadBoxId, data.Items.ToItemInfos(), data.HardLevel, data.RobId);
    }

    public FarmWarRankDataVo(show_last_fight_user data)
    {
        char_id = data.CharId;
        playername = data.Name;
        power = data.Power;
        head_id = data.HeadId;
        offcial_id = data.OffcialId;
        vip = data.Vip;
        (camp_id, danger_value, me_count, enemy_count) = (data.CampId, data.DangerValue, data.MeCount, data.EnemyCount);
        (last_time, isNotRead) = (data.LastTime, data.NoRead);
    }
}

/// <summary>A farm that a scan has found.</summary>
public class NWorldRobEnemyVo(show_fight_user data)
{
    public readonly long char_id = data.CharId, power = data.Power;
    public readonly string name = data.Name;
    public readonly int head_id = data.HeadId, head_boxId = data.HeadBoxId, offcial_id = data.OffcialId, vip = data.Vip, camp_id = data.CampId;
    public readonly int danger_value = data.DangerValue, me_count = data.MeCount, enemy_count = data.EnemyCount;
    public readonly int hard_level = data.HardLevel, rob_id = data.RobId;

    /// <summary>It is protected until then.</summary>
    public readonly float product_time = Deadline.In(data.ProductTime);

    /// <summary>What a raid takes from the farm and what it earns besides, together.</summary>
    public readonly List<ItemInfo> items = [.. data.Items.Concat(data.SysItems).GroupBy(static item => item.ItemId)
        .Select(static same => new ItemInfo(same.Key, same.Sum(static item => (long)item.Num)))];
}

/// <summary>The last scan for farms.</summary>
public class NWorldRobInfoVo(sm_camp_show_fight_system_list data)
{
    public readonly bool is_refresh = data.IsRefresh;

    /// <summary>No new scan before the first; the targets hold until the second.</summary>
    public readonly float finca_search_time = Deadline.In(data.FincaSearchTime), lock_result_time = Deadline.In(data.LockResultTime);
    public readonly List<NWorldRobEnemyVo> fight_users = [.. data.FightUsers.Select(static user => new NWorldRobEnemyVo(user))];

    /// <summary>Boosts bought and raids made today.</summary>
    public int search_buy_count = data.SearchBuyCount, day_finca_rob_num = data.DayFincaRobNum;
}

/// <summary>Who guards a farm.</summary>
public class NWorldFarmWarDefenseInfoVo(camp_defense_user_data data)
{
    public readonly long char_id = data.CharId, total_power = data.TotalPower;
    public readonly string name = data.Name;
    public readonly int head_id = data.HeadId, offcial_id = data.OffcialId, vip = data.Vip, level = data.Level, camp_id = data.CampId;
    public readonly List<NWorldFarmWarDefenseTeamInfoVo> tema_datas =
        [.. data.TemaDatas.Select(static team => new NWorldFarmWarDefenseTeamInfoVo(team.TotalPower, team.AttWaiters.ToArenaPersons()))];
}

public record NWorldFarmWarDefenseTeamInfoVo(long total_power, List<ArenaPersonVo> att_waiters);
