namespace Yunfan.Server;

/// <summary>
/// The latest messages to a player. A message that was sent need not have arrived: a client that comes back on a new connection names the last
/// one it has heard, and gets all later ones.
/// </summary>
sealed class Outbox
{
    const int Most = 500;
    readonly Queue<(msg_rsp Envelope, long Sent)> messages = [];
    long lastDropped;

    public void Add(msg_rsp envelope, long now)
    {
        messages.Enqueue((envelope, now));
        if (messages.Count > Most) lastDropped = messages.Dequeue().Envelope.Number;
    }

    /// <summary>False when something later is not kept any more: the client has to enter the game anew.</summary>
    public bool HasAllAfter(long number) => number >= lastDropped;

    /// <summary>Each says how late it comes: the times left that it names have gone on.</summary>
    public IEnumerable<msg_rsp> After(long number, long now) =>
        from message in messages
        where message.Envelope.Number > number
        select new msg_rsp(message.Envelope) { Late = now - message.Sent };

    /// <summary>The client enters the game, and everything is pushed anew.</summary>
    public void Clear()
    {
        messages.Clear();
        lastDropped = 0;
    }
}
