namespace Yunfan.Art;

/// <summary>Heroes' heads and frames.</summary>
static class HeroAtlases
{
    public static Atlas Heads() => new Atlas("PersonIcon/PersonIcon").Each("PersonIcon{0}", Enumerable.Range(0, 60), Head);

    public static Atlas SmallHeads() => Atlas.Of("PersonIcon").Each("{0}", Enumerable.Range(0, 60), i => Head(i) with { Scale = 1 });

    static Sprite Head(int id) => Sprite.Icon(c => Heroes.Bust(c, Heroes.ById(id)));
}
