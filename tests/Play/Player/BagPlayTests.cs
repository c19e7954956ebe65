namespace Yunfan.Tests;

/// <summary>An evening with the bag and the captain's page, played with the finger. After each deed screen, client and server agree.</summary>
public sealed class BagPlayTests : PlayTest
{
    const int Wood = 101018, Crate = 101059, Choice = 101072, Steel = 101035, Helmet = 230002, BestHelmet = 230005;
    const int RenameCard = 101070, RedPacket = 101041;

    Player player;

    void Enter(params (int Item, int Count)[] items)
    {
        game.EnterCity();
        player = game.Server.Realm.Ask(realm => realm.Players.Values.Single());
        OnServer(_ =>
        {
            foreach (var stack in player.State.Items.ToList()) player.Take(stack, stack.Count);
            foreach (var (item, count) in items) player.Give(item, count);
            player.PushChanges();
        });
        game.Until(() => items.All(i => BagConfig.Instance.GetItemNum(i.Item) >= i.Count), "the bag is filled");
    }

    /// <summary>What the server has, what the client has made of its pushes, and what a fresh list says are the same.</summary>
    void Agree(params (int Item, long Count)[] expected)
    {
        string Server() => game.Server.Realm.Ask(_ =>
            string.Join(' ', player.State.Items.OrderBy(i => i.Id).Select(i => $"{i.Id}:{i.Template}x{i.Count}")));
        static string Client() => string.Join(' ', BagConfig.Instance.GetItemList().OrderBy(i => i.id).Select(i => $"{i.id}:{i.config.id}x{i.num}"));
        game.Until(() => Server() == Client(), "the bags agree");
        bool listed = false;
        void Listed(bool _) => listed = true;
        EventManager.AddEventListener(EventName.EVENT_CHARACTER_BAG, Listed);
        BagSystem.Instance.RequestBag(0);
        game.Until(() => listed, "the list comes");
        EventManager.RemoveEventListener(EventName.EVENT_CHARACTER_BAG, Listed);
        Assert.Equal(Server(), Client());
        Assert.Equal(expected, expected.Select(e => (e.Item, BagConfig.Instance.GetItemNum(e.Item))));
    }

    const string TakeReward = """
        wait CommonItemRewardUI
        sleep 2.5
        leave CommonItemRewardUI/bg_return
        gone CommonItemRewardUI
        """;

