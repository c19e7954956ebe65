namespace Yunfan.Art;

/// <summary>One note of an instrument: frequency in Hz and how long it is held; it may ring on.</summary>
public delegate float[] Instrument(float frequency, float seconds);

/// <summary>The small band of the island.</summary>
public static class Instruments
{
    const int Rate = Wave.Rate;

    static float[] Make(float seconds, Func<float, float> sample)
    {
        var s = new float[(int)(seconds * Rate)];
        for (int i = 0; i < s.Length; i++) s[i] = sample(i / (float)Rate);
        return s;
    }

    static float Sine(float turns) => Sin(2 * PI * (turns - Floor(turns)));
    static float Attack(float t, float seconds) => Min(1, t / seconds);

    /// <summary>Held notes: up, full, and down again after the note's end.</summary>
    static float Held(float t, float hold, float up, float down) => Min(1, t / up) * Max(0, Min(1, (hold + down - t) / down));

    /// <summary>Wooden bars: the melody of the town.</summary>
    public static float[] Marimba(float f, float hold) => Make(.9f, t =>
        Attack(t, .003f) * (Exp(-5.5f * t) * Sine(f * t) + .28f * Exp(-16 * t) * Sine(f * 3.93f * t) + .1f * Exp(-38 * t) * Sine(f * 9.2f * t)));

    /// <summary>Small bells.</summary>
    public static float[] Bell(float f, float hold) => Make(2.2f, t =>
        Attack(t, .002f) * (Exp(-2 * t) * Sine(f * t) + .4f * Exp(-3.4f * t) * Sine(f * 2.76f * t) + .16f * Exp(-7 * t) * Sine(f * 5.4f * t)));

    /// <summary>Metal bars that sing a melody. Their overtones are in tune, which those of bells, deeper than small ones, would not be.</summary>
    public static float[] Vibraphone(float f, float hold) => Make(2.2f, t =>
        Attack(t, .002f) * (Exp(-2 * t) * Sine(f * t) + .3f * Exp(-4 * t) * Sine(f * 4 * t) + .1f * Exp(-12 * t) * Sine(f * 10 * t)));

    /// <summary>A plucked string: it starts as a corner near its end, which runs round and round and smooths itself on the way.</summary>
    public static float[] Ukulele(float f, float hold)
    {
        // A high string goes round more often; smoothed as much each time as a low one, it would be gone at once
        float smooth = .5f * Min(1, 300 / f), kept = Exp(-1 / f);
        // The way is hardly ever a whole number of samples; rounding it would put the string out of tune
        float round = Rate / f - smooth;
        int length = (int)round;
        float part = round - length;
        var s = new float[(int)(1.1f * Rate)];
        for (int i = 0; i < length + 2; i++) s[i] = Min(i / (.2f * length), (length - i) / (.8f * length)) + .25f * Chance(length, i);
        // The mean would stay as a hum too deep to hear
        float mean = s.Take(length + 2).Average();
        for (int i = 0; i < length + 2; i++) s[i] -= mean;
        for (int i = length + 2; i < s.Length; i++) s[i] = kept * (Before(i, 0) * (1 - smooth) + Before(i, 1) * smooth);
        for (int i = s.Length - 1; i > 0; i--) s[i] = (s[i] + s[i - 1]) * .5f * Attack(i / (float)Rate, .002f) * Exp(-2.2f * i / Rate);
        s[0] = 0;
        return s;

        float Before(int i, int more) => s[i - length - more] * (1 - part) + s[Math.Max(0, i - length - 1 - more)] * part;
    }

    public static float[] Flute(float f, float hold) => Make(hold + .15f, t =>
    {
        float turns = f * t + .0012f * f / 5.4f * Sine(5.4f * t) * Min(1, t * 3);
        return Held(t, hold, .05f, .14f) * (Sine(turns) + .22f * Sine(2 * turns) + .07f * Sine(3 * turns)) * .8f;
    });

    /// <summary>Darker and rounder than the flute.</summary>
    public static float[] Clarinet(float f, float hold) => Make(hold + .12f, t =>
        Held(t, hold, .04f, .11f) * (Sine(f * t) + .06f * Sine(2 * f * t) + .3f * Sine(3 * f * t) + .12f * Sine(5 * f * t)) * .8f);

