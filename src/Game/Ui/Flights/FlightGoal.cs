using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Where something flies to: the middle of a display, which may slide in from the screen's edge meanwhile. It is not followed out again.
/// </summary>
public sealed class FlightGoal(Node display)
{
    Vector3 place = display.Middle;
    int screenHeight = GlobalManager.pWillScreenSize.y;

    public Vector3 Place
    {
        get
        {
            // In a window that becomes higher it moves out, too, but stays in sight.
            bool isResized = screenHeight != GlobalManager.pWillScreenSize.y;
            if (display && (isResized || FromScreensMiddle(display.Middle) < FromScreensMiddle(place))) place = display.Middle;
            screenHeight = GlobalManager.pWillScreenSize.y;
            return place;
        }
    }

    static float FromScreensMiddle(Vector3 place) => place.AsVector2().Length();
}
