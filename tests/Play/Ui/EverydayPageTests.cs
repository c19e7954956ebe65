namespace Yunfan.Tests;

/// <summary>Small things that a player meets on his first day.</summary>
public sealed class EverydayPageTests : PlayTest
{
    const int Experience = 100;

    public EverydayPageTests()
    {
        game.EnterCity();
        game.Do("wait MainUI/BtnBuild\nsleep 1");
    }

    [Fact]
    public void A_gifts_tip_names_it_and_goes_by_itself()
    {
        TipsUIManager.Instance.ShowGift(101063);
        game.Do("text GiftTipUI 强化石礼包\nsleep 1\nshot gift-tip\ngone GiftTipUI");
    }

    [Fact]
    public void Only_money_flies_as_coins()
    {
        UIItemFlyManager.Fly(101063, 3, 1);
        game.Pass(.1f);
        Assert.Contains("不支持的货币101063", Assert.Single(game.TakeProblems()));
    }

    [Theory]
    [InlineData(.3f, "250")]
    [InlineData(2.5f, "50")]
    public void Rises_of_power_that_follow_each_other_at_once_count_as_one(float pause, string shown)
    {
        game.Do($"open CombatPowerTipUI 100 300\nsleep {pause}\nopen CombatPowerTipUI 300 350\nopen CombatPowerTipUI 300 350\nsleep .8");
        Assert.Equal(shown, TextOf("CombatPowerTipUI/textUp"));
    }

    [Fact]
    public void Placing_can_be_left_when_the_map_has_carried_the_building_off_the_screen()
    {
        game.Do("""
            click MainUI/BtnBuild
            click MainUIBuildingUI/btnBuild
            wait LCBuildingMoveUI
            sleep 1.2
            shot placing
            """);
        MainCityDragCtrl.Instance.SetZoom(MainCityDragCtrl.Instance.GetZoomRange().X);
        game.Do("drag 40,200 660,0 .3\ndrag 40,200 660,0 .3\nsleep 2\nshot placing-away");
        Assert.True(Tour.Find("LCBuildingMoveUI/Building").Position.X > UICameraCtrl.DesignWidth / 2);
        game.Do("click LCBuildingMoveUI/btnCancel\ngone LCBuildingMoveUI");
    }

    [Fact]
    public void A_level_raised_on_the_role_page_is_celebrated_once()
    {
        OnServer(player => player.Give(Experience, TableDataManager.GetById<TableUserLevelNew>(player.State.Level).CurLevelMaxExp));
        game.Do("""
            wait MainUI/HeadRedPoint
            open RoleInfoNewUI
            click RoleInfoNewUI/btn_Remote
            wait CityLevelUpUINew
            sleep 1.5
            shot city-level
            """);
        Assert.False(UserDataModel.Instance.isOpenCityUpLevelPage);
    }

    [Fact]
    public void Levels_beyond_the_last_rank_keep_its_name() =>
        Assert.Equal(TableDataManager.GetAll<TableUserLevelName>()[^1].LevelName, UserDataModel.Instance.GetLevelName(999));

    [Fact]
    public void The_gifts_of_a_notice_stand_in_the_frames_of_their_ranks()
    {
        const int Gems = 102, Wood = 101018;
        var line = UIManager.Instance.OpenPage(nameof(LoginNoticeUI)).sceneNode.GetInChildren<NoticeGiftItem>(inactive: true);
        line.SetData($"12:00,{Gems}|5,{Wood}|20");
        string[] frames = [.. new[] { line._Icon1, line._Icon2, line._Icon3 }.Select(static icon => icon.Node.Parent.Get<Image>().Sprite.Name)];
        Assert.Equal(["Ico_Frame_5", "Ico_Frame_1", "Ico_Frame_0"], frames);
    }
}
