namespace Yunfan.Art;

/// <summary>What stands in the sea of the world map, each around its middle on the water.</summary>
public static class WorldPlaces
{
    const int Meadow = 0, Coral = 1, Ghosts = 3, Desert = 4, Ink = 5, Snow = 7, Ashes = 8;

    static readonly SKColor Ochre = Rgb(0xD9A562), Basalt = Rgb(0x7E8AA6), Pirate = Rgb(0x4A4466);

    /// <summary>By the sub type of a special building; 17 is an alliance's seat.</summary>
    public static void Place(SKCanvas c, int kind)
    {
        switch (kind)
        {
            case 1 or 7 or 8: Mine(c, kind == 1 ? 1 : kind - 5, Desert, Ochre, "coins", Gold); break;
            case 2 or 9 or 10: Mine(c, kind == 2 ? 1 : kind - 7, Ghosts, Basalt, "ingot", Rgb(0xDDEBFA)); break;
            case 3 or 11 or 12: OilField(c, kind == 3 ? 1 : kind - 9); break;
            case 4 or 13 or 14: Pirates(c, kind == 4 ? 1 : kind - 11); break;
            case 5: Lair(c, Ink, monster: 6); break;
            case 15: Lair(c, Ashes, monster: 13); break;
            case 6: Playground(c); break;
            default: Seat(c); break;
        }
    }

    static void Land(SKCanvas c, int land, float width) => c.At(0, width / 4, 1, () => Tiles.Island(c, [(0, 0)], width, .6f, Tiles.Lands[land]));

    static void Peak(SKCanvas c, float x, float y, float scale, SKColor rock, SKColor vein) => c.At(x, y, scale, () =>
    {
        using var shape = Poly(7, -40, 4, -24, -32, -8, -56, 10, -50, 22, -28, 40, 4, 0, 14);
        c.Solid(shape, rock, 2.2f);
        c.Inside(shape, () => c.Fill(Poly(2, 2, -56, 22, -28, 44, 4, 4, 16, 10, -18), rock.Dark(.3f).Alpha(.55f)));
        foreach (var (vx, vy) in new[] { (-14f, -32f), (16, -20), (-26, -8), (2, -42) }) c.Solid(Ngon(vx, vy, 4.2f, 5, 1), vein, 1.2f);
    });

    static void Mine(SKCanvas c, int size, int land, SKColor rock, string ore, SKColor vein)
    {
        Land(c, land, 100 + 14 * size);
        if (size > 1) Peak(c, 26, -6, .74f, rock.Dark(.08f), vein);
        if (size > 2) Peak(c, -32, -5, .68f, rock.Light(.1f), vein);
        c.At(-2, 2, .8f + .14f * size, () =>
        {
            Peak(c, 0, 0, 1, rock, vein);
            c.Fill(Box(-13, -14, 20, 24, 4), NavyDeep);
            c.Tube(Svg("M-14 9 V-15 H8 V11"), Wood, 2.2f);
        });
        Items.Draw(c, ore, 24 + 3 * size, 12, 24 + 3 * size);
        if (size > 2) Items.Draw(c, "flag", -2, -76, 26);
    }

    static void OilField(SKCanvas c, int size)
    {
        Land(c, Coral, 100 + 14 * size);
        c.Solid(Oval(-6, 12, 20, 7), Pirate.Dark(.3f), 1.4f);
        if (size > 1) new Iso(c, 16).Drum(1.4f, -.7f, 0, .75f, 1.2f, White, cap: Palette.Coral);
        if (size > 2) Derrick(c, -36, 0, .7f);
        Derrick(c, -4, 4, .8f + .12f * size);
        Items.Draw(c, "oil", 22 + 2 * size, 12, 26 + 2 * size);
    }

    static void Derrick(SKCanvas c, float x, float y, float scale) => c.At(x, y, scale, () =>
    {
        c.Line(Svg("M-15 -4 L11 -22 L-8 -38 L6 -52 M15 -4 L-11 -22 L8 -38 L-6 -52"), Amber.Dark(.35f), 2.2f);
        c.Tube(Svg("M-16 0 L-5 -56 M16 0 L5 -56"), Amber, 1.4f);
        c.Solid(Box(-10, -63, 20, 8, 2), Palette.Coral, 1.6f);
        c.Solid(Box(-20, -3, 40, 7, 2), Steel, 1.6f);
    });

    static void Pirates(SKCanvas c, int size)
    {
        if (size > 1) Raider(c, 44, -22, .5f);
        if (size > 2) Raider(c, -50, -18, .5f);
        Raider(c, -4, -6, .7f + .06f * size);
        Items.Draw(c, "crate", 56, 26, 22);
        Items.Draw(c, "barrel", -58, 28, 20);
    }

    static void Raider(SKCanvas c, float x, float y, float scale) => c.At(x, y, scale, () => Ships.Cutter(c, Pirate, "skull"), flip: true);

    static void Lair(SKCanvas c, int land, int monster)
    {
        Land(c, land, 140);
        Nature.Rock(c, -46, 2, .9f);
        Nature.Rock(c, 48, 0, .7f);
        c.At(0, 14, .92f, () => Monsters.Draw(c, monster));
    }

    static void Playground(SKCanvas c)
    {
        Land(c, Meadow, 130);
        c.At(-36, 0, .6f, () => Nature.Palm(c, 1));
        Items.Draw(c, "dice", 6, -18, 66);
    }

    static void Seat(SKCanvas c)
    {
        Land(c, Meadow, 150);
        c.At(0, 26, 1, () => Buildings.Draw(c, 114, 2, 17));
        c.At(-50, 6, .45f, () => Nature.Palm(c, 2));
        Items.Draw(c, "flag", 50, -14, 34);
    }

    /// <summary>Small things that make the open sea less empty, from 1.</summary>
    public static void Reef(SKCanvas c, int kind)
    {
        c.Blur(Oval(0, 2, 40, 15), Shallow.Alpha(.55f), 7);
        switch (kind)
        {
            case 1:
                Rocks(c, (-10, 0, .8f), (14, 6, .5f));
                break;
            case 2:
                Rocks(c, (16, -4, .45f), (-18, 4, .4f), (2, 10, .3f));
                break;
            case 3 or 4 or 5:
                int land = kind == 3 ? Meadow : kind == 4 ? Coral : Snow;
                Land(c, land, 54);
                c.At(kind == 3 ? 0 : -4, 2, .55f, () => Wilds.Draw(c, land, 0));
                break;
            default:
                c.Line(Oval(0, 6, 16, 5), White.Alpha(.8f), 2);
                Items.Draw(c, "bottle", 0, -2, 24);
                break;
        }
    }

    static void Rocks(SKCanvas c, params (float X, float Y, float Scale)[] rocks)
    {
        foreach (var (x, y, scale) in rocks)
        {
            c.Line(Oval(x, y, 20 * scale, 7 * scale), White.Alpha(.75f), 2);
            Nature.Rock(c, x, y, scale);
        }
    }
}
