namespace Yunfan.Game;

/// <summary>Settings of the pages that show chapters.</summary>
public class SCConfig : Proxy<SCConfig>
{
    public SCBasicConfigVo pBasicConfigVo { get; } = new();

    public override void OnInit() => XmlConfigHelper.LoadXml(RES_ID_SCORLD_BASIC_CONFIG, pBasicConfigVo);
}

public class SCBasicConfigVo : XmlBasicConfigVo
{
    [XmlValue("MainUI/rankListDefaultExpand")] public bool pRankListDefaultExpand;
    [XmlValue("Progress/seaUIProgressItemResID")] public int pSeaUIProgressItemResID;
}
