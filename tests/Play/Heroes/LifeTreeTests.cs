using static Yunfan.Tests.Outfit;

namespace Yunfan.Tests;

public sealed class LifeTreeTests : PlayTest
{
    const int HeroBooks = 136;

    static LifeTreeModel Model => LifeTreeModel.Instance;

    public LifeTreeTests()
    {
        game.EnterCity();
        game.Build(Tree);
    }

    List<PersonVo> FiveHeroes(int lowestLevel, int step) => [.. Enumerable.Range(0, 5).Select(i => game.NewHero(1002 + i, lowestLevel + i * step))];

    void OpenTree() => game.Do($"sleep 0.5\nbuilding {Tree}\nwait LifeTreeMainUI\nsleep 1");

    void BindFirstCandidate() => game.Do("""
        click ScrollItemList/0
        sleep 0.5
        click PersonList/imgIcon
        click btnOK
        wait LifeTreeAddPerson
        sleep 0.5
        """);

    [Fact]
    public void A_bound_hero_has_the_level_of_the_tree_and_gives_up_his_gear_when_he_leaves()
    {
        var top = FiveHeroes(33, 1);
        game.Give((DragonHat, 1), (Hourglass, 1), (DuckItem, 1), (Coins, 100_000), (HeroBooks, 100_000));
        // As their pages do: what the server told of a hero must not hide what the tree gives him.
        game.Ask(static () => PersonModel.Instance.GetPersonList().ForEach(static h => PersonSystem.Instance.SendRequestPersonAttribute(h.id)));
        OpenTree();
        BindFirstCandidate();
        game.Do("text Lv1 1\ntext Lv2 33\nshot tree-bound\nclose LifeTreeAddPerson\nsleep 2\nshot tree-growing");
        var hero = PersonModel.Instance.GetPerson(Model.slotPersonInfo.Single());
        AssertPowerIsRight();
        game.Ask(() =>
        {
            PersonSystem.Instance.SendAddEquip2022(hero.id, InBag<ItemVo>(DragonHat).id);
            EquipSystem.Instance.SendEquip(hero.id, InBag<ItemVo>(Hourglass).id);
            PersonSystem.Instance.SendWaiterEquipRide(hero.id, 1);
            PersonSystem.Instance.SendPersonLevelUp(top[0].id, 1);
            PersonSystem.Instance.SendRequestPersonAttribute(hero.id);
        });
        Assert.Equal((34, 34, 1), (hero.GetCurLevel(), OnServer(player => player.LevelOf(player.Hero(hero.id))), hero._Equip2022Dic.Count));

        game.Do("click ScrollItemList/0\nsleep 0.5\nclick btnConfirm\nsleep 1.5\ntext ScrollItemList/TimeLeft 07:59:5");
        Assert.Equal((1, 0, false, 0), (hero.GetCurLevel(), hero._Equip2022Dic.Count, hero.equip.pValid, hero.rideId));
        Assert.Equal((1, 1), (BagConfig.Instance.GetItemNum(DragonHat), BagConfig.Instance.GetItemNum(Hourglass)));
        AssertPowerIsRight();

        long diamonds = BagConfig.Instance.GetItemNum(Diamonds);
        game.Do("click ScrollItemList/0\nsleep 0.5\nclick btn_Sure\nsleep 0.5\ngone ScrollItemList/TimeLeft");
        Assert.Equal(diamonds - 200, BagConfig.Instance.GetItemNum(Diamonds));

        void AssertPowerIsRight() => Assert.Equal(OnServer(player => player.PowerOf(player.Hero(hero.id))), hero.GetPower());
    }

    [Fact]
    public void The_list_shows_a_bound_hero_at_the_level_of_the_tree_and_a_second_account_has_nothing_of_the_first()
    {
        var own = Holdings();
        FiveHeroes(20, 1);
        game.Give((DuckItem, 1));
        game.Ask(() => LifeTreeSystem.Instance.SendPosLing(LifeTreeRules.Bind, 1, 1));
        game.Ask(() => PersonSystem.Instance.SendWaiterEquipRide(1, 1));
        game.Do("close LifeTreeAddPerson\nsleep 1\nclick MainUI/Off#1\nsleep 1\ntext PersonUI/LifeTreeLevel 20\nshot tree-level-in-list");
        Assert.NotEqual(own, Holdings());

        // His first hero has the same id as the one who was bound.
        game.EnterAsAnother();
        game.Do("sleep 1\nclick MainUI/Off#1\nwait PersonUI\nsleep 1\ngone PersonUI/LifeTreeLevel 0\nshot second-account-heroes");
        Assert.Equal(own, Holdings());
        Assert.Empty(Model.slotPersonInfo);
        Assert.Equal(OnServer(static player => player.Power()), PersonModel.Instance.GetPersonList().Sum(static hero => hero.GetPower()));

        static (string Heroes, int Mounts, int Tree) Holdings() => (
            string.Join(' ', PersonModel.Instance.GetPersonList().Select(static hero => (hero.id, hero.GetCurLevel(), hero.rideId))),
            RideConfig.Instance.GetRideList().Count, Model.level);
    }

