namespace Yunfan.Game;

public class NWorldModel : Proxy<NWorldModel>
{
    /// <summary>The player's damage to his alliance's boss, and his rank by it.</summary>
    public long CampBossHurtRank_MyHurt;
    public int CampBossHurtRank_MyRank;
}
