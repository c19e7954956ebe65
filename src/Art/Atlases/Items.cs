namespace Yunfan.Art;

/// <summary>
/// Item pictures. A name is a recipe of <see cref="Items"/>, then perhaps another colour: "potion.5cc24e". Items that stand for
/// something larger show it: "hero_{id}", "shard_{id}" (a piece of his card), "build_{skin}", "ride_{id}".
/// </summary>
static class ItemAtlases
{
    public static IEnumerable<Atlas> All()
    {
        var icons = Named(Atlas.Of("ItemIcon"), 100);
        foreach (var kind in Items.All) icons.Want(kind.Key);
        var marks = Atlas.Of("BasePropItem");
        string[] slots = ["helmet", "necklace", "boots", "sword", "armor", "ring"];
        for (int i = 0; i < slots.Length; i++)
        {
            var slot = slots[i];
            marks["misc_equip_" + i] = Sprite.Round(40, 40, c => { c.Fill(Circle(0, 0, 19), NavyDeep.Alpha(.7f)); Items.Draw(c, slot, 0, 0, 30); });
        }
        yield return icons;
        yield return Named(Atlas.Of("itemIconBig"), 200);
        yield return marks;
        yield return Atlas.Of("ItemCommon")
            .Each("item_bg_{0}", 0, 6, i => Sprite.Boxed(100, 104, c => Ui.Frame(c, SKRect.Create(1.5f, 1.5f, 97, 97), i)));
        yield return Atlas.Of("RankBg").Each("item_tiny_{0}", 0, 6, i => Sprite.Boxed(60, 62, c => Ui.Frame(c, SKRect.Create(1, 1, 58, 58), i)));
        yield return Bag();
    }

    static Atlas Bag()
    {
        var a = Atlas.Of("Bag");
        // Cells show this one at a fifth of its strength, so that it takes the tone of any ground.
        a["emptyCell"] = Sprite.Boxed(100, 100, c =>
        {
            using var place = Box(1.5f, 1.5f, 97, 97, 15);
            c.Fill(place, Rgb(0xA8710C));
            c.Rim(place, 0, -4, Rgb(0x5C3200));
            c.Line(place, Rgb(0x6E4410), 2.5f);
        }).Stretch(22);
        a["selected"] = Sprite.Boxed(112, 112, c =>
        {
            c.Line(Box(6, 6, 100, 100, 19), White, 9);
            c.Line(Box(6, 6, 100, 100, 19), Amber, 5);
        }).Stretch(28);
        a["lock"] = Sprite.Round(48, 48, c => Items.Draw(c, "lock", 0, 0, 44));
        return a;
    }

    static Atlas Named(Atlas a, float size)
    {
        Sprite Icon(Action<SKCanvas> paint) => Sprite.Round(size, size, c => c.At(0, 0, size / 100, () => paint(c)));
        return a
            .Family(@"build_(\d+)", w => Icon(c => c.At(0, 42, Buildings.ById(w.Id).Size switch { 2 => .62f, 3 => .48f, _ => .36f },
                () => Buildings.Draw(c, w.Id))))
            .Family(@"hero_(\d+)", w => Icon(c => Heroes.Bust(c, Heroes.ById(w.Id))))
            .Family(@"shard_(\d+)", w => Icon(c => Shard(c, w.Id)))
            .Family(@"ride_(\d+)", w => Icon(c => c.At(0, 0, .5f, () => Mounts.Draw(c, w.Id))))
            .Family(@"([a-z_]+)(?:\.([0-9a-f]{6}))?", w =>
            {
                SKColor? color = w.Parts[1] == "" ? null : Rgb(uint.Parse(w.Parts[1], NumberStyles.HexNumber));
                return Items.Knows(w.Parts[0]) ? Icon(c => Items.Draw(c, w.Parts[0], 0, 0, 96, color)) : null;
            });
    }

    /// <summary>A golden jigsaw piece with the hero's face. Its knob and notch are at the sides: cells cover top and foot.</summary>
    static void Shard(SKCanvas c, int id)
    {
        using var piece = Svg("M-42 -38 H25 V-7 A11 11 0 1 1 25 7 V40 H-42 V7 A10 10 0 1 0 -42 -7 V-38 Z");
        c.Line(piece, Gold.Ink(), 9);
        c.Inside(piece, () =>
        {
            c.Fill(piece, Glow(0, 0, 50, Cream, Gold));
            c.At(-2, 8, .86f, () => Heroes.Head(c, Heroes.ById(id)));
        });
        c.Line(piece, Gold, 4);
    }
}
