namespace Yunfan.Game;

/// <summary>The player's alliance. The model keeps one for its whole life, so pages may hold on to it.</summary>
public class CampInfoVo
{
    public int camp_id, level, exp;
    public long power, master_id;
    public string master_name = "", note = "";

    /// <summary>Until the offices are given anew.</summary>
    public readonly Countdown next_chooce_master_time = new();

    /// <summary>What all members have donated today. It opens the donation boxes.</summary>
    public int pDayGuildExp;

    public string CampName => TableDataManager.GetById<TableCamp>(camp_id, false)?.unionName ?? "...";
    public int MaxExp => TableDataManager.GetById<TableCampLevel>(level, false)?.maxExp ?? 0;
    public float LevelProgress => MaxExp == 0 ? 0 : (float)exp / MaxExp;

    public void FullData(camp_info data)
    {
        camp_id = data.CampId;
        level = data.Level;
        exp = data.Exp;
        power = data.Power;
        note = data.Note;
        (master_id, master_name, next_chooce_master_time.Milliseconds) = (data.MasterId, data.MasterName, data.NextChooceMasterTime);
        pDayGuildExp = data.DayGuildExp;
    }
}

/// <summary>An alliance as the page of choosing knows it.</summary>
public sealed record CampSimpleInfoVo(int camp_id, long power);

public sealed record CampSkillInfoVo(int skillId, int skillLevel);

/// <summary>A line of the alliance's log. Its info holds the arguments of its sentence, parted by "|".</summary>
public sealed record CampLogInfoVo(camp_log_type logType, string info, long createTime)
{
    const int JoinedWord = 31100016, DonatedWord = 31100015, LeftWord = 31100017, BossWord = 31100018;

    public bool IsDonation => logType is >= camp_log_type.OprLowContri and <= camp_log_type.OprHighContri;
    public string Name => Argument(0);
    public string Time => Utils.NormalizeTimpstamp0(createTime / 1000, "M-d HH:mm:ss");

    /// <summary>What a donation has added to the alliance's fund. Lines of older saves do not tell it.</summary>
    public string Fund => Argument(2);

    public string Sentence => logType switch
    {
        camp_log_type.OprEnter => WordConfig.GetText(JoinedWord, Name),
        camp_log_type.OprLeave => WordConfig.GetText(LeftWord, Name),
        camp_log_type.OprBoss => WordConfig.GetText(BossWord, Name),
        _ => IsDonation ? WordConfig.GetText(DonatedWord, Name, Argument(1)) : "",
    };

    string Argument(int place) => info.Split('|').ElementAtOrDefault(place) ?? "";
}
