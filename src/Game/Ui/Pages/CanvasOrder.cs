namespace Yunfan.Game;

public static class CanvasOrder
{
    /// <summary>Draws the node's branch at this sorting order, whatever its parents say.</summary>
    public static void SortAt(this Node node, int sortingOrder)
    {
        var canvas = node.GetOrAdd<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, sortingOrder);
    }
}
