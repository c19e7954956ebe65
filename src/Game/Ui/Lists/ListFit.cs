namespace Yunfan.Game;

/// <summary>Stands beside a vertical list whose entries may not fill it: first the cells grow, then the frame around the list shrinks.</summary>
public sealed class ListFit : Component
{
    /// <summary>The most that a cell's height grows.</summary>
    public float Grow;
    /// <summary>The panel or pop-up with which the list stretches. It shrinks towards its pivot.</summary>
    public Box Frame;
    /// <summary>The list stays at least this high: room for "nothing here".</summary>
    public float Least = 320;

    float taken;

    /// <summary>Fits the frame to these rows, and returns what each of them grows.</summary>
    public float Fit(int rows, float rowHeight)
    {
        float room = Box.Height + taken;
        float growth = rows == 0 ? 0 : Math.Clamp(MathF.Floor(room / rows - rowHeight), 0, Grow);
        if (Frame is null) return growth;

        float spare = MathF.Max(room - MathF.Max(rows * (rowHeight + growth), Least), 0);
        Frame.Height += taken - spare;
        taken = spare;
        return growth;
    }
}
