using System.Numerics;

namespace Yunfan.Game;

/// <summary>Shows a curve through the line on its node.</summary>
public sealed class Bezier : Component
{
    /// <summary>Beginning, control point and end. With fewer than three nodes the places below count.</summary>
    public Node[] controlPoints = [];

    public Vector3 pBeginPos, pControlPos, pEndPos;
    public int _segmentNum = 50;

    protected override void OnFrame() => DrawCurve();

    public void DrawCurve()
    {
        if (controlPoints is [var begin, var control, var end, ..])
            (pBeginPos, pControlPos, pEndPos) = (begin.Position, control.Position, end.Position);
        var points = BezierUtils.GetBeizerList(_segmentNum, pBeginPos, pControlPos, pEndPos);
        Get<Line>().Points = Array.ConvertAll(points, point => new Vector2(point.X, point.Y));
    }
}
