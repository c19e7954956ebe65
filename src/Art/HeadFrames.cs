namespace Yunfan.Art;

/// <summary>Frames around players' heads: 132 wide, open in the middle. Each number has its own ornament.</summary>
public static class HeadFrames
{
    /// <summary>The frame that everybody begins with: a plain rope.</summary>
    const int Rope = 1;

    static readonly string[] Crowns = ["star", "anchor", "shell", "leaf", "helm", "gem", "feather", "snow", "moon", "crown", "heart", "bolt",
        "flower", "skull", "sun", "trophy"];

    public static void Draw(SKCanvas c, int id)
    {
        var tone = id switch { 0 or Rope => Rgb(0xC79A62), 3 => Leaf, 4 or 6 or 9 or 12 or 15 => Gold, _ => Emblems.Tone(id) };
        using var outer = Box(-54, -54, 108, 108, 20);
        using var ring = outer.Minus(Box(-44, -44, 88, 88, 13));
        c.Fill(ring.Moved(0, 3), NavyDeep.Alpha(.3f));
        c.Fill(ring, Down(outer.Bounds, tone.Light(.45f), tone, tone.Dark(.2f)));
        if (id == Rope) c.Inside(ring, () => Twists(c, tone));
        else c.Line(Box(-49, -49, 98, 98, 16), White.Alpha(.6f), 2);
        c.Line(ring, tone.Dark(.58f), 3);
        if (id is 0 or Rope) return;
        Corners(c, id % 4, tone);
        if (id > 4) foreach (var x in new[] { -50f, 50 }) c.Solid(Ngon(x, 0, 8, 4, 2), White, 2.4f);
        if (id > 8)
            foreach (var flip in new[] { false, true })
                c.At(0, -4, 1, () => c.Solid(Svg("M42 -46 Q62 -58 62 -36 Q60 -24 50 -22 Z"), tone.Light(.3f), 2.6f), 0, flip);
        Items.Draw(c, Crowns[id % Crowns.Length], 0, -51, 30);
    }

    static void Twists(SKCanvas c, SKColor tone)
    {
        for (int side = 0; side < 4; side++)
            c.At(0, 0, 1, () =>
            {
                for (float x = -44; x < 44; x += 11) c.Line(x, -56, x + 9, -42, tone.Dark(.45f), 2.4f);
            }, side * 90);
    }

    static void Corners(SKCanvas c, int kind, SKColor tone)
    {
        for (int i = 0; i < 4; i++)
            c.At(0, 0, 1, () =>
            {
                switch (kind)
                {
                    case 0: c.Solid(Circle(48, 48, 9), Gold.Light(.2f), 2.6f); break;
                    case 1: c.Solid(Star(47, 47, 13, round: 2, turn: .7f), Gold, 2.6f); break;
                    case 2: c.Solid(Svg("M58 30 Q60 60 30 58 Q44 52 46 46 Q52 44 58 30 Z"), tone.Light(.25f), 2.6f); break;
                    default: c.Solid(Ngon(48, 48, 12, 4, 2), Coral.Light(.1f), 2.6f); break;
                }
            }, i * 90);
    }
}
