namespace Yunfan.Server;

public partial class PlayerState
{
    /// <summary>Today's run through the maze; null before he has set out.</summary>
    public MazeRun Maze;
}

public class MazeRun
{
    public long Created;

    /// <summary>The player's best five at the start, on average. Foes and mercenaries are measured by them, whoever he takes along.</summary>
    public MazeYardstick Yardstick;

    public int Chapter, PlotId;
    public bool IsAllFinished;

    /// <summary>The chapter's plots by their number. Plot 0, the start on floor 0, is not among them.</summary>
    public List<MazePlot> Plots = [];

    public List<MazeMember> Party = [];
    public List<int> Talents = [];

    /// <summary>Who fought last, by <see cref="MazeMember.Id"/>.</summary>
    public List<int> Lineup = [];
}

public record MazeYardstick
{
    public int Level, Star;
    public long Attack, Hp, TeamPower;
}

public class MazePlot
{
    public int Id, Floor;
    public DUNGEON_EVENT Kind;
    public bool IsLocked, IsFinished;

    /// <summary>
    /// A fight: its row of TableMTDungeon, its monsters' power before their kind's factor, and the talents that its victory offers.
    /// </summary>
    public int Dungeon;
    public long Power;
    public List<int> Talents = [];
    public bool IsTalentChosen;

    /// <summary>The templates of a tavern's mercenaries, or a shop's rows of RuleMazeGoods; and the places of those that are sold.</summary>
    public List<int> Offers = [], Sold = [];
}

/// <summary>One of the party: the player's own hero, or a mercenary.</summary>
public class MazeMember
{
    /// <summary>Mercenaries are numbered from here on, far above any hero's id.</summary>
    public const int HiredFrom = 1_000_000_000;

    public int Id, Template, HpPercent = 100, Energy;
}
