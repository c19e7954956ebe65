using System.Text;

namespace Yunfan.Art;

/// <summary>Sound in the making: samples that things are mixed into, then one mono WAV file.</summary>
public sealed class Wave(float seconds)
{
    public const int Rate = 24000;
    /// <summary>Bytes before the samples of a WAV file.</summary>
    public const int HeadSize = 44;
    /// <summary>The loudness of a short sound is that of its loudest 0.4 seconds.</summary>
    public const int ShortStretch = Rate * 2 / 5;
    /// <summary>Leaves room for the sounds beside it: what is louder than the first is rounded off, so that nothing reaches the second.</summary>
    const float Soft = .25f, HighestPeak = .5f;

    readonly float[] samples = new float[(int)(seconds * Rate)];

    /// <summary>In LUFS, on average.</summary>
    public float Loudness => Art.Loudness.Of(samples, samples.Length);

    /// <summary>Mixes a sound in. What rings on beyond the end goes on at the beginning when the wave is a loop.</summary>
    public Wave Add(float at, float[] sound, float gain = 1, bool loop = false)
    {
        int start = (int)(at * Rate);
        for (int i = 0; i < sound.Length; i++)
        {
            int place = start + i;
            if (loop) place %= samples.Length;
            else if (place >= samples.Length) break;
            // Nothing ends with a crack
            samples[place] += sound[i] * gain * Min(1, (sound.Length - i) / (Rate * .012f));
        }
        return this;
    }

    /// <summary>A small room: four echoes that feed on themselves. A loop is played twice, so that its beginning knows its end.</summary>
    public Wave Room(float amount, bool loop = false)
    {
        int[] delays = [1117, 1361, 1559, 1801];
        var lines = Array.ConvertAll(delays, d => new float[d]);
        var wet = new float[samples.Length];
        for (int pass = loop ? 0 : 1; pass < 2; pass++)
            for (int i = 0; i < samples.Length; i++)
            {
                float sum = 0;
                for (int k = 0; k < lines.Length; k++)
                {
                    ref var slot = ref lines[k][i % delays[k]];
                    sum += slot;
                    slot = samples[i] * .5f + slot * .66f;
                }
                wet[i] = sum * .25f;
            }
        for (int i = 0; i < samples.Length; i++) samples[i] += wet[i] * amount;
        return this;
    }

    /// <summary>
    /// A single sound as 16-bit WAV, so loud in LUFS at its loudest. It fades to silence at its end, where notes may still ring.
    /// </summary>
    public byte[] File(float loudness)
    {
        int fade = Math.Min(Rate / 4, samples.Length / 3);
        for (int i = 1; i <= fade; i++) samples[^i] *= Pow(Sin(PI / 2 * (i - 1) / fade), 2);
        var data = Samples(loudness, ShortStretch);
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(HeadSize - 8 + data.Length * 2);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1); // plain samples
        writer.Write((short)1); // mono
        writer.Write(Rate);
        writer.Write(Rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(data.Length * 2);
        foreach (short sample in data) writer.Write(sample);
        return stream.ToArray();
    }

    /// <summary>The samples of music that is so loud on average.</summary>
    public short[] Samples(float loudness) => Samples(loudness, samples.Length);

    short[] Samples(float loudness, int stretch)
    {
        float gain = Pow(10, (loudness - Art.Loudness.Of(samples, stretch)) / 20);
        return Array.ConvertAll(samples, s => (short)(Round(s * gain) * short.MaxValue));
    }

    static float Round(float sample)
    {
        float above = Abs(sample) - Soft;
        return above <= 0 ? sample : Sign(sample) * (Soft + (HighestPeak - Soft) * Tanh(above / (HighestPeak - Soft)));
    }
}
