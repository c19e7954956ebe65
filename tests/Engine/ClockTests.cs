using Yunfan.Engine;

namespace Yunfan.Tests;

public class ClockTests
{
    [Fact]
    public void The_wall_clock_follows_the_machine_forward_and_goes_on_when_that_is_set_back()
    {
        DateTime machine = new(2026, 1, 1, 12, 0, 0), start = machine;
        var clock = Clock.Forward(() => machine);
        Assert.Equal(start, clock());
        Assert.Equal(start.AddHours(1), After(hours: 1));
        Assert.Equal(start.AddHours(1), After(hours: -8));
        Assert.Equal(start.AddHours(2), After(hours: 1));
        // Put right: three hours after the start it shows three o'clock again.
        Assert.Equal(start.AddHours(3), After(hours: 9));

        DateTime After(int hours)
        {
            machine = machine.AddHours(hours);
            return clock();
        }
    }
}
