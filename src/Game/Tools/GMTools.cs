using System.Collections;

namespace Yunfan.Game;

/// <summary>The root of the testers' tools. It exists in every run, but has panels and takes commands only in a run for testers.</summary>
public sealed class GMTools : Singleton_Object<GMTools>
{
    const string ClientPrefix = "client ", BlinkPrefix = "client blink ", Refused = "测试工具未开启";
    internal const string NotInGame = "请先进入游戏";

    public static bool IsOn => Config.GetToBool(CONFIG_KEY_IS_SHOW_GM);

    /// <summary>The panels also show on the login page, where most of their buttons have nothing to act on.</summary>
    internal static bool IsInGame => LoginModel.Instance.pLoginGameState == LoginModel.E_LoginGameState.enterGame;

    /// <summary>For a button that needs the player: before he has entered, it says so instead.</summary>
    internal static Action InGameOnly(Action click) => () =>
    {
        if (IsInGame) click();
        else TipsUIManager.Instance.Show(NotInGame);
    };

    /// <summary>Null in a run for players.</summary>
    public GMOverlay Overlay { get; private set; }

    public DebugCommands Commands { get; } = new();

    /// <summary>Lifts the limits of the game for a tester, and shows ids and test panels.</summary>
    public bool pGMDebug
    {
        get;
        set
        {
            field = value;
            EventManager.TriggerEvent(EventName.EVENT_GM_DEBUG_UPDATE);
        }
    }

    /// <summary>Once, when the interface stands.</summary>
    public void Start()
    {
        if (!IsOn) return;
        ZOLogger.Sink -= ShowInLogPanel;
        ZOLogger.Sink += ShowInLogPanel;
        var recorder = ProtocolRecorderMgr.Instance;
        recorder.SetFolder(Path.Combine(App.DataPath, "protocolRecorder"));
        bool isReplay = recorder.BeginChosenReplay();
        Overlay = GMOverlay.Create();
        if (!isReplay) recorder.InitRecordMode();
    }

    /// <summary>Long reports end the colour that their line begins with.</summary>
    static void ShowInLogPanel(ZOLogger.LogType level, string line) =>
        LogModel.Instance.AddLog(E_ZOLogType.others, $"<color=#F2EBDD>{line}</color>", level switch
        {
            ZOLogger.LogType.Error => LogLevel.Error,
            ZOLogger.LogType.Warning => LogLevel.Warning,
            _ => LogLevel.Log,
        });

    // ---- Panels ----

    public void ToggleGMPanel() => Overlay?.ChangeGMPanel(Overlay._curGMPanel == E_GMPanelType.sendMsg ? E_GMPanelType.hide : E_GMPanelType.sendMsg);
    public void ShowArgDebugPanel() => Overlay?.ChangeGMPanel(E_GMPanelType.argDebug);
    public void CloseAllGMPanel() => Overlay?.ChangeGMPanel(E_GMPanelType.hide);

    // ---- Commands ----

    /// <summary>
    /// Runs a line that begins with "client " here, and sends any other to the server. Unless it is silent, "client blink " closes the panels
    /// first. What is refused is said on the screen.
    /// </summary>
    public CommandResult FullCmd(string cmd, bool bSilence = true)
    {
        if (IsOn && !bSilence && cmd.StartsWith(BlinkPrefix, StringComparison.Ordinal)) CloseAllGMPanel();
        bool hasReceiver = IsInGame || cmd.StartsWith(ClientPrefix, StringComparison.Ordinal);
        var result = IsOn && hasReceiver ? Run(cmd) : CommandResult.Refusal(IsOn ? NotInGame : Refused);
        if (!result.IsDone) TipsUIManager.Instance.Show(result.Text);
        return result;
    }

    /// <summary>A client command without its prefix.</summary>
    public CommandResult DebugCmd(string cmd) => FullCmd(ClientPrefix + cmd);

    /// <summary>Without the check of <see cref="IsOn"/>, for tours: the tests play them without panels, and the program checks for itself.</summary>
    internal CommandResult Run(string cmd)
    {
        if (cmd.StartsWith(BlinkPrefix, StringComparison.Ordinal)) return Commands.Run(cmd[BlinkPrefix.Length..]);
        if (cmd.StartsWith(ClientPrefix, StringComparison.Ordinal)) return Commands.Run(cmd[ClientPrefix.Length..]);
        return SendGMString(cmd) ? new(IsDone: true, "发送成功") : CommandResult.Refusal("请输入指令");
    }

    /// <summary>Only a server that was started for testers obeys. False for an empty text.</summary>
    public static bool SendGMString(string gmStr, gm_values values = null)
    {
        if (string.IsNullOrWhiteSpace(gmStr)) return false;
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = gmStr, Values = values });
        return true;
    }

    /// <summary>
    /// Sends these texts, and waits until the server has dealt with all that was sent. GM texts have no reply, but the server keeps the order,
    /// so the reply to a later request tells.
    /// </summary>
    public static IEnumerator Ask(params string[] texts)
    {
        const double Patience = 5;
        foreach (var text in texts) SendGMString(text);
        bool isAnswered = false;
        var timeOut = new Seconds(Patience, real: true);
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMWaiterSeacherPower, new cm_waiter_seacher_power(), GAME.G_SMWaiterSeacherPower,
            showLoading: false, _ => isAnswered = true);
        yield return new Until(() => isAnswered || timeOut.Ready);
    }
}

/// <summary>The text is what a command has printed, or why it was refused; empty when there is nothing to say.</summary>
public readonly record struct CommandResult(bool IsDone, string Text)
{
    public static CommandResult Refusal(string why) => new(IsDone: false, why);
}
