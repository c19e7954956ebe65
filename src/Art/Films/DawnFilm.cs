using static Yunfan.Art.Film;

namespace Yunfan.Art;

/// <summary>The fog over the sea lifts at dawn, and an island rises from the horizon.</summary>
static class DawnFilm
{
    const float Horizon = 790;

    /// <summary>Banks of fog: where they lie, how large they are, and when they begin to leave. The first lie behind the sea's edge.</summary>
    static readonly (float X, float Y, float Size, float Leaves)[] Banks =
    [
        (170, 690, 1.1f, 1.3f), (560, 640, 1.2f, 1.6f), (60, 760, .9f, 2.1f), (650, 765, 1, 1.9f),
        (140, 960, 1.5f, .7f), (610, 900, 1.5f, .9f), (260, 1260, 1.9f, .1f), (600, 1400, 2, -.2f), (80, 330, 1.5f, .2f), (640, 230, 1.6f, .4f),
    ];
    const int FarBanks = 4;

    /// <summary>The fog's colour by night, at dawn and in the morning.</summary>
    static readonly uint[] Mist = [0xB9B6DA, 0xFBDCCB, 0xFFFFFF];

    public static Action<SKCanvas, float> Open()
    {
        Layer isle = new(640, 800, Isle), ship = new(180, 190, static c => c.At(0, 10, 1, () => MarchShips.Draw(c, 2, 0)), 1.7f),
            rays = new(1500, 1500, static c => Fx.Rays(c, 0, 0, 750, Rgb(0xFFF0B8).Alpha(.6f), 18), .5f);
        Layer[] clouds = Layer.Clouds(.7f), fog = [.. Mist.Select(tone => Layer.Fog(Rgb(tone)))];

        return (c, t) =>
        {
            float day = Between(.1f, 5.6f, t), near = t / 8, rise = Between(.7f, 5.2f, t);
            SKColor Light(uint night, uint dawn, uint morning) =>
                day < .5f ? Mix(Rgb(night), Rgb(dawn), day * 2) : Mix(Rgb(dawn), Rgb(morning), day * 2 - 1);
            SKColor low = Light(0xB9A3C4, 0xFFCB9E, 0xFFF1CE), mist = Light(Mist[0], Mist[1], Mist[2]);
            c.Translate(Wide / 2, Horizon);
            c.Scale(float.Lerp(1, 1.1f, near));
            c.Translate(-Wide / 2, -Horizon);

            float sunX = 520, sunY = Horizon + float.Lerp(110, -390, Between(-.4f, 8.8f, t));
            c.Fill(Box(0, 0, Wide, Horizon + 20),
                Across(0, 100, 0, Horizon, Light(0x3B4380, 0x5A78C4, 0x3E9FEA), Light(0x7C78B4, 0xD9A9B8, 0x9EDDF7), low));
            rays.Show(c, sunX, sunY, .9f + .25f * day, .95f * Between(1, 4.6f, t), t * 2.4f);
            c.Fill(Circle(sunX, sunY, 130), Glow(sunX, sunY, 130, Rgb(0xFFF4CC), Rgb(0xFFE3A0).Alpha(.5f), Rgb(0xFFE3A0).Alpha(0)));
            c.Fill(Circle(sunX, sunY, 46), Rgb(0xFFF8DA));
            for (int i = 0; i < 6; i++)
                clouds[i % 5].Show(c, 40 + i * 290 % 720 + (7 + i * 2) * (t - 4), 100 + i * 83 % 230, .34f + i % 3 * .16f, .9f * day, 0,
                    mist.Alpha(.5f * (1 - day) + .08f));

            float size = float.Lerp(.76f, .98f, near), foot = Horizon + 4 + 380 * size * (1 - rise);
            var haze = Mix(low, mist, .4f).Alpha(float.Lerp(.84f, .05f, Between(1.4f, 5.4f, t)));
            isle.Show(c, Wide / 2, foot, size, 1, 0, haze);
            for (int i = 0; i < FarBanks; i++) Bank(c, fog, i, t, day);
            Sea(c, t, Light);
            Reflection(c, isle, t, size, foot, haze);
            Glitter(c, t, sunX);
            ship.Show(c, 352 + 18 * Sin(t * .5f), float.Lerp(1190, 1060, near) + 7 * Sin(t * 1.7f), float.Lerp(1.7f, 1.3f, near), 1,
                2.6f * Sin(t * 1.7f + 1), mist.Alpha(.55f * (1 - Between(0, 3, t))));

            c.Fill(Box(0, 0, Wide, High), Light(0x8E8CBC, 0xF6D3C4, 0xFFFFFF).Alpha(.74f * (1 - Between(-1, 2.8f, t))));
            Beacon(c, t, Wide / 2 + 212 * size, Math.Min(foot - 142 * size, Horizon - 14));
            for (int i = FarBanks; i < Banks.Length; i++) Bank(c, fog, i, t, day);
            Gulls(c, t);
        };
    }

