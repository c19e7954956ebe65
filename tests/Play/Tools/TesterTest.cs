namespace Yunfan.Tests;

/// <summary>The base of the tests that play a run with --debug.</summary>
public abstract class TesterTest : PlayTest
{
    /// <summary>All that the client has logged, and the server's notices.</summary>
    protected readonly List<string> heard = [];

    protected const string Notice = "notice: ";

    protected TesterTest(bool isOn = true) : base(Switched(isOn))
    {
        ZOLogger.Sink += (_, line) => heard.Add(line);
        ProtocolHandler.GetInstance().RegisterListener(new Notices(heard));
    }

    sealed class Notices(List<string> heard) : IMsgCallback
    {
        [PacketHandler(GAME.G_SMNotifyText, typeof(sm_send_notify_text))]
        public void Hear(sm_send_notify_text notice) => heard.Add(Notice + notice.NotifyText);

        public void OnRecvMsg(GAME cmd_, Google.Protobuf.IMessage data_) { }
    }

    protected static GMTools Tools => GMTools.Instance;
    protected static UIManager Pages => UIManager.Instance;

    static ServerOptions Switched(bool isOn)
    {
        Config.Override(GameDefines.CONFIG_KEY_IS_SHOW_GM, isOn ? "1" : "0");
        return new() { Debug = isOn };
    }

    protected static bool Shows(string text) => All<Label>().Exists(label => label.Text.Contains(text));
    protected static List<T> All<T>() where T : Component => [.. Scene.Roots.SelectMany(root => root.GetAllInChildren<T>())];
    protected bool HasHeard(string text) => heard.Exists(line => line.Contains(text));

    /// <summary>Empties a field, and types into it.</summary>
    protected void Type(string field, string text)
    {
        game.Do($"wait {field}");
        Tour.Find(field).Get<TextInput>().Text = "";
        game.Do($"click {field}\ntype {text}\nsleep 0.05");
    }

    public override void Dispose()
    {
        Config.Override(GameDefines.CONFIG_KEY_IS_SHOW_GM, "0");
        base.Dispose();
    }
}
