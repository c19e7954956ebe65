using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>
/// The easing curves of the game, by id: zooms, flights, floating numbers. Everybody who asks for an id gets the same curve, and after a
/// reload of the config that curve has its new shape.
/// </summary>
public class AnimationCurveConfig : Proxy<AnimationCurveConfig>
{
    readonly Dictionary<int, AnimationCurveConfigVo> _curveConfigVoDic = [];

    public override void OnInit()
    {
        _curveConfigVoDic.Clear();
        LoadConfig(true);
    }

    public override void OnReloadConfig() => LoadConfig(false);

    /// <summary>Null for an id that the config does not have.</summary>
    public Curve GetAnimationCurve(int id_) => GetCurveConfigVo(id_)?.pCurve;

    public AnimationCurveConfigVo GetCurveConfigVo(int id_) => _curveConfigVoDic.GetValueOrDefault(id_);

    void LoadConfig(bool bInit_)
    {
        if (XmlConfigHelper.LoadRoot(RES_ID_ANIMATION_CURVE_BASIC_CONFIG) is { } root) ParseAnimationCurveConfig(root, _curveConfigVoDic, bInit_);
    }

    /// <summary>Reads the curves into the map. Of an id that comes twice the later one holds.</summary>
    public static void ParseAnimationCurveConfig(XElement xmlRoot_, Dictionary<int, AnimationCurveConfigVo> curves_, bool repeatErrorLog_)
    {
        foreach (var element in xmlRoot_.Elements("CurveList").Elements("Curve"))
        {
            int id = element.Read("id", 0);
            if (!curves_.TryGetValue(id, out var curve)) curves_[id] = curve = new(id);
            else if (repeatErrorLog_) ZOLogger.LogError(E_ZOLogType.animationCurve, "AnimationCurve.xml 配置ID【{0}】重复", id);
            curve.FromXml(element);
        }
    }

    /// <summary>Replaces all that the root holds by the curves, in the order of their ids.</summary>
    public static void AnimationCurveConfigToXml(Dictionary<int, AnimationCurveConfigVo> curves_, XElement xmlRoot_) =>
        xmlRoot_.ReplaceAll(new XElement("CurveList", curves_.Values.OrderBy(curve => curve.pID).Select(curve => curve.ToXml())));
}
