namespace Yunfan.Engine;

/// <summary>
/// Makes one thing of all that its branch draws: nothing else comes between its parts, and their own orders count among
/// themselves only. Figures made of pieces need it.
/// </summary>
public sealed class SortingGroup : Component, ISorted
{
    public string SortingLayer { get; set; } = "Default";
    public int SortingOrder { get; set; }
}
