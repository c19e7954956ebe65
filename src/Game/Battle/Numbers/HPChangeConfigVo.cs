using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>One style of floating text. Each <c>With</c> gives a copy with what the element says; a missing element changes nothing.</summary>
public sealed record HPChangeConfigVo
{
    public int pID { get; private init; }
    /// <summary>Seconds that a text lasts.</summary>
    public float pTime { get; private init; }
    /// <summary>Seconds between two texts of this id that start at one position.</summary>
    public float pBlockTime { get; private init; }

    public GroupInfo pGroupInfo { get; private init; }
    /// <summary>The range of the random start offset: least and greatest x, least and greatest y.</summary>
    public Vector4 pBornOffset { get; private init; }
    public BornScreenMarginInfo pBornScreenMarginInfo { get; private init; }
    public CurveInfo pCurveInfo { get; private init; }
    public TextInfo pDamageInfo { get; private init; }
    public TextInfo pPrefixTextInfo { get; private init; }
    public PrefixImgInfo pPrefixImgInfo { get; private init; }

    public HPChangeConfigVo With(XElement node) => node == null ? this : new()
    {
        pID = node.Read("id", pID),
        pTime = node.Read("time", pTime),
        pBlockTime = node.Read("blockTime", pBlockTime),
        pGroupInfo = pGroupInfo.With(node.Element("Group")),
        pBornOffset = Read(node.Element("BornOffset"), pBornOffset, "minX", "maxX", "minY", "maxY"),
        pBornScreenMarginInfo = pBornScreenMarginInfo.With(node.Element("BornScreenMargin")),
        pCurveInfo = pCurveInfo.With(node.Element("Curve")),
        pDamageInfo = pDamageInfo.With(node.Element("Damage"), "prefix"),
        pPrefixTextInfo = pPrefixTextInfo.With(node.Element("PrefixText"), "content"),
        pPrefixImgInfo = pPrefixImgInfo.With(node.Element("PrefixImg")),
    };

    static Vector4 Read(XElement node, Vector4 old, string x, string y, string z, string w) =>
        new(node.Read(x, old.X), node.Read(y, old.Y), node.Read(z, old.Z), node.Read(w, old.W));

    static Color Read(XElement node, string name, Color old) => Color.TryParse(node.Read(name, ""), out var color) ? color : old;

    /// <summary>Texts of one group above 0 push each other upwards, by at most the greatest offset.</summary>
    /// <param name="pSizeOffset">Added to a text's size for that.</param>
    public readonly record struct GroupInfo(int pID, Vector2 pSizeOffset, float pMaxOffsetY)
    {
        public GroupInfo With(XElement node)
        {
            // A size that is no pair of numbers is passed over.
            var size = StrParser.ParseFloatList(node.Read("sizeOffset", ""), float.NaN) is [var x, var y] && float.IsFinite(x + y)
                ? new(x, y) : pSizeOffset;
            return new(node.Read("id", pID), size, node.Read("maxOffsetY", pMaxOffsetY));
        }
    }

    /// <param name="pMargin">How far a text starts from the screen's left, right, bottom and top edge at least.</param>
    public readonly record struct BornScreenMarginInfo(bool pEnable, Vector4 pMargin)
    {
        public BornScreenMarginInfo With(XElement node) => new(node.Read("enable", pEnable), Read(node, pMargin, "left", "right", "bottom", "top"));
    }

    /// <summary>Ids of the curves for rise, size and opacity.</summary>
    public readonly record struct CurveInfo(int pTrans, int pScale, int pAlpha)
    {
        public CurveInfo With(XElement node) => new(node.Read("trans", pTrans), node.Read("scale", pScale), node.Read("alpha", pAlpha));
    }

    public readonly record struct PrefixImgInfo(bool pEnable, string pName, Vector2 pOffset, Vector2 pSize)
    {
        public PrefixImgInfo With(XElement node) => new(node.Read("enable", pEnable), node.Read("name", pName),
            new(node.Read("offsetX", pOffset.X), node.Read("offsetY", pOffset.Y)), new(node.Read("sizeX", pSize.X), node.Read("sizeY", pSize.Y)));
    }

    /// <summary>The number with what is written before it, or a text of its own.</summary>
    public readonly record struct TextInfo(bool pEnable, string pText, FontInfo pFont, GradientInfo pGradient, EdgeInfo pOutline, EdgeInfo pShadow)
    {
        public TextInfo With(XElement node, string textName) => new(node.Read("enable", pEnable), node.Read(textName, pText),
            pFont.With(node?.Element("Font")), pGradient.With(node?.Element("Gradient")),
            pOutline.With(node?.Element("Outline")), pShadow.With(node?.Element("Shadow")));
    }

    /// <param name="pFontStyle">1 is bold, 2 italic, 3 both.</param>
    /// <param name="pLineSpacing">Parts of the usual one.</param>
    /// <param name="pAlignment">From 0, upper left, row by row to 8: the point of the text that stands at its position.</param>
    public readonly record struct FontInfo(int pFontStyle, int pFontSize, float pLineSpacing, int pAlignment, Color pColor)
    {
        public FontInfo With(XElement node) =>
            new(node.Read("fontStyle", pFontStyle), node.Read("fontSize", pFontSize), node.Read("lineSpacing", pLineSpacing),
                node.Read("alignment", pAlignment), Read(node, "color", pColor));
    }

    public readonly record struct GradientInfo(bool pEnable, Color pTop, Color pBottom)
    {
        public GradientInfo With(XElement node) => new(node.Read("enable", pEnable), Read(node, "top", pTop), Read(node, "bottom", pBottom));
    }

    /// <summary>An outline or a shadow, and how far it reaches.</summary>
    public readonly record struct EdgeInfo(bool pEnable, Color pColor, float pStrength)
    {
        public EdgeInfo With(XElement node) => new(node.Read("enable", pEnable), Read(node, "color", pColor), node.Read("strength", pStrength));
    }
}
