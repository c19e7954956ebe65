using SkiaSharp;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>
/// Writes films as animated WebP. Each frame is encoded by itself: so they are made side by side without the whole film in memory, and a slow machine
/// can leave some out.
/// </summary>
static class FilmWriter
{
    const int HeadLength = 12;

    public static void Write(Film film, string path)
    {
        var paint = film.Open();
        var frames = new byte[(int)(film.Seconds * Film.FramesPerSecond)][];
        Parallel.For(0, frames.Length, new() { MaxDegreeOfParallelism = Program.Cores },
            i => frames[i] = Encode(canvas => paint(canvas, (float)i / Film.FramesPerSecond), film.Quality));

        string fresh = path + ".new";
        using (var file = new BinaryWriter(File.Create(fresh))) Write(file, frames);
        File.Move(fresh, path, overwrite: true);      // a game that plays it meanwhile goes on with the old one
    }

    static byte[] Encode(Action<SKCanvas> paint, int quality)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Film.Width, Film.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        surface.Canvas.Scale(Film.Scale);
        paint(surface.Canvas);
        using var pixels = surface.PeekPixels();
        using var picture = pixels.Encode(SKEncodedImageFormat.Webp, quality);
        return picture.Span[HeadLength..].ToArray();
    }

    /// <summary>A file of chunks, each with its name and length before it: size and kind, background and repeats, and the frames.</summary>
    static void Write(BinaryWriter file, byte[][] frames)
    {
        const int chunkHead = 8, frameHead = 16;
        const byte isAnimated = 2, replacesTheLast = 2;
        file.Write("RIFF"u8);
        file.Write(HeadLength - chunkHead + chunkHead + 10 + chunkHead + 6 + frames.Sum(frame => chunkHead + frameHead + frame.Length));
        file.Write("WEBPVP8X"u8);
        file.Write(10);
        file.Write((int)isAnimated);
        WriteSize();
        file.Write("ANIM"u8);
        file.Write(6);
        file.Write(new byte[6]);
        for (int i = 0; i < frames.Length; i++)
        {
            file.Write("ANMF"u8);
            file.Write(frameHead + frames[i].Length);
            file.Write(new byte[6]);      // at the upper left
            WriteSize();
            Write24((i + 1) * 1000 / Film.FramesPerSecond - i * 1000 / Film.FramesPerSecond);
            file.Write(replacesTheLast);
            file.Write(frames[i]);
        }

        void WriteSize()
        {
            Write24(Film.Width - 1);
            Write24(Film.Height - 1);
        }

        void Write24(int number)
        {
            file.Write((ushort)number);
            file.Write((byte)(number >> 16));
        }
    }
}
