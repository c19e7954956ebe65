namespace Yunfan.Art;

/// <summary>How loud an ear finds a sound, in LUFS (ITU-R BS.1770): it hears high notes better than low ones.</summary>
public static class Loudness
{
    /// <summary>The loudness of the loudest stretch of so many samples. A shorter sound counts as if silence followed it.</summary>
    /// <param name="lowest">What a speaker gives that is silent below this frequency, in Hz.</param>
    public static float Of(float[] samples, int stretch, float lowest = 0)
    {
        var heard = Array.ConvertAll(samples, static s => (double)s);
        for (int steep = 0; lowest > 0 && steep < 2; steep++) Filter(heard, lowest, .7072, low: 0, middle: 0, high: 1);
        Filter(heard, 1682, .7072, low: 1, middle: 1.2587, high: 1.5849);
        Filter(heard, 38.1, .5003, low: 0, middle: 0, high: 1);
        double sum = 0, most = 1e-12;
        for (int i = 0; i < heard.Length; i++)
        {
            sum += heard[i] * heard[i];
            if (i >= stretch) sum -= heard[i - stretch] * heard[i - stretch];
            most = Math.Max(most, sum);
        }
        return (float)(10 * Math.Log10(most / stretch) - .691);
    }

    /// <summary>Multiplies what lies below, at and above a frequency.</summary>
    static void Filter(double[] samples, double frequency, double width, double low, double middle, double high)
    {
        double k = Math.Tan(Math.PI * frequency / Wave.Rate), kk = k * k, slope = k / width, whole = 1 + slope + kk;
        double b0 = (high + middle * slope + low * kk) / whole, b1 = 2 * (low * kk - high) / whole, b2 = (high - middle * slope + low * kk) / whole;
        double a1 = 2 * (kk - 1) / whole, a2 = (1 - slope + kk) / whole;
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            double x = samples[i], y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1, samples[i]) = (x1, x, y1, y, y);
        }
    }
}