    /// <summary>A soft carpet of strings.</summary>
    public static float[] Strings(float f, float hold) => Make(hold + .7f, t =>
    {
        float sum = 0;
        // The outer two stand a quarter turn off: the middle one is never cancelled by them
        foreach (var (detune, turn, part) in new[] { (.9965f, .25f, .6f), (1, 0, 1.4f), (1.0035f, .25f, .6f) })
            for (int n = 1; n < 5; n++) sum += Sine(f * detune * n * t + turn) * part / (n * n);
        return Held(t, hold, .35f, .7f) * sum * .3f;
    });

    /// <summary>With overtones enough to be followed on a speaker that does not give its lowest tone.</summary>
    public static float[] Bass(float f, float hold) => Make(hold + .25f, t =>
        Attack(t, .006f) * Exp(-2.4f * t) * Max(0, Min(1, (hold + .25f - t) / .2f))
            * (.9f * Sine(f * t) + .5f * Sine(2 * f * t) + .2f * Sine(3 * f * t)));

    /// <summary>Full and bright, for trumpets and brass.</summary>
    public static float[] Brass(float f, float hold) => Make(hold + .12f, t =>
    {
        float sum = 0, open = Min(1, t * 14);
        for (int n = 1; n < 8; n++) sum += Sine(f * n * t) / n * Pow(open, n * .5f);
        return Held(t, hold, .02f, .1f) * sum * .5f;
    });

    // ---- Without a tone of their own ----

    static float Noise(int i) => Chance(77, i) * 2 - 1;

    public static float[] Drum(float low = 52, float high = 130, float seconds = .34f)
    {
        float turns = 0;
        return Make(seconds, t =>
        {
            turns += (low + (high - low) * Exp(-26 * t)) / Rate;
            return Attack(t, .002f) * Exp(-9 * t) * Sine(turns);
        });
    }

    public static float[] Shaker()
    {
        float last = 0;
        return Make(.06f, t =>
        {
            float now = Noise((int)(t * Rate)), high = now - last;
            last = now;
            return Attack(t, .008f) * Exp(-60 * t) * high * .5f;
        });
    }

    public static float[] Brush() => Hiss(.16f, 22, .35f);

    public static float[] Wood(float f = 880) => Make(.12f, t => Attack(t, .001f) * Exp(-42 * t) * (Sine(f * t) + .5f * Sine(f * 1.52f * t)));

    /// <summary>Noise that dies away; the smaller the brightness, the duller.</summary>
    public static float[] Hiss(float seconds, float decay, float brightness)
    {
        float smooth = 0;
        return Make(seconds, t =>
        {
            smooth += (Noise((int)(t * Rate)) - smooth) * brightness;
            return Attack(t, .004f) * Exp(-decay * t) * smooth;
        });
    }

    /// <summary>A tone that slides from one height to another.</summary>
    public static float[] Slide(float from, float to, float seconds, float decay = 2)
    {
        float turns = 0;
        return Make(seconds, t =>
        {
            turns += from * Pow(to / from, t / seconds) / Rate;
            return Attack(t, .01f) * Exp(-decay * t) * (Sine(turns) + .2f * Sine(2 * turns));
        });
    }

    /// <summary>A syllable of a small person: a buzz shaped by two vowels, whose height bends a little.</summary>
    public static float[] Voice(float f, float seconds, int vowel)
    {
        (float A, float B)[] vowels = [(730, 1090), (530, 1840), (390, 1990), (570, 840), (440, 1020)];
        var (a, b) = vowels[vowel % vowels.Length];
        float turns = 0;
        return Make(seconds + .05f, t =>
        {
            turns += f * (1 + .06f * Sin(PI * t / seconds)) / Rate;
            float sum = 0;
            for (int n = 1; n < 14; n++)
            {
                float h = f * n, near = Exp(-Pow((h - a) / 190, 2)) + .6f * Exp(-Pow((h - b) / 240, 2)) + .05f;
                sum += Sine(turns * n) * near;
            }
            return Held(t, seconds, .018f, .05f) * sum * .4f;
        });
    }
}
