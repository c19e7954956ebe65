using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>The login's settings.</summary>
public sealed class LoginBasicConfigVo : XmlBasicConfigVo
{
    /// <summary>Servers on one tab of the server list.</summary>
    public int pSpliteNum { get; private set; } = 20;
    public int pNameMaxLength { get; private set; } = 8;
    public int pBGSoundComic { get; private set; }
    public int pBGSoundFlight { get; private set; }
    public int pBGSoundWakeUp { get; private set; }
    public int pSecretaryTalk2Sound { get; private set; }
    public float pSecretaryTalk2Dealy { get; private set; }

    // The opening as a film.
    [XmlValue("CreateRole2Anim/bgSound")] public int pBGSound;
    [XmlValue("CreateRole2Anim/videoName")] public string pVideoName;
    [XmlValue("CreateRole2Anim/videoTime")] public float pVideoTime;
    [XmlValue("CreateRole2Anim/canSkipTime")] public float pCanSkipTime;

    // Seconds that the platform login waits for a code to be sent, until the next code, and until the next try to log in.
    [XmlValue("Platform/getCodeWaitSDKTime")] public float pGetCodeWaitSDKTime;
    [XmlValue("Platform/getCodeCD")] public float pGetCodeCD;
    [XmlValue("Platform/commonLoginCD")] public float pCommonLoginCD;

    public override void FromXml(XElement node_)
    {
        base.FromXml(node_);
        if (node_.Element("ServerList").Read("splitNum", 0) is > 0 and var split) pSpliteNum = split;
        pNameMaxLength = node_.Element("CreateRole").Read("nameMaxLength", pNameMaxLength);
        var anim = node_.Element("CreateRoleAnim");
        pBGSoundComic = anim.Read("bgSoundComic", pBGSoundComic);
        pBGSoundFlight = anim.Read("bgSoundFlight", pBGSoundFlight);
        pBGSoundWakeUp = anim.Read("bgSoundWakeUp", pBGSoundWakeUp);
        pSecretaryTalk2Sound = anim.Read("secretaryTalk2Sound", pSecretaryTalk2Sound);
        pSecretaryTalk2Dealy = anim.Read("secretaryTalk2Dealy", pSecretaryTalk2Dealy);
    }
}

public class LoginConfig : Proxy<LoginConfig>
{
    public LoginBasicConfigVo pBasicConfigVo { get; } = new();

    public override void OnInit() => XmlConfigHelper.LoadXml(RES_ID_LOGIN_BASIC_CONFIG, pBasicConfigVo);

    /// <summary>Whether this deployment has an extra link on the role page.</summary>
    public static bool IsShowGeniusButton(int operationType) => RowOf(operationType)?.isShowGenius ?? false;
    public static string GetGeniusURL(int operationType) => RowOf(operationType)?.geniusUrl ?? "";

    static TableUrl RowOf(int operationType)
    {
        var row = TableDataManager.GetById<TableUrl>(operationType, false);
        if (row == null) ZOLogger.LogError(E_ZOLogType.basicConfig, "渠道配置Url.xlsx, 未找到运营渠道【{0}】在 Url 表中的配置", operationType);
        return row;
    }
}
