using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Where something flies to: the middle of a display, which may slide in from the screen's edge meanwhile. It is not followed out again.
/// </summary>
public sealed class FlightGoal(Node display)
{
    Vector3 place = display.Middle;

    public Vector3 Place
    {
        get
        {
            if (display && FromScreensMiddle(display.Middle) < FromScreensMiddle(place)) place = display.Middle;
            return place;
        }
    }

    static float FromScreensMiddle(Vector3 place) => place.AsVector2().Length();
}
