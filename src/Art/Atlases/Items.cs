namespace Yunfan.Art;

/// <summary>Item pictures. A name is a recipe of <see cref="Items"/>, with another colour behind a dot: "potion.5CC24E".</summary>
static class ItemAtlases
{
    public static Atlas Icons()
    {
        var a = Atlas.Of("ItemIcon").Family(@"([a-z][a-z0-9_]*)(?:\.([0-9a-f]{6}))?", Icon);
        foreach (var kind in Items.All) a.Want(kind.Key);
        return a;
    }

    static Sprite? Icon(string[] a)
    {
        SKColor? color = a[1] == "" ? null : Rgb(uint.Parse(a[1], NumberStyles.HexNumber));
        return Items.Knows(a[0]) ? Sprite.Icon(c => Items.Draw(c, a[0], 0, 0, 96, color)) : null;
    }
}
