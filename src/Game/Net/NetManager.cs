namespace Yunfan.Game;

/// <summary>
/// The client's one connection: first to the login server, then to the chosen game server. It only reports a broken
/// connection; trying again is the business of the login flow and of <see cref="ReConnectUI"/>, which it opens in the game.
/// </summary>
public class NetManager : Manager<NetManager>
{
    public delegate void OnOpenDelegate();
    public delegate void OnCloseDelegate();
    public delegate void OnErrorDelegate();
    public delegate void OnRecvDelegate(byte[] bytes);

    /// <summary>How often it looks whether the server is still there. In tests never: a machine may stand still for a while.</summary>
    internal static TimeSpan PingInterval = TimeSpan.FromSeconds(5);

    public OnOpenDelegate openDelegate;
    /// <summary>The connection has failed, or was closed by the server.</summary>
    public OnCloseDelegate closeDelegate;
    public OnErrorDelegate errorDelegate;
    public OnRecvDelegate recvDelegate;

    /// <summary>Nothing sent so far will be answered any more, whoever ended the connection.</summary>
    internal event Action AnswersLost;

    readonly HashSet<long> _closeSocketUUID = [];
    GameSocket m_webSocket;
    string m_url;
    bool m_bQuit;
    NetStatus m_netWorkStatus;

    public NetManager() => Singletons.Made(Drop);

    internal GameSocket Socket => m_webSocket;
    /// <summary>
    /// The connection that is being opened, or null. Begun anew by every click, one to a slow server would never stand, and nobody would hear
    /// of a silent one.
    /// </summary>
    internal GameSocket Opening => m_webSocket is { IsOpen: false, HasEnded: false } ? m_webSocket : null;
    public bool IsHasConnect() => m_webSocket is { IsOpen: true };
    public NetStatus GetNetStatus() => m_netWorkStatus;
    public long GetWebSocketUUID() => m_webSocket?.pUUID ?? 0;
    public int GetWebSocketLatency() => m_webSocket?.Latency ?? -1;
    internal void SetWebSocketLatency(int milliseconds) => m_webSocket?.Latency = milliseconds;

    public void StartConn(string url)
    {
        ZOLogger.Log(E_ZOLogType.network, "<{0}> start connect server:{1}", GetWebSocketUUID(), url);
        m_url = url;
        Connect();
    }

    /// <summary>Opens a new connection to the last address.</summary>
    public void Reconn()
    {
        ZOLogger.Log(E_ZOLogType.network, "<{0}> NetManager Try Reconn!!!", GetWebSocketUUID());
        Connect();
    }

    public void Stop()
    {
        m_bQuit = true;
        if (m_webSocket == null) return;
        ZOLogger.Log(E_ZOLogType.network, "<{0}> Stop connect server:{1}", GetWebSocketUUID(), m_url);
        Drop();
        AnswersLost?.Invoke();
    }

    public void SendBuf(byte[] bytes)
    {
        if (IsHasConnect())
        {
            m_webSocket.Send(bytes);
            return;
        }
        ZOLogger.LogWarning(E_ZOLogType.network, "<{0}> not connected, {1} bytes dropped", GetWebSocketUUID(), bytes.Length);
        AnswersLost?.Invoke();
    }

    void Connect()
    {
        if (IsHasConnect()) return;
        Drop();
        m_bQuit = false;
        m_webSocket = new(m_url);
        m_webSocket.Opened += OnOpen;
        m_webSocket.Received += OnReceive;
        m_webSocket.Closed += OnClose;
        m_webSocket.Failed += OnError;
        SetNetStatus(NetStatus.NETSTATUS_SOCKCONNECTING);
        m_webSocket.Open(PingInterval);
    }

    /// <summary>Forgets the current socket. Its end, which is still to come, is then an expected one.</summary>
    void Drop()
    {
        if (m_webSocket is { HasEnded: false })
        {
            _closeSocketUUID.Add(m_webSocket.pUUID);
            m_webSocket.Close();
        }
        m_webSocket = null;
    }

    void OnOpen(GameSocket socket)
    {
        if (socket != m_webSocket) return;
        ZOLogger.Log(E_ZOLogType.network, "<{0}> server connect success ,url= {1}", GetWebSocketUUID(), m_url);
        openDelegate?.Invoke();
        if (socket == m_webSocket) SetNetStatus(NetStatus.NETSTATUS_CONNECTED);
    }

    void OnReceive(GameSocket socket, byte[] bytes)
    {
        if (socket == m_webSocket) recvDelegate?.Invoke(bytes);
    }

    void OnClose(GameSocket socket, string message)
    {
        if (_closeSocketUUID.Remove(socket.pUUID))
        {
            ZOLogger.Log(E_ZOLogType.network, "<{0}> connect normal close,url={1}, msg={2}", socket.pUUID, m_url, message);
            return;
        }
        if (socket != m_webSocket) return;
        ZOLogger.LogWarning(E_ZOLogType.network, "<{0}> connect exception close,url={1}, msg={2}", socket.pUUID, m_url, message);
        // The status first: a listener may start the next connection, which sets its own.
        SetNetStatus(NetStatus.NETSTATUS_CLOSED);
        if (!m_bQuit) closeDelegate?.Invoke();
    }

    void OnError(GameSocket socket, string error, int httpStatus)
    {
        if (socket != m_webSocket) return;
        ZOLogger.LogWarning(E_ZOLogType.network, "<{0}> connect error,url={1}", socket.pUUID, m_url);
        if (httpStatus > 0)
            ZOLogger.LogWarning(E_ZOLogType.network, "<{0}> Status Code from Server: {1} and Message: {2}", socket.pUUID, httpStatus, error);
        if (App.Quitting) return;
        SetNetStatus(NetStatus.NETSTATUS_ERROR);
        errorDelegate?.Invoke();
        closeDelegate?.Invoke();
    }

    void SetNetStatus(NetStatus status)
    {
        if (status != m_netWorkStatus && GMVerboseLog.IsVerboseLog(E_SystemID.NetworkSocket))
            ZOLogger.Log(E_ZOLogType.network, "verbose:<{0}> set net status: {1}", GetWebSocketUUID(), status);
        m_netWorkStatus = status;
        if (status is not (NetStatus.NETSTATUS_ERROR or NetStatus.NETSTATUS_CLOSED)) return;
        AnswersLost?.Invoke();
        if (GameStageManager.GameState is EGameState.Login or EGameState.SelectServer || UIManager.Instance.isOpenPage(nameof(ReConnectUI))) return;
        UIManager.Instance.OpenPage(nameof(ReConnectUI));
    }
}
