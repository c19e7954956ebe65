using System.Collections;
using System.Text.Json;

namespace Yunfan.Game;

// The server list, one server's state and the notice, which come over HTTP.
public partial class LoginSystem
{
    const string NoServer = "没有可用的游戏服务器", NoticeOpens = "#OPEN#";

    /// <summary>A question for one server's state is on its way.</summary>
    public bool GetServerStating { get; private set; }

    /// <summary>Asks for a page of the list, with the account's own servers if wanted. Only a verified account may.</summary>
    public void RequestServerList(int startID, bool bSelf)
    {
        if (pServerVerifyState != E_ServerVerifyState.verifySuccess) return;
        UIManager.Instance.StartRoutine(DOGetServerList(startID, bSelf ? LoginModel.Instance.pUserDataServerIDList : []));
    }

    public void TryRequestServerList(int startID) => RequestServerList(startID, false);

    IEnumerator DOGetServerList(int startID, List<int> idList)
    {
        var url = $"{UrlConfig.requestServerListUrl}&start={startID}&version={LoginModel.Instance.createVersion}&channel={GlobalConfig.channelName}";
        if (idList.Count > 0) url += "&list=" + string.Concat(idList.Select(id => id + "|"));
        ZOLogger.Log(E_ZOLogType.gameLogin, "获取服务器列表，url={0}", url);
        var request = new WebText(url);
        yield return request;
        if (request.Error != null)
        {
            ZOLogger.LogWarning(E_ZOLogType.gameLogin, "{0}", request.Error);
            MLSDK.Instance.ApmEndFail(new(MLApmType.APM_GAME_SERVICE_LIST, "连接失败"));
            yield break;
        }
        if (Read<UrlVoList>(request.Text) is not { } list)
        {
            TipsUIManager.Instance.Show(NoServer);
            MLSDK.Instance.ApmEndFail(new(MLApmType.APM_GAME_SERVICE_LIST, "解析失败"));
            yield break;
        }
        ZOLogger.Log(E_ZOLogType.gameLogin, "获得到的服务器列表:{0}", request.Text);
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.GetServerList);
        if (LoginModel.Instance.UpdateServerList(list)) EventManager.TriggerEvent(EventName.EVENT_UPDATE_SERVER_LIST);
        else TipsUIManager.Instance.Show(NoServer);
        MLSDK.Instance.ApmEndSuccess(new(MLApmType.APM_GAME_SERVICE_LIST));
    }

    /// <summary>Looks again how the selected server is, then tries to enter it.</summary>
    IEnumerator DOGetServerState()
    {
        GetServerStating = true;
        var url = $"{UrlConfig.requestOneServerUrl}{LoginModel.Instance.pSelectServerID}";
        ZOLogger.Log(E_ZOLogType.gameLogin, "获取服务器状态，url={0}", url);
        var request = new WebText(url);
        yield return request;
        if (request.Error != null) ZOLogger.LogWarning(E_ZOLogType.gameLogin, "{0}", request.Error);
        else LoginModel.Instance.UpdateUrlVo(Read<UrlVo>(request.Text));
        GetServerStating = false;
        CreateGameConnect(LoginModel.Instance.pSelectServerID);
    }

    public IEnumerator DOGetNotice()
    {
        ZOLogger.Log(E_ZOLogType.gameLogin, "获取游戏公告，{0}", UrlConfig.requestNoticeServerUrl);
        var request = new WebText(UrlConfig.requestNoticeServerUrl);
        yield return request;
        if (request.Error != null) ZOLogger.LogWarning(E_ZOLogType.gameLogin, "{0}", request.Error);
        else (noticeData, noticeOpens) = (request.Text.Split(NoticeOpens)[0], request.Text.Contains(NoticeOpens));
    }

    static T Read<T>(string text) where T : class
    {
        try { return JsonSerializer.Deserialize<T>(text, json); }
        catch (JsonException e)
        {
            ZOLogger.LogError(E_ZOLogType.gameLogin, "LoginRequest jsonData == null ({0})", e.Message);
            return null;
        }
    }
}
