namespace Yunfan.Tests;

/// <summary>Egg machine, crystal ball and prophet: each plays its scene, and none leaves the market without input.</summary>
public sealed class SceneTests : MarketTest
{
    const int EggTicket = 130, Crystal = 142, Eye = 144, ProphetCoin = 145;

    long Draws => OnServer(player => Facts.Count(player, Fact.Draws));

    void Wish() => game.Do("click btnXuYuan\nclick scrollItemList/btn#2\nsleep 0.3\nshot divination-wish\nclick btn_Save\ngone wishHint");

    [Fact]
    public void The_egg_machine_tumbles_and_then_draws()
    {
        Own(EggTicket, 9);
        OpenMarket(tab: 2);
        game.Do("shot eggs\nclick tenBtn\nwait MarketBatchBuyUI\nclick btn_Cancel\nclick oneBtn\nsleep 1\nshot eggs-tumbling\nwait RayCast");
        Assert.All(Tour.Find("dome").Children, egg => Assert.InRange(egg.Box.AnchoredPosition.Length(), 0, 160));
        game.Do("wait targetItem\nsleep 0.6\nshot eggs-out");
        Assert.Equal(0, Owned(MarketItemIds.EggCoins));
        game.Do("wait ExclusiveOneDrawCardUI");
        Assert.Equal((8, 1), (Owned(EggTicket), Owned(MarketItemIds.EggCoins)));
        Assert.Equal(0, Draws);      // a keepsake is no recruited hero

        Own(EggTicket, 10);
        game.Do("close ExclusiveOneDrawCardUI\ngone targetItem\nclick tenBtn\nwait ExclusiveTenDrawCardUI\nclose ExclusiveTenDrawCardUI");
        game.Do("text Luck/progess_text 11/100\nclick Luck/btn\nwait ExclusiveLuckBoxUI");
    }

    [Fact]
    public void A_refused_egg_gives_the_input_back_at_once()
    {
        Own(EggTicket, 1);
        OpenMarket(tab: 2);
        game.Do("click oneBtn");
        Own(EggTicket, 0);
        game.Do("gone RayCast 3.3");

        // Now it is the server that refuses: it has taken the ticket without telling.
        Own(EggTicket, 1);
        OnServer(player => player.State.Items.RemoveAll(item => item.Template == EggTicket));
        game.Do("click oneBtn\nwait RayCast\ngone RayCast 3.3\ngone targetItem\nclick tab_Jobs\nwait Jobs");
        Assert.Equal(0, Owned(MarketItemIds.EggCoins));
    }

    [Fact]
    public void A_divination_needs_a_wish_shows_its_prizes_and_rewinds()
    {
        Own(Crystal, 11);
        OpenMarket(tab: 3);
        game.Do("wait wishHint\ntext RecItem1 占卜到了\nshot divination-no-wish");
        Wish();
        game.Do("""
            sleep 0.4
            shot divination
            click btnRate
            text MarketZhanRateUI 洛船长
            sleep 0.4
            shot divination-rates
            click btn_Close
            click btnZhanbuTen
            wait ballHint
            sleep 0.6
            shot divination-ready
            click btnLongQiu
            sleep 1.6
            shot divination-stream
            sleep 2
            """);
        GreetGreatHeroes();
        game.Do("wait CommonItemRewardUI\nsleep 3\nshot divination-prizes");
        // A rare prize is presented on a page of its own first.
        game.Do("leave CommonItemRewardUI/bg_return UniqueGetPop/bg_return");
        game.Do("gone revealMask\nsleep 1\nclick btnZhanbuOne\nwait ballHint");
        Assert.Equal((11, 0), (Draws, Owned(Crystal)));
    }

    [Fact]
    public void The_wished_hero_is_presented_and_the_scene_rewinds_after_him()
    {
        OpenMarket(tab: 3);
        Wish();
        var luck = new sm_market_divina_draw { Items = { new marketItem { Itemid = 201005, Num = 1 } } };
        OnServer(player => player.Push(GAME.G_SMPlayerMarketDivinaDraw, luck));
        game.Do("wait ballHint\nclick btnLongQiu\nwait PersonNewPersonUI");
        GreetGreatHeroes();
        game.Do("wait CommonItemRewardUI\nsleep 1\ndrag 360,1200 0,0 0.05\ngone revealMask");
    }

