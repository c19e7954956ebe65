namespace Yunfan.Art;

/// <summary>What effects throw about. All but the coin are white and take any colour.</summary>
static class EffectAtlas
{
    public static Atlas Make()
    {
        var a = Atlas.Of("Effects");
        a["star"] = Sprite.Round(48, 48, c => c.Fill(Star(0, 1, 22, 5, .5f, 3), White));
        a["spark"] = Sprite.Round(48, 48, c => Fx.Spark(c, 0, 0, 20));
        a["streak"] = Sprite.Round(64, 12, c => c.Fill(Poly(2, -30, 0, 22, -5, 30, 0, 22, 5), Across(-30, 0, 28, 0, White.Alpha(0), White)));
        a["puff"] = Sprite.Round(64, 64, c =>
        {
            c.Fill(Circle(0, 0, 31), Glow(0, 0, 31, White.Alpha(.9f), White.Alpha(.75f), White.Alpha(.35f), White.Alpha(0)));
            c.Fill(Circle(-8, -9, 13), Glow(-8, -9, 13, White.Alpha(.7f), White.Alpha(0)));
        });
        a["wave"] = Sprite.Round(128, 128, c =>
        {
            c.Line(Circle(0, 0, 52), White.Alpha(.25f), 20);
            c.Line(Circle(0, 0, 55), White, 6);
        });
        a["flash"] = Sprite.Round(128, 128, c =>
        {
            c.Fill(Circle(0, 0, 63), Glow(0, 0, 63, White, White.Alpha(.55f), White.Alpha(0)));
            c.Fill(Star(0, 0, 60, 10, .4f, 1, .2f), White.Alpha(.85f));
        });
        a["beam"] = Sprite.Round(64, 256, c =>
        {
            c.Scale(1, 4);
            c.Fill(Circle(0, 0, 32), Glow(0, 0, 32, White, White.Alpha(.7f), White.Alpha(0)));
        });
        a["paper"] = Sprite.Round(20, 28, c => c.Fill(Box(-8, -12, 16, 24, 3), Across(0, -12, 0, 12, White, White.Dark(.12f))));
        a["shard"] = Sprite.Round(32, 32, c => c.Fill(Poly(2, -12, 4, 0, -14, 13, 6, 2, 13), Across(-12, -12, 12, 12, White, White.Dark(.2f))));
        a["leaf"] = Sprite.Round(40, 24, c =>
        {
            c.Fill(Svg("M-18 0 Q-4 -14 18 -2 Q4 14 -18 0Z"), White);
            c.Line(-16, 0, 14, -1, White.Dark(.3f), 1.8f);
        });
        a["drop"] = Sprite.Round(28, 36, c =>
            c.Fill(Svg("M0 -17 Q4 -6 9 0 Q14 8 8 14 Q0 20 -8 14 Q-14 8 -9 0 Q-4 -6 0 -17Z"), Across(-8, -10, 8, 14, White, White.Dark(.15f))));
        a["moon"] = Sprite.Round(40, 40, c => c.Fill(Circle(0, 0, 18).Minus(Circle(9, -5, 16)), White));
        a["flame"] = Sprite.Round(40, 56, c =>
            c.Fill(Svg("M0 -26 Q4 -12 13 -4 Q20 12 8 24 Q0 30 -8 24 Q-20 12 -10 -2 Q-8 4 -4 6 Q-8 -10 0 -26Z"),
            Glow(0, 12, 40, White, White.Alpha(.85f), White.Alpha(.4f))));
        a["bolt"] = Sprite.Round(40, 72, c => c.Fill(Poly(1, 4, -35, -14, 6, -2, 6, -8, 35, 16, -8, 3, -8, 14, -35), White));
        a["lightning"] = Sprite.Round(64, 256, c =>
        {
            using var bolt = Svg("M0 -128 L-12 -98 L10 -80 L-16 -38 L14 -20 L-8 22 L16 48 L-12 84 L8 102 L0 128");
            c.Blur(bolt.Thick(16), White.Alpha(.75f), 5);
            c.Line(bolt, White, 7);
        }) with
        { Bleeds = true };
        a["whirl"] = Sprite.Round(192, 192, c =>
        {
            for (int i = 0; i < 4; i++)
                c.At(0, 0, 1, () => c.Fill(Svg("M8 -22 Q74 -40 92 22 Q64 -18 8 -22Z"), Across(8, 0, 92, 0, White.Alpha(.2f), White)), i * 90);
        });
        a["heart"] = Sprite.Round(40, 40, c => c.Fill(Svg("M0 16 C-26 -2 -14 -20 0 -8 C14 -20 26 -2 0 16Z"), White));
        a["slash"] = Sprite.Round(256, 96, c =>
            c.Fill(Svg("M-124 10 Q-30 -58 124 -4 Q-20 -26 -124 10Z"), Across(-124, 0, 124, 0, White.Alpha(0), White, White)));
        a["chevron"] = Sprite.Round(36, 36, c => c.Fill(Poly(3, 0, -14, 15, 3, 8, 10, 0, 1, -8, 10, -15, 3), White));
        a["bubble"] = Sprite.Round(160, 160, c =>
        {
            c.Fill(Circle(0, 0, 78), Glow(0, 0, 78, White.Alpha(0), White.Alpha(.08f), White.Alpha(.5f)));
            c.Line(Circle(0, 0, 76), White.Alpha(.9f), 3.5f);
            c.Line(Svg("M-52 -30 A60 60 0 0 1 -18 -57"), White, 7);
        });
        a["coin"] = Sprite.Round(52, 52, c =>
        {
            c.Solid(Circle(0, 0, 23), Gold);
            c.Line(Circle(0, 0, 15.5f), Gold.Dark(.3f), 2.2f);
            c.Fill(Star(0, .5f, 10, 5, .5f, 1.5f), Gold.Light(.65f));
        });
        return a;
    }
}