    [Fact]
    public void Goods_are_used_sold_and_taken_apart()
    {
        Enter((Wood, 10), (Crate, 5), (Choice, 1), (Helmet, 1), (BestHelmet, 1));
        game.Do($"""
            open BagUI
            sleep 0.5
            click BagUI/scrollItemList/0
            wait ItemUsePanel
            sleep 0.5
            text ItemUsePanel/textCount 1<
            click ItemUsePanel/btn_Add
            sleep 0.2
            text ItemUsePanel/textCount 2<
            text ItemUsePanel/gainList x100
            click ItemUsePanel/btn_Use
            {TakeReward}
            """);
        Agree((Crate, 3), (Wood, 110));

        game.Do($"""
            click BagUI/scrollItemList/1
            wait ItemUseSelectItem
            sleep 0.5
            click ItemUseSelectItem/scrollItemList/0
            sleep 0.2
            click ItemUseSelectItem/btnUse
            wait ItemUsePanel
            sleep 0.5
            click ItemUsePanel/btn_Use
            {TakeReward}
            gone ItemUseSelectItem
            """);
        Agree((Choice, 0), (Steel, 1000));

        // All, then none, then three of one.
        game.Do($"""
            click BagUI/btnSell
            wait BagItemSellUI
            sleep 0.5
            click BagItemSellUI/btnOneChange
            sleep 0.2
            text BagItemSellUI/SelectNum 1210
            click BagItemSellUI/ItemList/0/Less
            sleep 0.2
            text BagItemSellUI/SelectNum 1209
            click BagItemSellUI/btnOneChange
            sleep 0.2
            text BagItemSellUI/SelectNum 0
            click BagItemSellUI/ItemList/0/Touch
            sleep 0.2
            click BagItemSellUI/ItemList/0/Touch
            sleep 0.2
            click BagItemSellUI/ItemList/0/Touch
            sleep 0.2
            text BagItemSellUI/returnList x60
            click BagItemSellUI/btnOK
            {TakeReward}
            gone BagItemSellUI
            """);
        Agree((Wood, 107));

        game.Do($"""
            click BagUI/Gear
            sleep 0.3
            click BagUI/btnResolve
            wait BagItemResolveUI
            sleep 0.5
            click EquipSiftInfo/Open
            sleep 0.5
            click Choices/Three
            sleep 0.5
            click BagItemResolveUI/ItemList/0/Touch
            sleep 0.2
            click BagItemResolveUI/btnOK
            {TakeReward}
            gone BagItemResolveUI
            """);
        Agree((Helmet, 0), (BestHelmet, 1), (102101, 3));

        // Goods and pieces come apart, too. What is precious does so only after a question.
        game.Do("gm item add 211001 30\ngm item add 102103 1\nclick BagUI/Goods\nsleep 0.3");
        foreach (string tab in new[] { "Goods", "Pieces" })
            game.Do($"""
                click BagUI/{tab}
                sleep 0.3
                click BagUI/btnResolve
                wait BagItemResolveUI
                sleep 0.5
                click BagItemResolveUI/btnOneChange
                sleep 0.2
                shot resolve-{tab}
                click BagItemResolveUI/btnOK
                {(tab == "Goods" ? "leave MsgBoxUI/btnYes" : "sleep 0")}
                {TakeReward}
                gone BagItemResolveUI
                """);
        Agree((211001, 0), (102103, 0), (102102, 3));
    }

    [Fact]
    public void Pieces_call_from_the_main_screen_and_become_the_hero()
    {
        const int Archer = 1001, Pieces = 211001;
        Enter((Pieces, 49), (102103, 2));
        game.Do("wait MainUI\ngone MainUI/BagPoint");
        OnServer(_ =>
        {
            player.Give(Pieces, 71);
            player.PushChanges();
        });
        int before = PersonModel.Instance.GetAllPersonCount();
        game.Do($"""
            wait MainUI/BagPoint
            click MainUI/btnBag
            wait BagUI
            sleep 0.5
            click BagUI/Pieces
            sleep 0.3
            shot bag-pieces
            click BagUI/scrollItemList/0
            wait MergeUI
            sleep 0.5
            text MergeUI/textNumCount 2
            shot merge-pieces
            click MergeUI/btnMinus
            click MergeUI/btnOk
            gone MergeUI
            """);
        game.Until(() => PersonModel.Instance.GetAllPersonCount() == before + 1, "the hero comes");
        Assert.Contains(PersonModel.Instance.personInfoDic.Values, static hero => hero.personId == Archer);
        game.Do("sleep 3\nshot merged");
    }

