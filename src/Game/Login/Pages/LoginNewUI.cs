using System.Collections;

namespace Yunfan.Game;

public class LoginNewUIView : UIViewBase
{
    public ButtonScaler Button_Login, btn_notice, btn_SelectServer, btn_Privacy, btn_userPolicy, btn_selectBar, btnChangeAccount;
    public Node LoginPanel, SelectImg, bottom_Area;
    public Label ServerName, LoginTip, Text_Progress, Version;
    public Image imgServerState;
    public TextInput Input_Puid;
    public ProgressBarAnimation ProgressBarAnimation;
}

/// <summary>The first page: agreement, server, and the button that starts the game. It stays as the loading page until the city stands.</summary>
public partial class LoginNewUI : UIPageRelateView<LoginNewUIView>
{
    const float _requestServerListCD = 1;
    const string Agreed = "selectImg";

    bool isOpenNotice = true;
    /// <summary>The account was verified while this page is open.</summary>
    bool _bVirifyConnect;
    double lastListRequest = -_requestServerListCD;

    static LoginSystem System => LoginSystem.Instance;
    static LoginModel Model => LoginModel.Instance;

    public override void OnInit()
    {
        base.OnInit();
        Listen(EventName.EVENT_CREATE_CONNECT_SUCC, OnConn);
        Listen(EventName.EVENT_VIRIFY_LOGIN_SUCC, OnVirifyLogin);
        Listen(EventName.EVENT_UPDATE_SERVER_LIST, ShowServer);
        Listen(EventName.EVENT_REFRESH_SELECT_SERVER, ShowServer);
        Listen(EventName.EVENT_LOGIN_NEW_UI_CHANGE_ACC_NAME, name => view.Input_Puid.Text = name);
        Listen(EventName.EVENT_GM_DEBUG_UPDATE, ShowAccountInput);
        Listen(EventName.EVENT_CHANGE_SERVER, OnChangeServer);
        Listen(EventName.EVENT_ENTER_GAME_SUCC, OnEnterGameSucc);
        Listen(EventName.EVENT_LOGIN_LOAD_HOME_SCENE, LoadHomeScene);
        Listen(EventName.EVENT_OPEN_CREATE_NAME_UI, OnCreateRoleNameUIOpen);
        NetManager.Instance.closeDelegate += ShowLogin;
        NetManager.Instance.openDelegate += OnOpenConnect;
    }

    public override void OnClose()
    {
        NetManager.Instance.closeDelegate -= ShowLogin;
        NetManager.Instance.openDelegate -= OnOpenConnect;
    }

    public override void OnShow(object[] args)
    {
        UIManager.Instance.StartRoutine(GetNotice());
        view.Button_Login.onClick = OnLoginClick;
        view.btn_SelectServer.onClick = OnSelectServerClick;
        view.btn_selectBar.onClick = OnAgreePolicy;
        view.btn_notice.onClick = static () => UIManager.Instance.OpenPage(nameof(LoginNoticeUI));
        view.btn_Privacy.onClick = static () => UIManager.Instance.OpenPage(nameof(PrivacyPolicyUI));
        view.btn_userPolicy.onClick = static () => UIManager.Instance.OpenPage(nameof(UserPolicyUI));
        view.btnChangeAccount.onClick = OnChangeAccountClick;
        view.Input_Puid.EndEdit = OnInputPuid;
        ShowAccountInput();
        view.Version.Text = $"app:v{GlobalConfig.version}\nres:v{GlobalConfig.ResVersion}\nc:{GlobalConfig.channelType}";
        view.SelectImg.Active = Store.GetInt(Agreed) != 0;
        ResetLoading();
        ShowLogin();
        ShowServer();
        MLSDK.Instance.Init();
        MLSDK.Instance.CheckLogin();
    }

    public override void OnFocus()
    {
        base.OnFocus();
        ShowServer();
    }

    void ShowLogin() => ShowLoading(false);

    void ShowLoading(bool loading)
    {
        view.LoginPanel.Active = view.bottom_Area.Active = view.btn_notice.Node.Active = view.btnChangeAccount.Node.Active = !loading;
        view.ProgressBarAnimation.Node.Active = loading;
        view.LoginTip.Text = loading ? "正在加载..." : "";
    }

    // ---- Account and connection ----

    /// <summary>Only a tester names an account himself.</summary>
    void ShowAccountInput() => view.Input_Puid.Node.Active = GMTools.Instance.pGMDebug;

    void OnInputPuid(string name)
    {
        if (name == "" || name == System.UserName) return;
        AccountSystem.Instance.ClearData(isInGame: false);
        UserDataModel.Instance.JsonData = new(name);
        System.CreateAuthConnect();
    }

