using System.Collections;
using System.Text.Json;

namespace Yunfan.Game;

// The server list, one server's state and the notice, which come over HTTP.
public partial class LoginSystem
{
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
            yield break;
        }
        if (Read<UrlVoList>(request.Text) is { } list && LoginModel.Instance.UpdateServerList(list))
            EventManager.TriggerEvent(EventName.EVENT_UPDATE_SERVER_LIST);
        else TipsUIManager.Instance.Show("没有可用的游戏服务器");
    }

    /// <summary>Looks again how the selected server is, then tries to enter it.</summary>
    IEnumerator DOGetServerState()
    {
        GetServerStating = true;
        var request = new WebText(UrlConfig.requestOneServerUrl + LoginModel.Instance.pSelectServerID);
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
        else noticeData = request.Text;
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
