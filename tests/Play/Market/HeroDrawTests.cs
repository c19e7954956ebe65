using System.Numerics;

namespace Yunfan.Tests;

/// <summary>Heroes are drawn: by finger, from the entry to the last card.</summary>
public sealed class HeroDrawTests : MarketTest
{
    static int Points => (int)UserDataModel.Instance.SuperShop;

    [Fact]
    public void The_free_draw_is_torn_open_and_comes_again_after_a_day()
    {
        Own(Ticket, 0);
        int before = Heroes;
        OpenMarket();
        game.Do("shot market-heroes\ntext item3/cost_text 免费\nwait tab_Jobs/Free\nclick item3/buy\nwait MarketOneDrawTwoVersionUI\nsleep 1");
        var page = UIManager.Instance.GetUIPage<MarketOneDrawTwoVersionUI>();
        game.Do($"shot one-draw-sealed\n{HalfTear}");
        Assert.Equal(MarketOneDrawTwoVersionUI.E_AnimStage.inPackage, page.Stage);
        game.Do($"{Tear}\nsleep 0.4\nshot one-draw-pulled\nsleep 1.2");
        GreetGreatHeroes();
        game.Do("shot one-draw-card\nclick btnConfirm\ntext ToastTipUI 心仪勇士积分+1\nwait itemXY/bullet\ntext item3/free_timer 23:59");
        Assert.Equal((before + 1, 1), (Heroes, Points));
        Assert.False(Shows("tab_Jobs/Free"));

        game.Do("click item3/buy\nwait MarketBatchBuyUI\nclick btn_Cancel");
        game.LogInAgain();
        game.Pass(1);
        Assert.False(Model.GetFreePointShow());
        game.Skip(TimeSpan.FromDays(1));
        Assert.True(Model.GetFreePointShow());
    }

    [Fact]
    public void Ten_cards_are_torn_turned_and_drawn_again_until_the_tickets_run_out()
    {
        Own(Ticket, 20);
        int before = Heroes;
        OpenMarket();
        game.Play("ten-draw");
        GreetGreatHeroes();
        game.Shoot("ten-draw-7-all");
        Assert.Equal((before + 10, 10), (Heroes, Owned(Ticket)));
        var shown = Tour.Find("pObjTenCard").GetAllInChildren<BasePersonItem>().Select(card => card.GetTablePerson().id);
        Assert.Equal(OnServer(player => player.State.Heroes.Skip(before).Select(hero => hero.Template).ToList()), shown);

        // The next ten come without a tear.
        game.Do("click pBtnCardAgian\nwait pBtnFlipAll");
        TurnAllCards();
        game.Do("click pBtnCardAgian\nwait MarketBatchBuyUI\nclick btn_Cancel\ngone MarketBatchBuyUI");
        LeaveTenCards();
        game.Do("text ToastTipUI 心仪勇士积分+20");
        Assert.Equal((before + 20, 20), (Heroes, Points));

        // Who taps on after that pays for no next pack. When it comes, it waits for its tear: the refused repeat has left nothing behind.
        Own(Ticket, 10);
        game.Do("click itemX/btn\nsleep 1.2\ngone MarketTenDrawTwoVersionUI\nclick itemX/btn\nwait MarketTenDrawTwoVersionUI\nsleep 3");
        Assert.False(Shows("pObjTenCard"));
    }

    [Fact]
    public void Whoever_taps_on_while_his_cards_turn_sees_them_and_pays_for_no_other_draw()
    {
        Own(Ticket, 10);
        OpenMarket();
        Market.lastMarketId = MarketIds.HeroDraw;
        MarketProxy.OpenDrawResult([.. Enumerable.Repeat(new ItemInfo(Ticket, 1), MarketIds.TenDraws)], DrawPack.Heroes);
        game.Do($"sleep 1\n{Tear}\nwait pBtnFlipAll\nsleep 0.8\nclick pBtnFlipAll");
        var ground = new Vector2(30, 1150) * Screen.Width / 720;
        for (int tap = 0; tap < 300 && !Shows("leaveHint"); tap++)
        {
            Pointer.Press(ground);
            game.Step();
            Pointer.Release(ground);
            game.Step();
        }
        game.Pass(.2f);
        for (int tap = 0; tap < 8; tap++) game.Do("click pBtnCardAgian\nsleep 0.5");
        Assert.Equal(10, Owned(Ticket));
        bool LooksAlive() => Tour.Find("pBtnCardAgian").Get<ButtonScaler>().Available;
        Assert.False(LooksAlive());
        game.Pass(.3f);
        Assert.True(LooksAlive());
        game.Do("click pBtnCardAgian\nwait pBtnFlipAll");
        Assert.Equal(0, Owned(Ticket));
    }

