using Raylib_cs;

namespace Yunfan.Engine;

/// <summary>
/// The GPU's copies of textures. A copy is made when a picture first needs it, and given back when no picture has for a while: so what a page
/// or stage has loaded is freed some time after it is left, and nobody needs to say so.
/// </summary>
sealed class GpuTextures
{
    const int MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, Linear = 0x2601, LinearMipmaps = 0x2703,
        Repeat = 0x2901, ClampToEdge = 0x812F;

    /// <summary>How long an unused copy stays, in seconds; over the budget the longest unused go at once.</summary>
    const double Stay = 20;

    /// <summary>Room for a grown city and a full page together: else each trip between the two decodes their files again.</summary>
    const long Budget = 108 << 20;

    const int DecodedAhead = 12;
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    sealed class Copy
    {
        public uint Name, Version;
        public double LastUse;
    }

    readonly Dictionary<Texture, Copy> copies = [];
    readonly Queue<Texture> missing = [];
    readonly bool liesInHeap = Gl.DrawsInSoftware;
    bool hasTakenRoom;

    public long Bytes { get; private set; }

    public uint NameOf(Texture texture) => copies[texture].Name;

    /// <summary>Brings the textures of these batches up to date, and gives back what has not been needed lately.</summary>
    public void Prepare(Batches batches)
    {
        double now = Clock.RealNow;
        for (int i = 0; i < batches.Count; i++)
        {
            var texture = batches[i].Texture;
            if (!copies.TryGetValue(texture, out var copy))
            {
                copies[texture] = copy = new() { Version = texture.Version };
                Bytes += SizeOf(texture);
                missing.Enqueue(texture);
            }
            else if (copy.Version != texture.Version) Update(texture, copy);
            copy.LastUse = now;
        }
        Sweep(now);
        if (missing.Count > 0) UploadMissing();
        if (!hasTakenRoom || NativeHeap.IsGrowing) return;
        hasTakenRoom = false;
        NativeHeap.KeepRoom();
    }

    static long SizeOf(Texture texture) => texture.Width * texture.Height * 4L * (texture.Exact ? 3 : 4) / 3;

    void Sweep(double now)
    {
        Texture oldest = null;
        foreach (var (texture, copy) in copies)
        {
            if (!texture.Alive || now - copy.LastUse > Stay) Unload(texture);
            else if (copy.LastUse < now && (oldest is null || copy.LastUse < copies[oldest].LastUse)) oldest = texture;
        }
        if (Bytes <= Budget || oldest is null) return;
        Unload(oldest);
        Sweep(now);
    }

    // A new page needs many textures in its first frame: their files are decoded side by side, and whichever is ready goes up.
    void UploadMissing()
    {
        List<Mipmaps> decoding = [];
        while (missing.Count + decoding.Count > 0)
        {
            while (decoding.Count < DecodedAhead && missing.TryDequeue(out var texture)) decoding.Add(new(texture));
            using var ready = decoding[Task.WaitAny([.. decoding.Select(static mipmaps => mipmaps.Filling)])];
            decoding.Remove(ready);
            Upload(ready);
        }
        hasTakenRoom = liesInHeap;
    }

    // The filter comes before the pixels: by it the driver knows to make room for all levels at once, and need not move the first later.
    void Upload(Mipmaps mipmaps)
    {
        var texture = mipmaps.Texture;
        uint name = copies[texture].Name = Gl.NewTexture();
        texture.TakeChanges();
        Rlgl.TextureParameters(name, WrapS, texture.Repeat ? Repeat : ClampToEdge);
        Rlgl.TextureParameters(name, WrapT, texture.Repeat ? Repeat : ClampToEdge);
        Rlgl.TextureParameters(name, MagFilter, Linear);
        Rlgl.TextureParameters(name, MinFilter, texture.Exact ? Linear : LinearMipmaps);
        Rlgl.EnableTexture(name);
        mipmaps.Upload();
    }

    static unsafe void Update(Texture texture, Copy copy)
    {
        copy.Version = texture.Version;
        var (first, end) = texture.TakeChanges();
        if (end <= first) return;
        fixed (byte* rows = &texture.Pixels[first * texture.Width * 4])
            Rlgl.UpdateTexture(copy.Name, 0, first, texture.Width, end - first, Format, rows);
        int levels = 1;
        if (!texture.Exact) Rlgl.GenTextureMipmaps(copy.Name, texture.Width, texture.Height, Format, &levels);
    }

    void Unload(Texture texture)
    {
        copies.Remove(texture, out var copy);
        Rlgl.UnloadTexture(copy.Name);
        Bytes -= SizeOf(texture);
    }

    public void Clear()
    {
        foreach (var texture in copies.Keys) Unload(texture);
    }
}
