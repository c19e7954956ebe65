using System.Numerics;

namespace Yunfan.Game.Tests;

public sealed class HudPartsTests : IDisposable
{
    readonly UiFixture ui = new();

    public void Dispose()
    {
        Assert.Equal("", ui.TakeErrors());
        ui.Dispose();
    }

    [Fact]
    public void A_pull_counts_when_it_is_far_or_fast_and_the_content_goes_home()
    {
        var node = ui.Show("""
            node size=200,100 +Image +ScrollRect Content=Content Vertical=no +MainUISwipeCloseCtrl
              node Content hang=left size=400,100
            """);
        List<string> heard = [];
        var pull = node.Get<MainUISwipeCloseCtrl>() ?? node.GetInChildren<MainUISwipeCloseCtrl>();
        pull.onSwipeEnd += (done, _) => heard.Add(done ? "done" : "back");
        ui.Frames(10);
        foreach (var (way, end) in new[] { (-30, "back"), (-80, "done"), (-150, "done") })
        {
            ui.Drag(pull.Node, new(way, 0), 40);
            End(end);
        }

        var from = Camera.PixelOf(pull.Node);
        Pointer.Press(from);
        for (int x = 12; x <= 48; x += 12)
        {
            Pointer.Move(from - new Vector2(x, 0));
            ui.Frames(1);
        }
        Pointer.Release(from - new Vector2(48, 0));
        End("done");

        void End(string end)
        {
            ui.Run(.5f);
            Assert.Equal([end], heard);
            Assert.InRange(pull.Get<ScrollRect>().Content.AnchoredPosition.X, -1, 1);
            heard.Clear();
        }
    }

    [Fact]
    public void A_selected_card_is_wider_and_its_icon_makes_room()
    {
        var card = ui.Show("node size=100,80 +MainUITabCardCtrl icon=Icon\n  node Icon size=40,40").GetInChildren<MainUITabCardCtrl>();
        card.Init();
        card.SetSelect(true);
        card.SetSelect(true);
        Assert.Equal((new Vector2(126, 80), 14f), (card.Box.Size, card.icon.LocalPosition.X));
        card.SetSelect(false);
        Assert.Equal((new Vector2(100, 80), 0f), (card.Box.Size, card.icon.LocalPosition.X));
    }
}
