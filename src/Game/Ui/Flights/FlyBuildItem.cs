namespace Yunfan.Game;

/// <summary>A gain with its amount, on its way to the bag.</summary>
public sealed class FlyBuildItem : Component
{
    public Image ui_imgIcon;
    public Label addValue;

    public void SetIcon(Sprite icon) => ui_imgIcon.Sprite = icon;

    public void SetValue(long amount)
    {
        addValue.Node.Active = amount > 0;
        addValue.Text = "+" + amount;
    }
}
