namespace Yunfan.Server;

/// <summary>The latest accounts that have proved who they are. A request to enter the game carries nothing but the name.</summary>
sealed class VerifiedAccounts
{
    const int Size = 10_000;
    readonly HashSet<string> names = [];
    readonly Queue<string> order = [];

    public void Add(string name)
    {
        if (!names.Add(name)) return;
        order.Enqueue(name);
        if (order.Count > Size) names.Remove(order.Dequeue());
    }

    public bool Contains(string name) => names.Contains(name);
}
