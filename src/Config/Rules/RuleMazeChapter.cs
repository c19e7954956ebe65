namespace Table;

/// <summary>How the server builds a chapter of the maze.</summary>
public class RuleMazeChapter
{
    public int id;
    /// <summary>The plots of each floor between the start and the boss, and how many of them are fights.</summary>
    public int[] widths, fights;
    /// <summary>The foes' strength on the first floor and on the boss's, in percent of the player's best team.</summary>
    public int firstPower, lastPower;
    /// <summary>The doors at the chapter's end. 0 is one that opens by itself when the box is empty.</summary>
    public int doors;
    [Refers<TableItems>(KeysIn.Pairs)] public string box;
}
