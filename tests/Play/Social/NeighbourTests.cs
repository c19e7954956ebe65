namespace Yunfan.Tests;

/// <summary>One player among the invented ones.</summary>
public sealed class NeighbourTests : PlayTest
{
    public NeighbourTests() => game.EnterCity();

    void Live(int minutes)
    {
        for (int minute = 0; minute < minutes; minute++)
        {
            game.Skip(TimeSpan.FromMinutes(1));
            game.Step();
        }
    }

    [Fact]
    public void Neighbours_accept_talk_apply_and_leave_hearts_and_gifts()
    {
        game.Do("""
            click MainUI/_btn
            sleep 0.5
            click MainUI/_btnFriend
            sleep 0.5
            shot friends-empty
            click FriendUI/btnAdd
            sleep 0.5
            shot friends-find
            click FriendFindUI/Window/btnApply#7
            sleep 0.3
            """);
        Assert.False(UIManager.Instance.GetUIPage<FriendFindUI>().view.btnApply.Available);      // all are asked
        game.Do("""
            wait FriendFindUI/nothing 4
            shot friends-all-asked
            click FriendFindUI/btn_Close
            sleep 0.5
            text FriendUI/lbFriendNum 6/50
            """);
        Live(40);
        game.Shoot("friends");
        Assert.NotEmpty(FriendModel.Instance.GetHadHeartByFriends());
        Assert.Equal(2, FriendModel.Instance.friendSimples.Count);
        Assert.Equal(40, ChatModel.Instance.GetChatInfoByChannel(CHANNEL.World).Count);

        game.Do("click FriendUI/tabHearts\nsleep 0.5");
        game.DoubleTap("FriendUI/win2/btnGet");
        Assert.Equal(2, FriendModel.Instance.GetCount);      // the next row has moved up
        game.Do("click FriendUI/tabFriends\nsleep 0.5");

        game.Do("""
            click FriendUI/bottom1/btnDelete
            wait FriendUI/win1/btnDelete
            shot friends-deleting
            click FriendUI/btnCancel
            click FriendUI/HeadBtn
            sleep 0.6
            shot profile
            click OtherPlayerInfoUI/btn_PriChat
            sleep 0.6
            click ChatUI/btnFace
            click ChatUI/scrollEmoji/2
            shot chat-emoji
            click ChatUI/inputParent/btnSend
            sleep 3.5
            wait ChatUI/otherMsg
            click ChatUI/btnChip
            sleep 0.1
            shot chat-chips
            click ChatUI/tabWorld
            sleep 0.4
            shot chat-world
            close ChatUI
            close FriendUI
            sleep 0.6
            text gifts 3
            shot hall-gifts
            click visit
            sleep 0.6
            shot visit-gifts
            click PlayerVisitUI/btn_AllGet
            sleep 0.1
            """);
        Assert.Equal(3, CollectChipModel.Chips.Sum(chip => BagConfig.Instance.GetItemNum(chip.ItemID)));
    }

    [Fact]
    public void A_conversation_that_comes_when_the_chat_is_closed_again_does_not_open_it()
    {
        ChatSystem.Instance.RequestPriChatInfo(Cast.FirstId);
        game.Pass(1);
        Assert.Equal((true, false), (ChatModel.Instance.ids.Contains(Cast.FirstId), IsOpen(nameof(ChatUI))));
    }

    [Fact]
    public void A_thing_that_somebody_speaks_of_tells_what_it_is()
    {
        OnServer(player => player.Realm.Cast.Members[0].Say(CHANNEL.World, "[-101025#地标基石]$#2C77C8|equip"));
        game.Do("""
            open ChatUI
            shot chat-link
            click ChatUI/otherMsg/lbText
            text ItemTipPanel 地标基石
            """);
    }

    [Fact]
    public void An_empty_list_says_why()
    {
        (string Page, int Tab, string Words)[] lists =
        [
            ("ChatUI", 0, "还没有人说话"), ("ChatUI", 1, "还没有通告"), ("ChatUI", 2, "找一位好友"), ("ChatUI", 3, "加入联盟"),
            ("FriendUI", 1, "没有可收取的爱心"), ("FriendUI", 2, "暂时没找到"), ("PlayerVisitUI", 0, "还没有人来访"),
        ];
        foreach (var (page, tab, words) in lists)
        {
            game.Do($"open {page} {tab}\nsleep 0.5\nshot empty-{page}-{tab}");
            Assert.Contains(Tour.Find(page).GetAllInChildren<Label>(), label => label.Node.ActiveInScene && label.Text.Contains(words));
            game.Do($"close {page}\ngone {page}");
        }
    }

