using Yunfan.Engine;

namespace Yunfan.Tests;

public class ClockTests
{
    [Fact]
    public void Scaled_time_stands_still_while_real_time_goes_on()
    {
        Clock.Scale = 0;
        var (now, real) = (Clock.Now, Clock.RealNow);
        Clock.Step(0.5f);
        Clock.Scale = 1;
        Assert.Equal((now, real + 0.5), (Clock.Now, Clock.RealNow));
    }
}
