using System.Numerics;

namespace Yunfan.Game;

public class ReConnectUIView : UIViewBase
{
    public Node ImageConn, failedPanel;
    public ButtonScaler Btn_Confirm, btnConfirm;
    public Label Text_Tip, failedContenct;
}

/// <summary>
/// Covers the game while its connection is broken. It tries again for half an hour, asks the server to take the player back once the
/// socket is open, and leads to the login when all is in vain or the server keeps silent. Opened with a reason, it says why the server has
/// ended the game, and gives way to the login page below. It never ends the program: others may play on its server.
/// </summary>
public class ReConnectUI : UIPageRelateView<ReConnectUIView>
{
    const int ConnectMax = 60, AttemptsOfSeries = 10, SilentTicksBorne = 10;
    const float RetryInterval = 3, SEND_RECONN_PROTOC_CD = 10;
    const float TurnSpeed = 200, m_partMoveCD = 9.5f, m_partAssembleTime = 0.5f;
    const string StartScene = "Start", RetryingText = "10000049", FailedText = "10000050";

    readonly List<Box> m_partList = [];
    readonly List<Vector2> m_partPosList = [];
    int m_total_time = 1;
    int m_reConnect_count = 3;
    int m_silentTicks;
    float _lastSendReconnProtocTime;
    TimerManager.Timer m_timer;
    float m_localTime;
    bool isAssemble;

    public override void OnShow(object[] args)
    {
        m_reConnect_count = ConnectMax;
        view.Btn_Confirm.Node.Active = false;
        view.failedPanel.Active = args.Length > 0;
        if (args.Length > 0) ShowReason((ABORT_REASON)args[0]);
        else StartRetrying();
    }

    void ShowReason(ABORT_REASON reason)
    {
        view.btnConfirm.onClick = () => UIManager.Instance.ClosePage(ID);
        view.failedContenct.Text = reason switch
        {
            ABORT_REASON.ServerClose => "服务器正在维护，请稍后再试",
            ABORT_REASON.KickPlayer => "您已被踢下线，请联系管理员！",
            ABORT_REASON.RepeatOnline => "您的账号在别处登录，您已被迫下线",
            ABORT_REASON.LimitAccountRangeout or ABORT_REASON.LimitAccountTimeout => "您正处于防沉迷状态，请尽快完善个人信息",
            _ => view.failedContenct.Text,
        };
    }

    void StartRetrying()
    {
        m_partList.Clear();
        m_partPosList.Clear();
        foreach (var part in view.ImageConn.Children)
        {
            m_partList.Add(part.Box);
            m_partPosList.Add(part.Box.AnchoredPosition);
        }
        NetManager.Instance.openDelegate -= TrySendReconnProtoc;
        NetManager.Instance.openDelegate += TrySendReconnProtoc;
        NetManager.Instance.Reconn();
        (_lastSendReconnProtocTime, m_silentTicks) = (0, 0);
        KillTimer();
        m_timer = TimerManager.Instance.Every(RetryInterval, OnTryReconnUpdate);
        view.Btn_Confirm.onClick = OnBtnClick;
        Listen(EventName.EVENT_PROTO_RECONNECT_RESULT, OnReconnectResult);
    }

    public override void OnDisposed()
    {
        KillTimer();
        NetManager.Instance.openDelegate -= TrySendReconnProtoc;
    }

    void KillTimer()
    {
        m_timer?.Stop();
        m_timer = null;
    }

    void OnTryReconnUpdate()
    {
        switch (NetManager.Instance.GetNetStatus())
        {
            case NetStatus.NETSTATUS_SOCKCONNECTING:
                CountSilence();
                break;
            case NetStatus.NETSTATUS_CONNECTED:
                CountSilence();
                TrySendReconnProtoc();
                break;
            case NetStatus.NETSTATUS_ERROR or NetStatus.NETSTATUS_CLOSED:
                TryAgain();
                break;
        }
    }

