namespace Yunfan.Game;

/// <summary>An atlas as it is stored: its texture pages and the images on them, in play order.</summary>
public sealed class AtlasData
{
    public string tag;

    /// <summary>Full asset paths of the pages: one for each of a page's <see cref="Bands"/>.</summary>
    public string[][] textures = [];

    public AtlasImage[] images = [];
}

/// <summary>One image: pixels of a page, counted from its upper left corner.</summary>
public sealed class AtlasImage
{
    public string name;
    public int page;
    public int x, y, width, height;

    /// <summary>Origin as a part of the rectangle, from its lower left corner.</summary>
    public float pivotX, pivotY;

    /// <summary>Pixels on a design unit; for pictures of a map, on a world unit.</summary>
    public float pixelsPerUnit;

    /// <summary>Pixels that keep their size when the image is stretched: left, bottom, right, top. Null for plain images.</summary>
    public int[] border;

    /// <summary>No pixel lets anything through.</summary>
    public bool opaque;
}