    static void Bank(SKCanvas c, Layer[] fog, int i, float t, float day)
    {
        var (x, y, size, leaves) = Banks[i];
        float gone = Between(leaves, leaves + 4.2f, t), side = x < Wide / 2 ? -1 : 1;
        int hour = day < .5f ? 0 : 1;
        foreach (var (tone, part) in new[] { (hour, 1 - (day * 2 - hour)), (hour + 1, day * 2 - hour) })
            fog[tone].Show(c, x + side * (14 * t + 640 * gone), y - 30 * gone, size * (1 + .25f * gone), part * (1 - .7f * gone));
    }

    /// <summary>The lighthouse is seen before its island; by day its light goes out.</summary>
    static void Beacon(SKCanvas c, float t, float x, float y)
    {
        float strength = Between(0, 1, t) * (1 - Between(3.6f, 5.6f, t)), turn = t * 1.5f;
        if (strength <= 0) return;
        SKColor light = Rgb(0xFFEFB0);
        foreach (int side in new[] { -1, 1 })
        {
            float reach = 620 * side * Cos(turn), wide = 26 + 40 * MathF.Abs(Sin(turn));
            c.Fill(Poly(0, x, y, x + reach, y - wide, x + reach, y + wide), Across(x, y, x + reach, y, light.Alpha(.6f * strength), light.Alpha(0)));
        }
        float glow = 70 + 60 * MathF.Abs(Sin(turn));
        c.Fill(Circle(x, y, glow), Glow(x, y, glow, White.Alpha(strength), light.Alpha(.6f * strength), light.Alpha(0)));
    }

    /// <summary>Rows of waves that come nearer: each is born flat on the horizon and has its own swell.</summary>
    static void Sea(SKCanvas c, float t, Func<uint, uint, uint, SKColor> light)
    {
        const int rows = 15;
        SKColor far = light(0x9C93BE, 0xF3C3A6, 0xC9F7EC), middle = light(0x5B649C, 0x6FA3BE, 0x54CFDB), deep = light(0x2E3B74, 0x2F6F9E, 0x1489B4);
        float come = t * .42f;
        float Top(int row) => Horizon + 900 * (row + come) / rows * ((row + come) / rows);

        c.Fill(Box(-40, Horizon, 800, 20), far);
        for (int row = -(int)come; row < rows; row++)
        {
            float q = (row + come) / rows, y = Top(row), high = 1 + 17 * q, length = 26 + 150 * q, bottom = Top(row + 1) + 3 * high + 4;
            using var b = new SKPathBuilder();
            b.MoveTo(-60, bottom);
            for (float x = -60; x <= 790; x += 10)
            {
                float swell = Sin(x / length + row * 2.1f + t * (row % 2 == 0 ? 1.1f : -.9f)), ripple = Sin(x / length * 2.3f - t * 1.6f + row);
                b.LineTo(x, y + high * (swell + .45f * ripple));
            }
            b.LineTo(790, bottom);
            b.Close();
            using var wave = b.Detach();
            var tone = q < .35f ? Mix(far, middle, q / .35f) : Mix(middle, deep, Math.Min(1, (q - .35f) / .65f));
            c.Fill(wave, Across(0, y - high, 0, y + 26 + 120 * q, tone.Light(.3f * Math.Min(1, q * 8)), tone));
        }
    }

