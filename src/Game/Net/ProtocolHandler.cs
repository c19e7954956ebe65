using System.Reflection;
using System.Text;
using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>Marks an operation of a listener that handles one command: it takes that command's parsed message.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class PacketHandlerAttribute(GAME packetOpcodeID, Type handlerType) : Attribute
{
    public GAME PacketOpcodeID { get; } = packetOpcodeID;
    public Type HandlerType { get; } = handlerType;
}

/// <summary>The handler that a feature has registered for a command, how to read its message, and what the log calls it.</summary>
public readonly record struct MsgCallbackInfo(IMsgCallback pMsgCb, MessageParser pMsgParser, string pTitle);

/// <summary>A request whose reply somebody waits for.</summary>
public readonly record struct MsgCallBackData(GAME SendMsgID, GAME RecvMsgID, Action<msg_rsp> Callback, bool IsShowLoading);

/// <summary>
/// The one place through which the client talks to the server. It wraps and numbers every request, and hands what the server
/// sends to whoever registered for that command.
/// </summary>
public class ProtocolHandler
{
    const string LoadingPage = nameof(LoadingUI);
    const double LongestSilence = 10;
    static ProtocolHandler m_instance;

    readonly List<IMsgCallback> _listeners = [];
    readonly Dictionary<GAME, MsgCallbackInfo> m_map_cb = [];
    readonly Dictionary<GAME, MsgCallBackData> m_callbackMap = [];
    readonly StringBuilder _sbLog = new();
    long m_msgid = 1;
    long _count;

    /// <summary>Sent since the server spoke last, each with its connection: it may not have heard them.</summary>
    readonly List<(long Connection, long Number, GAME Cmd, IMessage Message)> unheard = [];

    /// <summary>The last request that the server had taken up when it spoke last, and when the last one was sent.</summary>
    long taken;
    double askedAt;

    /// <summary>The number of the last message from the game server. After a broken connection it sends all later ones again.</summary>
    public long LastNumber { get; private set; }

    public static ProtocolHandler GetInstance()
    {
        if (m_instance != null) return m_instance;
        m_instance = new();
        Singletons.Made(static () => m_instance = null);
        NetManager.Instance.recvDelegate += m_instance.OnRecvMsg;
        NetManager.Instance.AnswersLost += m_instance.ForgetWaiting;
        return m_instance;
    }

    public void SetCallback(GAME cmd, IMsgCallback callback, MessageParser parser, string title)
    {
        if (m_map_cb.TryGetValue(cmd, out var former) && former.pMsgCb != callback)
            ZOLogger.LogWarning(E_ZOLogType.protocol, "{0} takes {1} away from {2}", callback, cmd, former.pMsgCb);
        m_map_cb[cmd] = new(callback, parser, title);
    }

    public void RemoveCallback(GAME cmd) => m_map_cb.Remove(cmd);

    public void RegisterListener(IMsgCallback listener)
    {
        if (_listeners.Contains(listener)) ZOLogger.LogError(E_ZOLogType.protocol, "协议监听重复【{0}】", listener);
        else _listeners.Add(listener);
    }

    public void UnRegisterListener(IMsgCallback listener) => _listeners.Remove(listener);

    // Sending

    /// <summary>The number of the last request.</summary>
    public long LastRequest => m_msgid - 1;

    /// <summary>
    /// Whether the server has yet to take up this request. One that it answers with silence is over with its next words, whatever they are about.
    /// </summary>
    public bool IsAwaiting(long request) => request > taken && Clock.RealNow < askedAt + LongestSilence;

