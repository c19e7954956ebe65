using static Yunfan.Tests.Outfit;

namespace Yunfan.Tests;

public sealed class MountTests : PlayTest
{
    const int BreadVan = 2;

    static List<RideVo> Mounts => RideConfig.Instance.GetRideList();

    public MountTests()
    {
        game.EnterCity();
        game.Build(Garage);
        game.Give((Spares, 1000), (Coins, 500_000), (SeaCoins, 500_000));
    }

    /// <summary>The client, the server and a fresh client hold the same mounts, and the client works out the server's power.</summary>
    void AssertAllAgree()
    {
        static string Client() => string.Join('\n', Mounts.OrderBy(static m => m.id).Select(static m =>
            $"{m.id} {m.Config.id} {m.level} {string.Join(' ', m.parts.Select(static part => part.score))} {m.GetPower() - m.combatPower}"));
        string server = OnServer(player =>
            string.Join('\n', player.State.Mounts.Select(static m => $"{m.Id} {m.Template} {m.Level} {string.Join(' ', m.Scores)} 0")));
        Assert.Equal(server, Client());
        game.LogInAgain();
        Assert.Equal(server, Client());
    }

    void OpenFirstMount() => game.Do("open RideBuildUI 2\nsleep 0.5\nshot mount-garage\nclick Garage/list/icon\nwait RideInfoUI\nsleep 0.5");

    [Fact]
    public void A_mount_is_levelled_refitted_and_reborn()
    {
        game.Give((DuckItem, 1));
        long coins = BagConfig.Instance.GetItemNum(Coins);
        OpenFirstMount();
        game.Do("click btnSell\ntext ToastTipUI 该车辆无法重生\nclick btnUpLevel\nhold btnUpLevel 1.9\nsleep 1\ntext RideInfoLevelUp/level Lv.6");
        long spentOnLevels = coins - BagConfig.Instance.GetItemNum(Coins);
        game.Do("click btnRefit");
        for (int pos = 1; pos <= 4; pos++)
        {
            game.Do($"click pos{pos}");
            while (Mounts[0].GetPart(pos).rank < GameDefines.RidePartRank.Gold) game.Do("click RideInfoRefit/btnRefit\nsleep 0.05");
        }
        float percent = 0.7f * Mounts[0].GetTotalPartScore() + 20;
        game.Do("wait perfectIsActiva\ntext goldNum 0/4\ntext attackPerfect 20%");
        game.Do($"text RideInfoRefit/attack {percent:0.00}%\nsleep 2\nshot mount-refit");
        AssertAllAgree();

        coins = BagConfig.Instance.GetItemNum(Coins);
        OpenFirstMount();
        game.Do("click btnSell\nsleep 0.5\nclick btnOk\nwait CommonItemRewardUI");
        Assert.Equal((1, true, coins + spentOnLevels), (Mounts[0].level, Mounts[0].GetIsReset(), BagConfig.Instance.GetItemNum(Coins)));
        AssertAllAgree();
    }

    [Fact]
    public void The_held_button_stops_for_good_when_the_spares_run_out()
    {
        game.Give((DuckItem, 1));
        OnServer(player => player.Pay(Spares, 1000 - 3 - 4));
        OpenFirstMount();
        game.Do("hold btnUpLevel 2.5\nwait AccessUI\nclose AccessUI");
        game.Give((Spares, 100));
        game.Pass(1);
        Assert.Equal(3, Mounts[0].level);
    }

    [Fact]
    public void Two_mounts_make_a_better_one_after_a_warning_about_the_refitted_one()
    {
        game.Give((DuckItem, 1));
        game.Ask(() => RideSystem.Instance.SendRideRefit(Mounts[0].id, GameDefines.RidePartType.Engine));
        game.Do("open RideBuildUI 1\nsleep 0.5\nclick btnC\ntext compoundNum 1</color>/2\nclick btnBuild");
        game.Do("text AccessUI 拥有：1\nclose AccessUI");

        // What comes meanwhile counts at once.
        game.Give((DuckItem, 1));
        game.Do("""
            sleep 0.6
            text compoundNum 2</color>/2
            shot mount-making
            click btnBuild
            sleep 0.5
            text TipsName 小黄鸭号座驾已改装
            click btnOk
            wait CommonItemRewardUI
            gone RideMegerTipsUI
            """);
        Assert.Equal(BreadVan, Mounts.Single().Config.id);
        AssertAllAgree();
    }

