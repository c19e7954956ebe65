using System.Text.Json;

namespace Yunfan.Game;

/// <summary>
/// Leads the player in: the SDK's login, the account's check by the login server, the choice of a game server, the role, and the
/// first answers of the game. This part holds the account; the others hold the servers and the way into the game.
/// </summary>
public partial class LoginSystem : Proxy<LoginSystem>
{
    public enum E_ServerVerifyState { none = 0, waitingVerify = 1, verifyFail = 2, verifySuccess = 3 }

    const int TokenExpired = -3;
    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    TimerManager.Timer _timer;

    public LoginState State { get; private set; }
    public E_ServerVerifyState pServerVerifyState { get; private set; }
    /// <summary>The account's name on the game servers; empty until the login server has accepted it.</summary>
    public string UserName { get; private set; } = "";
    public UserAccMode Acc_mode { get; set; }
    public int CanPlay { get; private set; }

    /// <summary>The servers on which the verified account has a role.</summary>
    public IReadOnlyList<int> HasAccessServerList { get; private set; } = [];
    /// <summary>Seconds that a minor may still play.</summary>
    public long LimitAccTime { get; private set; }
    /// <summary>The role was made in this login.</summary>
    public bool pIsNewFish { get; private set; }
    /// <summary>The text that the login page's notice shows, and whether it asks to be opened by itself.</summary>
    public static string noticeData = "";
    public static bool noticeOpens;

    public override void OnInit()
    {
        ProtocolHandler.GetInstance().RegisterListener(this);
        listeners.On(EventName.EVENT_CHANGE_STAGE_PRE, OnChangeGameStagePre)
            .On(EventName.EVENT_CHANGE_ACCOUNT, OnChangeAccount)
            .On(EventName.EVENT_ADJUST_SDK_LOGIN_SUCCEED, OnSdkLoginSucceed);
        NetManager.Instance.openDelegate += OnNetConnectSucc;
        NetManager.Instance.closeDelegate += OnNetConnectClose;
        NetManager.Instance.errorDelegate += OnNetConnectError;
    }

    public override void OnReset()
    {
        (pIsNewFish, _bVirgin) = (false, true);
        // The city that a broken try has built is forgotten with the account's data.
        UIManager.Instance.GetUIPage<LoginNewUI>()?.ResetLoading();
    }

    void OnChangeGameStagePre(EGameState from, EGameState to)
    {
        if (to == EGameState.SelectServer) (State, GetServerStating) = (LoginState.Default, false);
    }

    void OnChangeAccount() => State = LoginState.Default;

    // ---- The SDK's login ----

    void OnSdkLoginSucceed(string loginInfo)
    {
        PlayerAuthData account;
        try { account = UrlConfig.isMirelo ? Publisher(loginInfo) : Channel(loginInfo); }
        catch (JsonException e)
        {
            // The text itself holds the access token: it stays out of the log.
            ZOLogger.LogError(E_ZOLogType.gameLogin, "数据解析异常：{0} ", e.Message);
            return;
        }
        if (account == null) return;
        ZOLogger.Log(E_ZOLogType.gameLogin, "OnSdkLoginSucceed, openid={0}", account.userID);
        UserDataModel.Instance.JsonData = account;
        CreateAuthConnect();
    }

    static PlayerAuthData Publisher(string text) =>
        JsonSerializer.Deserialize<MireloLoginJsonInfo>(text, json) is { } info ? new(info.user_openid, info.access_token, info.expires_a) : null;

    static PlayerAuthData Channel(string text)
    {
        var info = JsonSerializer.Deserialize<CommonLoginJsonInfo>(text, json);
        if (info is { code: 1, data: not null }) return new(info.data.user_id);
        TipsUIManager.Instance.Show($"登录异常，错误码： {info?.code}");
        return null;
    }

    // ---- The login server ----

