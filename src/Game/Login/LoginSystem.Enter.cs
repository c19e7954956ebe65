using System.Collections;

namespace Yunfan.Game;

// The game server: connection, role, and the answers that open the game.
public partial class LoginSystem
{
    const string Tip = "提示", Yes = "是", No = "否", Ok = "确定";

    /// <summary>What a guest reads when nobody runs the game that he wants to join.</summary>
    public static string NoHost => $"端口{UrlConfig.LocalPort}上没有游戏服务器。请先启动它，再点“确定”。";

    bool _bVirgin = true;

    public void CreateGameConnect(int serverID)
    {
        if (LoginModel.Instance.GetUrlVo(serverID) is not { } server)
        {
            NetManager.Instance.Stop();
            return;
        }
        string url = UrlConfig.isWssLogin ? $"wss://{server.HostName}/{server.ServerID}/" : $"ws://{server.HostName}:{server.Port}";
        State = LoginState.GameServerConnect;
        if (NetManager.Instance.Opening?.Url == url) return;
        NetManager.Instance.Stop();
        ZOLogger.Log(E_ZOLogType.gameLogin, "开始连接游戏服");
        NetManager.Instance.StartConn(url);
    }

    [PacketHandler(GAME.G_SMServerInfo, typeof(sm_server_info))]
    public void OnRecvServerInfo(sm_server_info msg) => GlobalModel.Instance.SetGameServerStartTime(msg.ServerStartTime);

