namespace Yunfan.Server;

/// <summary>Clock, name, level and settings of the player, and what he sees of another.</summary>
static class PlayerCommands
{
    const int MaxSettings = 200, MaxSettingLength = 4000;

    [SetUp("purse", Phase.Player)]
    static void FillFirstPurse(Player player)
    {
        player.Give(MONEY_TYPE.Gold, 300);
        player.Give(MONEY_TYPE.Coin, 10_000);
        player.Give(MONEY_TYPE.WaiterUpCoin, 2_000);
    }

    [SetUp("city level")]
    static void TellLevel(Player player) => player.Reach(Fact.CityLevel, 0, player.State.Level);

    /// <summary>Answered to the connection, not to the player: sent again over the next one, it would set his clock back.</summary>
    [Command(GAME.G_CMSyncServerTime)]
    static sm_sync_time SyncTime(Session session, cm_sync_time request) =>
        session.Player == null ? null : new() { Servertime = session.Realm.Clock.Now };

    [On(Moment.Enter, Phase.Player), On(Moment.Return, Phase.Player)]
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
            LevelReward = state.TookDayReward,
            CityScale = 1,
            OpenStartDay = 1 + realm.Clock.Today - ServerClock.DayOf(realm.State.Opened),
            CreateRoleDays = 1 + realm.Clock.Today - ServerClock.DayOf(state.Created),
            ServerId = state.Server,
            CreatServerId = state.Server,
            CreateTime = state.Created,
            ServerOpenTime = realm.State.Opened,
            LoginDays = state.LoginDays,
        });
        player.PushBonuses();
    }

    // ---- Name and level ----

    [Command(GAME.G_CMPlayerChangeName)]
    static sm_player_change_name Rename(Player player, cm_player_change_name request)
    {
        if (player.Count(ItemIds.RenameCard) < 1) return new() { Result = CHANGE_NAME.NoItem };
        if (!Names.IsAllowed(request.NewName)) return new() { Result = CHANGE_NAME.ErrName };
        if (player.Realm.IsNameTaken(request.NewName)) return new() { Result = CHANGE_NAME.HadNamr };
        player.TryTake(ItemIds.RenameCard, 1);
        player.State.Name = request.NewName;
        player.ShowToFriends();
        return new() { Result = CHANGE_NAME.SuccName, NewName = request.NewName };
    }

    /// <summary>The next level costs its experience, and wants a city that earns enough.</summary>
    [Command(GAME.G_CMPlayerUpLevel)]
    static sm_player_up_level RaiseLevel(Player player, cm_player_up_level request)
    {
        var state = player.State;
        int top = TableDataManager.GetAll<TableUserLevelNew>().Count;
        if (state.Level >= top || TableDataManager.GetById<TableUserLevelNew>(state.Level, false) is not { } row)
            throw player.Refuse("已达到最高等级");
        if (state.Exp < row.CurLevelMaxExp || player.Income() < row.CurLevelMaxMakeMoney)
            throw player.Refuse("升级条件不足");
        state.Exp -= row.CurLevelMaxExp;
        state.Level++;
        player.Push(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = state.Level, Exp = state.Exp });
        player.Reach(Fact.CityLevel, 0, state.Level);
        player.ShowToFriends();
        // The badges of the rank that he leaves count from now on, collected or not.
        player.PushHeroBonuses();
        return new() { Level = state.Level, Exp = state.Exp, Rewards = { Reward(player, row.UpLevelReward) } };
    }

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        player.State.TookDayReward = false;
        PushPlayer(player);
    }

    [Command(GAME.G_CMLevelDayReward)]
    static sm_player_level_day_reward TakeDayReward(Player player, cm_player_level_day_reward request)
    {
        var state = player.State;
        if (state.Level < 2 || state.TookDayReward || TableDataManager.GetById<TableUserLevelNew>(state.Level, false) is not { } row)
            throw player.Refuse(state.TookDayReward ? "今天已经领取过了" : "该身份没有奖励可领取");
        state.TookDayReward = true;
        return new() { Rewards = { Reward(player, row.LevelDayReward) } };
    }

    static IEnumerable<level_reward> Reward(Player player, string text)
    {
        var items = ItemList.Parse(text?.Replace('&', ','));     // daily rewards join their entries by "&"
        player.Give(items);
        return items.Select(i => new level_reward { Itemid = i.Item, Num = int.CreateSaturating(i.Count) });
    }

    // ---- Others ----

    /// <summary>Everybody who asks is answered, in order; nobody by that number gives an empty answer.</summary>
    [Command(GAME.G_CMPlayerCheckOtherUser)]
    static sm_player_check_other_user LookUp(Player player, cm_player_check_other_user request)
    {
        var answer = new sm_player_check_other_user { CheckType = request.CheckType };
        if (player.Realm.Anybody(request.Id) is { } other)
            answer.UserData = new()
            {
                Id = request.Id, Name = other.State.Name, Level = other.State.Level, HeadId = other.Head(),
                HeadBoxId = other.HeadFrame(), Power = other.Power(), Wealth = other.Income(), Vip = other.State.VipLevel,
                CampId = other.AllianceId(), OffcialId = other.Office(), GridNum = CityPlan.Home.Offset + other.State.City.Grids,
                PlayerTitle = (uint)other.State.Tasks.Title,
                GuildInfo = other.Alliance() is { } alliance
                    ? new() { GuildId = alliance.Id, GuildName = TableDataManager.GetById<TableCamp>(alliance.Id).unionName } : null,
                WaiterDatas =
                {
                    from hero in other.HeroesInTeams()
                    select new other_waiter_data { WaiterId = hero.Template, WaiterLevel = other.LevelOf(hero), Star = hero.Star },
                },
            };
        return answer;
    }

    // ---- Settings ----

    [Command(GAME.G_CMSettingSet)]
    static sm_setinfo_set Set(Player player, cm_setinfo_set request)
    {
        var settings = player.State.Settings;
        if (request.SetInfo.Length > MaxSettingLength || settings.Count >= MaxSettings && !settings.ContainsKey(request.Setid)) return null;
        settings[request.Setid] = request.SetInfo;
        return new() { Setid = request.Setid, SetInfo = request.SetInfo };
    }
}
