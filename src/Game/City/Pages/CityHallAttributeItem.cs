namespace Yunfan.Game;

/// <summary>A bonus in percent; without one it hides.</summary>
public sealed class CityHallAttributeItem : Component
{
    public Label _Value;

    public void SetData(int value)
    {
        _Value.Text = $"+{value}%";
        Node.Active = value > 0;
    }
}
