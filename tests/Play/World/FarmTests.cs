using System.Numerics;
using static ProtocPacket.PlotState;

namespace Yunfan.Tests;

public class FarmTests : HomeTest
{
    static PlotState[] States => [.. Plots.Select(static cell => cell.pFarmPlotVo.pState)];

    void EnterFarm()
    {
        EnterWorld(heroLevel: 30);
        game.Do("click btnFarm\nwait NWorldFarmsUI\nsleep 0.6");
    }

    static Node PlotNode(int index) =>
        NWMgr.Instance.pMapHelper.pObj.GetAllInChildren<NWIslandCellItem>().Find(item => item.GetData() == Plots[index]).Node;

    /// <summary>Presses on the first, moves over the others and lets go on the last, still in motion.</summary>
    void Stroke(params Node[] nodes)
    {
        Pointer.Picture.Take();
        Pointer.Press(Engine.Camera.PixelOf(nodes[0]));
        game.Step();
        foreach (var node in nodes.Skip(1))
        {
            game.Pass(.03f);
            Pointer.Move(Engine.Camera.PixelOf(node));
        }
        Pointer.Release(Engine.Camera.PixelOf(nodes[^1]));
        game.Pass(.3f);
    }

    void Sow(params int[] plots)
    {
        OnServer(player => player.Give(Wheat, plots.Length));
        foreach (int plot in plots) Requests.SendOprFinca(plot, PlotOpr.PlotPlant, Wheat);
        game.Pass(.1f);
    }

    [Fact]
    public void A_chosen_plot_can_be_watered_and_fertilised_without_choosing_it_again()
    {
        EnterFarm();
        OnServer(static player => player.Give(FarmRules.FertiliserItem, 1));
        Sow(0);
        Stroke(PlotNode(0));
        game.Do("click btnWater\nclick btnFertilize");
        Wait(2.2f);
        Assert.Equal((PlotRipe, true), (States[0], Plots[0].pFarmPlotVo.is_watering));
    }

    [Fact]
    public void A_crop_goes_from_the_shop_to_its_harvest()
    {
        EnterFarm();
        OnServer(player => player.Give(Coins, 1000));
        game.Do("""
            shot farm-empty
            click btn_shop
            click NWorldFarmsShopUI/btnAdd
            shot farm-shop
            click NWorldFarmsShopUI/btnBuy
            sleep 1
            close CommonItemRewardUI
            click NWorldFarmsShopUI/close
            gone NWorldFarmsShopUI
            """);
        Stroke(PlotNode(0));      // an empty plot opens the bag
        game.Do("text bagItemList/0 x2\nshot farm-bag");
        Stroke(Tour.Find("bagItemList/0"), PlotNode(0), PlotNode(1), PlotNode(2));
        Assert.Equal([PlotNone, PlotGrow, PlotGrow], States);

        OnServer(player => player.Give(FarmRules.FertiliserItem, 1));
        game.Do("click btn_bag\nclick btnWater\nsleep 0.6");
        Stroke(PlotNode(2));
        game.Do("shot farm-tools\nclick btnFertilize");
        Wait(2.2f);
        Assert.Equal([PlotNone, PlotGrow, PlotRipe], States);
        Assert.True(Plots[1].pFarmPlotVo.is_watering);

        Skip(27);
        Assert.Equal([PlotNone, PlotRipe, PlotRipe], States);
        Skip(20);
        game.Do("sleep 0.6\nshot farm-ripe");
        Assert.Equal(OnServer(static player => player.Farm().Stored), World.GetFincaProfit());

        Skip(60);
        OnServer(static player => player.Give(Wheat, 1));
        game.Do("click btn_bag\nsleep .3");
        Stroke(Tour.Find("bagItemList/0"), PlotNode(1));
        game.Do("text ToastTipUI 请先铲除枯萎的作物\nclick btn_bag");

        long before = Owned(Coins);
        game.Do("shot farm-withered\nclick btn_Get\nclick NWorldFarmsUI/btnClear");
        Wait(3.2f);
        Assert.Equal([PlotNone, PlotNone, PlotNone], States);
        Assert.Equal(before + 2 * 60 * 60, Owned(Coins));
        game.Do("click NWorldFarmsUI/btnReturn\ngone NWorldFarmsUI\nclick NWorldMainUI/btnReturn\ngone NWorldMainUI");
    }

