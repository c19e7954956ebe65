using static Yunfan.Art.Instruments;

namespace Yunfan.Art;

/// <summary>
/// Short sounds: what is pressed, won, built and hit. Those with notes keep to one scale, which belongs to the key of every piece of music.
/// </summary>
public static class SoundEffects
{
    /// <summary>C, D, E, G and A, as half tones above C.</summary>
    public static readonly int[] Scale = [0, 2, 4, 7, 9];

    /// <summary>Height of a key of the piano; 60 is the middle C.</summary>
    static float Hz(float key) => 440 * Pow(2, (key - 69) / 12);

    static Wave Notes(Instrument instrument, float step, float ring, params float[] keys)
    {
        var wave = new Wave(step * keys.Length + ring);
        for (int i = 0; i < keys.Length; i++) if (keys[i] > 0) wave.Add(i * step, instrument(Hz(keys[i]), step), .5f);
        return wave;
    }

    static Wave Chord(this Wave wave, float at, Instrument instrument, float hold, params float[] keys)
    {
        foreach (var key in keys) wave.Add(at, instrument(Hz(key), hold), .3f);
        return wave;
    }

    /// <summary>The body of a hit: the higher it begins, the lighter it is. A small speaker gives only its upper half.</summary>
    static Wave Blow(float high) => new Wave(.42f).Add(0, Instruments.Drum(80, high, .2f), .3f).Add(0, Instruments.Drum(280, 2 * high, .2f), .4f);

    static Wave Burst(this Wave wave, float at) => wave.Add(at, Hiss(.9f, 4.5f, .25f), 1.6f).Add(at, Instruments.Drum(38, 160, .6f), .4f);

    /// <summary>Each link of a chain rings one step higher on the scale of five notes, and long chains get a chord.</summary>
    static Wave Combo(int combo)
    {
        float[] scale = [72, 74, 76, 79, 81, 84, 86, 88, 91, 93, 96];
        float key = scale[combo - 1], above = scale[combo + 2];
        var wave = Notes(Marimba, .05f, .7f, key, above);
        return (combo >= 4 ? wave.Chord(.1f, Bell, .3f, key, above, key + 12) : wave).Room(.2f);
    }

    // How loud, in LUFS: the more often a sound comes, the softer it is. All lie well above the music.
    const float Always = Tune.Loudness + 8, Often = Tune.Loudness + 9, Sometimes = Tune.Loudness + 11, Seldom = Tune.Loudness + 14;
    public const float Spoken = Sometimes;

