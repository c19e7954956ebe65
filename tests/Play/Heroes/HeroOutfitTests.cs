namespace Yunfan.Tests;

/// <summary>The slots on a hero's page, and what becomes of his things when he is reborn or leaves.</summary>
public sealed class HeroOutfitTests : HeroPlayTest
{
    static readonly int[] things = [.. Outfit.Set(5), Outfit.Hourglass, Outfit.DragonCase];

    public HeroOutfitTests()
    {
        game.Build(Outfit.Garage);
        game.Do("gm mount all");
        game.Give([.. things.Select(static thing => (thing, 1L))]);
    }

    void Dress(PersonVo hero) => game.Ask(() =>
    {
        PersonSystem.Instance.SendAddEquip2022(hero.id, Model.BetterGear(hero).Select(static piece => piece.id));
        PersonSystem.Instance.SendWaiterEquipRide(hero.id, Model.BetterRide(hero).id);
        EquipSystem.Instance.SendEquip(hero.id, Outfit.InBag<EquipVo>(Outfit.Hourglass).id);
        OfficialSystem.Instance.SendEquipOfficial(Outfit.InBag<OfficialVo>(Outfit.DragonCase).id, hero.id);
    });

    [Fact]
    public void One_press_puts_on_the_best_of_everything_and_one_takes_it_off()
    {
        game.Give((Outfit.Set(3).First(), 1));
        var hero = Give(Captain, level: 40);
        OpenFirstHero();
        string bare = TextOf("PersonFunctionUI2022/StrengthValue");
        game.Do("wait PersonFunctionUI2022/OneKeyEquipRedPoint\nclick PersonFunctionUI2022/btn_OneKeyEquip\nsleep 3\nshot hero-dressed");
        Assert.Equal(Outfit.Set(5), hero._Equip2022Dic.Values.Select(static piece => (int)piece.Config.id).Order());
        Assert.True(hero.ride != null && hero.equip.pValid);
        Assert.Equal($"{OnServer(player => player.PowerOf(player.Hero(hero.id)))}", TextOf("PersonFunctionUI2022/StrengthValue"));

        game.Do("""
            gone PersonFunctionUI2022/OneKeyEquipRedPoint
            click PersonFunctionUI2022/btn_OneKeyEquip
            text ToastTipUI 未找到更好的空闲装备
            click PersonFunctionUI2022/btn_OneKeyRemove
            sleep 3
            """);
        Assert.Equal(bare, TextOf("PersonFunctionUI2022/StrengthValue"));
        Assert.All(things, static thing => Assert.Equal(1, ShownCount(thing)));
        AssertAllAgree();
    }

    [Fact]
    public void The_best_to_wear_is_what_makes_him_strongest_though_its_kind_be_plainer()
    {
        const int Airship = 9;
        int hat = Outfit.Set(3).First();
        game.Give((hat, 1));
        OnServer(player =>
        {
            player.State.Items.Find(item => item.Template == hat).Level = 20;
            player.State.Mounts.Find(static mount => mount.Template == Airship).Level = 20;
        });
        game.LogInAgain();
        var hero = Give(Captain, level: 40);
        Assert.Equal((hat, Airship), ((int)Model.BetterGear(hero, EquipItemType.Equip_Hat).Config.id, (int)Model.BetterRide(hero).Config.id));
    }

    [Fact]
    public void Every_slot_leads_to_its_choice_while_empty_and_to_its_thing_when_filled()
    {
        var hero = Give(Captain, level: 40);
        OpenFirstHero();
        Visit(nameof(PersonChangeEquip2022), nameof(RideChangeListUI), nameof(ExclusiveItemChangeListUI), nameof(OfficialChangeUI));
        Dress(hero);
        Visit(nameof(PersonEquipDetailUI2022), nameof(RideInfoUI), nameof(ExclusiveItemUI), nameof(OfficialMainUI));

        void Visit(params string[] pages)
        {
            foreach (var (slot, page) in pages.Zip(["PersonEquipItem1", "Ride", "Equip", "Btn_Type3"], static (page, slot) => (slot, page)))
            {
                game.Do($"sleep .5\nclick PersonFunctionUI2022/{slot}\nwait {page}\nsleep .5");
                Pages.ClosePage(page);
            }
        }
    }

