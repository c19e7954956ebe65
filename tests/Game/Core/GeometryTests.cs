using System.Numerics;

namespace Yunfan.Game.Tests;

public class GeometryTests
{
    [Theory]
    [InlineData(0, 0, 10, 10, 0, 10, false, 7.071)]
    [InlineData(0, 0, 10, 10, 20, 20, true, 14.142)]
    [InlineData(0, 10, 10, 0, -5, 15, true, 7.071)]
    [InlineData(0, 2, 10, 2, 3, 5, false, 3)]
    [InlineData(4, 0, 4, 10, 7, 5, false, 3)]
    [InlineData(4, 0, 4, 10, 4, 12, true, 2)]
    public void Distance_to_a_line(float x1, float y1, float x2, float y2, float x, float y, bool segment, float expected)
    {
        var line = new LinearFunctionHelper();
        line.SetData(new(x1, y1), new(x2, y2));
        Assert.Equal(expected, line.GetDisByPoint(new(x, y), segment), 3);
    }

    [Fact]
    public void Lines_and_planes_meet()
    {
        Assert.True(LinearFunctionHelper.CalculateLineCrossPoint(out var point, default, Vector3.UnitX, new(5, -5, 0), Vector3.UnitY));
        Assert.Equal(new(5, 0, 0), point);
        Assert.False(LinearFunctionHelper.CalculateLineCrossPoint(out _, default, Vector3.UnitX, Vector3.UnitY, Vector3.UnitX));

        Assert.True(PlaneHelper.CalculatePlanePlaneCrossLine(new(0, 1, 0, -5), new(0, 0, 1, -3), out point, out var way));
        Assert.Equal((new Vector3(0, 5, 3), Vector3.UnitX), (point, way));
        Plane a = Plane.Normalize(new(1, 2, 3, 4)), b = Plane.Normalize(new(-2, 5, 0, 1));
        Assert.True(PlaneHelper.CalculatePlanePlaneCrossLine(a, b, out point, out way));
        foreach (var p in (Vector3[])[point, point + way])
            Assert.Equal((0, 0), (MathF.Round(Plane.DotCoordinate(a, p), 4), MathF.Round(Plane.DotCoordinate(b, p), 4)));
    }

    [Theory]
    [InlineData(-45, 3, 0)]
    [InlineData(350, 2, -10)]
    [InlineData(22.5, 1, -22.5)]
    [InlineData(360, 2, 0)]
    [InlineData(90, 0, 0)]
    public void One_of_eight_directions(float degree, int dir, float offset)
    {
        RotationHelper.CalEightRotation(degree, out int d, out float o);
        Assert.Equal((dir, offset), (d, o));
    }

    [Theory]
    [InlineData(2, 0, true)]
    [InlineData(1, .5, true)]
    [InlineData(1.5, .5, false)]
    [InlineData(0, 1.01, false)]
    public void A_point_in_a_diamond(float x, float y, bool inside)
    {
        var diamond = new GeoDiamondHelper();
        diamond.Init(4, 2);
        Assert.Equal(inside, diamond.IsInDiamond(new(x, y)));
    }

    [Fact]
    public void Rectangles_and_segments()
    {
        Assert.True(RectHelper.IsRectMixed(new(0, 1, 0, 1), new(1, 2, 0, 1)));
        Assert.False(RectHelper.IsRectMixed(new(0, 1, 0, 1), new(1.5f, 2, 0, 1)));
        Assert.True(RectHelper.IsLineMixed(new(0, 3), new(1, 2), out var shared));
        Assert.Equal(new(1, 2), shared);
        Assert.False(RectHelper.IsLineMixed(new(0, 1), new(1, 2), out _));
        Assert.Equal([new(0, 3), new(5, 10)], RectHelper.CutLine(new(0, 10), new(3, 5)));
        Assert.Equal([new(0, 0), new(5, 10)], RectHelper.CutLine(new(0, 10), new(-1, 5)));
        Assert.True(LineSplitHelper.AverageLinkSplit(10, 2, 3, out float first, out float step));
        Assert.Equal((2, 3), (first, step));
    }

    [Fact]
    public void Arcs_bend_to_the_side()
    {
        Assert.Equal(new(2, 5, 0), BezierUtils.CalculateCtrlPos(default, new(0, 10, 0), .5f, 2, true));
        var diagonal = BezierUtils.CalculateCtrlPos(default, new(10, 10, 0), .5f, 2, true);
        Assert.Equal((5 + 1.41421, 5 - 1.41421), (diagonal.X, diagonal.Y), new Near());
        Assert.Equal([new(0, 1, 0)], BezierUtils.GetBeizerList(1, default, Vector3.One, new(0, 1, 0)));
    }

    sealed class Near : IEqualityComparer<(double, double)>
    {
        public bool Equals((double, double) a, (double, double) b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) < 1e-4;
        public int GetHashCode((double, double) _) => 0;
    }
}
