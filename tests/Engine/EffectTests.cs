using Yunfan.Engine;

namespace Yunfan.Tests;

public class EffectTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    Emitter Make(Action<Emitter> set)
    {
        var node = new Node("effect");
        var emitter = node.Add<Emitter>();
        emitter.Sprites = [Sprite.Of(Texture.White)];
        (emitter.Life, emitter.Speed) = (new(.5f), new(100));
        set(emitter);
        node.SetParent(stage.Root);
        return emitter;
    }

    [Fact]
    public void Particles_come_fly_and_go()
    {
        var emitter = Make(e => (e.Burst, e.Rate, e.Time, e.Delay, e.Angle) = (3, 20, .5f, .2f, default));
        Stage.Wait(.15f);
        Assert.Equal(0, emitter.Count);
        Stage.Wait(.1f);
        Assert.InRange(emitter.Count, 3, 5);
        Stage.Wait(.3f);
        Assert.InRange(emitter.Count, 8, 11);
        Assert.Equal(1.2f, emitter.Duration, .001f);
        Stage.Wait(.7f);
        Assert.Equal(0, emitter.Count);
        emitter.Node.Active = false;
        emitter.Node.Active = true;
        Stage.Wait(.25f);
        Assert.True(emitter.Count >= 3);
    }

    [Fact]
    public void What_belongs_to_the_world_stays_where_it_was_thrown()
    {
        var emitter = Make(e => (e.Burst, e.World, e.Speed, e.RaycastTarget) = (1, true, default, false));
        Loop.Step(.01f);
        emitter.Node.LocalPosition = new(200, 0, 0);
        Loop.Step(.01f);
        Pointer.Picture.Take();
        Assert.Equal(360, Pointer.Picture.Vertices.ToArray().Average(v => v.X), 1f);
    }

    [Fact]
    public void A_running_effect_needs_no_memory()
    {
        Make(e => (e.Rate, e.Time, e.Loop) = (200, 1, true));
        new Node("trail", stage.Root).Add<Trail>();
        Stage.Wait(1.5f);
        Pointer.Picture.Take();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 60; i++)
        {
            Loop.Step(1 / 60f);
            Pointer.Picture.Take();
        }
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }
}
