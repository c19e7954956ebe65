using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>The player on the screen, and a second person on the wire.</summary>
public sealed class TwoPlayersTests : PlayTest
{
    const int Chip = 300001;
    WireClient other;

    public TwoPlayersTests()
    {
        HeComes();
        game.EnterCity();
    }

    static long Me => UserDataModel.Instance.UID;
    long Him => game.Server.Realm.Ask(realm => realm.Players.Keys.Min());
    static IEnumerable<string> Lines(long partner) => ChatModel.Instance.GetPrivateChatListByCharId(partner).Select(line => line.text).Reverse();

    bool HeSends(GAME command, IMessage request)
    {
        bool isTaken = Task.Run(() => other.IsTaken(command, request)).Result;
        game.Pass(.1f);
        return isTaken;
    }

    bool HeWrites(string text, CHANNEL channel = CHANNEL.Priva) =>
        HeSends(GAME.G_CMChatInfo, new cm_chat_info { CharId = Me, ChannelType = channel, Text = text });

    [Fact]
    public void They_become_friends_and_exchange_one_heart_a_day()
    {
        HeSends(GAME.G_CMFriendInvitekUser, new cm_friend_invite_user { CharIds = { Me } });
        game.Do("""
            open FriendUI 2
            sleep 0.5
            shot friend-applications
            click FriendUI/btnTongyi
            click FriendUI/tabFriends
            text FriendUI/lbFriendNum 1/50
            """);
        var heart = new cm_friend_give_heart { CharIds = { Me } };
        Assert.True(HeSends(GAME.G_CMFriendGiveHeart, heart));
        Assert.False(HeSends(GAME.G_CMFriendGiveHeart, heart));
        game.Do("""
            click FriendUI/tabHearts
            shot friend-hearts
            click FriendUI/btnGet
            text FriendUI/lbGiveCount 19
            """);
        Assert.Equal(5, BagConfig.Instance.GetItemNum(MarketItemIds.Hearts));
        Assert.True(HeSends(GAME.G_CMFriendGetHeart, new cm_friend_get_heart()));

        HeSends(GAME.G_CMFriendDeleteUser, new cm_friend_delete_user { CharId = Me });
        Assert.Empty(FriendModel.Instance.friends);
    }

    [Fact]
    public void A_tap_refuses_the_applicant_it_was_meant_for_though_another_has_just_applied()
    {
        OnServer(static me =>
        {
            foreach (var neighbour in me.Realm.Cast.Members.Where(static member => member.TimeAway() == 0).Take(12)) neighbour.ApplyTo(me);
        });
        game.Do("open FriendUI 2\nsleep .5\ndrag FriendUI/scrollWin 0,300 .3\nsleep 1");
        var applicants = OnServer(static me => me.TiesOf().Applicants.ToList());
        var refusal = Camera.PixelOf(Tour.Find("FriendUI/scrollWin/5/btnJujue"));
        HeSends(GAME.G_CMFriendInvitekUser, new cm_friend_invite_user { CharIds = { Me } });
        Pointer.Press(refusal);
        game.Pass(.05f);
        Pointer.Release(refusal);
        game.Pass(.2f);
        Assert.Equal([applicants[5]], applicants.Except(OnServer(static me => me.TiesOf().Applicants.ToList())));
    }

    [Fact]
    public void Whoever_accepts_one_applicant_after_the_other_in_haste_loses_no_tap()
    {
        OnServer(static me =>
        {
            foreach (var neighbour in me.Realm.Cast.Members.Take(6)) neighbour.ApplyTo(me);
        });
        game.Do("open FriendUI 2\nsleep .5");
        var button = Camera.PixelOf(Tour.Find("FriendUI/scrollWin/0/btnTongyi"));
        for (int i = 0; i < 5; i++)
        {
            Pointer.Press(button);
            game.Pass(.08f);
            Pointer.Release(button);
            game.Pass(.47f);
        }
        Assert.Equal(5, FriendModel.Instance.friends.Count);
    }

    [Fact]
    public void A_tap_closes_the_conversation_it_was_meant_for_though_another_has_just_begun()
    {
        OnServer(static me => me.Realm.Cast.Members[0].Tell(me, "你好"));
        game.Do("open ChatUI 2\nsleep .5");
        var minus = Camera.PixelOf(Tour.Find("ChatUI/scrollPrivateGroup/0/btnJian"));
        HeWrites("在吗");
        Pointer.Press(minus);
        game.Pass(.05f);
        Pointer.Release(minus);
        game.Pass(.2f);
        Assert.Equal([Him, Cast.FirstId], ChatModel.Instance.ChatPrivateList.Select(static partner => partner.charId));
    }