    /// <summary>Sends a request. If a broken connection swallows it, it goes out again when that is back, unless it is only for now.</summary>
    public void SendMsg(GAME cmd, IMessage message, bool onlyNow = false)
    {
        var envelope = new msg_req { MsgId = m_msgid++, Cmd = (int)cmd, Data = message.ToByteString() };
        askedAt = Clock.RealNow;
        _count++;
        if (ZOLogger.IsOn(E_ZOLogType.protocol_send))
        {
            _sbLog.Clear().Append($"[{_count} ({envelope.Data.Length})]: <color=#FFFB00>{(int)cmd} ( {cmd} ) {MessageText.Of(message)}</color>");
            ZOLogger.Log(E_ZOLogType.protocol_send, _sbLog.ToString());
        }
        if (ProtocolRecorderMgr.Instance.pReplayMode) return;
        if (!onlyNow && NetManager.Instance.IsHasConnect()) unheard.Add((NetManager.Instance.GetWebSocketUUID(), envelope.MsgId, cmd, message));
        NetManager.Instance.SendBuf(Recorded(envelope.ToByteArray(), isReceived: false));
    }

    /// <summary>
    /// The connection is back. What a former one has swallowed after this request is sent again, but only once, however often the player has
    /// tried. He can do nothing until it is done, or his next tap would pay a second time.
    /// </summary>
    public void SendSwallowed(long lastHeard)
    {
        long current = NetManager.Instance.GetWebSocketUUID();
        List<(GAME Cmd, IMessage Message)> swallowed = [];
        Dictionary<GAME, IMessage> latest = [];
        foreach (var (_, number, cmd, message) in unheard.Where(request => request.Connection != current))
        {
            bool isRepeated = message.Equals(latest.GetValueOrDefault(cmd));
            latest[cmd] = message;
            if (isRepeated || number <= lastHeard) continue;
            swallowed.Remove((cmd, message));      // of changing choices the last one holds
            swallowed.Add((cmd, message));
        }
        unheard.RemoveAll(request => request.Connection != current);
        if (lastHeard == 0 || swallowed.Count == 0) return;      // 0 when the server wants none of it
        foreach (var (cmd, message) in swallowed) SendMsg(cmd, message);
        SendMsg(GAME.G_CMServerInfo, new cm_server_info(), GAME.G_SMServerInfo, showLoading: true);      // answered after them
    }

    static byte[] Recorded(byte[] envelope, bool isReceived)
    {
        var recorder = ProtocolRecorderMgr.Instance;
        if (recorder.IsRecording) recorder.AddRecord(UIManager.Instance.GetCurrentFocusPageName(), isReceived, envelope);
        return envelope;
    }

    /// <summary>Sends a request and calls back once when its reply arrives, with the waiting page before everything until then.</summary>
    public void SendMsg(GAME cmd, IMessage message, GAME replyCmd, bool showLoading, Action<msg_rsp> callback = null)
    {
        // A replay answers when the tester asks for it, on a button that the waiting page would cover.
        if (showLoading && !ProtocolRecorderMgr.Instance.pReplayMode) UIManager.Instance.OpenPage(LoadingPage);
        m_callbackMap[replyCmd] = new(cmd, replyCmd, callback, showLoading);
        SendMsg(cmd, message);
    }

    /// <summary>The connection is gone: no reply will come, and nobody shall wait for one behind a page that covers the game.</summary>
    void ForgetWaiting()
    {
        taken = LastRequest;
        if (NetManager.Instance.Socket == null) unheard.Clear();      // the player has left
        if (m_callbackMap.Count == 0) return;
        m_callbackMap.Clear();
        UIManager.Instance.ClosePage(LoadingPage);
    }

    // Receiving

    public void OnRecvMsg(byte[] bytes)
    {
        if (!ProtocolRecorderMgr.Instance.pReplayMode) Receive(Recorded(bytes, isReceived: true), -1);
    }

    /// <summary>Takes a recorded envelope as if the server had just sent it.</summary>
    public void MockRecvMsg(byte[] bytes, int replayIndex) => Receive(bytes, replayIndex);

    public void MockRecvMsg(GAME cmd, IMessage message) => Receive(new msg_rsp { Cmd = (int)cmd, Data = message.ToByteString() }.ToByteArray(), 0);

