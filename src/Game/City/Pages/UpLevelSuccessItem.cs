namespace Yunfan.Game;

public class UpLevelSuccessItemView : UIViewBase
{
    public Image Icon;
    public Label LastValue, NextValue;
}

/// <summary>A line of a result page: what something was, and what it is now.</summary>
public static class UpLevelSuccessItem
{
    public static void SetData(Node line, string lastValue, string nextValue, Sprite icon = null)
    {
        var view = line.View<UpLevelSuccessItemView>();
        (view.LastValue.Text, view.NextValue.Text) = (lastValue, nextValue);
        if (icon != null) view.Icon.Sprite = icon;
    }
}
