namespace Yunfan.Game;

/// <summary>Tells the ad platform what became of a player whom its ad has brought. Without its reporter, as on a desktop, it does nothing.</summary>
public class TouTiaoSDK
{
    /// <summary>The kind of login that the events name.</summary>
    public const string Publisher = "mirelo";

    IPlatformObject dataReport;

    public static TouTiaoSDK Instance => GameAndroidSDK.Instance.ToutiaoSdk;

    static string OpenID => UserDataModel.Instance.JsonData?.userID ?? "";

    public void Init(IPlatformObject activity)
    {
        var channelWord = Config.Get("AD_CHANNEL_WORD");
        if (channelWord == "" || !GlobalConfig.channelName.Contains(channelWord))
        {
            ZOLogger.LogWarning(E_ZOLogType.sdkAndroid, "头条SDK初始化失败");
            return;
        }
        dataReport = activity.Call("getDataReport") as IPlatformObject;
        if (dataReport == null) ZOLogger.LogWarning(E_ZOLogType.sdkAndroid, "头条SDK初始化失败！！");
    }

    public void SetUserUniqueID(string accountID) => Call("setUserUniqueID", accountID);
    public void LoginEvent(string type, bool isSucc) => Call("tarqoCallLoginEvent", type, isSucc);
    public void UpdateLevelEvent(int level) => Call("tarqoCallUpdateLevelEvent", level);

    public void RegisterEvent(string type, bool isSucc)
    {
        if (Call("tarqoCallRegisterEvent", type, isSucc)) Report(new { OpenID, Register = OpenID });
    }

    public void CreateGameRoleEvent(string roleID)
    {
        if (Call("tarqoCallCreateGameRoleEvent", roleID)) Report(new { OpenID, CreateRole = roleID });
    }

    public void PurchaseEvent(string type, string name, string id, int count, string channel, string moneyType, bool isSucc, int amount)
    {
        if (Call("tarqoCallPurchaseEvent", type, name, id, count, channel, moneyType, isSucc, amount)) Report(new { OpenID, Purchase = amount });
    }

    /// <summary>False when there is no reporter.</summary>
    bool Call(string method, params object[] args)
    {
        if (dataReport == null) return false;
        ZOLogger.Log(E_ZOLogType.sdkAndroid, method);
        dataReport.Call(method, args);
        return true;
    }

    /// <summary>Nobody waits for the answer.</summary>
    static void Report(object data)
    {
        var prefix = OperationXmlConfig.GetTouTiaoStatisticsPath();
        if (prefix != "") _ = new WebText(prefix + DebugPointMgr.Query(("file", "TouTiaoStatistics"), ("data", JsonHelper.ToJson(data))));
    }
}
