/*
 * Builds the "Emoji" atlas: one icon for each numbered sign, and extra frames for the beating
 * heart. Make holds a list of painting recipes. Face lays down the head with eyes and mouth, and
 * Dot, Laugh, Blush and single shapes go on top, so Face has to come first in a recipe. The place
 * in the list gives the key, from "1" up, so a recipe put in the middle renames those after it.
 */
namespace Yunfan.Art;

/// <summary>The twenty faces and signs that players put into their messages. A face is a pair of eyes and a mouth.</summary>
static class EmojiAtlas
{
    /// <summary>
    /// Dots is a mark that Face compares with, not a path. Wink holds only the right eye and Angry
    /// only the brows, so their recipes add the missing eyes with Dot.
    /// </summary>
    const string Dots = "dots", Happy = "M-24 -4 Q-16 -14 -8 -4 M8 -4 Q16 -14 24 -4", Closed = "M-24 -8 Q-16 0 -8 -8 M8 -8 Q16 0 24 -8",
        Tight = "M-24 -14 L-10 -7 L-24 0 M24 -14 L10 -7 L24 0", Wink = "M8 -6 Q16 -14 24 -6", Angry = "M-26 -18 L-8 -10 M26 -18 L8 -10",
        Smile = "M-18 12 Q0 28 18 12", Sad = "M-14 24 Q0 10 14 24", Flat = "M-12 18 H12", Wave = "M-18 18 Q-12 10 -6 18 T6 18 T18 18";

    /// <summary>
    /// Must stay equal to the heart's place in Make's list, counted from one: index 18 gives key
    /// "19".
    /// </summary>
    const int Heart = 19;

    /// <summary>The heart's sizes in the frames after its first.</summary>
    static readonly float[] Heartbeat = [84, 92, 86, 80, 76, 76, 84];

    static readonly SKColor Skin = Rgb(0xFFCE4A), Line = Rgb(0x7A3B12), Tongue = Rgb(0xF4736B), Tear = Rgb(0x58B9F5);

    public static Atlas Make()
    {
        var a = Atlas.Of("Emoji");
        Action<SKCanvas>[] all =
        [
            c => Face(c, Dots, Smile),
            c => { Face(c, Happy, ""); Laugh(c); },
            c => { Face(c, Wink, Smile); Dot(c, -16); },
            c => { Face(c, "", Smile); foreach (int x in new[] { -17, 17 }) Items.Draw(c, "heart", x, -9, 30); },
            c => { Face(c, "", Smile); c.Solid(Svg("M-32 -16 H32 L28 2 Q16 8 6 -6 H-6 Q-16 8 -28 2 Z"), Navy, 2); },
            c => { Face(c, Tight, Smile); c.Solid(Svg("M-2 20 Q12 18 14 18 Q18 36 8 36 Q-2 36 -2 20 Z"), Tongue, 2); },
            c => { Face(c, Closed, Smile); Blush(c); },
            c => { Face(c, Dots, ""); c.Fill(Oval(0, 20, 8, 11), Line); },
            c => { Face(c, Closed, Sad); foreach (int x in new[] { -18, 18 }) c.Fill(Svg($"M{x} 0 q-8 14 0 18 q8 -4 0 -18 Z"), Tear); },
            c => { Face(c, Dots, Flat); c.Fill(Svg("M30 -34 q-10 16 0 20 q10 -4 0 -20 Z"), Tear); },
            c => { Face(c, Angry, Sad, Rgb(0xF4805B)); Dot(c, -15); Dot(c, 15); },
            c => { Face(c, Closed, Flat); c.Write("Z", 30, -30, 30, White, outline: Navy, width: 6); },
            c => { Face(c, "M-24 -14 L-10 0 M-10 -14 L-24 0 M24 -14 L10 0 M10 -14 L24 0", Wave); },
            c => { Face(c, Dots, "M-4 20 Q8 14 16 18"); c.Line(Svg("M8 -24 Q16 -30 25 -24"), Line, 5); },
            c => { Face(c, "", ""); Laugh(c); foreach (int x in new[] { -17, 17 }) Items.Draw(c, "star", x, -9, 30); },
            c => Face(c, Dots, Sad),
            c => { Face(c, Dots, Wave); Blush(c); },
            c => Items.Draw(c, "fist", 0, 0, 92),
            c => Items.Draw(c, "heart", 0, 0, 92),
            c => Items.Draw(c, "cake", 0, 0, 92),
        ];
        for (int i = 0; i < all.Length; i++) a[(i + 1).ToString()] = Sprite.Icon(all[i]);
        // The plain icon "19" at size 92 is the first frame, so the others start at 2: seven sizes
        // give "19_2" to "19_8".
        foreach (var (i, size) in Heartbeat.Index()) a[$"{Heart}_{i + 2}"] = Sprite.Icon(c => Items.Draw(c, "heart", 0, 0, size));
        return a;
    }

    static void Face(SKCanvas c, string eyes, string mouth, SKColor? skin = null)
    {
        c.Solid(Circle(0, 0, 43), skin ?? Skin, 4);
        if (eyes == Dots) { Dot(c, -16); Dot(c, 16); }
        else if (eyes != "") c.Line(Svg(eyes), Line, 6);
        if (mouth != "") c.Line(Svg(mouth), Line, 6);
    }

    static void Dot(SKCanvas c, float x) => c.Fill(Oval(x, -7, 5.5f, 8), Line);

    static void Laugh(SKCanvas c)
    {
        // A filled, open mouth, so the recipes that call this give Face no mouth to stroke.
        c.Fill(Svg("M-22 8 H22 Q20 34 0 34 Q-20 34 -22 8 Z"), Line);
        c.Fill(Oval(0, 28, 11, 6), Tongue);
    }

    static void Blush(SKCanvas c)
    {
        foreach (int x in new[] { -28, 28 }) c.Fill(Oval(x, 8, 8, 5), Coral.Alpha(.5f));
    }
}