    void Receive(byte[] bytes, int replayIndex)
    {
        var envelope = msg_rsp.Parser.ParseFrom(bytes);
        // An older server does not say it, and a recording speaks of another run: there every message counts as the answer.
        taken = replayIndex < 0 && envelope.Taken > 0 ? Math.Max(taken, envelope.Taken) : LastRequest;
        if (envelope.Number > 0 && replayIndex < 0) LastNumber = envelope.Number;
        var cmd = (GAME)envelope.Cmd;
        if (cmd != GAME.G_SMLoginReconnection) unheard.RemoveAll(request => request.Number <= taken);
        bool awaited = m_callbackMap.Remove(cmd, out var waiting);
        try
        {
            void Hear() => Tell(cmd, envelope, bytes.Length, replayIndex);
            // The times left that a late message names count from when it was first sent.
            if (envelope.Late > 0) Clock.DoEarlier(TimeSpan.FromMilliseconds(envelope.Late), Hear);
            else Hear();
            waiting.Callback?.Invoke(envelope);
        }
        finally
        {
            // Whatever a listener makes of the reply, the game must not stay covered.
            if (awaited && !m_callbackMap.Values.FirstOrDefault().IsShowLoading) UIManager.Instance.ClosePage(LoadingPage);
        }
    }

    void Tell(GAME cmd, msg_rsp envelope, int length, int replayIndex)
    {
        var info = m_map_cb.GetValueOrDefault(cmd);
        var message = info.pMsgParser?.ParseFrom(envelope.Data);
        _count++;
        LogReceived(length, cmd, info.pTitle ?? "", message, replayIndex);

        NetHelper.Instance.OnRecvMsg(envelope.Cmd);
        for (int i = 0; i < _listeners.Count; i++) NoticeListener(_listeners[i], cmd, envelope.Data);
        info.pMsgCb?.OnRecvMsg(cmd, message);
    }

    void LogReceived(int length, GAME cmd, string title, IMessage message, int replayIndex)
    {
        var type = replayIndex < 0 ? E_ZOLogType.protocol_recv : E_ZOLogType.protocol_mockRecv;
        if (!ZOLogger.IsOn(type)) return;
        _sbLog.Clear();
        if (replayIndex >= 0) _sbLog.Append($"({replayIndex}) ");
        _sbLog.Append($"[{_count} ({length})]{(message == null ? ": " : "：")}<color=#FF9300>{(int)cmd} ( {cmd} ) {title}</color>");
        if (message == null) _sbLog.Append(" (暂无详细日志)");
        else _sbLog.Append($": <color=#069CFF> {MessageText.Of(message)} </color>");
        ZOLogger.Log(type, _sbLog.ToString());
    }

    static void NoticeListener(IMsgCallback listener, GAME cmd, ByteString data)
    {
        foreach (var (handledCmd, parser, method) in HandlersOf(listener.GetType()))
            if (handledCmd == cmd) method.Invoke(listener, BindingFlags.DoNotWrapExceptions, null, [parser.ParseFrom(data)], null);
    }

    static readonly Dictionary<Type, (GAME Cmd, MessageParser Parser, MethodInfo Method)[]> handlers = [];

    /// <summary>The declared handlers of a listener's own class, in their order there. Each gets a message of its own.</summary>
    static (GAME Cmd, MessageParser Parser, MethodInfo Method)[] HandlersOf(Type type)
    {
        if (handlers.TryGetValue(type, out var known)) return known;
        return handlers[type] =
        [
            .. from method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
               let mark = method.GetCustomAttribute<PacketHandlerAttribute>()
               where mark != null
               orderby method.MetadataToken
               select (mark.PacketOpcodeID, ((IMessage)Activator.CreateInstance(mark.HandlerType)).Descriptor.Parser, method),
        ];
    }
}