    /// <summary>
    /// Only failures end the attempts, so a server that lets the player wait for its answer would hold him for hours. He may go, or wait on.
    /// </summary>
    void CountSilence()
    {
        if (++m_silentTicks == SilentTicksBorne) view.Btn_Confirm.Node.Active = true;
    }

    /// <summary>Attempts come in series, which the player sees counted.</summary>
    void TryAgain()
    {
        if (m_total_time >= 2)
        {
            NetManager.Instance.Reconn();
            m_total_time--;
            view.Text_Tip.Text = WordConfig.GetText(RetryingText, ConnectMax - m_reConnect_count) + (m_total_time % 2 == 1 ? "..." : "");
        }
        else if (m_reConnect_count >= 2) (m_total_time, m_reConnect_count) = (AttemptsOfSeries, m_reConnect_count - 1);
        else OnConnFail();
    }

    void TrySendReconnProtoc()
    {
        var user = UserDataModel.Instance;
        if (user.UID < 1)
        {
            OnConnFail();
            return;
        }
        float now = TimeHelper.Instance.GetTime();
        if (_lastSendReconnProtocTime > 0 && now - _lastSendReconnProtocTime <= SEND_RECONN_PROTOC_CD) return;
        _lastSendReconnProtocTime = now;
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMLoginReconnection, new cm_reconnection_game
        {
            Pid = UrlConfig.platID, CharId = user.UID, Token = user.Token, SuperPros = InsightSDKBind.GetToServerProperties(),
            LastNumber = ProtocolHandler.GetInstance().LastNumber,
        }, onlyNow: true);
        // What the server sends first is no gain or loss to be shown.
        CityMapSystem.Instance.OnReconnResetTmpData();
        UserSystem.Instance.OnReconnResetTmpData();
    }

    void OnReconnectResult(sm_reconnection_game result)
    {
        KillTimer();
        if (result.ConnectResult == 0)
        {
            OnConnFail();
            return;
        }
        UIManager.Instance.ClosePage(ID);
        var global = GlobalModel.Instance;
        ZOLogger.Log(E_ZOLogType.network, "重连成功：原服务器启动时间：{0}, 现在的服务器启动时间: {1}", global.StartServerTime, result.GameStartTime);
        bool isRestarted = global.StartServerTime != result.GameStartTime;
        global.StartServerTime = result.GameStartTime;
        // A server that was restarted knows nothing of the battle or board that the player is in.
        var stage = GameStageManager.GameState;
        if (isRestarted && stage is not (EGameState.MatchThree or EGameState.Chapter)) return;
        if (isRestarted) GameStageManager.ChangeStage(EGameState.MainCity);
        if (isRestarted && stage == EGameState.MatchThree) TipsUIManager.Instance.Show("服务器已重新启动，刚才的战斗已经结束");
        GuideConfig.Instance.OnReset();
    }

    void OnConnFail()
    {
        KillTimer();
        view.Text_Tip.Text = WordConfig.GetText(FailedText);
        view.Btn_Confirm.Node.Active = true;
        NetManager.Instance.Stop();
    }

    void OnBtnClick()
    {
        UIManager.Instance.ClosePage(ID);
        if (Scene.Active != StartScene) AccountSystem.Instance.ClearData(isInGame: true);
    }

    /// <summary>The icon turns; now and then its parts gather in the middle and spring back.</summary>
    public override void OnFrame()
    {
        base.OnFrame();
        if (m_partList.Count == 0) return;
        view.ImageConn.LocalRotation -= TurnSpeed * Clock.Delta;
        m_localTime += Clock.Delta;
        if (m_localTime < (isAssemble ? m_partAssembleTime : m_partMoveCD)) return;
        isAssemble = !isAssemble;
        m_localTime = 0;
        for (int i = 0; i < m_partList.Count; i++)
        {
            var part = m_partList[i];
            if (isAssemble) part.SlideTo(i % 2 == 0 ? Vector2.Zero : part.AnchoredPosition / 2, m_partAssembleTime, Ease.OutQuart);
            else part.SlideTo(m_partPosList[i], m_partAssembleTime, Ease.OutExpo);
        }
    }
}
