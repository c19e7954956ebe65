using static Yunfan.Game.GameDefines;
using static Yunfan.Tests.Outfit;

namespace Yunfan.Tests;

public sealed class KeepsakeTests : PlayTest
{
    const int EggCoins = 143;

    public KeepsakeTests() => game.EnterCity();

    [Fact]
    public void A_hero_wears_his_own_keepsake_and_advances_it_over_two_levels()
    {
        var hero = game.NewHero();
        game.Give((Teacup, 1), (Hourglass, 5), (Dust, 20));
        UIManager.Instance.OpenPage(nameof(ExclusiveItemChangeListUI), hero);
        game.Do("sleep 0.5\nwait recommend\nclick btnEquip\ngone ExclusiveItemChangeListUI");
        UIManager.Instance.OpenPage(nameof(ExclusiveItemUI), hero.equip, E_EquipPanelType.Person, hero);

        // The teacup of another rank gives 60, each hourglass 200; the first two levels take 250 and 500.
        game.Do("""
            sleep 0.5
            text descText 专属效果已激活
            click Advance
            click btnAdvanced
            text ToastTipUI 请选择专属信物
            click itemList/Icon#1
            text sliderValue 60/250
            click itemList/Icon#2
            click itemList/Icon#3
            click itemList/Icon#4
            click itemList/Icon#5
            text addLevel (+2)
            text sliderValue 110/750
            text consumeNum 23
            sleep 2
            shot keepsake-advance
            click btnAdvanced
            text ToastTipUI 信物之尘不足
            """);
        game.Give((Dust, 10));
        game.Do("""
            sleep 0.5
            click btnAdvanced
            wait ExclusiveItemUpLevelEfficUI
            text ExclusiveItemUpLevelEfficUI/addHp (+300)
            """);
        Assert.Equal(7, BagConfig.Instance.GetItemNum(Dust));
        Assert.Empty(BagConfig.Instance.GetItemListByDic());

        game.LogInAgain();
        var keepsake = PersonModel.Instance.GetPerson(hero.id).equip;
        var onServer = OnServer(player => player.PropsOf(player.Hero(hero.id)));
        Assert.Equal((2, 110, 180, 1800), (keepsake.level, keepsake.upLevelExp, keepsake.attack, keepsake.hp));
        Assert.Equal(onServer.Power, PersonModel.Instance.GetPerson(hero.id).GetPower());
        Assert.Equal(1200, onServer[TablePersonPropTypeEnum.SkillDamageRate]);
    }

    [Fact]
    public void The_page_of_a_keepsake_goes_when_a_slow_server_has_put_on_another()
    {
        var hero = game.NewHero();
        game.Give((Teacup, 1), (Hourglass, 1));
        game.Ask(() => EquipSystem.Instance.SendEquip(hero.id, InBag<EquipVo>(Teacup).id));
        game.LoseAnswers(() =>
        {
            EquipSystem.Instance.SendEquip(hero.id, InBag<EquipVo>(Hourglass).id);
            UIManager.Instance.OpenPage(nameof(ExclusiveItemUI), hero.equip, E_EquipPanelType.Person, hero);
        });
        game.Do("gone ExclusiveItemUI");
    }

    [Theory]
    [InlineData(0, 0, 249, 0, 249, 10)]      // no level: the price of the current one
    [InlineData(0, 50, 200, 1, 0, 10)]       // exactly full
    [InlineData(14, 0, 9999, 15, 0, 390)]    // what is too much for the top is lost
    public void Materials_raise_levels_and_every_level_crossed_is_paid(int level, int exp, int added, int toLevel, int toExp, long cost)
    {
        var outcome = Advancement.OfKeepsakes(rank: 5).With(level, exp, added);
        Assert.Equal((toLevel, toExp, cost, toLevel == 15), (outcome.Level, outcome.Exp, outcome.Cost, outcome.IsTop));
    }

    [Fact]
    public void What_was_fed_to_a_material_is_not_lost()
    {
        foreach (var rule in new[] { Advancement.OfKeepsakes(rank: 5), Advancement.OfBriefcases(rank: 5) })
            Assert.Equal(3, rule.With(0, 0, rule.ExpAsMaterial(3, 5) - rule.ExpAsMaterial(0, 5)).Level);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(10)]
    public void A_draw_can_be_left_once_all_its_eggs_are_open(int count)
    {
        UIManager.Instance.OpenPage(nameof(ExclusiveTenDrawCardUI), Enumerable.Range(0, count).Select(i => new ItemInfo(120001 + i % 8, 1)).ToList());
        game.Do($"""
            sleep 0.5
            click Cards/Card#2
            sleep 1.5
            drag 360,20 0,0 0.05
            sleep 0.5
            click btnFlipAll
            sleep .3
            open BagUI
            sleep .5
            close BagUI
            wait CloseHint
            sleep 1
            shot keepsake-draw-{count}
            """);
        Assert.All(Tour.Find("Cards").GetAllInChildren<ExclusiveDrawCardOneItem>(), static egg => Assert.Equal(0, egg.down.Get<CanvasGroup>().Alpha));
        game.Do("drag 360,20 0,0 0.05\ngone ExclusiveTenDrawCardUI");
        game.Expect("Page could not be opened id=ExclusiveOneDrawCardUI");
        Assert.Null(UIManager.Instance.OpenPage(nameof(ExclusiveOneDrawCardUI), new List<ItemInfo>()));
    }

    [Fact]
    public void The_luck_box_gives_one_of_three_chosen_keepsakes()
    {
        game.Give((EggCoins, 130));
        game.Do("""
            open ExclusiveLuckBoxUI
            sleep 0.5
            text progressText 30/100
            click list/Icon#6
            click list/Icon#7
            click ExclusiveLuckBoxUI/btn
            text ToastTipUI 请选择三个奖励
            click list/Icon#8
            click list/Icon#1
            text ToastTipUI 选择已经足够
            click ExclusiveLuckBoxUI/btn
            wait ExclusiveOneDrawCardUI
            sleep 0.5
            click Cards/Card
            wait CloseHint
            shot keepsake-draw-1
            """);
        Assert.InRange(BagConfig.Instance.GetItemListByDic().Single().Config.id, 120006, 120008);
        Assert.Equal(30, BagConfig.Instance.GetItemNum(EggCoins));
    }
}
