using System.Text.Json;

namespace Yunfan.Tests;

public class LoginRoadTests
{
    static LocalServer Start(string folder = null) =>
        new(new() { Port = 0, DataFolder = folder, Seed = 1, Clock = new(GameRun.Start), Log = _ => { } });

    [Fact]
    public async Task A_new_account_becomes_a_player_and_is_one_still_after_a_restart()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        long id;
        using (var server = Start(folder))
        {
            await using var client = await WireClient.Enter(server, "anna", "云端旅人");
            id = client.Me.CharId;
            var commands = client.Received.ConvertAll(m => (GAME)m.Cmd);
            Assert.Equal([GAME.G_SMUserGetFreeName, GAME.G_SMCreatUser, GAME.G_SMEnterGameSucc], commands[..3]);
            Assert.Contains(GAME.G_SMBuildListInfo, commands);
            Assert.Contains(GAME.G_SMIslandInfoList, commands);
            Assert.Equal(GAME.G_SMPlayerOnlineFinish, commands[^1]);
        }
        using (var server = Start(folder))
        {
            await using var login = await WireClient.Connect(server.LoginAddress);
            var account = await login.Ask<sm_virify_login>(GAME.G_CMVirifyLogin, new cm_virify_login { Puid = "anna" });
            Assert.Equal((1, 1), (account.LastLoginServer, account.ServerIds.Count));
            await using var client = await WireClient.Enter(server, "anna");
            Assert.Equal((id, "云端旅人"), (client.Me.CharId, client.Me.Name));
        }
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task The_server_list_is_a_page_with_the_keys_that_clients_read()
    {
        using var server = Start();
        using var http = new HttpClient();
        var list = JsonDocument.Parse(
            await http.GetStringAsync($"{server.WebAddress}/servers?x=1&start=-1&version=&channel=local&list=1|")).RootElement;
        Assert.Equal((2, 0), (list.GetProperty("MaxServerId").GetInt32(), list.GetProperty("PageIndex").GetInt32()));
        var own = list.GetProperty("MeServerList").EnumerateArray().Single();
        Assert.Equal((1, server.Port), (own.GetProperty("ServerID").GetInt32(), own.GetProperty("Port").GetInt32()));
        Assert.True(own.GetProperty("IsStart").GetBoolean());
        Assert.Equal("0", await http.GetStringAsync($"{server.WebAddress}/status"));
    }
}
