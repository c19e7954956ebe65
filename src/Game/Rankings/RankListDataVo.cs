namespace Yunfan.Game;

/// <summary>A row of a ranking: a player, or an alliance in the ranking of alliances.</summary>
public sealed record RankListDataVo
{
    public long Id, value;
    public string Name, guild_name = "";
    public int headIcon, headframe, bodyId, vipLevel, camp_id, CampOffical;

    /// <summary>Only in an alliance's row.</summary>
    public string leaderName = "";
    public int maxMemeber, curMember;

    RankListDataVo() { }

    public RankListDataVo(sort_data row)
    {
        (Id, Name, value, guild_name) = (row.Id, row.Name, row.Value, row.GuildName);
        (headIcon, headframe, bodyId, vipLevel) = (row.HeadIcon, row.HeadBoxId, row.BodyId, row.Vip);
        (camp_id, CampOffical) = (row.CampId, row.CampOffical);
        if (row.ShowData?.GuildData is { } guild) (leaderName, maxMemeber, curMember) = (guild.LeaderName, guild.MaxMemeber, guild.CurMember);
    }

    /// <summary>The player's row where a ranking does not list him.</summary>
    public static RankListDataVo OfPlayer(long value = 0) => new()
    {
        Id = UserDataModel.Instance.UID, Name = UserDataModel.Instance.userName, value = value, vipLevel = VipSystem.Instance.vipLevel,
        headIcon = HeadModel.Instance.useHead, headframe = HeadModel.Instance.useHeadFrame,
        camp_id = CampModel.Instance.pSelfCampID, CampOffical = CampModel.Instance.CampUserInfo.offcial_id,
    };

    public bool IsPlayer => Id == UserDataModel.Instance.UID;

    /// <summary>The player's row, or his alliance's.</summary>
    public bool IsOwn(SORT_TYPE type) => type == SORT_TYPE.Guild ? Id == CampModel.Instance.pSelfCampID : IsPlayer;

    // In the sea's ranking a value is 100 x the chapter, and the islands beaten in it.
    public int GetTowerChapter() => (int)(value / 100);
    public int GetTowerFloor() => (int)(value % 100);

    public int GetTowerFinishChapterCount()
    {
        int chapter = GetTowerChapter();
        return GetTowerFloor() < SeaConfig.Instance.GetChapterConfigVo(chapter)?.GetChestMaxNum() ? chapter - 1 : chapter;
    }

    /// <summary>Each ranking packs its value in its own way.</summary>
    public string ValueText(SORT_TYPE type) => type switch
    {
        SORT_TYPE.Tower => value == 0 ? "" : $"第{GetTowerChapter()}章第{GetTowerFloor()}关",
        SORT_TYPE.Guild when IsPlayer => "",
        SORT_TYPE.Level => $"{value}级",
        SORT_TYPE.Wealth => $"{NumberUtil.Short(value)}/分钟",
        SORT_TYPE.Towerdungeon => $"{value & 0xFFFF}星",
        SORT_TYPE.Towerchallenge => $"{value}关",
        >= SORT_TYPE.Multipleinstance1 and <= SORT_TYPE.Multipleinstance5 => $"{(value >> 32) + 1}场{value & 0xFFFF}波",
        _ => NumberUtil.Short(value),
    };
}
