namespace Yunfan.Game;

/// <summary>The server sends what is left of a time, in milliseconds. Records keep its end, in seconds of the client's clock.</summary>
public static class Deadline
{
    public static float Now => TimeHelper.Instance.GetTime();
    public static float In(long milliseconds) => milliseconds / 1000f + Now;
}

/// <summary>One of the player's four fleets. Hero team i sails as fleet i + 1.</summary>
public class MeCampQueuePosVo(int pos)
{
    public readonly int pos = pos;

    /// <summary>Never null: a free fleet has a line with the id 0.</summary>
    public CampLineVo line_data = new();
    public CampTeamDataVo team_data;

    public MeCampQueuePosVo(me_camp_queue_pos_data data) : this(data.Pos)
    {
        if (data.LineData != null) line_data = new(data.LineData);
        if (data.TeamData != null) team_data = new(data.TeamData);
    }
}

/// <summary>A march of the player, as pages show it. The map has <see cref="NWLineVo"/> for the same march.</summary>
public class CampLineVo
{
    public long pLineID;
    public Line_State pLineState;
    public int pCampID, pVehicleID, pResID, is_fightSucc;
    public float pEndTime;
    public Vector2Int pBeginPos, pEndPos;
    public readonly List<CampMoveUserVo> pUserList = [];

    public CampLineVo() { }

    public CampLineVo(camp_line_data data)
    {
        (pLineID, pLineState, pEndTime) = (data.LineId, data.LineState, Deadline.In(data.EndTime));
        (pCampID, pVehicleID, pResID, is_fightSucc) = (data.CampId, data.VehicleId, data.ResId, data.LineData?.IsFightSucc ?? 0);
        (pBeginPos, pEndPos) = (CellOf(data.Startpos), CellOf(data.ToPos));
        pUserList = [.. (data.LineData?.MemberInfo ?? []).Select(static member => new CampMoveUserVo(member))];
    }

    public static Vector2Int CellOf(position place) => place == null ? default : new(place.X, place.Y);

    /// <summary>The player's own entry; null in a free fleet.</summary>
    public CampMoveUserVo Own => pUserList.Find(static member => member.pCharID == UserDataModel.Instance.UID);

    public void Release()
    {
        (pLineID, pLineState, pEndTime) = (0, Line_State.LineNone, 0);
        pCampID = pVehicleID = pResID = 0;
        pBeginPos = pEndPos = default;
        pUserList.Clear();
    }
}

/// <summary>A player on a march, with his heroes and what he carries.</summary>
public class CampMoveUserVo(camp_move_user_data data)
{
    public readonly long pCharID = data.CharId;
    public readonly string pName = data.Name;
    public readonly int pHeadID = data.HeadId, pHeadBoxID = data.NameBoxId, pPos = data.Pos;
    public readonly bool pIsGet = data.IsGet, pIsMaster = data.IsMaster;
    public readonly List<ArenaPersonVo> pFightPersonList = data.WaiterFights.ToArenaPersons();
    public readonly List<ItemInfo> pAwardList = data.Items.ToItemInfos();
}

/// <summary>Who else is on his way to a target; the name is empty for nobody.</summary>
public class CampCheckLineInfoVo(sm_camp_check_line_info data)
{
    public readonly string name = data.Name;
    public readonly int camp_id = data.CampId, offcial_id = data.OffcialId, vip = data.Vip, head = data.HeadId, headframe = data.HeadBoxId;
}

/// <summary>Who holds a resource point.</summary>
public class CampResDataVo(camp_res_data data)
{
    public readonly int res_id = data.ResId, head_id = data.HeadId, name_boxid = data.NameBoxid, camp_id = data.CampId;

    /// <summary>0 for a free point.</summary>
    public readonly long char_id = data.CharId;
    public readonly string name = data.Name;
    public readonly List<ArenaPersonVo> att_waiters = data.AttWaiters.ToArenaPersons();

    /// <summary>Until he leaves.</summary>
    public readonly Countdown end_time = new() { Milliseconds = data.EndTime };
}

/// <summary>The beast that all alliances chase.</summary>
public class CampBossDataVo(sm_camp_boss_data data)
{
    /// <summary>0 while there is none.</summary>
    public readonly int boss_search_id = data.BossSearchId;
    public readonly bool is_end = data.IsEnd;
    public readonly List<CampDmgListVo> dmg_datas = [.. data.DmgDatas.Select(static camp => new CampDmgListVo(camp.CampId, camp.TotalDmg))];

    /// <summary>Until it leaves.</summary>
    public readonly Countdown end_time = new() { Milliseconds = data.EndTime };
}

public record CampDmgListVo(int camp_id, long total_dmg);

/// <summary>A row of the ranking by damage to the beast.</summary>
public class UserRankDataVo(user_rank_data data, int rank)
{
    public readonly int rank = rank, camp_id = data.CampId, head_id = data.HeadId, headframe = data.HeadBoxId;
    public readonly long char_id = data.CharId, dmg = data.Dmg;
    public readonly string name = data.Name;
}

public static class ArenaPersons
{
    public static List<ArenaPersonVo> ToArenaPersons(this IEnumerable<arena_waiter_data> heroes) => [.. heroes.Select(static data =>
    {
        var hero = new ArenaPersonVo();
        hero.FullData(data);
        return hero;
    })];
}
