using Google.Protobuf;
using ProtocPacket;
using Table;
using static Yunfan.Game.Tests.PlayerFixture;

namespace Yunfan.Game.Tests;

public sealed class PlayerMessagesTests : IDisposable
{
    readonly PlayerFixture game = new();
    public void Dispose() => game.Dispose();

    static UserDataModel User => UserDataModel.Instance;
    static BagConfig Bag => BagConfig.Instance;

    static string Describe() => $"lv{User.Level} exp{User.Exp} gold{User.Gold} bag{Bag.GetBagItemCount()} " +
        $"sword{Bag.GetItemNum(Sword)} wood{Bag.GetItemNum(Wood)} ticket{Bag.GetItemNum(Ticket)} tabs " +
        string.Join('/', Enumerable.Range(0, 3).Select(tab => string.Join(',', Bag.GetBagItemListByIndex(tab).Select(i => i.id))));

    /// <summary>One life of a player: each message, the events that it raises in their order, and where the player stands then.</summary>
    [Fact]
    public void Each_push_changes_what_it_says_and_tells_those_who_listen()
    {
        (GAME, IMessage, string Events, string State)[] life =
        [
            (GAME.G_SMPlayerOnlineSynData, new sm_player_online_syn_data
                {
                    Level = 3, Exp = 50,
                    Moneys =
                    {
                        new money_info { Count = 7 }, new money_info { Count = 8 },
                        new money_info { MoneyType = MONEY_TYPE.RichCoin, Count = 2 },
                    },
                },
                "RED_POINT_UPDATE PLAYER_ONLINE_DATA", "lv3 exp50 gold8 bag0 sword0 wood0 ticket0 tabs //"),
            (GAME.G_SMPlayerUpdataMoney, new sm_player_update_money { MoneyInfo = new() { Count = 90 } },
                "MONEY_UPDATE RED_POINT_UPDATE BAG_ITEM_UPDATE", "lv3 exp50 gold90 bag0 sword0 wood0 ticket0 tabs //"),
            (GAME.G_SMPlayerUpdataMoney, new sm_player_update_money { MoneyInfo = new() { MoneyType = MONEY_TYPE.BuildFame, Count = 1 } },
                "MONEY_UPDATE RED_POINT_UPDATE", "lv3 exp50 gold90 bag0 sword0 wood0 ticket0 tabs //"),
            (GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = 3, Exp = 60 },
                "USERDATA_EXP", "lv3 exp60 gold90 bag0 sword0 wood0 ticket0 tabs //"),
            (GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = 4, Exp = 5 },
                "USERDATA_LV CITY_LEVEL_CHANGE LEVEL_UPDATE_ACTIVITY USERDATA_EXP", "lv4 exp5 gold90 bag0 sword0 wood0 ticket0 tabs //"),
            (GAME.G_SMStorageGetItemList,
                new sm_storage_get_items { Items = { Stack(1, Wood, 10), Stack(2, Sword, 1, level: 1), Stack(3, Sword, 1, level: 9) } },
                "CHARACTER_BAG RED_POINT_UPDATE", "lv4 exp5 gold90 bag3 sword2 wood10 ticket0 tabs 1/3,2,1/"),
            (GAME.G_SMStorageGetItemList, new sm_storage_get_items { Type = (int)STORAGE.TypeMail, Items = { Stack(9, Wood, 99) } },
                "RED_POINT_UPDATE", "lv4 exp5 gold90 bag3 sword2 wood10 ticket0 tabs 1/3,2,1/"),
            (GAME.G_SMStorageUpdateItem, new sm_storage_update_object { Item = Stack(4, Hat, 1) },
                "CHARACTER_BAG BAG_ITEM_UPDATE RED_POINT_UPDATE", "lv4 exp5 gold90 bag4 sword2 wood10 ticket0 tabs 1/3,2,1/4"),
            // A ticket stands for a currency of its own; a stack may become another thing; an unknown thing is left out.
            (GAME.G_SMStorageUpdateItemList,
                new sm_storage_updata_object_list { Items = { Stack(5, Ticket, 3), Stack(1, Wood, 0), Stack(2, Hat, 1), Stack(6, 777, 1) } },
                "MONEY_UPDATE BAG_ITEM_UPDATE CHARACTER_BAG RED_POINT_UPDATE RED_POINT_UPDATE",
                "lv4 exp5 gold90 bag4 sword1 wood0 ticket3 tabs 5/3/2,4"),
        ];
        foreach (var (cmd, message, events, state) in life)
        {
            Assert.Equal((cmd, events), (cmd, game.Receive(cmd, message)));
            Assert.Equal((cmd, state), (cmd, Describe()));
        }
        Assert.Equal((true, 3), (User.isOpenCityUpLevelPage, User.oldLevel));
        Assert.IsNotType<EquipVo>(Bag.GetItem(2));
        Assert.Equal((90, 2, 3), (Bag.GetItemNum(Gold), Bag.GetItemNum(Dice), User.GetMoneyCountByType(MONEY_TYPE.EggCoin)));

        // Whoever signs in next finds an empty bag.
        Bag.OnReset();
        Assert.Equal("lv4 exp5 gold90 bag0 sword0 wood0 ticket0 tabs //", Describe());
    }

    [Fact]
    public void Currency_and_item_that_stand_for_each_other_end_in_nothing()
    {
        Bag.pBasicConfigVo.FromXml(System.Xml.Linq.XElement.Parse(
            $"<Bag><ClientMoneyTypeList><ClientFakeMoney moneyType=\"16\" itemID=\"{Dice}\"/></ClientMoneyTypeList></Bag>"));
        Assert.Equal((0, 0), (Bag.GetItemNum(Dice), User.GetMoneyCountByType(MONEY_TYPE.RichCoin)));
    }

    [Theory]
    [InlineData(3, 10, -10, 3, 0)]
    [InlineData(3, 10, -50, 2, 160)]       // 40 below level 3, whose predecessor holds 200
    [InlineData(3, 10, -1000, 1, 0)]
    [InlineData(3, 290, 20, 4, 10)]
    [InlineData(10, 900, 500, 10, 1000)]
    public void Experience_before_and_after_a_gain(int level, int exp, int offset, int expectedLevel, int expectedExp)
    {
        Assert.True(User.GetLevelExpByOffset(level, exp, offset, out int max, out int newLevel, out int newExp, out int newMax));
        Assert.Equal((level * 100, expectedLevel, expectedExp, expectedLevel * 100), (max, newLevel, newExp, newMax));
    }

    [Fact]
    public void Two_looks_at_players_are_answered_to_those_who_asked()
    {
        var seen = new List<string>();
        UserSystem.Instance.SendPlayerCheckOtherUser(7, 1, p => seen.Add("first " + p.Id));
        UserSystem.Instance.SendPlayerCheckOtherUser(8, 1, p => seen.Add("second " + p.Id));
        game.Receive(GAME.G_SMPlayerCheckOtherUser, new sm_player_check_other_user { UserData = new() { Id = 7 } });
        game.Receive(GAME.G_SMPlayerCheckOtherUser, new sm_player_check_other_user { UserData = new() { Id = 8 } });
        Assert.Equal(["first 7", "second 8"], seen);
    }

    [Fact]
    public void A_look_at_a_player_is_answered_over_the_next_connection_though_the_one_before_it_is_lost()
    {
        var seen = new List<long>();
        UserSystem.Instance.SendPlayerCheckOtherUser(7, 1, _ => Assert.Fail("not asked for"));
        UserSystem.Instance.SendPlayerCheckOtherUser(8, 1, p => seen.Add(p.Id));
        UserSystem.Instance.OnReconnResetTmpData();
        game.Receive(GAME.G_SMPlayerCheckOtherUser, new sm_player_check_other_user { UserData = new() { Id = 8 } });
        Assert.Equal([8], seen);
    }

    [Fact]
    public void Looks_are_those_of_the_account_that_is_signed_in()
    {
        static sm_fashion_list Heads(params int[] ids) =>
            new() { FashionInfos = { ids.Select(id => new fashion_info { FashionId = id, IsUse = id == ids[0] }) } };
        static bool Has(int head) => HeadModel.Instance.isHaveByTypeID(E_FASHION.TypeHead, head);
        StaticTableDao<TableRolePlayerHeadFrame>.list = [new() { id = 4, GetAccessType = 1, NeedItem = $"{Ticket}|3" }];
        game.Receive(GAME.G_SMFashionList, Heads(5, 6));
        game.Receive(GAME.G_SMFashionList, Heads(2));
        Assert.Equal((2, false, true), (HeadModel.Instance.useHead, Has(5), Has(2)));

        bool Ready() => HeadModel.Instance.CanActivate(E_FASHION.TypeNamebox);
        game.Receive(GAME.G_SMStorageUpdateItem, new sm_storage_update_object { Item = Stack(5, Ticket, 2) });
        Assert.False(Ready());
        game.Receive(GAME.G_SMStorageUpdateItem, new sm_storage_update_object { Item = Stack(5, Ticket, 3) });
        Assert.True(Ready());
        var activated = new sm_fashion_active { FashionType = E_FASHION.TypeNamebox, FashionId = 4 };
        Assert.Equal("JIHUO_FASHION", game.Receive(GAME.G_SMFashionActive, activated));
        Assert.False(Ready());
    }

    [Theory]
    [InlineData(4, 0b101, 2)]
    [InlineData(4, 0b1111, 4)]
    [InlineData(1, 1, 1)]
    [InlineData(0, 0, 1)]
    public void The_VIP_page_begins_at_the_first_reward_left(int level, int taken, int shown)
    {
        game.Receive(GAME.G_SMVipOnlineInfo, new sm_vip_info { Level = level, LevelFlag = taken });
        Assert.Equal(shown, VipSystem.Instance.GetWatchLevel());
    }
}
