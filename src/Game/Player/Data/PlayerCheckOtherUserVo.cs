namespace Yunfan.Game;

/// <summary>What the server tells of another player who was looked up.</summary>
public class PlayerCheckOtherUserVo
{
    public long Id;
    public int Level;
    public string name = "";
    public int headId;
    public long power, wealth;
    public int GridNum;
    /// <summary>Null for players without a guild.</summary>
    public CheckGuildInfoVo guildInfo;
    public readonly List<OtherPlayerPersonVo> PersonList = [];
    public int vipLevel, campId, offcial_id, headframe;
    public long taskTitleLevel;

    public void FillData(player_check_other_user data)
    {
        Id = data.Id;
        Level = data.Level;
        name = data.Name;
        headId = data.HeadId;
        power = data.Power;
        wealth = data.Wealth;
        (GridNum, vipLevel, campId, offcial_id) = (data.GridNum, data.Vip, data.CampId, data.OffcialId);
        (headframe, taskTitleLevel) = (data.HeadBoxId, data.PlayerTitle);
        if (data.GuildInfo is { } guild) guildInfo = new(guild.GuildId, guild.GuildName, guild.GuildPrestige);
        PersonList.AddRange(data.WaiterDatas.Select(w => new OtherPlayerPersonVo(w.WaiterId, w.WaiterLevel, w.Star)));
    }
}

public record CheckGuildInfoVo(int guildId, string guildName, int guildPrestige);

/// <summary>A hero of another player.</summary>
public record OtherPlayerPersonVo(int waiter_id, int waiter_level, int star);