    public void SendUserLogin(int serverID)
    {
        if (UserName == "")
        {
            TipsUIManager.Instance.Show("账号认证失败！");
            return;
        }
        AccountSystem.Instance.SeverId = serverID;
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMUserLogin, new cm_user_login
        {
            Puid = UserName, Pid = UrlConfig.platID, Sid = serverID, Channal = GlobalConfig.channelName,
            SuperPros = InsightSDKBind.GetToServerProperties(),
        });
    }

    // ---- The role ----

    public void SendGetName() => Send(GAME.G_CMUserGetFreeName, new cm_get_name());

    public void SendCreateUser(string sName, int sex) =>
        Send(GAME.G_CMCreatUser, new cm_creat_use { Name = sName, Sex = sex });

    /// <summary>A free name: the first one says that there is no role yet, and opens the way to it.</summary>
    [PacketHandler(GAME.G_SMUserGetFreeName, typeof(sm_get_name))]
    public void OnRecvUserGetFreeName(sm_get_name msg)
    {
        var name = StrParser.FilterChar(msg.Name);
        ZOLogger.Log(E_ZOLogType.gameLogin, "GSmuserGetFreeName,getNameData = {0}", name);
        if (!_bVirgin)
        {
            EventManager.TriggerEvent(EventName.EVENT_GET_FREE_NAME, name);
            return;
        }
        (_bVirgin, pIsNewFish) = (false, true);
        UIManager.Instance.OpenPage(nameof(CreateRoleUI), name);
    }

    [PacketHandler(GAME.G_SMCreatUser, typeof(sm_creat_use))]
    public void OnRecvCreatUser(sm_creat_use msg)
    {
        EventManager.TriggerEvent(EventName.EVENT_USER_CREATE, msg.Error);
        if (msg.Error != 0 && msg.NewName != "") EventManager.TriggerEvent(EventName.EVENT_GET_FREE_NAME, msg.NewName);
        if (msg.Error switch { 0 => "成功", 1 => "名字包含敏感字", 2 => "名字冲突", _ => null } is { } tip) TipsUIManager.Instance.Show(tip);
    }

    // ---- The game opens ----

    [PacketHandler(GAME.G_SMEnterGameSucc, typeof(sm_enter_game))]
    public void OnRecvEnterGame(sm_enter_game msg)
    {
        var model = LoginModel.Instance;
        model.ResetOnlineData();
        LogModel.Instance.RecordGameLoadTime(LogModel.E_GameLoadTimeStage.enterGameSucc);
        ZOLogger.Log(E_ZOLogType.gameLogin, "进入游戏成功");
        model.SetLoginGameState(LoginModel.E_LoginGameState.login);
        GlobalModel.Instance.Initialize();
        var user = UserDataModel.Instance;
        (user.UID, user.Token) = (msg.CharId, msg.Token);
        user.SetUserName(msg.Name);
        GlobalModel.Instance.StartServerTime = msg.GameStartTime;
        SeaModel.Instance.hangUp_Played = MainUI.WasAwayForLong;
        if (model.pCreateRole)
        {
            PrefsManager.Instance.SaveInt(PrefsType.LastInGameTime, (int)TimeHelper.GetTimeStampDouble(), "", true);
            DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.CreateRoleSucc);
        }
        EventManager.TriggerEvent(EventName.EVENT_ENTER_GAME_SUCC);
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.EnterGameServer);
    }

    [PacketHandler(GAME.G_SMPlayerOnlineFinish, typeof(sm_game_online_finish))]
    public void OnRecvPlayerOnlineFinish(sm_game_online_finish msg)
    {
        LoginModel.Instance.RecvPlayerOnlineFinish();
        EventManager.TriggerEvent(EventName.EVENT_PLAYER_ONLINE_FINISH);
    }

    [PacketHandler(GAME.G_SMLoginReconnection, typeof(sm_reconnection_game))]
    public void OnRecvLoginReconnection(sm_reconnection_game msg)
    {
        EventManager.TriggerEvent(EventName.EVENT_PROTO_RECONNECT_RESULT, msg);
        if (msg.ConnectResult != 0) ProtocolHandler.GetInstance().SendSwallowed(msg.Taken);
    }

    public void StartEnterGame() => State = LoginState.LoadRes;

    // ---- What can go wrong ----

    void OnNetConnectError()
    {
        if (GameStageManager.CheckStage(EGameState.Login)) UIManager.Instance.StartRoutine(DOCheckServerState());
        else if (GameStageManager.CheckStage(EGameState.SelectServer)) AskAgain();
    }

    void OnNetConnectClose()
    {
        if (!GameStageManager.CheckStage(EGameState.Login) && !GameStageManager.CheckStage(EGameState.SelectServer))
        {
            if (!UIManager.Instance.isOpenPage(nameof(ReConnectUI))) UIManager.Instance.OpenPage(nameof(ReConnectUI));
        }
        else if (State is LoginState.GameServerConnect or LoginState.GameServerConnectSucceed or LoginState.LoadRes) AskAgain();
        GameAndroidSDK.Instance.QueryUpdate();
    }

    void AskAgain()
    {
        // Nobody enters the city without a server, though all of it may have come before the connection broke.
        State = LoginState.Error;
        MsgBoxUI.ShowConfirmation(Tip, "服务器维护中，请稍后尝试", Yes, No, () => ConnectGameServerFail(true), () => ConnectGameServerFail(false));
    }

    public void ConnectGameServerFail(bool isAfreshConnect)
    {
        if (isAfreshConnect)
        {
            UIManager.Instance.StartRoutine(DOGetServerState());
            return;
        }
        State = LoginState.Error;
        // Without a server the opening leads nowhere. It begins anew with the next try.
        UIManager.Instance.CloseStageUIs();
        AccountSystem.Instance.ClearData(isInGame: false);
    }

    /// <summary>The login server does not answer: is it the network, or are the servers down for maintenance?</summary>
    IEnumerator DOCheckServerState()
    {
        var request = new WebText(UrlConfig.statusUrl);
        yield return request;
        GlobalConfig.IsShutDownMaintain = request.Error == null && request.Text.Trim() == "1";
        if (request.Error == null && !GlobalConfig.IsShutDownMaintain)
            MLSDK.Instance.ApmEndFail(new(MLApmType.APM_LINK_GAME_AUTH_SERVICE, "连接失败"));
        if (!GameStageManager.CheckStage(EGameState.Login)) yield break;      // he is on his way into the game, which needs that server no more
        if (GlobalConfig.IsShutDownMaintain) MsgBoxUI.ShowTooltip(Tip, "服务器停机维护中", Ok);
        // Whoever runs the game has closed it, and may start it again.
        else if (UrlConfig.IsGuest) MsgBoxUI.ShowTooltip(Tip, NoHost, Ok, static () => UIManager.Instance.OpenPage(nameof(LoginNewUI)));
        else MsgBoxUI.ShowTooltip(Tip, "当前网络不可用，请检查网络", Ok, ExitGame);
    }
}