    /// <summary>He could accept nobody, and the red point would come back every day.</summary>
    [Fact]
    public void Nobody_applies_to_a_player_whose_friends_are_complete()
    {
        int most = TableDataManager.GetAll<TableFriend>()[0].friendLimit;
        OnServer(player => player.TiesOf().Friends.AddRange(player.Realm.Cast.Members.Take(most).Select(member => member.State.Id)));
        Live(60);
        Assert.Empty(OnServer(player => player.TiesOf().Applicants));
    }

    [Fact]
    public void The_offer_to_make_friends_applies_and_the_neighbour_accepts()
    {
        UserSystem.Instance.SendPlayerCheckOtherUser(Cast.FirstId, 1, profile => UIManager.Instance.OpenPage(nameof(FriendAddPopUI), profile));
        game.Do("wait FriendAddPopUI\nsleep 0.5\nshot friend-offer\nclick FriendAddPopUI/btnConfirm\ntext ToastTipUI 申请已发出\nsleep 3.5");
        Assert.True(FriendModel.Instance.IsHaveFriend(Cast.FirstId));
    }

    [Fact]
    public void A_greater_neighbour_earns_no_less_than_a_smaller_one()
    {
        var incomes = OnServer(player => player.Realm.Cast.Members.OrderBy(member => member.State.Level).Select(member => member.Income()).ToList());
        Assert.Equal(incomes.Order(), incomes);
    }

    [Fact]
    public void A_visit_leaves_one_gift_and_ten_a_day_at_most()
    {
        OtherPlayerInfoUI.Open(Cast.FirstId);
        game.Do("""
            sleep 0.6
            click OtherPlayerInfoUI/btn_Visit
            sleep 2
            shot visit
            drag 360,500 60,90 0.4
            sleep 1
            """);
        var place = Camera.PixelOf(Tour.Find("give"));
        game.Do("click give\nsleep 0.5");
        Assert.InRange((Camera.PixelOf(Tour.Find("give")) - place).Length(), 0, 20);      // the view stays where he has dragged it
        game.Do("""
            text OtherPlayerMainUI/HelpRemainNum 9
            close CommonItemRewardUI
            text remain 03:59
            sleep 0.5
            shot visit-waiting
            click give
            text ToastTipUI 冷却中...
            click OtherPlayerMainUI/btn_Return
            wait MainUI
            """);
        game.LogInAgain();
        Assert.InRange(PlayerVisitModel.Instance.SecondsUntilNextGift(Cast.FirstId), 14_000, 14_400);
        for (int host = 0; host < 12; host++) PlayerVisitSystem.Instance.SendGiveGift(Cast.FirstId + host);
        game.Pass(.1f);
        Assert.Equal(10, OnServer(player => Facts.Count(player, Server.Fact.VisitGifts)));

        long diamonds = OnServer(player => player.Money(MONEY_TYPE.Gold));
        for (int tap = 0; tap < 2; tap++) PlayerVisitSystem.Instance.GetGiveNumGift(3);
        game.Pass(.1f);
        Assert.Equal(diamonds + 50, OnServer(player => player.Money(MONEY_TYPE.Gold)));
    }

    [Fact]
    public void The_arrows_beside_the_chips_go_on_from_where_the_player_has_dragged_them()
    {
        game.Do("open CollectFragement\nsleep .6\ngone btn_LeftArrow\ndrag CollectFragement/ItemsScrollist -700,0 0.3\nsleep 1\ngone btn_RightArrow");
        game.Do("click CollectFragement/btn_LeftArrow\nsleep 0.6");
        Assert.Equal(4, Tour.Find("CollectFragement/ItemsScrollist").Get<ExpandTipsCircularScrollView>().GetIndex());
    }

    [Fact]
    public void A_call_for_the_last_chip_completes_the_jigsaw()
    {
        OnServer(player => player.Give(JigsawCommands.Chips.Skip(1).Select(chip => (chip.ItemID, 1L))));
        game.Do("""
            open CollectFragement
            sleep 0.6
            shot jigsaw-empty
            click CollectFragement/btn_Put
            sleep 1
            click CollectFragement/ItemsScrollist/0
            sleep 0.2
            shot jigsaw
            click CollectFragement/HelpBar
            sleep 5.5
            close CollectFragement
            open ChatUI 2
            sleep 0.6
            click ChatUI/btnAgree
            close ChatUI
            open CollectFragement
            sleep 0.6
            click CollectFragement/btn_Put
            sleep 1
            shot jigsaw-whole
            click CollectFragement/btn_Get
            text NoticeUI/News 拼好了整张海图
            sleep 1.5
            shot jigsaw-news
            """);
        Assert.Equal((0, 400), (CollectChipModel.Instance.GetPutNum(), OnServer(player => player.Money(MONEY_TYPE.Gold))));
    }

