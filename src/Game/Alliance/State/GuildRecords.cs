namespace Yunfan.Game;

// Records of the guild messages, which the three fixed alliances do not use.

public sealed class CampSimpleUserVo(guild_simple_user data)
{
    public readonly long charId = data.CharId, power = data.Power;
    public readonly string name = data.Name, headUrl = data.HeadUrl;
    public readonly int headId = data.HeadId, level = data.Level;
    public readonly bool IsOnline = data.IsOnline;
}

public sealed class CampRewardItemVo(guild_item data)
{
    public readonly int itemId = data.ItemId, num = data.Num;
}