    [Fact]
    public void The_tear_follows_the_finger_forth_and_back()
    {
        Own(Ticket, 10);
        OpenMarket();
        game.Do("click itemX/btn\nsleep 5");
        float LiftAt(float x)
        {
            Pointer.Move(new Vector2(x, 600) * Screen.Width / 720);
            game.Pass(.1f);
            return -Tour.Find("seal").LocalRotation;
        }
        Pointer.Press(new Vector2(110, 600) * Screen.Width / 720);
        game.Pass(.1f);
        float little = LiftAt(280), much = LiftAt(460);
        game.Shoot("ten-draw-2-tearing");
        Assert.InRange(little, 1, much - 1);
        Assert.Equal(little, LiftAt(280), .01f);
    }

    [Fact]
    public void A_vip_with_five_tickets_draws_ten_heroes_for_diamonds()
    {
        Own(Ticket, 5);
        Own(Diamonds, 1000);
        int before = Heroes;
        OpenMarket();
        game.Do("click itemX/btn\nwait MarketBatchBuyUI\nclick btn_Cancel\ngm charge 6\ntext itemX/cost_num 880");
        game.Do($"click itemX/btn\nwait MarketTenDrawTwoVersionUI\nsleep 1\n{Tear}");
        Assert.Equal((before + 10, 5, 120), (Heroes, Owned(Ticket), Owned(Diamonds)));

        // The button names tickets, so it takes tickets.
        TurnAllCards();
        Own(Ticket, 10);
        Own(Diamonds, 1000);
        game.Do("click pBtnCardAgian\nwait pBtnFlipAll");
        Assert.Equal((before + 20, 0, 1000), (Heroes, Owned(Ticket), Owned(Diamonds)));
    }

    [Fact]
    public void The_box_of_favourites_takes_three_colours_and_gives_one_of_them()
    {
        Own(MoneyItems.ItemOf(MONEY_TYPE.SuperShop), 130);
        OpenMarket();
        game.Do("""
            text itemXY/progess_text 30/100
            click itemXY/btn
            click MarketBoxXYUI/list/btn#1
            click MarketBoxXYUI/list/btn#6
            text ToastTipUI 相同颜色
            click MarketBoxXYUI/list/btn#2
            click MarketBoxXYUI/btn#11
            text ToastTipUI 请选择三位勇士
            click MarketBoxXYUI/list/btn#3
            click MarketBoxXYUI/list/btn#4
            text ToastTipUI 都选满了
            sleep 3
            shot favourites
            click MarketBoxXYUI/btn#11
            wait MarketOneDrawTwoVersionUI
            """);
        Assert.Contains(OnServer(player => player.State.Heroes[^1].Template), new[] { 1001, 1005, 1009 });
        Assert.Equal(30, Points);
        game.Do($"sleep 0.5\n{Tear}\nwait PersonNewPersonUI/tapHint\nshot great-hero");
        GreetGreatHeroes();
        game.Do("shot one-draw-great\nclick btnConfirm\ngone MarketOneDrawTwoVersionUI");
    }

    [Fact]
    public void The_limited_draws_take_their_price_and_change_their_round_on_monday()
    {
        int ticket = LimitedDraws.DecorationPrice(ten: false).Item;
        Own(Diamonds, 2100);
        Own(ticket, 1);
        OpenMarket();
        game.Do("click cardPoolDetailsBtn\ntext URProbability 2%\nclick BtnClose\ngone MarketCardPoolDetailsUI");
        game.Do($"click Jobs/tenLuckDrawBtn\nwait MarketTenDrawTwoVersionUI\nsleep 1\n{Tear}");
        TurnAllCards();
        game.Do("shot limited-ten\ntext pAgainNum 1000\nclick pBtnCardAgian\nwait pBtnFlipAll");
        TurnAllCards();
        LeaveTenCards();
        Assert.Equal((100, 0), (Owned(Diamonds), Points));

        Assert.Equal(ActivityId.LimitTimeDecDraw, LimitedDraw.Decorations.Running);
        game.Skip(TimeSpan.FromDays(5));
        game.Until(() => LimitedDraw.Decorations.Running == ActivityId.LimitTimeDecDraw2, "the next round runs");
        game.Do("click tab_Discount\nclick Discount/oneLuckDrawBtn\nwait MarketOneDrawTwoVersionUI");
        game.Do($"{Tear}\nwait btnConfirm\nsleep 1\nshot decoration");
        Assert.Equal(0, Owned(ticket));
        game.Do("click btnConfirm\nclick MarketUI/BtnReturn\nwait MainUI");
    }

