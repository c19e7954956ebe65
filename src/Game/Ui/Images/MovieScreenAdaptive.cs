namespace Yunfan.Game;

/// <summary>Keeps the proportions of a film that is higher than the screen: it fills the width, and is cut above and below.</summary>
public sealed class MovieScreenAdaptive : Component
{
    protected override void OnActivated() => OnSizeChanged();

    protected override void OnSizeChanged()
    {
        if (!Running) return;
        var film = Get<Image>().Sprite.Size;
        Box.SizeDelta = new(0, MathF.Max(0, Box.Width * film.Y / film.X - Node.Parent.Box.Height));
    }
}
