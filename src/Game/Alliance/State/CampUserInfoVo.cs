namespace Yunfan.Game;

/// <summary>The player's own standing in his alliance. The world map writes the counters of teams.</summary>
public class CampUserInfoVo
{
    /// <summary>0 without an alliance, and without an office.</summary>
    public int camp_id, offcial_id;
    public int total_contri, pPowerRank;
    public int day_gift_num, day_help_count, day_beHelp_count, day_add_money;

    /// <summary>Bit i says that donation box i was taken today.</summary>
    public int day_get_flag;
    public bool day_get_help_task;
    public long next_recover_power_time;
    public int day_open_team_num, day_help_team_num, day_team_boss_num;

    /// <summary>The hero team, from 0, that helps boss teams unasked.</summary>
    public int is_auto_enter_team = FarmRules.NoHelpingTeam;

    /// <summary>His own requests for help.</summary>
    public readonly List<CampHelpInfoVo> helpInfoList = [];
    readonly Dictionary<int, CampDonateInfoVo> _campDonateDic = [];

    public void FullData(sm_camp_simple_user_info data)
    {
        (camp_id, offcial_id, total_contri, pPowerRank) = (data.CampId, data.OffcialId, data.TotalContri, data.PowerRank);
        (day_gift_num, day_help_count, day_beHelp_count) = (data.DayGiftNum, data.DayHelpCount, data.DayBeHelpCount);
        (day_add_money, day_get_flag, day_get_help_task) = (data.DayAddMoney, data.DayGetFlag, data.DayGetHelpTask);
        (day_open_team_num, day_help_team_num, day_team_boss_num) = (data.DayOpenTeamNum, data.DayHelpTeamNum, data.DayTeamBossNum);
        (next_recover_power_time, is_auto_enter_team) = (data.NextRecoverPowerTime, data.IsAutoEnterTeam);
    }

    public void Clear()
    {
        camp_id = 0;
        _campDonateDic.Clear();
    }

    // ---- Donations ----

    public void UpdateCampDonateInfo(camp_donate data)
    {
        _campDonateDic.TryAdd(data.DonateId, new());
        _campDonateDic[data.DonateId].FullData(data);
    }

    public bool GetBoxStage(int index) => (day_get_flag & 1 << index) != 0;
    public CampDonateInfoVo GetCampDonateInfoById(int donateId) => _campDonateDic.GetValueOrDefault(donateId);
    public bool IsSuggestDonate() => _campDonateDic.Values.Any(static donation => donation.IsCanDonate());

    // ---- Help ----

    /// <summary>Takes a request of his own; true when it is a new one. A known one keeps its helper's name.</summary>
    public bool MergeHelpInfo(me_camp_help_info data)
    {
        var known = helpInfoList.Find(request => request.request_id == data.HelpId);
        if (known != null) known.TakeCounts(data);
        else helpInfoList.Add(new(data));
        return known == null;
    }

    public CampHelpInfoVo GetMyRequestHelpInfoByItemId(int itemId) => helpInfoList.Find(request => request.item_id == itemId);

    public string GetItemHelpState(int itemId) => helpInfoList.FindAll(request => request.item_id == itemId) switch
    {
        [{ IsComplete: false }] => "求助中",
        [{ IsComplete: true }, { IsComplete: true }] => "已完成",
        [_, _] => "已求助",
        _ => null,
    };
}

/// <summary>How often the player has donated in one way today.</summary>
public class CampDonateInfoVo
{
    public int donate_id, day_count;
    public long next_donate_time;

    public TableCampDonate pTableData => TableDataManager.GetById<TableCampDonate>(donate_id, false);
    public int pMaxDonateCount => pTableData?.count ?? 0;

    public void FullData(camp_donate data) => (donate_id, day_count, next_donate_time) = (data.DonateId, data.DayCount, data.NextDonateTime);

    public bool IsCanDonate() =>
        day_count < pMaxDonateCount && pTableData.cost is [var item, var price, ..] && BagConfig.Instance.GetItemNum(item) >= price;
}

/// <summary>A member's request for an item.</summary>
public class CampHelpInfoVo
{
    public int request_id, item_id;

    /// <summary>How many are asked for, how many have come, and how many of those wait to be fetched.</summary>
    public int max_request_num, cur_request_num, can_get_num;

    /// <summary>Who has helped; known of the player's own requests only.</summary>
    public string help_name;

    /// <summary>Who asks; known of the entries of the alliance's list only.</summary>
    public long charId;
    public string name;
    public int offcial_id, vip, head_id, headframe;

    public CampHelpInfoVo(camp_help_info data)
    {
        (request_id, item_id, max_request_num, cur_request_num) = (data.RequestId, data.ItemId, data.MaxRequestNum, data.CurRequestNum);
        charId = data.CharId;
        name = data.Name;
        offcial_id = data.OffcialId;
        vip = data.Vip;
        head_id = data.HeadId;
        headframe = data.HeadBoxid;
    }

    public CampHelpInfoVo(me_camp_help_info data)
    {
        (request_id, help_name) = (data.HelpId, data.HelpName);
        TakeCounts(data);
    }

    public bool IsComplete => cur_request_num == max_request_num;

    public void TakeCounts(me_camp_help_info data) =>
        (item_id, max_request_num, cur_request_num, can_get_num) = (data.ItemId, data.MaxRequestNum, data.CurRequestNum, data.CanGetNum);
}
