namespace Yunfan.Game;

/// <summary>Keeps the player's own data as the server has it, and asks the server for what concerns him.</summary>
public class UserSystem : Proxy<UserSystem>
{
    const int Never = -1;

    /// <summary>What a promotion code may lack, by the number of the answer; the words are entries of the word table.</summary>
    static readonly string[] promotionTips =
    [
        null, null, "NPhone", "NIdcard", "NAndriod", "NOpenId", "TimeOverTime", "NPhoneData", "NIdcardData", "NAndriodData", "NOpenIdData",
        "CallErr", "CallErrTimeOver", "HadReward", "NoActivity", "EndActivity", "Err",
    ];

    static readonly HashSet<int> moneyItem = [];

    /// <summary>Who last asked for another player, by that player's id. The answer may come late, over the next connection.</summary>
    readonly Dictionary<long, Action<PlayerCheckOtherUserVo>> lookUps = [];
    long lastEarnMoney = Never;

    static UserDataModel Model => UserDataModel.Instance;

    public override void OnInit()
    {
        Model.InitConfig();
        Handle<sm_player_fight_power>(GAME.G_SMPlayerFightPower, OnFightPower, "同步战力");
        Handle<sm_player_check_other_user>(GAME.G_SMPlayerCheckOtherUser, OnOtherUser, "查看其它玩家详细数据返回");
        Handle<sm_player_change_name>(GAME.G_SMPlayerChangeName, OnChangeName, "修改名字返回");
        Handle<sm_player_fight_data>(GAME.G_SMPlayerFightData, OnFightData, "玩家属性变化");
        Handle<sm_player_online_syn_data>(GAME.G_SMPlayerOnlineSynData, OnOnlineData, "玩家上线部分数据同步");
        Handle<sm_player_update_money>(GAME.G_SMPlayerUpdataMoney, OnMoney, "玩家的货币变化");
        Handle<sm_player_update_exp>(GAME.G_SMPlayerUpdataExp, OnExp, "玩家更新经验");
        Handle<sm_player_update_vip_info>(GAME.G_SMPlayerUpdateVipInfo, OnVip, "同步Vip数据");
        Handle<sm_player_level_day_reward>(GAME.G_SMLevelDayReward, OnDayReward, "领取声望每日奖励返回");
        Handle<sm_player_show_charge>(GAME.G_SMPlayerShowCharge, msg => MLSDK.Instance.Pay(msg.ChargeUrl), "客户端拉起充值窗口");
        Handle<sm_abort_player_conn>(GAME.G_SMPlayerAbortConn, msg => OnAbort(msg.Reason), "中断玩家连接");
        Handle<sm_serial_list>(GAME.G_SMSerialList, msg => Model.is_open_mirelo_uniState = msg.IsOpenMireloUniState, "序列号数据");
        Handle<sm_serial_number>(GAME.G_SMSerialNumber, OnGiftCode, "请求使用激活码");
        Handle<sm_serial_uniMirelo_get_reward>(GAME.G_SMSerialUniMireloGetReward, OnPromotionCode, "请求领取米洛推广序列号");
        Handle<sm_player_up_level>(GAME.G_SMPlayerUpLevel, OnLevelRaised, "请求升级返回");
        Handle<sm_waiter_max_lv>(GAME.G_SMWaiterMaxLv, msg => Model.personMaxLevel = msg.Lv, "更新勇士历史最高等级");
        listeners.On(EventName.EVENT_CITY_EXP_GET_COMPLETE, OpenCityUpLevelPage);
    }

    public override void OnReset()
    {
        OnReconnResetTmpData();
        lookUps.Clear();
        UserDataModel.Instance.Clear();
    }

    /// <summary>The values that arrive next are no gain or loss to be shown.</summary>
    public void OnReconnResetTmpData() => lastEarnMoney = Never;

    // ---- Requests ----

    /// <summary>Looks another player up. Without somebody to take the answer, it opens that player's page.</summary>
    public void SendPlayerCheckOtherUser(long uid, int checkType, Action<PlayerCheckOtherUserVo> callback = null)
    {
        lookUps[uid] = callback;
        Send(GAME.G_CMPlayerCheckOtherUser, new cm_player_check_other_user { Id = uid, CheckType = checkType });
    }

