namespace Yunfan.Tests;

public sealed class OfferRowTests : MarketTest
{
    [Fact]
    public void The_full_power_notice_takes_the_offer_and_leads_to_the_sea()
    {
        OnServer(player => player.State.Sea.FullPower = FullPower.Offered);
        game.Do("open YQMMUI\nsleep 1\nshot full-power\nclick btnGo\nwait SeaMainUI");
        Assert.Equal(FullPower.Taken, OnServer(player => player.State.Sea.FullPower));
    }
}
