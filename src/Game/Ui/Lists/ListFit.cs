using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Stands beside a vertical list whose entries may not fill it, and gives the spare room away: first to the banner above the list, then to
/// the cells. What is still left is cut off the frame, or filled with a sign that the list has ended.
/// </summary>
public sealed class ListFit : Component
{
    const float LeastForEnd = 240;

    /// <summary>Hangs above the list, and grows by at most <see cref="BannerGrow"/>.</summary>
    public Box Banner;
    public float BannerGrow = 200;
    /// <summary>The most that a cell's height grows.</summary>
    public float Grow;
    /// <summary>The panel or pop-up with which the list stretches. It shrinks towards its pivot.</summary>
    public Box Frame;
    /// <summary>Only the frame's foot moves: the tabs above the list stay where they are.</summary>
    public bool KeepsTop;
    /// <summary>The list stays at least this high: room for "nothing here".</summary>
    public float Least = 320;
    /// <summary>Hangs on the list's lower edge, and shows where enough room is left below the last entry.</summary>
    public Box End;

    float givenToBanner, cutOffFrame;
    bool ends;

    // Lists that take turns on a page each have an end of their own.
    protected override void OnActivated() => ShowEnd();
    protected override void OnDeactivated() => ShowEnd(false);

    void ShowEnd(bool shown = true)
    {
        if (End is not null) End.Node.Active = shown && ends;
    }

    /// <summary>Fits all to these rows, and returns what each of them grows.</summary>
    public float Fit(int rows, float rowHeight)
    {
        float room = Box.Height + givenToBanner + cutOffFrame;
        if (Banner is not null) GrowBanner(Math.Clamp(room - MathF.Max(rows * rowHeight, Least), 0, BannerGrow));
        room -= givenToBanner;

        float growth = rows == 0 ? 0 : Math.Clamp(MathF.Floor(room / rows - rowHeight), 0, Grow);
        float used = rows * (rowHeight + growth);
        if (Frame is not null) CutFrame(MathF.Max(room - MathF.Max(used, Least), 0));
        if (End is not null) End.Height = Box.Height - used;
        ends = rows > 0 && Box.Height - used >= LeastForEnd;
        ShowEnd();
        return growth;
    }

    void GrowBanner(float by)
    {
        Banner.Height += by - givenToBanner;
        Box.OffsetMax -= new Vector2(0, by - givenToBanner);
        givenToBanner = by;
    }

    void CutFrame(float by)
    {
        Frame.Height -= by - cutOffFrame;
        if (KeepsTop) Frame.AnchoredPosition += new Vector2(0, (by - cutOffFrame) * (1 - Frame.Pivot.Y));
        cutOffFrame = by;
    }
}
