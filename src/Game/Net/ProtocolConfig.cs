namespace Yunfan.Game;

public class ProtocolConfig : Proxy<ProtocolConfig>
{
    public ProtocolBasicConfigVo pBasicConfigVo { get; } = new();

    public override void OnInit() => XmlConfigHelper.LoadXml(RES_ID_PROTOCOL_BASIC_CONFIG, pBasicConfigVo);
}
