namespace Yunfan.Game;

/// <summary>The player's standing in the ladder.</summary>
public sealed class PvpRankBaseDataVo
{
    public int pGradeLevel { get; set; } = 1;
    public int pStarLevel { get; set; }
    public int pExp { get; set; }
}
