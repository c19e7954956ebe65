namespace Yunfan.Game;

/// <summary>
/// The signed-in player: who he is and what the server last said of him. <see cref="UserSystem"/> writes it, everybody reads it.
/// The other parts hold money, levels, and what the city and its heroes give him.
/// </summary>
public partial class UserDataModel : Singleton_Object<UserDataModel>
{
    public PlayerOnlineVo playerOnlineVo { get; private set; } = new();

    /// <summary>Forgets the player. The publisher's login stays: with it he chooses another server.</summary>
    public void Clear()
    {
        (playerOnlineVo, ServerBaseData, serverHighData, watchOtherPlayerInfoVo) = (new(), new(), new(), null);
        UID = 0;
        userName = "";
        Token = "";
        personMaxLevel = 0;
        OldMeiYuan = 0;
        isOpenCityUpLevelPage = is_open_mirelo_uniState = false;
        oldLevel = 0;
        LevelReward.Clear();
        roleDetailsList.Clear();
        hangUpItemList.Clear();
        InitHangUpItems();
    }

    // ---- Identity ----

    public long UID { get; set; }
    public string userName { get; private set; } = "";

    /// <summary>Proves who the player is when the client comes back on a new connection.</summary>
    public string Token { get; set; } = "";

    /// <summary>The SDK's login; null while nobody is signed in.</summary>
    public PlayerAuthData JsonData;
    public string CurServerName = "";

    public void SetUserName(string name)
    {
        userName = name;
        EventManager.TriggerEvent(EventName.EVENT_CHANGE_USER_NAME);
    }

    // ---- Server data ----

    public int Sex { get => playerOnlineVo.sex; set => playerOnlineVo.sex = value; }
    public bool IsGetReward { get => playerOnlineVo.is_GetReward; set => playerOnlineVo.is_GetReward = value; }
    public bool isWeekVip { get => playerOnlineVo.is_week_vip; set => playerOnlineVo.is_week_vip = value; }
    public bool isMonthVip { get => playerOnlineVo.is_month_vip; set => playerOnlineVo.is_month_vip = value; }
    public bool isPowerVip { get => playerOnlineVo.is_power_vip; set => playerOnlineVo.is_power_vip = value; }
    public int CitySise { get => playerOnlineVo.city_scale; set => playerOnlineVo.city_scale = value; }
    public int ServerId { get => playerOnlineVo.serverId; set => playerOnlineVo.serverId = value; }
    public long CreateTime { get => playerOnlineVo.createTime; set => playerOnlineVo.createTime = value; }
    public long StartServerTime { get => playerOnlineVo.startServerTime; set => playerOnlineVo.startServerTime = value; }
    public int open_start_day => playerOnlineVo.open_start_day;
    public int GetPlayerCreateDayNum() => playerOnlineVo.createRoleDayNum;
    public int GetPlayerLoginDaysNum() => playerOnlineVo.loginDays;

    public void SetPlayerOnlineData(sm_player_online_syn_data data) => playerOnlineVo.FillData(data);
    public void SetPlayerFightData(sm_player_fight_power data) => playerOnlineVo.UpdateFight(data);
    public long GetFightByType(FIGHT type) => playerOnlineVo.fights.GetValueOrDefault(type);

    /// <summary>The highest level that any hero of the player ever had.</summary>
    public int personMaxLevel;
    /// <summary>What the last daily reward brought.</summary>
    public readonly List<ItemInfo> LevelReward = [];
    /// <summary>The player whose city is being visited.</summary>
    public PlayerCheckOtherUserVo watchOtherPlayerInfoVo;
    /// <summary>The publisher's page for promotion codes may be offered.</summary>
    public bool is_open_mirelo_uniState;
}
