namespace Yunfan.Art;

/// <summary>
/// A piece of music that plays round and round, each round twice: first the leading instrument has the melody, then another. Notes are
/// written as steps of the scale, one for each eighth: "5 - 6' 0" is the fifth held for two, the sixth an octave up, a rest. "," is an
/// octave down, "|" only helps the eye. Each bar has one chord.
/// Rhythms are strings of the same eighths, "x" for a stroke, and come again in every bar.
/// </summary>
public sealed record Tune(string Name, float EighthsAMinute, int Key, Instrument Lead, string Chords, string Melody)
{
    const int Rounds = 2;

    /// <summary>Has the melody in the second round, while the first instrument plays along softly.</summary>
    public required Instrument Again { get; init; }
    public bool Minor { get; init; }
    public Instrument? Second { get; init; }
    public string SecondRhythm { get; init; } = "";
    public string BassRhythm { get; init; } = "x...x...";
    public string Drum { get; init; } = "";
    public string Brush { get; init; } = "";
    public string Shaker { get; init; } = "";
    public float Strings { get; init; } = .2f;

    static readonly int[] MajorSteps = [0, 2, 4, 5, 7, 9, 11], MinorSteps = [0, 2, 3, 5, 7, 8, 10];

    float Hz(int step, int octave = 0)
    {
        var steps = Minor ? MinorSteps : MajorSteps;
        int up = (step - 1) / 7 + octave;
        return 440 * Pow(2, (Key + steps[(step - 1) % 7] + up * 12 - 69) / 12f);
    }

    public short[] Play()
    {
        int[] chords = [.. Words(Chords).Select(w => int.Parse(w, CultureInfo.InvariantCulture))];
        string[] notes = [.. Words(Melody)];
        int eighths = notes.Length / chords.Length;
        if (eighths * chords.Length != notes.Length) throw new FormatException($"{Name}: {notes.Length} eighths don't fill {chords.Length} bars");
        float eighth = 60 / EighthsAMinute;
        var wave = new Wave(notes.Length * eighth * Rounds);
        int bars = chords.Length * Rounds;
        void Add(float at, float[] sound, float gain) => wave.Add(at * eighth, sound, gain, loop: true);

        void Sing(Instrument instrument, int round, float gain)
        {
            gain *= Evenness(instrument);
            for (int i = 0; i < notes.Length; i++)
            {
                if (notes[i] is "-" or "0") continue;
                int hold = 1;
                while (i + hold < notes.Length && notes[i + hold] == "-") hold++;
                int octave = notes[i].Count(c => c == '\'') - notes[i].Count(c => c == ',');
                float stress = i % eighths == 0 ? 1 : .85f;
                Add(round * notes.Length + i, instrument(Hz(notes[i][0] - '0', octave), hold * eighth * .95f), gain * stress);
            }
        }

        float strum = Second == null ? 0 : .25f * Evenness(Second);
        Sing(Lead, 0, 1);
        Sing(Again, 1, .9f);
        Sing(Lead, 1, .4f);
        for (int bar = 0; bar < bars; bar++)
        {
            int at = bar * eighths, root = chords[bar % chords.Length];
            // The second round takes breath before it begins to dance again
            bool rests = bar >= chords.Length && bar < chords.Length + chords.Length / 4;
            if (Strings > 0)
                foreach (int tone in new[] { root, root + 2, root + 4 }) Add(at, Instruments.Strings(Hz(tone, -1), eighths * eighth), Strings / 2);
            Strokes(BassRhythm, (k, n) => Add(at + k, Instruments.Bass(Hz(n % 2 == 0 ? root : root + 4, -2), eighth * 2), .3f));
            if (Second != null)
                Strokes(SecondRhythm, (k, n) =>
                {
                    // Strummed: the strings follow one another by a hair
                    for (int tone = 0; tone < 3; tone++) Add(at + k + tone * .05f, Second(Hz(root + tone * 2), eighth), n == 0 ? strum : strum * .7f);
                });
            if (rests) continue;
            Strokes(Drum, (k, _) => Add(at + k, Instruments.Drum(), .5f));
            Strokes(Brush, (k, _) => Add(at + k, Instruments.Brush(), .6f));
            Strokes(Shaker, (k, n) => Add(at + k, Instruments.Shaker(), n % 2 == 0 ? .45f : .28f));
        }
        return wave.Room(.35f, loop: true).Samples(loudness: -22);
    }

    /// <summary>Some instruments are louder than others; a melody is not.</summary>
    static float Evenness(Instrument instrument) => Pow(10, (-16 - Loudness.Of(instrument(440, .3f), Wave.Rate * 2 / 5)) / 20);

    static IEnumerable<string> Words(string text) => text.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);

    static void Strokes(string rhythm, Action<int, int> stroke)
    {
        int n = 0;
        for (int k = 0; k < rhythm.Length; k++)
            if (rhythm[k] == 'x') stroke(k, n++);
    }
}
