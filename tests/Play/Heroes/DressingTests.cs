namespace Yunfan.Tests;

/// <summary>From a hero's own page, and from the bag, to all that he wears.</summary>
public sealed class DressingTests : HeroPlayTest
{
    static readonly int[] Things = [.. Outfit.Set(4), Outfit.Hourglass, Outfit.DragonCase];

    readonly PersonVo hero;

    public DressingTests()
    {
        hero = Give(Outfit.Stargazer, level: 40);
        game.Build(Outfit.Garage);
        game.Give([.. Things.Select(static thing => (thing, 1L)), (Outfit.DuckItem, 1)]);
    }

    void Dress()
    {
        UIManager.Instance.OpenPage(nameof(PersonFunctionUI2022), new PersonFuncParam(hero, [hero], true, E_PersonToInfoStage.fight));
        game.Do("""
            sleep 1
            click btn_OneKeyEquip
            sleep .5
            click Btn_Type3
            sleep .5
            click OfficialChangeUI/btnEquip
            gone OfficialChangeUI
            """);
    }

    [Fact]
    public void Before_a_fight_a_hero_counts_with_his_gear()
    {
        var stronger = Give(Outfit.Stargazer, level: 41);
        game.Ask(() =>
        {
            foreach (int piece in Outfit.Set(4)) PersonSystem.Instance.SendAddEquip2022(hero.id, Outfit.InBag<ItemVo>(piece).id);
        });
        game.LogInAgain();
        var page = Pages.OpenPage(nameof(CityClimbTowerBattleUI), CityClimbTowerModel.Instance.CurrentFloor);
        game.Pass(.5f);
        Assert.Equal([hero.id, stronger.id],
            page.sceneNode.GetInChildren<HeroPicker>().Listed.Select(static listed => listed.id).Where(id => id >= hero.id));
    }

    [Fact]
    public void One_key_dresses_him_and_every_slot_leads_to_the_page_of_what_is_in_it()
    {
        Dress();
        Assert.All(Things, static thing => Assert.Equal(0, ShownCount(thing)));
        game.Do("sleep 3\nshot hero-dressed");
        (string Slot, string Page)[] doors =
        [
            ("PersonEquipItem1", nameof(PersonEquipDetailUI2022)), ("btnQianghua", nameof(PersonEquipUpLevel2022)), ("Ride", nameof(RideInfoUI)),
            ("Equip", nameof(ExclusiveItemUI)), ("Btn_Type3", nameof(OfficialMainUI)),
        ];
        foreach (var (slot, page) in doors)
            game.Do($"click PersonFunctionUI2022/{slot}\nwait {page}\nsleep .6\nclose {page}\nsleep .6");
        game.Do($"text StrengthValue {OnServer(player => player.PowerOf(player.Hero(hero.id)))}");
    }

    [Fact]
    public void His_gear_stays_out_of_the_way_of_his_stars_when_another_page_has_covered_them()
    {
        Pages.OpenPage(nameof(PersonFunctionUI2022), new PersonFuncParam(hero, [hero], true, E_PersonToInfoStage.fight));
        game.Do("""
            sleep 1
            click PersonFunctionUI2022/btnStarUp
            gone GearButtons
            click Btn_Type4
            wait PersonReadBookUI
            sleep .5
            close PersonReadBookUI
            sleep .5
            gone GearButtons 0.1
            """);
    }

    [Fact]
    public void What_a_slow_server_tells_of_him_still_reaches_the_open_page_of_his_numbers()
    {
        var grown = Give(Outfit.Stargazer, level: 41);
        var hear = NetManager.Instance.recvDelegate;
        Queue<byte[]> late = [];
        NetManager.Instance.recvDelegate = late.Enqueue;
        Pages.OpenPage(nameof(PersonFunctionUI2022), new PersonFuncParam(grown, [grown], true, E_PersonToInfoStage.fight));
        game.Do("sleep 1\nclick btn_AttributeDetail\nwait PersonStatsUI\nsleep .5");
        while (late.TryDequeue(out var answer)) hear(answer);
        NetManager.Instance.recvDelegate = hear;
        game.Pass(.5f);
        Assert.Contains("技能伤害 5%", string.Join(' ', TextsOf(Tour.Find("PersonStatsUI/mainList"))));
    }

    [Fact]
    public void A_reborn_hero_gives_back_all_but_his_briefcase()
    {
        Dress();
        game.Do("sleep .5\nclick Btn_Reset\nsleep .5\nclick PersonRebirthUI/btnOk\nsleep 1");
        Assert.All(Things, static thing => Assert.Equal(thing == Outfit.DragonCase ? 0 : 1, ShownCount(thing)));
        Assert.True(RideConfig.Instance.IsHaveNotEquipRide());
        AssertAllAgree();
    }

    [Theory]
    [InlineData(Outfit.Hourglass, nameof(ExclusiveItemUI))]
    [InlineData(Outfit.DragonCase, nameof(OfficialMainUI))]
    [InlineData(Outfit.GreenManual, nameof(OfficialManualUI))]
    public void A_tap_in_the_bag_opens_the_page_of_the_thing(int thing, string page)
    {
        OnServer(player => player.Pay([(Outfit.Hourglass, 1), (Outfit.DragonCase, 1)]));
        game.Give((thing, 1));
        game.Do($"open BagUI 4\nsleep .6\nclick scrollItemList/Icon\nwait {page}");
    }
}