    [Fact]
    public void The_reward_of_his_level_waits_again_when_midnight_passes_while_he_plays()
    {
        Enter();
        OnServer(_ => player.State.Level = 5);
        game.LogInAgain();
        game.Do("open RoleInfoNewUI\nsleep 0.5");
        for (int day = 0; day < 2; day++)
        {
            game.Do($"""
                wait RoleInfoNewUI/rewardPoint
                click RoleInfoNewUI/btn_GetRewrad
                {TakeReward}
                gone RoleInfoNewUI/rewardPoint
                """);
            game.Skip(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public void The_first_rank_shows_no_rewards_of_another()
    {
        Enter();
        const string Rewards = nameof(RoleTaskLevelDetailsUI) + "/rewards";
        game.Do($"open RoleTaskLevelDetailsUI\nsleep 0.5\nclick RoleTaskLevelDetailsUI/LevelItemScrollList/58\nsleep 0.5\ntext {Rewards} x22");
        game.Do("click RoleTaskLevelDetailsUI/LevelItemScrollList/59\nsleep 0.5\nshot first-rank");
        Assert.Empty(TextsOf(Tour.Find(Rewards)));
    }

    [Fact]
    public void The_captain_changes_and_stays_so_after_a_restart()
    {
        Enter((RenameCard, 1));
        OnServer(_ =>
        {
            player.State.Looks[E_FASHION.TypeNamebox].Add(3);
            player.GiveExperience(100);
            player.PushChanges();
        });
        HeadModel.Instance.Own(E_FASHION.TypeNamebox, 3);
        game.Until(() => UserDataModel.Instance.Exp == 100, "experience arrives");
        game.Do($"""
            open RoleInfoNewUI
            sleep 0.5
            click RoleInfoNewUI/changeName
            wait ChangeNameUI
            sleep 0.5
            click ChangeNameUI/Input
            type 有 空格
            click ChangeNameUI/btnRequest
            sleep 0.3
            text ToastTipUI 不能有空格
            click ChangeNameUI/Input
            key End
            key Backspace
            key Backspace
            key Backspace
            key Backspace
            type 听雨
            click ChangeNameUI/btnRequest
            gone ChangeNameUI
            text RoleInfoNewUI/PersonName 听雨
            click RoleInfoNewUI/Btns/Heads
            sleep 0.3
            click RoleInfoNewUI/scrollRewardList/5
            click RoleInfoNewUI/Btns/Heads
            sleep 0.2
            click RoleInfoNewUI/btn_Use
            sleep 0.5
            click RoleInfoNewUI/Btns/Frames
            sleep 0.3
            click RoleInfoNewUI/scrollItemList/1
            sleep 0.2
            click RoleInfoNewUI/btn_Replace
            sleep 0.5
            text RoleInfoNewUI/ReplaceTip 使用中
            click RoleInfoNewUI/Btns/Info
            sleep 0.3
            click RoleInfoNewUI/btn_Remote
            click CityLevelUpUINew/bg_return
            sleep 0.5
            text RoleInfoNewUI/UserLevel 2级
            click RoleInfoNewUI/btn_GetRewrad
            {TakeReward}
            click RoleInfoNewUI/btn_CDKEY
            wait CDKEYUI
            sleep 0.5
            click CDKEYUI/InputField
            type yunfan
            click CDKEYUI/btnExchange
            {TakeReward}
            click CDKEYUI/btnExchange
            sleep 0.3
            text ToastTipUI 已经用过
            click CDKEYUI/btn_close
            gone CDKEYUI
            click RoleInfoNewUI/btn_FLKEY
            wait FLKEYUI
            sleep 0.5
            click FLKEYUI/InputField
            type yunfan
            click FLKEYUI/btnExchange
            text ToastTipUI 推广码不正确
            """);
        UIManager.Instance.GetUIPage<FLKEYUI>().view.InputField.Text = " jieban ";
        game.Do($"""
            click FLKEYUI/btnExchange
            {TakeReward}
            click FLKEYUI/btnExchange
            text ToastTipUI 已经领取过了
            """);
        Agree((RenameCard, 1), (RedPacket, 2));
        var looks = HeadModel.Instance;
        Assert.Equal((5, 3, 20), (looks.useHead, looks.useHeadFrame, UserDataModel.Instance.Exp));

        var (account, server) = (player.State.Account, player.State.Server);
        game.StopServer();
        game.StartServer();
        player = game.Server.Realm.Ask(realm => realm.Find(account, server));
        Assert.Equal(("听雨", 2, 20, 5, 3, true, 2),
            (player.State.Name, player.State.Level, player.State.Exp, player.Look(E_FASHION.TypeHead), player.Look(E_FASHION.TypeNamebox),
                player.State.TookDayReward, player.State.UsedCodes.Count));
    }
}