    [Theory, InlineData("tab_Jobs"), InlineData("BtnReturn")]
    public void Whoever_leaves_the_ball_in_a_reveal_is_shown_his_prizes(string way)
    {
        OpenMarket(tab: 3);
        var luck = new sm_market_divina_draw { Items = { new marketItem { Itemid = Ticket, Num = 1 } } };
        OnServer(player => player.Push(GAME.G_SMPlayerMarketDivinaDraw, luck));
        game.Do($"wait ballHint\nclick {way}\nsleep 1\nwait CommonItemRewardUI 1");
    }

    [Fact]
    public void After_a_page_has_covered_the_ball_in_a_reveal_its_scene_stands_at_the_start()
    {
        OpenMarket(tab: 3);
        var luck = new sm_market_divina_draw { Items = { new marketItem { Itemid = Ticket, Num = 1 } } };
        OnServer(player => player.Push(GAME.G_SMPlayerMarketDivinaDraw, luck));
        game.Do("wait ballHint\nsleep 1\nopen BagUI\nsleep .5\nclose BagUI\nsleep .5\ngone revealMask");
        Assert.Equal(1, Tour.Find("wishSlots").Get<CanvasGroup>().Alpha);
    }

    [Fact]
    public void A_divination_that_is_refused_or_never_answered_gives_the_input_back()
    {
        Own(Crystal, 1);
        OpenMarket(tab: 3);
        Wish();
        OnServer(player => player.State.Items.RemoveAll(item => item.Template == Crystal));
        game.Do("click btnZhanbuOne\ntext ToastTipUI 不足\ngone RayCast 0.2\ngone revealMask 0.2");

        Lose<sm_market_divina_draw>(GAME.G_SMPlayerMarketDivinaDraw);
        game.Do("click btnZhanbuOne\nsleep 7.5\nwait RayCast 0.1\ngone RayCast 0.6\nclick tab_Jobs\nwait Jobs");
    }

    [Fact]
    public void The_wish_belongs_to_its_account_and_comes_back_with_it()
    {
        Market.SendZhanBuSelectPerson(201009);
        Market.SendZhanBuSelectPerson(201002);
        game.Pass(.1f);
        Assert.Equal(1009, Model._ZhanBuPersonModelid);
        Model.OnReset();
        Assert.Equal(0, Model._ZhanBuPersonModelid);
        OnServer(player => player.Push(GAME.G_SMPlayerOnlineSynData, new sm_player_online_syn_data { Level = 1 }));
        game.Until(() => Model._ZhanBuPersonModelid == 1009, "the login has asked for the wish");
    }

    [Fact]
    public void The_prophet_draws_in_the_colour_of_the_gem_and_exchanges_crystals()
    {
        Own(Eye, 5);
        Own(ProphetCoin, 70);
        OpenMarket(tab: 4);
        game.Do("click btnProphetFive\ntext ToastTipUI 请先选择\nclick gems/Stone#2\nsleep 3");
        game.Do("shot prophet\nclick btnProphetFive\nsleep 0.6\nshot prophet-flight\nsleep 1");
        GreetGreatHeroes();
        game.Do("wait CommonItemRewardUI\nsleep 2\nshot prophet-prizes\ndrag 360,1200 0,0 0.05\ngone CommonItemRewardUI\ngone RayCast 0.1");
        Assert.Equal((5, 0, 120), (Draws, Owned(Eye), Owned(ProphetCoin)));

        game.Do("""
            click btnConvert
            click convertPanel/btnOk
            text ToastTipUI 请选择要兑换
            click btnConvertAdd
            click PersonList/btn#6
            sleep 3
            shot prophet-choice
            click ProphetConvertUI/BtnClose
            text ConverCostText 120召唤晶币
            sleep 0.5
            shot prophet-exchange
            click convertPanel/btnOk
            wait PersonNewPersonUI
            gone convertPanel
            """);
        Assert.Equal((0, 1002), (Owned(ProphetCoin), OnServer(player => player.State.Heroes[^1].Template)));
    }
}