    void OnConn()
    {
        if (System.State == LoginState.AuthServerConnectSucceed)
        {
            if (UserDataModel.Instance.JsonData is not { } account) return;
            ZOLogger.Log(E_ZOLogType.gameLogin, "请求登录验证服： openid={0}", account.userID);
            System.SendVirifyLogin(account.userID);
        }
        else if (System.State == LoginState.GameServerConnectSucceed)
        {
            System.SendUserLogin(Model.pSelectServerID);
            ShowLoading(true);
        }
    }

    void OnOpenConnect()
    {
        if (System.State == LoginState.Error)
            MsgBoxUI.ShowConfirmation("提示", "当前所连游戏服暂未开启，是否继续尝试连接？", "是", "否",
                () => System.ConnectGameServerFail(true), () => System.ConnectGameServerFail(false));
    }

    void OnVirifyLogin()
    {
        _bVirifyConnect = true;
        OpenNotice();
        ShowServer();
    }

    IEnumerator GetNotice()
    {
        yield return System.DOGetNotice();
        if (UIManager.Instance.GetUIPage<LoginNewUI>() == this && view.LoginPanel.Active) OpenNotice();
    }

    /// <summary>Once for each login page, when both the notice and the account's check have arrived.</summary>
    void OpenNotice()
    {
        if (!_bVirifyConnect || !LoginSystem.noticeOpens || !isOpenNotice) return;
        isOpenNotice = false;
        UIManager.Instance.OpenPage(nameof(LoginNoticeUI));
    }

    // ---- Server and agreement ----

    void OnChangeServer(UrlVo server) => ShowServer();

    void ShowServer()
    {
        var server = Model.GetSelectUrlVo();
        view.ServerName.Text = server?.Name ?? "";
        if (server != null) view.imgServerState.Sprite = StateIcon(server);
    }

    public static Sprite StateIcon(UrlVo server) =>
        SpriteManager.GetSelectServerIcon(server is not { IsStart: true } ? "icon_state_ban" : server.ServerState < 1
            ? "icon_state_normal" : "icon_state_hot");

    void OnAgreePolicy()
    {
        view.SelectImg.Active = !view.SelectImg.Active;
        Store.Set(Agreed, view.SelectImg.Active ? 1 : 0);
    }

    void OnChangeAccountClick()
    {
        if (UserDataModel.Instance.JsonData == null) MLSDK.Instance.CheckLogin();
        else UIManager.Instance.OpenPage(nameof(ChangeAccountUI));
    }

    void OnSelectServerClick()
    {
        if (GlobalConfig.IsShutDownMaintain) return;
        if (Model.pMaxServerIDGetted && !Model.IsUrlDataEmpty()) UIManager.Instance.OpenPage(nameof(SelectServerUI));
        else if (System.pServerVerifyState == LoginSystem.E_ServerVerifyState.waitingVerify) TipsUIManager.Instance.Show("连接认证中，请稍等");
        else if (System.pServerVerifyState == LoginSystem.E_ServerVerifyState.verifySuccess)
        {
            if (Clock.Now - lastListRequest < _requestServerListCD) return;
            lastListRequest = Clock.Now;
            TipsUIManager.Instance.Show("服务器获取中，请稍等");
            System.RequestServerList(-1, true);
        }
        else if (System.State != LoginState.AuthServerConnectSucceed) MLSDK.Instance.CheckLogin();
        else TipsUIManager.Instance.Show("账号登录认证失败，重新登录");
    }

    // ---- Starting ----

    void OnLoginClick()
    {
        bool verified = System.pServerVerifyState == LoginSystem.E_ServerVerifyState.verifySuccess;
        if (verified && System.Acc_mode is UserAccMode.Nomal or UserAccMode.Tourist) UIManager.Instance.OpenPage(nameof(IdentificationUI));
        else if (!verified || !_bVirifyConnect || UserDataModel.Instance.JsonData == null) MLSDK.Instance.CheckLogin();
        else if (!view.SelectImg.Active) TipsUIManager.Instance.Show("请先勾选用户协议");
        else if (Model.GetSelectUrlVo() is { } server) LoginServer(server);
        else
        {
            TipsUIManager.Instance.Show("未选择服务器");
            System.RequestServerList(-1, true);
        }
    }

    void LoginServer(UrlVo server)
    {
        if (System.State == LoginState.GameServerConnectSucceed) return;
        GameStageManager.ChangeStage(EGameState.SelectServer);
        if (!server.IsStart) TipsUIManager.Instance.Show(WordConfig.GetText("LoginNewUIServerIsStartFalse"));
        else if (System.GetServerStating) TipsUIManager.Instance.Show(WordConfig.GetText("10000068"));
        else
        {
            // A try that broke off may have built the city of another server or account.
            ResetLoading();
            view.ProgressBarAnimation.SetPercentage(0, 0, 0);
            System.CreateGameConnect(server.ServerID);
        }
    }
}
