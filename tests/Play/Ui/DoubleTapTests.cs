using static Yunfan.Tests.Outfit;

namespace Yunfan.Tests;

public sealed class DoubleTapTests : PlayTest
{
    const int Crate = 101059;

    /// <summary>A slow window takes a press in one frame and the release in the next; a fast one has shown the answer between two taps.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void A_double_tap_asks_the_server_once(int frames)
    {
        game.EnterCity();
        var hero = game.NewHero();
        game.Give((DragonHat, 2), (Crate, 5));
        bool WearsHat() => OnServer(player => player.Hero(hero.id).Gear.Count) == 1;

        Open(nameof(PersonChangeEquip2022), hero, EquipItemType.Equip_Hat);
        DoubleTap("PersonChangeEquip2022/_btnEquip");
        Assert.True(WearsHat());
        DoubleTap("PersonChangeEquip2022/_btnRemove");
        Assert.False(WearsHat());

        Open(nameof(ItemUsePanel), BagConfig.Instance.GetItemList(Crate)[0]);
        DoubleTap("ItemUsePanel/btn_Use");
        Assert.Equal(4, Owned(Crate));

        void Open(string page, params object[] args)
        {
            UIManager.Instance.OpenPage(page, args);
            game.Pass(.5f);
        }

        void DoubleTap(string place)
        {
            var at = Camera.PixelOf(Tour.Find(place));
            for (int i = 0; i < 2; i++)
            {
                Pointer.Press(at);
                game.Pass(frames * GameRun.Frame);
                Pointer.Release(at);
                game.Pass(frames * GameRun.Frame);
            }
            game.Pass(.5f);
            Assert.False(IsOpen(nameof(ToastTipUI)), "the server refuses a second request");
        }
    }

    [Fact]
    public void A_double_tap_leaves_the_pop_up_open_that_a_later_tap_beside_it_closes()
    {
        game.EnterCity();
        game.Do("open PersonUI\nsleep 1");
        game.DoubleTap("PersonUI/btnInvite");
        Assert.True(IsOpen(nameof(PersonSquadUI)));
        game.Do("leave PersonSquadUI/bg_return");
    }

    [Fact]
    public void A_double_tap_on_a_way_out_presses_nothing_that_it_uncovers()
    {
        game.EnterAsVeteran();
        game.Do("wait MainUI/btnBag\nsleep 1\nclick MainUI/tabAlliance\nwait CampUI\nsleep 1\nclick CampUI/btn_member\nwait CampMemberUI\nsleep 1");
        game.DoubleTap("CampMemberUI/btnReturn");
        Assert.True(IsOpen(nameof(CampUI)));

        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.MainUI);
        game.Do("wait MainUI/btnBag\nsleep 2\nopen MunicipalHallLevelSuccessUI\nsleep 1");
        game.DoubleTap("MunicipalHallLevelSuccessUI/bgReturn");
        Assert.False(IsOpen(nameof(MunicipalHallMainUI)), "the hall stands below the pop-up");
        game.Do("wait MainUI/btnBag");
    }

    [Fact]
    public void A_double_tap_folds_out_once_and_chooses_once()
    {
        game.EnterCity();
        game.Do("wait MainUI/btnBag\nsleep 1");
        game.DoubleTap("MainUI/openBtn");
        game.Do("wait MainUI/enterInfo/0\nclick MainUI/openBtn\ngone MainUI/enterInfo\nsleep .5");
        game.DoubleTap("MainUI/_btn");
        game.Do("enter MainUI/_btnMail MailUI");

        game.Do("gm hero all 10\nopen RLM_FightPersonUI\nsleep 1");
        game.DoubleTap("RLM_FightPersonUI/ScrollList/1");
        Assert.Equal("1/10", TextOf("RLM_FightPersonUI/count"));
        game.Do("click RLM_FightPersonUI/ScrollList/0\nsleep .4");
        game.DoubleTap("RLM_FightPersonUI/ScrollListUp/0");
        Assert.Equal("1/10", TextOf("RLM_FightPersonUI/count"));
    }
}
