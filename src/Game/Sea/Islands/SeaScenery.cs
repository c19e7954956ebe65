using System.Numerics;

namespace Yunfan.Game;

/// <summary>The way into the next chapter. It calls when the player's island has come near, but not from under a page.</summary>
public sealed class ChapterPortal : Component
{
    protected override void OnFrame()
    {
        var city = LCMgr.Instance;
        if (city.pLCStage != LCMgr.E_LCStage.sea || !SeaMainUI.IsInFront) return;
        // The island reaches farther to the sides than up and down.
        var reach = city.GetMainCitySize() / 2 + new Vector2(SeaConfig.Basic.pDistanceInfo.pPortalEffectDis);
        if (((city.GetMainCityPos() - Node.ToWorld(default)) / reach).Length() < 1)
            EventManager.TriggerEvent(EventName.EVENT_SEA_ENTRY_CHAPTER_PORTAL);
    }
}

/// <summary>What lies on every sea: a bank of fog along its rim, and rocks and flotsam by which the player sees that he moves.</summary>
public sealed class SeaScenery : Component
{
    public Sprite[] Clouds = [], Flotsam = [];
    public int CloudOrder, FlotsamOrder;
    /// <summary>How far apart clouds and flotsam lie, and how much larger than their pictures they are.</summary>
    public float CloudGap = 6, FlotsamGap = 9, CloudScale = 1, FlotsamScale = 1;
    /// <summary>How far behind the last place that an island can reach the rows of clouds lie.</summary>
    public float[] CloudRows = [];
    /// <summary>Any white picture. It fills the bank from the first row on, where clouds alone would let the water through.</summary>
    public Sprite Fog;
    public Color FogColor = Color.White;

    readonly RandomHelper random = new(1);

    protected override void OnCreated()
    {
        var range = SeaConfig.Basic.pSeaRangeInfo.pMaxMapRange;
        Vector2 low = new(range.X, range.Z), high = new(range.Y, range.W);
        foreach (float row in CloudRows) LayRim(low - new Vector2(row), high + new Vector2(row));
        LayFog(low - new Vector2(CloudRows[0]), high + new Vector2(CloudRows[0]));
        for (float x = low.X; x < high.X; x += FlotsamGap)
            for (float y = low.Y; y < high.Y; y += FlotsamGap) Lay(Flotsam, new(x, y), FlotsamGap / 2, FlotsamScale, FlotsamOrder);
    }

    void LayRim(Vector2 low, Vector2 high)
    {
        for (float x = low.X; x <= high.X; x += CloudGap)
        {
            LayCloud(new(x, low.Y));
            LayCloud(new(x, high.Y));
        }
        // Clouds are half as high as wide.
        for (float y = low.Y; y <= high.Y; y += CloudGap / 2)
        {
            LayCloud(new(low.X, y));
            LayCloud(new(high.X, y));
        }
    }

    void LayFog(Vector2 low, Vector2 high)
    {
        // The clouds of the first row cover its edge: they reach far to the sides, and higher above their middle than below it.
        const float Depth = 60, Side = 3.5f, Rise = .7f;
        (low, high) = (low + new Vector2(-Side, Rise), high + new Vector2(Side, Rise));
        Vector2 far = low - new Vector2(Depth), end = high + new Vector2(Depth);
        Fill(far, new(end.X, low.Y));
        Fill(new(far.X, high.Y), end);
        Fill(new(far.X, low.Y), new(low.X, high.Y));
        Fill(new(high.X, low.Y), new(end.X, high.Y));
    }

    void Fill(Vector2 low, Vector2 high)
    {
        var size = (high - low) / Fog.Size;
        var picture = new Node("fog", Node) { LocalPosition = new((low + high) / 2, 0), LocalScale = new(size, 1) }.Add<SpriteRenderer>();
        (picture.Sprite, picture.Color, picture.SortingOrder, picture.RaycastTarget) = (Fog, FogColor, CloudOrder - 1, false);
    }

    void LayCloud(Vector2 place) => Lay(Clouds, place, CloudGap / 6, CloudScale, CloudOrder);

    void Lay(Sprite[] sprites, Vector2 place, float scatter, float scale, int order)
    {
        place += new Vector2(random.RangeFloat(-scatter, scatter), random.RangeFloat(-scatter, scatter));
        var picture = new Node("scenery", Node) { LocalPosition = new(place, 0), LocalScale = new(scale, scale, 1) }.Add<SpriteRenderer>();
        (picture.Sprite, picture.SortingOrder, picture.RaycastTarget) = (sprites[random.RangeInt(0, sprites.Length)], order, false);
    }
}

/// <summary>Effects on the water, which end by themselves.</summary>
static class SeaEffects
{
    public static void Play(int resID, Vector2 place, int order, float scale = 1)
    {
        if (resID < 1) return;
        var context = ZOEffectContext.Get().SetDataByResID(resID, initPos: new(place, 0), initScaleV3: new(scale, scale, 1), sortingOrder: order,
            sortLayerType: ZOEffectDefines.E_SortLayerType.City);
        ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
    }
}
