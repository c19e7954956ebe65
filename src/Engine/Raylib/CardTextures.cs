using Raylib_cs;

namespace Yunfan.Engine;

/// <summary>
/// The graphics card's copies of textures: made on first use, brought up to date, and given back when nobody has the texture any more.
/// </summary>
sealed class CardTextures
{
    const int MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, Linear = 0x2601, LinearMipmaps = 0x2703,
        Repeat = 0x2901, ClampToEdge = 0x812F;

    readonly List<(WeakReference<Texture> Texture, uint Card)> copies = [];

    public unsafe uint Of(Texture t)
    {
        if (t.CardVersion == t.Version) return t.Card;
        t.CardVersion = t.Version;
        var (first, end) = t.TakeChanges();
        fixed (byte* pixels = t.Pixels)
        {
            if (t.Card == 0)
            {
                t.Card = Rlgl.LoadTexture(pixels, t.Width, t.Height, PixelFormat.UncompressedR8G8B8A8, 1);
                copies.Add((new(t), t.Card));
                Rlgl.TextureParameters(t.Card, WrapS, t.Repeat ? Repeat : ClampToEdge);
                Rlgl.TextureParameters(t.Card, WrapT, t.Repeat ? Repeat : ClampToEdge);
                Rlgl.TextureParameters(t.Card, MagFilter, Linear);
                Rlgl.TextureParameters(t.Card, MinFilter, t.Exact ? Linear : LinearMipmaps);
            }
            else if (end > first)
                Rlgl.UpdateTexture(t.Card, 0, first, t.Width, end - first, PixelFormat.UncompressedR8G8B8A8, pixels + first * t.Width * 4);
        }
        int levels = 1;
        if (!t.Exact) Rlgl.GenTextureMipmaps(t.Card, t.Width, t.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        return t.Card;
    }

    /// <summary>Gives back what no living texture needs.</summary>
    public void Sweep()
    {
        for (int i = copies.Count - 1; i >= 0; i--)
        {
            if (copies[i].Texture.TryGetTarget(out var t) && t.Alive) continue;
            Rlgl.UnloadTexture(copies[i].Card);
            copies.RemoveAt(i);
        }
    }

    /// <summary>Forgets all copies, so that another window can make its own.</summary>
    public void Clear()
    {
        foreach (var (texture, card) in copies)
        {
            Rlgl.UnloadTexture(card);
            if (texture.TryGetTarget(out var t)) (t.Card, t.CardVersion) = (0, 0);
        }
        copies.Clear();
    }
}
