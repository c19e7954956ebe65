namespace Yunfan.Game.Tests;

public sealed class BuildingWidgetTests : IDisposable
{
    readonly UiFixture ui = new();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_hidden_progress_goes_on_from_where_it_was()
    {
        var progress = ui.Show("node Bar size=100,20 +Image Type=Filled +BuildingProgressAnim _ProgressImg=Bar _timer=1")
            .GetInChildren<BuildingProgressAnim>(inactive: true);
        ui.Frames(30);
        float before = progress._ProgressImg.FillAmount;
        Assert.InRange(before, .4f, .6f);
        progress.Node.Active = false;
        ui.Frames(20);
        Assert.Equal(before, progress._ProgressImg.FillAmount);
        progress.Node.Active = true;
        ui.Frames(6);
        Assert.InRange(progress._ProgressImg.FillAmount, before + .05f, before + .15f);
    }

    [Fact]
    public void A_list_ground_slides_its_heroes_in_and_out_and_ends_quietly()
    {
        var ground = ui.Show("node Ground size=100,100 +Image +BuildingListBgCtrl _PersonAreaRect=Heroes timer=.2\n  node Heroes size=9,9")
            .GetInChildren<BuildingListBgCtrl>(inactive: true);
        ui.Frames(20);
        Assert.Equal((255, -40f), (ground.Get<Image>().Color.A, ground._PersonAreaRect.AnchoredPosition.Y));
        ground.Node.Active = false;
        ui.Frames(20);
        Assert.Equal(40, ground._PersonAreaRect.AnchoredPosition.Y);
        ground.Node.Active = true;
        ground.Node.Destroy();
        ui.Frames(2);
        Assert.Equal("", ui.TakeErrors());
    }

    [Fact]
    public void A_recruit_progresses_until_the_wait_is_over()
    {
        var image = new Image();
        var progress = new BuildingPerosonProgress { _ProgressImg = image };
        var place = new TalentCenterVo { table = new() { recruitTime = 600 }, time = 150, itemType = TalentCebterType.SkipType };
        progress.SetData(place);
        Assert.Equal(.75f, image.FillAmount);
        place.time = 0;
        Second();
        Assert.Equal(1, image.FillAmount);
        place.time = 300;
        Second();
        Assert.Equal(1, image.FillAmount);
        progress.SetData(place);
        progress.SetData(null);
        place.time = 150;
        Second();
        Assert.Equal(.5f, image.FillAmount);

        void Second()
        {
            for (int i = 0; i < 62; i++)
            {
                ui.Frames(1);
                TimerManager.Instance.OnUpdate(Clock.Delta);
            }
        }
    }
}
