namespace Yunfan.Server;

/// <summary>Clock, level, income, open functions, looks and settings of the player.</summary>
static class PlayerCommands
{
    const int MaxSettings = 200, MaxSettingLength = 4000;

    public static int Look(this Player player, E_FASHION kind) => player.State.Worn.GetValueOrDefault(kind, 1);

    [On(Moment.Create, order: 0)]
    static void Create(Player player)
    {
        player.Give(MONEY_TYPE.Gold, 300);
        player.Give(MONEY_TYPE.Coin, 10_000);
        player.Give(MONEY_TYPE.WaiterUpCoin, 2_000);
    }

    [Command(GAME.G_CMSyncServerTime)]
    static sm_sync_time SyncTime(Player player, cm_sync_time request) => new() { Servertime = player.Realm.Clock.Now };

    [On(Moment.Enter, order: 0), On(Moment.Return, order: 0)]
    static void PushPlayer(Player player)
    {
        var (state, realm) = (player.State, player.Realm);
        player.Push(GAME.G_SMPlayerOnlineSynData, new sm_player_online_syn_data
        {
            Level = state.Level,
            Exp = state.Exp,
            Moneys =
            {
                from type in Enum.GetValues<MONEY_TYPE>()
                where type < MONEY_TYPE.MaxMoneyType
                select new money_info { MoneyType = type, Count = player.Money(type) },
            },
            Sex = state.Sex,
            CityScale = 1,
            OpenStartDay = 1 + realm.Clock.Today - ServerClock.DayOf(realm.State.Opened),
            CreateRoleDays = 1 + realm.Clock.Today - ServerClock.DayOf(state.Created),
            ServerId = state.Server,
            CreatServerId = state.Server,
            CreateTime = state.Created,
            ServerOpenTime = realm.State.Opened,
            LoginDays = state.LoginDays,
        });
        player.Push(GAME.G_SMPlayerFightData, new sm_player_fight_data
        {
            BaseData = new(),
            HighData = new() { AutoFight = 1, FightSpeed = 1, MaxAddWealth = 60, BoxRewards = { new boss_reward_item { ItemId = 101, Num = 60 } } },
        });
        player.Push(GAME.G_SMPlayerFightPower, new sm_player_fight_power { FightPowers = { 0, 0, 0 } });
    }

    [On(Moment.Enter, order: 10)]
    static void PushFunctions(Player player)
    {
        player.Push(GAME.G_SMOpenFuncList, new sm_open_func_list { FuncId = { Enum.GetValues<TableOpenFuncEnum>().Select(f => (int)f) } });
        // After the functions, whose guides it marks as seen; sent even when empty, since nothing else clears the last account's.
        player.Push(GAME.G_SMSettingList, new sm_setinfo_list
        {
            SetList = { player.State.Settings.Select(s => new player_setinfo { Setid = s.Key, SetInfo = s.Value }) },
        });
        player.Push(GAME.G_SMVipOnlineInfo, new sm_vip_info());
    }

    [On(Moment.Enter, order: 65)]      // after the city, whose hall takes its look from here
    static void PushLooks(Player player) => player.Push(GAME.G_SMFashionList, new sm_fashion_list
    {
        FashionInfos =
        {
            from kind in player.State.Looks
            from id in kind.Value
            select new fashion_info { FashionType = kind.Key, FashionId = id, IsUse = player.Look(kind.Key) == id },
        },
    });

    [Command(GAME.G_CMSettingSet)]
    static sm_setinfo_set Set(Player player, cm_setinfo_set request)
    {
        var settings = player.State.Settings;
        if (request.SetInfo.Length > MaxSettingLength || settings.Count >= MaxSettings && !settings.ContainsKey(request.Setid)) return null;
        settings[request.Setid] = request.SetInfo;
        return new() { Setid = request.Setid, SetInfo = request.SetInfo };
    }
}
