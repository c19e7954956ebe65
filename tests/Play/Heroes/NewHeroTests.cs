using static Yunfan.Game.PersonNewPersonUI;

namespace Yunfan.Tests;

/// <summary>The ways in which heroes come: the recruiting centre, the choice box, and their presentation.</summary>
public sealed class NewHeroTests : HeroPlayTest
{
    const int ChoiceBox = 101068, Cards = 200000;

    static TablePerson Row(int template) => TableDataManager.GetById<TablePerson>(template);

    void OpenCentre() => game.Do("""
        sleep 1
        click MainUI/openBtn
        sleep .5
        click MainUI/enterInfo/0
        wait TalentCenterUI
        sleep .5
        """);

    [Fact]
    public void An_invited_hero_comes_in_his_time_or_at_once_for_diamonds()
    {
        game.Do("click PersonUI/btnReturn");
        OpenCentre();
        game.Do("""
            click TalentCenterUI/scrollList/1/BtnLockInvite
            text ToastTipUI 5级
            click TalentCenterUI/scrollList/0/BtnInvite
            text TalentCenterUI/scrollList/0/btnSkipCost x10
            """);
        game.Skip(TimeSpan.FromMinutes(7.5));
        game.LogInAgain();
        OpenCentre();
        long diamonds = ShownCount(Diamonds);
        game.Do("""
            shot recruiting
            click TalentCenterUI/scrollList/0/BtnSkip
            text TalentSkipUI/Num 3
            sleep 35
            text TalentSkipUI/Num 2
            click TalentSkipUI/BtnOk
            gone TalentSkipUI
            click TalentCenterUI/scrollList/0/BtnReward
            sleep .2
            """);
        Assert.Equal((diamonds - 2, 4), (ShownCount(Diamonds), Model.GetAllPersonCount()));
        Assert.InRange(Model.GetPerson(4).star, 2, 3);

        TalentCenterSystem.Instance.SendOpenInvite(1);
        game.Pass(1);
        game.Skip(TimeSpan.FromMinutes(10));
        game.Until(TalentCenterSystem.Instance.RedPoint, "the hero waits");
        TalentCenterSystem.Instance.SendGetReward(1);
        game.Until(() => Model.GetAllPersonCount() == 5, "he is fetched");
        AssertAllAgree();
    }

    [Fact]
    public void A_choice_box_gives_one_hero_however_often_his_card_is_touched()
    {
        OnServer(static player => player.Give(ChoiceBox, 2));
        game.Pass(.1f);
        Pages.OpenPage(nameof(BoxChangePanel), BagConfig.Instance.GetItemList(ChoiceBox)[0]);
        game.Do("sleep 1.6\nshot choice-box");
        var card = Tour.Find("BoxChangePanel/Items").Children[3].Get<ButtonScaler>();
        card.onClickEvent += () => card.onClick();
        game.Do("click BoxChangePanel/Items/TempPerson#4\ntext PersonNewPersonUI/textName 喵侠\ngone BoxChangePanel");
        Assert.Equal((1, 4), (ShownCount(ChoiceBox), Model.GetAllPersonCount()));
    }

    [Fact]
    public void A_choice_box_shows_its_cards_and_takes_the_choice_though_a_broken_connection_has_swallowed_both()
    {
        OnServer(static player => player.Give(ChoiceBox, 1));
        game.Pass(.1f);
        Swallow(static () => Pages.OpenPage(nameof(BoxChangePanel)));
        Swallow(static () => Tour.Find("BoxChangePanel/Items").Children[3].Get<ButtonScaler>().onClick());
        game.Do("text PersonNewPersonUI/textName 喵侠\ngone BoxChangePanel");
        Assert.Equal((0, 4), (ShownCount(ChoiceBox), Model.GetAllPersonCount()));

        void Swallow(Action requests)
        {
            game.Server.DropConnections();
            requests();
            game.Until(static () => IsOpen(nameof(ReConnectUI)), "the client notices");
            game.Do("gone ReConnectUI 10\nsleep 1.6");
        }
    }

    [Fact]
    public void The_question_whether_to_leave_a_choice_box_goes_when_a_slow_server_has_opened_it()
    {
        OnServer(static player => player.Give(ChoiceBox, 1));
        game.Pass(.1f);
        Pages.OpenPage(nameof(BoxChangePanel));
        game.Do("sleep 1.6");
        game.LoseAnswers(() => game.Do("click BoxChangePanel/Items/TempPerson#4\nsleep .6\ndrag 360,20 0,0 .05\nwait BoxAbandonUI"));
        game.Do("wait PersonNewPersonUI\ngone BoxAbandonUI");
    }

    [Fact]
    public void Heroes_are_presented_in_turn_each_with_his_own_stars_and_the_rewards_follow()
    {
        Pages.OpenPage(nameof(PersonNewPersonUI), new PersonNewPersonUIParam(Row(Archer)));
        Pages.OpenPage(nameof(PersonNewPersonUI), new PersonNewPersonUIParam(Row(Forester), structStar: 2));
        Pages.OpenPage(nameof(PersonNewPersonUI), new PersonNewPersonUIParam(Row(Captain), pItemInfoList: [new(Coins, 5)], structStar: 4));
        game.Do("sleep .5\nclick PersonNewPersonUI/bg_return\nsleep .2");
        foreach (var (hero, stars) in new[] { (Archer, 5), (Forester, 2), (Captain, 4) })
        {
            game.Do($"text PersonNewPersonUI/textName {Row(hero).personName}\nwait PersonNewPersonUI/tapHint\nshot new-hero");
            Assert.Equal(stars, Tour.Find("PersonNewPersonUI/tsfPersonStar").Get<MiscStars>().light_stars.Count(static star => star.Node.Active));
            game.Do("click PersonNewPersonUI/bg_return\nsleep .2");
        }
        game.Do("gone PersonNewPersonUI\nwait CommonItemRewardUI");
    }

    [Theory]
    [InlineData(Cards + Archer, PersonDrawCardBasicItem.Orange, true)]
    [InlineData(Cards + Forester, PersonDrawCardBasicItem.Purple, false)]
    [InlineData(Diamonds, PersonDrawCardBasicItem.Purple, false)]
    [InlineData(101018, PersonDrawCardBasicItem.NoColour, false)]
    public void A_packed_card_turns_once_and_presents_only_a_great_hero(int item, int colour, bool isPresented)
    {
        AssetSystem.Layouts.Add("part OneCard\n  PackedDrawCard Card", "test");
        var root = UILayouts.Build("OneCard");
        root.SetParent(Pages.GetUIPage<PersonUI>().sceneNode);
        var card = root.GetInChildren<PersonDrawCardTenItem>();
        int turns = 0;
        card.SetData(new(item, 1), 1, 3, () => turns++);
        card.FlipCard(.2f);
        card.FlipCard(0);
        game.Pass(1);
        Assert.Equal((1, true, colour), (turns, card.IsDone(), card.GetEffectType()));
        Assert.Equal(colour != PersonDrawCardBasicItem.NoColour, card.standing.Node.Active);
        Assert.Equal(isPresented, Pages.isOpenPage(nameof(PersonNewPersonUI)));
    }
}
