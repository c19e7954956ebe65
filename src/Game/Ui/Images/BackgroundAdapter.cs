namespace Yunfan.Game;

/// <summary>Enlarges a background that was drawn for the design's size, so that it covers a screen of any shape.</summary>
public sealed class BackgroundAdapter : Component
{
    protected override void OnFrame()
    {
        var size = GlobalManager.pWillScreenSize;
        Node.LocalScale = new(MathF.Max((float)size.x / GlobalManager.DesignWidth, (float)size.y / GlobalManager.DesignHeight));
    }
}
