using static Yunfan.Art.Film;

namespace Yunfan.Art;

/// <summary>The seaplane flies over the clouds and through the last one; below it lies the player's own island.</summary>
static class FlightFilm
{
    /// <summary>When the last cloud hides everything.</summary>
    const float Inside = 3.6f;

    static readonly SKColor Shade = Rgb(0xBFE0F6);

    public static Action<SKCanvas, float> Open()
    {
        Layer plane = new(330, 260, static c => Items.Draw(c, "plane", 0, 0, 300)),
            shadow = new(220, 120, static c => c.Blur(Oval(0, 0, 70, 20).Plus(Oval(8, 0, 20, 40)), NavyDeep.Alpha(.5f), 8)),
            town = new(860, 1000, static c => c.At(0, 440, 1, () => Town.Draw(c, 2.4f)), .9f),
            rays = new(1700, 1700, static c => Fx.Rays(c, 0, 0, 850, Rgb(0xFFF6CC).Alpha(.6f), 18), .5f),
            islet = new(360, 280, Islet), boat = new(150, 120, static c => c.At(0, 16, .8f, () => Ships.Cutter(c, Coral))),
            wall = new(1300, 1900, Wall, .6f), mist = Layer.Fog(White), haze = Layer.Fog(Shade);
        var clouds = Layer.Clouds(1.6f);

        return (c, t) =>
        {
            if (t < Inside) OverTheClouds(c, t);
            else OverTheIsland(c, t);
            float white = Between(Inside - .7f, Inside - .1f, t) * (1 - Between(Inside, Inside + 1, t));
            if (white <= 0) return;
            c.Fill(Box(0, 0, Wide, High), Rgb(0xF4FBFF).Alpha(white));
            for (int i = 0; i < 6; i++)
            {
                float part = (t * 1.1f + i / 6f) % 1, far = 60 + 900 * part * part;
                haze.Show(c, Wide / 2 + far * Cos(i * 2.4f), High / 2 + far * 1.3f * Sin(i * 2.4f), .5f + 2 * part, white * Sin(part * PI));
            }
        };

        void OverTheClouds(SKCanvas c, float t)
        {
            float climb = 70 * Between(-1, Inside + 1, t), last = Math.Max(0, t - 1.3f) / (Inside - 1.5f);
            c.Fill(Box(0, 0, Wide, 1000), Across(0, 0, 0, 950 + climb, Rgb(0x2F86E4), Rgb(0x7CCBF4), Rgb(0xFFF1CE)));
            rays.Show(c, 560, 460 + climb, 1, .9f, t * 2);
            c.Fill(Circle(560, 460 + climb, 54), Rgb(0xFFF8DA));
            for (int i = 0; i < 3; i++)
                clouds[i].Show(c, 830 + i * 380 - t * (60 + i * 14) - 380 * i % 2, 640 + i * 60 + climb, .8f + i * .2f, 1, 0, Shade.Alpha(.3f), 1.5f);
            for (int row = 0; row < 7; row++)
            {
                float near = row / 6f, size = .34f + 1.5f * near * near, y = 830 + 620 * near * near + climb * (1 + near);
                float step = 250 * size, width = step * Ceiling((Wide + 440 * size) / step);
                if (row == 4)
                {
                    Fly(c, t);
                    wall.Show(c, 1500 - 1140 * last * last, 800, 1 + .25f * last);
                }
                c.Fill(Box(0, y + 12 * size, Wide, High), Across(0, y, 0, y + 260 * size, Rgb(0xF4FBFF), Shade));
                for (int i = 0; i * step < width; i++)
                {
                    float x = (i * step - (40 + 620 * near * near) * t) % width;
                    clouds[(i + row) % 5].Show(c, (x < 0 ? x + width : x) - 220 * size, y + 16 * size * Sin(i * 2.1f + row), size, 1, 0,
                        Shade.Alpha(.35f * (1 - near)));
                }
            }
            // What shoots past close by
            for (int i = 0; i < 3; i++) mist.Show(c, 1300 - (t - .2f - i * .95f) * 2300, 1130 - i * 330, 1.2f, .8f);
        }

        void Fly(SKCanvas c, float t)
        {
            for (int i = 0; i < 9; i++)
            {
                float x = 900 - (t * (900 + 300 * Chance(5, i)) + 1100 * Chance(6, i)) % 1100, y = 560 + 300 * Chance(7, i);
                c.Line(x, y, x + 90, y, White.Alpha(.5f), 3);
            }
            float come = Slowing(-.6f, 2.6f, t);
            Plane(c, t, float.Lerp(-260, 350, come) + 12 * Sin(t * 1.3f), float.Lerp(860, 690, come) + 16 * Sin(t * 2.1f),
                float.Lerp(.8f, 1.1f, come), float.Lerp(-14, -2, come) + 3.5f * Sin(t * 2.1f + 1.2f));
        }

        void Plane(SKCanvas c, float t, float x, float y, float size, float turn)
        {
            plane.Show(c, x, y, size, 1, turn);
            float blade = 58 * Cos(t * 25);
            c.At(x, y, size, () => c.Line(131 - .1f * blade, -19 - blade, 131 + .1f * blade, -19 + blade, Navy.Alpha(.5f), 7), turn);
        }

        void OverTheIsland(SKCanvas c, float t)
        {
            float fall = Slowing(Inside - .5f, 9.6f, t), zoom = float.Lerp(.4f, 1.06f, fall);
            c.Fill(Box(0, 0, Wide, High), Glow(Wide / 2, High / 2, 1000, Rgb(0x3CC6D6), Palette.Sea, SeaDeep));
            c.Save();
            c.Translate(Wide / 2, High / 2);
            c.RotateDegrees(float.Lerp(-12, 2, fall));
            for (int i = 0; i < 70; i++)
            {
                float flash = Sin(t * (1.4f + Chance(3, i) * 2) + i);
                if (flash > 0)
                    c.At((Chance(1, i) - .5f) * 1000 * zoom, (Chance(2, i) - .5f) * 2000 * zoom, .5f + .7f * zoom * flash,
                        () => c.Line(Svg("M-20 0 q5 -5 10 0 q5 5 10 0 q5 -5 10 0"), White.Alpha(.55f * flash), 2.6f));
            }
            town.Show(c, 0, -44 * zoom, .82f * zoom);
            for (int i = 0; i < 3; i++)
            {
                float a = .7f + i * 2.7f - t * .1f;
                boat.Show(c, 325 * Cos(a) * zoom, (430 * Sin(a) - 20) * zoom, zoom * .8f);
            }
            foreach (var (x, y, size) in new[] { (-235f, -520f, 1f), (190, -600, .8f), (-280, 560, .9f), (250, 640, 1.1f) })
                islet.Show(c, x * zoom, y * zoom, size * zoom);
            for (int i = 0; i < 5; i++)
            {
                float a = t * .9f + i * .5f, beat = Sin(t * 10 + i) * Math.Clamp(1.5f * Sin(t * 1.4f + i) + .6f, .12f, 1);
                c.At(250 * Cos(a) * zoom, (-60 + 130 * Sin(a) - 14 * i) * zoom, .24f * zoom, () => Nature.Gull(c, .35f + .65f * beat), 0, Sin(a) > 0);
            }
            c.Restore();

            float part = (t - Inside - .5f) / 4.4f, near = float.Lerp(1.3f, .5f, Math.Clamp(part, 0, 1));
            float planeX = -230 + 830 * part, planeY = 1420 - 290 * Sin(part * 1.7f) + 6 * Sin(t * 2);
            shadow.Show(c, planeX + 110 * near, planeY + 200 * near, near * 1.2f, .5f);
            // First their shadows on the sea, then the clouds that make way
            foreach (bool isCloud in new[] { false, true })
                for (int i = 0; i < 24; i++)
                {
                    float high = .8f + Chance(8, i), apart = (.12f + high * 2.2f * fall * fall) * (390 + i * 45), a = i * 2.4f + 1.2f;
                    float x = Wide / 2 + apart * Cos(a) + 12 * high * (t - 6), y = High / 2 + apart * Sin(a), size = .7f + 1.2f * high * fall;
                    if (isCloud) clouds[i % 5].Show(c, x, y, size);
                    else clouds[i % 5].Show(c, x + 70, y + 130, size * .8f, .13f, 0, NavyDeep);
                }
            rays.Show(c, 700, 60, 1.3f, .3f, t * 2);
            Plane(c, t, planeX, planeY, near, -22 * Cos(part * 1.7f) + 3 * Sin(t * 1.7f));
        }
    }

    static void Islet(SKCanvas c)
    {
        c.At(0, 60, 1, () => Tiles.Island(c, [(0, 0)], round: .6f));
        c.At(-14, 26, 1.5f, () => Nature.Palm(c, 2));
        c.At(22, 34, 1.2f, () => Nature.Palm(c, 5));
        c.At(-36, 36, 1.1f, () => Nature.Bush(c, 3));
    }

    /// <summary>A cloud as high as a mountain, 1300 x 1900.</summary>
    static void Wall(SKCanvas c)
    {
        for (int i = 0; i < 26; i++)
        {
            float y = -760 + i * 60, reach = 420 * Sqrt(1 - Math.Min(0, y) * Math.Min(0, y) / 640000);
            c.At((Chance(31, i) - .5f) * reach, y, 1, () => Nature.Cloud(c, 520 + 260 * Chance(32, i), 1, i));
        }
    }
}