    public void CreateAuthConnect()
    {
        if (State == LoginState.AuthServerConnect && NetManager.Instance.Opening != null)
        {
            TipsUIManager.Instance.Show("连接认证中，请稍等");
            return;
        }
        State = LoginState.AuthServerConnect;
        if (NetManager.Instance.IsHasConnect()) { OnNetConnectSucc(); return; }
        ZOLogger.Log(E_ZOLogType.gameLogin, "开始连接认证服");
        MLSDK.Instance.ApmStart(MLApmType.APM_LINK_GAME_AUTH_SERVICE);
        NetManager.Instance.StartConn(UrlConfig.authServerIp);
    }

    void OnNetConnectSucc()
    {
        if (State == LoginState.GameServerConnect)
        {
            ZOLogger.Log(E_ZOLogType.gameLogin, "游戏服连接成功");
            State = LoginState.GameServerConnectSucceed;
            Send(GAME.G_CMServerInfo, new cm_server_info());
        }
        else if (State == LoginState.AuthServerConnect)
        {
            ZOLogger.Log(E_ZOLogType.gameLogin, "认证服连接成功");
            State = LoginState.AuthServerConnectSucceed;
            MLSDK.Instance.ApmEndSuccess(new(MLApmType.APM_LINK_GAME_AUTH_SERVICE));
        }
        EventManager.TriggerEvent(EventName.EVENT_CREATE_CONNECT_SUCC);
    }

