using System.Numerics;
using Table;

namespace Yunfan.Game.Tests;

public class FlightTests : IDisposable
{
    readonly RootFixture game = new();
    readonly Node node;

    public FlightTests() => node = new Node("coin", game.Root);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Steps_follow_and_join_one_another()
    {
        float ended = 0;
        var seq = ZOFlySequence.Get(out long uuid)
            .AddToPos(false, new(100, 0, 0), 1, tsfTarget: node).SetEaseTimeType(1)
            .AddToScale(true, new Vector3(2), .5f, tsfTarget: node)
            .AddToRotRotation(false, new(0, 0, 90), .3f, tsfTarget: node)
            .AddInterval(.2f).AddCallback(() => ended = (float)Clock.Now);
        Assert.Equal(1.5f, seq.GetLastEndTime(), .001f);
        game.Run(.5f);
        // A move without a control point speeds up along its way.
        Assert.Equal((25f, 2f), (MathF.Round(node.Position.X), node.LocalScale.X));
        game.Run(1.1f);
        Assert.Equal((100f, 90f), (node.Position.X, node.WorldRotation));
        Assert.Equal(1.5f, ended, .05f);
        Assert.NotEqual(uuid, seq.GetUUID());
    }

    [Fact]
    public void A_coin_turns_over_as_it_flies()
    {
        ZOFlySequence.Get(out _).AddToRotRotation(false, new(180, 0, 0), 1, tsfTarget: node).SetEaseTimeType(1);
        game.Run(.5f);
        Assert.Equal(0, node.ToWorld(new(0, 10)).Y, .5f);
        game.Run(.6f);
        Assert.Equal(-10, node.ToWorld(new(0, 10)).Y, .01f);
    }

    [Fact]
    public void A_flight_that_ends_itself_goes_to_its_pool_once()
    {
        ZOFlySequence seq = null, next = null;
        seq = ZOFlySequence.Get(out long uuid);
        seq.AddCallback(() =>
        {
            ZOFlySequence.SafeRelease(seq, uuid);
            next = ZOFlySequence.Get(out _).AddToPos(false, new(50, 0, 0), .1f, tsfTarget: node);
        });
        game.Run(.05f);
        Assert.Same(seq, next);
        Assert.NotSame(next, ZOFlySequence.Get(out _));
        game.Run(.2f);
        Assert.Equal(50, node.Position.X);
    }

    [Fact]
    public void A_flight_whose_node_is_gone_still_calls_back_and_is_then_given_back()
    {
        bool called = false;
        var seq = ZOFlySequence.Get(out long uuid).AddToPos(false, new(100, 0, 0), 1, tsfTarget: node).AddCallback(() => called = true);
        game.Run(.5f);
        node.Destroy();
        game.Run(.4f);
        Assert.Equal((uuid, false), (seq.GetUUID(), called));
        game.Run(.2f);
        Assert.Equal((0, true), (seq.GetUUID(), called));
    }

    [Fact]
    public void A_flight_of_the_table_carries_an_effect_and_calls_back_at_its_end()
    {
        StaticTableDao<TableFly>.list =
        [
            new() { id = 5, isAppend = true, durTime = .4f, flyConfigType = 201, timeType = 1 },
            new() { id = 5, durTime = .4f, flyConfigType = 101, flyConfigParam = "3|3|3" },
            new() { id = 5, isAppend = true, durTime = .2f, flyConfigType = 202, flyConfigParam = "0|10|0" },
        ];
        ZOFlyConfig.Instance.Init();
        bool done = false;
        for (int i = 0; i < 2; i++)
        {
            done = false;
            var context = ZOFlyQuickContext.Get().SetData(ZOEffectDefines.E_CreateType.directResID, 1, new(5, 5, 0), new(105, 5, 0));
            context.pEndCallback = () => done = true;
            var seq = ZOFlyMgr.Instance.FlyByID(5, out long uuid, 10, context);
            var carrier = context.pMoveVo.pTsf;
            context.Release();
            Assert.Equal(.6f, seq.GetLastEndTime(), .001f);
            game.Run(.45f);
            Assert.Equal((3f, false), (carrier.LocalScale.X, done));
            game.Run(.2f);
            Assert.Equal((new Vector3(105, 15, 0), true, false), (carrier.Position, done, carrier.Active));
            // The second flight takes the same carrier.
            Assert.Equal(1, game.Root.Children.Count(c => c.Name == "zoFlyQuick"));
        }
        Assert.Null(ZOFlyMgr.Instance.FlyByID(6, out _, 0, ZOFlyQuickContext.Get()));
        Assert.Equal("", game.TakeErrors());
    }
}
