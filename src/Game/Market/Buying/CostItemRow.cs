namespace Yunfan.Game;

/// <summary>The items that goods cost, side by side.</summary>
public sealed class CostItemRow : Component
{
    /// <summary>The cell that is copied for each item.</summary>
    public PropItem template;

    readonly List<PropItem> cells = [];

    /// <summary>Null hides the row.</summary>
    public void Show(List<ItemInfo> costs, ScrollRect list = null)
    {
        Node.Active = costs != null;
        template.Node.Active = false;
        costs ??= [];
        while (cells.Count < costs.Count) cells.Add(template.Node.Copy(Node).Get<PropItem>());
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].Node.Active = i < costs.Count;
            if (i < costs.Count) cells[i].SetData(costs[i].id, costs[i].num, scrollRect: list);
        }
    }
}
