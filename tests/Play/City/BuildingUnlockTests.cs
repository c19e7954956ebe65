namespace Yunfan.Tests;

public sealed class BuildingUnlockTests : PlayTest
{
    const string Page = nameof(BuildingUnlockUI);

    [Fact]
    public void Buildings_are_announced_from_the_last_to_the_first_and_the_end_is_told()
    {
        game.Play("new-account");
        int ends = 0;
        Action end = () => ends++;
        EventManager.AddEventListener(EventName.EVENT_BUILDING_UNLOCK_INFO_UI_CLOSE, end);

        UIManager.Instance.OpenPage(Page, new List<BuildingUnlockInfo> { new(302, 0, 0), new(-1, 0, 0), new(102, 0, 0) });
        game.Pass(.3f);
        var page = (BuildingUnlockUI)UIManager.Instance.GetUIPage(Page);
        page.view.bg_return.onClick();
        Assert.Equal(("面包房", true), (page.view.textName.Text, page.view.infoMoney.Active));
        game.Pass(1.2f);
        page.view.bg_return.onClick();
        Assert.Equal(("老风车", false), (page.view.textName.Text, page.view.infoMoney.Active));
        game.Pass(2.5f);
        Assert.True(IsOpen(Page));
        game.Pass(1);
        Assert.Equal((false, 1), (IsOpen(Page), ends));

        UIManager.Instance.OpenPage(Page);
        game.Pass(.2f);
        Assert.Equal((false, 2), (IsOpen(Page), ends));
        EventManager.RemoveEventListener(EventName.EVENT_BUILDING_UNLOCK_INFO_UI_CLOSE, end);
    }
}
