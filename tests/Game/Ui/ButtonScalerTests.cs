namespace Yunfan.Game.Tests;

public class ButtonScalerTests : IDisposable
{
    readonly UiFixture ui = new();
    readonly ButtonScaler button;
    readonly List<string> heard = [];

    public ButtonScalerTests()
    {
        button = ui.Show("node size=200,80 +Image +ButtonScaler").GetInChildren<ButtonScaler>();
        button.onClickEvent += () => heard.Add("event");
        button.onClick = () => heard.Add("click");
        button.onUp = () => heard.Add("up");
        ui.Frames(1);
    }

    public void Dispose() => ui.Dispose();

    [Fact]
    public void AClickComesInTheSecondFrameEvenWhenTheButtonIsGone()
    {
        ui.Press(button.Node);
        ui.Release(button.Node);
        Assert.Equal(["event"], heard);
        button.Node.Destroy();
        ui.Frames(1);
        Assert.Equal(["event"], heard);
        ui.Frames(1);
        Assert.Equal(["event", "click", "up"], heard);
    }

    [Fact]
    public void AClickDoesWhatTheButtonDidWhenItWasPressedUnlessThatWasTakenAway()
    {
        ui.Press(button.Node);
        button.onClick = () => heard.Add("another row's click");
        ui.Release(button.Node);
        ui.Frames(2);
        Assert.Equal(["event", "click", "up"], heard);

        ui.Run(1);
        heard.Clear();
        ui.Press(button.Node);
        button.onClick = null;
        ui.Release(button.Node);
        ui.Frames(2);
        Assert.Equal(["event", "up"], heard);
    }

    [Fact]
    public void APressThatTheWindowLosesClicksNothing()
    {
        ui.Press(button.Node);
        Pointer.Cancel();
        ui.Frames(4);
        Assert.Equal(["up"], heard);
        ui.Tap(button.Node);
        ui.Frames(3);
        Assert.Equal(["up", "event", "click", "up"], heard);
    }

    [Fact]
    public void ADragThatBeginsOnAButtonMovesItsListAndClicksNothing()
    {
        var list = ui.Show("""
            List @list size=600,600 at=0,-300
              Cell size=600,100 +Image
            """).GetInChildren<ExpandTipsCircularScrollView>();
        var clicked = new List<int>();
        list.Init((_, _) => { }, (_, index) => clicked.Add(index));
        list.ShowList(50);
        ui.Frames(2);
        ui.Drag(list.GetCell(2), new(0, 250));
        ui.Frames(3);
        Assert.Empty(clicked);
        Assert.True(list.GetIndex() >= 2, $"the list stands at {list.GetIndex()}");
        ui.Run(2);
        int first = list.GetIndex() + 2;
        ui.Tap(list.GetCell(first));
        ui.Frames(3);
        Assert.Equal([first + 1], clicked);
    }

    [Fact]
    public void AButtonRestsAfterAClickAndAnswersALongPressOnce()
    {
        ui.Tap(button.Node);
        ui.Run(.2f);
        ui.Tap(button.Node);
        ui.Run(.4f);
        ui.Tap(button.Node);
        ui.Frames(3);
        Assert.Equal(2, heard.Count(h => h == "click"));

        heard.Clear();
        button.onLongPress = () => heard.Add("long");
        ui.Press(button.Node);
        ui.Run(.9f);
        Assert.Empty(heard);
        ui.Run(1.5f);
        ui.Release(button.Node);
        ui.Frames(3);
        Assert.Equal(["long", "up"], heard);
    }

    [Fact]
    public void TheMousesSecondButtonNeitherClicksNorHolds()
    {
        button.onLongPress = () => heard.Add("long");
        var place = Camera.PixelOf(button.Node);
        foreach (float seconds in new[] { .05f, 1.5f })
        {
            Pointer.Press(place, Pointer.SecondButton);
            ui.Run(seconds);
            Pointer.Release(place, Pointer.SecondButton);
            ui.Frames(3);
        }
        Assert.Empty(heard);
    }

    [Fact]
    public void ATapBetweenTwoOthersMakesNoDoubleTapOfThem()
    {
        var other = ui.Show("node size=200,80 at=0,200 +Image +ButtonScaler").GetInChildren<ButtonScaler>().Node;
        foreach (var node in new[] { button.Node, other, button.Node })
        {
            ui.Tap(node);
            ui.Run(.1f);
        }
        Assert.Equal(2, heard.Count(h => h == "click"));
    }

    [Fact]
    public void EveryFastTapCountsWhereTheLayoutSaysSo()
    {
        button.Node.Add<FastTaps>();
        for (int tap = 0; tap < 8; tap++)
        {
            ui.Tap(button.Node);
            ui.Run(.12f);
        }
        Assert.Equal(8, heard.Count(h => h == "click"));

        // In a slow window the second half of a double tap sees nothing yet of what the first does.
        heard.Clear();
        ui.Tap(button.Node);
        ui.Tap(button.Node);
        ui.Frames(3);
        Assert.Single(heard, "click");
    }

    [Theory, InlineData(1, 2), InlineData(0, 5)]
    public void APageCanNameTheRestOfItsTabsThoughTheyTakeFastTaps(float rest, int clicks)
    {
        var tabs = ui.Show("""
            node size=200,80 at=0,200 +TabSelection
              node stretch=0 +Image +ButtonScaler +FastTaps +TabHelper
            """).GetInChildren<TabSelection>();
        tabs.clickDelegate = _ => heard.Add("tab");
        tabs.SetButtonCheckCDCallback(() => rest);
        for (int tap = 0; tap < 5; tap++)
        {
            ui.Tap(tabs.GetTabHelper(0).Node);
            ui.Run(.3f);
        }
        Assert.Equal(clicks, heard.Count);
    }

    [Fact]
    public void ATapAfterAHitchIsNoLongPress()
    {
        button.onLongPress = () => heard.Add("long");
        Pointer.Press(Camera.PixelOf(button.Node));
        Loop.Step(1.5f);
        ui.Release(button.Node);
        ui.Frames(3);
        Assert.Equal(["event", "click", "up"], heard);
    }
}
