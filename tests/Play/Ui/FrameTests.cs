using System.Numerics;

namespace Yunfan.Tests;

/// <summary>What all pages inherit from the shared kinds, on the real layouts.</summary>
public sealed class FrameTests : PlayTest
{
    const int Wood = 101018, Gold = 103, Experience = 100;

    public FrameTests()
    {
        game.EnterCity();
        game.Do("wait MainUI/BtnBuild\nsleep 1");
    }

    static UIPage Open(string page, params object[] args) => UIManager.Instance.OpenPage(page, args);

    /// <summary>What a node's own picture covers on the screen; empty when it cannot be seen.</summary>
    static Clip Painted(Node node)
    {
        Pointer.Picture.Take();
        for (int i = 0; i < Pointer.Picture.Count; i++)
            if (Pointer.Picture[i] is { Quads: > 0 } item && item.Graphic.Node == node) return item.Bounds;
        return default;
    }

    [Fact]
    public void A_pop_up_grows_over_a_dimming_that_fills_the_screen()
    {
        var page = Open(nameof(CommonTextUI), "规则", "每天可以挑战三次。").sceneNode;
        game.Pass(.05f);
        game.Shoot("pop-up-opening");
        Assert.InRange(page.FindDeep("Window").LocalScale.X, .1f, .9f);
        Assert.True(Painted(page.FindDeep("Mask")).Contains(new Clip(1, 1, Screen.Width - 1, Screen.Height - 1)));
    }

    [Fact]
    public void A_full_page_hides_the_moving_city_so_that_its_frames_are_equal()
    {
        Assert.False(StandsStill());
        game.Do("open BagUI\nsleep 2");
        Assert.True(StandsStill());

        bool StandsStill()
        {
            Batches before = new(), after = new();
            Pointer.Picture.Take();
            before.Fill(Pointer.Picture);
            game.Pass(.2f);
            Pointer.Picture.Take();
            after.Fill(Pointer.Picture);
            return after.LooksLike(before);
        }
    }

    [Fact]
    public void A_pop_up_recedes_below_another_and_comes_back()
    {
        var paper = Open(nameof(CarnivalUI)).sceneNode.FindDeep("Paper");
        game.Pass(.5f);
        Open(nameof(CommonTextUI), "规则", "每天可以挑战三次。");
        game.Pass(.5f);
        Assert.True(Painted(paper).Empty);
        game.Do("click CommonTextUI/btnReturn\nsleep .5");
        Assert.False(Painted(paper).Empty);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(12)]
    public void Rewards_stand_between_the_ribbon_and_the_hint(int count)
    {
        var page = (CommonItemRewardUI)Open(nameof(CommonItemRewardUI),
            Enumerable.Range(0, count).Select(i => new ItemInfo(Wood + i % 4, 20)).ToList());
        game.Pass(count * .25f + .4f);
        game.Shoot($"rewards-{count}");
        Clip panel = Painted(page.view.panel), ribbon = Painted(page.sceneNode.FindDeep("Ribbon"));
        var first = Painted(page.view.itemsPopUp.GetItemByIndex(count > 10 ? 5 : 0).Node.FindDeep("Frame"));
        Assert.InRange(panel.Top, ribbon.Top, ribbon.Bottom);
        Assert.True(first.Top > ribbon.Bottom + 8 && panel.Contains(first));
        Assert.True(panel.Left >= 40);
    }

    [Fact]
    public void A_button_that_would_refuse_is_slate_and_still_says_why()
    {
        var button = ((CarnivalUI)Open(nameof(CarnivalUI))).view.btnConfirm;
        Assert.Equal("btn_slate", button.Get<Image>().Sprite.Name);
        game.Do("click CarnivalUI/btnConfirm\nwait AccessUI");
        button.Available = true;
        Assert.Equal(("btn_amber", UIColors.AmberInk), (button.Get<Image>().Sprite.Name, button.Node.GetInChildren<Label>().OutlineColor));
    }

    [Fact]
    public void A_button_with_a_price_follows_the_bag()
    {
        var button = ((ChangeNameUI)Open(nameof(ChangeNameUI))).view.btnRequest;
        Assert.False(button.Available);
        game.Give((ChangeNameUI.COST_ITEM_ID, 1));
        Assert.True(button.Available);
        game.Ask(() => OnServer(player => player.Pay(ChangeNameUI.COST_ITEM_ID, 1)));
        Assert.False(button.Available);
    }

    /// <summary>A mass attack may set out between a tap and its click.</summary>
    [Fact]
    public void A_tap_just_before_the_game_goes_elsewhere_opens_nothing_there()
    {
        var bag = Camera.PixelOf(Tour.Find("MainUI/btnBag"));
        Pointer.Press(bag);
        game.Step();
        Pointer.Release(bag);
        game.Step();
        GameStageManager.ChangeStage(EGameState.FuBen);
        game.Pass(.5f);
        Assert.False(IsOpen(nameof(BagUI)));
    }

    [Fact]
    public void Gains_fly_to_their_places_on_the_main_screen()
    {
        int arrived = 0;
        foreach (int item in new[] { GlobalConst.MoneyTypeToItemId(MONEY_TYPE.Coin), GlobalConst.MoneyTypeToItemId(MONEY_TYPE.Gold), Gold })
            UIItemFlyManager.FlyWind(item, 3, Vector3.Zero, endHitted: () => arrived++);
        UIItemFlyManager.FlyBezier(new() { [Wood] = 5, [Experience] = 10 }, Vector3.Zero);
        game.Pass(.6f);
        game.Shoot("flights");
        Assert.Equal(2, UIManager.Instance.GetUIPage<FlyItemUI>().sceneNode.GetAllInChildren<FlyBuildItem>().Count);
        game.Pass(4);
        Assert.Equal(3, arrived);
    }

    [Theory]
    [InlineData("gm battle begin 1013 3 200\nwait MatchThreeUI\nfree", nameof(MatchThreeUI), "imgBg", 40)]
    [InlineData("open CityClimbTowerMainUI\nsleep 1.5", nameof(CityClimbTowerMainUI), "Tower/node", 1270)]
    public void Scenery_reaches_the_edge_of_a_window_that_grows_meanwhile(string way, string page, string picture, float edge)
    {
        game.Do(way);
        Screen.Resize(576, 1280);
        game.Pass(.5f);
        Assert.True(Painted(UIManager.Instance.GetUIPage(page).FirstShown(picture)).Contains(288, edge));
    }

    [Theory]
    [InlineData(4)]
    [InlineData(12)]
    public void The_next_foe_stands_on_the_tower_also_when_the_window_becomes_lower(int floors)
    {
        Screen.Resize(576, 1280);
        game.Do($"gm challenge tower {floors}\nopen CityClimbTowerMainUI\nsleep 1.5");
        Screen.Resize(720, 1280);
        game.Pass(.5f);
        Assert.InRange(Painted(Tour.Find("CityClimbTowerMainUI/topTitle")).Top, 92, 300);
    }

    [Theory]
    [InlineData(9)]
    [InlineData(30)]
    public void Who_is_at_the_newest_line_of_the_chat_stays_there_when_the_window_becomes_lower(int minutes)
    {
        Screen.Resize(576, 1280);
        for (int i = 0; i < minutes; i++) game.Skip(TimeSpan.FromMinutes(1));
        game.Do("open ChatUI\nsleep 1");
        Screen.Resize(720, 1280);
        game.Pass(.5f);
        var lines = UIManager.Instance.GetUIPage<ChatUI>().view.scrollWin;
        Assert.True(lines.IsInSight(lines.GetCount() - 1), $"{lines.GetCount()} lines");
    }
}
