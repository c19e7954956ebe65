namespace Yunfan.Tests;

/// <summary>A hero's page: levels, breaks, stars, books and rebirth.</summary>
public sealed class HeroGrowthTests : HeroPlayTest
{
    const int GreenSoul3 = 110103, GreenSoul4 = 110104;

    static string[] Numbers(string page, params string[] keys) => Array.ConvertAll(keys, key => TextOf($"{page}/{key}"));

    [Fact]
    public void A_hero_who_is_looked_at_for_long_dances_and_idles_on()
    {
        Give(Forester);
        OpenFirstHero();
        var body = Tour.Find("PersonFunctionUI2022/roleItem").GetInChildren<OfficeBossAnimCtrl>();
        game.Pass(18);
        Assert.False(body.isDance);
        game.Until(() => body.isDance, "he dances");
        game.Pass(1);
        Assert.Equal((false, "idle"), (body.isDance, body.Get<Animator>().State));
    }

    [Fact]
    public void A_press_adds_the_levels_that_the_purse_allows_and_an_empty_one_shows_where_to_get_more()
    {
        var hero = Give(Forester);
        long threeLevels = HeroCosts.SpentOnLevels(4).Find(static cost => cost.Item == Experience).Count;
        OnServer(player => player.Pay(Experience, player.Count(Experience) - threeLevels));
        OpenFirstHero();
        game.Do("""
            text PersonFunctionUI2022/UpLevelTip 升3级
            click PersonFunctionUI2022/btn_UpLevel
            text PersonFunctionUI2022/LevelTip 等级:4/20
            sleep .3
            shot hero-level-up
            click PersonFunctionUI2022/btn_UpLevel
            wait AccessUI
            """);
        Assert.Equal((4, 0), (hero.level, ShownCount(Experience)));
        AssertAllAgree();
    }

    [Fact]
    public void Whoever_taps_seven_times_a_second_gains_levels_with_every_tap()
    {
        var hero = Give(Forester);
        OpenFirstHero();
        for (int tap = 0; tap < 3; tap++) game.Do("drag PersonFunctionUI2022/btn_UpLevel 0,0 0.05\nsleep 0.05");
        game.Pass(.5f);
        Assert.Equal(1 + 3 * HeroCosts.MostLevelsAtOnce, hero.level);
    }

    [Fact]
    public void The_held_button_levels_up_to_the_cap_and_the_break_gives_what_it_promised()
    {
        var hero = Give(Forester, level: 18);
        OpenFirstHero();
        List<double> gains = [];
        EventManager.AddEventListener(EventName.EVENT_PERSON_LVUP_UPDATE, _ => gains.Add(Clock.Now));
        game.Do("hold PersonFunctionUI2022/btn_UpLevel 3\nwait PersonFunctionUI2022/btn_Surmount");
        Assert.Equal((20, 2), (hero.level, gains.Count));
        Assert.Equal(.2, gains[1] - gains[0], .03);
        Assert.False(Pages.isOpenPage(nameof(ToastTipUI)), "the server refused nothing");

        game.Do("click PersonFunctionUI2022/btn_Surmount\nsleep .5\nwait PersonSurmountUI/UnLockSkillArea");
        string[] promised = Numbers("PersonSurmountUI", "addStrength", "addAttack", "addHp", "addLevel");
        game.Do("click PersonSurmountUI/btnOk\nwait PersonSurmountSuccessUI\nsleep .5");
        Assert.Equal(promised, Numbers("PersonSurmountSuccessUI", "strength", "attack", "Life", "LevelLimit"));
        game.Do("""
            click PersonSurmountSuccessUI/btn_sure
            text PersonSurmountOpenSkillUI/SkillName 第2技能
            sleep .5
            click PersonSurmountOpenSkillUI/bg_return
            gone PersonSurmountOpenSkillUI
            wait PersonFunctionUI2022/UnLockSkillEffect
            text PersonFunctionUI2022/LevelTip 等级:21/40
            """);
        Assert.True(hero.personSkillList[1].skillIsOpen);
        Assert.Contains(hero.personSkillList[1].personSkillConfigVo.GetID(), OnServer(player => player.Fighter(player.Hero(hero.id)).WaiterSkills));
        AssertAllAgree();
    }

    [Fact]
    public void A_break_that_needs_more_stars_leads_to_them()
    {
        Give(Farmer, level: 40);
        OpenFirstHero();
        game.Do("""
            text PersonFunctionUI2022/sumountCondition 勇士升至4星
            click PersonFunctionUI2022/btn_Surmount
            text MsgBoxUI 需要勇士达到4星才能进阶
            sleep .4
            click MsgBoxUI/btnYes
            text PersonFunctionUI2022/UpStarSetData/Order 独当一面
            sleep .4
            click PersonFunctionUI2022/UpStarSetData/btnStarUp
            text ToastTipUI 素材不足
            """);
    }

