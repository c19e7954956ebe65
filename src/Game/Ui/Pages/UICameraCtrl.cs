namespace Yunfan.Game;

/// <summary>Fits the size for which everything is drawn to the screen: the interface never gets smaller than its design.</summary>
public sealed class UICameraCtrl : Component
{
    public const int DesignWidth = 720, DesignHeight = 1280;

    /// <summary>The size of the interface in its own units. One side is the design's, the other grows to the screen's shape.</summary>
    public static (int Width, int Height) GetWillScreenSize(int designWidth = DesignWidth, int designHeight = DesignHeight)
    {
        float screen = (float)Screen.Height / Screen.Width, design = (float)designHeight / designWidth;
        return design < screen ? (designWidth, (int)MathF.Ceiling(screen * designWidth))
            : design > screen ? ((int)MathF.Ceiling(designHeight / screen), designHeight)
            : (designWidth, designHeight);
    }

    protected override void OnFirstFrame()
    {
        if (Get<Camera>() is { } camera) camera.OrthographicSize = GetWillScreenSize().Height / 2f;
    }
}
