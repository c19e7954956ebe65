namespace Yunfan.Game;

/// <summary>Writes the ids of what a cell shows, for testers.</summary>
public sealed class TestIdShow : Component
{
    public Label id;
    public Node panel;

    public void SetData(BasicVo data)
    {
        bool show = GMTools.Instance.pGMDebug && data != null;
        if (panel) panel.Active = show;
        if (show && id) id.Text = data is ConfigVo || data.config == null ? data.id.ToString() : $"{data.id}\n{data.config.id}";
    }
}
