namespace Yunfan.Game.Tests;

public sealed class TimerManagerTests : IDisposable
{
    readonly TimerManager manager = TimerManager.Instance;
    readonly List<double> fired = [];
    readonly double start = Clock.RealNow;

    public void Dispose()
    {
        Clock.Scale = 1;
        manager.OnDestroy();
    }

    void Fire(object _) => fired.Add(Clock.RealNow - start);

    void Run(int frames, float seconds)
    {
        for (int i = 0; i < frames; i++)
        {
            Clock.Step(seconds);
            manager.OnUpdate(0);
        }
    }

    [Fact]
    public void A_loop_fires_once_a_frame_and_carries_the_rest()
    {
        manager.CreateTimer(1, Fire, isLoop: true).Start();
        Run(6, .75f);
        Assert.Equal([1.5, 2.25, 3, 4.5], fired);
    }

    [Fact]
    public void Once_means_once_unless_its_own_call_resets_it()
    {
        manager.CreateTimer(2, Fire).Start();
        TimerManager.Timer again = null;
        int left = 1;
        again = manager.CreateTimer(1, _ => { Fire(null); if (left-- > 0) again.Reset(); });
        again.Start();
        manager.CreateTimer(.5f, Fire);
        Run(6, 1);
        // The newest comes first in a frame.
        Assert.Equal([1, 2, 2], fired);
    }

    [Fact]
    public void Scaled_timers_stand_still_with_the_game()
    {
        manager.CreateTimer(1, Fire, timeType: TimerManager.TimerType.ScaledTime).Start();
        var real = manager.CreateTimer(4, null);
        real.Start();
        Clock.Scale = 0;
        Run(3, 1);
        Assert.Empty(fired);
        Assert.Equal(.75f, real.GetTimerProgress());
        Clock.Scale = 1;
        Run(1, 1);
        Assert.Equal([4], fired);
    }

    [Fact]
    public void A_removed_timer_comes_back_by_reset_only()
    {
        var timer = manager.CreateTimer(1, Fire, isLoop: true);
        timer.Start();
        timer.Stop();
        Run(1, 1);
        timer.Start();
        Run(1, 1);
        Assert.Empty(fired);
        timer.Stop();
        timer.Reset();
        Run(1, 1);
        Assert.Equal([3], fired);
    }

    [Fact]
    public void A_failing_call_stops_neither_the_others_nor_itself()
    {
        manager.CreateTimer(1, Fire, isLoop: true).Start();
        manager.CreateTimer(0, _ => throw new InvalidOperationException("broken page"), isLoop: true).Start();
        Run(2, 1);
        Assert.Equal([1, 2], fired);
    }
}
