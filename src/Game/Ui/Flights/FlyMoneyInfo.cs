using System.Numerics;

namespace Yunfan.Game;

/// <summary>Money that flies from a place on the screen to the player's account.</summary>
public class FlyMoneyInfo
{
    public MONEY_TYPE FlyMoneyType;
    public Vector3 _OriPos;
    /// <summary>Where the player sees his money.</summary>
    public FlightGoal Goal;
    public Vector3 EndPos => Goal.Place;

    /// <summary>Seconds; 0 takes the page's own.</summary>
    public float _FlyTime;
    /// <summary>How many coins fly, or the amount that is written.</summary>
    public long Num;
}