    /// <summary>Name, loudness, and the sound.</summary>
    public static readonly (string Name, float Level, Func<Wave> Make)[] All =
    [
        // Buttons and rewards
        ("click", Always, () => new Wave(.12f).Add(0, Wood(620), .6f).Add(.012f, Marimba(Hz(79), .05f), .25f)),
        ("tab", Always, () => new Wave(.16f).Add(0, Wood(900), .4f).Add(.01f, Marimba(Hz(84), .05f), .4f)),
        ("refused", Often, () => new Wave(.34f).Add(0, Marimba(Hz(67), .1f), .6f).Add(.1f, Marimba(Hz(64), .1f), .6f).Add(0, Wood(480), .4f)),
        ("page_open", Always, () => new Wave(.3f).Add(0, Hiss(.24f, 14, .3f), .5f).Add(0, Slide(330, 660, .16f, 12), .4f)),
        ("page_close", Always, () => new Wave(.26f).Add(0, Hiss(.2f, 18, .2f), .5f).Add(0, Slide(560, 300, .14f, 14), .4f)),
        ("shop_open", Often, () => Notes(Bell, .08f, .6f, 84, 79).Add(0, Wood(500), .3f)),
        ("notice", Always, () => Notes(Marimba, .07f, .4f, 79, 84)),
        ("reward", Sometimes, () => Notes(Marimba, .06f, 1, 76, 79, 84, 88).Chord(.2f, Bell, .5f, 84, 88, 91).Room(.3f)),
        ("coin", Often, () => Notes(Bell, .07f, .5f, 88, 93)),
        ("level_up", Seldom, () => Notes(Marimba, .085f, 1.3f, 67, 72, 76, 81, 84).Chord(.43f, Bell, .6f, 79, 84, 88)
            .Chord(.43f, Strings, .5f, 67, 72, 76).Room(.4f)),
        ("fanfare", Seldom, () => Notes(Brass, .13f, 1.4f, 67, 67, 67, 72).Chord(.52f, Brass, .7f, 72, 76, 79)
            .Chord(.52f, Bell, .6f, 84, 88).Room(.4f)),
        ("breakthrough", Seldom, () => Notes(Bell, .06f, 1.6f, 72, 76, 79, 84, 88, 91, 96).Add(0, Slide(300, 1200, .5f), .3f)
            .Chord(.45f, Strings, .7f, 60, 67, 72).Room(.4f)),
        ("power_full", Sometimes, () => new Wave(1.2f).Add(0, Slide(220, 880, .6f, 1), .4f).Chord(.5f, Bell, .5f, 81, 84, 88).Room(.3f)),
        // Two waves on a still morning, and a light in the fog
        ("fog_lifts", Sometimes, () => new Wave(3).Add(0, Hiss(1.6f, 2.4f, .3f), .5f).Chord(0, Strings, 1.2f, 60, 67, 72)
            .Add(1.3f, Hiss(1.6f, 2.4f, .35f), .5f).Chord(1.2f, Strings, .9f, 64, 67, 76).Chord(1.3f, Bell, .5f, 84, 91).Room(.45f)),
        // City
        ("built", Sometimes, () => new Wave(1.3f).Add(0, Wood(420), .7f).Add(.16f, Wood(480), .7f).Add(.32f, Wood(420), .7f)
            .Chord(.5f, Marimba, .3f, 72, 76, 79).Room(.3f)),
        ("building_up", Seldom, () => new Wave(1.5f).Add(0, Wood(420), .6f).Add(.14f, Wood(500), .6f).Add(.28f, Slide(300, 900, .4f), .3f)
            .Chord(.6f, Bell, .4f, 76, 79, 84).Room(.3f)),
        ("dice", Often, () =>
        {
            var wave = new Wave(.9f);
            for (int i = 0; i < 7; i++) wave.Add(i * .075f * (1 + i * .1f), Wood(700 + Chance(5, i) * 500), .7f - i * .07f);
            return wave;
        }),
        // Battle
        ("gem_clear", Often, () => Notes(Bell, .035f, .4f, 84, 88, 91, 96)),
        ("gem_back", Often, () => new Wave(.3f).Add(0, Wood(360), .6f).Add(.09f, Wood(280), .5f)),
        ("gem_thunder", Sometimes, () => new Wave(.9f).Add(0, Slide(1500, 260, .3f), .4f).Add(.05f, Hiss(.5f, 24, .2f), 1)
            .Chord(.1f, Bell, .3f, 91, 98).Room(.3f)),
        ("gem_swap", Always, () => new Wave(.22f).Add(0, Slide(420, 760, .12f, 14), .5f).Add(0, Hiss(.14f, 20, .5f), .3f)),
        ("gem_born", Sometimes, () => Notes(Bell, .045f, .7f, 79, 86, 91, 93, 98).Add(0, Slide(500, 1500, .22f, 6), .2f).Room(.3f)),
        ("gem_shuffle", Sometimes, () => Notes(Marimba, .05f, .5f, 84, 81, 76, 72, 0, 72, 76, 79, 81, 84, 88)
            .Add(0, Hiss(.3f, 9, .4f), .3f).Room(.2f)),
        ("gem_blast", Sometimes, () => new Wave(1.05f).Add(0, Slide(300, 1100, .14f, 1), .25f).Burst(.14f).Room(.3f)),
        ("gem_rocket", Sometimes, () => new Wave(.7f).Add(0, Slide(500, 2100, .4f, 4), .35f).Add(.06f, Hiss(.55f, 6, .55f), .9f).Room(.2f)),
        .. Enumerable.Range(1, 8).Select(combo => ($"gem_combo_{combo}", Often + .5f * combo, (Func<Wave>)(() => Combo(combo)))),
        ("gem_bomb", Sometimes, () => new Wave(.9f).Burst(0).Room(.3f)),
        ("hit", Often, () => Blow(240).Add(0, Hiss(.12f, 32, .3f), 1)),
        // What gems do to a monster, by their colour: leaves, water, moon, sun, fire
        ("gem_hit_1", Often, () => Blow(220).Add(0, Wood(560), .5f).Add(.02f, Hiss(.16f, 24, .8f), .5f)),
        ("gem_hit_2", Often, () => Blow(200).Add(0, Slide(340, 1100, .09f, 9), .5f).Add(.05f, Hiss(.2f, 18, .5f), .5f)),
        ("gem_hit_3", Often, () => Blow(180).Add(0, Marimba(Hz(86), .1f), .35f).Add(.03f, Marimba(Hz(81), .1f), .35f)),
        ("gem_hit_4", Often, () => Blow(260).Add(0, Marimba(Hz(91), .1f), .3f).Add(0, Hiss(.1f, 40, .9f), .4f)),
        ("gem_hit_5", Often, () => Blow(160).Add(0, Hiss(.36f, 11, .25f), 1.4f)),
        ("gem_hit_hard", Often + 3, () => Blow(340).Add(0, Hiss(.14f, 26, .5f), 1).Add(.02f, Marimba(Hz(88), .1f), .35f)
            .Add(.06f, Marimba(Hz(93), .1f), .35f)),
        ("heal", Sometimes, () => Notes(Flute, .09f, .8f, 72, 76, 79, 84).Chord(.3f, Bell, .4f, 84, 91).Room(.4f)),
        ("combo", Sometimes, () => Notes(Marimba, .05f, .6f, 79, 84, 88, 91).Room(.2f)),
        ("hero_down", Sometimes, () => Notes(Flute, .13f, .6f, 69, 64, 60).Add(0, Instruments.Drum(50, 120, .4f), .4f).Room(.3f)),
        ("monster_down", Sometimes, () => new Wave(.9f).Add(0, Slide(700, 140, .3f), .4f).Add(.28f, Hiss(.3f, 14, .2f), .9f)
            .Chord(.3f, Marimba, .2f, 84, 91)),
        ("new_wave", Sometimes, () => Notes(Brass, .12f, .7f, 67, 72).Add(0, Instruments.Drum(60, 130, .3f), .4f).Room(.35f)),
        ("aim", Always, () => new Wave(.16f).Add(0, Wood(1100), .5f).Add(.01f, Marimba(Hz(88), .05f), .3f)),
        ("star", Sometimes, () => Notes(Bell, .04f, .6f, 86, 93).Room(.3f)),
        ("cast", Sometimes, () => new Wave(1).Add(0, Slide(260, 1300, .22f), .4f).Add(.05f, Hiss(.3f, 12, .5f), .4f)
            .Chord(.2f, Bell, .3f, 79, 86, 91).Room(.3f)),
        ("shield", Sometimes, () => new Wave(1).Chord(0, Bell, .5f, 69, 76, 81).Add(0, Slide(300, 600, .3f), .25f).Room(.4f)),
        ("encourage", Sometimes, () => Notes(Marimba, .06f, .6f, 72, 79, 84, 88).Room(.3f)),
        ("slash", Often, () => new Wave(.4f).Add(0, Hiss(.2f, 20, .8f), 1).Add(0, Slide(2200, 600, .1f), .2f)
            .Add(.04f, Instruments.Drum(90, 260, .2f), .6f)),
        ("magic", Sometimes, () => Notes(Bell, .04f, .6f, 93, 88, 84, 81).Add(0, Slide(900, 300, .3f), .25f).Room(.4f)),
        ("poison", Sometimes, () => new Wave(.5f).Add(0, Slide(270, 630, .08f), .5f).Add(.1f, Slide(330, 780, .08f), .4f)
            .Add(.22f, Slide(240, 570, .1f), .4f)),
        ("fire", Sometimes, () => new Wave(.7f).Add(0, Hiss(.7f, 5, .3f), 1.4f).Add(0, Slide(120, 260, .3f), .1f)),
        ("splash", Sometimes, () => new Wave(.8f).Add(0, Hiss(.7f, 6, .45f), .9f).Add(.05f, Slide(500, 180, .25f), .3f).Room(.3f)),
        ("boss_comes", Seldom, () => new Wave(2.2f).Add(0, Instruments.Drum(60, 180, .9f), .7f).Add(.45f, Instruments.Drum(60, 180, .9f), .7f)
            .Chord(.9f, Brass, .9f, 52, 57, 64, 67).Add(.9f, Instruments.Drum(50, 160, 1), .7f).Room(.5f)),
        ("victory", Seldom, () => Notes(Brass, .14f, 2, 67, 72, 76, 79, 0, 76).Chord(.84f, Brass, .9f, 67, 72, 76, 79)
            .Chord(.84f, Bell, .7f, 84, 88, 91).Room(.45f)),
        ("defeat", Seldom, () => Notes(Flute, .32f, 1.5f, 69, 67, 64).Chord(.96f, Strings, .8f, 57, 60, 64, 69).Room(.5f)),
    ];

    /// <summary>What the heroes say when they are greeted, in the language of the island. A dot is a short pause.</summary>
    public static readonly (float Key, string Syllables)[] Greetings =
        [(69, "0 2 .0"), (62, "3 0 .3 1"), (72, "1 1 0"), (57, "4 3 .0"), (67, "2 0 2 .0"), (74, "0 .1 2"), (60, "3 3 .1 0"), (71, "2 1 .0 2")];

    public static Wave Greeting(int number)
    {
        var (key, syllables) = Greetings[number];
        var words = syllables.Split(' ');
        var wave = new Wave(words.Length * .2f + .4f);
        float at = 0;
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i][0] == '.') at += .07f;
            bool last = i == words.Length - 1;
            wave.Add(at, Voice(Hz(key + Chance(number, i) * 5 - 2 + (last ? 3 : 0)), last ? .24f : .12f, words[i][^1] - '0'), .8f);
            at += last ? .24f : .14f;
        }
        return wave.Room(.12f);
    }
}
