namespace Yunfan.Art;

/// <summary>The music of the places.</summary>
public static class Tunes
{
    public static readonly Tune[] All =
    [
        new("city", 208, 65, Instruments.Marimba, "1 5 6 4 1 5 4 5 4 5 3 6 4 5 1 1", """
            3 - 5 - 6 5 3 - | 2 - 3 5 2 - - 0 | 1 - 2 3 5 - 3 - | 6 - 5 3 5 - - 0
            3 - 5 - 1' - 6 5 | 5 - 3 2 3 - 2 - | 1 2 3 5 6 - 5 3 | 2 - - - 5 - 6 -
            1' - 6 - 5 6 1' - | 2' - 1' 6 5 - - 0 | 3 - 5 - 6 5 3 5 | 6 - 1' - 6 - 5 -
            6 5 3 5 6 - 1' - | 2' - 1' - 6 5 3 2 | 1 - 3 - 5 - 3 - | 1 - - - 0 0 0 0
            """) { Again = Instruments.Flute, Second = Instruments.Ukulele, SecondRhythm = "x..xx.x.", Drum = "x...x...",
                Shaker = "xxxxxxxx", Strings = .1f },

        new("login", 160, 62, Instruments.Bell, "1 3 6 4 1 3 4 5 6 3 4 1 6 3 4 5", """
            5 - - 3 - - 5 - | 7 - - 5 - - - - | 1' - - 7 - - 5 - | 6 - - - 5 - 3 -
            5 - - 3 - - 5 - | 7 - - 1' 2' - - - | 1' - 6 - 5 - 3 - | 2 - - - - - - -
            1' - - 3' - - 1' - | 7 - - 5 - - - - | 6 - - 1' - - 6 - | 5 - - - 3 - 5 -
            1' - - 3' - - 5' - | 4' - - 3' 7 - - - | 6 - 1' - 2' - 1' - | 2' - - - - - 5 -
            """) { Again = Instruments.Flute, Second = Instruments.Ukulele, SecondRhythm = "x.x.x.x.", BassRhythm = "x.......", Strings = .26f },

        new("sea", 300, 62, Instruments.Flute, "1 1 5 5 6 4 5 1 4 1 5 1 4 1 5 1", """
            1 - 3 5 - 3 | 5 - 6 5 - 3 | 2 - 5 2 - 3 | 2 - - - - 5, | 1 - 2 3 - 5 | 6 - 5 3 - 1 | 2 - 3 2 - 1 | 1 - - - - 5
            6 - 1' 6 - 5 | 3 - 5 3 - 1 | 2 - 3 5 - 3 | 2 - - 1 - 5, | 6 - 1' 6 - 5 | 3 - 5 1' - 6 | 5 - 3 2 - 5, | 1 - - - - 0
            """) { Again = Instruments.Bell, Second = Instruments.Ukulele, SecondRhythm = "x..x.x", BassRhythm = "x..x..", Drum = "x.....",
                Shaker = "x..x..", Strings = .16f },

        new("battle", 276, 57, Instruments.Marimba, "1 6 7 1 1 6 7 5 4 1 4 5 6 7 1 5", """
            1' - 1' 3' 5' - 4' 3' | 6' - 5' 4' 3' - - - | 2' - 2' 4' 7 - 5 4 | 3' - 1' - 1' - 0 5
            1' - 1' 3' 5' - 1' - | 6 - 5 6 1' - 6 5 | 7 - 5 4 2' - 4' 5' | 5' - - - 0 5' 4' 2'
            4 - 6 - 1' - 6 4 | 3 - 5 - 1' - - - | 4 - 6 - 1' - 2' - | 5' - 4' 2' 7 - - -

            6 - 1' - 3' - 1' 6 | 7 - 2' - 4' - 2' 7 | 1' - 3' 5' 1' - 3' 5' | 5' - 4' - 2' - 7 -
            """) { Again = Instruments.Brass, Minor = true, Second = Instruments.Ukulele, SecondRhythm = "x.xx.xx.",
                BassRhythm = "x.x.x.x.", Drum = "x..xx...",
                Brush = "..x...x.", Shaker = "xxxxxxxx",
                Strings = .16f },

        new("battle_boss", 292, 52, Instruments.Brass, "1 1 6 6 4 4 5 5 6 7 1 1 6 7 5 5", """
            1' - 0 1' 2' - 1' - | 3' - 2' 1' 7 - - - | 1' - 0 1' 3' - 1' - | 4' - 3' 1' 6 - - -
            4' - 0 4' 5' - 4' - | 6' - 5' 4' 1' - - - | 2' - 0 2' 4' - 2' - | 5' - 4' 2' 7 - - -
            1' - 0 6 1' - 3' - | 2' - 0 7 2' - 4' - | 3' - 2' 1' 5 - - - | 1' 1' 0 1' 3' - - -
            1' - 0 6 1' - 3' - | 2' - 0 7 2' - 4' - | 5' - 4' - 2' - 7 - | 5 - 7 - 2' - 5' -
            """) { Again = Instruments.Flute, Minor = true, Second = Instruments.Marimba, SecondRhythm = "x.x.x.x.",
                BassRhythm = "xxx.xxx.", Drum = "x.x.x.x.",
                Brush = "..x...xx", Strings = .24f },

        new("dice_board", 252, 67, Instruments.Ukulele, "1 4 1 5 1 4 5 1 6 3 4 1 6 3 2 5", """
            1 0 3 0 5 0 3 0 | 4 0 6 0 1' 0 6 0 | 5 3 1 3 5 0 1' 0 | 2' 0 7 0 5 0 0 0
            1 0 3 0 5 0 3 5 | 6 0 4 0 6 1' 6 4 | 5 0 7 0 2' 0 7 5 | 1' 0 5 0 1 0 0 0
            6 0 1' 0 3' 0 1' 0 | 5 0 7 0 3' 0 7 0 | 6 4 6 1' 4' 0 1' 0 | 5 3 5 1' 3' 0 0 0
            6 0 1' 0 3' 0 1' 6 | 5 0 7 0 3' 0 7 5 | 4 6 2' 6 4 6 2' 6 | 5 0 7 0 2' 0 5 0
            """) { Again = Instruments.Marimba, Second = Instruments.Marimba, SecondRhythm = "..x...x.", Drum = "x...x...",
                Brush = "..x...x.", Strings = .08f },

        new("maze", 152, 50, Instruments.Bell, "1 6 4 5 1 6 7 1", """
            1' - - 5' - - 3' - | 6 - - 1' - - - - | 4' - - 1' - - 6 - | 5 - - 2' - - - -
            1' - - 5' - - 7 - | 6 - - 3' - - 1' - | 2' - - 7 - - 4 - | 1' - - - - - 0 0
            """) { Again = Instruments.Flute, Minor = true, Second = Instruments.Marimba, SecondRhythm = "....x...",
                BassRhythm = "x.......", Drum = "x.......",
                Strings = .28f },
    ];
}
