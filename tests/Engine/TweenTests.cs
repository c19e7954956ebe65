using Yunfan.Engine;

namespace Yunfan.Tests;

public class TweenTests : IDisposable
{
    float value;
    string calls = "";

    public void Dispose() => Loop.Reset();

    Tween To(float end, float seconds) => Tween.To(() => value, v => value = v, end, seconds, Ease.Linear);

    // What is played, and the value after 0.5, 1, 1.5, 2, 2.5 and 3 seconds.
    public static TheoryData<string, float[]> Cases => new()
    {
        { "append", [5, 10, 5, 0, 0, 0] },
        { "delay", [0, 0, 5, 10, 10, 10] },
        { "yoyo", [5, 10, 5, 0, 5, 10] },
        { "incremental", [5, 10, 15, 20, 25, 30] },
        { "restart", [5, 10, 5, 10, 5, 10] },
        { "wait", [0, 0, 5, 10, 10, 10] },
        { "nested", [5, 10, 5, 10, 5, 10] },
    };

    [Theory, MemberData(nameof(Cases))]
    public void Values_at_given_times(string kind, float[] expected)
    {
        _ = kind switch
        {
            "append" => Tween.Sequence().Append(To(10, 1)).Append(To(0, 1)),
            "delay" => To(10, 1).SetDelay(1),
            "yoyo" => To(10, 1).SetLoops(3, LoopKind.Yoyo),
            "incremental" => To(10, 1).SetLoops(3, LoopKind.Incremental),
            "restart" => To(10, 1).SetLoops(3),
            "wait" => Tween.Sequence().Wait(1).Append(To(10, 1)),
            _ => Tween.Sequence().Append(Tween.Sequence().Append(To(10, 1))).SetLoops(3),
        };
        var seen = new float[expected.Length];
        for (int i = 0; i < seen.Length; i++)
        {
            Loop.Step(.5f);
            seen[i] = value;
        }
        Assert.Equal(expected, seen);
    }

    [Fact]
    public void Callbacks_come_once_and_in_order_also_when_one_frame_covers_all()
    {
        Tween.Sequence().Then(() => calls += "a").Append(To(10, 1)).Then(() => calls += "b").Wait(1).Then(() => calls += "c").OnComplete(() =>
            calls += "d");
        Loop.Step(9);
        Loop.Step(9);
        Assert.Equal("abcd", calls);
    }

    [Fact]
    public void Rounded_times_keep_no_tween_short_of_its_end()
    {
        // As floats, .3 + .1 - .3 is less than .1.
        Tween.Sequence().Append(To(5, .3f)).Append(To(10, .1f).OnComplete(() => calls += "a"));
        Tween.Sequence().Append(To(10, .1f).SetDelay(.3f).OnComplete(() => calls += "b"));
        Loop.Step(1);
        To(20, .1f).SetDelay(.3f).OnComplete(() => calls += "c").Complete();
        Assert.Equal((20, "abc"), (value, calls));
    }

    [Fact]
    public void A_killed_tween_stops_where_it_is_and_calls_nobody()
    {
        var tween = To(10, 1).OnComplete(() => calls += "x");
        Loop.Step(.5f);
        tween.Kill();
        tween.Kill();
        Loop.Step(2);
        Assert.Equal((5, ""), (value, calls));
    }
}