    [Fact]
    public void Taking_something_off_announces_no_gain_that_came_before_it()
    {
        var hero = Give(Captain, level: 40);
        game.Ask(() =>
        {
            PersonSystem.Instance.SendPersonFight(0, hero.id, 0);
            EquipSystem.Instance.SendEquip(hero.id, Outfit.InBag<EquipVo>(Outfit.Hourglass).id);
        });
        OnServer(player =>
        {
            player.Hero(hero.id).Level = 60;
            player.PushPower();
        });
        game.Do("wait CombatPowerTipUI\ngone CombatPowerTipUI");
        game.Ask(() => EquipSystem.Instance.SendUnEquip(hero.id));
        Assert.False(IsOpen(nameof(CombatPowerTipUI)));
    }

    [Theory]
    [InlineData("is dismissed")]
    [InlineData("is reborn")]
    [InlineData("becomes material")]
    public void His_things_come_back_when_he(string fate)
    {
        var hero = Give(Farmer, level: 40);
        Dress(hero);
        long mount = hero.ride.id;
        Assert.All(things, static thing => Assert.Equal(0, ShownCount(thing)));

        if (fate == "is dismissed") PersonSystem.Instance.SendResolve([hero.id]);
        else if (fate == "is reborn") PersonSystem.Instance.SendRebirth(hero.id);
        else RaiseAnotherWith(hero);
        game.Pass(1);

        for (int login = 0; login < 2; login++)
        {
            // A reborn hero keeps his briefcase.
            Assert.All(things, thing => Assert.Equal(fate == "is reborn" && thing == Outfit.DragonCase ? 0 : 1, ShownCount(thing)));
            Assert.Equal(0, RideConfig.Instance.GetRidePeopleIdByRideId(mount));
            Assert.True(Model.GetPerson(hero.id) is null or { _Equip2022Dic.Count: 0, equip.pValid: false });
            AssertAllAgree();
        }
    }

    [Fact]
    public void A_hero_in_the_life_tree_has_its_level_and_is_neither_levelled_nor_used_up()
    {
        game.Do("gm hero all 30");
        game.Build(Outfit.Tree);
        var hero = Give(Farmer);
        game.Ask(() => LifeTreeSystem.Instance.SendPosLing(Rules.LifeTreeRules.Bind, 1, hero.id));
        Pages.ClosePage(nameof(LifeTreeAddPerson));
        Pages.OpenPage(nameof(PersonFunctionUI2022), new PersonFuncParam(hero, [hero], false, E_PersonToInfoStage.personTemp));
        game.Do("sleep 3\nshot hero-in-tree");
        Assert.Equal("等级:30", TextOf("PersonFunctionUI2022/LevelTip"));
        Assert.Equal($"{OnServer(player => player.PowerOf(player.Hero(hero.id)))}", TextOf("PersonFunctionUI2022/StrengthValue"));

        game.Ask(() =>
        {
            PersonSystem.Instance.SendPersonLevelUp(hero.id, 1);
            PersonSystem.Instance.SendResolve([hero.id]);
        });
        Assert.Equal(1, Model.GetPerson(hero.id)?.level);
    }

    void RaiseAnotherWith(PersonVo material)
    {
        var rising = Give(Farmer);
        var step = rising.personStarVo;
        int[] copies = [material.id, .. Enumerable.Range(1, step.needOntologyNum - 1).Select(_ => Give(Farmer).id)];
        int[] others = [.. Enumerable.Range(0, step.needAnyNum).Select(_ => Give(Farmer, step.needAnyStar).id)];
        PersonSystem.Instance.SendPersonStarUpNew(rising.id, copies, others, []);
    }
}
