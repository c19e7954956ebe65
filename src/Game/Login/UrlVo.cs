namespace Yunfan.Game;

/// <summary>A game server, by the names of the server list's JSON.</summary>
public sealed record UrlVo(
    int ConnectId, bool IsStart, int ServerID, int GameServerID, string Name, int Port, string HostName, int ServerState, bool Hidden, int Today,
        string ServerVersion);

/// <summary>One page of the server list.</summary>
public sealed record UrlVoList(
    int MinServerId, int MaxServerId, int MaxPageNum, int PageIndex, UrlVo[] ServerList, UrlVo[] MeServerList, UrlVo[] RecommendServerList);

/// <summary>The account's role on one server.</summary>
public sealed record LoginServerUserDataVo(int pServerID, long pBanTime, int pHeadID, int pLevel, int pheadframe)
{
    public LoginServerUserDataVo(server_user_data data) : this(data.ServerId, data.BanTime, data.HeadId, data.Level, data.HeadBoxId) { }
}