    [Fact]
    public void Whoever_begins_a_conversation_sees_with_whom_however_far_down_he_has_scrolled_the_others()
    {
        OnServer(static me =>
        {
            foreach (var neighbour in me.Realm.Cast.Members.Take(20)) neighbour.Tell(me, "你好");
            me.Realm.Cast.Members[30].Say(CHANNEL.World, "大家好");
        });
        game.Do("open ChatUI 2\nsleep .5");
        var partners = UIManager.Instance.GetUIPage<ChatUI>().view.scrollPrivateGroup;
        partners.JumpToBottom();
        game.Do("click ChatUI/=世界\nsleep .5\nclick ChatUI/scrollWin/0/head\nclick OtherPlayerInfoUI/=私聊\nsleep 1");
        Assert.True(partners.IsInSight(0));
    }

    [Fact]
    public void Nobody_is_offered_again_who_has_yet_to_answer_the_player()
    {
        FriendSystem.Instance.SendFriendInviteUser([Him, .. Enumerable.Range(Cast.FirstId, Cast.Size - 1)]);
        FriendSystem.Instance.SendFriendCheckUser("");
        game.Pass(.1f);
        Assert.Equal(Cast.FirstId + Cast.Size - 1, Assert.Single(FriendModel.Instance.inviteFriendSimples).charId);
    }

    [Fact]
    public void A_person_who_is_away_is_offered_behind_those_who_can_answer()
    {
        long him = Him;
        Assert.Equal(him, Offered().First());
        HeLeaves();
        Assert.Equal(him, Offered().Last());

        IEnumerable<long> Offered()
        {
            FriendSystem.Instance.SendFriendCheckUser("");
            game.Pass(.1f);
            return FriendModel.Instance.inviteFriendSimples.Select(candidate => candidate.charId);
        }
    }

    [Fact]
    public void Whoever_asks_the_one_who_has_asked_him_has_a_friend()
    {
        long him = Him;
        HeSends(GAME.G_CMFriendInvitekUser, new cm_friend_invite_user { CharIds = { Me } });
        FriendSystem.Instance.SendFriendInviteUser(him);
        game.Pass(.1f);
        Assert.True(FriendModel.Instance.IsHaveFriend(him));
        Assert.Empty(FriendModel.Instance.friendSimples);
        var his = OnServer(me => me.Realm.Players[him].TiesOf());
        Assert.Equal([Me], his.Friends);
        Assert.Empty(his.Applicants);
    }

