namespace Yunfan.Game;

/// <summary>
/// Where a figure stands on a page, with its feet at the node's place. It is drawn as a part of the page: masks cut it, and what the
/// layout puts after it lies in front of it.
/// </summary>
public sealed class FigureStand : Component
{
    public MTRoleItem Figure { get; private set; }

    /// <summary>A figure that does not move serves as a picture. Resource 0 leaves the stand empty.</summary>
    public void Show(int resID, bool moves = true)
    {
        Clear();
        if (resID > 0) Figure = UIModelManager.Instance.CreateRoleModel(resID, Node, 0);
        if (!Figure) return;
        Figure.Get<SortingGroup>().Enabled = false;
        Figure.SetAnimEnable(moves);
    }

    /// <summary>Gives the figure back for others to use.</summary>
    public void Clear()
    {
        if (!Figure) return;
        Figure.Get<SortingGroup>().Enabled = true;
        UIModelManager.Instance.RemoveRoleModel(Figure);
        Figure = null;
    }
}
