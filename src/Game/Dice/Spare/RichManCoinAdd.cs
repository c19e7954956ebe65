namespace Yunfan.Game;

public class RichManCoinAddView : UIViewBase
{
    public Label Text;
}

/// <summary>Writes a gain of coins on a node with a label.</summary>
public sealed class RichManCoinAdd(Node node)
{
    readonly RichManCoinAddView view = node.View<RichManCoinAddView>();

    public void SetNum(long coins) => view.Text.Text = coins.ToString();
}
