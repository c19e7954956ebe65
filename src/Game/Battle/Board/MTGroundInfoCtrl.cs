namespace Yunfan.Game;

/// <summary>A few words on a cell that is cleared, in the gem's colour.</summary>
public sealed class MTGroundInfoCtrl : Component
{
    public void SetData(int elementID, string text)
    {
        var label = Node.GetInChildren<Label>(inactive: true);
        label.Text = text;
        label.Color = Color.TryParse(RankColorStringRGBA(elementID), out var color) ? color : Color.White;
    }
}
