using System.Text.Json.Nodes;

namespace Yunfan.Server;

/// <summary>Up to version 3 the time that is rewarded began anew each day.</summary>
static class OnlineTime
{
    [Upgrade(4)]
    static void CountOn(JsonObject game)
    {
        foreach (var player in game["Players"].AsArray())
            if (player.AsObject().Remove("OnlineToday", out var time)) player["OnlineTime"] = time;
    }
}
