using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>One curve of the config, and its form in the file.</summary>
public sealed class AnimationCurveConfigVo(int id)
{
    public int pID => id;
    public string pDesc { get; set; } = "";

    /// <summary>Always the same object: only its keys change.</summary>
    public Curve pCurve { get; } = new();

    public void FromXml(XElement element)
    {
        pDesc = element.Read("desc", pDesc);
        pCurve.Keys = [.. element.Elements("Point").Select(ReadKey)];
    }

    public XElement ToXml() => new("Curve", new XAttribute("id", id), new XAttribute("desc", pDesc), pCurve.Keys.Select(WriteKey));

    public void FromAnimationCurve(Curve curve) => pCurve.Keys = [.. curve.Keys];

    /// <summary>The weighted mode is not compared.</summary>
    public bool IsCurveSame(Curve curve) => curve != null && Plain(curve).SequenceEqual(Plain(pCurve));

    static IEnumerable<CurveKey> Plain(Curve curve) => curve.Keys.Select(key => key with { WeightedMode = 0 });

    static CurveKey ReadKey(XElement point) => new(
        point.Read("time", 0f), point.Read("value", 0f), point.Read("inTangent", 0f), point.Read("outTangent", 0f),
        point.Read("inWeight", 0f), point.Read("outWeight", 0f), point.Read("weightedMode", 0));

    static XElement WriteKey(CurveKey key) => new("Point",
        new XAttribute("time", key.Time), new XAttribute("value", key.Value),
        new XAttribute("inTangent", key.InTangent), new XAttribute("outTangent", key.OutTangent),
        new XAttribute("inWeight", key.InWeight), new XAttribute("outWeight", key.OutWeight), new XAttribute("weightedMode", key.WeightedMode));
}
