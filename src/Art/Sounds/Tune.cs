namespace Yunfan.Art;

/// <summary>
/// A piece of music that plays round and round. Notes are written as steps of the scale, one for each eighth: "5 - 6' 0" is the
/// fifth held for two, the sixth an octave up, a rest. "," is an octave down, "|" only helps the eye. Each bar has one chord.
/// Rhythms are strings of the same eighths, "x" for a stroke, and come again in every bar.
/// </summary>
public sealed record Tune(string Name, float EighthsAMinute, int Key, Instrument Lead, string Chords, string Melody)
{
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

    public byte[] Play()
    {
        int[] chords = [.. Words(Chords).Select(w => int.Parse(w, CultureInfo.InvariantCulture))];
        string[] notes = [.. Words(Melody)];
        int eighths = notes.Length / chords.Length;
        if (eighths * chords.Length != notes.Length) throw new FormatException($"{Name}: {notes.Length} eighths don't fill {chords.Length} bars");
        float eighth = 60 / EighthsAMinute;
        var wave = new Wave(notes.Length * eighth);
        void Add(float at, float[] sound, float gain) => wave.Add(at * eighth, sound, gain, loop: true);

        for (int i = 0; i < notes.Length; i++)
        {
            if (notes[i] is "-" or "0") continue;
            int hold = 1;
            while (i + hold < notes.Length && notes[i + hold] == "-") hold++;
            int octave = notes[i].Count(c => c == '\'') - notes[i].Count(c => c == ',');
            Add(i, Lead(Hz(notes[i][0] - '0', octave), hold * eighth * .95f), i % eighths == 0 ? .5f : .42f);
        }
        for (int bar = 0; bar < chords.Length; bar++)
        {
            int at = bar * eighths, root = chords[bar];
            if (Strings > 0)
                foreach (int tone in new[] { root, root + 2, root + 4 }) Add(at, Instruments.Strings(Hz(tone, -1), eighths * eighth), Strings);
            Strokes(BassRhythm, (k, n) => Add(at + k, Instruments.Bass(Hz(n % 2 == 0 ? root : root + 4, -2), eighth * 2), .5f));
            if (Second != null)
                Strokes(SecondRhythm, (k, n) =>
                {
                    // Strummed: the strings follow one another by a hair
                    for (int tone = 0; tone < 3; tone++) Add(at + k + tone * .05f, Second(Hz(root + tone * 2), eighth), n == 0 ? .17f : .12f);
                });
            Strokes(Drum, (k, _) => Add(at + k, Instruments.Drum(), .55f));
            Strokes(Brush, (k, _) => Add(at + k, Instruments.Brush(), .3f));
            Strokes(Shaker, (k, n) => Add(at + k, Instruments.Shaker(), n % 2 == 0 ? .1f : .06f));
        }
        return wave.Room(.35f, loop: true).File(.5f, loop: true);
    }

    static IEnumerable<string> Words(string text) => text.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);

    static void Strokes(string rhythm, Action<int, int> stroke)
    {
        int n = 0;
        for (int k = 0; k < rhythm.Length; k++)
            if (rhythm[k] == 'x') stroke(k, n++);
    }
}
