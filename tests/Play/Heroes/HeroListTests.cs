using static Yunfan.Game.GuideConfig;

namespace Yunfan.Tests;

/// <summary>The list of heroes: teams, filters, the handbook and recycling.</summary>
public sealed class HeroListTests : HeroPlayTest
{
    static List<int> Listed() =>
    [
        .. Enumerable.Range(0, Pages.GetUIPage<PersonUI>().view.PersonList.GetCount())
            .Select(static index => Tour.Find($"PersonUI/PersonList/{index}").Get<PersonItem>().person.id),
    ];

    [Fact]
    public void Heroes_enter_and_leave_the_team_and_the_power_follows()
    {
        var forester = Give(Forester, level: 10);
        long before = Model.GetTeamPower;
        game.Do("""
            click PersonUI/PersonList/0/btnAdd
            wait CombatPowerTipUI
            sleep .15
            shot hero-flies-in
            sleep 2
            """);
        Assert.Equal(forester, Tour.Find("PersonUI/OutBoundList/3").Get<PersonFightItem>().GetPersonVo());
        Assert.Equal(before + forester.GetPower(), Model.GetTeamPower);
        Assert.Equal($"{Model.GetTeamPower}", TextOf("PersonUI/teamPower"));
        Assert.Empty(Listed());

        game.Do("click PersonUI/OutBoundList/0/btnRemove\nsleep 1");
        Assert.Equal([1], Listed());
        Assert.True(Tour.Find("PersonUI/OutBoundList/0/noPersonRedPoint"));

        game.Do($"click PersonUI/btnReturn\nwait MainUI\nsleep 2\ntext MainUI {Model.GetTeamPower}");
        AssertAllAgree();
    }

    [Fact]
    public void The_list_is_sorted_and_filtered_and_says_why_a_hero_cannot_enter()
    {
        var (scholar, veteran, farmer, twin) = (Give(Scholar), Give(Scholar, level: 9), Give(Farmer), Give(Captain));
        Assert.Equal([twin.id, farmer.id, veteran.id, scholar.id], Listed());

        game.Do("click PersonUI/Type2\nsleep .2");
        Assert.Equal([twin.id], Listed());
        game.Do("""
            click PersonUI/PersonList/0/btnAdd
            text ToastTipUI 该队伍已有相同勇士
            click PersonUI/BtnTeamTwo
            text ToastTipUI 城市20级解锁
            """);
        Assert.Equal(TeamId.teamIdOne, Model.teamId);
        Assert.Equal(3, OnServer(static player => player.Team(0).Count));
    }

    [Fact]
    public void The_tutorial_finds_heroes_by_the_end_of_their_template()
    {
        Give(Forester);
        Give(Farmer);
        var page = Pages.GetUIPage<PersonUI>();
        Node Target(E_GuideEnum target) => page.GetGuideTargetByGuideName(target).pRectTransform;

        Assert.Equal(Tour.Find("PersonUI/PersonList/1/btnAdd"), Target(E_GuideEnum.PersonUIFightUp_personId_start + 3));
        Assert.Equal(Tour.Find("PersonUI/OutBoundList/2"), Target(E_GuideEnum.PersonUILevelUp_personId_start + 15));
        Assert.Null(Target(E_GuideEnum.PersonUIFightUp_personId_start + 9));
    }

    [Fact]
    public void A_lesson_that_hands_something_out_points_at_the_hero_of_the_highest_level()
    {
        Give(Forester, level: 10);
        game.Do("click PersonUI/PersonList/0/btnAdd\nsleep 2");
        Give(Farmer, level: 20);
        var target = Pages.GetUIPage<PersonUI>().GetGuideTargetByGuideName(E_GuideEnum.PersonUI_Level80Person).pRectTransform;
        Assert.Equal(Tour.Find("PersonUI/PersonList/0"), target);
    }

    [Fact]
    public void The_lesson_on_gear_goes_on_with_the_hero_who_wears_it()
    {
        const int Hat = 230002;
        OnServer(static player => player.Give(Hat, 1));
        Give(Archer, level: 10);
        Give(Baker, level: 20);
        OpenFirstHero();
        game.Do("click PersonFunctionUI2022/btn_OneKeyEquip\nsleep 1\nclick PersonFunctionUI2022/BtnReturn\nwait PersonUI\nsleep .5");
        var target = Pages.GetUIPage<PersonUI>().GetGuideTargetByGuideName(E_GuideEnum.PersonUI_Level80Person).pRectTransform;
        Assert.Equal(Tour.Find("PersonUI/PersonList/0"), target);
    }

    [Fact]
    public void A_step_of_the_handbook_strengthens_every_hero_by_what_it_promised()
    {
        var captain = Model.GetFightData(0)[0];
        long attack = captain.GetAttack();
        game.Do("""
            click PersonUI/btnMap
            sleep .5
            click PersonMapUI/PersonList/0/btnBouns
            sleep .5
            """);
        long promised = long.Parse(TextOf("PersonMapActiveUI/nextAttackValue"));
        game.Do($"""
            click PersonMapActiveUI/btnActive
            gone PersonMapActiveUI
            text PersonMapUI/activeNum 1/{TableDataManager.GetAll<TablePerson>().Count}
            text PersonMapUI/PersonList/2/btnText 6星可升级
            click PersonMapUI/btnBonus
            text PersonBounsUI/addAttackValue {promised}
            """);
        Assert.Equal(attack + promised, captain.GetAttack());
        AssertAllAgree();
        Assert.Equal(1, Model.GetIsActiveNum());
    }

