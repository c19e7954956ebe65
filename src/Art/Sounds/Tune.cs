namespace Yunfan.Art;

/// <summary>
/// A piece of music that plays round and round: first the leading instrument has the melody, then another, and after each nobody sings for
/// a while. Notes are written as steps of the scale, one for each eighth: "5 - 6' 0" is the fifth held for two, the sixth an octave up, a
/// rest. "," is an octave down, "|" only helps the eye. Each bar has one chord.
/// Rhythms are strings of the same eighths, "x" for a stroke, and come again in every bar.
/// </summary>
public sealed record Tune(string Name, float EighthsAMinute, int Key, Instrument Lead, string Chords, string Melody)
{
    const int Rounds = 2;
    /// <summary>In LUFS: it lies well below the sounds of what one does.</summary>
    public const float Loudness = -31;
    /// <summary>How many dB the melody is louder than what accompanies it.</summary>
    const float AboveBand = 4;

    /// <summary>Has the melody in the second round, while the first instrument plays along softly.</summary>
    public required Instrument Again { get; init; }
    /// <summary>The chords of the bars between two melodies, in which strings and second instrument are alone.</summary>
    public required string Interlude { get; init; }
    public required Instrument Second { get; init; }
    public required string SecondRhythm { get; init; }
    public bool Minor { get; init; }
    public string BassRhythm { get; init; } = "x...x...";
    public string Drum { get; init; } = "";
    public string Brush { get; init; } = "";
    public string Shaker { get; init; } = "";
    public float Strings { get; init; } = .2f;

    /// <summary>
    /// In Hz. What accompanies keeps to the octave above: its chords then follow one another in small steps and leave the heights to the
    /// melody, and no bass is so deep that it only growls.
    /// </summary>
    const float LowestBass = 80, LowestStrings = 190, LowestSecond = 255;

    static readonly int[] MajorSteps = [0, 2, 4, 5, 7, 9, 11], MinorSteps = [0, 2, 3, 5, 7, 8, 10];

    int[] Steps => Minor ? MinorSteps : MajorSteps;

    float Hz(int step, int octave = 0)
    {
        int up = (step - 1) / 7 + octave;
        return 440 * Pow(2, (Key + Steps[(step - 1) % 7] + up * 12 - 69) / 12f);
    }

    public short[] Play()
    {
        int[] chords = [.. Words(Chords + " " + Interlude).Select(w => int.Parse(w, CultureInfo.InvariantCulture))];
        string[] notes = [.. Words(Melody)];
        int sungBars = Words(Chords).Count(), eighths = notes.Length / sungBars, round = chords.Length * eighths;
        if (eighths * sungBars != notes.Length) throw new FormatException($"{Name}: {notes.Length} eighths don't fill {sungBars} bars");
        if (SoundEffects.Scale.Any(note => !Steps.Contains((note + 120 - Key) % 12)))
            throw new FormatException($"{Name}: the short sounds would ring out of key; let it stand in C, F or G major, or in A, D or E minor");
        float eighth = 60 / EighthsAMinute;
        var wave = new Wave(round * eighth * Rounds);
        void Add(float at, float[] sound, float gain) => wave.Add(at * eighth, sound, gain, loop: true);

        void Sing(Instrument instrument, int start, float loudness)
        {
            var sung = new List<(int At, float[] Sound)>();
            for (int i = 0; i < notes.Length; i++)
            {
                if (notes[i] is "-" or "0") continue;
                int hold = 1;
                while (i + hold < notes.Length && notes[i + hold] == "-") hold++;
                int octave = notes[i].Count(c => c == '\'') - notes[i].Count(c => c == ',');
                float stress = i % eighths == 0 ? 1 : .85f;
                var sound = instrument(Hz(notes[i][0] - '0', octave), hold * eighth * .95f);
                sung.Add((start + i, Array.ConvertAll(sound, s => s * stress)));
            }
            // Held notes carry more than struck ones; the melody is as loud with either
            double energy = sung.Sum(static note => note.Sound.Length * Math.Pow(10, Art.Loudness.Of(note.Sound, note.Sound.Length) / 10));
            float gain = (float)Math.Sqrt(Math.Pow(10, loudness / 10) * notes.Length * eighth * Wave.Rate / energy);
            foreach (var (at, sound) in sung) Add(at, sound, gain);
        }

        Instrument strings = Remembering(Instruments.Strings), bass = Remembering(Instruments.Bass), second = Remembering(Second);
        float strum = .25f * Evenness(Second);
        for (int bar = 0; bar < chords.Length * Rounds; bar++)
        {
            int at = bar * eighths, root = chords[bar % chords.Length];
            if (Strings > 0)
                foreach (float tone in Chord(root, LowestStrings)) Add(at, strings(tone, eighths * eighth), Strings / 2);
            Strokes(BassRhythm, (k, n) => Add(at + k, bass(Within(LowestBass, Hz(n % 2 == 0 ? root : root + 4)), eighth * 2), .25f));
            var chord = Chord(root, LowestSecond);
            Strokes(SecondRhythm, (k, n) =>
            {
                // Strummed: the strings follow one another by a hair
                for (int i = 0; i < chord.Length; i++) Add(at + k + i * .05f, second(chord[i], eighth), n == 0 ? strum : strum * .7f);
            });
            if (bar % chords.Length >= sungBars) continue;
            Strokes(Drum, (k, _) => Add(at + k, Instruments.Drum(), .4f));
            Strokes(Brush, (k, _) => Add(at + k, Instruments.Brush(), .6f));
            Strokes(Shaker, (k, n) => Add(at + k, Instruments.Shaker(), n % 2 == 0 ? .45f : .28f));
        }

        float band = wave.Loudness;
        Sing(Lead, 0, band + AboveBand);
        // Two in unison are louder than one
        Sing(Again, round, band + AboveBand - 2);
        Sing(Lead, round, band + AboveBand - 10);
        return wave.Room(.35f, loop: true).Samples(Loudness);
    }

    /// <summary>The accompaniment plays few notes, and each many times.</summary>
    static Instrument Remembering(Instrument instrument)
    {
        var played = new Dictionary<(float, float), float[]>();
        return (frequency, seconds) => played.TryGetValue((frequency, seconds), out var note) ? note
            : played[(frequency, seconds)] = instrument(frequency, seconds);
    }

    /// <summary>The three tones of a step's chord, from below.</summary>
    float[] Chord(int root, float lowest) => [.. new[] { root, root + 2, root + 4 }.Select(tone => Within(lowest, Hz(tone))).Order()];

    /// <summary>The same note in the octave above the lowest one.</summary>
    static float Within(float lowest, float hz) =>
        hz < lowest ? Within(lowest, hz * 2) : hz >= lowest * 2 ? Within(lowest, hz / 2) : hz;

    /// <summary>Some instruments are louder than others; what they play together is not.</summary>
    static float Evenness(Instrument instrument) => Pow(10, (-16 - Art.Loudness.Of(instrument(440, .3f), Wave.ShortStretch)) / 20);

    static IEnumerable<string> Words(string text) => text.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);

    static void Strokes(string rhythm, Action<int, int> stroke)
    {
        int n = 0;
        for (int k = 0; k < rhythm.Length; k++)
            if (rhythm[k] == 'x') stroke(k, n++);
    }
}
