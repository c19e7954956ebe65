namespace Yunfan.Tests;

public sealed class MembershipTests : AlliancePlayTest
{
    [Fact]
    public void A_newcomer_joins_the_recommended_alliance_and_finds_it_lived_in()
    {
        long diamonds = ShownCount(Diamonds);
        game.Play("alliance");

        int weakest = Model.CampSimpleInfoList.MinBy(static alliance => alliance.power).camp_id;
        Assert.Equal(weakest, Model.pSelfCampID);
        Assert.Equal(diamonds + 200, ShownCount(Diamonds));
        Assert.Equal(1, OnServer(static player => Facts.Count(player, Fact.InAlliance)));

        var members = Model.CampHistoryRankInfoVo.member_list;
        Assert.Equal([1, 2, 3, 4, 5, 6], members.Select(static member => AllianceRules.GradeOf(member.offcial_id)).Distinct().Order());
        Assert.Equal(Model.CampInfo.master_name, members.Single(static member => member.offcial_id == AllianceRules.Leader).name);
        Assert.Equal(members.Count, RankListModel.Instance.GetRankListDataBySortType(SORT_TYPE.Camp1Level + weakest - 1).Count);
        game.LogInAgain();
        Assert.Equal((weakest, weakest), (Model.pSelfCampID, Model.CampInfo.camp_id));
    }

    [Fact]
    public void Who_does_not_choose_returns_to_the_city_from_both_stages_and_another_choice_brings_no_gift()
    {
        game.Do("click tabAlliance\nwait CampJoinUI\nsleep .5\nclick CampJoinUI/btnReturn\nwait MainUI 1");
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.CampShopUI, 0);
        game.Do("wait CampJoinUI\nsleep .5\nclick CampJoinUI/btnReturn\nwait MainUI 1");
        Assert.Equal(EGameState.MainCity, GameStageManager.GameState);

        long diamonds = ShownCount(Diamonds);
        int strongest = Model.CampSimpleInfoList.MaxBy(static alliance => alliance.power).camp_id;
        game.Do($"sleep .5\nclick tabAlliance\nwait CampJoinUI\nsleep .8\nclick unionItem{strongest}\nsleep .3\nclick btnJoin");
        game.Do("wait MsgBoxUI\nsleep .4");
        Requests.SendCampSimpleList();      // a late answer selects the recommended one below the question
        game.Do("sleep .1\nclick btnYes\nwait CampUI");
        Assert.Equal((strongest, diamonds), (Model.pSelfCampID, ShownCount(Diamonds)));
    }

    [Fact]
    public void The_server_refuses_strangers_and_plain_members()
    {
        AssertRefused(() => Requests.SendCampDoate(1), "请先加入联盟");
        AssertRefused(() => Requests.SendCampScienceLevelUp(1), "请先加入联盟");
        AssertRefused(() => Requests.SendCampJoin(4), "没有这个联盟");
        Join();
        long leader = Model.CampInfo.master_id, me = UserDataModel.Instance.UID;
        AssertRefused(() => Requests.SendCampJoin(2), "已经加入");
        AssertRefused(() => Requests.SendCampChangeNote("我说了算"), "只有盟主可以修改公告");
        AssertRefused(() => Requests.SendCampChangeOfficer(me, AllianceRules.Leader), "只有盟主可以任命");
        AssertRefused(() => Requests.SendCampChangeOfficer(leader, 0), "只有盟主可以任命");
        game.Do("click btn_editNotice\ntext ToastTipUI 只有盟主可以修改公告\ngone noticeInputField 0.1");
        Assert.Equal((0, leader), OnServer(player => (player.Office(), player.Alliance().Members.Single(m => m.Value.Office == 1).Key)));
    }

    [Fact]
    public void On_monday_the_best_contributor_leads_and_may_write_the_notice_and_give_offices()
    {
        Join();
        OnServer(static player => player.Contribute(100_000));
        game.Do("open CampDevoteRankUI\nsleep .5\ntext CampDevoteRankUI/myInfo 100000");
        game.Skip(TimeSpan.FromMilliseconds(Model.CampInfo.next_chooce_master_time.Milliseconds + 2000));
        game.Pass(.1f);
        Assert.Equal("0", TextOf("CampDevoteRankUI/myInfo/value"));
        game.Do("close CampDevoteRankUI\nsleep .5");
        game.Do("""
            text CampUI/OfficicalName 云端旅人
            click btn_editNotice
            sleep .2
            click CampUI/Header
            text ToastTipUI 公告还是空的
            click noticeInputField
            type <b>明早出海
            shot alliance-notice
            click CampUI/Header
            text CampUI/notice ＜b>明早出海
            """);
        Assert.Equal(0, OnServer(static player => player.Membership().WeekContribution));

        var (holder, plain) = OnServer(static player => player.Alliance().Members is var members
            ? (members.Single(static m => m.Value.Office == 2).Key, members.First(static m => m.Value.Office == 0).Key) : default);
        AssertRefused(() => Requests.SendCampChangeOfficer(Cast.FirstId + 1, 2), "本盟");
        Requests.SendCampChangeOfficer(plain, 2);
        game.Pass(.1f);
        Assert.Equal((0, 2), OnServer(player => (player.Realm.Anybody(holder).Office(), player.Realm.Anybody(plain).Office())));
    }

    [Fact]
    public void Nothing_of_the_alliance_is_left_for_the_next_account()
    {
        Join();
        Open("btn_member", "CampMemberUI");
        Requests.SendCampLogList();
        Requests.SendCampRequestHelpList();
        Requests.SendCampRequestHelp(101018);
        game.Pass(.2f);
        Assert.True(Model.IsSuggestGift());

        game.EnterAsAnother();
        game.Pass(.2f);
        Assert.Equal((0, "", null, null), (Model.pSelfCampID, Model.CampInfo.note, Model.CampContriRankInfoVo, Model.CampHistoryRankInfoVo));
        Assert.Empty((object[])[.. Model.CampLogInfoList, .. Model.CampOtherHelpInfoList, .. Model.CampUserInfo.helpInfoList]);
        Assert.False(Model.IsSuggestGift());
    }
}
