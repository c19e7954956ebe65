using System.Buffers.Binary;

namespace Yunfan.Engine;

/// <summary>
/// Music in a fifth of its size: the Quite OK Audio format, with one channel. Each sample is guessed from the four before it, and what the guess
/// lacks is written in three bits, in steps whose size is chosen anew for every twenty samples.
/// </summary>
public static class Qoa
{
    const int Slice = 20, Frame = 256 * Slice, FrameHead = 24, WavHead = 44;

    static readonly int[] steps = [1, 7, 21, 45, 84, 138, 211, 304, 421, 562, 731, 928, 1157, 1419, 1715, 2048];
    /// <summary>What the three bits add, for each size of steps.</summary>
    static readonly int[][] corrections = Array.ConvertAll(steps, static step =>
        Array.ConvertAll([.75, -.75, 2.5, -2.5, 4.5, -4.5, 7, -7], part => (int)Math.Round(part * step, MidpointRounding.AwayFromZero)));

    /// <summary>The last four samples and how much each of them counts.</summary>
    record struct Guesser(int S0, int S1, int S2, int S3, int W0, int W1, int W2, int W3)
    {
        /// <summary>Guesses a sample, corrects it and learns from it.</summary>
        public int Next(int correction)
        {
            int sample = Math.Clamp(Guess + correction, short.MinValue, short.MaxValue), lesson = correction >> 4;
            W0 += S0 < 0 ? -lesson : lesson;
            W1 += S1 < 0 ? -lesson : lesson;
            W2 += S2 < 0 ? -lesson : lesson;
            W3 += S3 < 0 ? -lesson : lesson;
            (S0, S1, S2, S3) = (S1, S2, S3, sample);
            return sample;
        }

        public readonly int Guess => (S0 * W0 + S1 * W1 + S2 * W2 + S3 * W3) >> 13;

        /// <summary>Weights that run away would no longer fit into a frame's head.</summary>
        public readonly long Wildness => Math.Max(0, (((long)W0 * W0 + (long)W1 * W1 + (long)W2 * W2 + (long)W3 * W3) >> 18) - 2303);
    }

    public static bool Is(ReadOnlySpan<byte> file) => file.StartsWith("qoaf"u8);

    static long SizeOf(long samples) => 8 + (samples + Frame - 1) / Frame * FrameHead + (samples + Slice - 1) / Slice * 8;

    // ---- Reading ----

    /// <summary>Seconds; 0 for a file that is damaged or not mono.</summary>
    public static float LengthOf(ReadOnlySpan<byte> file)
    {
        if (!Is(file) || file.Length < 12 || file[8] != 1) return 0;
        int count = BinaryPrimitives.ReadInt32BigEndian(file[4..]), rate = RateOf(file);
        return count < 0 || rate == 0 || SizeOf(count) > file.Length ? 0 : count / (float)rate;
    }

    static int RateOf(ReadOnlySpan<byte> file) => BinaryPrimitives.ReadInt32BigEndian(file[8..]) & 0xFFFFFF;

    /// <summary>The sound as a WAV file.</summary>
    public static byte[] Read(ReadOnlySpan<byte> file)
    {
        if (LengthOf(file) == 0) throw new InvalidDataException("no QOA sound that can be read");
        int count = BinaryPrimitives.ReadInt32BigEndian(file[4..]);
        var wav = WavOf(count, RateOf(file));
        var sound = wav.AsSpan(WavHead);
        var rest = file[8..];
        var guesser = new Guesser();
        for (int at = 0; at < count; at += Slice)
        {
            if (at % Frame == 0)
            {
                guesser = new(Number(rest, 0), Number(rest, 1), Number(rest, 2), Number(rest, 3),
                    Number(rest, 4), Number(rest, 5), Number(rest, 6), Number(rest, 7));
                rest = rest[FrameHead..];
            }
            ulong slice = BinaryPrimitives.ReadUInt64BigEndian(rest);
            rest = rest[8..];
            var corrected = corrections[slice >> 60];
            for (int i = at, shift = 57; i < Math.Min(at + Slice, count); i++, shift -= 3)
                BinaryPrimitives.WriteInt16LittleEndian(sound[(i * 2)..], (short)guesser.Next(corrected[(int)(slice >> shift) & 7]));
        }
        return wav;

        static int Number(ReadOnlySpan<byte> head, int i) => BinaryPrimitives.ReadInt16BigEndian(head[(8 + 2 * i)..]);
    }

    static byte[] WavOf(int samples, int rate)
    {
        var wav = new byte[WavHead + samples * 2];
        "RIFF    WAVEfmt "u8.CopyTo(wav);
        "data"u8.CopyTo(wav.AsSpan(36));
        (int At, int Number)[] head =
            [(4, wav.Length - 8), (16, 16), (20, 1 | 1 << 16), (24, rate), (28, rate * 2), (32, 2 | 16 << 16), (40, samples * 2)];
        foreach (var (at, number) in head) BinaryPrimitives.WriteInt32LittleEndian(wav.AsSpan(at), number);
        return wav;
    }

    // ---- Writing ----

    public static byte[] Write(ReadOnlySpan<short> samples, int rate)
    {
        var file = new byte[SizeOf(samples.Length)];
        "qoaf"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(4), samples.Length);
        var rest = file.AsSpan(8);
        var guesser = new Guesser(0, 0, 0, 0, 0, 0, -(1 << 13), 1 << 14);
        for (int at = 0; at < samples.Length; at += Slice)
        {
            if (at % Frame == 0)
            {
                int count = Math.Min(Frame, samples.Length - at), size = FrameHead + (count + Slice - 1) / Slice * 8;
                BinaryPrimitives.WriteInt64BigEndian(rest, 1L << 56 | (long)rate << 32 | (long)count << 16 | (long)size);
                int[] state = [guesser.S0, guesser.S1, guesser.S2, guesser.S3, guesser.W0, guesser.W1, guesser.W2, guesser.W3];
                for (int i = 0; i < 8; i++) BinaryPrimitives.WriteInt16BigEndian(rest[(8 + 2 * i)..], (short)state[i]);
                rest = rest[FrameHead..];
            }
            BinaryPrimitives.WriteUInt64BigEndian(rest, Nearest(samples.Slice(at, Math.Min(Slice, samples.Length - at)), ref guesser));
            rest = rest[8..];
        }
        return file;
    }

    /// <summary>Tries all sizes of steps and keeps the one that comes nearest.</summary>
    static ulong Nearest(ReadOnlySpan<short> samples, ref Guesser guesser)
    {
        long least = long.MaxValue;
        ulong nearest = 0;
        var start = guesser;
        for (int size = 0; size < steps.Length; size++)
        {
            var trial = start;
            long error = 0;
            ulong bits = (ulong)size;
            foreach (int sample in samples)
            {
                int code = CodeOf(sample - trial.Guess, steps[size]);
                long missed = sample - trial.Next(corrections[size][code]);
                error += missed * missed + trial.Wildness * trial.Wildness;
                if (error >= least) break;
                bits = bits << 3 | (uint)code;
            }
            if (error < least) (least, nearest, guesser) = (error, bits << (Slice - samples.Length) * 3, trial);
        }
        return nearest;
    }

    static int CodeOf(int lacking, int step)
    {
        double size = Math.Abs((double)lacking / step);
        return (size < 1.625 ? 0 : size < 3.5 ? 2 : size < 5.75 ? 4 : 6) + (lacking < 0 ? 1 : 0);
    }
}
