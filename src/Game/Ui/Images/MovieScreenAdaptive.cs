namespace Yunfan.Game;

/// <summary>Keeps the proportions of a film that is higher than the screen: it fills the width, and is cut above and below.</summary>
public sealed class MovieScreenAdaptive : Component
{
    protected override void OnFrame()
    {
        if (Get<VideoPlayer>().Texture is not { } film) return;
        Box.SizeDelta = new(0, MathF.Max(0, Box.Width * film.Height / film.Width - Node.Parent.Box.Height));
    }
}