    [Fact]
    public void A_star_takes_a_copy_a_hero_and_an_item_and_a_rebirth_gives_back_what_it_showed()
    {
        var (hero, copy, other, locked) = (Give(Archer, star: 6, level: 25), Give(Archer), Give(Forester), Give(Forester));
        Give(Archer, level: 2);      // the weaker copy goes
        PersonSystem.Instance.SendLockPerson(locked.id, true);
        OnServer(static player => player.Give(GreenSoul4, 1));
        OpenFirstHero();
        string[] before = Numbers("PersonFunctionUI2022", "StrengthValue", "attack", "hp");
        game.Do("""
            click PersonFunctionUI2022/btnStarUp
            sleep .4
            text UpStarSetData/CopyCount 1/1
            text UpStarSetData/OtherCount 0/2
            shot hero-stars
            click UpStarSetData/btnOntology
            sleep .5
            click PersonStarUpAddUINew/_personGet
            text AccessUI 拥有：4
            close AccessUI
            click PersonStarUpAddUINew/btnOK
            sleep .4
            click UpStarSetData/btnAny
            sleep .5
            click PersonStarUpAddUINew/btnOneChange
            text PersonStarUpAddUINew/SelectNum 2/2
            text PersonStarUpAddUINew/PersonList/2 已锁定
            shot hero-star-materials
            click PersonStarUpAddUINew/btnOK
            sleep .4
            click UpStarSetData/btnStarUp
            wait PersonUpStarEfficUI
            sleep .5
            """);
        Assert.Equal(before, Numbers("PersonUpStarEfficUI", "oristrength", "oriattack", "oriLife"));
        Assert.Equal($"{OnServer(player => player.PowerOf(player.Hero(hero.id)))}", TextOf("PersonUpStarEfficUI/strength"));
        Assert.Equal((7, null, null, 0), (hero.star, Model.GetPerson(copy.id), Model.GetPerson(other.id), ShownCount(GreenSoul4)));
        Assert.Equal(7, Model.GetPersonMapVo(Archer).personMaxStar);

        game.Do("click PersonUpStarEfficUI/btnOK\nsleep .4\nclick PersonFunctionUI2022/Btn_Reset\nsleep .5");
        var shown = Tour.Find("PersonRebirthUI/scrollRewardList").GetAllInChildren<HangUpRewardItem>()
            .ConvertAll(static cell => (cell.Item.id, Count: ShownCount(cell.Item.id) + cell.Item.num));
        var (diamonds, heroes) = (ShownCount(Diamonds), Model.GetAllPersonCount());
        game.Do("""
            text PersonRebirthUI/personList/0 ×2
            text PersonRebirthUI/personList/1 ×3
            click PersonRebirthUI/btnOk
            wait CommonItemRewardUI
            """);
        Assert.Equal(3, shown.Count);
        Assert.All(shown, static item => Assert.Equal(item.Count, ShownCount(item.id)));
        Assert.Equal((5, 20, heroes + 2, 3, diamonds - 100),
            (hero.star, hero.GetMaxLv(), Model.GetAllPersonCount(), ShownCount(GreenSoul4), ShownCount(Diamonds)));
        AssertAllAgree();
        Assert.Equal(7, Model.GetPersonMapVo(Archer).personMaxStar);
    }

    void ChooseMaterialsOfFirstHero()
    {
        foreach (int template in new[] { Archer, Forester, Forester }) Give(template);
        OpenFirstHero();
        game.Do("""
            click PersonFunctionUI2022/btnStarUp
            sleep .4
            click UpStarSetData/btnAny
            sleep .5
            click PersonStarUpAddUINew/btnOneChange
            click PersonStarUpAddUINew/btnOK
            sleep .4
            """);
    }

    [Fact]
    public void Materials_of_a_star_that_is_confirmed_late_are_not_offered_for_the_next()
    {
        Give(Archer, star: 6, level: 25);
        ChooseMaterialsOfFirstHero();
        game.LoseAnswers(() => game.Do("click UpStarSetData/btnStarUp\nsleep .4\nclick UpStarSetData/btnAny\nsleep .5"));
        game.Do("wait PersonUpStarEfficUI\ngone PersonStarUpAddUINew");
    }

    [Fact]
    public void A_star_that_is_confirmed_late_leaves_the_next_heros_choice_alone()
    {
        var hero = Give(Archer, star: 6, level: 25);
        Give(Forester, star: 5, level: 20);
        ChooseMaterialsOfFirstHero();
        game.LoseAnswers(() => game.Do("""
            click UpStarSetData/btnStarUp
            sleep .4
            leave PersonFunctionUI2022/BtnReturn
            sleep .5
            click PersonUI/PersonList/1
            wait PersonFunctionUI2022
            sleep .5
            click PersonFunctionUI2022/btnStarUp
            sleep .4
            click UpStarSetData/btnAny
            sleep .5
            """));
        game.Until(() => hero.star == 7, "the answer comes");
        game.Pass(1);
        Assert.Equal((true, false), (IsOpen(nameof(PersonStarUpAddUINew)), IsOpen(nameof(PersonUpStarEfficUI))));
    }

