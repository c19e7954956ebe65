using System.Numerics;

namespace Yunfan.Game;

/// <summary>How a panel of the battle's result comes in: read by the page that leads the panels.</summary>
public sealed class AnimDescCtrl : Component
{
    public string pBeginAnimName = "";
    /// <summary>The event that ends the clip, and the longest time to wait for it; 0 waits as long as it takes.</summary>
    public string pBeginAnimEndEventName = "";
    public float pBeginAnimMaxTime;
    public bool pControlBeginAnchoredPos, pControlDstAnchoredPos, pControlSize;
    public Vector2 pBeginAnchoredPos, pDstAnchoredPos, pMinSize, pMaxSize;
    public float pEndToDstTime;
}
