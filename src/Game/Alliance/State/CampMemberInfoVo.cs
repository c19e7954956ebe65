namespace Yunfan.Game;

/// <summary>A member of an alliance.</summary>
public class CampMemberInfoVo
{
    public long char_id, power;
    public string name;
    public int camp_id, offcial_id, level, contri, head_id, headframe, vip, pPowerRank, city_id;

    public CampMemberInfoVo() { }
    public CampMemberInfoVo(camp_member_info data) => FullData(data);

    public void FullData(camp_member_info data)
    {
        char_id = data.CharId;
        name = data.Name;
        level = data.Level;
        power = data.Power;
        vip = data.Vip;
        (camp_id, offcial_id, contri, pPowerRank) = (data.CampId, data.OffcialId, data.Contri, data.PowerRank);
        (head_id, headframe, city_id) = (data.HeadId, data.HeadBoxId, data.CityId);
    }
}

/// <summary>A member in the ranking of all time, which tells neither his alliance nor his home.</summary>
public sealed class CampHistoryRank_MemberInfoVo : CampMemberInfoVo
{
    public CampHistoryRank_MemberInfoVo(history_member_info data)
    {
        char_id = data.CharId;
        name = data.Name;
        level = data.Level;
        power = data.Power;
        vip = data.Vip;
        (offcial_id, contri, head_id, headframe) = (data.OffcialId, data.Contri, data.HeadId, data.HeadBoxId);
    }
}

/// <summary>The members by what they have contributed this week, the best first. The player's place is 0 when he has none.</summary>
public record CampContriRankInfoVo(int me_contri_rank, int me_contri, IReadOnlyList<CampMemberInfoVo> member_list);

/// <summary>The same for all time.</summary>
public sealed record CampHistoryRankInfoVo(int me_contri_rank, int me_contri, IReadOnlyList<CampMemberInfoVo> member_list)
    : CampContriRankInfoVo(me_contri_rank, me_contri, member_list);
