namespace Yunfan.Server;

public partial class PlayerState
{
    public List<MailState> Mails = [];
    public int LastMailId;

    /// <summary>Bit n-1 says that piece n is in the jigsaw.</summary>
    public int Jigsaw;
    public long CalledForChip;
}

public partial class RealmState
{
    /// <summary>By the id of a person or an invented player.</summary>
    public Dictionary<long, TiesState> Ties = [];

    /// <summary>The latest lines of each channel, alliance and pair of players, the oldest first.</summary>
    public Dictionary<string, List<LineState>> Talks = [];
    public List<ChipTradeState> ChipTrades = [];
    public long LastChipTradeId, LastVisitGiftId;
}

/// <summary>What ties one player to others.</summary>
public class TiesState
{
    public List<long> Friends = [], Applicants = [];

    /// <summary>Friends whose heart waits for him; players whose private lines he has not read yet.</summary>
    public HashSet<long> Hearts = [], Unread = [];

    /// <summary>The latest gifts of visits, the oldest first.</summary>
    public List<VisitGiftState> GiftsLeft = [], GiftsFound = [];
    public TiesOfDay Today = new();
}

public class TiesOfDay
{
    public int Day;
    public HashSet<long> GaveHeartTo = [];
    public int HeartsCollected, GiftsLeft, GiftsCollected;

    /// <summary>Bit n-1 says that the nth chest for visits is taken.</summary>
    public int VisitChests;

    /// <summary>What the invented neighbours have done for him.</summary>
    public int Applications, Visitors, ChipsOffered;
}

public class VisitGiftState
{
    public long Id, Other, Time;
    public bool IsCollected;
}

public class LineState
{
    public CHANNEL Channel;

    /// <summary>The speaker is 0 in the system's lines, the receiver in all but private ones.</summary>
    public long Speaker, Receiver, Time;
    public string Text;
}

/// <summary>A chip that one player offers to another. It stays in the giver's bag until the other agrees.</summary>
public class ChipTradeState
{
    public long Id, Giver, Taker, Ends;
    public int Chip;
    public PUZZLE_STATE Outcome;
}

public class MailState
{
    public int Id;
    public string From, Title, Text;
    public long Sent;

    /// <summary>Milliseconds until it expires; null for the usual time.</summary>
    public long? Life;

    public Dictionary<int, long> Items = [];
    public bool IsRead, IsClaimed;
}
