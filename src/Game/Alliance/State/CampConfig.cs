using System.Xml.Linq;

namespace Yunfan.Game;

public class CampConfig : Proxy<CampConfig>
{
    public readonly CampBasicConfigVo pBasicConfigVo = new();

    public override void OnInit() => XmlConfigHelper.LoadXml(RES_ID_CAMP_BASIC_CONFIG, pBasicConfigVo);
}

public class CampBasicConfigVo : XmlBasicConfigVo
{
    /// <summary>How many normal gifts a member may take a day.</summary>
    public record struct GiftInfo(int pDailyGetMaxCount);

    public GiftInfo pGiftInfo;

    public override void FromXml(XElement node_) => pGiftInfo = new(node_.Element("Gift").Read("dailyGetMaxCount", pGiftInfo.pDailyGetMaxCount));
}

public static class CampDefines
{
    /// <summary>The tabs of the gift page; COUNT stands for none.</summary>
    public enum E_GiftUIType { Normal = 0, Rare = 1, COUNT = 2 }
}