    [Fact]
    public void A_call_for_help_in_the_alliance_comes_and_goes_on_the_open_page()
    {
        game.Do("gm alliance join 1");
        HeSends(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = "alliance join 1" });
        game.Do("open CampSupportUI\nsleep .5");
        HeSends(GAME.G_CMCampRequestHelp, new cm_camp_request_help { RequestItem = TableDataManager.GetAll<TableCampSupport>()[0].itemsId });
        game.Do("text CampSupportUI/other_ScrollList 小满");
        HeSends(GAME.G_CMCampCancleHelp, new cm_camp_cancle_help());
        Assert.DoesNotContain(CampModel.Instance.CampOtherHelpInfoList, request => request.charId == Him);
    }

    [Fact]
    public void A_new_member_appears_on_the_open_page_of_members()
    {
        game.Do("gm alliance join 1\nopen CampMemberUI\nsleep .5");
        HeSends(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = "alliance join 1" });
        game.Do("text CampMemberUI/grades 小满");
    }

    [Fact]
    public void A_new_member_reads_what_his_alliance_has_said_before()
    {
        HeSends(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = "alliance join 1" });
        HeWrites("今晚一起出海", CHANNEL.Country);
        game.Do("gm alliance join 1\nopen ChatUI 3\nsleep .5\ntext ChatUI 今晚一起出海");
    }

    [Fact]
    public void What_the_alliance_says_while_the_connection_is_cut_shows_on_the_open_page()
    {
        HeSends(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = "alliance join 1" });
        game.Do("gm alliance join 1\nopen ChatUI 3\nsleep .5");
        long him = Him;
        game.Cut();
        OnServer(me => me.Realm.Players[him].Say(CHANNEL.Country, "今晚一起出海"));
        game.Do("text ChatUI 今晚一起出海");
    }

    [Fact]
    public void A_donation_and_a_call_for_help_while_the_connection_is_cut_show_on_the_open_pages()
    {
        HeSends(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = "alliance join 1" });
        game.Do("gm alliance join 1\nopen CampSupportUI\nopen CampDonateUI\nsleep .5");
        long him = Him;
        game.Cut();
        OnServer(me =>
        {
            me.Alliance().AddToLog(camp_log_type.OprLowContri, "小满|100|50", me.Realm.Clock.Now);
            me.Realm.OpenRequest(me.Alliance(), him, TableDataManager.GetAll<TableCampSupport>()[0]);
        });
        game.Do("text CampDonateUI/LogScrollList 小满\ntext CampSupportUI/other_ScrollList 小满");
    }

    [Fact]
    public void Who_reads_older_lines_of_a_long_talk_is_left_there_when_the_connection_is_cut()
    {
        OnServer(static me =>
        {
            for (int i = 1; i <= 90; i++) me.Realm.Cast.Members[0].Say(CHANNEL.World, $"第{i}句");
        });
        game.Do("open ChatUI\nsleep .5");
        UIManager.Instance.GetUIPage<ChatUI>().view.scrollWin.JumpToIndex(19);
        game.Cut();
        game.Until(static () => !NetManager.Instance.IsHasConnect(), "the client notices");
        game.Until(NetManager.Instance.IsHasConnect, "the connection is back");
        game.Do("sleep 1\ntext ChatUI/scrollWin 第20句");
    }

    [Fact]
    public void The_ladder_s_ranking_shows_who_has_climbed_it_since_it_was_last_open()
    {
        game.Do("open PvpRankUI\nclick PvpRankUI/btnRank\nsleep 1\nclick PvpRankRankListUI/btn_return\nsleep .5");
        HeSends(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = "ladder points 6000" });
        game.Do("click PvpRankUI/btnRank\nsleep 1\ntext PvpRankRankListUI/list 小满");
    }

    [Fact]
    public void The_arena_s_open_list_shows_how_strong_he_has_become()
    {
        long him = Him;
        OnServer(me =>
        {
            me.TakeRoom(20);
            me.Realm.Players[him].TakeRoom(19);
        });
        game.Do("open PvpArenaUI\nsleep 1");
        HeSends(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = "hero team 40" });
        Assert.Equal(OnServer(me => me.Realm.Players[him].TeamPower(0)), PvpArenaConfig.Instance.fightList.Find(room => room.id == him).fightPower);
    }

    [Fact]
    public void Each_private_line_shows_once_whether_it_came_before_or_after_the_history()
    {
        HeWrites("在吗");
        Assert.True(ChatModel.Instance.isHavePriChatRedPoint());
        game.Do("""
            open ChatUI 2
            sleep 0.5
            text ChatUI/otherMsg/lbText 在吗
            click ChatUI/lbMsg
            type 在的
            click ChatUI/inputParent/btnSend
            sleep 0.1
            """);
        HeWrites("一起出海吧[#3]");
        game.Shoot("chat-private");
        Assert.Equal(["在吗", "在的", "一起出海吧[#3]"], Lines(Him));
        Assert.False(ChatModel.Instance.isHavePriChatRedPoint());
    }

    [Fact]
    public void A_private_line_is_unread_over_logins_until_it_is_read_and_then_no_more()
    {
        HeWrites("给您留了一块碎片");
        game.LogInAgain();
        Assert.True(ChatModel.Instance.IsHavePersonPriChatRedPoint(Him));
        game.Do("open ChatUI 2\ntext ChatUI/otherMsg/lbText 碎片");
        HeWrites("记得来拿");

        long him = Him;
        game.Cut();
        OnServer(me => me.Realm.Players[him].Tell(me, "还在吗"));
        game.Do("text ChatUI/scrollPrivateWin 还在吗\nsleep 1");
        Assert.False(ChatModel.Instance.isHavePriChatRedPoint());
        game.Do("close ChatUI\nsleep .5");
        Assert.False(UIManager.Instance.isOpenPage(nameof(ChatUI)));
        game.LogInAgain();
        Assert.False(ChatModel.Instance.isHavePriChatRedPoint());
    }

    [Fact]
    public void A_private_line_calls_a_new_player_when_he_can_read_it()
    {
        OnServer(me => me.State.Functions.Remove((int)TableOpenFuncEnum.Friend));
        OpenFuncSystem.Instance.OnReset();
        game.Do("wait MainUI");
        HeWrites("在吗");
        Assert.False(IsCalled());
        game.Do("gm openFunc open Friend\nsleep .1");
        Assert.True(IsCalled());

        static bool IsCalled() =>
            UIManager.Instance.GetUIPage(nameof(MainUI)).sceneNode.FindDeep("chatWidgetCtrl").FindDeep("_objRedPoint").Active;
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_name_head_and_presence_of_a_friend_and_of_an_applicant_follow_him(bool isFriend)
    {
        HeSends(GAME.G_CMFriendInvitekUser, new cm_friend_invite_user { CharIds = { Me } });
        game.Do("open FriendUI 2");
        if (isFriend) game.Do("click FriendUI/btnTongyi\nclick FriendUI/tabFriends");
        game.Do("text FriendUI/lbOnline 在线");
        long him = Him;
        OnServer(me => me.Realm.Players[him].Give(ItemIds.RenameCard, 1));
        HeSends(GAME.G_CMPlayerChangeName, new cm_player_change_name { NewName = "小满满" });
        game.Do("text FriendUI/lbName 小满满");
        HeSends(GAME.G_CMFashionSelect, new cm_fashion_select { FashionType = E_FASHION.TypeHead, FashionId = 3 });
        Assert.Equal(3, Assert.Single(isFriend ? FriendModel.Instance.friends : FriendModel.Instance.friendSimples).headId);
        HeLeaves();
        game.Do("text FriendUI/lbOnline 离线");
    }

    [Fact]
    public void His_profile_shows_the_heroes_whose_power_it_tells()
    {
        long him = Him;
        OnServer(me => me.Realm.Players[him].State.Teams = [[1, 0, 0, 0, 0], [2, 3, 0, 0, 0], new int[5], new int[5]]);
        OtherPlayerInfoUI.Open(him);
        game.Do("wait OtherPlayerInfoUI\nsleep .5");
        Assert.Equal(3, Tour.Find("OtherPlayerInfoUI/OutBoundList").Get<ExpandTipsCircularScrollView>().GetCount());
        // All begin with the same island, and everybody measures it alike.
        Assert.Equal($"{LCModel.Instance.pPlayerCityVo.pGridNum}", TextOf("OtherPlayerInfoUI/CityCellNum"));
    }

    [Theory]
    [InlineData("btnAgree", "交易成功", 1)]
    [InlineData("btnRefuse", "已拒绝", 0)]
    [InlineData("cancel", "已撤销", 0)]
    [InlineData("use up", "已撤销", 0)]
    [InlineData("wait", "已超时", 0)]
    public void An_offered_chip_moves_only_when_the_taker_agrees(string step, string card, int gained)
    {
        long him = Him;
        OnServer(me => me.Realm.Players[him].Give(Chip, 1));
        var offer = new cm_puzzle_request_item { ItemId = Chip, CharId = Me };
        Assert.True(HeSends(GAME.G_CMPuzzleRequestItem, offer));
        Assert.False(HeSends(GAME.G_CMPuzzleRequestItem, offer));
        Assert.False(HeSends(GAME.G_CMPuzzleAgreeItem, new cm_puzzle_agree_item { IsAgree = true, CharId = Me }));
        if (step == "wait") game.Skip(TimeSpan.FromDays(1));
        if (step == "use up") HeSends(GAME.G_CMPuzzlePutChip, new cm_puzzle_put_chip());
        game.Do("open ChatUI 2\nsleep 0.5");

        if (step == "cancel") HeSends(GAME.G_CMPuzzleCancleItem, new cm_puzzle_cancle_item { CharId = Me });
        else if (step != "wait") game.Do($"shot chat-trade\nclick ChatUI/{(step == "use up" ? "btnAgree" : step)}");
        game.Do($"text ChatUI/otherMsg/chipArea/{(gained > 0 ? "TipBotttom" : "TipTop")} {card}");
        Assert.Equal(gained, BagConfig.Instance.GetItemNum(Chip));
        Assert.Equal(step == "use up" ? 0 : 1 - gained, OnServer(me => me.Realm.Players[him].Count(Chip)));
    }

    [Theory]
    [InlineData("agree", "交易成功", 0)]
    [InlineData("refuse", "对方已拒绝", 1)]
    [InlineData("btnCancel", "已撤销", 1)]
    public void The_giver_s_card_follows_the_trade(string step, string card, int left)
    {
        OnServer(me => me.Give(Chip, 1));
        HeWrites("有1号碎片吗");
        game.Do("""
            open ChatUI 2
            click ChatUI/btnChip
            click ChatUI/chipItemsScrollist/0/btnSend
            wait ChatUI/selfMsg/btnCancel
            shot chat-offer
            """);
        if (step == "btnCancel") game.Do("click ChatUI/btnCancel");
        else HeSends(GAME.G_CMPuzzleAgreeItem, new cm_puzzle_agree_item { IsAgree = step == "agree", CharId = Me });
        game.Do($"text ChatUI/selfMsg/chipArea {card}\nshot chat-offer-{step}");
        Assert.Equal(left, BagConfig.Instance.GetItemNum(Chip));
    }

    [Fact]
    public void A_refused_application_can_be_made_again_after_a_new_search()
    {
        const string Apply = "click FriendFindUI/btnFind\nsleep 0.1\nclick FriendFindUI/scrollWin/btnApply\nwait FriendFindUI/lbApplyState";
        game.Do($"open FriendFindUI\nclick FriendFindUI/InputField\ntype 小满\n{Apply}");
        HeSends(GAME.G_CMFriendNotAgreeUser, new cm_friend_not_agree_user());
        game.Do(Apply);
        HeSends(GAME.G_CMFriendAgreeUser, new cm_friend_agree_user { CharIds = { Me } });
        Assert.True(FriendModel.Instance.IsHaveFriend(Him));
    }

    [Fact]
    public void Braces_do_not_become_a_link_in_the_alliance_s_channel()
    {
        game.Do("gm alliance join 1\nopen ChatUI 3\nclick ChatUI/lbMsg\ntype {-1001#点我}\nclick ChatUI/inputParent/btnSend\nwait ChatUI/selfMsg");
        Assert.DoesNotContain("<color", Tour.Find("ChatUI/selfMsg/lbText").Get<EmojiText>().Text);
        game.Shoot("chat-alliance");
    }

    [Fact]
    public void Hostile_lines_are_refused_or_shown_as_typed()
    {
        game.Do("open ChatUI\nsleep 0.5");
        string[] refused = ["", "  ", new('长', 10_000), "a\nb", "\0", "\ud83d", "#PUZZLE{1}{300001}", "#PUZZLEHELP#", "#NAME{岛主}COLOR{FFE631}#"];
        Assert.All(refused, text => Assert.False(HeWrites(text, CHANNEL.World)));
        Assert.False(HeWrites("维护公告", CHANNEL.System));

        string[] plain = ["<color=#ff0000>红</color>", "<size=900>大", "[#999][#-1][#", "[-1#链接#equip]", "{0}$1\\n", "😀", new('长', 60)];
        Assert.All(plain, text => Assert.True(HeWrites(text, CHANNEL.World)));
        game.Shoot("chat-hostile");
        var lines = ChatModel.Instance.GetChatInfoByChannel(CHANNEL.World);
        Assert.Equal(plain.Reverse().Select(text => text.Length), lines.Select(line => line.text.Length));
        Assert.All(lines, line => Assert.Equal((Him, false), (line.charId, line.text.Contains('<'))));
    }

    [Theory]
    [InlineData("#PUZZLE{x")]
    [InlineData("#PUZZLE{99999999999999999999}{300001}")]
    [InlineData("#PUZZLE{1}{5}")]
    public void A_broken_trade_mark_is_plain_text(string text) =>
        Assert.False(new ChatInfoVo(new() { ChannelType = CHANNEL.Priva, Text = text }).isChipInfo);

    [Fact]
    public void Who_is_away_when_the_week_ends_is_rewarded_for_the_place_at_the_world_boss_that_he_had_then()
    {
        const int Place = 3;
        long him = Him;
        game.Skip(TimeSpan.FromDays(4));      // Sunday
        long damage = OnServer(static me => me.Realm.Ranking(SORT_TYPE.Worldboss)[Place - 1].Value) + 1;
        HeSends(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = $"challenge damage {damage}" });
        HeLeaves();
        game.Skip(TimeSpan.FromDays(1));
        game.Do("gm hero team 100\ngm challenge damage 1\nsleep .1");      // the invented players grow with the player
        game.Skip(TimeSpan.FromDays(1));
        HeComes();
        var mail = Assert.Single(OnServer(me => me.Realm.Players[him].State.Mails), static mail => mail.Title == "世界首领排名奖励");
        Assert.Contains($"排名第{Place}。", mail.Text);
        Assert.DoesNotContain(OnServer(static me => me.State.Mails), static mail => mail.Title == "世界首领排名奖励");      // his week still runs
    }

    void HeComes() => other = Task.Run(() => WireClient.Enter(game.Server, "other", "小满")).Result;
    void HeLeaves() => other.Leave(game.Server);

    public override void Dispose()
    {
        HeLeaves();
        base.Dispose();
    }
}