    [Fact]
    public void A_hero_who_is_wanted_as_material_can_be_freed_on_the_spot()
    {
        var (_, copy) = (Give(Forester, level: 5), Give(Forester));
        OnServer(static player => player.Give(GreenSoul3, 1));
        PersonSystem.Instance.SendPersonFight(0, copy.id, 4);
        PersonSystem.Instance.SendLockPerson(copy.id, true);
        game.Pass(2);
        OpenFirstHero();
        game.Do("""
            click PersonFunctionUI2022/btnStarUp
            sleep .4
            text UpStarSetData/CopyCount 0/1
            click UpStarSetData/btnOntology
            sleep .5
            click PersonStarUpAddUINew/PersonList/0/module
            text PersonUnlockRemoveQueueUI2022 该勇士已上阵，已被锁定，是否解除？
            sleep .4
            click PersonUnlockRemoveQueueUI2022/btnOk
            sleep .5
            click PersonStarUpAddUINew/PersonList/0
            text PersonStarUpAddUINew/SelectNum 1/1
            """);
        Assert.Null(OnServer(player => player.WhyBusy(player.Hero(copy.id))));
    }

    [Fact]
    public void Five_readings_finish_a_book_and_the_next_waits_for_a_higher_level()
    {
        var hero = Give(Forester);
        long attack = hero.GetAttack();
        OpenFirstHero();
        game.Do("""
            click PersonFunctionUI2022/Btn_Type4
            sleep .5
            click PersonReadBookUI/BookList/1
            text ToastTipUI 请提升勇士等级
            click PersonReadBookUI/BookList/0
            sleep .5
            """);
        for (int reading = 0; reading < 5; reading++) game.Do("click PersonStudyUI/btnStudy\nsleep .3");
        game.Do($"""
            text PersonReadSuccessUI/attack {attack + 20}
            text PersonReadSuccessUI/addAttack (+20)
            sleep .4
            click PersonReadSuccessUI/btnOK
            sleep .4
            click PersonStudyUI/btnStudy
            text ToastTipUI 提升勇士等级到10级可研读
            click PersonStudyUI/btnBook
            text PersonReadBookUI/attack 20
            """);
        Assert.Equal((1, attack + 20), (hero.bookLevel, hero.GetAttack()));
        AssertAllAgree();
    }

    [Fact]
    public void The_last_book_stays_on_the_page_as_a_finished_one()
    {
        var hero = Give(Forester);
        var books = PersonConfig.Instance.GetPersonBookRead();
        (hero.bookLevel, hero.bookExp) = (books.Count, 0);
        Pages.OpenPage(nameof(PersonStudyUI), hero);
        game.Do($"""
            text PersonStudyUI/btnStudy 已满级
            text PersonStudyUI/attack {books[^1].attack * books[^1].readCount}
            """);
        Assert.All(Pages.GetUIPage<PersonStudyUI>().view.marks.Children, static mark => Assert.True(mark.View<PersonReadCount>().isSuccess.Active));
    }

    [Fact]
    public void The_page_steps_round_its_list_and_keeps_its_hero_when_a_keepsake_has_anothers_number()
    {
        game.Do("""
            click PersonUI/OutBoundList/0
            sleep .5
            click PersonFunctionUI2022/btn_Last
            text PersonFunctionUI2022/PersonName 小满
            click PersonFunctionUI2022/Btn_Reset
            text ToastTipUI 该勇士在队伍中，无法进行重置
            click PersonFunctionUI2022/btn_Next
            text PersonFunctionUI2022/PersonName 洛船长
            click PersonFunctionUI2022/Btn_Lock
            wait PersonFunctionUI2022/Icon_Lock
            click PersonFunctionUI2022/Btn_Type1
            sleep .2
            shot hero-elements
            """);
        EventManager.TriggerEvent(EventName.EVENT_BAGEQUIP_LEVELUP, 2L, true);
        Assert.Equal(Captain, Pages.GetUIPage<PersonFunctionUI2022>().Hero.personId);
        AssertAllAgree();
    }

    [Fact]
    public void Somebody_elses_hero_is_only_looked_at()
    {
        var stranger = new PersonVo(Model.GetFightData(0)[1].tabPerson, level: 33, star: 8);
        Pages.OpenPage(nameof(PersonFunctionUI2022), new PersonFuncParam(stranger, _isTips: true, RLM_Power: 4321));
        game.Do("sleep .5\nshot hero-of-a-stranger");
        Assert.Equal(["等级:33", "4321"], Numbers("PersonFunctionUI2022", "LevelTip", "StrengthValue"));
        Assert.All(["btn_UpLevel", "Btn_Reset", "TabSelect", "MiddleArea", "btn_Next"], key => Assert.Null(Tour.Find($"PersonFunctionUI2022/{key}")));
    }
}
