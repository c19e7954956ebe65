namespace Yunfan.Game;

public class PvpRankConfig : Proxy<PvpRankConfig>
{
    /// <summary>When the ladder is open, in a few words.</summary>
    public string pOpenTimeMainUITips { get; private set; } = "";

    public override void OnInit()
    {
        base.OnInit();
        if (XmlConfigHelper.LoadRoot(RES_ID_PVPRANK_CONFIG)?.Element("Pvp") is { } pvp) pOpenTimeMainUITips = pvp.Read("openTimeMainUITips", "");
    }
}