    public void SendVirifyLogin(string uid)
    {
        if (string.IsNullOrEmpty(uid))
        {
            TipsUIManager.Instance.Show("账号登录异常,请重新登录！");
            AccountSystem.Instance.Logout(false);
            return;
        }
        var account = UserDataModel.Instance.JsonData;
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMVirifyLogin, new cm_virify_login
        {
            Puid = uid, PlatId = UrlConfig.platID, Channal = GlobalConfig.channelName, LoginKey = GlobalConfig.version,
            Token = account?.access_token ?? "", TokenExp = account?.token_exp ?? 0, SuperPros = InsightSDKBind.GetToServerProperties(),
        }, GAME.G_SMVirifyLogin, true);
        pServerVerifyState = E_ServerVerifyState.waitingVerify;
    }

    [PacketHandler(GAME.G_SMVirifyLogin, typeof(sm_virify_login))]
    public void OnRecvVirifyLogin(sm_virify_login msg)
    {
        var model = LoginModel.Instance;
        (model.pSelectServerID, model.createVersion) = (0, msg.ServerVersion);
        AccountSystem.Instance.Accname = msg.Accname;
        HasAccessServerList = [];
        if (msg.CanPlay is 0 or 1) OnAccountAccepted(msg);
        else OnAccountRefused();
        if (msg.CanPlay == TokenExpired)
        {
            ZOLogger.Log(E_ZOLogType.gameLogin, "账号认证失败，Token失效");
            AccountSystem.Instance.Logout(false);
            TipsUIManager.Instance.Show("登录认证失效，请重新授权登录！");
            return;
        }
        (Acc_mode, CanPlay) = ((UserAccMode)msg.AccMode, msg.CanPlay);
        ZOLogger.Log(E_ZOLogType.gameLogin, "登陆平台返回，Acc_mode = {0}", Acc_mode);
    }

    void OnAccountRefused()
    {
        // Nobody may enter with the name of the account that was here before.
        (UserName, pServerVerifyState) = ("", E_ServerVerifyState.verifyFail);
        ZOLogger.Log(E_ZOLogType.gameLogin, "账号认证失败");
        TipsUIManager.Instance.Show("账号登录认证失败");
    }

    void OnAccountAccepted(sm_virify_login msg)
    {
        var model = LoginModel.Instance;
        (UserName, pServerVerifyState) = (msg.Accname, E_ServerVerifyState.verifySuccess);
        model.pSelectServerID = msg.LastLoginServer;
        model.UpdateServerUserData(msg.ServerIds);
        GlobalConfig.IsShutDownMaintain = false;        // whoever is let in finds the server list open again
        ZOLogger.Log(E_ZOLogType.gameLogin, "账号认证成功，求服务器列表");
        model.pMaxServerIDGetted = false;
        model.pWillSelectMaxServerID = msg.ServerIds.Count == 0 || msg.LastLoginServer < 1;
        HasAccessServerList = model.pUserDataServerIDList;
        MLSDK.Instance.ApmStart(MLApmType.APM_GAME_SERVICE_LIST);
        RequestServerList(-1, true);
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.GameAccountLoginSucc);
        EventManager.TriggerEvent(EventName.EVENT_VIRIFY_LOGIN_SUCC);
    }

    // ---- Identity and play time ----

    public void SendVirifyAuth(string cardName, string cardID) =>
        Send(GAME.G_CMVirifyAuthAcc, new cm_virify_auth_acc { CardName = cardName, IdCard = cardID });

    [PacketHandler(GAME.G_SMVirifyAuthAcc, typeof(sm_virify_auth_acc))]
    public void OnRecvVirifyAuthAcc(sm_virify_auth_acc msg)
    {
        (Acc_mode, CanPlay) = ((UserAccMode)msg.AccMode, msg.CanPlay);
        EventManager.TriggerEvent(EventName.EVENT_VIRIFY_AUTH_SUCC, msg.VirifyState, msg.Error);
        if (msg.ErrorCode == TokenExpired) MLSDK.Instance.ApmEndFail(new(MLApmType.APM_REAL_NAME_CERTIFICATION, $"{msg.ErrorCode}"));
    }

    [PacketHandler(GAME.G_SMPlayerShowExitTime, typeof(sm_player_limit_acc_time))]
    public void OnRecvLimitAccTime(sm_player_limit_acc_time msg)
    {
        LimitAccTime = msg.ExitTime * 60;
        _timer?.Stop();
        _timer = null;
        if (LimitAccTime <= 0) return;
        _timer = TimerManager.Instance.Every(1, CountDown);
    }

    void CountDown()
    {
        if (--LimitAccTime > 0) return;
        _timer?.Stop();
        _timer = null;
    }

    [PacketHandler(GAME.G_SMPlayerSyncMireloFlag, typeof(sm_player_sync_mirelo_flag))]
    public void OnRecvMireloFlag(sm_player_sync_mirelo_flag msg)
    {
        var (reports, ads, user) = (DebugPointMgr.Instance, TouTiaoSDK.Instance, UserDataModel.Instance);
        if (msg.ChargeValue > 0) reports.MireloStatistics(DebugPointMgr.E_StatisticsID.ML_Charge, msg.ChargeValue);
        if (msg.IsSendTimeLeave) Send(GAME.G_CMPlayerSyncTimeLeave, new cm_player_sync_time_leave());
        if ((msg.CreatRole || msg.CreatAcc) && user.JsonData == null) ZOLogger.LogError(E_ZOLogType.MireloStatistics, "Openid == null!!!!!!!!!");
        if (msg.CreatRole)
        {
            reports.MireloStatistics(DebugPointMgr.E_StatisticsID.ML_CreateRole, 0);
            ads.CreateGameRoleEvent($"{user.UID}");
        }
        if (!msg.CreatAcc || user.JsonData == null) return;
        ads.SetUserUniqueID(user.JsonData.userID);
        ads.RegisterEvent(TouTiaoSDK.Publisher, true);
        reports.MireloStatistics(DebugPointMgr.E_StatisticsID.ML_Register, 0);
    }

    /// <summary>No page binds an account to a platform. The answer is taken so that it is not logged as unknown.</summary>
    [PacketHandler(GAME.G_SMVirifyBindPlatAcc, typeof(sm_virify_bind_plat))]
    public void OnRecvVirifyBindPlatAc(sm_virify_bind_plat msg) { }

    [PacketHandler(GAME.G_SMNotifyText, typeof(sm_send_notify_text))]
    public void OnRecvNotifyText(sm_send_notify_text msg) => TipsUIManager.Instance.Show(msg.NotifyText);

    public void ExitGame() => App.Quit();
}