    [Fact]
    public void A_late_answer_of_the_handbook_leaves_the_next_hero_s_entry_open()
    {
        Pages.OpenPage(nameof(PersonMapActiveUI), Model.GetPersonMapVo(Baker));
        PersonSystem.Instance.SendMapActive(Captain);
        game.Pass(.5f);
        Assert.Equal((1, true), (Model.GetIsActiveNum(), IsOpen(nameof(PersonMapActiveUI))));
    }

    [Fact]
    public void Recycling_takes_the_free_heroes_and_gives_what_it_showed()
    {
        var (kept, _, _) = (Give(Scholar), Give(Scholar, level: 25), Give(Farmer));
        PersonSystem.Instance.SendLockPerson(kept.id, true);
        game.Do("""
            click PersonUI/ResolveBtn
            sleep .5
            click PersonRecyclingUINew/btnOK
            text ToastTipUI 请选择要分解的勇士卡
            click PersonRecyclingUINew/btnOneChange
            text PersonRecyclingUINew/OneChangeText 全部取消
            shot recycling-chosen
            """);
        var shown = Tour.Find("PersonRecyclingUINew/returnList").GetAllInChildren<PropItem>().Select(static cell => (int)cell.config.id).ToList();
        var expected = Rules.ItemList.Sum(Model.GetPersonList().Where(Model.IsFree).SelectMany(static h => h.GetResolveConsumeItemLis()))
            .ConvertAll(static r => (r.Item, Count: ShownCount(r.Item) + r.Count));
        Assert.Equal([Coins, Experience, Souls, Medals], shown.Order());

        game.Do("click PersonRecyclingUINew/btnOK\nwait CommonItemRewardUI");
        Assert.All(expected, static r => Assert.Equal(r.Count, ShownCount(r.Item)));
        Assert.Equal([1, 2, 3, kept.id], Model.personInfoDic.Keys.Order());
        // The handbook does not forget who has left.
        AssertAllAgree();
        Assert.Equal(3, Model.GetPersonMapVo(Farmer).personMaxStar);
        Assert.True(Model.HasMet(Farmer));
    }

    [Fact]
    public void A_hero_who_has_been_dismissed_is_missing_from_the_recommended_team()
    {
        const int Gunner = 1020;
        PersonSystem.Instance.SendResolve([Give(Gunner).id]);
        game.Do("""
            leave CommonItemRewardUI/bg_return
            click PersonUI/btnInvite
            sleep .5
            click PersonSquadUI/PersonList/3
            text PersonTipsUI 前往获取
            """);
    }

    [Fact]
    public void A_warning_that_is_cancelled_dismisses_nobody_whatever_was_answered_before()
    {
        for (int i = 0; i < 3; i++) Give(Scholar);
        Model.GetFightData(0)[2].SetEquip(new() { ItemId = BagConfig.Instance.GetItemConfigList((int)TableItemTypeEnum.equip)[0].tableData.id });
        game.Do("""
            click PersonUI/ResolveBtn
            sleep .5
            click PersonRecyclingUINew/btnOK
            sleep .5
            click PersonRecyclingTipsUI/btnOk
            text ToastTipUI 请选择要分解的勇士卡
            sleep .5
            click PersonRecyclingUINew/btnOneChange
            click PersonRecyclingUINew/btnOK
            sleep .5
            click PersonRecyclingTipsUI/btnCancel
            sleep 2
            """);
        Assert.Equal(6, OnServer(static player => player.State.Heroes.Count));

        game.Do("click PersonRecyclingUINew/btnOK\nsleep .5\nclick PersonRecyclingTipsUI/btnOk\nwait CommonItemRewardUI");
        Assert.Equal(3, OnServer(static player => player.State.Heroes.Count));
    }

    [Fact]
    public void Heroes_whom_a_slow_server_is_recycling_are_no_longer_chosen()
    {
        for (int i = 0; i < 2; i++) Give(Scholar);
        game.Do("click PersonUI/ResolveBtn\nsleep .5\nclick PersonRecyclingUINew/btnOneChange");
        game.LoseAnswers(() => game.Do("""
            click PersonRecyclingUINew/btnOK
            sleep 1.5
            click PersonRecyclingUINew/btnOK
            text ToastTipUI 请选择要分解的勇士卡
            """));
        game.Do("wait CommonItemRewardUI");
    }

    [Fact]
    public void Logging_out_leaves_nothing_for_the_next_account()
    {
        Give(Forester);
        PersonSystem.Instance.SendMapActive(Captain);
        TalentCenterSystem.Instance.SendOpenInvite(1);
        game.Pass(.2f);
        Assert.True(Model.GetIsActiveNum() == 1 && TalentCenterSystem.Instance.IsShowBuildingIcon());

        AccountSystem.Instance.Logout(isInGame: true);
        game.Pass(1);
        Assert.Equal((0, 0, 0L), (Model.GetAllPersonCount(), Model.GetIsActiveNum(), Model.GetTeamPowerById(0)));
        Assert.False(Model.GetCanFight() || Model.HasMet(Forester) || TalentCenterSystem.Instance.IsShowBuildingIcon());
    }
}
