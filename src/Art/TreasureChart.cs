namespace Yunfan.Art;

/// <summary>The picture of the jigsaw: a child's sea chart, cut into three rows of three.</summary>
public static class TreasureChart
{
    const float Side = 200;

    public static Sprite Piece(int number) => Sprite.Boxed(Side, Side, c =>
        c.Inside(Box(0, 0, Side, Side, 8), () => c.At(-Side * ((number - 1) % 3), -Side * ((number - 1) / 3), 1, () => Whole(c))));

    static void Whole(SKCanvas c)
    {
        c.Fill(Box(0, 0, 600, 600), Sand);
        c.Solid(Box(16, 16, 568, 568, 22), Shallow, 4, 0);
        for (int i = 0; i < 46; i++)
            c.Line(Svg("M0 0 q7 -8 14 0 t14 0").Moved(34 + 504 * Chance(i, 1), 40 + 526 * Chance(i, 2)), Foam, 3);
        Island(c, Soft(190, 290, 240, 205, 350, 190, 420, 270, 400, 370, 300, 410, 210, 370));
        Island(c, Soft(40, 300, 80, 235, 150, 250, 160, 330, 110, 380, 55, 360));
        Island(c, Soft(225, 510, 270, 455, 350, 465, 380, 530, 310, 565));
        c.Blur(Circle(105, 495, 52), Soil.Alpha(.45f), 5);
        var route = Curve(120, 170, 260, 130, 440, 170, 510, 290, 460, 430, 370, 500);
        using (var measure = new SKPathMeasure(route))
            for (float along = 0; along < measure.Length; along += 22)
                c.Fill(Circle(measure.GetPosition(along).X, measure.GetPosition(along).Y, 4.5f), Coral);

        Whale(c);
        (string Thing, float X, float Y, float Size)[] things =
        [
            ("fish", 275, 80, 64), ("fish", 335, 105, 46), ("compass", 500, 100, 130), ("sapling", 100, 290, 104), ("ship", 505, 300, 120),
            ("chest", 303, 505, 86), ("anchor", 105, 495, 80),
        ];
        foreach (var (thing, x, y, size) in things) Items.Draw(c, thing, x, y, size);
        c.At(305, 340, .8f, () => Buildings.Draw(c, 201));
        c.At(495, 520, 1, () => c.Write("洛船长 九岁", 0, 0, 26, Navy), turn: -8);
    }

    static void Island(SKCanvas c, SKPath shore)
    {
        c.Line(shore, Foam, 22);
        c.Solid(shore, Sand, 3);
        c.Fill(shore.Minus(shore.Thick(30)), Grass);
    }

    static void Whale(SKCanvas c)
    {
        c.Solid(Svg("M44 118 Q44 66 100 68 Q146 70 152 108 Q166 100 164 78 Q186 84 184 104 Q178 150 104 150 Q48 150 44 118 Z"), Sky, 3);
        c.Fill(Circle(84, 102, 4.5f), NavyDeep);
        c.Fill(Oval(62, 124, 10, 12), Coral.Dark(.3f));
        c.Line(Svg("M96 62 Q94 42 78 42 M98 62 Q102 40 118 44"), White, 5);
    }
}
