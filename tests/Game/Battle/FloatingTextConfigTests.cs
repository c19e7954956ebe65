using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game.Tests;

public sealed class FloatingTextConfigTests
{
    [Fact]
    public void A_style_inherits_from_the_default_what_it_leaves_out_or_spells_wrongly()
    {
        var config = new HPChangeConfig();
        config.Read(XElement.Parse("""
            <Styles>
              <Default time="1"><Group id="1" sizeOffset="0,-8"/><Damage prefix="+"><Font fontSize="40" alignment="4"/></Damage></Default>
              <HPChange id="5" time="2"/>
              <HPChange id="5"><Group sizeOffset="wide"/><Damage><Font fontSize="60"/></Damage></HPChange>
            </Styles>
            """));

        var style = config.GetHpChangeConfigVo(5);
        Assert.Equal((1, new Vector2(0, -8)), (style.pTime, style.pGroupInfo.pSizeOffset));
        Assert.Equal(("+", 60, 4), (style.pDamageInfo.pText, style.pDamageInfo.pFont.pFontSize, style.pDamageInfo.pFont.pAlignment));
    }
}
