namespace Yunfan.Game;

/// <summary>Several players who set out together.</summary>
public class CampTeamDataVo(camp_team_data data)
{
    public readonly long team_id = data.TeamId, TargetId = data.TargetId;
    public readonly Line_move_type team_type = data.TeamType;
    public readonly int team_level = data.TeamLevel;

    /// <summary>Milliseconds until it sets out, as sent; and that moment on the client's clock.</summary>
    public readonly long start_time = data.StartTime;
    public readonly float StartTimer = Deadline.In(data.StartTime);
    public readonly List<CampTeamUserDataVo> user_datas = [.. data.UserDatas.Select(static member => new CampTeamUserDataVo(member))];

    /// <summary>The reward that waits to be collected.</summary>
    public readonly List<ItemInfo> items = data.Items.ToItemInfos();

    public long TotlePower() => user_datas.Sum(static member => member.total_power);

    /// <summary>The player's own entry; null when he is no member.</summary>
    public CampTeamUserDataVo Own => user_datas.Find(static member => member.char_id == UserDataModel.Instance.UID);
}

public class CampTeamUserDataVo(camp_team_user_data data)
{
    public readonly long char_id = data.CharId, total_power = data.TotalPower;
    public readonly string name = data.Name;
    public readonly int head_id = data.HeadId, headframeid = data.HeadBoxId, pos = data.Pos, offcial_id = data.OffcialId, vip = data.Vip;
    public readonly List<ArenaPersonVo> att_waiters = data.AttWaiters.ToArenaPersons();
}

/// <summary>A team in the list of those that look for members.</summary>
public class CampSimpleTeamDataVo(camp_simple_team_data data)
{
    public readonly long team_id = data.TeamId, char_id = data.CharId, target_id = data.TargetId;
    public readonly long total_power = data.TotalPower, limit_power = data.LimitPower;
    public readonly string name = data.Name;
    public readonly int head_id = data.HeadId, headframe = data.HeadBoxId, member_num = data.MemberNum;
    public readonly Line_move_type team_type = data.TeamType;
    public readonly List<long> member_charidList = [.. data.MemberCharid];
}

/// <summary>The team boss of one level.</summary>
public class NWorldTeamBossInfoVo(team_boss_info data)
{
    public const int ShownSeconds = 180;

    /// <summary>The boss is a monster's id; 0 while none is open.</summary>
    public readonly int level = data.Level, boss_id = data.BossId;
    public readonly long enter_power = data.EnterPower, cur_power = data.CurPower;
    public readonly float timer = data.BossId > 0 ? Deadline.Now + ShownSeconds : 0;
}

public class NWorldTeamBossInvite(sm_camp_invite_boss_team data)
{
    public readonly NWorldTeamBossInfoVo invite_info = data.InviteInfo == null ? null : new(data.InviteInfo);
    public readonly int head_id = data.HeadId, head_boxId = data.HeadBoxId, camp_id = data.CampId, vip = data.Vip;
    public readonly string name = data.Name;
}

// ---- Mass attacks on a farm ----

public class CampMassInviteInfoVo(sm_camp_mass_invite_info data)
{
    public readonly long char_id = data.CharId, power = data.Power, team_id = data.TeamId;
    public readonly string name = data.Name;
    public readonly int vip = data.Vip;
    public readonly float end_time = Deadline.Now + TableNWorldBase.NWorldFarmWarMassTimer;
}

/// <summary>A member who can be invited.</summary>
public class CampMassOnlineMemberVo(online_member data)
{
    public readonly long charId = data.CharId, power = data.Power;
    public readonly string name = data.Name;
    public readonly int offcial_id = data.OffcialId, vip = data.Vip, head_id = data.HeadId;
    public bool isInvited;
}

/// <summary>The target.</summary>
public class CampMassTeamInfoVo(mass_team_info data)
{
    public readonly long char_id = data.CharId, power = data.Power;
    public readonly string name = data.Name;
    public readonly int vip = data.Vip, offcial_id = data.OffcialId, camp_id = data.CampId;
    public readonly float end_time = Deadline.In(data.EndTime);
    public readonly NWIslandVo pIslandVo = new(data.FincaData ?? new());
}

/// <summary>The mass attack that the player takes part in.</summary>
public class CampMassUpdateTeamInfo(camp_mass_update_team_info data)
{
    public readonly CampMassTeamInfoVo att_target_info = new(data.AttTargetInfo ?? new());
    public readonly List<CampTeamUserDataVo> user_datas = [.. data.UserDatas.Select(static member => new CampTeamUserDataVo(member))];
}
