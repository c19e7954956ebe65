using System.Numerics;

namespace Yunfan.Game;

/// <summary>Money that flies from a place on the screen to the player's account.</summary>
public class FlyMoneyInfo
{
    public MONEY_TYPE FlyMoneyType;
    public Vector3 _OriPos;
    /// <summary>Where the player sees his money.</summary>
    public Node Display;
    /// <summary>Its middle, or the last one when it has gone: the screen may slide in while the money flies.</summary>
    public Vector3 EndPos => Display ? end = Display.Middle : end;
    Vector3 end;

    /// <summary>Seconds; 0 takes the page's own.</summary>
    public float _FlyTime;
    /// <summary>How many coins fly, or the amount that is written.</summary>
    public long Num;
}
