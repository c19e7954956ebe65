namespace Yunfan.Game;

/// <summary>A short bounce of the picture on this node.</summary>
public sealed class ImageScale : Component
{
    public Ease m_myEase = Ease.InOutBack;

    public void DoScale()
    {
        Node.LocalScale = new(1.2f, 1.2f, 1);
        Node.ScaleTo(1, .1f, m_myEase).SetUnscaled();
    }
}
