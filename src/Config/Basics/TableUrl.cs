namespace Table;

public class TableUrlDao : DaoBase<TableUrl>;

/// <summary>Where the servers of a release are.</summary>
public class TableUrl
{
    public int id;
    public string chineseName, name, authServerAndroid, authServerIos, serverListAndroid, serverListIos, serverStateAndroid;
    public string serverStateIos, noticeAndroid, noticeIos, rechargeUrlAndroid, rechargeUrlIos;
    public bool isWss, isMirelo;
    public string mireloAppID, mireloSecretKey;
    [Refers<TableUrlPlat>] public int platID;
    public int iOSPlatID;
    public bool isShowGenius;
    public string geniusUrl;
}