    [Fact]
    public void A_limited_draw_is_revealed_also_when_its_player_has_left_the_market_before_the_answer()
    {
        Own(Diamonds, 1000);
        OpenMarket();
        LimitedDraw.Heroes.Draw(ten: true);
        GameStageManager.ChangeStage(EGameState.MainCity);
        game.Do("wait MarketTenDrawTwoVersionUI 2");
    }

    [Fact]
    public void An_entry_lists_its_heroes_and_the_tutorial_finds_every_button()
    {
        OpenMarket();
        game.Do("click item1/tips\ntext CommonItemListUI 友情招募\nsleep 0.4\nshot draw-pool\nclose CommonItemListUI");
        var page = UIManager.Instance.GetUIPage<MarketUI>();
        var targets = Enum.GetValues<GuideConfig.E_GuideEnum>().Where(target => (int)target is >= 10001 and <= 10016).ToList();
        Assert.Equal(10, targets.Select(target => page.GetGuideTargetByGuideName(target).pRectTransform).OfType<Node>().Distinct().Count());

        const int noCardOnItsWay = 1, cardOnItsWay = 3;
        Assert.True(page.GetInsideLogicalState(noCardOnItsWay));
        game.Do("click item1/buy\ntext ToastTipUI 爱心不足");
        Assert.True(page.GetInsideLogicalState(cardOnItsWay));
        game.Do("sleep 3\nclick tab_Prophet\nclick ProphetCtrl/btnTips\ntext KillsCityTipsUI 先知祭坛\nsleep 0.4\nshot prophet-help");
        Assert.True(page.GetInsideLogicalState(noCardOnItsWay));
    }

    [Fact]
    public void The_older_pages_reveal_their_cards_and_close()
    {
        var ten = Enumerable.Range(201002, 10).Select(item => new ItemInfo(item, 1)).ToList();
        UIManager.Instance.OpenPage(nameof(MarketOneLuckyDrawUI), ten, true);
        game.Do("click Bg_return\nwait MarketOneLuckyDrawUI\nsleep 1.5\nclick Bg_return\ngone MarketOneLuckyDrawUI");
        UIManager.Instance.OpenPage(nameof(MarketTenLuckyDrawUI), ten);
        game.Do("click handTips\nsleep 1.4\nshot envelope\nclick btnOverCard\nclick Bg_returnbg\ngone MarketTenLuckyDrawUI");
    }

    [Fact]
    public void A_draw_goes_on_after_a_page_has_covered_it_at_any_step_and_before_a_mass_attack_is_fought()
    {
        OpenMarket();
        MarketProxy.OpenDrawResult([.. Enumerable.Repeat(new ItemInfo(Ticket, 1), MarketIds.TenDraws)], DrawPack.Heroes);
        foreach (string step in new[] { "sleep .1", Tear, "click pBtnFlipAll\nsleep .3" })
            game.Do($"{step}\nopen {nameof(MarketOneDrawTwoVersionUI)}\nsleep .5\nclose {nameof(MarketOneDrawTwoVersionUI)}\nsleep 1.5");
        MassAttack();
        game.Do("wait leaveHint 3\nsleep 1");
        Assert.False(IsOpen(nameof(MatchThreeUI)));
        LeaveTenCards();
        game.Do("free");
    }

    [Fact]
    public void Cards_that_were_asked_for_as_a_mass_attack_set_out_are_shown_over_it()
    {
        Own(Ticket, 10);
        OpenMarket();
        game.Do("click itemX/btn");
        MassAttack();
        game.Until(() => IsOpen(nameof(MatchThreeUI)), "the attack has set out");
        game.Do($"wait MarketTenDrawTwoVersionUI\nsleep 1\n{Tear}\nwait pBtnFlipAll\nsleep 0.8");
        TurnAllCards();
        LeaveTenCards();
        game.Do("free");
    }

    void MassAttack() =>
        OnServer(player => player.OfferFight(new(E_Fight_Type.FightFightCampMass, Fight.PlainDungeon) { About = new BattleGm.Trial() }));
}
