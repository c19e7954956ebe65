namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>Today's reward of the city's level is taken.</summary>
    public bool TookDayReward;

    /// <summary>Gift codes that this player has used.</summary>
    public HashSet<string> UsedCodes = [];

    /// <summary>What was paid so far decides the VIP level; bit L-1 says that the gift of level L is taken.</summary>
    public int Recharged, VipLevel, VipGifts;
}