    [Theory]
    [InlineData("click ChatUI/btnChip", "ChatUI/chipItemsScrollist")]
    [InlineData("close ChatUI\nopen CollectFragement", "CollectFragement/ItemsScrollist")]
    public void A_chip_that_is_traded_away_leaves_the_open_list(string opening, string list)
    {
        OnServer(player => player.Give(JigsawCommands.Chips[0].ItemID, 1));
        ChatSystem.Instance.StartPrivateChat(new() { charId = Cast.FirstId });
        game.Do($"""
            wait ChatUI
            click ChatUI/btnChip
            click ChatUI/chipItemsScrollist/0/btnSend
            {opening}
            text {list}/0/Num 0
            """);
    }

    [Theory]
    [InlineData(0, "对方已拒绝", 1)]
    [InlineData(1, "对方已拒绝", 1)]
    [InlineData(2, "交易成功", 0)]
    public void A_neighbour_who_has_no_chip_to_give_back_takes_only_the_one_that_he_has_called_for(int calledFor, string card, int left)
    {
        OnServer(player => player.Give(JigsawCommands.Chips.Select(chip => (chip.ItemID, 1L))));
        if (calledFor > 0) OnServer(player => player.Realm.Cast.Members[0].CallFor(JigsawCommands.Chips[calledFor - 1]));
        ChatSystem.Instance.StartPrivateChat(new() { charId = Cast.FirstId });
        game.Do($"""
            wait ChatUI
            click ChatUI/btnChip
            click ChatUI/chipItemsScrollist/1/btnSend
            text ChatUI/selfMsg/chipArea {card}
            shot chat-offer-{calledFor}
            """);
        Assert.Equal(left, Owned(JigsawCommands.Chips[1].ItemID));
    }

    [Fact]
    public void Two_neighbours_do_not_give_the_same_chip_for_two_of_the_player_s()
    {
        var chips = JigsawCommands.Chips.ConvertAll(chip => chip.ItemID);
        OnServer(player => player.Give(chips.SkipLast(1).Select(chip => (chip, 2L))));
        for (int turn = 0; turn < 2; turn++) CollectChipSystem.Instance.SendExChangeItem(chips[turn], Cast.FirstId + turn);
        game.Pass(6);
        Assert.Single(OnServer(player => player.Realm.State.ChipTrades.FindAll(trade => trade.Taker == player.State.Id)));
        Assert.Equal([1, 2], chips.Take(2).Select(Owned).Order());
    }

    [Fact]
    public void A_chip_that_is_offered_waits_for_its_answer_however_often_somebody_else_offers_one_and_takes_it_back()
    {
        OnServer(player =>
        {
            var (realm, chip) = (player.Realm, JigsawCommands.Chips[0].ItemID);
            realm.Cast.Members[0].OfferChip(player, chip);
            for (int turn = 0; turn < 300; turn++)
            {
                realm.Cast.Members[1].OfferChip(player, chip);
                realm.CloseTrade(realm.State.ChipTrades[^1], PUZZLE_STATE.SwapStateCancle);
            }
            Assert.NotNull(realm.OpenTrade(Cast.FirstId, player.State.Id));
        });
    }

    [Fact]
    public void A_full_bag_leaves_the_items_in_their_mails()
    {
        const int Gear = 230012, Parcel = 101016;
        OnServer(player => player.Give(Gear, ItemIds.BagPlaces));
        OnServer(player => player.SendMail("港务局", "港口的包裹", "请查收。", (Parcel, 1)));
        long diamonds = Owned(MoneyItems.Diamonds);
        game.Do("open MailUI\nsleep 0.6\nclick MailUI/btn_OneGet\ntext ToastTipUI 背包已满\nclose CommonItemRewardUI");
        Assert.Equal((true, 0), (MailSystem.Instance.IsHadItemMail(), Owned(Parcel)));
        Assert.Equal(diamonds + 100, Owned(MoneyItems.Diamonds));      // the letter that welcomes him holds only money
        OnServer(player => player.TryTake(Gear, ItemIds.BagPlaces));
        MailSystem.Instance.MailGet(MailSystem.All);
        game.Pass(.1f);
        Assert.Equal((false, 1), (MailSystem.Instance.IsHadItemMail(), Owned(Parcel)));
    }

