namespace Yunfan.Game;

/// <summary>What a place of the recruiting centre offers: to end the wait, to invite, nothing yet, or the hero who has come.</summary>
public enum TalentCebterType { None = 0, SkipType = 1, InviteType = 2, LockInviteType = 3, RewardType = 4 }

/// <summary>A place of the recruiting centre.</summary>
public class TalentCenterVo
{
    public TableTalentCenter table;
    public TalentCebterType itemType;
    /// <summary>Seconds until the hero comes.</summary>
    public long time;
}
