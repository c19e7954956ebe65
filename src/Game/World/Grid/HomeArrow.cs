using System.Numerics;

namespace Yunfan.Game;

/// <summary>While the home is out of sight, an arrow runs along the edge of this area on its side and tells how far it is.</summary>
public sealed class HomeArrow : Component
{
    const float SideMargin = 50, EndMargin = 250, Kilometre = 1000;

    public ButtonScaler pharosIndicate;
    public Node tsfIndicateRot;
    public Label pharosIndicateValue;

    float shownDistance = -1;

    public void Show(MapView map)
    {
        var away = map == null || map.IsHomeInScreen() ? default : map.GetDirHomeToScreenCenter();
        pharosIndicate.Node.Active = away != default;
        if (away == default) return;
        float degree = RotationHelper.StandardDegree(float.RadiansToDegrees(MathF.Atan2(away.Y, away.X)));
        tsfIndicateRot.LocalRotation = degree - 90;
        pharosIndicate.Box.AnchoredPosition = PlaceOnEdge(degree) * (Box.Size / 2 - new Vector2(SideMargin, EndMargin));

        float distance = MathF.Round(map.GetDistanceHomeToScreenCenter(), 2);
        if (distance == shownDistance) return;
        shownDistance = distance;
        pharosIndicateValue.Text = distance < Kilometre ? $"{distance:0.00}m" : $"{distance / Kilometre:0.00}km";
    }

    /// <summary>On the square from -1 to 1, opposite to the direction: each 45 degrees are half a side.</summary>
    public static Vector2 PlaceOnEdge(float degree) => -new Vector2(Wave(degree), Wave(degree - 90));

    static float Wave(float degree) => Math.Clamp(2 - MathF.Abs(MathF.IEEERemainder(degree, 360)) / 45, -1, 1);
}
