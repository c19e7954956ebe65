namespace Yunfan.Game;

/// <summary>The addresses of the deployment's servers.</summary>
public static class UrlConfig
{
    /// <summary>The port of this machine's own server, when it is not the usual one.</summary>
    public static int LocalPort;

    /// <summary>That server runs somebody else's game: its accounts are not this player's.</summary>
    public static bool IsGuest;

    public static string authServerIp { get; private set; }
    public static string requestServerListUrl { get; private set; }
    public static string requestOneServerUrl { get; private set; }
    public static string requestNoticeServerUrl { get; private set; }
    public static string rechargeUrl { get; private set; }
    public static string paidUrl => new Uri(new Uri(requestNoticeServerUrl), "/paid/").AbsoluteUri;
    public static string accountsUrl => new Uri(new Uri(requestNoticeServerUrl), "/accounts").AbsoluteUri;
    /// <summary>Says "1" while all servers are down for maintenance.</summary>
    public static string statusUrl => new Uri(new Uri(requestNoticeServerUrl), "/status").AbsoluteUri;
    public static bool isWssLogin { get; private set; }

    /// <summary>The deployment goes through the publisher's SDK.</summary>
    public static bool isMirelo { get; private set; }
    public static string mireloAppID { get; private set; }

    public static int platID { get; private set; }
    public static TableUrlPlat pUrlPlatTableData { get; private set; }

    public static void Init(int operationType)
    {
        var row = TableDataManager.GetById<TableUrl>(operationType)
            ?? throw new InvalidDataException($"The Url table has no row {operationType}");
        authServerIp = Local(row.authServerAndroid);
        requestServerListUrl = Local(row.serverListAndroid);
        requestOneServerUrl = Local(row.serverStateAndroid);
        requestNoticeServerUrl = Local(row.noticeAndroid);
        rechargeUrl = Local(row.rechargeUrlAndroid);
        isWssLogin = row.isWss;
        isMirelo = row.isMirelo;
        mireloAppID = row.mireloAppID;
        platID = row.platID;
        pUrlPlatTableData = TableDataManager.GetById<TableUrlPlat>(platID, false);
        if (pUrlPlatTableData == null)
            ZOLogger.LogWarning(E_ZOLogType.basicConfig, $"在 UrlPlat.xlsx表中 未找到Url【{operationType}】的plat【{platID}】的配置");
    }

    static string Local(string address) =>
        LocalPort > 0 && Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.IsLoopback
            ? address.Replace($":{uri.Port}/", $":{LocalPort}/") : address;
}
