namespace Yunfan.Art;

/// <summary>The maze's map and the pictures of its pages.</summary>
static class MazeAtlases
{
    public static IEnumerable<Atlas> All() => [Map(), Atlas.Of("RogerLike_Map").Each("monster_{0}", 1, 4, grade => OnPlot(c => Wreck.Foe(c, grade)))];

    static Sprite OnPlot(Action<SKCanvas> paint) => Sprite.Standing(140, 140, 70, 119, paint) with { Scale = 3 };

    static Sprite Floor(Action<SKCanvas> paint) => new(144, 124, 72, 52, paint);

    static Sprite Framed(float height, bool hasShip) =>
        Sprite.Boxed(588, height, c =>
            c.Inside(Box(0, 0, 588, height, 18), () => Wreck.Deep(c, 588, height, 0, hasShip))) with
        { Scale = 1.5f };

    static Atlas Map()
    {
        var a = Atlas.Of("Maze").Each("deep_{0}", 1, 3, i => Sprite.Boxed(720, 1280, c => Wreck.Deep(c, 720, 1280, i - 1)) with { Scale = 1 });
        a["wreck"] = Framed(370, hasShip: true);
        a["cove"] = Framed(210, hasShip: false);
        a["trophy"] = Sprite.Round(300, 300, c => Items.Draw(c, "trophy", 0, 0, 288)) with { Scale = 1.5f };
        a["floor"] = Floor(c => Wreck.Raft(c, Wood.Light(.35f)));
        a["floor_gold"] = Floor(c => Wreck.Raft(c, Gold));
        a["floor_gray"] = Floor(c => Wreck.Raft(c, Slate.Dark(.3f)));
        a["floor_mask"] = Floor(c => c.Fill(Wreck.RaftOutline, NavyDeep.Alpha(.36f)));
        a["floor_glow"] = Sprite.Round(160, 116, c =>
        {
            c.Blur(Wreck.Deck.Thick(9), Gold, 3.5f);
            c.Line(Wreck.Deck, Gold.Light(.7f), 4);
        });
        a["lurking"] = Sprite.Round(84, 64, Wreck.Lurking);
        a["bubble"] = Sprite.Round(32, 32, c =>
        {
            c.Line(Circle(0, 0, 13), Foam.Alpha(.7f), 2);
            c.Fill(Oval(-5, -5, 3.5f, 2.5f), White);
        });
        a["gate"] = Sprite.Round(170, 190, Wreck.Gate);
        (a["camp"], a["doctor"], a["spring"], a["merchant"]) =
            (OnPlot(Wreck.Camp), OnPlot(Wreck.Doctor), OnPlot(Wreck.Spring), OnPlot(Wreck.Merchant));
        return a;
    }
}
