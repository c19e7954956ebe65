namespace Yunfan.Server;

/// <summary>
/// What is saved of one player: plain public fields, written as they stand. Each feature adds a part of this class with its
/// own fields in a file of its own; new fields need a sensible start value, which older saved players then get.
/// </summary>
public partial class PlayerState
{
    public long Id;
    public string Account;
    public int Server;
    public string Name;
    public int Sex;
    public int Level = 1;
    public int Exp;

    /// <summary>In milliseconds since 1970, like every time here.</summary>
    public long Created;
    /// <summary>When the player last came or went.</summary>
    public long LastSeen;
    public int LastDay;
    public int LoginDays;

    /// <summary>Fingerprint of the token by which the client may come back on a new connection.</summary>
    public byte[] TokenHash = [];

    /// <summary>The names of the set-ups that have run for him.</summary>
    public HashSet<string> SetUps = [];

    /// <summary>The functions that are open to him.</summary>
    public SortedSet<int> Functions = [];

    public Dictionary<MONEY_TYPE, long> Money = [];
    public List<ItemState> Items = [];
    public long LastItemId;

    /// <summary>How often each fact was reported, by <see cref="Server.Facts.Key"/>.</summary>
    public Dictionary<long, long> Facts = [];
}