    public void SendChangeName(string name) => Send(GAME.G_CMPlayerChangeName, new cm_player_change_name { NewName = name });

    public void SendGetDayLevelRReward() => Send(GAME.G_CMLevelDayReward, new cm_player_level_day_reward());
    public void SendRequestUpLevel() => Send(GAME.G_CMPlayerUpLevel, new cm_player_up_level());

    public void cm_serial_number(string text) => Send(GAME.G_CMSerialNumber, new cm_serial_number { NumberInfo = text });

    public void cm_serial_uniMirelo_get_reward(string text) =>
        Send(GAME.G_CMSerialUniMireloGetReward,
            new cm_serial_uniMirelo_get_reward { SerialNumber = text, AndrodiId = GameAndroidSDK.Instance.GetAndroidID() });

    // ---- The player's own data ----

    static void OnOnlineData(sm_player_online_syn_data msg)
    {
        Model.SetPlayerOnlineData(msg);
        MarketSystem.Instance.SendZhanBuData();
        EventManager.TriggerEvent(EventName.EVENT_PLAYER_ONLINE_DATA);
    }

    static void OnMoney(sm_player_update_money msg)
    {
        var money = new MoneyInfoVo();
        money.FillData(msg.MoneyInfo);
        Model.SetMoneyInfo(money);
        // Putting a mount together costs money, too.
        RideConfig.Instance.ClearRedPointCache();
        EventManager.TriggerEvent(EventName.EVENT_MONEY_UPDATE, money);
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.PersonUI);
        if (BagConfig.Instance.GetItemConfigByMoneyType((int)money.moneyType) is not { } item) return;
        moneyItem.Clear();
        moneyItem.Add((int)item.id);
        EventManager.TriggerEvent(EventName.EVENT_BAG_ITEM_UPDATE, moneyItem);
    }

    static void OnExp(sm_player_update_exp msg)
    {
        Model.Exp = msg.Exp;
        int old = Model.Level;
        if (msg.Level != old)
        {
            if (old > 0)
            {
                if (!Model.isOpenCityUpLevelPage) Model.oldLevel = old;
                Model.isOpenCityUpLevelPage = true;
            }
            EventManager.TriggerEvent(EventName.EVENT_USERDATA_LV, old, msg.Level);
            Model.SetLevel(msg.Level);
            TouTiaoSDK.Instance.UpdateLevelEvent(msg.Level);
            LCMgr.Instance.GetMainModule<LCModuleBuildingUI>()?.UpdateAllBuildingUIItem();      // arrows and red points begin at a level
            EventManager.TriggerEvent(EventName.EVENT_LEVEL_UPDATE_ACTIVITY);
        }
        EventManager.TriggerEvent(EventName.EVENT_USERDATA_EXP);
    }

    /// <summary>The new level has come by itself already. The page of ranks celebrates it in its own way.</summary>
    void OnLevelRaised(sm_player_up_level msg)
    {
        if (UIManager.Instance.isOpenPage(nameof(AchievementUI))) Model.isOpenCityUpLevelPage = false;
        else OpenCityUpLevelPage();
    }

    /// <summary>The battle's result has counted the experience up to the new level: now it is celebrated.</summary>
    void OpenCityUpLevelPage()
    {
        if (!Model.isOpenCityUpLevelPage) return;
        Model.isOpenCityUpLevelPage = false;
        UIManager.Instance.OpenPage(nameof(CityLevelUpUINew), Model.oldLevel, Model.Level);
        AudioManager.Instance.PlaySound(SoundIds.Fanfare);
    }

    void OnFightData(sm_player_fight_data msg)
    {
        Model.SetServerBaseData(msg.BaseData ?? new());
        Model.SetServerHighData(msg.HighData ?? new());
        MunicipalHallModel.Instance.UpdatMunicipalHallPercent();
        long earned = Model.serverHighData.MaxAddWealth;
        // Only a change that happens before the player's eyes is shown.
        if (lastEarnMoney >= 0 && lastEarnMoney != earned && MainUI.pOpend)
            TipsUIManager.Instance.ShowSystemValueChange(E_SystemID.EarnMoney, lastEarnMoney, earned);
        lastEarnMoney = earned;
        EventManager.TriggerEvent(EventName.EVENT_USERDATA_FIGHTDATA);
    }

    static void OnFightPower(sm_player_fight_power msg)
    {
        Model.SetPlayerFightData(msg);
        EventManager.TriggerEvent(EventName.EVENT_USERDATA_COMBATPOWER);
    }

    static void OnVip(sm_player_update_vip_info msg)
    {
        (Model.isWeekVip, Model.isMonthVip, Model.isPowerVip) = (msg.IsWeekVip, msg.IsMonthVip, msg.IsPowerVip);
        EventManager.TriggerEvent(EventName.EVENT_USERDATA_VIP);
    }

    static void OnDayReward(sm_player_level_day_reward msg)
    {
        Model.LevelReward.Clear();
        Model.LevelReward.AddRange(msg.Rewards.ToItemInfos());
        TipsUIManager.Instance.ShowAwardPageUI([.. Model.LevelReward]);
        Model.IsGetReward = true;
        EventManager.TriggerEvent(EventName.EVENT_REPUTATION_AWARD);
    }

    static void OnChangeName(sm_player_change_name msg)
    {
        var tip = msg.Result switch
        {
            CHANGE_NAME.SuccName => "成功",
            CHANGE_NAME.HadNamr => "名字冲突",
            CHANGE_NAME.ErrName => "名字包含敏感字",
            CHANGE_NAME.NoItem => "改名卡不足",
            _ => null,
        };
        if (tip != null) TipsUIManager.Instance.Show(tip);
        if (msg.Result != CHANGE_NAME.SuccName) return;
        Model.SetUserName(msg.NewName);
        UIManager.Instance.ClosePage(nameof(ChangeNameUI));
        EventManager.TriggerEvent(EventName.EVENT_CHANGE_NAME);
    }

    // ---- Others ----

    void OnOtherUser(sm_player_check_other_user msg)
    {
        var player = new PlayerCheckOtherUserVo();
        if (msg.UserData != null) player.FillData(msg.UserData);
        if (lookUps.GetValueOrDefault(player.Id) is { } callback) callback(player);
        else UIManager.Instance.OpenPage(nameof(OtherPlayerInfoUI), player);
    }

    // ---- Codes ----

    static void OnGiftCode(sm_serial_number msg)
    {
        switch (msg.Result)
        {
            case SERIAL.Succ: msg.Objects.ToItemInfos().ShowAsAward(); break;
            case SERIAL.Used: TipsUIManager.Instance.ShowWordsById("CDKEY_used"); break;
            case SERIAL.Overtime or SERIAL.CreatOvertime: TipsUIManager.Instance.ShowWordsById("CDKEY_overtime"); break;
            default: TipsUIManager.Instance.ShowWordsById("CDKEY_none"); break;
        }
    }

    static void OnPromotionCode(sm_serial_uniMirelo_get_reward msg)
    {
        int code = (int)msg.ErrorCode;
        if (msg.ErrorStr != "") TipsUIManager.Instance.Show(msg.ErrorStr);
        else if (msg.ErrorCode == Mirelo_Uni.StateCanUse) msg.Items.ToItemInfos().ShowAsAward();
        else if ((uint)code < promotionTips.Length && promotionTips[code] is { } tip) TipsUIManager.Instance.ShowWordsById("FLKEY_State_" + tip);
    }

    // ---- The end of the session ----

    /// <summary>The server has ended the session. The player learns why only where it is not his own doing.</summary>
    static void OnAbort(ABORT_REASON reason)
    {
        NetManager.Instance.Stop();
        GameStageManager.ChangeStage(EGameState.Login);
        // As after a logout: whoever signs in next must find nothing of this player.
        GameLogic.Instance.OnReset(LogicWeight.ACCOUNT);
        bool isExplained = reason is ABORT_REASON.ServerClose or ABORT_REASON.KickPlayer or ABORT_REASON.RepeatOnline;
        if (isExplained && !UIManager.Instance.isOpenPage(nameof(ReConnectUI))) UIManager.Instance.OpenPage(nameof(ReConnectUI), reason);
    }
}
