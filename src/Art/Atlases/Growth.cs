/*
 * Draws the pictures for the mounts and the life tree, gathered by All in three atlases. Grounds,
 * rings and badges are made here from plain shapes, while the mounts, the tree and the high sky
 * are left to Mounts, LifeTree and HeroScenes. Numbers in the keys go straight into Ranks or to
 * those painters, so a range may grow only as far as they reach.
 */
namespace Yunfan.Art;

/// <summary>The pictures of mounts and of the life tree.</summary>
static class GrowthAtlases
{
    public static Atlas[] All() => [MountPictures(), MountPages(), LifeTreePages()];

    static Atlas MountPictures() => Atlas.Of("IconRide")
        .Each("bg_{0}", 0, 6, i => Sprite.Boxed(160, 120, c =>
        {
            using var p = Box(2, 2, 156, 116, 18);
            c.Fill(p, Glow(80, 50, 100, Ranks[i].Light(.8f), Ranks[i].Light(.25f)));
            c.Line(p, Ranks[i].Dark(.5f), 3);
        }))
        .Each("{0}", 1, Mounts.Count, i => Sprite.Round(400, 290, c => c.At(0, 0, 2, () => Mounts.Draw(c, i))) with { Scale = 1.5f });

    static Atlas MountPages()
    {
        var a = Atlas.Of("RideCar").Each("ride_transform_{0}", 1, 5, i => Sprite.Icon(c =>
        {
            c.Solid(Ngon(0, 0, 48, 6, 9), Ranks[i], 3.5f);
            c.Fill(Circle(0, 0, 33), Glow(0, 0, 33, Ranks[i].Light(.85f), Ranks[i].Light(.45f)));
        }));
        a["selected"] = Sprite.Round(126, 126, c =>
        {
            // The arc's chord and radius are both 56, which makes it 60 degrees long. Four of
            // them, a quarter turn apart, leave gaps of 30.
            for (int i = 0; i < 4; i++) c.At(0, 0, 1, () => c.Tube(Svg("M-28 -49 A56 56 0 0 1 28 -49"), Amber, 5), i * 90);
        });
        a["dial"] = Sprite.Round(260, 260, c => c.Line(Circle(0, 0, 114), White, 26));
        a["grade"] = Sprite.Round(72, 72, c => c.Solid(Svg("M-28 -28 Q0 -38 28 -28 V2 Q26 24 0 34 Q-26 24 -28 2 Z"), Amber, 3.5f));
        // With 24 kept at the top and 310 at the bottom, extra height goes into the band from y =
        // 24 to 70, which is bare sky: the clouds and the glow begin at 70.
        a["stage"] = Sprite.Boxed(648, 380, Quay).Stretch(24, 24, 24, 310) with { Scale = 1.5f };
        a["high_sky"] = Sprite.Boxed(640, 300, HeroScenes.HighSky) with { Scale = 1 };
        return a.Family("(.+)", HudAtlases.Named);
    }

    /// <summary>A turntable on the quay, with the sea behind it.</summary>
    static void Quay(SKCanvas c)
    {
        using var frame = Box(2, 2, 644, 376, 22);
        c.Cut(frame, () =>
        {
            c.Fill(frame, Down(frame.Bounds, Sky, Glass.Light(.6f), Cream));
            c.Fill(Circle(324, 220, 150), Glow(324, 220, 150, White.Alpha(.7f), White.Alpha(0)));
            // Each cloud is joined into one shape before it is filled; three see-through fills
            // would look denser where they overlap.
            foreach (var (x, y) in new[] { (84, 130), (560, 104) })
                c.Fill(Oval(x, y, 60, 14).Plus(Circle(x - 12, y - 12, 22)).Plus(Circle(x + 18, y - 9, 17)), White.Alpha(.85f));
            c.Fill(Box(0, 196, 648, 80), Sea.Light(.15f));
            for (int i = 0; i < 9; i++) c.Line(Svg($"M{i * 76 - 6} {212 + i % 3 * 15} q9 -6 18 0 t18 0"), Foam.Alpha(.7f), 2.4f);
            c.Solid(Box(-10, 264, 668, 130), Rgb(0xE9CFA0), 3);
            // The seams are 62 apart at the back and 84 in front, which gives the deck its depth.
            // The outer ones run past the frame and are cut there.
            for (int i = -5; i <= 5; i++) c.Line(324 + i * 62, 266, 324 + i * 84, 380, Wood.Alpha(.35f), 2);
            // The navy disc lies 9 lower than the gold one and shows below it as the turntable's
            // side.
            c.Solid(Oval(324, 334, 232, 36), Navy, 3);
            c.Solid(Oval(324, 325, 232, 34), Gold, 3);
            c.Solid(Oval(324, 324, 212, 28), Steel.Light(.45f), 2);
        });
        c.Line(frame, Navy, 4);
    }

    static Atlas LifeTreePages()
    {
        var a = Atlas.Of("LifeTree")
            .Each("tree_{0}", 1, 3, age => Sprite.Boxed(560, 500, c => LifeTree.Draw(c, age)) with { Scale = 1.5f })
            .Each("glade_{0}", 1, 2, i => Sprite.Standing(720, 1040, 0, 320, c => LifeTree.Glade(c, isNight: i == 2)) with { Scale = 1 });
        a["halo"] = Sprite.Round(420, 420, LifeTree.Halo) with { Scale = 1.5f };
        a["perch"] = Sprite.Round(104, 104, c =>
        {
            // The inner disc of 41 leaves a gold ring 7 wide.
            c.Solid(Circle(0, 0, 48), Gold, 3);
            c.Fill(Circle(0, 0, 41), Glow(0, 0, 41, Foam, Shallow));
        });
        return a;
    }
}