    [Fact]
    public void A_mail_stays_until_its_items_are_claimed()
    {
        OnServer(player => player.SendMail("港务局", "航道通告", "明日起西航道恢复通行。"));
        game.Do("""
            open MailUI
            sleep 0.6
            shot mails
            click MailUI/scrollMail/1
            sleep 0.6
            shot mail
            click MailInfoUI/btn_Close
            sleep 0.4
            click MailUI/btn_OneRemove
            sleep 0.1
            """);
        Assert.Equal(2, MailSystem.Instance.GetMailCount);
        OnServer(player => player.State.Activities.Clear());      // they would send what he has not fetched
        game.Skip(TimeSpan.FromDays(31));
        game.LogInAgain();
        Assert.Equal("欢迎来到云帆岛", Assert.Single(MailSystem.Instance.mailsAll).title);

        game.Do("open MailUI\nsleep 0.6\nclick MailUI/btn_OneGet");      // it was read, but not emptied
        MailSystem.Instance.MailGet(MailSystem.All);
        MailSystem.Instance.MailRemove(MailSystem.All);
        game.Pass(.1f);
        Assert.Equal((0, 400), (MailSystem.Instance.GetMailCount, OnServer(player => player.Money(MONEY_TYPE.Gold))));
        game.Do("close CommonItemRewardUI\nopen MailUI\nwait MailUI/img_empty\nsleep 3\nshot mails-empty");
    }

    [Fact]
    public void A_heart_that_is_collected_after_the_day_s_last_gift_does_not_count_as_answered()
    {
        OnServer(static player =>
        {
            foreach (var neighbour in player.Realm.Cast.Members.Take(21))
            {
                neighbour.ApplyTo(player);
                player.TryAccept(neighbour);
            }
        });
        game.Do("open FriendUI\nsleep .5\nclick FriendUI/bottom1/btnSongxin\nsleep .3");
        OnServer(static player => player.Friends()[^1].TryGiveHeart(player.State.Id));
        game.Do("click FriendUI/tabHearts\nsleep .5\nclick FriendUI/win2/btnGet\nsleep .3");
        Assert.Equal((1, 20), (FriendModel.Instance.GetCount, FriendModel.Instance.friends.Count(static friend => friend.isGive)));
    }

    [Fact]
    public void Whoever_deletes_an_old_mail_or_gets_a_new_one_is_left_among_the_old_ones()
    {
        OnServer(static player =>
        {
            for (int i = 0; i < 30; i++) player.SendMail("港务局", $"第{i}号通告", "请留意。");
        });
        game.Do("open MailUI\nsleep .6");
        var list = UIManager.Instance.GetUIPage<MailUI>().view.scrollMail;
        list.JumpToIndex(20);
        game.Do("click MailUI/=第9号通告\nclick MailInfoUI/btnDelect\ngone MailInfoUI\nsleep .5\ntext MailUI/scrollMail 第8号通告");
        OnServer(static player => player.SendMail("港务局", "新的通告", "请留意。"));
        game.Do("sleep .5\ntext MailUI/scrollMail 第8号通告");
    }

    [Fact]
    public void A_thousand_lines_need_no_more_cells_than_the_screen_shows()
    {
        game.Do("open ChatUI 1\nsleep 0.5");
        OnServer(player =>
        {
            foreach (int number in Enumerable.Range(1, 1000)) player.Realm.Announce($"{{0}}拼好了第{number}张海图", player.Realm.Anybody(Cast.FirstId));
        });
        game.Do("""
            sleep 0.1
            shot chat-system
            click ChatUI/scrollSystemWin/999/headBtn
            wait OtherPlayerInfoUI
            close OtherPlayerInfoUI
            drag ChatUI/scrollSystemWin 0,-400 0.3
            """);
        var list = Tour.Find("ChatUI/scrollSystemWin").Get<ExpandTipsCircularScrollView>();
        Assert.Equal(1000, list.GetCount());
        Assert.NotNull(list.GetCell(992));
        Assert.InRange(list.Node.GetAllInChildren<EmojiText>().Count(), 5, 15);
    }
}
