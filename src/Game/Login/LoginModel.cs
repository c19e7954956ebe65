namespace Yunfan.Game;

/// <summary>What is known of the servers, and how far the player is on the way into the game.</summary>
public class LoginModel : Proxy<LoginModel>
{
    public enum E_LoginGameState { logout = 0, login = 1, enterGame = 2 }

    readonly Dictionary<int, UrlVo> _urlVoDic = [];
    readonly Dictionary<int, LoginServerUserDataVo> _userDataDic = [];
    readonly Dictionary<int, List<int>> _tabServerIndexDic = [];
    readonly HashSet<int> recommended = [];

    // ---- Servers: they outlive a logout ----

    public int pSelectServerID { get; set; }
    public int maxServerID { get; private set; }
    public int maxPageNum { get; private set; }
    /// <summary>The version that the login server asks for; it goes with every request for the list.</summary>
    public string createVersion { get; set; } = "";
    /// <summary>A list has come since the account was last verified.</summary>
    public bool pMaxServerIDGetted { get; set; }
    /// <summary>The next list chooses the server: the account has been nowhere yet.</summary>
    public bool pWillSelectMaxServerID { get; set; }

    /// <summary>The account's servers, the highest role first.</summary>
    public List<LoginServerUserDataVo> pUserDataList { get; private set; } = [];
    /// <summary>Their ids in the order of the login server.</summary>
    public List<int> pUserDataServerIDList { get; private set; } = [];
    public List<UrlVo> pRecommandServerList { get; private set; } = [];

    public UrlVo GetUrlVo(int serverID) => _urlVoDic.GetValueOrDefault(serverID);
    public UrlVo GetSelectUrlVo() => GetUrlVo(pSelectServerID);
    public LoginServerUserDataVo GetUserDataVo(int serverID) => _userDataDic.GetValueOrDefault(serverID);
    public bool IsUrlDataEmpty() => _urlVoDic.Count == 0;
    public bool IsServerUserDataEmpty() => _userDataDic.Count == 0;
    public List<UrlVo> GetAllServerDataList() => [.. _urlVoDic.Values.OrderBy(server => server.ServerID)];
    public string[] GetAllServerNameList() => [.. GetAllServerDataList().Select(server => server.Name)];
    public bool IsSuggest(int serverID) => recommended.Contains(serverID);

    /// <summary>The known servers of a page of the list; null when the page has not come.</summary>
    public List<int> GetPageServerList(int startServerIndex) =>
        _tabServerIndexDic.TryGetValue(startServerIndex, out var ids) ? ids.FindAll(_urlVoDic.ContainsKey) : null;

    /// <summary>Into how many tabs the list is cut.</summary>
    public int GetServerSplitTabCount()
    {
        int split = LoginConfig.Instance.pBasicConfigVo.pSpliteNum;
        return (maxPageNum + split - 1) / split;
    }

    public void UpdateServerUserData(IEnumerable<server_user_data> data)
    {
        _userDataDic.Clear();
        pUserDataServerIDList = [];
        foreach (var own in data)
            if (_userDataDic.TryAdd(own.ServerId, new(own))) pUserDataServerIDList.Add(own.ServerId);
            else ZOLogger.LogError(E_ZOLogType.gameLogin, "收到的有账号的服务器列表 serverID 【{0}】重复", own.ServerId);
        pUserDataList = [.. _userDataDic.Values.OrderByDescending(d => d.pLevel).ThenBy(d => d.pServerID)];
    }

    public void UpdateUrlVo(UrlVo server)
    {
        if (server != null) _urlVoDic[server.ServerID] = server;
    }

    /// <summary>Takes in a page of the list. False when it names no server at all.</summary>
    public bool UpdateServerList(UrlVoList list)
    {
        (maxServerID, maxPageNum, pMaxServerIDGetted) = (list.MaxServerId, list.MaxPageNum, true);
        if (list.MaxServerId == 0 || (list.ServerList ?? list.MeServerList ?? list.RecommendServerList) == null) return false;
        foreach (var server in (list.ServerList ?? []).Concat(list.MeServerList ?? [])) UpdateUrlVo(server);
        if (list.PageIndex >= 0) _tabServerIndexDic[list.PageIndex] = [.. (list.ServerList ?? []).Select(s => s.ServerID)];
        if (list.RecommendServerList is { Length: > 0 } best)
        {
            recommended.Clear();
            pRecommandServerList = [.. best];
            foreach (var server in best)
            {
                UpdateUrlVo(server);
                if (!recommended.Add(server.ServerID))
                    ZOLogger.LogError(E_ZOLogType.gameLogin, "收到的推荐服务器列表 serverID 【{0}】重复", server.ServerID);
            }
        }
        if (pWillSelectMaxServerID)
        {
            pWillSelectMaxServerID = false;
            int preferred = PrefsManager.Instance.GetInt(PrefsType.PreferServerID);
            pSelectServerID = preferred > 0 && GetUrlVo(preferred) != null ? preferred : list.MaxServerId;
        }
        return true;
    }

    // ---- On the way into the game ----

    public E_LoginGameState pLoginGameState { get; private set; }
    /// <summary>A role was made while this program runs.</summary>
    public bool pCreateRole { get; set; }
    public bool pPlayerOnlineFinish { get; private set; }
    public bool pCityMapDataFinish { get; private set; }
    public bool pSeaDataFinish { get; private set; }

    public void SetLoginGameState(E_LoginGameState state)
    {
        if (state == pLoginGameState) return;
        pLoginGameState = state;
        EventManager.TriggerEvent(EventName.EVENT_LOGIN_GAME_STATE_CHANGE);
        if (state == E_LoginGameState.enterGame && pCreateRole) DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.EnterGameCity);
    }

    public void RecvPlayerOnlineFinish() => pPlayerOnlineFinish = true;
    public void RecvCityMapDataFinish() => pCityMapDataFinish = true;
    public void RecvSeaDataFinish() => pSeaDataFinish = true;
    public void ResetOnlineData() => pPlayerOnlineFinish = pCityMapDataFinish = pSeaDataFinish = false;

    public override void OnReset()
    {
        ResetOnlineData();
        ForgetPhoneCode();
    }

    // ---- The login by phone: its waits outlast the page ----

    /// <summary>When a code was asked for that has not been sent yet; -1 for never.</summary>
    public float pLastClickGetCodeTime { get; set; } = -1;

    /// <summary>When the last code was sent; -1 for never.</summary>
    public float pLastSendGetCodeTime { get; private set; } = -1;

    public override void OnInit() => listeners
        .On(EventName.EVENT_ADJUST_SDK_PHONE_GET_CODE_DONE, OnPhoneGetCodeDone)
        .On(EventName.EVENT_ADJUST_SDK_LOGIN_SUCCEED, OnLoginSucceed)
        .On(EventName.EVENT_ADJUST_SDK_LOGIN_FAIL, OnLoginFail);

    void ForgetPhoneCode() => pLastClickGetCodeTime = pLastSendGetCodeTime = -1;

    void OnPhoneGetCodeDone(string info)
    {
        ForgetPhoneCode();
        if (int.TryParse(info, out int result) && result == 1) pLastSendGetCodeTime = TimeHelper.Instance.GetTime();
    }

    static void OnLoginSucceed(string info) => UIManager.Instance.ClosePage(nameof(LoginPlatformUI));

    static void OnLoginFail(string info)
    {
        if (UIManager.Instance.isOpenPage(nameof(LoginNewUI))) UIManager.Instance.OpenPage(nameof(LoginPlatformUI));
    }
}
