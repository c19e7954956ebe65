namespace Yunfan.Art;

/// <summary>What lies and stands on the dice board.</summary>
static class DicePieces
{
    /// <summary>An island from above, with a coast that goes in and out a little.</summary>
    public static void Land(SKCanvas c)
    {
        const int Points = 36;
        var coast = new float[Points * 2];
        for (int i = 0; i < Points; i++)
        {
            var (sin, cos) = SinCos(i * Tau / Points);
            float reach = Pow(Pow(Abs(sin), 6) + Pow(Abs(cos), 6), -1 / 6f) * (.94f + Chance(7, i) * .04f);
            (coast[i * 2], coast[i * 2 + 1]) = (cos * reach * 200, sin * reach * 280);
        }
        c.Fill(Soft(coast), White);
    }

    /// <summary>Its arrow points up, the way of the walk.</summary>
    public static void Square(SKCanvas c)
    {
        using var tile = Box(-48, -48, 96, 96, 16);
        c.Fill(tile, Rgb(0xF2EEEA));
        c.Line(Box(-43, -43, 86, 86, 12), White, 6);
        c.Line(tile, Rgb(0xA89C9C), 2.4f);
        c.Line(Svg("M-15 8 L0 -8 L15 8"), Rgb(0xCFC6C4), 8);
    }

    /// <summary>It fills its picture, so that the faces of the cube close.</summary>
    public static void Face(SKCanvas c, int number)
    {
        c.Fill(Box(-32, -32, 64, 64), Rgb(0xD9CFC4));
        c.Fill(Box(-30, -30, 60, 60, 11), White);
        var pip = number is 1 or 4 ? Coral : Navy;
        if (number % 2 == 1) c.Fill(Circle(0, 0, number == 1 ? 12 : 6.5f), pip);
        foreach (var (x, y) in new[] { (15, 16), (15, -16), (15, 0) }.Take(number / 2))
        {
            c.Fill(Circle(x, y, 6.5f), pip);
            c.Fill(Circle(-x, -y, 6.5f), pip);
        }
    }

    public static void RichGod(SKCanvas c)
    {
        c.Fill(Circle(0, -90, 98), Glow(0, -90, 98, Gold.Alpha(.8f), Gold.Alpha(0)));
        c.At(0, -6, 1, () => Heroes.Figure(c, Heroes.ById(19) with { Cloth = Coral, Dress = Dress.Robe, Hat = Hat.Crown, Extra = Extra.Beard }));
        Cloud(c, Gold.Light(.6f));
    }

    public static void PoorGod(SKCanvas c)
    {
        var look = Heroes.ById(7) with { Cloth = Slate.Dark(.3f), Hat = Hat.Straw, Face = Art.Face.Shy, Extra = Extra.Scar, Weapon = "bone" };
        c.At(0, -6, 1, () => Heroes.Figure(c, look));
        Cloud(c, Slate);
    }

    static void Cloud(SKCanvas c, SKColor tone) =>
        c.Solid(Oval(0, 12, 68, 18).Plus(Circle(-36, 0, 20)).Plus(Circle(0, -2, 22)).Plus(Circle(36, 0, 20)), tone, 3);

    public static void Cage(SKCanvas c)
    {
        c.Tube(Circle(0, -200, 11), Steel, 5);
        foreach (int x in new[] { -76, -50, -18, 18, 50, 76 })
        {
            float foot = 20 * Sqrt(1 - x * x / (78f * 78));
            c.Tube(Svg($"M0 -188 Q{x} -188 {x} -130 V{foot}"), Steel, 5);
        }
        foreach (int y in new[] { -130, 0 }) c.Tube(Svg($"M-78 {y} A78 20 0 0 0 78 {y}"), Steel.Dark(.15f), 8);
        Items.Draw(c, "lock", 0, -4, 54);
    }
}
