using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.FileProviders;

namespace Yunfan.Server;

/// <summary>What the client asks over HTTP: server list, one server's state, notice, maintenance, content updates, accounts, payments.</summary>
sealed class WebPages(LocalServer server, ServerOptions options)
{
    const int PageSize = 20;

    public void Map(WebApplication web)
    {
        web.MapGet("/servers", (HttpContext context) => List(context.Request.Query));
        web.MapGet("/server/{id:int}", (int id) =>
            options.Servers.FirstOrDefault(s => s.Id == id) is { } entry ? Json(Entry(entry)) : Results.NotFound());
        web.MapGet("/notice", () => Results.Text(options.Notice));
        web.MapGet("/status", () => Results.Text(server.Realm.IsInMaintenance ? "1" : "0"));
        web.MapGet("/accounts", () => Json(server.Realm.Ask(Accounts)));
        web.MapPost("/paid/{order}", (string order) =>
            server.Realm.Ask(realm => Payments.ReportPaid(realm, order)) ? Results.Ok() : Results.NotFound());
        if (options.UpdateFolder == null) return;
        Directory.CreateDirectory(options.UpdateFolder);
        web.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = "/update",
            FileProvider = new PhysicalFileProvider(Path.GetFullPath(options.UpdateFolder)),
            ServeUnknownFileTypes = true,
        });
    }

    /// <summary>For the publisher's stand-in: the accounts that have roles, the last one played first.</summary>
    static object Accounts(Realm realm) => realm.Players.Values.OrderByDescending(p => p.State.LastSeen).GroupBy(p => p.State.Account)
        .Select(roles => new
        {
            Id = roles.Key, Players = string.Join("、", roles.Select(p => $"{p.State.Name} Lv.{p.State.Level}")),
            IsPlaying = realm.IsSignedIn(roles.Key),
        }).ToList();

    /// <summary>One page of the list, from the server at "start" on; -1 asks for the first. "list" names servers to add: "3|7|".</summary>
    IResult List(IQueryCollection query)
    {
        int start = int.TryParse(query["start"], out int asked) ? Math.Max(asked, 0) : 0;
        var own = query["list"].ToString().Split('|').Select(text => int.TryParse(text, out int id) ? id : 0).ToHashSet();
        return Json(new
        {
            MinServerId = options.Servers.Min(s => s.Id),
            MaxServerId = options.Servers.Max(s => s.Id),
            MaxPageNum = options.Servers.Count,
            PageIndex = start,
            ServerList = options.Servers.Skip(start).Take(PageSize).Select(Entry),
            MeServerList = options.Servers.Where(s => own.Contains(s.Id)).Select(Entry),
            RecommendServerList = options.Servers.Where(s => s.IsOpen && !s.IsBusy).TakeLast(2).Select(Entry),
        });
    }

    object Entry(ServerEntry entry) => new
    {
        ConnectId = 0,
        IsStart = entry.IsOpen && !server.Realm.IsInMaintenance,
        ServerID = entry.Id,
        GameServerID = entry.Id,
        entry.Name,
        server.Port,
        HostName = "127.0.0.1",
        ServerState = entry.IsBusy ? 1 : 0,
        Hidden = false,
        Today = entry.IsNew ? 1 : 0,
        ServerVersion = "",
    };

    // The client finds the values by these very names, so none may be written in another case.
    static IResult Json(object value) => Results.Json(value, JsonSerializerOptions.Default);
}
