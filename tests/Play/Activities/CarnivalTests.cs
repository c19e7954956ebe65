namespace Yunfan.Tests;

public sealed class CarnivalTests : PlayTest
{
    static float Zoom => MainCityDragCtrl.Instance.GetZoom();
    static CarnivalUI Page => UIManager.Instance.GetUIPage<CarnivalUI>();

    public CarnivalTests()
    {
        game.EnterCity();
        game.Do("wait MainUI 30\ngm city fill 12\nsleep 1");
        OnServer(player => player.PushBonuses());
        game.Do("sleep 0.1\nclick btnCarnival\nwait CarnivalUI\nsleep 0.5");
    }

    void Begin()
    {
        OnServer(player => player.Give(MONEY_TYPE.CityHappyCoin, CarnivalUI.Limit));
        game.Do("sleep 1\ntext btnCarnival 500/\nshot carnival-offer\nclick btnConfirm\nwait panelIng");
    }

    [Fact]
    public void A_happy_city_celebrates_its_shops_throw_coins_and_the_result_is_paid()
    {
        const int AsksForTooLittle = 1, AsksForEnough = 3;
        Assert.Equal((true, false), (Page.GetInsideLogicalState(AsksForTooLittle), Page.GetInsideLogicalState(AsksForEnough)));
        game.Do("click btnConfirm\nwait AccessUI\nclose AccessUI");

        long coins = UserDataModel.Instance.Coin;
        var promised = Page.view.panelOpr.GetAllInChildren<TextDance>().ConvertAll(sum => sum.m_current);
        Begin();
        game.Do("wait FlyingCoin\nsleep 1.5\nshot carnival-run");
        Assert.True(Zoom > 0);
        Assert.Null(Tour.Find("panelEnd"));
        game.Do("wait panelEnd\nsleep 1.2\nshot carnival-result");
        long shown = Page.view.panelEnd_addValue.m_current;
        Assert.Contains(shown, promised);
        Assert.Equal(coins + shown, UserDataModel.Instance.Coin);
        game.Do("click panelEnd_btn\ngone CarnivalUI\nsleep 1");
        Assert.Equal(0, Zoom);
    }

    [Fact]
    public void Closed_in_the_middle_of_the_run_it_gives_the_city_back()
    {
        Begin();
        game.Do("sleep 1\nclose CarnivalUI\nsleep 1.5\nshot carnival-left");
        Assert.Equal(0, Zoom);
        game.Do("click btnCarnival\nwait btnConfirm");
    }
}
