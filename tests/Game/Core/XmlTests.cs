using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game.Tests;

public class XmlTests
{
    [Fact]
    public void Attributes_fall_back_to_their_defaults()
    {
        var node = XElement.Parse("""<a n=" 12 " half="12.5" yes="TRUE" two="2" no="-1" odd="yes" pair="3,4,5" one="3" list="1, 2,3"/>""");
        Assert.Equal([12, 7, 7], [node.Read("n", 0), node.Read("half", 7), node.Read("none", 7)]);
        Assert.Equal([true, true, false, true], [node.Read("yes", false), node.Read("two", false), node.Read("no", true), node.Read("odd", true)]);
        Assert.Equal(new Vector2(3, 4), node.Read("pair", Vector2.Zero));
        Assert.Equal([1, 2, 3], node.Read("list", (List<int>)null));
        Assert.Equal((Vector4.One, Vector4.Zero), (node.Read("none", Vector4.Zero), ((XElement)null).Read("none", Vector4.Zero)));
        Assert.Contains("one=\"3\"", Assert.Throws<FormatException>(() => node.Read("one", Vector2.Zero)).Message);
    }

    [Fact]
    public void A_reload_changes_the_curves_that_others_hold()
    {
        Dictionary<int, AnimationCurveConfigVo> curves = [];
        void Read(string xml) => AnimationCurveConfig.ParseAnimationCurveConfig(XElement.Parse(xml), curves, true);
        Read("""
            <root><CurveList><Curve id="3"><Point time="0" value="1"/><Point time="2" value="1"/></Curve></CurveList>
            <CurveList><Curve id="4"/></CurveList></root>
            """);
        var held = curves[3].pCurve;
        Assert.Equal(1, held.At(1));
        Read("""<root><CurveList><Curve id="3"><Point time="0" value="5"/></Curve></CurveList></root>""");
        Assert.Equal((5, 2), (held.At(1), curves.Count));
    }

    [Fact]
    public void Curves_that_are_written_read_back_the_same()
    {
        var edited = new Curve(new(0, 1.5f, 2, 3, .25f, .5f, 3), new(1, -1));
        Dictionary<int, AnimationCurveConfigVo> curves = new() { [9] = new(9) { pDesc = "缩放" }, [2] = new(2) }, read = [];
        curves[9].FromAnimationCurve(edited);
        var root = new XElement("root", new XElement("Old"));
        AnimationCurveConfig.AnimationCurveConfigToXml(curves, root);

        AnimationCurveConfig.ParseAnimationCurveConfig(XElement.Parse(root.ToString()), read, true);
        Assert.Equal([2, 9], read.Keys);
        Assert.Equal(("缩放", true, false), (read[9].pDesc, read[9].IsCurveSame(edited), read[2].IsCurveSame(edited)));
    }
}
