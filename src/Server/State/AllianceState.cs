namespace Yunfan.Server;

public partial class RealmState
{
    /// <summary>Read them by <see cref="Alliances"/>' methods, which bring them up to the present.</summary>
    public List<AllianceState> Alliances = [];
    public int LastHelpRequestId;
}

public partial class PlayerState
{
    public AllianceShare Alliance = new();
}

public class AllianceState
{
    public int Id, Level, Exp;
    public string Note = "";

    /// <summary>By player id: people and invented players alike. Nobody ever leaves.</summary>
    public Dictionary<long, MemberState> Members = [];

    /// <summary>The newest first.</summary>
    public List<AllianceLogLine> Log = [];
    public List<HelpRequest> Requests = [];

    /// <summary>The day that it has lived to, and what was donated on it.</summary>
    public int Day, DayFund;

    /// <summary>When an invented member does something next.</summary>
    public long NextDeed;
}

public class MemberState
{
    /// <summary>A row of TableCampOffical; 0 for none.</summary>
    public int Office;

    /// <summary>Where his home stands on the world map, from 1 and for life; 0 when all places were taken.</summary>
    public int Place;
    public int Contribution, WeekContribution;
}

public class AllianceLogLine
{
    public camp_log_type Type;
    public string Info;
    public long Time;
}

public class HelpRequest
{
    public int Id, Item, Count;
    public long Asker;

    /// <summary>The name of the member who has granted it; null while it is open.</summary>
    public string Helper;
}

/// <summary>What a person has of his alliance for himself alone.</summary>
public class AllianceShare
{
    /// <summary>The weakest alliance in the last list that he got.</summary>
    public int Recommended;

    /// <summary>Levels by skill.</summary>
    public Dictionary<int, int> Skills = [];
    public List<AllianceGift> Gifts = [];
    public long LastGiftId;
    public AllianceDay Today = new();
}

public class AllianceDay
{
    public int GiftsTaken, HelpsGiven, HelpsAsked, FundGiven;

    /// <summary>Bit i says that donation box i is taken.</summary>
    public int Boxes;

    /// <summary>How often, by row of TableCampDonate.</summary>
    public Dictionary<int, int> Donations = [];
}

public class AllianceGift
{
    public long Id, Created;
    public Camp_Gift_Type Type;
    public Dictionary<int, long> Items = [];

    /// <summary>What its description says.</summary>
    public string Name;
    public int Value, BossId;
}
