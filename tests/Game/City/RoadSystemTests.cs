using static Yunfan.Game.CityDefines;

namespace Yunfan.Game.Tests;

public sealed class RoadSystemTests : IDisposable
{
    readonly RoadSystem roads = new();

    public RoadSystemTests() => SharedRandom.InitState(1);
    public void Dispose() => GameMain.Reset();

    /// <summary>The place in the middle, and which of its neighbours are roads: up, down, left, right.</summary>
    [Theory]
    [InlineData("U", EAIMoveDir.D, "U")]          // a dead end leads back
    [InlineData("UD", EAIMoveDir.U, "UD")]        // a straight road has no turning
    [InlineData("UL", EAIMoveDir.D, "L")]         // a bend
    [InlineData("UDL", EAIMoveDir.U, "L")]        // past a side road
    [InlineData("DLR", EAIMoveDir.U, "LR")]       // the end of a side road
    [InlineData("UDLR", EAIMoveDir.L, "UD")]      // a crossing
    public void Whoever_can_turn_turns(string neighbours, EAIMoveDir came, string goes)
    {
        roads.AddWayPoints(default);
        foreach (char dir in neighbours) roads.AddWayPoints(RoadSystem.GetMoveNext(Enum.Parse<EAIMoveDir>($"{dir}"), default));
        var seen = new SortedSet<EAIMoveDir>();
        for (int i = 0; i < 50; i++)
        {
            Assert.True(roads.IsValidPos(roads.RandomTargetPos(default, out var dir, came)));
            seen.Add(dir);
        }
        Assert.Equal(goes, string.Concat(seen));
    }

    [Fact]
    public void Where_there_is_no_road_nobody_goes()
    {
        Assert.Equal(RoadSystem.NoValidPos, roads.RandomTargetPos(default, out _, EAIMoveDir.U));
        Assert.Equal(new(3, 3), roads.GetNearWayPoint(new(3, 3)));
        roads.AddWayPoints(new(0, 5));
        roads.AddWayPoints(new(9, 9));
        Assert.Equal(new(0, 5), roads.GetNearWayPoint(new(3, 3)));
    }
}