    [Fact]
    public void Who_lacks_a_mount_for_a_merge_because_a_hero_rides_it_hears_so()
    {
        game.Give((DuckItem, 2));
        int rider = game.NewHero().id;
        game.Ask(() => PersonSystem.Instance.SendWaiterEquipRide(rider, (int)Mounts[0].id));
        game.Do("open RideBuildUI 1\nsleep 0.5\nclick btnC\ntext compoundNum 1</color>/2\nclick btnBuild");
        game.Do("text AccessUI 拥有：2\ntext ToastTipUI 先卸下");
    }

    [Fact]
    public void The_garage_shows_what_a_slow_server_has_made_only_now()
    {
        game.Give((DuckItem, 2));
        game.Do("open RideBuildUI 2\nsleep .5\nwait Garage/list/icon#2");
        game.Ask(() => RideSystem.Instance.SendRideCreate(BreadVan, Mounts));
        game.Do("text Garage/list 面包车\ngone Garage/list/icon#2");
    }

    [Fact]
    public void The_page_of_a_mount_closes_when_it_has_been_merged_but_not_with_another()
    {
        game.Give((DuckItem, 4));
        var ducks = Mounts;
        UIManager.Instance.OpenPage(nameof(RideInfoUI), ducks, 0);
        game.Ask(() => RideSystem.Instance.SendRideCreate(BreadVan, ducks[1..3]));
        // The arrow passes over those that are gone.
        game.Do("leave CommonItemRewardUI/bg_return\nclick RideInfoUI/btn_next\nclick btnUpLevel\ntext RideInfoLevelUp/level Lv.2");
        Assert.Equal((1, 2), (ducks[0].level, ducks[3].level));
        game.Ask(() => RideSystem.Instance.SendRideCreate(BreadVan, [ducks[0], ducks[3]]));
        game.Do("gone RideInfoUI");
    }

    [Fact]
    public void A_mount_is_offered_only_while_its_price_is_there()
    {
        Assert.True(RideConfig.Instance.GetRedPointBuild());
        long coins = Owned(SeaCoins);
        OnServer(player => player.Pay(SeaCoins, coins));
        game.Pass(.1f);
        Assert.False(RideConfig.Instance.GetRedPointBuild());
        game.Give((SeaCoins, coins));
        Assert.True(RideConfig.Instance.GetRedPointBuild());
    }

    [Fact]
    public void What_the_factory_finishes_while_the_game_is_closed_waits_at_the_next_start()
    {
        game.Do("""
            sleep 0.5
            building 206
            wait RideBuildUI
            sleep 0.5
            click CarItemList/Icon
            click btn_Produce
            sleep 0.4
            click btn_Produce
            sleep 0.4
            text BaseNeedTime 10分钟
            text ProduceNum 2/20
            text TimeLeft 00:09:5
            shot mount-factory
            click CarItemList/Icon#2
            click btn_Produce
            text ToastTipUI 不能同时生产两种及以上的座驾
            click CarItemList/Cancel
            text MsgBoxUI 确定停止生产吗
            sleep 0.5
            shot mount-factory-stop
            click MsgBoxUI/btnNo
            """);
        Assert.Equal("2/20", CityMapModel.Instance.GetRideBuildMakeData());
        game.Restart();
        game.Skip(TimeSpan.FromMinutes(21));
        game.EnterCity();
        Assert.True(RideConfig.Instance.GetRedPointReward());
        game.Do("sleep 1\nclick BuildingLabel/get/product");
        game.Until(() => Mounts.Count == 2, "the mounts are fetched");
        AssertAllAgree();
    }

    [Fact]
    public void A_mount_in_the_making_leaves_the_taps_to_the_hall_behind_it()
    {
        LCPlayerSystem.Instance.SendProduceRide(1);
        game.Do("wait BuildingLabel/get\nsleep 0.5\ndrag BuildingLabel/get 0,0 0.1\nwait MunicipalHallMainUI");
    }

