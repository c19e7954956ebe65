using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Desktop;

/// <summary>
/// The sockets between the game's client and its server. They work in real time. A game whose frames follow each other at once waits for them
/// in between: else the machine's load would decide in which frame an answer comes, and with that all chance that is seeded from the clock.
/// </summary>
sealed class Sockets
{
    /// <summary>Each with its handshake, once it has had one.</summary>
    readonly Dictionary<GameSocket, string> sockets = [];

    /// <summary>Returns when nothing is under way: no opening, no message, no closing.</summary>
    public void WaitUntilQuiet(LocalServer server, TimeSpan patience)
    {
        if (NetManager.Instance.Socket is { } current) sockets.TryAdd(current, null);
        foreach (var socket in sockets.Keys.ToList())
        {
            if (!SpinWait.SpinUntil(() => IsQuiet(socket, server), patience))
                throw new TimeoutException($"The socket to {socket.Url} does not come to rest.");
            if (socket.IsOver && IsQuiet(socket, server)) sockets.Remove(socket);
        }
    }

    bool IsQuiet(GameSocket socket, LocalServer server)
    {
        var otherEnd = server.FindConnection(sockets[socket] ??= socket.Handshake);
        if (socket.IsOver) return otherEnd == null;
        if (socket.Handshake == null) return false;
        // What another server sends comes when it comes.
        if (new Uri(socket.Url).Port != server.Port) return true;
        return otherEnd is { IsOpen: true } && otherEnd.Traffic.Handled >= socket.Traffic.Sent && socket.Traffic.Arrived >= otherEnd.Traffic.Sent;
    }
}