    [Fact]
    public void A_swipe_moves_the_seeds_and_the_way_to_a_plot_does_not()
    {
        EnterFarm();
        OnServer(static player => player.Give(Wheat, 1));
        game.Do("""
            click btn_bag
            sleep .3
            drag bagItemList/0 -60,330 .3
            sleep .4
            gone btn_left
            drag bagItemList/0 -120,0 .3
            wait btn_left
            drag bagItemList/3 120,90 .3
            gone btn_left
            """);
    }

    [Fact]
    public void A_swipe_through_the_seeds_sows_nothing_behind_the_bag()
    {
        EnterFarm();
        OnServer(static player => player.Give(Wheat, 1));
        game.Do("click btn_bag\npinch 8\nsleep .5\ndrag 600,900 -100,-390 .5\nsleep 1\ndrag bagItemList/0 250,0 .4\nsleep .5");
        Assert.Equal([PlotNone, PlotNone, PlotNone], States);
    }

    [Fact]
    public void A_quick_finger_leaves_out_no_plot_on_its_way()
    {
        EnterFarm();
        OnServer(static player => player.Give(Wheat, 2));
        game.Do("click btn_bag\nsleep .3");
        var (first, second) = (Engine.Camera.PixelOf(PlotNode(0)), Engine.Camera.PixelOf(PlotNode(1)));
        Pointer.Press(Engine.Camera.PixelOf(Tour.Find("bagItemList/0/SeedIcon")));
        foreach (var place in new[] { first * 2 - second, second * 2 - first })      // before the one and behind the other
        {
            game.Pass(.1f);
            Pointer.Move(place);
        }
        game.Pass(.1f);
        Pointer.Release(second * 2 - first);
        game.Pass(.3f);
        Assert.Equal([PlotGrow, PlotGrow, PlotNone], States);
    }

    [Fact]
    public void A_seed_is_back_in_its_place_when_another_finger_has_closed_the_bag_meanwhile()
    {
        EnterFarm();
        OnServer(static player => player.Give(Wheat, 1));
        game.Do("click btn_bag\nsleep .3");
        var (seed, button) = (Tour.Find("bagItemList/0/SeedIcon"), Engine.Camera.PixelOf(Tour.Find("btn_bag")));
        var place = seed.LocalPosition;
        Pointer.Press(Engine.Camera.PixelOf(seed));
        game.Step();
        Pointer.Move(Engine.Camera.PixelOf(PlotNode(0)));
        game.Pass(.1f);
        Assert.NotEqual(place, seed.LocalPosition);
        Pointer.Press(button, finger: 1);
        game.Step();
        Pointer.Release(button, finger: 1);
        game.Pass(.1f);
        Pointer.Release(Engine.Camera.PixelOf(PlotNode(0)));
        game.Do("gone bagItemList\nclick btn_bag\nwait bagItemList/0/SeedIcon");
        Assert.Equal(place, seed.LocalPosition);
    }

    [Fact]
    public void A_held_seed_lies_as_before_when_another_finger_has_closed_the_bag_meanwhile()
    {
        EnterFarm();
        OnServer(static player => player.Give(Wheat, 1));
        game.Do("click btn_bag\nsleep .3");
        var (seed, button) = (Engine.Camera.PixelOf(Tour.Find("bagItemList/0")), Engine.Camera.PixelOf(Tour.Find("btn_bag")));
        Pointer.Press(seed);
        game.Do("wait bagItemList/0/SeedLight");
        Pointer.Press(button, finger: 1);
        game.Step();
        Pointer.Release(button, finger: 1);
        game.Do("gone bagItemList");
        Pointer.Release(seed);
        game.Do("click btn_bag\nwait bagItemList/0\ngone bagItemList/0/SeedLight 1");
    }

    [Fact]
    public void A_seed_that_two_fingers_have_taken_is_back_in_its_place()
    {
        EnterFarm();
        OnServer(static player => player.Give(Wheat, 1));
        game.Do("click btn_bag\nsleep .3");
        var seed = Tour.Find("bagItemList/0/SeedIcon");
        var (place, pixel) = (seed.LocalPosition, Engine.Camera.PixelOf(seed));
        for (int finger = 0; finger < 2; finger++)
        {
            Pointer.Press(pixel, finger);
            game.Step();
            Pointer.Move(pixel + new Vector2(0, 100), finger);
            game.Pass(.1f);
        }
        for (int finger = 0; finger < 2; finger++) Pointer.Release(pixel, finger);
        game.Pass(.1f);
        Assert.Equal((place, "SeedFrame"), (seed.LocalPosition, seed.Parent.Name));
    }

