namespace Yunfan.Game;

/// <summary>A part of the player's mount.</summary>
public class RidePartVo
{
    public RidePartType pos;
    public RidePartRank rank = RidePartRank.Green;
    public int score;
}
