namespace Yunfan.Game;

/// <summary>Gives a node inside a page a sorting order of its own. The page keeps the orders of its parts together.</summary>
public sealed class UIOrder : Component
{
    public int mSortingOrder;
    /// <summary>Applies the order as soon as the node comes to life.</summary>
    public bool bDefaultSetCanvasOrder;

    Canvas canvas;
    List<ISorted> renderers;

    public int sortingOrder
    {
        get => FindCanvas() ? canvas.SortingOrder : mSortingOrder;
        set => SetSortingOrder(value);
    }

    protected override void OnCreated()
    {
        if (bDefaultSetCanvasOrder) SetSortingOrder(mSortingOrder);
    }

    public void SetSortingOrder(int value, string sortingOrderLayer = "")
    {
        mSortingOrder = value;
        if (FindCanvas())
        {
            (canvas.OverrideSorting, canvas.SortingOrder) = (true, value);
            if (sortingOrderLayer != "") canvas.SortingLayer = sortingOrderLayer;
            return;
        }
        foreach (var r in renderers ??= Node.GetAllInChildren<ISorted>())
        {
            r.SortingOrder = value;
            if (sortingOrderLayer != "") r.SortingLayer = sortingOrderLayer;
        }
    }

    bool FindCanvas() => canvas ? canvas : canvas = Get<Canvas>();
}