    [Fact]
    public void Both_sides_count_bonus_and_doubling_alike()
    {
        EnterFarm();
        Sow(0, 1);
        OnServer(static player =>
        {
            player.Farm().Plots[0].BonusUntil = player.Realm.Clock.Now + 52 * TimeSpan.MillisecondsPerMinute;
            player.Give(FarmRules.DoublingItem(e_camp_buff_type.CampBuffFinca), 1);
        });
        Skip(31);
        Skip(10);      // two cycles of 300 each, before the card
        game.Do("click btnUseBuff\nclick btn_Use\ntext RemainTime 3:59\nshot farm-double\nclick NWorldUseDoubleUI/btn_close");
        Skip(20);      // four doubled ones; the bonus covers four of the first plot's six
        const long expected = 2 * (2 + 4 * 2) * 300 + 4 * 150;
        Assert.Equal((expected, expected), (OnServer(static player => player.Farm().Stored), World.GetFincaProfit()));

        Requests.SendOprFinca(0, PlotOpr.PlotPlough, 0);
        game.Pass(.1f);
        Assert.Equal(expected, World.GetFincaProfit());
    }

    [Fact]
    public void A_fleet_at_a_well_takes_one_card_of_its_own_kind()
    {
        int card = FarmRules.DoublingItem(e_camp_buff_type.CampBuffOil), otherCard = FarmRules.DoublingItem(e_camp_buff_type.CampBuffIron);
        EnterWorld();
        OnServer(player => player.Give([(card, 2), (otherCard, 1)]));
        SetOut(FreeMine().id);
        FinishLeg();
        Requests.cm_camp_use_object(otherCard, FirstFleet.pLineID);
        game.Do("click ing_buff\ntext TipText 油田\nclick btn_Use\ntext RemainTime 2:59\nshot farm-double-oil\nclick btn_Use\nsleep 0.1");
        Assert.Equal((true, 1, 1), OnServer(player => (player.MarchesOf().Single().IsDoubled, player.Count(card), player.Count(otherCard))));
        MinePages.Open(WorldRules.Mine(FirstFleet.pResID));
        game.Do("text giftsSpeed /小时 ×2\nclose NWorldResMyUI");
        FinishLeg();
        game.Do("gone NWorldUseDoubleUI 1");
    }

    [Fact]
    public void A_full_farm_has_no_next_plot_and_every_plot_its_own_tools()
    {
        EnterFarm();
        Stroke(Tour.Find("nextPlot"));
        game.Do("wait AccessUI\nsleep 0.3\nshot farm-next-plot\nclose AccessUI\ngm farm plots 99\nsleep 0.1\ngone nextPlot");
        World.pSelfAllDataVo.pIslandVo.CellBeginAbsorb();
        foreach (int plot in Enumerable.Range(0, Farms.MaxPlots))
        {
            OnServer(player => player.Give(Wheat + plot % 6, 1));
            Requests.SendOprFinca(plot, PlotOpr.PlotPlant, Wheat + plot % 6);
        }
        Wait(1);
        OnServer(static player => player.Farm().AddBonus(player.Realm.Clock.Now));
        Skip(300);
        OnServer(static player => player.Give(Wheat + 3, 1));
        game.Do("sleep 1.5\nclick btn_bag\nsleep 0.3");
        Pointer.Press(Engine.Camera.PixelOf(Tour.Find("bagItemList/3")));
        game.Do("text tips 95/分钟\nshot farm-full");
        Pointer.Release(Pointer.Position);
        Stroke(PlotNode(15));
        game.Do("click plotTools/btnClear");
        Wait(3.2f);
        Assert.Equal((15, 1), (Array.IndexOf(States, PlotNone), States.Count(static state => state == PlotNone)));
    }

    [Theory]
    [InlineData(1280), InlineData(1600)]
    public void A_full_farm_fits_a_window_that_gets_another_shape(int height)
    {
        Screen.Resize(720, height == 1280 ? 1600 : 1280);
        EnterFarm();
        Screen.Resize(720, height);
        game.Do("gm farm plots 99\nsleep 0.1");
        World.pSelfAllDataVo.pIslandVo.CellBeginAbsorb();
        Wait(3);
        game.Shoot($"farm-fits-{height}");
        float halfAPlot = 1 / Map.GetCamera().UnitsPerPixel;
        var middles = Enumerable.Range(0, Farms.MaxPlots).Select(plot => Engine.Camera.PixelOf(PlotNode(plot)).X);
        Assert.All(middles, middle => Assert.InRange(middle, halfAPlot, Screen.Width - halfAPlot));
    }

