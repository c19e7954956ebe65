namespace Yunfan.Game;

/// <summary>Writes the ids of what a cell shows, for testers.</summary>
public sealed class TestIdShow : Component
{
    const int FontSize = 18;

    public Label id;
    public Node panel;

    /// <summary>Lays one over a cell.</summary>
    public static TestIdShow Over(Node cell)
    {
        var node = UIManager.StretchedNode(nameof(TestIdShow), cell);
        var ids = node.Add<TestIdShow>();
        (ids.id, ids.panel) = (SimpleUIHelper.AddTextComponent(node, FontSize), node);
        return ids;
    }

    public void SetData(BasicVo data)
    {
        bool show = GMTools.Instance.pGMDebug && data != null;
        if (panel) panel.Active = show;
        if (show && id) id.Text = data is ConfigVo || data.config == null ? data.id.ToString() : $"{data.id}\n{data.config.id}";
    }
}
