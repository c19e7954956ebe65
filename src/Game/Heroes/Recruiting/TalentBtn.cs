namespace Yunfan.Game;

/// <summary>A tab with one caption while it is selected and another while it is not.</summary>
public class TalentBtn : Component
{
    public Label selectedText, unselectedText;

    public void SetSelect(bool selected) => (selectedText.Node.Active, unselectedText.Node.Active) = (selected, !selected);
}
