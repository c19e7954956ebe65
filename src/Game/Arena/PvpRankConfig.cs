namespace Yunfan.Game;

public class PvpRankConfig : Proxy<PvpRankConfig>
{
    /// <summary>When the ladder is open, in a few words.</summary>
    public string pOpenTimeMainUITips { get; private set; } = "";
    public PvpRankBasicConfigVo pBasicConfig { get; } = new();

    public override void OnInit()
    {
        XmlConfigHelper.LoadXml(RES_ID_PVPRANK_CONFIG, pBasicConfig);
        if (XmlConfigHelper.LoadRoot(RES_ID_PVPRANK_CONFIG)?.Element("Pvp") is { } pvp) pOpenTimeMainUITips = pvp.Read("openTimeMainUITips", "");
    }
}