    [Fact]
    public void The_factory_s_time_is_right_after_a_cut_that_held_back_the_answer_for_minutes()
    {
        game.LoseAnswers(() =>
        {
            LCPlayerSystem.Instance.SendProduceRide(1);
            game.Step();
            game.Skip(TimeSpan.FromMinutes(4));
        });
        game.Do("wait ReConnectUI\ngone ReConnectUI 60\nopen RideBuildUI\ntext TimeLeft 00:05:5");
    }

    [Fact]
    public void The_factory_rises_while_its_list_is_scrolled_to_the_end_and_sells_in_its_shop()
    {
        OnServer(player => player.State.City.Buildings.Find(static b => b.Template == 201).Level = 10);
        game.LogInAgain();
        game.Do("""
            open RideBuildUI
            sleep 0.5
            drag CarItemList -300,0 0.2
            drag CarItemList -300,0 0.2
            sleep 1
            text UnLockCarName 面包车
            click btn_Uplevel
            sleep 1.5
            text LevelTip 2级-3级
            shot mount-factory-raised
            """);
        var news = UIManager.Instance.GetUIPage<BuildingUpLevelSuccess2022>().view.UnLockRide.View<UpLevelSuccessItemView>();
        Assert.NotEqual("white", news.Icon.Sprite.Name);      // which stands for a missing picture
        game.Do("""
            close BuildingUpLevelSuccess2022
            sleep 0.5
            click btnShop
            sleep 0.5
            wait RideShop/frameBg
            text RideShop/FreeText 刷新(1/1)
            text RideShop/discount 折
            shot mount-shop
            """);
        // A mount's item becomes a mount.
        var mount = MarketProxy.Instance.GetTypeShopVo(MarketTypeEnum.Ride).pShopItemList[3];
        game.Give((Diamonds, 10_000), (mount.itemid, 1));
        game.Do("""
            click RideShop/3/btn
            text MarketBuyUI/haveNum 拥有：1
            sleep 0.5
            shot mount-shop-question
            click MarketBuyUI/btnOk
            sleep 1.5
            shot mount-shop-bought
            """);
        Assert.Equal(2, Mounts.Count);
        AssertAllAgree();
    }

    [Fact]
    public void The_page_of_a_rider_follows_the_refit_of_his_mount()
    {
        var hero = game.NewHero();
        game.Give((DuckItem, 1));
        game.Ask(() => PersonSystem.Instance.SendWaiterEquipRide(hero.id, Mounts[0].id));
        UIManager.Instance.OpenPage(nameof(PersonFunctionUI2022), new PersonFuncParam(hero, _EPersonToInfoStage: E_PersonToInfoStage.personTemp));
        game.Do("sleep 0.5\nclick PersonFunctionUI2022/Ride\nwait RideInfoUI\nsleep 0.5\nclick btnRefit");
        int before = hero.GetPower();
        for (int i = 0; i < 8; i++) game.Do("click RideInfoRefit/btnRefit\nsleep 0.05");
        long power = OnServer(player => player.PowerOf(player.Hero(hero.id)));
        Assert.True(power > before);
        game.Do($"click RideInfoUI/btn_return\nsleep 0.5\ntext PersonFunctionUI2022/StrengthValue {power}");
    }

    [Fact]
    public void A_mount_has_one_rider_whose_power_it_raises()
    {
        var (first, second) = (game.NewHero(), game.NewHero());
        game.Give((DuckItem, 1));
        int bare = first.GetPower();
        UIManager.Instance.OpenPage(nameof(RideChangeListUI), first);
        game.Do("sleep 0.5\nclick btnEquip\ngone RideChangeListUI");
        UIManager.Instance.OpenPage(nameof(RideChangeListUI), second);
        game.Do("sleep 0.5\nwait rider\nclick Replacement\ngone RideChangeListUI");
        Assert.Equal((bare, bare + 72), (first.GetPower(), second.GetPower()));
        Assert.Equal((bare, bare + 72), OnServer(player => (player.PowerOf(player.Hero(first.id)), player.PowerOf(player.Hero(second.id)))));

        OpenFirstMount();
        game.Do("click btnTakeoff\ngone RideInfoUI\ngone Garage/check");
        Assert.True(RideConfig.Instance.IsHaveNotEquipRide());
    }
}