    [Fact]
    public void The_lessons_hand_still_reaches_a_plot_when_the_window_has_grown()
    {
        EnterFarm();
        OnServer(player => player.Give(Wheat, 1));
        game.Do("click btn_bag\nsleep .3");
        var hand = UIManager.Instance.GetUIPage<NWorldFarmsUI>().GetGuideTargetByGuideName(GuideConfig.E_GuideEnum.NWorldFarmsUI_sow);
        Screen.Resize(720, 1600);
        game.Pass(.1f);
        var end = GuideOverlay.OnPage(hand.pRectTransform).AsVector2() + hand.pDragHintVo.pDragOffset;
        Assert.Contains(Enumerable.Range(0, States.Length), plot => Vector2.Distance(end, GuideOverlay.OnPage(PlotNode(plot)).AsVector2()) < 1);
    }

    [Fact]
    public void Lessons_can_ask_the_page_about_plots_and_seeds()
    {
        const int hasEmptyPlot = 0x03, hasNoSeed = 0x04, needsWater = 0x30, isAllEmpty = 0xC0;
        EnterFarm();
        var page = UIManager.Instance.GetUIPage<NWorldFarmsUI>();
        Assert.Equal((true, false), (page.GetInsideLogicalState(hasEmptyPlot | hasNoSeed | isAllEmpty), page.GetInsideLogicalState(needsWater)));
        Sow(0);
        Assert.Equal((true, false), (page.GetInsideLogicalState(hasEmptyPlot | needsWater), page.GetInsideLogicalState(isAllEmpty)));
    }

    [Fact]
    public void The_whole_place_of_the_next_plot_lights_up_and_takes_taps()
    {
        EnterFarm();
        var place = Tour.Find("nextPlot").Get<NWIslandCellItem>();
        Pointer.Press(Map.GetCamera().WorldToScreen(place.Node.Position.AsVector2() + new Vector2(.5f, .1f)));      // beside its plus
        game.Pass(.1f);
        Assert.Same(place, Map.pIslandMgr.pHandIslandCell);
        game.Shoot("farm-next-lit");
        Pointer.Release(Pointer.Position);
        game.Do("wait AccessUI");
    }

    [Fact]
    public void A_bonus_for_a_plot_without_a_crop_is_announced_once()
    {
        EnterWorld(heroLevel: 30);
        OnServer(static player => player.Farm().AddBonus(player.Realm.Clock.Now));
        OnServer(static player => player.PushFarm());
        game.Pass(.1f);
        Assert.Equal(2, World.FightResultPop);
        World.FightResultPop = 0;
        OnServer(static player => player.PushFarm());
        Sow(0, 1, 2);
        OnServer(static player => player.PushFarm());
        game.Pass(.1f);
        Assert.Equal(0, World.FightResultPop);
    }

    [Fact]
    public void The_way_to_more_plots_leaves_the_farm_in_order()
    {
        EnterFarm();
        Stroke(Tour.Find("nextPlot"));
        game.Do("wait AccessUI\nsleep .4\nclick AccessUI/Go\nsleep .6\ngone NWorldFarmsUI");
        Assert.Equal((NWDefines.E_FarmMode.turnOff, false), (Map.pFarmMode, Map.pPlayerStayPos));
        game.Do("click btnFarm\nwait NWorldFarmsUI");
    }

    [Theory, InlineData(NWDefines.E_FarmMode.all, true), InlineData(NWDefines.E_FarmMode.justSelf, false)]
    public void The_finger_finds_a_neighbours_plot_only_when_all_farms_are_open(NWDefines.E_FarmMode mode, bool isFound)
    {
        EnterWorld();
        Map.JumpByID(101017, 0);
        Map.SetFarmMode(mode);
        game.Pass(.1f);
        var plot = World.GetAllDataByWorldPos(101017).pIslandVo.pFarmVo.pCellList[0];
        Pointer.Press(Map.GetCamera().WorldToScreen(PlaceOf(101017) + plot.LocalPos));
        game.Pass(.1f);
        Assert.Equal(isFound ? plot : null, Map.pIslandMgr.pHandIslandCell?.GetData());
        Pointer.Release(Pointer.Position);
        game.Pass(.1f);
        Assert.Null(Map.pIslandMgr.pHandIslandCell);
    }