    [Fact]
    public void After_its_break_through_the_tree_rises_for_items_and_takes_the_best_heroes_too()
    {
        var top = FiveHeroes(60, 0);
        game.Give([.. LifeTreeRules.LevelCost(60)]);
        OpenTree();
        game.Do("""
            click btn_TuPo
            sleep 0.2
            text tree/Level Lv.60/100
            click TwoUpLevelBtn
            sleep 2
            text tree/Level Lv.61/100
            shot tree-second-stage
            click TwoUpLevelBtn
            wait AccessUI
            """);
        game.Ask(() => LifeTreeSystem.Instance.SendPosLing(LifeTreeRules.Bind, 2, top[0].id));
        game.LogInAgain();
        Assert.Equal(61, PersonModel.Instance.GetPerson(top[0].id).GetCurLevel());
        Assert.Equal(61, OnServer(player => Facts.Count(player, Fact.LifeTreeLevel)));

        game.Give([.. LifeTreeRules.LevelCost(61)]);
        game.Ask(static () => LifeTreeSystem.Instance.SendLifeTreeUpLevel(LifeTreeRules.BuyLevel));
        Assert.Equal(1, OnServer(player => Facts.Count(player, Fact.HeroLevelsGained)));      // by the one hero in it
    }

    [Fact]
    public void Slots_are_offered_for_their_item_and_else_cost_diamonds()
    {
        game.Give((LifeWater, 5));
        long diamonds = BagConfig.Instance.GetItemNum(Diamonds);
        OpenTree();
        game.Do("""
            text CostItemNum x5解锁
            click btn_Sure
            sleep 0.5
            click BtnPersonNum
            sleep 0.5
            text CostItemNum1 不足10
            text CostDiamond/Tip x100解锁
            click btn_Sure
            sleep 0.5
            text PersonNumTip 0/4
            """);
        Assert.Equal((0, diamonds - 100), (BagConfig.Instance.GetItemNum(LifeWater), BagConfig.Instance.GetItemNum(Diamonds)));

        // An answer that comes while the next question is open raises its price.
        game.Do("sleep 0.5\nclick BtnPersonNum\ntext CostDiamond/Tip x200解锁");
        game.Ask(static () => LifeTreeSystem.Instance.SetUnLockPos(LifeTreeRules.ForDiamonds));
        game.Do("text CostDiamond/Tip x300解锁");
    }

    [Fact]
    public void Fruit_lets_the_halo_rise_which_strengthens_every_hero_and_the_atlas_pays_once()
    {
        var hero = game.NewHero();
        game.Give((Dew, 10), (Fruit, 2));
        int before = hero.GetPower();
        OpenTree();
        game.Do("""
            click Halo
            sleep 0.5
            click btn_Surmount
            text ToastTipUI 请使用光环灵能提升等级上限
            click btn_LifeFruit
            sleep 0.5
            click btn_use
            sleep 0.1
            click btn_use
            sleep 0.1
            text useNum 2
            click LifeFruitUI/btn_Close
            sleep 0.5
            click btn_Surmount
            sleep 2.5
            text GuanghuanLevel Lv.2
            shot tree-halo
            """);
        Assert.True(hero.GetPower() > before);
        Assert.Equal(OnServer(player => player.PowerOf(player.Hero(hero.id))), hero.GetPower());

        long diamonds = BagConfig.Instance.GetItemNum(Diamonds);
        game.Do("wait RedPoint2\nclick btn_upstarTotalShow\nwait CommonItemRewardUI\ngone RedPoint2");
        game.Do("close CommonItemRewardUI\nsleep 2\nshot tree-atlas");
        game.LogInAgain();
        Assert.Equal((diamonds + 4 * 10, false), (BagConfig.Instance.GetItemNum(Diamonds), PersonModel.Instance.isHaveCanGetAtlasItem));
    }
}
