using System.Numerics;

namespace Yunfan.Game;

/// <summary>While it is enabled, blips light up under the radar's sweep.</summary>
public sealed class PvpRankSearchRadar : Component
{
    /// <summary>The two ends of the sweep.</summary>
    public Node tsfArrow, tsfArrowPointSide;

    readonly AssetPoolHelper assetPool = new();
    float radarPointRemainTime;

    static PvpRankBasicConfigVo.RadarPointInfo Config => PvpRankConfig.Instance.pBasicConfig.pRadarPointInfo;

    /// <summary>Under the sweep, neither at its middle nor at the rim.</summary>
    public Vector3 RandomPlace() => Vector3.Lerp(tsfArrow.Position, tsfArrowPointSide.Position, SharedRandom.Range(.2f, .8f));

    protected override void OnCreated() => radarPointRemainTime = Within(Config.pOneSearchTimeRange);

    protected override void OnFrame()
    {
        radarPointRemainTime -= Clock.Delta;
        if (radarPointRemainTime > 0) return;
        radarPointRemainTime = Within(Config.pOneSearchTimeRange);
        if (assetPool.GetObjFromPool(Config.pResID, Node, Node, out Node blip)) Light(blip);
    }

    void Light(Node blip)
    {
        var image = blip.Get<Image>();
        float fadeTime = Within(Config.pFadeTimeRange);
        (blip.Position, blip.LocalScale, image.Color) = (RandomPlace(), default, Color.White);
        Tween.Sequence().Append(blip.ScaleTo(Within(Config.pShowTimeScaleRange), Within(Config.pShowTimeRange))).Wait(Within(Config.pLightTimeRange))
            .Append(image.FadeTo(0, fadeTime)).Join(blip.ScaleTo(0, fadeTime)).Then(() => assetPool.SaveObjToPool(blip))
            .SetUnscaled().SetOwner(blip);
    }

    static float Within(Vector2 range) => SharedRandom.Range(range.X, range.Y);
}