    [Fact]
    public void The_farm_looks_as_before_when_another_page_has_covered_it()
    {
        EnterFarm();
        Sow(0);
        Skip(31);
        for (int profit = 0; profit < 2; profit++)      // the second one rolls over the first
        {
            Skip(6);
            Wait(4);
        }
        string[] moved = ["NWorldMainUI/btnFarm", "ProfitRoll/textAStr", "ProfitRoll/textBStr"];
        Vector2[] Places() => Array.ConvertAll(moved, static place => Engine.Camera.PixelOf(Tour.Find(place)));
        var before = Places();
        game.Do("open BagUI\nsleep .6\nclose BagUI\nsleep .6");
        Assert.Equal(before, Places());
        game.Do("click NWorldFarmsUI/btnReturn\nclick NWorldMainUI/btnFarm\nwait NWorldFarmsUI");
    }

    [Fact]
    public void The_spade_keeps_its_plot_when_the_player_leaves_at_once()
    {
        EnterFarm();
        Sow(0, 1, 2);
        Stroke(PlotNode(1));
        game.Do("click plotTools/btnClear\nclick NWorldFarmsUI/btnReturn\nclick NWorldMainUI/btnReturn\ngone NWorldMainUI");
        Wait(3);
        Assert.Equal([PlotGrow, PlotNone, PlotGrow], States);
    }

    [Fact]
    public void Only_income_that_comes_while_the_farm_is_open_rises_from_its_plot()
    {
        EnterFarm();
        Sow(0);
        game.Do("click NWorldFarmsUI/btnReturn\ngone NWorldFarmsUI\nsleep .6");
        Skip(31);
        Skip(6);
        game.Do("click btnFarm\nwait NWorldFarmsUI\nsleep .2\ngone income/income 0");
        Skip(5);
        game.Do("wait income/income 0.2");
    }

    [Fact]
    public void A_plots_bonus_glows_while_the_farm_is_open()
    {
        EnterFarm();
        OnServer(static player =>
        {
            player.Farm().AddBonus(player.Realm.Clock.Now);
            player.PushFarm();
        });
        game.Do("wait plots/bonus\nclick NWorldFarmsUI/btnReturn\ngone plots/bonus");
    }

    [Fact]
    public void Income_is_collected_once_in_ten_minutes()
    {
        game.EnterCity();
        OnServer(static player => player.Join(1));
        Sow(0);
        Skip(36);
        long Collect()
        {
            long before = Owned(Coins);
            Requests.RequestFincaOneKeyGet();
            game.Step(0);
            return Owned(Coins) - before;
        }

        Assert.Equal(300, Collect());
        game.Skip(TimeSpan.FromSeconds(599));
        Assert.Equal(0, Collect());
        game.Skip(TimeSpan.FromSeconds(1));
        Assert.Equal(600, Collect());
    }

    [Fact]
    public void Wrong_work_changes_nothing()
    {
        game.EnterCity();
        OnServer(static player => player.Join(1));
        Sow(0);
        OnServer(static player => player.Give([(Wheat, 1), (FarmRules.FertiliserItem, 1)]));
        Requests.SendOprFinca(0, PlotOpr.PlotWaterIng, 0);
        game.Step();
        string Farm() => OnServer(static player =>
            string.Join(' ', player.Farm().Plots.Select(static plot => (plot.Crop, plot.RipeAt)))
            + (player.Count(Wheat), player.Count(FarmRules.FertiliserItem)));
        string before = Farm();

        (int Plot, PlotOpr Work, int Item)[] wrong =
        [
            (-1, PlotOpr.PlotPlant, Wheat), (3, PlotOpr.PlotPlant, Wheat), (0, PlotOpr.PlotPlant, Wheat), (1, PlotOpr.PlotPlant, Wheat + 1),
            (1, PlotOpr.PlotPlant, FarmRules.FertiliserItem), (0, PlotOpr.PlotWaterIng, 0), (0, PlotOpr.PlotManure, Wheat),
            (1, PlotOpr.PlotManure, FarmRules.FertiliserItem),
        ];
        foreach (var (plot, work, item) in wrong) Requests.SendOprFinca(plot, work, item);
        game.Step();
        Assert.Equal(before, Farm());
    }
}
