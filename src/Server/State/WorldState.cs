namespace Yunfan.Server;

public partial class RealmState
{
    /// <summary>Read them by <see cref="Marches.AllMarches"/>, which brings them up to the present.</summary>
    public List<MarchState> Marches = [];

    /// <summary>No id is used twice: clients remember their own.</summary>
    public long LastLineId;

    /// <summary>When an invented player sets sail next.</summary>
    public long NextSailing;

    /// <summary>The day whose beast a tester has sent away.</summary>
    public int BeastGoneOn;
}

public partial class PlayerState
{
    public WorldShare World = new();
}

/// <summary>What a person has on the world map besides his marches and his farm.</summary>
public partial class WorldShare
{
    /// <summary>The highest trade war that he may fight.</summary>
    public int TradeLevel = 1;

    /// <summary>When the next point of stamina comes; 0 while he is rested.</summary>
    public long NextStamina;

    /// <summary>The day on which he last struck the beast, and how hard.</summary>
    public int BossDay;
    public long BossDamage;

    /// <summary>The same of the time before: whoever fights past midnight is still ranked with him.</summary>
    public int FormerBossDay;
    public long FormerBossDamage;

    /// <summary>His fights for mines, the newest first, and the time up to which he has read them.</summary>
    public List<MarchReport> Reports = [];
    public long ReportsSeen;
}

/// <summary>A fleet from its start until its load is collected.</summary>
public class MarchState
{
    public long Id, Owner;

    /// <summary>Which of the owner's fleets it is, from 1.</summary>
    public int Fleet;
    public List<int> Heroes = [];

    /// <summary>A mine or a trade war, and its row.</summary>
    public Line_move_type Type;
    public int Target;

    /// <summary>Rows of TableNWPoint. They keep their meaning on the way back.</summary>
    public int Home, Point;

    /// <summary>What it does now, and until when.</summary>
    public Line_State State;
    public long Until;
    public bool HasWon;
    public Dictionary<int, long> Load = [];

    /// <summary>This stay at a mine yields twice as much.</summary>
    public bool IsDoubled;
}

/// <summary>A fight for a mine. The winner has taken so many of the item from the loser.</summary>
public class MarchReport
{
    public long Time, Attacker, Defender, Count;
    public int Mine, Item;
    public bool AttackerWon;
}
