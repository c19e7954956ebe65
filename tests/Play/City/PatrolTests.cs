using System.Numerics;

namespace Yunfan.Tests;

public sealed class PatrolTests : PlayTest
{
    static readonly Vector2[] corners = [new(0, 0), new(2, 0), new(2, 2), new(0, 2), new(-2, 2)];

    readonly PatrolPath path;

    static Node Ground => GameNode.m_CityRoot;

    public PatrolTests()
    {
        game.EnterCity();
        var node = new Node("path") { Parent = Ground };
        foreach (var corner in corners) new Node("waypoint") { Parent = node }.Add<Waypoint>().m_position = corner;
        path = node.Add<PatrolPath>();
    }

    [Theory]
    [InlineData(true, false, 1, 0, -1)]       // still on its way to the first waypoint
    [InlineData(false, false, 1, 1, 0)]
    [InlineData(false, false, 3, 1, 0)]       // on its way back
    [InlineData(false, true, 2.5f, .5f, 0)]   // has jumped back and set out again
    public void A_patrol_walks_its_round(bool walksToStart, bool jumpsBack, float seconds, float x, float y)
    {
        var walker = new Node("walker") { Parent = Ground, Position = new(0, -2, 0) }.Add<PatrolAI>();
        (walker.m_Speed, walker.m_FixedPath, walker.m_IsOriginMove, walker.m_IsReturnOrigin) = (1, [0, 1], walksToStart, jumpsBack);
        game.Pass(seconds);
        Assert.InRange(Vector2.Distance(new(x, y), walker.Node.ToWorld(default)), 0, .1f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 3)]
    [InlineData(7, 5)]
    public void Waypoints_by_chance_keep_their_order(int wanted, int count)
    {
        var places = path.GetRandomWayPoints(wanted).ConvertAll(waypoint => waypoint.m_position);
        Assert.Equal(count, places.Count);
        Assert.Equal(corners.Where(places.Contains), places);
    }

    [Fact]
    public void A_splash_that_is_broken_off_begins_anew()
    {
        var node = new Node("stone") { Parent = Ground, Active = false };
        var fall = node.Add<WaterAnim>();
        (fall.effect, fall._OverPos) = (new Node("splash") { Parent = node }, new(0, -3, 0));
        node.Active = true;
        game.Pass(1.1f);
        Assert.True(fall.effect.Active);

        node.Active = false;
        node.Active = true;
        Assert.Equal((false, 0), (fall.effect.Active, node.LocalPosition.Y));
        game.Pass(1.5f);
        Assert.True(node.Active);
        game.Pass(1);
        Assert.False(node.Active);
    }
}