    /// <summary>The island stands on its head in the water, in strips that the waves push to and fro.</summary>
    static void Reflection(SKCanvas c, Layer isle, float t, float size, float foot, SKColor haze)
    {
        const float shore = Horizon + 4, strip = 7;
        for (int i = 0; i < 20; i++)
        {
            float aside = (2 + i * .5f) * Sin(i * .9f + t * 2.6f);
            c.Save();
            c.ClipRect(SKRect.Create(0, shore + i * strip, Wide, strip));
            isle.Show(c, Wide / 2 + aside, shore - (foot - shore) / 2, size, .34f * (1 - i / 20f), 0, haze, -.5f);
            c.Restore();
        }
    }

    /// <summary>Below the sun the water sparkles.</summary>
    static void Glitter(SKCanvas c, float t, float sunX)
    {
        for (int i = 0; i < 90; i++)
        {
            float q = Chance(11, i), flash = Sin(t * (1.6f + Chance(13, i) * 2) + i * 1.7f);
            if (flash > 0)
                c.Fill(Oval(sunX + (Chance(12, i) - .5f) * (50 + 260 * q), Horizon + 6 + 460 * q * q, 4 + 24 * q, 1 + 2.6f * q),
                    Rgb(0xFFF6D0).Alpha(.85f * flash * flash * Between(1.6f, 4.6f, t)));
        }
    }

    static void Gulls(SKCanvas c, float t)
    {
        (float Start, float From, float To, float Y, float Size)[] flock =
            [(2.2f, -60, 600, 500, .3f), (2.5f, -110, 500, 545, .25f), (3.1f, 800, 130, 420, .34f), (4.1f, -260, 1000, 330, 1.05f)];
        for (int i = 0; i < flock.Length; i++)
        {
            var (start, from, to, y, size) = flock[i];
            float part = (t - start) / 4.8f;
            // They beat their wings for a while, and then sail
            float beat = Sin(t * 11 + i) * Math.Clamp(1.5f * Sin(t * 1.5f + i) + .6f, .12f, 1);
            float x = float.Lerp(from, to, part), high = 70 * Sin(part * 3) + 8 * Sin(t * 3 + i);
            if (part > 0) c.At(x, y - high, size, () => Nature.Gull(c, .35f + .65f * beat), -4, from > to);
        }
    }

    /// <summary>The island from the water: giant mushrooms, autumn trees, a cottage and the lighthouse.</summary>
    static void Isle(SKCanvas c)
    {
        void Plant(float x, float y, float size, int thing) => c.At(x, y, size, () => Wilds.Draw(c, 2, thing));
        c.Solid(Svg("M-190 0 Q-150 -150 -60 -196 Q10 -226 66 -160 Q120 -110 190 0 Z"), Rgb(0x4F9F7C), 3);
        Plant(-64, -176, 2.3f, 2);
        Plant(22, -186, 3.6f, 0);
        Plant(104, -112, 2, 4);
        using var meadow = Svg("M-262 0 Q-232 -62 -168 -78 Q-110 -96 -60 -120 Q0 -142 60 -104 Q118 -70 176 -58 Q236 -44 262 0 Z");
        c.Solid(meadow, Grass, 3);
        c.Inside(meadow, () => c.Fill(Svg("M-262 0 Q-120 -40 20 -22 Q160 -6 262 -30 V10 H-262 Z"), GrassDeep.Alpha(.6f)));
        Plant(-190, -66, 2, 4);
        Plant(-122, -70, 2.7f, 1);
        c.At(14, -50, 1.15f, () => Buildings.Draw(c, 101));
        Plant(92, -52, 2.3f, 3);
        Plant(136, -34, 1.5f, 2);
        Plant(-66, -38, 1.7f, 5);
        c.Solid(Svg("M-292 4 Q-270 -22 -200 -20 Q-80 -34 20 -24 Q130 -16 200 -26 Q276 -26 296 4 Z"), Sand, 3);
        c.Solid(Svg("M112 4 Q138 -48 212 -58 Q284 -50 314 4 Z"), Sand, 3);
        c.At(212, -8, 1.35f, () => Buildings.Draw(c, 301));
        Plant(-226, -10, 1.5f, 0);
        c.At(-150, -8, 1.9f, () => Nature.Palm(c, 2));
        c.At(122, -6, 1.4f, () => Nature.Rock(c, 3));
        c.Line(-286, 4, 290, 4, Foam, 8);
    }
}
