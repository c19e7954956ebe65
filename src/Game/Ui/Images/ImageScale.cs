namespace Yunfan.Game;

/// <summary>Lets the picture on this node bounce when the button or switch below it is clicked.</summary>
public sealed class ImageScale : Component
{
    public Ease m_myEase = Ease.InOutBack;

    protected override void OnFirstFrame()
    {
        if (Node.GetInParents<ButtonScaler>() is { } button) button.onClickEvent += DoScale;
        else if (Node.GetInParents<Toggle>() is { } toggle) toggle.Clicked += DoScale;
    }

    public void DoScale()
    {
        Node.LocalScale = new(1.2f, 1.2f, 1);
        Node.ScaleTo(1, .1f, m_myEase).SetUnscaled();
    }
}
