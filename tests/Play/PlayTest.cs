using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>The base of every test that plays the client against its server. Most begin with <c>game.EnterCity()</c>.</summary>
public abstract class PlayTest(ServerOptions options = null) : IDisposable
{
    protected readonly GameRun game = new(options);

    /// <summary>Reads or changes the newest player on the server; what changed is pushed as after a request.</summary>
    protected T OnServer<T>(Func<Player, T> ask) => game.OnServer(ask);

    protected void OnServer(Action<Player> change) => game.OnServer(change);

    /// <summary>How many of an item, or how much of a money, the server says that the player has.</summary>
    protected long Owned(int item) => OnServer(player => player.Count(item));

    /// <summary>The same count as the client knows it.</summary>
    protected static long ShownCount(int item) => BagConfig.Instance.GetItemNum(item);

    /// <summary>Hands the client a message as if the server had sent it.</summary>
    protected static void Hear(GAME command, IMessage message) => ProtocolHandler.GetInstance().MockRecvMsg(command, message);

    protected static bool IsOpen(string page) => UIManager.Instance.isOpenPage(page);

    /// <summary>The text of the first label at or below a place, which is named as in a tour.</summary>
    protected static string TextOf(string place) => Tour.Find(place).GetInChildren<Label>().Text;

    protected static string[] TextsOf(Node node) => [.. node.GetAllInChildren<Label>().Select(label => label.Text).Where(text => text != "")];

    public virtual void Dispose() => game.Dispose();
}
