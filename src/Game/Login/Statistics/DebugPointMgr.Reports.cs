using System.Collections;

namespace Yunfan.Game;

// The reports over HTTP. No operation of this build starts them.
public partial class DebugPointMgr
{
    public enum E_StatisticsID { ML_ActiveAPP = 1, ML_TimeToLeave = 2, ML_CreateRole = 3, ML_Register = 4, ML_Charge = 5 }

    static GameAndroidSDK Device => GameAndroidSDK.Instance;
    static string OpenId => UserDataModel.Instance.JsonData?.userID ?? "";

    /// <summary>Switched off: a build that wants the report starts <see cref="DoMireloStatistics"/> here.</summary>
    public void MireloStatistics(E_StatisticsID kind, int amount) { }

    public IEnumerator DOSendPointMsg(E_Point point)
    {
        string oaid = Device.GetOAID(), prefix = OperationXmlConfig.GetStatisticsPath();
        if (oaid == "") ZOLogger.LogWarning(E_ZOLogType.debugPoint, "无效统计，未找到oaid, pointType_={0}", point);
        if (oaid == "" || prefix == "") yield break;

        var url = prefix + "&" + Query(("machineId", oaid), ("accname", OpenId), ("step", (int)point), ("os", App.Platform),
            ("pix", $"{Screen.Width}x{Screen.Height}"), ("channel", GlobalConfig.channelName));
        ZOLogger.Log(E_ZOLogType.debugPoint, url);
        yield return new WebText(url);
    }

    public IEnumerator DoMireloStatistics(E_StatisticsID kind, int amount)
    {
        var (prefix, login) = (OperationXmlConfig.GetMireloStatisticsPath(), LoginModel.Instance);
        if (prefix == "") yield break;

        bool isInGame = login.pLoginGameState != LoginModel.E_LoginGameState.logout;
        var url = prefix + Query(("os", 1), ("platform", GlobalConfig.channelName), ("version", GlobalConfig.version),
            ("channel", GlobalConfig.channelType), ("imei", Device.GetIMEI()), ("androidid", Device.GetAndroidID()), ("oaid", Device.GetOAID()),
            ("amount", amount > 0 ? amount : ""), ("Reporttype", (int)kind), ("serverId", login.GetSelectUrlVo()?.ServerID ?? -1),
            ("openId", OpenId), ("ext1", GlobalConfig.hotUpdateVersion), ("ext2", isInGame ? UserDataModel.Instance.UID : ""));
        yield return Send(url, "发送米洛统计成功：{0}", "发送米洛统计地址无效{0}");
    }

    public IEnumerator DOSendActivite()
    {
        var prefix = OperationXmlConfig.GetActivateAPPPath();
        if (prefix != "") yield return Send(prefix + Uri.EscapeDataString(Device.GetAndroidID()), "发送激活统计成功：{0}", "激活地址无效{0}");
    }

    /// <summary>Pairs for the query of an address, with their values escaped.</summary>
    public static string Query(params (string Key, object Value)[] pairs) =>
        string.Join('&', pairs.Select(pair => $"{pair.Key}={Uri.EscapeDataString($"{pair.Value}")}"));

    static IEnumerator Send(string url, string success, string failure)
    {
        var request = new WebText(url);
        yield return request;
        if (request.Error == null) ZOLogger.Log(E_ZOLogType.debugPoint, request.Text);
        ZOLogger.LogWarning(E_ZOLogType.debugPoint, request.Error == null ? success : failure, url);
    }
}
