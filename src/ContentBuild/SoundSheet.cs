using System.Buffers.Binary;
using Yunfan.Art;
using Yunfan.Engine;

namespace Yunfan.ContentBuild;

/// <summary>Loudness in LUFS, peak in dB, how many dB of loudness a small speaker loses, seconds, and what is wrong with them or "".</summary>
public readonly record struct SoundMeasure(string Name, float Loudness, float Peak, float Lost, float Length, string Fault);

/// <summary>Measures all sounds as they are packed, so that none is lost beside the others, on a small speaker, or drowns them.</summary>
public static class SoundSheet
{
    /// <summary>Hz; a small speaker gives nothing below it.</summary>
    const float SmallSpeaker = 250;

    /// <summary>Music may lose a little more of itself: it has a bass.</summary>
    static IEnumerable<SoundMeasure> Music() => Tunes.All.AsParallel().AsOrdered().WithDegreeOfParallelism(Program.Cores)
        .Select(static t => Measure(t.Name, Qoa.Read(Qoa.Write(t.Play(), Wave.Rate)), Tune.Loudness, int.MaxValue, mostLost: 4, longest: 200));

    public static IEnumerable<SoundMeasure> ShortSounds() => Sounds.All().AsParallel().AsOrdered().WithDegreeOfParallelism(Program.Cores)
        .Select(static s => Measure(s.Name, s.Make(), s.Loudness, Wave.ShortStretch, mostLost: 3, longest: 3));

    static SoundMeasure Measure(string name, byte[] wav, float wanted, int stretch, float mostLost, float longest)
    {
        var samples = new float[(wav.Length - Wave.HeadSize) / 2];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = BinaryPrimitives.ReadInt16LittleEndian(wav.AsSpan(Wave.HeadSize + 2 * i)) / (float)short.MaxValue;
        stretch = Math.Min(stretch, Math.Max(samples.Length, Wave.ShortStretch));
        float loudness = Loudness.Of(samples, stretch), lost = loudness - Loudness.Of(samples, stretch, SmallSpeaker);
        float length = samples.Length / (float)Wave.Rate;
        string fault = MathF.Abs(loudness - wanted) > 1 ? $"its family has {wanted} LUFS"
            : lost > mostLost ? $"a small speaker may lose {mostLost} dB"
            : length > longest ? $"it may last {longest} s"
            : "";
        return new(name, loudness, 20 * MathF.Log10(samples.Max(MathF.Abs)), lost, length, fault);
    }

    public static int Print()
    {
        int faults = 0;
        Console.WriteLine("  LUFS   peak   lost  seconds");
        foreach (var s in Music().Concat(ShortSounds()))
        {
            Console.WriteLine($"{s.Loudness,6:0.0} {s.Peak,6:0.0} {s.Lost,6:0.0} {s.Length,8:0.00}  {s.Name}{(s.Fault == "" ? "" : ": " + s.Fault)}");
            if (s.Fault != "") faults++;
        }
        return faults == 0 ? 0 : 1;
    }
}
